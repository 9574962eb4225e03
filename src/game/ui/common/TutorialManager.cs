/*
 * Shows a tutorial in one of four windows and, separately, places a cover and an arrow that guide
 * the finger. OpenOnce asks the player's data whether the tutorial was seen and passes on to Open,
 * which picks the window by the type of the first page and hands it the closing callback. Cover
 * and arrow are kept by the instance, so whoever creates them must destroy them through the same
 * one. Neither is tied to Open: the caller decides when they come and go.
 */
using System.Numerics;
using Mossbell.Engine;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;
using static Mossbell.Game.CTutorialEnum.TUTORIAL_PAGE_TYPE;
using static Mossbell.Game.DefineUI;

namespace Mossbell.Game;

/// <summary>
/// Explains something when the player first comes upon it, in the window that the explanation asks for. Then it may guide
/// their finger: a cover leaves open only what is to be pressed, and an arrow points there.
/// </summary>
public sealed class TutorialManager
{
    const string PATH_COVER = DefineResource.PATH_PREFAB_UI_HELP + "UI_Tutorial_Cover", PATH_ARROW = DefineResource.PATH_PREFAB_UI_HELP + "UI_Tutorial_Arrow";

    SceneObject? mTutorialCover, mTutorialArrow;

    /// <summary>Unless the player has seen it already.</summary>
    public static void OpenOnce(CTutorialData.TUTORIAL_TYPE tutorial_type, Action? func_close = null)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        if (player.IsTutorialComplete(tutorial_type)) return;
        // The flag is set when the explanation is closed, not when it opens, so one that was
        // broken off is shown again. It is set before func_close runs, which may therefore ask for
        // the same tutorial without starting it over. A tutorial without pages counts as seen at
        // once, because Open then calls back immediately.
        new TutorialManager().Open(tutorial_type, () =>
        {
            player.SetTutorialCompleteFlag(tutorial_type, true);
            func_close?.Invoke();
        }, false);
    }

    /// <param name="is_able_to_close">At any page instead of the last.</param>
    public void Open(CTutorialData.TUTORIAL_TYPE tutorial_type, Action? func_close, bool is_able_to_close)
    {
        if (CTutorialData.GetData((int)tutorial_type)?.m_data is not { Count: > 0 } pages)
        {
            func_close?.Invoke(); // somebody waits for it
            return;
        }
        // The first page alone chooses the window, and its text is what the talk window and the
        // two dialogs show. The popup gets the tutorial's type instead of a text, and is the only
        // one that is_able_to_close reaches.
        var page = pages[0];
        var text = CTutorialText.GetData(page.mTutorialPageText).mTutorialText;
        switch (page.mTutorialPageType)
        {
            case TUTO_PAGE_MES_WINDOW: OpenTalk(page.mTutorialPageCharacter, text, func_close); break;
            case TUTO_PAGE_DIALOG_L: OpenLargeDialog(text, func_close); break;
            case TUTO_PAGE_DIALOG_S: UIManager.Tell(text, func_close); break;
            default:
                // Takes every page type not named above.
                if ((UIManager.Open(UI_CALL_DEFINITION.TUTORIAL_POP) as UITutorialPopupManager)?.GetTutorialPopupController() is not { } popup) break;
                popup.SetFuncClose(func_close);
                popup.SetStatus(tutorial_type, is_able_to_close);
                break;
        }
    }

    static void OpenTalk(int character_id, string text, Action? func_close)
    {
        if ((UIManager.Open(UI_CALL_DEFINITION.MESSAGE_TALK_WINDOW) as UIMessageSystemTalkManager)?.GetMessageSystemTalkController() is not { } talk) return;
        var character = CCharacterData.GetData(character_id);
        // A character with no path for a body picture, null or empty, gets the message type with
        // the character off and the name on.
        talk.SetMessageType(string.IsNullOrEmpty(character.mImageBodyTexturePath) ? UI_MESSAGE_TYPE.MESSAGE_CHARACTER_OFF_NAME_ON : UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT);
        talk.AddMessage(text);
        talk.mFuncClose = func_close;
        talk.SetCharacter(character_id);
    }

    static void OpenLargeDialog(string text, Action? func_close)
    {
        if ((UIManager.Open(UI_CALL_DEFINITION.DIALOG_WINDOW_01) as UIWindowDialog01Manager)?.GetWindowDialog01Controller() is not { } dialog) return;
        dialog.Open(UI_DIALOG_01_TYPE.BUTTON_01);
        dialog.SetTextDialog(text);
        // The callback hangs on the OK button, the dialog being opened with the one-button type.
        dialog.SetFuncButtonOK(func_close);
    }

    // ---- guiding the finger; places are canvas units from the middle ----

    /// <summary>Covers everything but a rectangle.</summary>
    public void CreateCover(float x, float y, float width, float height)
    {
        // The cover that is there stays as it is. To move the opening, call DestroyCover first and
        // then create it anew.
        if (mTutorialCover != null)
        {
            SystemLog.OutputLogError("チュートリアル マスク 二重に生成しようとしました.");
            return;
        }
        mTutorialCover = Make(PATH_COVER);
        if (mTutorialCover?.Find("Mask")?.Rect is not { } mask) return;
        // The child named Mask is the opening, so it is placed and sized while the cover around it
        // is left alone.
        mask.AnchoredPosition = new(x, y);
        mask.Size = new(width, height);
    }

    public void DestroyCover() => Destroy(ref mTutorialCover, "チュートリアル マスク 生成前に破棄しようとしました.");

    /// <summary>Its tip touches the place from below, or with a scale of -1 from above.</summary>
    public void CreateArrow(float x, float y, float scale_x, float scale_y)
    {
        if (mTutorialArrow != null)
        {
            SystemLog.OutputLogError("チュートリアル 矢印 二重に生成しようとしました.");
            return;
        }
        mTutorialArrow = Make(PATH_ARROW);
        if (mTutorialArrow is not { } arrow) return;
        // Places are relative to the mask panel that Make uses as parent. CreateArrow(0, 200, 1,
        // -1) puts the tip 200 units above the middle and turns the arrow over, so that it points
        // down from above.
        arrow.Transform.LocalPosition = new(x, y, 0);
        arrow.Transform.LocalScale = new Vector3(scale_x, scale_y, 1);
    }

    public void DestroyArrow() => Destroy(ref mTutorialArrow, "チュートリアル 矢印 生成前に破棄しようとしました.");

    /// <summary>
    /// When the resource isn't found this gives null, and the field stays empty: a later destroy
    /// then logs its complaint.
    /// </summary>
    static SceneObject? Make(string path) => ResourceLoader.GetDataAsSceneObject(path)?.Instantiate(UIManager.GetMaskPanel(1));

    /// <summary>
    /// Takes the field by reference in order to empty it, which lets the next create pass its
    /// check. Destroying what was never made only logs.
    /// </summary>
    static void Destroy(ref SceneObject? thing, string complaint)
    {
        if (thing == null) SystemLog.OutputLogError(complaint);
        else thing!.Destroy();
        thing = null;
    }
}
