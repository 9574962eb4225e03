/*
 * Finds the parts of a side panel below its Controller node and lets the tab switch the panel
 * between open and closed. Initialize binds the animator, texts and buttons and leaves the panel
 * closed; after that a press of the tab runs Toggle, which reads the animator's state and calls
 * the derived class's SetAnimationOpen or SetAnimationClose. This class keeps no flag of its own,
 * so the state names have to match the animator's.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;

namespace Mossbell.Game;

/// <summary>A panel with two buttons that slides in from the side when its tab is pressed.</summary>
public abstract class UIWindowRightSideControllerBase : Component
{
    /// <summary>The states of the panel's animator; each kind of panel sets them before <see cref="Initialize"/>.</summary>
    protected static string OPEN_ANIM_NAME = "", CLOSE_ANIM_NAME = "", SHOW_ANIM_NAME = "", HIDDEN_ANIM_NAME = "";

    protected Animator mAnimator = null!;
    protected Text mTextTitle = null!, mTextAvove = null!, mTextBelow = null!;
    protected UIButtonController mButtonControllerTab = null!, mButtonControllerAvove = null!, mButtonControllerBelow = null!;

    /// <param name="moment">At once, without the way there.</param>
    public abstract void SetAnimationOpen(bool moment);
    public abstract void SetAnimationClose(bool moment);

    public virtual void Initialize()
    {
        var controller = Object.Find("Controller")!;
        mAnimator = controller.Get<Animator>()!;
        mTextTitle = controller.Find("Title/Text_Title")!.Get<Text>()!;
        (mButtonControllerTab, _) = Bind("Base/Button_Tab", COMMON_SOUND_ENUM.COMMON_SE_SOUND_NONE);
        (mButtonControllerAvove, mTextAvove) = Bind("Button_Above", COMMON_SOUND_ENUM.COMMON_SE_ENTER_01);
        (mButtonControllerBelow, mTextBelow) = Bind("Button_Below", COMMON_SOUND_ENUM.COMMON_SE_ENTER_01);
        // The tab was bound with no sound because Toggle plays one itself, different for each
        // direction.
        mButtonControllerTab.AddListenerOnClick(Toggle);
        SetAnimationClose(true);

        (UIButtonController, Text) Bind(string path, COMMON_SOUND_ENUM sound)
        {
            var button = controller.Find(path)!.GetOrAdd<UIButtonController>();
            button.Initialize();
            button.SetSoundSE(sound);
            return (button, button.Object.Find("Text_Content")?.Get<Text>()!);
        }
    }

    void Toggle()
    {
        // Read before the animation changes, because the sound below depends on the state at the
        // press; a state other than these two counts as open.
        bool isClosed = mAnimator.State == CLOSE_ANIM_NAME || mAnimator.State == HIDDEN_ANIM_NAME;
        if (isClosed) SetAnimationOpen(false); else SetAnimationClose(false);
        UIManager.PlaySE(isClosed ? COMMON_SOUND_ENUM.COMMON_SE_ENTER_01 : COMMON_SOUND_ENUM.COMMON_SE_CANCEL);
    }
}
