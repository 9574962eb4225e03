/*
 * Keeps a conversation as a list of pages and an index into it. Naming a speaker leads to LOADING,
 * which waits for a page and for the loader; SetStateWriting then shows the speaker and begins the
 * page. ProcessWriting finishes the page and moves the index on, and ProcessWait turns to the next
 * page or closes the window. With the button type, the last page hands over to
 * UIButtonMessageController, which closes the window itself. OnDisable empties the pages and the
 * speaker for the next talk.
 */
using System.Numerics;
using Mossbell.Engine;
using static Mossbell.Game.DefineUI;
using static Mossbell.Game.DefineUI.UI_MESSAGE_TYPE;

namespace Mossbell.Game;

/// <summary>The conversations of the whole game, page by page.</summary>
public sealed class UIMessageSystemTalkManager() : UIScreen<UIMessageSystemTalkController>(panel: 1)
{
    public UIMessageSystemTalkController? GetMessageSystemTalkController() => Controller;

    public override void Load()
    {
        base.Load();
        // Initialize creates the buttons from this template, so it is loaded together with the
        // window's own.
        ResourceLoader.Load(UIButtonMessageController.PATH, DefineResource.RESOURCE_CATEGORY.UI);
    }
}

/// <summary>
/// Set the type, add the pages, then name who speaks, or begin with <see cref="SetStateWriting"/> when nobody does. A tap
/// turns the page; after the last one the window closes, or offers its buttons.
/// </summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Message_System", Name = "UI_Message_System_Talk")]
public sealed class UIMessageSystemTalkController : UIMessageWindow
{
    public enum UI_MESSAGE_TALK_STATE { NONE = -1, LOADING, WRITING, WAIT, MESSAGE_BUTTON }

    StateManager<UI_MESSAGE_TALK_STATE> mStateManager = new();
    List<string> mListMessage = [];
    /// <summary>
    /// The page being written. Once that page is finished it is the number of pages read, and
    /// equals the list's count after the last one.
    /// </summary>
    int mMessageIndex;
    UIButtonMessageController mUIButtonMessageController = null!;

    /// <summary>Runs once, when the player has read everything.</summary>
    public Action? mFuncClose;
    /// <summary>Shown before the buttons; MAX for none.</summary>
    public CTutorialData.TUTORIAL_TYPE mTutorialType = CTutorialData.TUTORIAL_TYPE.MAX;
    /// <summary>Stands for the speaker's own name on the next page.</summary>
    public string? mCharacterName;

    protected override void OnCreate()
    {
        base.OnCreate();
        mStateManager.Initialize();
        mStateManager.RegistState(UI_MESSAGE_TALK_STATE.LOADING, ProcessLoading);
        mStateManager.RegistState(UI_MESSAGE_TALK_STATE.WRITING, ProcessWriting);
        mStateManager.RegistState(UI_MESSAGE_TALK_STATE.WAIT, ProcessWait);
        mStateManager.RegistState(UI_MESSAGE_TALK_STATE.MESSAGE_BUTTON, static () => { });
        mStateManager.SetInitState(UI_MESSAGE_TALK_STATE.LOADING);
    }

    public override void Initialize()
    {
        base.Initialize();
        mUIButtonMessageController = UIButtonMessageController.Create();
    }

    protected override void OnUpdate() => mStateManager.Update();

    /// <summary>The next conversation begins anew.</summary>
    protected override void OnDisable()
    {
        StopVoice();
        mTextMessage.Value = mTextCharacterName.Value = "";
        mImageScroll.Enabled = false;
        SetNewIconActive(false);
        mMessageType = NONE;
        mMessageCount = mMessageIndex = 0;
        mListMessage.Clear();
        // Zero would count as an id in ShowSpeaker, so -1 marks that nobody speaks.
        mCharacterId = mSpiritId = -1;
        mUIButtonMessageController.Alive()?.Object.SetActive(false);
    }

    // ---- before it starts ----

