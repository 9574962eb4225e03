/*
 * Puts the game's UI canvases into a test scene that runs just the input and button part of the
 * main loop. MakeCanvas fills the sound tables, builds the managers, drives loading to its end and
 * then initializes input and UI, in that order. Derived tests add rows through Tables, which
 * Dispose clears again.
 */
using System.Reflection;
using Mossbell.Game;

namespace Mossbell.Tests;

/// <summary>The game's own canvases, with its input, in a scene that does nothing. What is laid out lies on the main one.</summary>
public class UIStage : CanvasStage
{
    [UpdateOrder(UpdateOrderAttribute.MainLoop)]
    sealed class Scene : Component
    {
        protected override void OnUpdate()
        {
            InputManager.Update();
            UIManager.SetButtonDown(false);
        }
    }

    /// <summary>
    /// Created by an initializer, which runs before the base constructor, so MakeCanvas may use it
    /// even when called from there.
    /// </summary>
    protected SmallTables Tables { get; } = new();

    public override void Dispose()
    {
        Tables.Dispose();
        base.Dispose();
    }

    protected override Canvas MakeCanvas()
    {
        Tables.Fill("Sound/SoundSeResourceData", "mSOUND_SE_RESOURCE_ID | mResourcePath\n1 |"); // silence
        Tables.Fill("Sound/CommonSoundDefine", """
            mCOMMON_SOUND_ENUM   | mSeResourceID
            COMMON_SE_CANCEL     | 1
            COMMON_SE_CURSOR_02  | 1
            COMMON_SE_SHOP_PLUS  | 1
            """);
        var main = Build("GameMain | Scene\n  UIManager");
        ResourceLoader.Initialize();
        UIManager.LoadResource();
        foreach (var path in (ReadOnlySpan<string>)["Prefabs/UI/Canvas", "Prefabs/UI/Common/UI_StatusBar", "Prefabs/UI/Common/UI_Connecting"])
            ResourceLoader.Load(path, DefineResource.RESOURCE_CATEGORY.UI);
        FinishLoading();
        InputManager.Initialize();
        UIManager.Initialize();
        UIManager.CreateBaseUI();
        return UIManager.GetCanvas()!.Get<Canvas>()!;
    }

    /// <summary>
    /// Runs once, before the first stage is made, so that this assembly's components are registered
    /// by the time MakeCanvas names Scene.
    /// </summary>
    static UIStage() => ComponentTypes.Add(typeof(UIStage).Assembly);

    /// <summary>
    /// Updates once before asking, so a load just requested is begun; there is no step limit, and a
    /// load that never ends hangs the test.
    /// </summary>
    protected static void FinishLoading() { do ResourceLoader.Update(); while (!ResourceLoader.IsEndAll()); }

    /// <summary>The hidden state of a manager, for what only a whole game brings about.</summary>
    protected static T Hidden<T>(Type type, string field) => (T)type.GetField(field, BindingFlags.Static | BindingFlags.NonPublic)!.GetValue(null)!;

    protected static TController Bind<TController>(SceneObject thing) where TController : UIButtonController, new()
    {
        var controller = thing.GetOrAdd<TController>();
        controller.Initialize();
        return controller;
    }
}
