using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

/// <summary>
/// The usual manager of a screen: the template that its controller names, below a mask panel. A screen on a canvas that
/// went with its scene is made anew when it is next opened.
/// </summary>
/// <param name="panel">The mask panel that holds the screen, see <see cref="UIManager.GetMaskPanel"/>.</param>
/// <param name="sound">Heard when it opens.</param>
public abstract class UIScreen<TController>(int panel = 0, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.UI, COMMON_SOUND_ENUM sound = COMMON_SOUND_ENUM.COMMON_SE_SOUND_NONE)
    : UIClassBase where TController : UIPart, new()
{
    static TemplateAttribute Template => UIPart.TemplateOf(typeof(TController))!;

    bool mIsClosed = true;

    protected TController? Controller { get; private set; }
    protected int Panel => panel;

    public override void Load() => ResourceLoader.Load(Template.Path, category);

    public override void Open()
    {
        if (Controller == null && (Controller = FindOrMake()) is null) return;
        BringToFront(Controller!.Object);
        mIsClosed = false;
        Controller.Object.SetActive(true);
        Controller.Enabled = true;
        Controller.OnOpen();
        UIManager.PlaySE(sound);
    }

    /// <summary>What opens last lies on top, also when it was made before the others of its panel.</summary>
    protected void BringToFront(SceneObject thing) { if (mIsClosed) thing.SetAsLastSibling(); }

    TController? FindOrMake()
    {
        if (ResourceLoader.GetDataAsSceneObject(Template.Path) is not { } template) return null;
        var parent = UIManager.GetMaskPanel(panel);
        var screen = parent?.Find(Template.Name) ?? template.Instantiate(parent);
        screen.Name = Template.Name;
        if (screen.Get<TController>() is { } known) return known;
        var controller = screen.Add<TController>();
        controller.Initialize();
        return controller;
    }

    public override void Close()
    {
        mIsClosed = true;
        if (Controller.Alive() is not { } controller) return;
        controller.Object.SetActive(false);
        controller.Enabled = false;
    }

    public override bool IsClosed() => mIsClosed;
}

/// <summary>A page in the window that the menus share, with its return button.</summary>
public abstract class UIMenuScreen<TController>(int panel = 0, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.UI)
    : UIScreen<TController>(panel, category) where TController : UIPart, new()
{
    const int FRAME = 2;

    UIWindowMenuController? mUIWindowMenuController;

    /// <summary>Null until the page was first opened.</summary>
    public UIWindowMenuController? GetWindowMenuController() => mUIWindowMenuController;

    public override void Load()
    {
        ResourceLoader.Load($"{PATH_PREFAB_UI_COMMON}UI_Window_Menu_{FRAME:00}", RESOURCE_CATEGORY.UI);
        base.Load();
    }

    public override void Open()
    {
        var frame = UIManager.GetWindowMenu(FRAME, DefineUI.UI_CANVAS_MAIN_INDEX - Panel);
        mUIWindowMenuController = frame.Get<UIWindowMenuController>();
        frame.SetActive(true);
        BringToFront(frame);
        base.Open();
    }

    public override void Close()
    {
        base.Close();
        mUIWindowMenuController.Alive()?.Object.SetActive(false);
    }
}
