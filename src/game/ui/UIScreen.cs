using Mossbell.Engine;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

/// <summary>Stands on the root of a screen's template: binds its widgets, fills them and reports the player's choice.</summary>
public abstract class UIScreenController : Component
{
    /// <summary>Once, when the screen's object has been made.</summary>
    public abstract void Initialize();

    /// <summary>A widget by its path below the screen's child "Controller".</summary>
    protected T Widget<T>(string path) where T : Component, new() => Object.Find("Controller/" + path)!.GetOrAdd<T>();

    /// <summary>A button, ready for its listeners, with the text on it.</summary>
    protected (TButton Button, Text Label) ButtonAt<TButton>(string path, string label = "Text_Button") where TButton : UIButtonController, new()
    {
        var button = Widget<TButton>(path);
        button.Initialize();
        return (button, Widget<Text>($"{path}/{label}"));
    }
}

/// <summary>
/// The usual manager of a screen: one template, one controller. A screen on a canvas that went with its scene is made
/// anew when it is next opened.
/// </summary>
/// <param name="folder">With the name, the template's path; the screen's object bears the name.</param>
/// <param name="panel">The mask panel that holds the screen, see <see cref="UIManager.GetMaskPanel"/>.</param>
public abstract class UIScreen<TController>(string folder, string name, int panel = 0) : UIClassBase where TController : UIScreenController, new()
{
    bool mIsClosed = true;

    protected TController? Controller { get; private set; }

    public override void Load() => ResourceLoader.Load(folder + name, RESOURCE_CATEGORY.UI);

    public override void Open()
    {
        if (Controller == null && (Controller = Make()) is null) return;
        mIsClosed = false;
        Controller!.Object.SetActive(true);
        Controller.Enabled = true;
    }

    TController? Make()
    {
        if (ResourceLoader.GetDataAsSceneObject(folder + name)?.Instantiate(UIManager.GetMaskPanel(panel)) is not { } screen) return null;
        screen.Name = name;
        var controller = screen.GetOrAdd<TController>();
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