    public void SetMessageType(UI_MESSAGE_TYPE type)
    {
        // Stored before the sides are shown, because IsLeft reads the field and not the parameter.
        // For the type with buttons both sides are on: the speaker at the left and the hero at the
        // right.
        mMessageType = type;
        if (type is < MESSAGE_CHARACTER_OFF_NAME_OFF or > MESSAGE_CHARACTER_LEFT_WITH_BUTTON) ComplainOfType();
        else ShowSides(IsLeft, type is MESSAGE_CHARACTER_RIGHT or MESSAGE_CHARACTER_LEFT_WITH_BUTTON, type != MESSAGE_CHARACTER_OFF_NAME_OFF);
    }

    bool IsLeft => mMessageType is MESSAGE_CHARACTER_LEFT or MESSAGE_CHARACTER_LEFT_WITH_BUTTON;
    bool HasButtons => mMessageType == MESSAGE_CHARACTER_LEFT_WITH_BUTTON;
    static int Hero => CCharacterDefine.GetData(CCharacterDefine.CHARACTER_ENUM.HERO).mCharacterId;

    /// <summary>Who looks to the right in the picture speaks from the left.</summary>
    public void SetMessageTypeByDirection(Vector3 position, Vector3 direction)
    {
        var camera = Camera.Main!;
        // Compares where the position and a point one direction further land on the screen. An X
        // of 400 going to 460 gives the left side, 400 going to 340 the right. Equal values, as
        // when someone looks straight into the camera, give the left.
        SetMessageType(camera.WorldToScreen(position).X <= camera.WorldToScreen(position + direction).X ? MESSAGE_CHARACTER_LEFT : MESSAGE_CHARACTER_RIGHT);
    }

    /// <summary>
    /// Converted once, on adding, so that writing and the page's length both go by the converted
    /// text.
    /// </summary>
    public void AddMessage(string message) => mListMessage.Add(UIManager.ConvertTagText(message));

    /// <summary>
    /// Needs the type beforehand, as it decides which bodies are loaded: the speaker's for either
    /// side, the hero's too when there are buttons. The spirit is cleared because ShowSpeaker looks
    /// at it first and would show it instead of the character.
    /// </summary>
    public void SetCharacter(int character_id)
    {
        (mCharacterId, mSpiritId) = (character_id, -1);
        if (IsLeft || mMessageType == MESSAGE_CHARACTER_RIGHT) UIManager.LoadSpriteCharacterBodyImage(character_id);
        if (HasButtons) UIManager.LoadSpriteCharacterBodyImage(Hero);
        SetStateLoading();
    }

    public void SetMessageSpirit(int spirit_id)
    {
        // A refused spirit changes neither type nor state, so this call does not start the
        // conversation.
        if (!TakeSpirit(spirit_id)) return;
        SetMessageType(MESSAGE_CHARACTER_OFF_NAME_ON);
        SetStateLoading();
    }

    // ---- page by page ----

    /// <summary>Begins as soon as the pictures are there.</summary>
    public void SetStateLoading()
    {
        // Hidden while the pictures load; SetStateWriting shows it again.
        mBody.SetActive(false);
        mStateManager.SetNextState(UI_MESSAGE_TALK_STATE.LOADING);
    }

    /// <summary>
    /// Without the count, an empty list would reach ProcessWriting, which reads a page by index.
    /// </summary>
    void ProcessLoading() { if (mListMessage.Count > 0 && ResourceLoader.IsEndAll()) SetStateWriting(); }

    /// <summary>
    /// Begins the page at mMessageIndex, the first as well as each later one. Called directly, it
    /// does not wait for the loader, and a page must already be in the list by the next writing
    /// step.
    /// </summary>
    public void SetStateWriting()
    {
        mBody.SetActive(true);
        mTextMessage.Value = mTextCharacterName.Value = "";
        mImageScroll.Enabled = false;
        mMessageCount = 0;
        ShowSpeaker();
        StartVoice();
        mStateManager.SetNextState(UI_MESSAGE_TALK_STATE.WRITING);
    }

