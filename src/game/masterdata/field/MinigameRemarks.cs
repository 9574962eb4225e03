/*
 * Holds the tables behind the remarks of the score game: one for events during play, one for a
 * score, one for a rank, and three with the texts themselves. A condition or band leads to a row,
 * the row to as many as four text ids with a rate beside each, and the chosen id to its text. No
 * drawing is done here; the classes give the rows their shape and pass on the static Rows of their
 * base. Each class closes that base over a row struct of its own, so the tables don't mix.
 */
namespace Mossbell.Game;

/// <summary>What happens in the score game that is worth a word, the most urgent first, with four things to say by chance.</summary>
[Folder("Field")]
public abstract class CFieldMinigame01RemarkConditionEnum : Table<CFieldMinigame01RemarkConditionEnum.SFieldMinigame01RemarkConditionEnum>
{
    /// <summary>
    /// Can be null, so check before use, as CMonsterAIData.RulesOf does with its own rows. The key
    /// is an int although the row's id is an enum, so a lookup by condition needs a cast.
    /// </summary>
    public static TableRows<int, SFieldMinigame01RemarkConditionEnum>? mFieldMinigame01RemarkConditionEnumStructDic => Rows;

    /// <summary>
    /// START is 0 and HIGH_SCORE_UPDATE is 7, so MAX is 8, the number of real conditions. The order
    /// isn't the urgency; that is mPRIORITY. A name put in the middle would shift the numbers after
    /// it.
    /// </summary>
    public enum FIELD_MINIGAME01_REMARK_CONDITION
    {
        START, MONSTER_APPEARANCE, MONSTER_SIGN, TREASURE_APPEARANCE, DICE_APPEARANCE, STEP_COUNT_UPDATE, TURN_UPDATE, HIGH_SCORE_UPDATE, MAX,
    }

    public struct SFieldMinigame01RemarkConditionEnum
    {
        public FIELD_MINIGAME01_REMARK_CONDITION mFIELD_MINIGAME01_REMARK_CONDITION;
        public int mPRIORITY; // the smaller, the sooner
        public CFieldMinigame01DisappearanceConditionEnum.DISAPPEARANCE_CONDITION mDisappearanceCondition;
        /// <summary>
        /// Id and rate with the same number belong together. Only the first text is marked as
        /// needed.
        /// </summary>
        [KeyOf<CFieldMinigame01MessageText>, Needed] public int mMinigame01MessageId1; public int mTextRate1;
        [KeyOf<CFieldMinigame01MessageText>] public int mMinigame01MessageId2; public int mTextRate2;
        [KeyOf<CFieldMinigame01MessageText>] public int mMinigame01MessageId3; public int mTextRate3;
        [KeyOf<CFieldMinigame01MessageText>] public int mMinigame01MessageId4; public int mTextRate4;

        /// <summary>
        /// Builds a new array at each call, in the order of TextRates, so one index serves both:
        /// index 2 gives mMinigame01MessageId3 here and mTextRate3 there. Changing the array leaves
        /// the row as it was.
        /// </summary>
        public readonly int[] MessageIds => [mMinigame01MessageId1, mMinigame01MessageId2, mMinigame01MessageId3, mMinigame01MessageId4];
        public readonly int[] TextRates => [mTextRate1, mTextRate2, mTextRate3, mTextRate4];
    }
}

/// <summary>
/// Only an enum without rows, so the class can be static. The tables can't be, since a static class
/// has no base of its own choosing and can't be the type argument of KeyOf.
/// </summary>
public static class CFieldMinigame01DisappearanceConditionEnum
{
    public enum DISAPPEARANCE_CONDITION { NONE, MONSTER_APPERED, DISE_GET, MAX }
}

/// <summary>What is said of a score. The first band that fits counts, so the highest stands first, after the one for a run without a record.</summary>
[Folder("Field")]
public abstract class CFieldMinigame01RankOfflineEnum : Table<CFieldMinigame01RankOfflineEnum.SFieldMinigame01RankOfflineEnum>
{
    public static TableRows<int, SFieldMinigame01RankOfflineEnum>? mFieldMinigame01RankOfflineEnumStructDic => Rows;

    /// <summary>
    /// The bands 01 to 07 have the values 1 to 7, because the case without a record takes 0.
    /// </summary>
    public enum MINIGAME01_RANK_GROUP_OFFLINE
    {
        HIGH_SCORE_NOT_UPDATE_OFFLINE, RANK_GROUP_01_OFFLINE, RANK_GROUP_02_OFFLINE, RANK_GROUP_03_OFFLINE,
        RANK_GROUP_04_OFFLINE, RANK_GROUP_05_OFFLINE, RANK_GROUP_06_OFFLINE, RANK_GROUP_07_OFFLINE, MAX,
    }

