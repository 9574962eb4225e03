/*
 * Keeps the keepers' remarks in two pairs of tables with the same shape, one for the farm and one
 * for the mine. Getting a remark takes two lookups: the state finds a row with three text ids and
 * their rates, and the chosen id finds the words. Ids of the farm and the mine belong to separate
 * text tables, so each must be looked up in the table of its own pair.
 */
namespace Mossbell.Game;

/// <summary>
/// What the keeper of the farm hill says to the state of the plots: three lines with their chances in percent, the
/// last taking the rest.
/// </summary>
[Folder("Sanctuary")]
public abstract class CSanctuaryFarmMessageEnum : Table<CSanctuaryFarmMessageEnum.SSanctuaryFarmMessageEnum>
{
    public static TableRows<int, SSanctuaryFarmMessageEnum>? mSanctuaryFarmMessageEnumStructDic => Rows;

    /// <summary>
    /// GetData turns a member into its number and uses that as the key, so FARM_ALL_COMPLETE reads
    /// row 2. A member put in the middle would shift the later ones onto other rows.
    /// </summary>
    public enum SANCTUARY_FARM_STATE { FARM_NORMAL, FARM_ALL_EMPTY, FARM_ALL_COMPLETE, FARM_MORE_GROWTH, FARM_MORE_COMPLETE, MAX }

    public struct SSanctuaryFarmMessageEnum
    {
        public SANCTUARY_FARM_STATE mSANCTUARY_FARM_STATE;
        /// <summary>
        /// Rates of 50 here and 30 on the next line leave 20 for the third. Id and rate are
        /// separate declarations, so the attributes bind the id alone, and the columns alternate
        /// between the two.
        /// </summary>
        [KeyOf<CSanctuaryFarmMessageText>, Needed] public int mSanctuaryFarmMessageId1; public int mTextRate1;
        [KeyOf<CSanctuaryFarmMessageText>, Needed] public int mSanctuaryFarmMessageId2; public int mTextRate2;
        [KeyOf<CSanctuaryFarmMessageText>, Needed] public int mSanctuaryFarmMessageId3; public int mTextRate3;
    }
}

[Folder("Text")]
public abstract class CSanctuaryFarmMessageText : Table<CSanctuaryFarmMessageText.SSanctuaryFarmMessageText>
{
    public static TableRows<int, SSanctuaryFarmMessageText>? mSanctuaryFarmMessageTextStructDic => Rows;

    public struct SSanctuaryFarmMessageText
    {
        public int mSANCTUARY_FARM_MESSAGE_ID;
        public string mSanctuaryFarmText;
    }
}

/// <summary>The same for the keeper of the mine.</summary>
[Folder("Sanctuary")]
public abstract class CSanctuaryMineMessageEnum : Table<CSanctuaryMineMessageEnum.SSanctuaryMineMessageEnum>
{
    public static TableRows<int, SSanctuaryMineMessageEnum>? mSanctuaryMineMessageEnumStructDic => Rows;

    /// <summary>
    /// Numbered like the farm's states but a type of its own. GetData accepts any int-sized enum,
    /// so a farm state passed to this table compiles and reads the mine row of the same number.
    /// </summary>
    public enum SANCTUARY_MINE_STATE { MINE_NORMAL, MINE_ALL_EMPTY, MINE_ALL_COMPLETE, MINE_MORE_GROWTH, MINE_MORE_COMPLETE, MAX }

    public struct SSanctuaryMineMessageEnum
    {
        public SANCTUARY_MINE_STATE mSANCTUARY_MINE_STATE;
        [KeyOf<CSanctuaryMineMessageText>, Needed] public int mSanctuaryMineMessageId1; public int mTextRate1;
        [KeyOf<CSanctuaryMineMessageText>, Needed] public int mSanctuaryMineMessageId2; public int mTextRate2;
        [KeyOf<CSanctuaryMineMessageText>, Needed] public int mSanctuaryMineMessageId3; public int mTextRate3;
    }
}

[Folder("Text")]
public abstract class CSanctuaryMineMessageText : Table<CSanctuaryMineMessageText.SSanctuaryMineMessageText>
{
    public static TableRows<int, SSanctuaryMineMessageText>? mSanctuaryMineMessageTextStructDic => Rows;

    public struct SSanctuaryMineMessageText
    {
        public int mSANCTUARY_MINE_MESSAGE_ID;
        public string mSanctuaryMineText;
    }
}
