using static Mossbell.Game.CQuestEnum;

namespace Mossbell.Game;

public struct PlayerQuestParameter
{
    public int mQuestId;
    public CQuestCategoryData.QUEST_CATEGORY mQuestCategory;
    public QUEST_STATUS mStatus;
    /// <summary>The steps of its events: the first, the next one to happen, the last.</summary>
    public int mFirstProgress, mProgress, mLastProgress;
    /// <summary>The monsters defeated for the step.</summary>
    public int mMonsterCount;

    public readonly bool IsAcceptable() => mStatus == QUEST_STATUS.QUEST_ENABLE;
    public readonly bool IsCancelable() => mStatus is QUEST_STATUS.QUEST_RUNNING or QUEST_STATUS.QUEST_ACHIEVED;
    public readonly bool IsReportable() => mStatus == QUEST_STATUS.QUEST_ACHIEVED;
    public readonly bool IsAppeared() => mStatus is QUEST_STATUS.QUEST_RUNNING or QUEST_STATUS.QUEST_ACHIEVED or QUEST_STATUS.QUEST_COMPLETE;

    static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    readonly bool TryGetStep(out CQuestEventData.SQuestEventData step)
    {
        step = default;
        return CQuestData.mQuestDataStructDic?.TryGetValue(mQuestId, out var quest) == true
            && CQuestEventData.mQuestEventDataStructDic?.GetValueOrDefault(quest.mEventId) is { } steps && steps.m_data.TryGetValue(mProgress, out step);
    }

    /// <summary>Offers every quest whose lead quests are complete and whose offerer is fond enough of the player.</summary>
    public static void NextQuestEnable()
    {
        foreach (var quest in Player.GetListQuest().ToArray())
        {
            if (quest.mStatus != QUEST_STATUS.QUEST_DISABLE) continue;
            if (CQuestData.mQuestDataStructDic?.TryGetValue(quest.mQuestId, out var row) == true && IsReadyFor(row))
                Player.SetQuestStatusById(quest.mQuestId, QUEST_STATUS.QUEST_ENABLE);
        }
    }

    static bool IsReadyFor(CQuestData.SQuestData row) =>
        PlayerDataManager.ExistChapter(row.mChapterId, row.mChapterIdEn)
        && IsCompleteOrNone(row.mLeadQuestID) && IsCompleteOrNone(row.mLeadQuest02ID)
        && (row.mLeadLovelityTypeID == -1 || Player.GetLoveParam(row.mOffererID).mLevel is var level && (level == -1 || level >= row.mLeadLovelityTypeID));

    static bool IsCompleteOrNone(int quest_id) => quest_id == -1 || Player.GetQuestParamById(quest_id).mStatus == QUEST_STATUS.QUEST_COMPLETE;

    /// <summary>Steps of talking and of coming to the town need nothing more than their targets, so they are looked at when they begin.</summary>
    public readonly bool IsCheckedAtOnce()
    {
        if (!TryGetStep(out var step)) return false;
        if (step.mEventTrigger != EVENT_TRIGGER.TRIG_MAPIN) return step.mEventTrigger == EVENT_TRIGGER.TRIG_TALK;
        bool needsMore = step.mTargetCharacter != -1 || (int)step.mTargetBuildingCategory != -1 || step.mTargetMonster != -1 || step.mTargetItem != -1;
        return !needsMore && step.mTargetMap >= 0 && CMapData.GetData(step.mTargetMap).mCategory == CMapCategoryData.MAP_CATEGORY.MAP_TOWN;
    }

    /// <summary>Tells a running quest whether the targets of its step are met, in one of the places if they are given.</summary>
    public void CheckAchieved(List<int>? list_map_id, EVENT_TRIGGER quest_trigger)
    {
        if (!IsCancelable()) return;
        if (!TryGetStep(out var step))
        {
            SystemLog.OutputLogError("イベント進行度が不正な値になっています");
            return;
        }
        if (quest_trigger != EVENT_TRIGGER.MAX && quest_trigger != step.mEventTrigger) return;

        if (step.mEventTrigger == EVENT_TRIGGER.TRIG_MAPOUT && !CheckStageClear(step.mTargetMap)) mStatus = QUEST_STATUS.QUEST_RUNNING;
        else
        {
            if (list_map_id is not null && step.mTargetMap >= 0 && !list_map_id.Contains(step.mTargetMap)) return;
            if (step.mTargetMap >= 0 || step.mTargetCharacter >= 0) mStatus = QUEST_STATUS.QUEST_ACHIEVED;
            if (step.mTargetItem >= 0) mStatus = Met(Player.GetItemParamById(step.mTargetItem).mCount);
            if (step.mTargetMonster >= 0) mStatus = Met(mMonsterCount);
        }
        Player.SetQuestStatusById(mQuestId, mStatus);

        QUEST_STATUS Met(int count) => count >= step.mTargetNum ? QUEST_STATUS.QUEST_ACHIEVED : QUEST_STATUS.QUEST_RUNNING;
    }

    /// <summary>True for places that are no stage; a stage must have been cleared, and just now.</summary>
    public static bool CheckStageClear(int map_id) => CMapData.GetData(map_id).mFieldStageId is var stage
        && (stage < 0 || Player.IsAttainStage(stage) && Player.GetLastFieldPlayerParameter().mIsClear);

    public void AddMonsterCount(int target_id, int num)
    {
        if (mStatus is not (QUEST_STATUS.QUEST_ENABLE or QUEST_STATUS.QUEST_RUNNING)) return;
        if (TryGetStep(out var step) && step.mTargetMonster == target_id) mMonsterCount = Math.Min(mMonsterCount + num, step.mTargetNum);
    }
}
