using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Lets the player type into a field, and hands over only letters that the game can show, up to a limit.</summary>
public sealed class UIInputFieldController : Component, IPointerClick
{
    /// <summary>What is being typed into this field.</summary>
    Typing? mTouchKeyBoard;
    string mStringPrevTextInputField = "";
    int mLimit;
    TextEntry mInputField = null!;
    /// <summary>Hears of each text before everybody else.</summary>
    Action<string>? mReflectionTouchKeyBoardAction;
    List<Action<string>> mListEventFuncOnEndEdit = [];
    List<Action> mListEventFuncOnPointerClick = [];
    bool mIsInitialized;

    /// <param name="open_limit">Letters that can be typed.</param>
    /// <param name="limit">Letters that are taken of them.</param>
    public void Initialize(int open_limit, int limit)
    {
        if (mIsInitialized) return;
        mIsInitialized = true;
        mLimit = limit;
        mInputField = Object.Get<TextEntry>()!;
        mInputField.Limit = open_limit;
        mInputField.Enabled = false; // it would take the text as it is
    }

    public int GetCharacterLimit() => mLimit;
    public void SetInputText(string text) => mInputField.Value = text;
    public void SetReflectionTouchKeyBoardAction(Action<string>? action) => mReflectionTouchKeyBoardAction = action;

    public void AddListerOnEndEdit(Action<string>? func) { if (func is not null) mListEventFuncOnEndEdit.Add(func); }
    public void RemoveListerOnEndEdit(Action<string> func) => mListEventFuncOnEndEdit.Remove(func);
    public void RemoveAllListerOnEndEdit() => mListEventFuncOnEndEdit.Clear();

    public void AddListerOnPointerClick(Action? func) { if (func is not null) mListEventFuncOnPointerClick.Add(func); }
    public void RemoveListerOnPointerClick(Action func) => mListEventFuncOnPointerClick.Remove(func);
    public void RemoveAllListerOnPointerClick() => mListEventFuncOnPointerClick.Clear();

    public void OnPointerClick(PointerEvent e) { if (mTouchKeyBoard is null && Typing.Current is null) StartInputKeyBoard(); }

    public void StartInputKeyBoard()
    {
        for (int i = 0; i < mListEventFuncOnPointerClick.Count; i++) mListEventFuncOnPointerClick[i]();
        OpenKeyBoard();
    }

    public void OpenKeyBoard()
    {
        mStringPrevTextInputField = mInputField.Value;
        mTouchKeyBoard = Typing.Begin(mInputField);
    }

    public void DeleteTouchKeyBoard() => mTouchKeyBoard = null;

    protected override void OnUpdate()
    {
        if (mTouchKeyBoard is not { } ended || !ended.IsDone && !ended.IsCancelled) return;
        mTouchKeyBoard = null;
        var text = ended.IsDone ? SystemFunctions.ReplaceText(ended.Text) : mStringPrevTextInputField;
        if (text.Length > mLimit) text = text[..mLimit];
        mInputField.Value = text;
        mReflectionTouchKeyBoardAction?.Invoke(text);
        for (int i = 0; i < mListEventFuncOnEndEdit.Count; i++) mListEventFuncOnEndEdit[i](text);
    }
}
