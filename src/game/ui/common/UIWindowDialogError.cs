/*
 * Two dialogs built on the one-button layout of UIWindowDialog02Controller, both on panel 3. The
 * error dialog ties its button to ProcessMove, which acts on the move type, the retry action and
 * the address held in its fields. The download dialog starts with a button that only makes a
 * sound, and gets its real action later through SetFuncButtonCenter.
 */
using Mossbell.Engine;
using static Mossbell.Game.DefineText.TEXT_CALL_DEFINITION;
using static Mossbell.Game.DefineUI;

namespace Mossbell.Game;

/// <summary>Stays through scene changes, like the question before a download.</summary>
public sealed class UIWindowDialogErrorManager() : UIScreen<UIWindowDialogErrorController>(panel: 3)
{
    public UIWindowDialogErrorController? GetWindowDialogErrorController() => Controller;
}

/// <summary>Tells what went wrong; its one button does what is left to do.</summary>
public sealed class UIWindowDialogErrorController : UIWindowDialog02Controller
{
    /// <summary>Where a newer version of the game is to be had.</summary>
    public static string UpdatePage = "";

    /// <summary>
    /// Open doesn't reset this or mFuncRetry, so both carry over from one error to the next. With
    /// NONE, ProcessMove finds no case and the dialog stays open.
    /// </summary>
    UI_DIALOG_ERROR_MOVE_TYPE mMoveType = UI_DIALOG_ERROR_MOVE_TYPE.NONE;
    Action? mFuncRetry;
    string? mUrl;

    /// <summary>The address is the page of <see cref="UI_DIALOG_ERROR_MOVE_TYPE.MAINTENANCE"/>.</summary>
    public void Open(string message, string? url = null)
    {
        // The address is replaced at each opening, also by null, so one from an earlier error
        // can't be used again.
        mUrl = url;
        SetButtonOne();
        SetTextDialog(message);
        // The move type is read at the press and not here, so SetMoveType and SetFuncRetry may
        // also be called after Open.
        SetFuncButtonCenterWithoutClose(() =>
        {
            ProcessMove();
            // This runs for every move type, so the game's time goes on at normal speed if it was
            // stopped during the error.
            Clock.Scale = 1;
            SoundManager.PlaySE("Sound/SE/se_01_001_01_2");
        });
        SoundManager.PlaySE("Sound/SE/se_01_005_01_2");
    }

    public void SetMoveType(UI_DIALOG_ERROR_MOVE_TYPE move_type)
    {
        mMoveType = move_type;
        // The test relies on the order of the enum. A type outside CLOSE to UPDATE is still
        // stored, but the button keeps its old label.
        if (move_type is < UI_DIALOG_ERROR_MOVE_TYPE.CLOSE or > UI_DIALOG_ERROR_MOVE_TYPE.UPDATE) return;
        // Only a retry and the way to the title have labels of their own; everything else in the
        // range reads OK.
        SetTextButtonCenter(UIManager.GetCodeText(move_type switch
        {
            UI_DIALOG_ERROR_MOVE_TYPE.RETRY => TEXT_UI_BUTTON_RETRY,
            UI_DIALOG_ERROR_MOVE_TYPE.TITLE => TEXT_UI_BUTTON_TITLE,
            _ => TEXT_UI_BUTTON_OK,
        }, GameMain.LANGUAGE));
    }

    /// <summary>
    /// The action is used by RETRY alone and isn't cleared after it has run, so it serves each
    /// further attempt until it's replaced.
    /// </summary>
    public void SetFuncRetry(Action? action) => mFuncRetry = action;

    public void ProcessMove()
    {
        switch (mMoveType)
        {
            case UI_DIALOG_ERROR_MOVE_TYPE.CLOSE: ProcessClose(); break;
            case UI_DIALOG_ERROR_MOVE_TYPE.RETRY:
                ProcessClose(); // first, since a new attempt may fail at once and open the dialog again
                mFuncRetry?.Invoke();
                break;
            case UI_DIALOG_ERROR_MOVE_TYPE.TITLE: SceneStateManager.ChangeScene(DefineScene.SCENE.TITLE); break;
            case UI_DIALOG_ERROR_MOVE_TYPE.REBOOT: SceneStateManager.ChangeScene(DefineScene.SCENE.SET_UP); break;
            case UI_DIALOG_ERROR_MOVE_TYPE.EXIT: Device.Current.Quit(); break;
            case UI_DIALOG_ERROR_MOVE_TYPE.MAINTENANCE:
                // A missing address only leads to a log entry. The game quits in either case.
                if (string.IsNullOrEmpty(mUrl)) SystemLog.OutputLogError("ジャンプ先の指定がありません.");
                else Device.OpenLink(mUrl);
                Device.Current.Quit();
                break;
            case UI_DIALOG_ERROR_MOVE_TYPE.UPDATE:
                Device.OpenLink(UpdatePage);
                Device.Current.Quit();
                break;
        }
    }

    public override void ProcessClose() => UIManager.Close(UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR);
}

public sealed class UIWindowDialogDownloadConfirmManager() : UIScreen<UIWindowDialogDownloadConfirmController>(panel: 3)
{
    public UIWindowDialogDownloadConfirmController? GetWindowDialogDownloadConfirmController() => Controller;

    public override void Open()
    {
        // The constructor is given no opening sound, so it is played here, after the screen has
        // opened.
        base.Open();
        SoundManager.PlaySE("Sound/SE/se_01_005_01_2");
    }
}

public sealed class UIWindowDialogDownloadConfirmController : UIWindowDialog02Controller
{
    /// <summary>The dialog stays open until its button has an action.</summary>
    public void Open(string message)
    {
        SetButtonOne();
        SetTextDialog(message);
        SetTextButtonCenter(UIManager.GetCodeText(TEXT_UI_BUTTON_OK, GameMain.LANGUAGE));
        // Each Open puts this listener back, so the action has to be set after Open and not
        // before.
        SetFuncButtonCenterWithoutClose(static () => SoundManager.PlaySE("Sound/SE/se_01_001_01_2"));
    }

    /// <summary>
    /// A call with just an action picks this method over the inherited one, whose default is the
    /// cancel sound, so the button stays silent. Calls made inside the base class, such as the one
    /// in Initialize, still reach the inherited version.
    /// </summary>
    public void SetFuncButtonCenter(Action? action) => SetFuncButtonCenter(action, CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_SOUND_NONE);

    public override void ProcessClose() => UIManager.Close(UI_CALL_DEFINITION.DIALOG_WINDOW_DOWNLOAD);
}