    public struct SFieldMinigame01RankOfflineEnum
    {
        public MINIGAME01_RANK_GROUP_OFFLINE mMINIGAME01_RANK_GROUP_OFFLINE;
        /// <summary>
        /// Limits in points. Where bands overlap, the order decides: if a band from 500 stands
        /// before one from 100 and both reach beyond 700, a score of 700 gets the first.
        /// </summary>
        public int mSTART_POINT, mEND_POINT;
        [KeyOf<CFieldMinigame01RankMessageOfflineText>, Needed] public int mMinigame01RankMessageOfflineId1; public int mTextRate1;
        [KeyOf<CFieldMinigame01RankMessageOfflineText>] public int mMinigame01RankMessageOfflineId2; public int mTextRate2;
        [KeyOf<CFieldMinigame01RankMessageOfflineText>] public int mMinigame01RankMessageOfflineId3; public int mTextRate3;
        [KeyOf<CFieldMinigame01RankMessageOfflineText>] public int mMinigame01RankMessageOfflineId4; public int mTextRate4;

        /// <summary>
        /// Must keep the order of TextRates, for the two are matched by index alone.
        /// </summary>
        public readonly int[] MessageIds => [mMinigame01RankMessageOfflineId1,
            mMinigame01RankMessageOfflineId2, mMinigame01RankMessageOfflineId3, mMinigame01RankMessageOfflineId4];
        public readonly int[] TextRates => [mTextRate1, mTextRate2, mTextRate3, mTextRate4];
    }
}

/// <summary>What is said of a rank among all players.</summary>
[Folder("Field")]
public abstract class CFieldMinigame01RankEnum : Table<CFieldMinigame01RankEnum.SFieldMinigame01RankEnum>
{
    public static TableRows<int, SFieldMinigame01RankEnum>? mFieldMinigame01RankEnumStructDic => Rows;

    /// <summary>
    /// The top three ranks take the values 1 to 3, so RANK_GROUP_01 is 4 here while
    /// RANK_GROUP_01_OFFLINE is 1. A cast between the two enums would therefore pick the wrong
    /// band.
    /// </summary>
    public enum MINIGAME01_RANK_GROUP
    {
        HIGH_SCORE_NOT_UPDATE, RANK_TOP_1, RANK_TOP_2, RANK_TOP_3, RANK_GROUP_01, RANK_GROUP_02, RANK_GROUP_03, RANK_GROUP_04, RANK_GROUP_05, RANK_GROUP_06, MAX,
    }

    public struct SFieldMinigame01RankEnum
    {
        public MINIGAME01_RANK_GROUP mMINIGAME01_RANK_GROUP;
        /// <summary>
        /// Limits in ranks, where the smaller number is the better one, unlike the points of the
        /// offline table.
        /// </summary>
        public int mPRIORITY, mSTART_RANK, mEND_RANK;
        [KeyOf<CFieldMinigame01RankMessageText>] public int mMinigame01RankMessageId1; public int mTextRate1;
        [KeyOf<CFieldMinigame01RankMessageText>] public int mMinigame01RankMessageId2; public int mTextRate2;
        [KeyOf<CFieldMinigame01RankMessageText>] public int mMinigame01RankMessageId3; public int mTextRate3;
        [KeyOf<CFieldMinigame01RankMessageText>] public int mMinigame01RankMessageId4; public int mTextRate4;
    }
}

[Folder("Text")]
public abstract class CFieldMinigame01MessageText : Table<CFieldMinigame01MessageText.SFieldMinigame01MessageText>
{
    public static TableRows<int, SFieldMinigame01MessageText>? mFieldMinigame01MessageTextStructDic => Rows;

    public struct SFieldMinigame01MessageText
    {
        public int mMINIGAME01_MESSAGE_ID;
        public string mMinigame01Message;
    }
}

/// <summary>
/// Keyed apart from CFieldMinigame01RankMessageText: an id of one table can't be looked up in the
/// other.
/// </summary>
[Folder("Text")]
public abstract class CFieldMinigame01RankMessageOfflineText : Table<CFieldMinigame01RankMessageOfflineText.SFieldMinigame01RankMessageOfflineText>
{
    public static TableRows<int, SFieldMinigame01RankMessageOfflineText>? mFieldMinigame01RankMessageOfflineTextStructDic => Rows;

    public struct SFieldMinigame01RankMessageOfflineText
    {
        public int mMINIGAME01_RANK_MESSAGE_OFFLINE_ID;
        public string mMinigame01RankMessageOffline;
    }
}

[Folder("Text")]
public abstract class CFieldMinigame01RankMessageText : Table<CFieldMinigame01RankMessageText.SFieldMinigame01RankMessageText>
{
    public static TableRows<int, SFieldMinigame01RankMessageText>? mFieldMinigame01RankMessageTextStructDic => Rows;

    public struct SFieldMinigame01RankMessageText
    {
        public int mMINIGAME01_RANK_MESSAGE_ID;
        public string mMinigame01RankMessage;
    }
}
