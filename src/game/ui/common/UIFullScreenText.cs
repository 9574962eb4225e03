using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Writes pages over the whole scene, letter by letter.</summary>
public sealed class UIFullScreenTextManager() : UIScreen<UIFullScreenTextController>()
{
    public UIFullScreenTextController? GetUIFullScreenTextController() => Controller;
}

/// <summary>The player turns the pages, or they turn by themselves. After the last one the screen closes.</summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Message_FullScreen")]
public sealed class UIFullScreenTextController : UIPart
{
    public enum MESSAGE_TYPE { WAIT, WRITING }

    [At("Text_Message")] Text mTextMessage = null!;
    float mAlphaText = 1;
    List<string> mListMessage = [];
    /// <summary>The page, and its letters that are shown.</summary>
    int mMessageIndex, mMessageCount;
    bool mIsAuto;
    float mTimeFade, mTimeWaitFade, mTimeNextPaging, mTimeWaitPaging;
    Action? mCloseAction;
    StateManager<MESSAGE_TYPE> mStateManager = new();

    protected override void OnCreate()
    {
        base.OnCreate();
        mStateManager.Initialize();
        mStateManager.RegistState(MESSAGE_TYPE.WAIT, ProcessWait);
        mStateManager.RegistState(MESSAGE_TYPE.WRITING, ProcessWriting);
        mStateManager.SetInitState(MESSAGE_TYPE.WAIT);
    }

    public override void Initialize() => Clear();

    // ---- before it starts ----

    /// <param name="disp_type">0 writes the page, 1 shows it whole.</param>
    public void AddMessage(string message, int disp_type)
    {
        mListMessage.Add(message);
        if (disp_type == 0) mMessageCount = 0;
        if (disp_type == 1) mMessageCount = mListMessage[mMessageIndex].Length;
    }

    public void SetTextColor(float r, float g, float b, float a) => mTextMessage.Color = new(r, g, b, a);

    /// <summary>Seconds in which the first page appears.</summary>
    public void SetTimeFade(float time)
    {
        mTimeFade = time;
        if (time > 0) mAlphaText = 0;
    }

    public void SetIsAuto(bool is_auto) => mIsAuto = is_auto;
    public void SetTimeNextPaging(float time) => mTimeNextPaging = time;
    /// <summary>Runs when the player closes the last page.</summary>
    public void SetCloseAction(Action? action) => mCloseAction = action;

    public void SetStateWriting()
    {
        mTimeWaitFade = mTimeWaitPaging = 0;
        mStateManager.SetNextState(MESSAGE_TYPE.WRITING);
    }

    public void SetStateWait() => mStateManager.SetNextState(MESSAGE_TYPE.WAIT);

    /// <summary>The text no longer appears bit by bit.</summary>
    public void ActiveText()
    {
        mAlphaText = 1;
        mTimeWaitFade = mTimeFade;
    }

    // ---- page by page ----

    protected override void OnUpdate()
    {
        mStateManager.Update();
        if (mTimeFade > 0 && mAlphaText < 1) mAlphaText = MathF.Min((mTimeWaitFade += Clock.Delta) / mTimeFade, 1);
        mTextMessage.Color = mTextMessage.Color.WithAlpha(mAlphaText);
    }

    void ProcessWriting()
    {
        var page = mListMessage[mMessageIndex];
        mTextMessage.Value = page;
        mTextMessage.Visible = mMessageCount;
        if (mMessageCount >= page.Length)
        {
            mMessageIndex++;
            SetStateWait();
            return;
        }
        mMessageCount++;
        if (!InputManager.IsClick(0)) return;
        mMessageCount = page.Length;
        ActiveText();
    }

    void ProcessWait()
    {
        if (mIsAuto ? mAlphaText < 1 || (mTimeWaitPaging += Clock.Delta) <= mTimeNextPaging : !InputManager.IsClick(0)) return;

        if (mMessageIndex < mListMessage.Count)
        {
            mMessageCount = 0;
            SetStateWriting();
        }
        else if (mAlphaText < 1) ActiveText();
        else
        {
            Clear();
            UIManager.Close(DefineUI.UI_CALL_DEFINITION.FULLSCREEN_MESSAGE);
            if (!mIsAuto) mCloseAction?.Invoke(); // it may open the next
        }
    }

    void Clear()
    {
        mTextMessage.Value = "";
        mListMessage.Clear();
        mMessageIndex = mMessageCount = 0;
        mTimeWaitPaging = 0;
    }
}
