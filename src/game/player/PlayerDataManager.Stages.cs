/*
 * Records for each stage whether it was challenged and attained, whether the next one was opened,
 * and the result of its two missions. Reads go through StageOf, which gives a blank record for an
 * unknown stage, so they answer false without creating anything. SetChallengeStage has to come
 * first for a stage, because the other setters silently do nothing until a record exists.
 */
namespace Mossbell.Game;

/// <summary>How far the player has come in each stage.</summary>
public sealed partial class PlayerDataManager
{
    /// <summary>
    /// Stored in place of a count when a mission to fell all trees is attained.
    /// </summary>
    const int AllTrees = 9999;

    PlayerFieldStageParameter StageOf(int stage_id) => mPlayerData.mDictionaryStageParam.GetValueOrDefault(stage_id);

    public bool IsChallengeStage(int stage_id) => StageOf(stage_id).mIsChallenge;
    public bool IsAttainStage(int stage_id) => StageOf(stage_id).mIsAttain;
    public bool IsNextStageOpened(int stage_id) => StageOf(stage_id).mIsNextStageOpened;

    /// <summary>Also makes the stage's record; the others change only what is there.</summary>
    public void SetChallengeStage(int stage_id, bool flag) => mPlayerData.mDictionaryStageParam[stage_id] = StageOf(stage_id) with { mIsChallenge = flag };

    public void SetAttainStage(int stage_id, bool flag)
    {
        if (mPlayerData.mDictionaryStageParam.TryGetValue(stage_id, out var stage)) mPlayerData.mDictionaryStageParam[stage_id] = stage with { mIsAttain = flag };
    }

    public void SetNextStageOpened(int stage_id, bool flag)
    {
        if (mPlayerData.mDictionaryStageParam.TryGetValue(stage_id, out var stage)) mPlayerData.mDictionaryStageParam[stage_id] = stage with { mIsNextStageOpened = flag };
    }

    // ---- the two missions of a stage ----

    static bool IsMission(int index)
    {
        // Missions are numbered from 0 here, although their fields end in 01 and 02.
        if (index is 0 or 1) return true;
        SystemLog.OutputLogError("ミッション番号指定が不正です.");
        return false;
    }

    public bool IsAttainStageMission(int stage_id, int index) =>
        IsMission(index) && (index == 0 ? StageOf(stage_id).mAttainMissionFlag01 : StageOf(stage_id).mAttainMissionFlag02);

    public void SetAttainStageMission(int stage_id, int index, bool flag, int num)
    {
        if (!IsMission(index) || !mPlayerData.mDictionaryStageParam.TryGetValue(stage_id, out var stage)) return;
        // Flag and number are always written together, so a caller that changes one must pass the
        // other as well.
        if (index == 0) (stage.mAttainMissionFlag01, stage.mAttainMissionNum01) = (flag, num);
        else (stage.mAttainMissionFlag02, stage.mAttainMissionNum02) = (flag, num);
        mPlayerData.mDictionaryStageParam[stage_id] = stage;
    }

    /// <summary>Felling all trees counts as a whole: it is done or not, however many there were.</summary>
    public int GetAttainStageMissionNum(int stage_id, int index)
    {
        // -1 means a wrong index or a stage without a record, as distinct from a stored 0.
        if (!IsMission(index) || !mPlayerData.mDictionaryStageParam.ContainsKey(stage_id)) return -1;
        var row = CFieldStageData.GetData(stage_id);
        if (CFieldMissionData.GetData(index == 0 ? row.mMissionId1 : row.mMissionId2).mFieldMission == CFieldMissionEnum.FIELD_MISSION.ALL_TREE)
        {
            bool isAttained = IsAttainStageMission(stage_id, index);
            // This getter writes: for such a mission it replaces the stored number with 9999 or 0,
            // so a stored 37 becomes 9999 if the mission is attained.
            SetAttainStageMission(stage_id, index, isAttained, isAttained ? AllTrees : 0);
        }
        return index == 0 ? StageOf(stage_id).mAttainMissionNum01 : StageOf(stage_id).mAttainMissionNum02;
    }
}
