/*
 * Plays the opening of the game with taps on named objects and waits for conditions, from the
 * title to the town. The first test goes that way twice: after GameState.Forget and World.Begin,
 * the second pass must find the language that the first one saved. The other tests begin a scene
 * anew while the title is up, and try to add a second GameMain.
 */
using Mossbell.Game;
using static Mossbell.Game.DefineScene;

namespace Mossbell.Tests;

public class StartTests : PlayStage
{
    /// <summary>
    /// False while there is no title component, so it can be polled before the title exists.
    /// </summary>
    static bool IsTitleReady() => World.FindComponent<UITitleController>() is { } title && title.IsWait();

    [Theory, InlineData("ja", BinaryDataSetter.LANGUAGE_TYPE.JP), InlineData("en", BinaryDataSetter.LANGUAGE_TYPE.EN)]
    public void A_new_player_reads_and_agrees_and_the_next_time_a_tap_is_enough(string device, BinaryDataSetter.LANGUAGE_TYPE language)
    {
        Begin(device);
        StepUntil(static () => World.Find("UI_Title") is not null);
        Assert.Equal(language, GameMain.LANGUAGE);
        Assert.Equal(15, Assert.Single(PlayerManager.GetPlayerDataManager()!.GetListItemParam()).mCount);

        Step(60);
        Assert.False(IsTitleReady());
        Tap("UI_Title/Controller/Warning/Button_OK");
        StepUntil(IsTitleReady);
        Tap(Middle);
        StepUntil(static () => !UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.RULE));
        Step(15);
        Tap("UI_Rule/Controller/Button_OK");
        StepUntil(static () => SceneStateManager.GetSceneLevel() == SCENE.MYTOWN);

        GameState.Forget();
        World.Begin();
        Begin("none"); // the save knows the language
        StepUntil(IsTitleReady);
        Assert.Equal(language, GameMain.LANGUAGE);
        // Neither the warning nor the rules need a tap this time: one tap leads on to the town.
        Tap(Middle);
        StepUntil(static () => SceneStateManager.GetSceneLevel() == SCENE.MYTOWN);
        Assert.Empty(TakeErrors());
    }

    [Theory, InlineData(SCENE.START), InlineData(SCENE.SET_UP)]
    public void A_way_that_is_begun_again_leads_to_the_title(SCENE beginning)
    {
        Begin("en");
        StepUntil(static () => World.Find("UI_Title") is not null);
        SceneStateManager.ChangeScene(beginning);
        // Waiting for the scene first keeps the next wait from being met by the old title.
        StepUntil(() => SceneStateManager.GetSceneLevel() == beginning);
        StepUntil(static () => World.Find("UI_Title") is not null);
        Assert.True(UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.LOADING));
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void There_is_one_main_loop()
    {
        Begin("en");
        Step();
        var main = GameMain.Instance;
        Assert.True(new SceneObject("another").Add<GameMain>() == null);
        Assert.Same(main, GameMain.Instance);
    }
}
