/*
 * Checks UIManager's static methods: which canvases outlive a scene change, when screens are
 * opened, closed and forgotten, and where signs, effects and portraits end up. Register puts a
 * fake Screen straight into the manager's own dictionary, so that a test can open and close it
 * without real content. Tests that load resources call FinishLoading before they look at the
 * result, and errors provoked on purpose are compared through TakeErrors.
 */
using System.Numerics;
using Mossbell.Game;
using static Mossbell.Game.DefineUI.UI_CALL_DEFINITION;

namespace Mossbell.Tests;

public class UIManagerTests : UIStage
{
    sealed class Screen : UIClassBase
    {
        public int Loads;
        /// <summary>
        /// A new screen counts as closed, so IsClosedAll is true right after Register.
        /// </summary>
        bool isClosed = true;
        public override void Load() => Loads++;
        public override void Open() => isClosed = false;
        public override void Close() => isClosed = true;
        public override bool IsClosed() => isClosed;
    }

    static Screen Register(DefineUI.UI_CALL_DEFINITION kind)
    {
        var screen = new Screen();
        // The field is named by a string, so the compiler doesn't notice when it is renamed.
        // Nothing here calls Load, so Loads starts at 0.
        Hidden<Dictionary<DefineUI.UI_CALL_DEFINITION, UIClassBase>>(typeof(UIManager), "mDictionaryCalledUI")[kind] = screen;
        return screen;
    }

    [Fact]
    public void Two_canvases_stay_when_the_scene_changes_and_three_are_made_anew()
    {
        var before = Canvases();
        Assert.Equal(["Canvas_04 UI", "Canvas_03 UI_Front", "Canvas_02 UI_Front", "Canvas_01 UI_Front", "Canvas_05 UI"], before.Select(Describe));
        // The new name is a mark: found again below, it shows that the panel itself has outlived
        // the change.
        UIManager.GetWindowBG(1).Name = "kept";
        UIManager.SetButtonDown(true);

        UIManager.CleanUpManager();
        UIManager.CreateBaseUI();

        var after = Canvases();
        Assert.Equal(before.Select(Describe), after.Select(Describe));
        // In the order of Canvases, only the third and fourth are the same objects as before:
        // Canvas_02 and Canvas_01, reached through mask panels 2 and 3.
        Assert.Equal([false, false, true, true, false], before.Zip(after, static (a, b) => a == b));
        Assert.False(UIManager.TryButtonDown());
        Assert.NotNull(UIManager.GetMaskPanel(2)!.Find("kept"));
        // Five in all shows that the new canvases replaced the old ones instead of joining them.
        Assert.Equal(5, World.Find("UIManager")!.Children.Count(static c => c.Name.StartsWith("Canvas")));

        Assert.Null(UIManager.GetMaskPanel(4));
        Assert.Null(UIManager.GetCanvas(-2));
        Assert.Equal(["Error:The panel UI_Window_BG isn't loaded.", "Error:範囲外の MaskPanel を参照しています.", "Error:範囲外の Canvas を参照しています."], TakeErrors().Where(static e => !e.Contains("登録されていない")));

        static SceneObject[] Canvases() => [UIManager.GetCanvas()!, .. new[] { 1, 2, 3, -1 }.Select(static n => UIManager.GetMaskPanel(n)!.Parent!)];
        static string Describe(SceneObject canvas) => $"{canvas.Name} {(canvas.Layer == Layers.UI ? "UI" : "UI_Front")}";
    }

    [Fact]
    public void Touches_reach_the_world_again_when_the_last_screen_is_closed()
    {
        Register(DIALOG_WINDOW_02);
        Register(WORKING);
        Assert.True(UIManager.IsClosedAll());
        UIManager.Open(DIALOG_WINDOW_02);
        UIManager.Open(WORKING);
        Assert.False(TouchFunctions.IsRaycastEnable());
        UIManager.Close(WORKING);
        Assert.False(TouchFunctions.IsRaycastEnable());
        UIManager.Close(DIALOG_WINDOW_02);
        Assert.True(TouchFunctions.IsRaycastEnable());
    }

    [Fact]
    public void A_scene_change_closes_all_screens_and_forgets_those_of_the_scene()
    {
        var (kept, gone) = (Register(DIALOG_WINDOW_02), Register(WORKING));
        UIManager.Open(DIALOG_WINDOW_02);
        UIManager.Open(WORKING);
        UIManager.CleanUpManager();
        Assert.True(kept.IsClosed() && gone.IsClosed());
        Assert.Same(kept, UIManager.Open(DIALOG_WINDOW_02));
        Assert.Same(kept, UIManager.Load(DIALOG_WINDOW_02));
        // Two calls of Open, a scene change and a Load have gone by, yet the screen's own Load has
        // run only once.
        Assert.Equal(1, kept.Loads);
        // The screen itself is closed, but the manager has forgotten it and answers false, as it
        // does for a kind without a screen.
        Assert.False(UIManager.IsClosed(WORKING));
    }

