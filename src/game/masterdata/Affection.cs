namespace Mossbell.Game;

/// <summary>The levels of affection, from 0.</summary>
[Folder("Character"), Counted]
public abstract class CCharacterLovelityData : Table<CCharacterLovelityData.SCharacterLovelityData>
{
    public static TableRows<int, SCharacterLovelityData>? mCharacterLovelityDataStructDic => Rows;

    public struct SCharacterLovelityData
    {
        public int mLOVELITY_TYPE_ID;
        public int mLovelityNeedExp; // up to the next level
        [KeyOf<CCharacterLovelityNameText>, Needed] public int mLovelityNameID;
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;
    }
}

/// <summary>What the levels are called. Its keys are the levels.</summary>
[Folder("Text")]
public abstract class CCharacterLovelityNameText : Table<CCharacterLovelityNameText.SCharacterLovelityNameText>
{
    public static TableRows<int, SCharacterLovelityNameText>? mCharacterLovelityNameTextStructDic => Rows;

    public struct SCharacterLovelityNameText
    {
        public int mCHARACTER_LOVELITY_NAME_ID;
        public string mCharacterLovelityName;
    }
}

/// <summary>What a villager gives at a new level. The rows of each stand together, by rising level.</summary>
[Folder("Character"), Counted]
public abstract class CCharacterLovelityRewardData : Table<CCharacterLovelityRewardData.SCharacterLovelityRewardData>
{
    public static TableRows<int, SCharacterLovelityRewardData>? mCharacterLovelityRewardDataStructDic => Rows;

    public struct SCharacterLovelityRewardData
    {
        public int mLOVELITY_REWARD_ID;
        [KeyOf<CCharacterLovelityData>, Needed] public int mLovelityTypeId;
        [KeyOf<CItemData>] public int mRewardItem; // without an item, the furniture counts
        [KeyOf<CLayoutObjectData>] public int mRewardLayout;
        public int mRewardNum;
    }

    /// <summary>What is given at a level, among the rows that begin with a villager's first; null when it is nothing.</summary>
    public static SCharacterLovelityRewardData? RewardAt(int level, int first)
    {
        int last = -1;
        for (int id = first; id >= 0 && id < Length; id++)
        {
            var reward = GetData(id);
            if (reward.mLovelityTypeId <= last) return null; // the next villager's rows begin
            if (reward.mLovelityTypeId == level) return reward;
            last = reward.mLovelityTypeId;
        }
        return null;
    }
}

/// <summary>How much affection a deed is worth.</summary>
[Folder("Character")]
public abstract class CCharacterLovelityBehaviorData : Table<CCharacterLovelityBehaviorData.SCharacterLovelityBehaviorData>
{
    public static TableRows<int, SCharacterLovelityBehaviorData>? mCharacterLovelityBehaviorDataStructDic => Rows;

    public enum LOVELITY_BEHAVIOR_ID
    {
        ID_LOVELITY_TALK, ID_LOVELITY_TALK_NPC_BIRTHDAY, ID_LOVELITY_GIFT_RANK_C, ID_LOVELITY_GIFT_RANK_B, ID_LOVELITY_GIFT_RANK_A,
        ID_LOVELITY_GIFT_RANK_S, ID_LOVELITY_GIFT_RANK_SS, ID_LOVELITY_GIFT_RANK_SSS, ID_LOVELITY_GIFT_FAVORITE, ID_LOVELITY_GIFT_BIRTHDAY,
        ID_LOVELITY_ADVENTURE, MAX,
    }

    public struct SCharacterLovelityBehaviorData
    {
        public LOVELITY_BEHAVIOR_ID mLOVELITY_BEHAVIOR_ID;
        public int mLovelityValue;
    }
}

/// <summary>What a villager says to such a deed or at a new level.</summary>
[Folder("Text"), Counted]
public abstract class CCharacterLovelityMessageText : Table<CCharacterLovelityMessageText.SCharacterLovelityMessageText>
{
    public static TableRows<int, SCharacterLovelityMessageText>? mCharacterLovelityMessageTextStructDic => Rows;

    public struct SCharacterLovelityMessageText
    {
        public int mLovelityMessageID;
        [KeyOf<CCharacterLovelityBehaviorData>] public CCharacterLovelityBehaviorData.LOVELITY_BEHAVIOR_ID mLovelityBehaviorId;
        public int mLovelityMessageStatus; // the script's state of the talk
        [KeyOf<CCharacterLovelityData>] public int mLovelityTypeID;
        public CQuestEnum.FACE_DISPLAY_TYPE mFaceDisplayType;
        [KeyOf<CCharacterData>, Needed] public int mCharacterId;
        public string mText;
    }
}
