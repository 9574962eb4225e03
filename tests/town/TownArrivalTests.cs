/*
 * Plays the town's dialogs as a player would, by pressing their buttons and waiting for the town's
 * state to change. The tests set up the player's data inside or after TownVisit.Arrive, step until
 * the dialog is up, and end when the town is back at NORMAL. The constants are ids of the game's
 * own tables, so the built content has to be open first.
 */
using Mossbell.Game;
using static Mossbell.Game.CTutorialData.TUTORIAL_TYPE;
using static Mossbell.Game.MyTownManager;

namespace Mossbell.Tests;

/// <summary>What the town tells and asks the player.</summary>
public class TownArrivalTests : PlayStage
{
    const int FirstQuest = 100101, HourGlass = 602001, Lot = 21, StumpHouse = 2001001;

    public TownArrivalTests() => Resources.Open(Repository.BuiltContent);

    static PlayerDataManager Player => TownVisit.Player;

    /// <summary>Of several such buttons, as on the pages of a lesson, the one that is seen.</summary>
    static void Press<TScreen>(string button) where TScreen : UIPart =>
        Tap(World.FindComponent<TScreen>()!.Object.GetAllBelow<Button>().First(b => b.Name == button && PlaceOf(b.Object).X is > 0 and < 1440).Object);

    [Fact]
    public void A_newcomer_hears_of_the_villagers_and_then_is_free()
    {
        TownVisit.Arrive(late: false, prepare: static () =>
        {
            // Arrive has already marked all tutorials complete when it calls this, so clearing one
            // flag leaves the villagers' lesson as the one still to be shown.
            Player.SetQuestStatusById(FirstQuest, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE);
            Player.SetTutorialCompleteFlag(TUTORIAL_VILLAGER_01, false);
        });
        Step(30);
        Assert.Equal((MYTOWN_STATE.WAITING_UI, false), (TownVisit.Town.State, Player.IsTutorialComplete(TUTORIAL_VILLAGER_01)));

        // Turns Count - 1 times: with three pages the arrow is pressed twice, and Button_Close is
        // then pressed on the last page.
        for (int page = 1; page < CTutorialData.GetData((int)TUTORIAL_VILLAGER_01)!.m_data.Count; page++)
        {
            Press<UITutorialPopupController>("Button_Arrow_R");
            Step(30);
        }
        Press<UITutorialPopupController>("Button_Close");
        StepUntil(static () => TownVisit.Town.State == MYTOWN_STATE.NORMAL);
        Assert.True(Player.IsTutorialComplete(TUTORIAL_VILLAGER_01));
    }

    /// <summary>
    /// With 7200 left, one hourglass takes off 1800 and leaves 5400. With -1 the time is already
    /// over, so the end stays as it was and both items are kept.
    /// </summary>
    [Theory, InlineData(7200, 5400, 1), InlineData(-1, -1, 2)]
    public void Half_an_hour_less_to_wait_costs_nothing_once_the_house_stands(int left, int leftThen, int items)
    {
        TownVisit.Arrive(late: false, prepare: static () => Player.AddItem(HourGlass, 2));
        long now = ServerInfoManager.Instance.last_server_utime;
        Player.SetBuildingParam(Lot, new PlayerTownBuildingParameter(StumpHouse, -1) with { mIsBuild = true, mTimeEnd = now + left });
        Step(30);
        TownVisit.Town.OpenShortcutTime(Lot, null);
        Step(30);
        Press<UIWindowDialog01Controller>("Button_Left_OK");
        StepUntil(static () => TownVisit.Town.State == MYTOWN_STATE.NORMAL);
        Assert.Equal((now + leftThen, items), (Player.GetBuildingParam(Lot).mTimeEnd, Player.GetItemParamById(HourGlass).mCount));
    }
}
