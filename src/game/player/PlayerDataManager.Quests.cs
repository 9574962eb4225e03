/*
 * Keeps the quests as a list of records with a status and a progress, and moves them along.
 * HasPassed and HasReached compare a quest with a step to tell what is open. SetQuestStatus and
 * SetQuestProgressById work together: completing a quest moves its progress to the last step, and
 * setting progress may check whether the quest is achieved and then looks for new characters and
 * cards. CheckAddQuest matches the list to the quest table and makes new records with NewQuest.
 */
using System.Runtime.InteropServices;
using static Mossbell.Game.CQuestEnum;

namespace Mossbell.Game;

public sealed partial class PlayerDataManager
{
    public List<PlayerQuestParameter> GetListQuest() => mPlayerData.mListQuest;
    /// <summary>
    /// The index is a place in the list and not a quest id. It has to be in range, and may shift
    /// when CheckAddQuest removes quests.
    /// </summary>
    public PlayerQuestParameter GetQuestParamByIndex(int index) => mPlayerData.mListQuest[index];
    public int GetQuestProgress(int index) => mPlayerData.mListQuest[index].mProgress;
    public int GetQuestProgressById(int quest_id) => GetQuestParamById(quest_id).mProgress;

    /// <summary>In place of a quest that isn't there comes the first one.</summary>
    public PlayerQuestParameter GetQuestParamById(int quest_id)
    {
        if (FindQuest(quest_id) is >= 0 and var index) return mPlayerData.mListQuest[index];
        SystemLog.OutputLogError("お探しのクエストが見つかりませんでした");
        return mPlayerData.mListQuest.FirstOrDefault();
    }

    int FindQuest(int quest_id) => mPlayerData.mListQuest.FindIndex(quest => quest.mQuestId == quest_id);

    /// <summary>
    /// A quest whose value was never set gives 0.
    /// </summary>
    public int GetQuestValue(int quest_id) => mPlayerData.mDictionaryQuestValue.GetValueOrDefault(quest_id);
    public void SetQuestValue(int quest_id, int value) => mPlayerData.mDictionaryQuestValue[quest_id] = value;

    // ---- going on ----

    /// <summary>The quest's events are past that step.</summary>
    bool HasPassed(int quest_id, int step) => GetQuestParamById(quest_id) is var quest
        && (step == quest.mLastProgress ? quest.mStatus == QUEST_STATUS.QUEST_COMPLETE : quest.mProgress > step);

    /// <summary>The story is past the step at which something opens.</summary>
    public bool HasPassed(CQuestEventDefine.QUEST_EVENT_ENUM gate) => CQuestEventDefine.GetData(gate) is var step && GetQuestStatus(step.mQuestId) switch
    {
        QUEST_STATUS.QUEST_COMPLETE => true,
        QUEST_STATUS.QUEST_RUNNING or QUEST_STATUS.QUEST_ACHIEVED => GetQuestProgressById(step.mQuestId) > step.mProgress,
        _ => false,
    };

    /// <summary>A quest that isn't there opens nothing.</summary>
    public QUEST_STATUS GetQuestStatus(int quest_id) => FindQuest(quest_id) is >= 0 and var index ? mPlayerData.mListQuest[index].mStatus : QUEST_STATUS.QUEST_DISABLE;
    /// <summary>
    /// Looks at the status of the gate's quest only, not at the step, which HasPassed compares as
    /// well.
    /// </summary>
    public QUEST_STATUS GetQuestStatus(CQuestEventDefine.QUEST_EVENT_ENUM gate) => GetQuestStatus(CQuestEventDefine.GetData(gate).mQuestId);

    /// <summary>The step is the quest's next one, or past.</summary>
    bool HasReached(int quest_id, int step) => HasPassed(quest_id, step)
        || GetQuestParamById(quest_id) is var quest && quest.mProgress == step && step != quest.mLastProgress;

    public void SetQuestStatusById(int quest_id, QUEST_STATUS status)
    {
        // An unknown id is ignored without a log line.
        if (FindQuest(quest_id) is >= 0 and var index) SetQuestStatus(index, status);
    }

