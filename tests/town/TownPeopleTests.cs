/*
 * Looks at the town's people through their controllers and at the balloons shown above them.
 * People gives the characters by id, and Balloons counts active balloons of a name in the mask
 * panel, which holds those of the whole town. The tests bring about a state, by finished quests,
 * by holding someone in place or by setting wishes directly, and then count what is shown.
 */
using Mossbell.Game;
using static Mossbell.Game.CQuestEnum.QUEST_STATUS;

namespace Mossbell.Tests;

/// <summary>Who is in the real town, and what they want.</summary>
public class TownPeopleTests : Stage
{
    public TownPeopleTests() => Resources.Open(Repository.BuiltContent);

    static Dictionary<int, SceneObject> People => TownVisit.Town.GetTownCharacterManager().GetDictionaryCharacterObject();

    static int Balloons(string name) => UIManager.GetMaskPanel()!.Children.Count(thing => thing.Name == name && thing.IsActive);

    [Fact]
    public void Of_those_who_look_for_a_house_two_come_at_a_time_and_everybody_is_still_there_after_a_visit_elsewhere()
    {
        TownVisit.Arrive(late: false, prepare: static () => { foreach (int quest in CQuestData.mQuestDataStructDic!.Keys) TownVisit.Player.SetQuestStatusById(quest, QUEST_COMPLETE); });
        Step(5);
        Assert.Equal(2, Balloons("UI_Balloon_Live"));
        // Sorted, because the second visit may fill the dictionary in another order.
        var before = People.Keys.Order().ToList();
        Assert.True(before.Count > 10);

        TownVisit.Enter();
        Step(5);
        Assert.Equal(before, People.Keys.Order());
        Assert.Equal(2, Balloons("UI_Balloon_Live"));
    }

    [Fact]
    public void Who_gets_no_further_chooses_another_way()
    {
        TownVisit.Arrive(late: true);
        foreach (var person in People.Values) person.Get<TownCharacterController>()!.SetProbability(0, 0, 0); // nobody stops them for a chat
        SceneObject? walker = null;
        // More than 6 still to go keeps the walk from ending by arrival while the walker is held
        // in place.
        TownVisit.StepUntil(() => (walker = People.Values.FirstOrDefault(static person => IsWalking(person) && person.Get<WalkingAgent>()!.RemainingDistance > 6)) is not null);
        var agent = walker!.Get<WalkingAgent>()!;
        var (place, goal) = (walker!.Transform.Position, agent.Destination);
        int steps = 0;
        // Ends when the walker stops walking or picks another destination. Being put back after
        // each step, they never get nearer; giving up is accepted after 61 to 300 steps.
        for (; IsWalking(walker) && agent.Destination == goal; steps++)
        {
            Assert.True(steps < 300, "They try for ever.");
            Step();
            walker.Transform.Position = place;
        }
        Assert.True(steps > 60, "They hardly tried.");

        static bool IsWalking(SceneObject person) => person.Get<TownCharacterController>()!.GetActionState() == TownCharacterController.ACTION_STATE.WALK;
    }

    [Fact]
    public void One_balloon_at_a_time_says_what_matters_most()
    {
        TownVisit.Arrive(late: true);
        Step(5);
        var people = People.Values.Select(static person => person.Get<TownCharacterController>()!).ToList();
        var person = people[0];
        // Silences everybody, as a balloon of someone else would be counted too; the chosen person
        // starts again below, once the wishes are set.
        foreach (var other in people) other.StopEmotion();
        string[] order = ["UI_Balloon_ExclamationPoint", "UI_Balloon_Live", "UI_Balloon_Love", "UI_Request_Balloon"];
        // Runs parallel to the names above, from the most important down: wish i is the one that
        // shows balloon i.
        Action<bool>[] wishes = [person.SetIsAchieve, person.SetIsSettle, person.SetIsLovelityLevelUp, person.SetIsRequest];
        foreach (var wish in wishes) wish(true);
        person.SetIsTrouble(false);
        person.SetCheckQuestEnable(static _ => false);
        person.SetCheckQuestAchieved(static _ => true);
        person.ReStartEmotion();
        for (int i = 0; i < order.Length; i++)
        {
            // All four wishes hold at first, yet one balloon shows. In the second round the
            // expected counts are 0, 1, 0, 0, because the first wish has been withdrawn.
            Assert.Equal(order.Select(name => name == order[i] ? 1 : 0), order.Select(Balloons));
            wishes[i](false);
            // The shown balloon has to be released before the person chooses anew among the wishes
            // that are left.
            person.ReleaseEmotion();
            person.SetResidentEmotion();
        }
        Assert.Equal(0, order.Sum(Balloons));

        person.SetHeartEmotion();
        person.SetLookEmotion();
        person.SetExclamationEmotion();
        // Unlike the balloons, these three effects stand side by side; they are sorted because
        // their order doesn't matter.
        Assert.Equal(["Exclamation_Emotion", "Heart_Emotion", "Look_Emotion"], person.Object.Find("Reference/Top_Fix")!.Children.Select(static effect => effect.Name).Order());
    }
}