    void ShowSpeaker()
    {
        // A spirit goes before a character. With neither, the name stays empty, as SetStateWriting
        // has just cleared it.
        if (mSpiritId >= 0) { ShowSpiritName(); return; }
        if (mCharacterId < 0) return;
        if (IsLeft || mMessageType == MESSAGE_CHARACTER_RIGHT) DrawBody(mCharacterId, IsLeft);
        if (HasButtons) DrawBody(Hero, false);
        if (string.IsNullOrEmpty(mCharacterName)) ShowName(CCharacterData.GetData(mCharacterId).mCharacterNameId);
        else mTextCharacterName.Value = mCharacterName;
        // Good for one page only: the next page of the same character takes the name from the data
        // again.
        mCharacterName = null;
    }

    void ProcessWriting()
    {
        var page = mListMessage[mMessageIndex];
        if (!Write(page))
        {
            // A tap during the writing does not turn the page but raises the count to its full
            // length. With 12 of 40 characters counted, it jumps to 40, and the page is left to a
            // later Write to finish.
            if (InputManager.IsClick(0)) mMessageCount = page.Length;
            return;
        }
        // Moved on before the test below. With three pages the index goes from 2 to 3 after the
        // last one, equals the count, and the buttons come if the type has them; after the earlier
        // pages the window waits for a tap.
        mMessageIndex++;
        mImageScroll.Enabled = true;
        StopVoice();
        if (HasButtons && mMessageIndex == mListMessage.Count) SetStateMessageButton();
        else mStateManager.SetNextState(UI_MESSAGE_TALK_STATE.WAIT);
    }

    void ProcessWait()
    {
        if (!InputManager.IsClick(0)) return;
        if (mMessageIndex < mListMessage.Count) { SetStateWriting(); return; }
        // Taken out and cleared before it runs, so it runs once and a callback it sets for the
        // next conversation is kept. Closing also comes before the call, or it would shut the
        // window that the callback has just opened.
        var close = mFuncClose;
        mFuncClose = null;
        UIManager.Close(UI_CALL_DEFINITION.MESSAGE_TALK_WINDOW);
        close?.Invoke(); // it may open the next conversation
    }

    // ---- the buttons after the last page: from then on they close the window ----

    void SetStateMessageButton()
    {
        // This state does nothing on update, so a tap no longer reaches ProcessWait and the
        // buttons alone decide what follows.
        mStateManager.SetNextState(UI_MESSAGE_TALK_STATE.MESSAGE_BUTTON);
        if (mTutorialType == CTutorialData.TUTORIAL_TYPE.MAX) { mUIButtonMessageController.SetStateOpen(); return; }
        // The opening of the buttons is handed over as the tutorial's follow-up instead of being
        // called here. The type then goes back to MAX, so the next conversation does not ask for
        // the same tutorial.
        TutorialManager.OpenOnce(mTutorialType, mUIButtonMessageController.SetStateOpen);
        mTutorialType = CTutorialData.TUTORIAL_TYPE.MAX;
    }

    /// <summary>
    /// This and the setters below pass on to the buttons made in Initialize, so that has to have
    /// run. What is set stays from one conversation to the next, since OnDisable only hides the
    /// buttons.
    /// </summary>
    public void SetButtonPresentActive(bool b) => mUIButtonMessageController.SetButtonPresentActive(b);
    public void SetButtonWishActive(bool b) => mUIButtonMessageController.SetButtonWishActive(b);
    public void SetButtonConfirmationActive(bool b) => mUIButtonMessageController.SetButtonConfirmationActive(b);
    public void SetButtonPresentInteractable(bool b) => mUIButtonMessageController.SetButtonPresentInteractable(b);
    public void SetButtonWishInteractable(bool b) => mUIButtonMessageController.SetButtonWishInteractable(b);
    public void SetButtonConfirmationInteractable(bool b) => mUIButtonMessageController.SetButtonConfirmationInteractable(b);
    public void SetFuncPresent(Action? action) => mUIButtonMessageController.mFuncPresent = action;
    public void SetFuncWish(Action? action) => mUIButtonMessageController.mFuncWish = action;
    public void SetFuncConfirmation(Action? action) => mUIButtonMessageController.mFuncConfirmation = action;
    /// <summary>For a tap beside the buttons.</summary>
    public void SetFuncOutside(Action? action) => mUIButtonMessageController.mFuncOutside = action;
}
