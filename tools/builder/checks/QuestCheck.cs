/*
 * Checks quests, the steps of their events and the milestones that refer to them. Find groups the
 * step rows by key once, and all three parts rest on that lookup: Quests finds a quest's steps
 * through mEventId, Steps goes through one group at a time, and Milestones asks for certain steps
 * by quest. An event without steps gives an empty sequence, so it needs no test of its own.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CQuestData;
using static Mossbell.Game.CQuestEnum.EVENT_TRIGGER;
using static Mossbell.Game.CQuestEventData;

namespace Mossbell.Builder;

public sealed class QuestCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        // Several rows can share a key, and the lookup keeps their table order, on which Steps
        // relies to tell whether progress rises.
        var steps = tables.Rows<SQuestEventData>().ToLookup(static s => s.Key);
        return [.. Quests(tables, steps), .. steps.SelectMany(Steps), .. Milestones(tables, steps)];
    }

    static IEnumerable<TextMistake> Quests(Tables tables, ILookup<int, Row<SQuestEventData>> steps)
    {
        // Pairs of text id and category. A step's title has the category mProgress / 10 + 1, so
        // step 10 looks for 2 and step 30 for 4; 0 and 1 are looked for even if the quest has no
        // steps.
        var titles = tables.Rows<CQuestUiText.SQuestUiText>().Select(static t => (t.Key, (int)t.Value.mQuestUiTextCategory)).ToHashSet();
        foreach (var quest in tables.Rows<SQuestData>())
        {
            var value = quest.Value;
            if (quest.Key < 1) yield return quest.Mistake("Quests are numbered from 1: 0 stands for none in some places.");
            if (value is { mCategoryID: CQuestCategoryData.QUEST_CATEGORY.MAIN_STORY } && value.mLeadQuestID > quest.Key) yield return quest.Mistake("The main story counts upwards.");
            if (tables.ComesBack<SQuestData>(quest.Key, static q => q.mLeadQuestID, static q => q.mLeadQuest02ID)) yield return quest.Mistake("It waits for itself to be complete.");

            // The title and the thanks, then a title for each step.
            foreach (int category in steps[value.mEventId].Select(static s => s.Value.mProgress / 10 + 1).Prepend(1).Prepend(0))
                if (!titles.Contains((value.mTextId, category))) yield return quest.Mistake($"Its text {(CQuestEnum.QUEST_UI_TEXT_CATEGORY)category} is missing.");
        }
    }

    static IEnumerable<TextMistake> Steps(IEnumerable<Row<SQuestEventData>> chain)
    {
        int last = 0;
        foreach (var step in chain)
        {
            var value = step.Value;
            if (value.mProgress % 10 != 0 || value.mProgress <= last || value.mProgress > 200) yield return step.Mistake("Steps count in tens, from 10 up to 200.");
            // Set even after a mistake: in 10, 40, 20, 30 only 20 is reported, as 30 is compared
            // with 20.
            last = value.mProgress;
            // A talk needs its character; for the other triggers a map or a building is enough,
            // and only the lack of both is reported.
            if (value.mEventTrigger == TRIG_TALK ? value.mTargetCharacter < 0 : value is { mTargetMap: < 0, mTargetBuildingCategory: < 0 }) yield return step.Mistake($"{value.mEventTrigger} needs {(value.mEventTrigger == TRIG_TALK ? "a character" : "a map or a building")}.");
            if ((value.mTargetMonster >= 0 || value.mTargetItem >= 0) && value.mTargetNum < 1) yield return step.Mistake("It must say how many.");
        }
    }

    static IEnumerable<TextMistake> Milestones(Tables tables, ILookup<int, Row<SQuestEventData>> steps)
    {
        foreach (var milestone in tables.Rows<CQuestEventDefine.SQuestEventDefine>())
        {
            // The title puts the player back to one of these steps when a guide was left unfinished.
            int[] needed = milestone.Value.mQUEST_EVENT_ENUM == CQuestEventDefine.QUEST_EVENT_ENUM.OPEN_HOKORA ? [10, 30, 50, 70] : [milestone.Value.mProgress];
            foreach (int progress in needed) if (!Has(milestone.Value.mQuestId, progress)) yield return milestone.Mistake($"The quest {milestone.Value.mQuestId} has no step {progress}.");
        }
        // A guide quest that isn't there is passed over here; NamedRowCheck reports it.
        foreach (int id in new[] { 100101, 100102 })
            if (tables.Find<SQuestData>(id) is { } guide && !Has(id, 20)) yield return guide.Mistake("The world map guides the player in its step 20.");
        if (tables.Has<SQuestEventData>() && !steps.SelectMany(static s => s).Any(static s => s.Value.mOpenWorld == 1)) yield return tables.Mistake<SQuestEventData>("No step gives the egg of the land 1, without which the world map stays closed.");

        // False also when the quest itself isn't found, so a milestone then gets a mistake for
        // each step it needs.
        bool Has(int quest, int progress) => tables.Find<SQuestData>(quest) is { } row && steps[row.Value.mEventId].Any(s => s.Value.mProgress == progress);
    }
}
