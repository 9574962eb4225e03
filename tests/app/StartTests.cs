using Mossbell.Game;
using static Mossbell.Game.DefineScene;

namespace Mossbell.Tests;

public class StartTests : Stage
{
    [Theory, InlineData("ja", BinaryDataSetter.LANGUAGE_TYPE.JP), InlineData("en", BinaryDataSetter.LANGUAGE_TYPE.EN)]
    public void The_game_goes_from_its_start_to_the_title(string device, BinaryDataSetter.LANGUAGE_TYPE language)
    {
        Machine.Language = device;
        Resources.Open(Repository.BuiltContent);
        GameStart.Begin();

        for (int steps = 0; steps < 300 && SceneStateManager.GetSceneLevel() != SCENE.TITLE; steps++) Step();

        Assert.Equal(SCENE.TITLE, SceneStateManager.GetSceneLevel());
        Assert.Equal(language, GameMain.LANGUAGE);
        Assert.Equal(15, Assert.Single(PlayerManager.GetPlayerDataManager()!.GetListItemParam()).mCount);
        TakeErrors(); // most tables have no rows yet
    }
}
