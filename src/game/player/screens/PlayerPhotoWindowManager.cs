using Mossbell.Engine;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;
using static Mossbell.Game.DefineUI;

namespace Mossbell.Game;

/// <summary>Marks pictures of the interface that belong into a photo.</summary>
public sealed class PlayerPhotoCapturedObject : Component;

/// <summary>Takes a photo of the scene, frames it with the player's name and the date, and keeps it in the picture folder.</summary>
public sealed class PlayerPhotoWindowManager
{
    const string BG_CAMERA_NAME = "Bg Camera", TEXT_DATE_FORMAT = "yyyyMMddHHmmss";
    const int WIDTH = 1024, HEIGHT = 576;

    Action? mClosedDelegate;
    /// <summary>Where the photo that is shown was kept.</summary>
    string? mFilename;

    public void LoadResource()
    {
        UIManager.Load(UI_CALL_DEFINITION.PHOTO);
        UIManager.Load(UI_CALL_DEFINITION.DIALOG_WINDOW_02);
    }

    public void SetFuncClosed(Action? closed_func) => mClosedDelegate = closed_func;

    static UIPlayerPhotoController? OpenWindow() => (UIManager.Open(UI_CALL_DEFINITION.PHOTO) as UIPlayerPhotoManager)?.GetPlayerPhotoController();

    public void Open(bool render_effect_camera, bool render_ui_camera)
    {
        mFilename = null;
        var capture = Capture(render_effect_camera, render_ui_camera);
        OpenWindow()?.Setup(Save, Share, Close, capture);
        TutorialManager.OpenOnce(CTutorialData.TUTORIAL_TYPE.TUTORIAL_SCREEN_SHOT_01);
    }

    static Texture Capture(bool render_effect_camera, bool render_ui_camera)
    {
        var cameras = new List<Camera?> { World.Find(BG_CAMERA_NAME)?.Get<Camera>(), Camera.Main };
        if (render_effect_camera) cameras.Add(EffectManager.mEffectCamera.Alive()?.Get<Camera>());
        List<Component> hidden = [];
        if (render_ui_camera)
        {
            cameras.Add(UIManager.GetUiCamera().Get<Camera>());
            hidden = UIManager.GetCanvas()!.GetAllBelow<Component>().FindAll(static c => c is Graphic && c.Enabled && c.Object.Get<PlayerPhotoCapturedObject>() is null);
        }
        foreach (var graphic in hidden) graphic.Enabled = false;
        var capture = Device.Current.TakePicture(WIDTH, HEIGHT, [.. cameras.OfType<Camera>()]);
        foreach (var graphic in hidden) graphic.Enabled = true;
        return capture;
    }

    // ---- keeping it ----

    void Save()
    {
        bool isSaved = SaveToDevice();
        if (isSaved) OpenWindow()?.SetInteractableSaveButton(false);
        UIManager.Tell(UIManager.GetCommonUIText(isSaved ? UI_TEXT_PHOTO_SAVE_SUCCEED : UI_TEXT_PHOTO_SAVE_FAILED));
    }

    /// <summary>Shows the file in its folder, from where the player takes it along.</summary>
    void Share()
    {
        if (SaveToDevice()) Device.Current.ShowInFolder(mFilename!);
        else UIManager.Tell(UIManager.GetCommonUIText(UI_TEXT_PHOTO_TWEET_FAILED));
    }

    /// <summary>Each photo makes one file.</summary>
    bool SaveToDevice()
    {
        if (mFilename is not null) return true;
        var file = Path.Combine(Device.Current.PictureFolder, $"MIVANE_{TimeManager.LocalNow.ToString(TEXT_DATE_FORMAT)}.png");
        if (!Device.Current.SavePicture(TakeFramed(), file)) return false;
        mFilename = file;
        return true;
    }

    /// <summary>The window as it stands, without its buttons and without what else lies before it.</summary>
    static Texture TakeFramed()
    {
        var window = OpenWindow()!;
        List<SceneObject> hidden = [UIManager.GetStatusBar(), EffectManager.mEffectManagerObject!]; // the sparkle under the finger
        hidden.RemoveAll(static thing => !thing.IsActive);
        foreach (var thing in hidden) thing.SetActive(false);
        window.SetAnimationImmediateCapture();
        var framed = Device.Current.TakePicture(WIDTH, HEIGHT, UIManager.GetUiFrontCamera().Get<Camera>()!);
        window.SetAnimationImmediateNormal();
        foreach (var thing in hidden) thing.SetActive(true);
        return framed;
    }

    void Close()
    {
        OpenWindow()?.ReleaseCaptureTexture();
        UIManager.Close(UI_CALL_DEFINITION.PHOTO);
        mClosedDelegate?.Invoke();
    }
}
