using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>The post box shows whether something waits in it: its texture holds both looks side by side.</summary>
public sealed class PostObjectController : Component
{
    MeshRenderer? mMeshRenderer;

    public void Initialize() => mMeshRenderer = Object.GetBelow<MeshRenderer>();

    public void Open() => mMeshRenderer.Alive()?.ShowPictureAt(Vector2.Zero);
    public void Close() => mMeshRenderer.Alive()?.ShowPictureAt(new(0.5f, 0));
}

/// <summary>The balloon over the post box, by which the player takes what is in it.</summary>
public sealed class UIBalloonPresentController : Component
{
    public const string TemplatePath = DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_Button_Bonus";

    SceneObject mButtonBonus = null!;
    UIBalloonController mUIBalloonController = null!;
    UIButtonController mButtonController = null!;

    public void Initialize()
    {
        mButtonBonus = ResourceLoader.GetDataAsSceneObject(TemplatePath)!.Instantiate(UIManager.GetMaskPanel());
        mButtonBonus.Name = "UI_Button_Bonus";
        mUIBalloonController = mButtonBonus.Add<UIBalloonController>();
        mUIBalloonController.SetObject(Object);
        mButtonController = mButtonBonus.Find("Controller")!.GetOrAdd<UIButtonController>();
        mButtonController.Initialize();
    }

    public void ButtonAddLister(Action callback)
    {
        mButtonController.RemoveAllListenersOnClick();
        mButtonController.AddListenerOnClick(callback);
    }

    public void SetButtonActive(bool active) => mButtonBonus.SetActive(active);
}
