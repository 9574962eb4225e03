/*
 * Loads the staff list next to the screen's own prefab and puts an instance of it under the scroll
 * contents when the controller initializes.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Everybody's names after the story, rolling by themselves. They stay until their scene ends.</summary>
public sealed class UIEndCreditsManager() : UIScreen<UIEndCreditsController>(category: DefineResource.RESOURCE_CATEGORY.TEMP)
{
    public UIEndCreditsController? GetUIEndCreditsController() => Controller;

    public override void Load()
    {
        base.Load();
        ResourceLoader.Load(UIHelpCreditController.PATH_STAFF);
    }
}

[Template(DefineResource.PATH_PREFAB_UI_HELP + "UI_EndCredits")]
public sealed class UIEndCreditsController : UIPart
{
    [At("Scroll_View/ScrollContents")] SceneObject mTransformScrollContents = null!;

    /// <summary>
    /// Without the loaded list the screen stays empty but still opens.
    /// </summary>
    public override void Initialize() => ResourceLoader.GetDataAsSceneObject(UIHelpCreditController.PATH_STAFF)?.Instantiate(mTransformScrollContents);
}