    [Fact]
    public void A_kind_without_a_screen_is_told_and_nothing_comes_of_it()
    {
        Assert.Null(UIManager.Load(PICTURE_BOOK_MODEL_WATCH));
        Assert.Null(UIManager.Open(PICTURE_BOOK_MODEL_WATCH));
        UIManager.Close(PICTURE_BOOK_MODEL_WATCH);
        Assert.False(UIManager.IsClosed(PICTURE_BOOK_MODEL_WATCH));
        // Load and Open tell one error each, in that order; Close and IsClosed add none.
        Assert.Equal(["Error:読み込もうとした UI の指定が不正です.", "Error:読み込んでいない UI を, 開こうとしました"], TakeErrors());
    }

    [Fact]
    public void Every_manager_of_a_screen_is_reached_by_some_kind()
    {
        // Entries are compared by their printed text, so renaming IsKept or Manager there breaks
        // this test. Both counts must change along with the table.
        var known = Hidden<System.Collections.IDictionary>(typeof(UIManager), "mScreens").Values.Cast<object>().Select(static s => s.ToString()!).ToList();
        Assert.Equal(102, known.Count);
        Assert.Equal(32, known.Count(static s => s.Contains("IsKept = True")));
        // The comma after the name keeps a manager from passing because of a longer name that
        // begins the same.
        foreach (var manager in typeof(UIManager).Assembly.GetTypes().Where(static t => t.IsSubclassOf(typeof(UIClassBase)) && !t.IsAbstract))
            Assert.Contains(known, s => s.Contains($"Manager = {manager.Name},"));
    }

    [Fact]
    public void The_connecting_sign_counts_on_the_foremost_canvas_only()
    {
        var behind = UIManager.GetConnecting();
        Assert.Same(behind, UIManager.GetConnecting());
        Assert.Equal("Connecting...", behind.Find("Controller/Text_Connecting")!.Get<Text>()!.Value);
        Assert.False(UIManager.IsConnecting());
        // The sign made without a number left IsConnecting false; this one counts, but only while
        // it is active.
        var sign = UIManager.GetConnecting(0);
        Assert.True(UIManager.IsConnecting());
        sign.SetActive(false);
        Assert.False(UIManager.IsConnecting());
    }

    [Fact]
    public void A_place_is_told_as_a_panel_sees_it_and_nothing_moves()
    {
        var outer = Lay("Outer at=100,50 size=10 scale=2\n  Inner at=10,-5 size=10");
        // The outer scale applies to the inner place: 100 + 2 * 10 = 120 and 50 + 2 * -5 = 40.
        Assert.Equal(new Vector2(120, 40), UIManager.GetCanvasPosition(0, outer.Find("Inner")!));
        Assert.Same(outer, outer.Find("Inner")!.Parent);
    }

    [Fact]
    public void A_touch_sparkles_before_everything_else()
    {
        Assert.Null(UIManager.CreateTouchEffect(Vector2.Zero));
        Assert.Contains("Error:タッチエフェクトが読み込めていません.", TakeErrors());
        foreach (var effect in (ReadOnlySpan<string>)["Effect/eff_000_00150_000", "Effect/eff_000_00160_000"]) ResourceLoader.Load(effect);
        FinishLoading();
        // The point 480,270 becomes 0,0, so 100,-50 remains; rounding takes away small float
        // errors.
        var follow = UIManager.CreateTouchEffect(new(480 + 100, 270 - 50))!;
        Assert.Equal((100f, -50f), (MathF.Round(follow.Transform.Position.X), MathF.Round(follow.Transform.Position.Y)));
        Assert.All(follow.GetAllBelow<ParticleSystem>(true), static p => Assert.Equal(("UI_CANVAS_01_EFFECT", Layers.UIFront), (p.SortingLayer, p.Object.Layer)));
    }

    [Fact]
    public void A_portrait_is_there_once_it_has_loaded()
    {
        SmallContent.Open(("Character/Images/Fern.sheet", SmallContent.Sheet("Fern")));
        // The table has no column for a body image, so that request must still give null after
        // loading.
        Tables.Fill("Character/CharacterData", "mCHARACTER_ID | mImageTexturePath\n1 | Character/Images/Fern");
        UIManager.LoadSpriteCharacterImage(1);
        UIManager.LoadSpriteCharacterBodyImage(1); // without one
        Assert.Null(UIManager.GetSpriteCharacterImage(1));
        FinishLoading();
        Assert.Equal("Fern", UIManager.GetSpriteCharacterImage(1)!.Name);
        Assert.Null(UIManager.GetSpriteCharacterBodyImage(1));
        Assert.Null(UIManager.GetTextureAlphaCharacterImage(1));
    }

    [Fact]
    public void Effects_are_drawn_before_the_canvas_that_is_named()
    {
        var effect = Build("Effect\n  Sparks | particleSystem");
        // Number 2 gives the layer with 03 in its name, and the child must get it too.
        UIManager.SetEffectSortingLayer(effect, 2);
        Assert.Equal("UI_CANVAS_03_EFFECT", effect.Find("Sparks")!.Get<ParticleSystem>()!.SortingLayer);
        Assert.Equal(Layers.UIFront, effect.Find("Sparks")!.Layer);
    }
}
