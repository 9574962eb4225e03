using System.Numerics;
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;
using static Mossbell.Game.DefineUI;

namespace Mossbell.Game;

/// <summary>
/// The way to everything that is drawn on canvases: the canvases themselves, the screens by their kind, the panels that
/// many scenes share, pictures and texts. Canvases 1 and 2 stay for the whole run, the others belong to one scene.
/// </summary>
public static partial class UIManager
{
    /// <summary>Canvas_01 and Canvas_02 outlive the scenes.</summary>
    const int UI_CANVAS_KEPT_NUM = 2;

    static SceneObject? mUIManagerRoot;
    static List<SceneObject> mListCanvas = [], mListMaskPanel = [];
    static SceneObject? mUI3dModelRoot;
    static bool mIsButtonDown, mIsPreventRaycastUiDown;
    static SceneObject? mUiCamera, mUiFrontCamera;
    static UIAtlasManager? mUIAtlasManager;

    public static UIAtlasManager AtlasManager
    {
        get
        {
            SystemLog.Assert(mUIAtlasManager is not null, "[UIManager] AtlasManager is null !!!");
            return mUIAtlasManager!;
        }
    }

    // ---- the run ----

    const string PATH_CAMERA = DefineResource.PATH_PREFAB_COMMON + "Camera/UI Camera", PATH_FRONT_CAMERA = DefineResource.PATH_PREFAB_COMMON + "Camera/UI Front Camera";

    public static void LoadResource()
    {
        ResourceLoader.Load(PATH_CAMERA);
        ResourceLoader.Load(PATH_FRONT_CAMERA);
    }

    /// <summary>Once, as soon as all resources of the start have loaded.</summary>
    public static void Initialize()
    {
        var main = World.Find("GameMain")!;
        mUIManagerRoot = main.Find("UIManager");
        mIsButtonDown = mIsPreventRaycastUiDown = false;
        mUiCamera = CreateCamera(PATH_CAMERA, "UI Camera", main);
        mUiFrontCamera = CreateCamera(PATH_FRONT_CAMERA, "UI Front Camera", main);
        mUIAtlasManager = new UIAtlasManager();
    }

    static SceneObject? CreateCamera(string path, string name, SceneObject parent)
    {
        var camera = ResourceLoader.GetDataAsSceneObject(path)?.Instantiate(parent);
        if (camera is null) return null;
        camera.Name = name;
        camera.Add<CameraAspectRatioController>();
        return camera;
    }

    // ---- each scene ----

    public static void CreateBaseUI()
    {
        CreateCanvas();
        if (mUI3dModelRoot == null) mUI3dModelRoot = new SceneObject("UI3dModelRoot", mUIManagerRoot);
        if (SceneStateManager.GetSceneLevel() > DefineScene.SCENE.START) GetStatusBar().SetActive(false);
    }

    static void CreateCanvas()
    {
        for (int i = 0; i < UI_CANVAS_NUM_MAX; i++)
        {
            if (mListCanvas.Count > UI_CANVAS_NUM_MAX)
            {
                SystemLog.OutputLogWarning("これ以上 Canvas を追加できません.");
                return;
            }
            if (i < mListCanvas.Count || ResourceLoader.GetDataAsSceneObject(DefineResource.PATH_PREFAB_UI + "Canvas") is not { } template) continue;
            var canvas = template.Instantiate(mUIManagerRoot);
            canvas.Name = $"Canvas_{i + 1:00}";
            canvas.SetLayerBelow(LayerOf(i));
            var sheet = canvas.Get<Canvas>()!;
            sheet.Camera = (IsInFront(i) ? mUiFrontCamera : mUiCamera)?.Get<Camera>();
            sheet.SortingLayer = $"UI_CANVAS_{i + 1:00}";
            mListCanvas.Add(canvas);
            mListMaskPanel.Add(canvas.Find("MaskPanel")!);
        }
    }

    /// <summary>The first three canvases have a camera of their own.</summary>
    static bool IsInFront(int index) => index < UI_CANVAS_MAIN_INDEX;
    static int LayerOf(int index) => IsInFront(index) ? Layers.UIFront : Layers.UI;

    public static void CleanUpManager()
    {
        CloseAll();
        CleanUpDictionary();
        for (int i = mListCanvas.Count - 1; i >= UI_CANVAS_KEPT_NUM; i--)
        {
            mListCanvas[i].Destroy();
            mListCanvas.RemoveAt(i);
            mListMaskPanel.RemoveAt(i);
        }
        mUI3dModelRoot.Alive()?.Destroy();
        mIsButtonDown = mIsPreventRaycastUiDown = false;
    }

    // ---- canvases ----

    /// <summary>3 is the foremost canvas, 0 the main one, -1 the one behind it.</summary>
    public static SceneObject? GetCanvas(int num = 0) => At(mListCanvas, num, "範囲外の Canvas を参照しています.");

    /// <summary>Holds the screens of the canvas with the same number.</summary>
    public static SceneObject? GetMaskPanel(int num = 0) => At(mListMaskPanel, num, "範囲外の MaskPanel を参照しています.");

    static SceneObject? At(List<SceneObject> list, int num, string complaint)
    {
        int index = UI_CANVAS_MAIN_INDEX - num;
        if (index >= 0 && index < list.Count) return list[index];
        SystemLog.OutputLogError(complaint);
        return null;
    }

    public static SceneObject GetUI3dModel() => mUI3dModelRoot!;
    public static SceneObject GetUiCamera() => mUiCamera!;
    public static SceneObject GetUiFrontCamera() => mUiFrontCamera!;

    /// <summary>Where the object stands, as seen from the middle of a mask panel.</summary>
    public static Vector2 GetCanvasPosition(int num, SceneObject target)
    {
        if (GetMaskPanel(num) is not { } panel) return Vector2.Zero;
        var position = panel.Transform.ToLocal(target.Transform.Position);
        return new(position.X, position.Y);
    }

    public static float GetCanvasWidth() => mListCanvas[0].Rect!.Width;
    public static float GetCanvasHeight() => mListCanvas[0].Rect!.Height;
    public static float GetCanvasResolutionX() => Canvas.Resolution.X;
    public static float GetCanvasResolutionY() => Canvas.Resolution.Y;

    // ---- what one touch has done in this frame ----

    /// <summary>A button has acted: the scene then skips its own step.</summary>
    public static void SetButtonDown(bool is_down) => mIsButtonDown = is_down;
    public static bool TryButtonDown() => mIsButtonDown;

    /// <summary>The sound of a widget; none is a sound as well.</summary>
    internal static void PlaySE(COMMON_SOUND_ENUM sound_define) { if (sound_define != COMMON_SOUND_ENUM.COMMON_SE_SOUND_NONE) SoundManager.PlaySE(sound_define); }

    /// <summary>The touch lies on a guarded widget: the scene then doesn't look at it.</summary>
    public static void SetPreventRaycastUiDown(bool is_down) => mIsPreventRaycastUiDown = is_down;
    public static bool TryPreventRaycastUiDown() => mIsPreventRaycastUiDown;
}