    public void SetQuestStatus(int index, QUEST_STATUS status)
    {
        var quest = mPlayerData.mListQuest[index];
        quest.mStatus = status;
        // Stored before SetQuestProgressById, which looks the quest up again: it must find
        // QUEST_COMPLETE there, or it could check a finished quest for achievement.
        mPlayerData.mListQuest[index] = quest;
        if (status != QUEST_STATUS.QUEST_COMPLETE) return;

        // A quest completed at step 20 whose last step is 40 is moved to 40, as HasPassed expects
        // of a complete one.
        SetQuestProgressById(quest.mQuestId, quest.mLastProgress);
        // Finishing main story quest 5 sets the story to 6.
        if (quest.mQuestCategory == CQuestCategoryData.QUEST_CATEGORY.MAIN_STORY) mPlayerData.mStoryProgress = quest.mQuestId + 1;
        // With any other timing the following quests aren't opened here; CheckAddQuest calls
        // NextQuestEnable too.
        if (CQuestData.GetData(quest.mQuestId).mNextQuestEnableTiming == NEXT_QUEST_ENABLE_TIMING.IMMEDIATELY) PlayerQuestParameter.NextQuestEnable();
    }

    public void SetQuestProgressById(int quest_id, int progress)
    {
        int index = FindQuest(quest_id);
        if (index < 0) return;
        var quest = mPlayerData.mListQuest[index];
        // The count belongs to one step: with 4 defeated at step 3, setting 3 again keeps the 4,
        // and setting 4 starts from 0.
        if (quest.mProgress != progress) quest.mMonsterCount = 0;
        quest.mProgress = progress;
        // Written back before the check, so that whatever reads the list from there sees the new
        // progress.
        mPlayerData.mListQuest[index] = quest;
        if (quest.mStatus != QUEST_STATUS.QUEST_COMPLETE && quest.IsCheckedAtOnce()) quest.CheckAchieved(null, EVENT_TRIGGER.MAX);

        CheckAddCharacter(false, -1);
        CheckNewCard();
    }

    /// <summary>How many of each monster were defeated.</summary>
    public void AddDefeatEnemy(Dictionary<int, int> dictionary_enemy)
    {
        foreach (var (monster, num) in dictionary_enemy)
        {
            // A monster counts as discovered even if no quest asks for it.
            AddOnce(mPlayerData.mListDiscoveredMonster, monster);
            // Each quest is told of the defeat and decides in AddMonsterCount. The list must not
            // grow or shrink meanwhile, because the span points into its storage.
            foreach (ref var quest in CollectionsMarshal.AsSpan(mPlayerData.mListQuest)) quest.AddMonsterCount(monster, num);
        }
    }

    // ---- at the start of the game ----

    /// <summary>Brings the quests in line with the table.</summary>
    public void CheckAddQuest()
    {
        if (CQuestData.IsSetupEnd()) mPlayerData.mListQuest.RemoveAll(static quest => !CQuestData.mQuestDataStructDic!.ContainsKey(quest.mQuestId));
        // Known quests keep their state. With 1, 2 and 9 in the save and 1, 2 and 3 in the table,
        // 9 goes, 3 is added at the end, and 1 and 2 stay as they are.
        foreach (var (id, row) in CQuestData.mQuestDataStructDic ?? []) if (FindQuest(id) < 0) mPlayerData.mListQuest.Add(NewQuest(id, row));

        // A quest added just now may follow one that was completed long ago, so the opening of
        // next quests is run again.
        if (mPlayerData.mListQuest.Exists(static quest => quest.mStatus == QUEST_STATUS.QUEST_COMPLETE)) PlayerQuestParameter.NextQuestEnable();
        mPlayerData.mEventParam.Initialize();
    }

    static PlayerQuestParameter NewQuest(int id, CQuestData.SQuestData row)
    {
        // A quest is on offer from the start when it has neither lead quest, no lead type above 0,
        // and its chapter exists. One with lead quest 4 starts as QUEST_DISABLE.
        bool isOffered = row is { mLeadQuestID: -1, mLeadQuest02ID: -1, mLeadLovelityTypeID: <= 0 } && ExistChapter(row.mChapterId, row.mChapterIdEn);
        // Relies on the keys being in step order: 10, 20, 30 give a first step of 10 and a last of
        // 30. Without event data both are 0.
        var steps = CQuestEventData.GetData(row.mEventId)?.m_data.Keys ?? [];
        int first = steps.FirstOrDefault();
        return new()
        {
            mQuestId = id,
            mQuestCategory = row.mCategoryID,
            mStatus = isOffered ? QUEST_STATUS.QUEST_ENABLE : QUEST_STATUS.QUEST_DISABLE,
            mFirstProgress = first,
            mProgress = first,
            mLastProgress = steps.LastOrDefault(),
        };
    }
}
