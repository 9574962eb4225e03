/*
 * Holds login campaigns in four linked tables: a campaign row names its type and its description,
 * while the item rows point back at the campaign. The gifts of one campaign are therefore found by
 * going through the item rows, not by a single key. Each table has its own Setup and Clear,
 * inherited from Table, and shows null rows until it is read.
 */
namespace Mossbell.Game;

/// <summary>Campaigns that reward days of play. The tables are read, but this edition grants nothing.</summary>
[Folder("LoginBonus")]
public abstract class CLoginBonusData : Table<CLoginBonusData.SLoginBonusData>
{
    public static TableRows<int, SLoginBonusData>? mLoginBonusDataStructDic => Rows;

    public struct SLoginBonusData
    {
        public int mLOGIN_BONUS_ID;
        public CLoginBonusTypeEnum.LOGIN_BONUS_TYPE mType;
        public bool misLoop;
        /// <summary>
        /// Plain numbers in calendar order, so they compare correctly with &lt; and &gt;, but
        /// subtracting them does not count days: from the last of March to the first of April gives
        /// 70.
        /// </summary>
        public int mBeginDate, mEndDate; // as 20260401
        [KeyOf<CLoginBonusDescriptionText>] public int mLoginBonusDescription;
    }
}

[Folder("Text")]
public abstract class CLoginBonusDescriptionText : Table<CLoginBonusDescriptionText.SLoginBonusDescriptionText>
{
    public static TableRows<int, SLoginBonusDescriptionText>? mLoginBonusDescriptionTextStructDic => Rows;

    public struct SLoginBonusDescriptionText
    {
        public int mLOGIN_BONUS_DESCRIPTION_ID;
        public string mLOGIN_BONUS_DESCRIPTION;
    }
}

[Folder("LoginBonus")]
public abstract class CLoginBonusItemData : Table<CLoginBonusItemData.SLoginBonusItemData>
{
    public static TableRows<int, SLoginBonusItemData>? mLoginBonusItemDataStructDic => Rows;

    public struct SLoginBonusItemData
    {
        public int mLoginBounsItemID;
        public int mDayNum;
        /// <summary>
        /// Not the key, so several rows may name the same campaign.
        /// </summary>
        [KeyOf<CLoginBonusData>] public int mLoginBonusID;
        [KeyOf<CItemData>] public int mItemID;
        public int mItemNum;
    }
}

[Folder("LoginBonus")]
public abstract class CLoginBonusTypeEnum : Table<CLoginBonusTypeEnum.SLoginBonusTypeEnum>
{
    public static TableRows<int, SLoginBonusTypeEnum>? mLoginBonusTypeEnumStructDic => Rows;

    public enum LOGIN_BONUS_TYPE { DAILY, ONCE, MAX }

    public struct SLoginBonusTypeEnum
    {
        public LOGIN_BONUS_TYPE mLOGIN_BONUS_TYPE;
        public int mOffset;
    }
}
