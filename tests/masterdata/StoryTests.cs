/*
 * Loads the tables other than texts, creates a player and lets the first quest whose current step
 * can happen move on by one step, until none can. CanHappen decides from the tables, GoOn does the
 * step, and the land ids it collects in lands open further stages to CanHappen. A quest that can
 * never go on therefore ends the loop early and is named in the final list.
 */
using Mossbell.Game;
using static Mossbell.Game.CQuestEnum;
using static Mossbell.Game.CQuestEventDefine.QUEST_EVENT_ENUM;

namespace Mossbell.Tests;

/// <summary>Plays all quests by their tables alone, as far as each step can happen.</summary>
public class StoryTests : PlayerStage
{
    /// <summary>
    /// Filled by GoOn from steps with an mOpenWorld of 0 or more, and read by IsOpen.
    /// </summary>
    readonly HashSet<int> lands = [];

    [Fact]
    public void Every_quest_can_be_played_to_its_end()
    {
        Resources.Open(Repository.BuiltContent);
        foreach (var table in TableClass.WithoutTexts) table.Setup(Resources.Load<TextResource>(table.Path));
        Player.CreatePlayerData();

        while (Player.GetListQuest().Where(CanHappen).Select(static q => (int?)q.mQuestId).FirstOrDefault() is { } next) GoOn(Player.GetQuestParamById(next));

        // Quests of a chapter that does not exist may stay unfinished.
        var left = from quest in Player.GetListQuest() let row = CQuestData.GetData(quest.mQuestId)
                   where quest.mStatus != QUEST_STATUS.QUEST_COMPLETE && PlayerDataManager.ExistChapter(row.mChapterId, row.mChapterIdEn)
                   select $"{quest.mQuestId} waits at {quest.mProgress}, {quest.mStatus}";
        Assert.Empty(left);
        Assert.True(lands.Count >= 3);
    }

    /// <summary>
    /// The quest row leads to its event group, and mProgress is the key of the step in it.
    /// </summary>
    static CQuestEventData.SQuestEventData StepOf(PlayerQuestParameter quest) => CQuestEventData.GetData(CQuestData.GetData(quest.mQuestId).mEventId)!.GetData(quest.mProgress);

    /// <summary>Somebody who is to be talked to must be in the town, and boards and monsters are in lands whose eggs were given.</summary>
    bool CanHappen(PlayerQuestParameter quest)
    {
        if (quest.mStatus is QUEST_STATUS.QUEST_DISABLE or QUEST_STATUS.QUEST_COMPLETE) return false;
        var step = StepOf(quest);
        // A negative target means no monster; otherwise one open stage is enough.
        if (step.mTargetMonster >= 0 && !CMonsterData.GetData(step.mTargetMonster).StageIds.Any(IsOpen)) return false;
        // A talk is decided by the place of the character alone, so the map of the step is not
        // looked at.
        if (step.mEventTrigger == EVENT_TRIGGER.TRIG_TALK) return Player.GetLocateParam(step.mTargetCharacter).mLocateNo >= 0;
        var map = CMapData.GetData(step.mTargetMap);
        if (map.mCategory == CMapCategoryData.MAP_CATEGORY.MAP_WORLD) return IsWorldOpen();
        return map.mFieldStageId < 0 || IsOpen(map.mFieldStageId);
    }

    bool IsOpen(int stage) => stage >= 0 && IsWorldOpen() && lands.Contains(CFieldData.GetData(CFieldStageData.GetData(stage).mParentFieldId).mParentLandId);

    /// <summary>
    /// Shut only from the completion of the first quest until the second is at least running, which
    /// relies on the order of QUEST_STATUS.
    /// </summary>
    bool IsWorldOpen() => Player.GetQuestParamById(CQuestEventDefine.GetData(TUTORIAL_RESTRICT_START).mQuestId).mStatus != QUEST_STATUS.QUEST_COMPLETE
        || Player.GetQuestParamById(CQuestEventDefine.GetData(TUTORIAL_RESTRICT_END).mQuestId).mStatus >= QUEST_STATUS.QUEST_RUNNING;

    void GoOn(PlayerQuestParameter quest)
    {
        if (StepOf(quest).mOpenWorld is >= 0 and var land) lands.Add(land);
        // Keys may have gaps: with 1, 2, 5 and progress 2 the next is 5. The first greater key is
        // taken, so they must stand in ascending order; 0 means there is none.
        int next = CQuestEventData.GetData(CQuestData.GetData(quest.mQuestId).mEventId)!.m_data.Keys.FirstOrDefault(p => p > quest.mProgress);
        Player.SetQuestStatusById(quest.mQuestId, next > 0 ? QUEST_STATUS.QUEST_RUNNING : QUEST_STATUS.QUEST_COMPLETE);
        if (next > 0) Player.SetQuestProgressById(quest.mQuestId, next);
        // The keys are copied first, so the loop does not hang on the dictionary staying
        // unchanged.
        foreach (int friend in Player.GetDictionaryLoveParam().Keys.ToArray()) Player.IncreaseLoveExp(friend, 50);
    }
}
