/*
 * Follows SceneStateManager through changes of scene, with scenes that note each call in Told as
 * "TITLE Update" and run whatever When holds for that call. Tests ask for a change, step until a
 * certain call was told, and then look at the order, the input state and what is left in the
 * world. The later ones let a scene be missing or throw, which must end in the title or in the
 * scene the player was in.
 */
using Mossbell.Game;
using static Mossbell.Game.DefineScene;

namespace Mossbell.Tests;

public class SceneLifecycleTests : SceneStage
{
    [Fact]
    public void A_scene_goes_its_way_in_order_and_makes_room_for_the_next()
    {
        // The change is asked for while SET_UP is still loading; it nevertheless gets its Update
        // and Exit before the title is created.
        When["SET_UP LoadEnd"] = () => SceneStateManager.ChangeScene(SCENE.TITLE);
        StepUntil("TITLE Update");
        Assert.Equal(
        [
            "SET_UP Create", "SET_UP Init", "SET_UP LoadStart", "SET_UP Loading", "SET_UP LoadEnd", "SET_UP Update", "SET_UP Exit",
            "TITLE Create", "TITLE Init", "TITLE LoadStart", "TITLE Loading", "TITLE LoadEnd", "TITLE Update",
        ], Told);
        Assert.Null(World.Find("SetUpScene"));
        Assert.NotNull(World.Find("TitleScene"));
    }

    [Fact]
    public void The_last_wish_counts_and_one_can_go_back()
    {
        EnterScene(SCENE.TITLE);
        When["TITLE Update"] = () => { SceneStateManager.ChangeScene(SCENE.TITLE); SceneStateManager.ChangeScene(SCENE.WORLD); };
        StepUntil("WORLD Update");
        // Otherwise the title's hook would send the player to the world again as soon as BackScene
        // has led there.
        When.Clear();
        SceneStateManager.BackScene();
        StepUntil("TITLE Update");
        // Going back twice ends in the world: the scene just left becomes the one to go back to.
        SceneStateManager.BackScene();
        StepUntil("WORLD Update");
    }

    [Fact]
    public void Touches_count_only_while_the_scene_runs()
    {
        EnterScene(SCENE.TITLE);
        Assert.True(InputManager.IsEnable() && TouchFunctions.IsRaycastEnable());
        SceneStateManager.ChangeScene(SCENE.WORLD);
        StepScene();
        Assert.False(InputManager.IsEnable());
        StepUntil("WORLD Init");
        // The check runs in every step up to LoadEnd, so input that is enabled for a moment only
        // would be noticed too.
        StepUntil(() =>
        {
            Assert.False(InputManager.IsEnable() || TouchFunctions.IsRaycastEnable());
            return Told[^1] == "WORLD LoadEnd";
        });
    }

    [Theory, InlineData(SCENE.VILLAGER), InlineData(SCENE.MAX)]
    public void The_player_stays_where_a_way_leads_nowhere(SCENE missing)
    {
        EnterScene(SCENE.MYTOWN);
        // Drops the calls made on the way into the town, so that only its updates may follow.
        Told.Clear();
        SceneStateManager.ChangeScene(missing);
        for (int i = 0; i < 5; i++) StepScene();
        Assert.All(Told, static call => Assert.Equal("MYTOWN Update", call));
        Assert.True(InputManager.IsEnable());
    }

    [Fact]
    public void A_scene_that_cannot_start_leads_back_to_the_title()
    {
        EnterScene(SCENE.TITLE);
        Told.Clear();
        SceneStateManager.ChangeScene(SCENE.MYHOME);
        // Two updates, because the title that is still running at the request may tell one before
        // it is left.
        StepUntil(static () => Told.Count(static call => call == "TITLE Update") == 2);
        Assert.Contains($"Error:{SCENE.MYHOME} failed: There is no such scene.", TakeErrors());
        Assert.Null(World.Find("MyHomeScene"));
    }

    [Theory, InlineData("WORLD Create"), InlineData("WORLD Init"), InlineData("WORLD LoadEnd"), InlineData("WORLD Exit"), InlineData("TITLE Exit")]
    public void A_mistake_on_the_way_leads_back_to_the_title(string call)
    {
        EnterScene(SCENE.TITLE);
        // Clearing the hooks before throwing makes the mistake happen once; the way back through
        // the same calls is undisturbed.
        When[call] = static () => { When.Clear(); throw new InvalidOperationException("oh"); };
        // Needed for "WORLD Exit", which is only reached when the world is left again. In the
        // other cases the hooks are gone before the world updates.
        When["WORLD Update"] = static () => SceneStateManager.ChangeScene(SCENE.TITLE);
        // Loaded before the change, to show that the way back to the title also lets go of
        // effects.
        EffectResourceManager.Load("Effect/Spark");
        SceneStateManager.ChangeScene(SCENE.WORLD);
        StepUntil(call);
        StepUntil("TITLE Update");
        Assert.Contains("oh", Assert.Single(TakeErrors()));
        Assert.Null(World.Find("WorldScene") ?? World.Find("Root"));
        Assert.Null(EffectResourceManager.GeDataForFilePath("Effect/Spark"));
    }

    [Fact]
    public void A_mistake_between_two_scenes_does_not_end_the_game()
    {
        new SceneObject("PlayerData").Add<PlayerDataManager>(); // it holds no state to save
        SceneStateManager.ChangeScene(SCENE.TITLE);
        // The failed change has logged its error, and the title can still be entered afterwards.
        EnterScene(SCENE.TITLE);
        Assert.Contains("TITLE failed", Assert.Single(TakeErrors()));
    }
}
