namespace Mossbell.Game;

/// <summary>How fond a villager is of the player, and how they fare. Copies share the list of new levels.</summary>
public struct PlayerLoveParameter
{
    const int FirstVitality = 20;

    public bool mIsTalk, mIsPresent;
    public int mLevel, mExp;
    /// <summary>The levels that they reached and that weren't shown yet.</summary>
    public List<int> mListLevelUp;
    public int mVillagerSkillId;
    public int mVitality;
    /// <summary>In unix seconds; -1 while nothing has to recover.</summary>
    public long mVitalityRecoverTimeBase, mVitalityRecoverTimeEnd;
    public string mLastTalkTime, mLastPresentTime;

    public void Initialize() => this = new()
    {
        mListLevelUp = [],
        mVitality = FirstVitality,
        mVitalityRecoverTimeBase = mVitalityRecoverTimeBase,
        mVitalityRecoverTimeEnd = mVitalityRecoverTimeEnd,
        mLastTalkTime = "",
        mLastPresentTime = "",
    };

    /// <summary>True when it brought a new level.</summary>
    public bool IncreaseExp(int num)
    {
        int max = PlayerDataManager.GetLovelityMaxLevel();
        if (mLevel >= max) return false;

        mExp += num;
        int need = NeedExp();
        if (mExp < need) return false;
        do
        {
            mExp -= need;
            mListLevelUp.Add(++mLevel);
            if (mLevel >= max) { mExp = 0; break; }
            need = NeedExp();
        }
        while (mExp >= need);
        return true;
    }

    public bool IsLevelUp(int num) => (mExp += num) >= NeedExp();

    readonly int NeedExp() => CCharacterLovelityData.GetData(mLevel).mLovelityNeedExp;

    public void Present(string present_time) => (mIsPresent, mLastPresentTime) = (true, present_time);

    /// <summary>From now on they take a present again.</summary>
    public void CanPresent() => mIsPresent = false;

    public readonly int GetLovelityLevel() => Math.Min(mLevel, PlayerDataManager.GetLovelityMaxLevel());

    /// <summary>False while a quest that opens the character's affection is in a chapter that isn't part of the game.</summary>
    public static bool CheckOpenQuestCharacter(int character_id)
    {
        foreach (var quest in CQuestData.mQuestDataStructDic?.Values ?? [])
        {
            if (quest.mLoveReleaseCharaId < 0 || quest.mLoveReleaseCharaId != character_id) continue;
            if (!PlayerDataManager.ExistChapter(quest.mChapterId, quest.mChapterIdEn)) return false;
        }
        return true;
    }
}
