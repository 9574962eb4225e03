using Mossbell.Game;
using static Mossbell.Game.CCharacterSpeciesEnum.CHARACTER_SPECIES;

namespace Mossbell.Tests;

/// <summary>The real game, played into its town: on the first day, or after the whole story with a house on every lot.</summary>
static class TownVisit
{
    public static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;
    public static MyTownManager Town => World.FindComponent<MyTownManager>()!;
    public static SceneObject Ground => Town.Object.Find("Ground")!;

    /// <summary>A day that goes on with the game's steps.</summary>
    sealed class DayFrom(int hour) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2030, 5, 4, hour, 0, 0, TimeSpan.Zero).AddSeconds(Clock.Now);
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    }

    /// <param name="prepare">What else has happened to the player.</param>
    public static void Arrive(bool late, int hour = 11, Action? prepare = null)
    {
        TimeManager.Source = new DayFrom(hour);
        GameStart.Begin();
        StepUntil(static () => World.FindComponent<UITitleController>() is not null);
        Player.CreatePlayerData(); // whatever was saved before
        foreach (var tutorial in Enum.GetValues<CTutorialData.TUTORIAL_TYPE>()) Player.SetTutorialCompleteFlag(tutorial, true);
        if (late) LiveOn();
        prepare?.Invoke();
        TownCharacterManager.mIsChangeVillager = true;
        TownCharacterManager.ClearHomeInfoRecheck();
        Enter();
    }

    /// <summary>From wherever the player was.</summary>
    public static void Enter()
    {
        SceneStateManager.ChangeScene(DefineScene.SCENE.MYTOWN);
        World.Current.Step();
        StepUntil(static () => SceneStateManager.GetSceneLevel() == DefineScene.SCENE.MYTOWN && SceneStateManager.GetPhase() == SceneStateManager.SCENE_BASE_PHASE.UPADATE);
    }

    /// <summary>Puts the camera where it stops for an area; the next step shows it.</summary>
    /// <param name="camera">The node of the ground, below Cameras.</param>
    public static void LookAt(string camera)
    {
        var (from, to) = (Ground.Find("Cameras/" + camera)!.Transform, Camera.Main!.Transform);
        (to.Position, to.EulerAngles) = (from.Position, from.EulerAngles);
        World.Current.Step();
    }

    /// <summary>Everybody has come, and nothing is left to be built.</summary>
    static void LiveOn()
    {
        var species = (CCharacterSpeciesEnum.CHARACTER_SPECIES[])[ELF, GREMLIN, SYLPH, GEKKO, ORK, SAGE, TORIBITO, OGRE];
        int house = 0;
        foreach (var (id, site) in CTownBuildingAnchorData.mTownBuildingAnchorDataStructDic!)
        {
            if (site.mBuildingCategory != CTownBuildingCategoryData.BUILDING_CATEGORY.VILLAGER) continue;
            Player.SetBuilding(id, 2000001 + house % 8 * 1000 + house % 3, null, (int)species[house % species.Length]);
            Player.SetBuildingParam(id, Player.GetBuildingParam(id) with { mIsBuild = false });
            house++;
        }
        Player.SetMyHome(CHomeData.mHomeDataStructDic!.Keys.Last(), null);
        int home = CTownData.GetData(CTownData.TOWN_AREA.HOME).mBuildingAnchorId;
        Player.SetBuildingParam(home, Player.GetBuildingParam(home) with { mIsBuild = false });
        foreach (int quest in CQuestData.mQuestDataStructDic!.Keys) Player.SetQuestStatusById(quest, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE);
    }

    public static void StepUntil(Func<bool> isReached)
    {
        for (int steps = 0; !isReached(); steps++)
        {
            Assert.True(steps < 1000, $"Never reached; the game is at {SceneStateManager.GetSceneLevel()}, {SceneStateManager.GetPhase()}.");
            World.Current.Step();
        }
    }
}
