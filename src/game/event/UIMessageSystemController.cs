/*
 * Writes one message and then rests in WAIT until its owner does something. The owner sets the
 * type, then who speaks and the text, and calls SetWriting. On each update ProcessWriting lets
 * Write go on until it reports the end, and SetWait then shows the whole text. The owner may also
 * call SetWait early to cut the writing short.
 */
using static Mossbell.Game.DefineUI.UI_MESSAGE_TYPE;

namespace Mossbell.Game;

/// <summary>One message beside a screen's own controls: a clerk's greeting, the description of an item. The screen says when it is over.</summary>
public sealed class UIMessageSystemController : UIMessageWindow
{
    public enum UI_MESSAGE_MENU_STATE { NONE = -1, WRITING, WAIT }

    StateManager<UI_MESSAGE_MENU_STATE> mStateManager = new();
    string mMessage = "";

    protected override void OnCreate()
    {
        base.OnCreate();
        mStateManager.Initialize();
        mStateManager.RegistState(UI_MESSAGE_MENU_STATE.WRITING, ProcessWriting);
        mStateManager.RegistState(UI_MESSAGE_MENU_STATE.WAIT, static () => { });
        mStateManager.SetInitState(UI_MESSAGE_MENU_STATE.WRITING);
    }

    protected override void OnUpdate() => mStateManager.Update();

    public void SetMessageType(DefineUI.UI_MESSAGE_TYPE type)
    {
        mMessageType = type;
        if (type is < MESSAGE_CHARACTER_OFF_NAME_OFF or > MESSAGE_CHARACTER_RIGHT) { ComplainOfType(); return; }
        // Nobody is named in this type, so the character of an earlier message is forgotten; -1
        // stands for none.
        if (type == MESSAGE_CHARACTER_OFF_NAME_OFF) mCharacterId = -1;
        ShowSides(type == MESSAGE_CHARACTER_LEFT, type == MESSAGE_CHARACTER_RIGHT, type != MESSAGE_CHARACTER_OFF_NAME_OFF);
    }

    public void SetCharacter(CCharacterDefine.CHARACTER_ENUM define) => SetCharacter(CCharacterDefine.GetData(define).mCharacterId);

    /// <summary>
    /// Comes after SetMessageType, since the type decides whether a body is drawn and on which
    /// side. The name is found through the character's data.
    /// </summary>
    public void SetCharacter(int character_id)
    {
        mCharacterId = character_id;
        SetCharacterImageBody(character_id);
        SetCharacterName(CCharacterData.GetData(character_id).mCharacterNameId);
    }

    public void SetCharacterImageBody(int character_id)
    {
        if (mMessageType is MESSAGE_CHARACTER_LEFT or MESSAGE_CHARACTER_RIGHT) DrawBody(character_id, mMessageType == MESSAGE_CHARACTER_LEFT);
        else if (mMessageType is not (MESSAGE_CHARACTER_OFF_NAME_OFF or MESSAGE_CHARACTER_OFF_NAME_ON)) ComplainOfType();
    }

    public void SetCharacterName(int character_name_id) => ShowName(character_name_id);
    /// <summary>
    /// When TakeSpirit refuses the id, the type stays as it was.
    /// </summary>
    public void SetMessageSpirit(int spirit_id) { if (TakeSpirit(spirit_id)) SetMessageType(MESSAGE_CHARACTER_OFF_NAME_ON); }

    public void SetMessage(string message)
    {
        // Empties the old text at once, while the new one waits in mMessage. Null becomes an empty
        // string, so ProcessWriting can ask for its length.
        mTextMessage.Value = "";
        mMessage = string.IsNullOrEmpty(message) ? "" : UIManager.ConvertTagText(message);
    }

    public void SetWriting()
    {
        mMessageCount = 0;
        StartVoice();
        mStateManager.SetNextState(UI_MESSAGE_MENU_STATE.WRITING);
    }

    /// <summary>Shows the whole message.</summary>
    public void SetWait()
    {
        // Sets the text itself as well, so the message is complete even when Write has not run or
        // was cut short.
        mTextMessage.Value = mMessage;
        mTextMessage.Visible = -1;
        StopVoice();
        mStateManager.SetNextState(UI_MESSAGE_MENU_STATE.WAIT);
    }

    public bool IsWait() => mStateManager.GetStateEnum() == UI_MESSAGE_MENU_STATE.WAIT;

    void ProcessWriting()
    {
        // An empty message goes straight to WAIT without Write. Otherwise nothing is written while
        // a change of state is still pending, such as the one SetWriting has just asked for.
        if (mMessage.Length == 0) SetWait();
        else if (!mStateManager.IsRegistNextState() && Write(mMessage)) SetWait();
    }
}
