/*
 * Follows resources through the loader: Load only queues a path, Update carries the queue on, and
 * IsEndAll tells when the data can be fetched. The category given to Load decides whether a
 * resource outlives the change of scenes, which LeaveScene plays here. Other tests cover the
 * English variants of screens, sheets of sprites and the errors for paths that were never queued.
 */
using Mossbell.Game;
using static Mossbell.Game.DefineResource;
using static Mossbell.Game.ResourceLoader;

namespace Mossbell.Tests;

public class ResourceLoaderTests : SceneStage
{
    const string Screen = "Prefabs/UI/Common/UI_Bar", Canvas = "Prefabs/UI/Canvas";

    public ResourceLoaderTests()
    {
        Open(
            ("A.bytes", "a"), ("B.bytes", "b"), ("C.bytes", "c"), (Canvas + ".template", "Canvas"),
            (Screen + ".template", "Plain"), (Screen + "_en.template", "English"), ("Prefabs/UI/Common/UI_Box.template", "Box"),
            ("Icons.sheet", SmallContent.Sheet("Star", "Moon")));
        ResourceLoader.Initialize();
    }

    /// <summary>
    /// Updates at least once, so that what was just queued is looked at before the end is asked
    /// for.
    /// </summary>
    static void LoadAll() { do ResourceLoader.Update(); while (!IsEndAll()); }

    /// <summary>
    /// The check picks out what has grown old, and the release then drops that category, so the
    /// order matters.
    /// </summary>
    static void LeaveScene()
    {
        CheckOldTempResource();
        ReleaseByCategory(RESOURCE_CATEGORY.TEMP_RELEASE);
    }

    [Fact]
    public void A_file_loads_in_three_steps_and_a_missing_one_ends_at_once()
    {
        foreach (var path in (string[])["A", "B", "C"]) Load(path);
        int updates = 0;
        do { ResourceLoader.Update(); updates++; } while (!IsEndAll());
        // Three files at three steps each make nine updates, and one more passes before the end is
        // told.
        Assert.Equal(10, updates);
        Assert.Equal("b", GetDataAsTextResource("B")!.Text);

        Load("Missing");
        ResourceLoader.Update();
        // An ended load doesn't mean that there is data: the state tells a missing file, and
        // GetData gives null.
        Assert.True(IsLoadEnd("Missing"));
        Assert.Equal(REGIST_STATE.FILE_NOT_FOUND, GetLoadState("Missing"));
        Assert.Null(GetData("Missing"));
    }

    [Theory, InlineData(30, 1), InlineData(31, 2)]
    public void A_step_loads_a_thirtieth_of_what_is_known(int known, int loaded)
    {
        // Missing files end in the update that takes them up, so the ended ones show how many one
        // update handles. The share is rounded up: 30 give 1, 31 give 2.
        for (int i = 0; i < known; i++) Load($"Missing{i}");
        ResourceLoader.Update();
        Assert.Equal(loaded, Enumerable.Range(0, known).Count(i => IsLoadEnd($"Missing{i}")));
    }

    [Fact]
    public void What_a_scene_loaded_goes_at_the_second_change_unless_it_is_asked_for_again()
    {
        Load("A");
        Load("B");
        Load("C", RESOURCE_CATEGORY.COMMON);
        // C is already known, so this returns 0, and its COMMON category stays: it outlives all
        // three changes.
        Assert.Equal(0, Load("C", RESOURCE_CATEGORY.TEMP));
        LoadAll();
        LeaveScene();
        // Asking again renews A for one more change. B wasn't asked for and goes at the second, A
        // at the third.
        Load("A");
        LeaveScene();
        Assert.Equal((true, false, true), (Known("A"), Known("B"), Known("C")));
        LeaveScene();
        Assert.Equal((false, false, true), (Known("A"), Known("B"), Known("C")));

        static bool Known(string path) => SearchInfoFromList(path) is not null;
    }

    [Fact]
    public void An_English_run_gets_the_English_screens_where_there_are_any()
    {
        // The language has to be set before Load, which picks the path by it. Box and Canvas have
        // no English file and come as they are.
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.EN;
        EnterScene(DefineScene.SCENE.TITLE);
        foreach (var path in (string[])[Screen, "Prefabs/UI/Common/UI_Box", Canvas]) Load(path);
        LoadAll();
        Assert.Equal("English", GetDataAsSceneObject(Screen)!.Instantiate().Name);
        Assert.Equal("Box", GetDataAsSceneObject("Prefabs/UI/Common/UI_Box")!.Instantiate().Name);
        Assert.Equal("Canvas", GetDataAsSceneObject(Canvas)!.Instantiate().Name);
        Assert.Equal(REGIST_STATE.COMPLETE, GetLoadState(Screen));
        // The plain path stands for the English one in state and release too, so nothing may
        // remain under the "_en" name.
        Release(Screen);
        Assert.Null(SearchInfoFromList(Screen + "_en"));
    }

    [Fact]
    public void Before_the_language_is_known_both_kinds_of_a_screen_are_loaded()
    {
        Load(Screen);
        LoadAll();
        Assert.Equal("Plain", GetDataAsSceneObject(Screen)!.Instantiate().Name);
        // No Load follows the switch: the English screen has to be there already.
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.EN;
        Assert.Equal("English", GetDataAsSceneObject(Screen)!.Instantiate().Name);
    }

    [Fact]
    public void A_sheet_gives_its_sprites()
    {
        // With true the path is loaded as a sheet. Its sprites come from the atlas calls, the
        // first one also as a single sprite, while GetData has nothing.
        Load("Icons", RESOURCE_CATEGORY.TEMP, true);
        LoadAll();
        Assert.Equal(["Star", "Moon"], GetDataAtlas("Icons").Select(static sprite => sprite.Name));
        Assert.Equal("Star", GetDataAsSprite("Icons")!.Name);
        Assert.Null(GetData("Icons"));
    }

    [Fact]
    public void What_was_never_queued_is_told()
    {
        // Each of the three calls logs one error and none throws; the errors are expected in the
        // order of the calls.
        Load("");
        GetData("A");
        Release("A");
        Assert.Equal(
        [
            "Error:Resource の Path が入力されていません.",
            "Error:登録されていないリソースを参照しようとしました.",
            "Error:登録されていないリソースを解放しようとしました.",
        ], TakeErrors());
    }
}
