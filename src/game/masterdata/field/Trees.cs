/*
 * Lays out the master tables behind the board trees, one abstract class per table, with a nested
 * struct as its row and a static property that passes on the inherited Rows. That property is
 * nullable, so a reader has to allow for a table that is not there. A tree row is the starting
 * point: its ids lead to the drops, the model and the monsters of a trap. The action enum gives
 * the order of the action rows, and the clip table holds the paths of the clips those actions
 * name.
 */
namespace Mossbell.Game;

/// <summary>The trees on the boards. Some are monsters that keep still.</summary>
[Folder("Field")]
public abstract class CFieldTreeData : Table<CFieldTreeData.SFieldTreeData>
{
    public static TableRows<int, SFieldTreeData>? mFieldTreeDataStructDic => Rows;

    public struct SFieldTreeData
    {
        public int mTREE_ID;
        public int mSpecies, mSubSpecies;
        public CElementData.ELEMENT mElement;
        public int mLv;
        public int mHp, mDef;
        [KeyOf<CFieldTreeItemData>, Needed] public int mTreeItemId;
        /// <summary>
        /// These two lack the Needed mark that the drop and model ids carry, so a tree without a
        /// monster is a normal row.
        /// </summary>
        [KeyOf<CMonsterData>] public int mTrapMonsterId, mTrapMonsterId2;
        [KeyOf<CCommonModelResourceData>, Needed] public int mModelResourceId;
    }
}

/// <summary>What falls from a felled tree. The chances add up to 100 or less.</summary>
[Folder("Field")]
public abstract class CFieldTreeItemData : Table<CFieldTreeItemData.SFieldTreeItemData>
{
    public static TableRows<int, SFieldTreeItemData>? mFieldTreeItemDataStructDic => Rows;

    public struct SFieldTreeItemData
    {
        public int mTREE_ITEM_ID;
        /// <summary>
        /// Item and rate belong together by their number. Rates of 50, 30 and 10 add up to 90 and
        /// keep the limit of 100; raising one may mean lowering another.
        /// </summary>
        [KeyOf<CItemData>] public int mDropItemId1; public int mDropItemRate1;
        [KeyOf<CItemData>] public int mDropItemId2; public int mDropItemRate2;
        [KeyOf<CItemData>] public int mDropItemId3; public int mDropItemRate3;

        /// <summary>
        /// Builds a new array at each read, so changing it leaves the row as it was. Unused slots
        /// stay in, which keeps the length at three and the positions in step with DropItemRates:
        /// index 1 is mDropItemId2 here and mDropItemRate2 there.
        /// </summary>
        public readonly int[] DropItemIds => [mDropItemId1, mDropItemId2, mDropItemId3];
        public readonly int[] DropItemRates => [mDropItemRate1, mDropItemRate2, mDropItemRate3];
    }
}

/// <summary>What trees can do. Each tree model has one row of <see cref="CFieldTreeActionTimeData"/> for each, in this order.</summary>
[Folder("Field")]
public abstract class CFieldTreeActionEnum : Table<CFieldTreeActionEnum.SFieldTreeActionEnum>
{
    public static TableRows<int, SFieldTreeActionEnum>? mFieldTreeActionEnumStructDic => Rows;

    /// <summary>
    /// The numbers run from IDLE_01 at 0 to DEATHLOOP_01 at 4, which makes MAX 5, the count of real
    /// actions and so of the rows per tree model. A new action put in the middle shifts the later
    /// ones away from their rows.
    /// </summary>
    public enum FIELD_TREE_ACTION { IDLE_01, IDLE_02, DAMAGE_01, DEATHRIGHT_01, DEATHLOOP_01, MAX }

    public struct SFieldTreeActionEnum
    {
        public FIELD_TREE_ACTION mFIELD_TREE_ACTION;
        public int mOffset;
    }
}

/// <summary>The trees' action files.</summary>
[Folder("Field")]
public abstract class CFieldTreeActionTimeData : Table<CFieldTreeActionTimeData.SFieldTreeActionTimeData>
{
    public static TableRows<int, SFieldTreeActionTimeData>? mFieldTreeActionTimeDataStructDic => Rows;

    public struct SFieldTreeActionTimeData
    {
        public int mFIELD_TREE_ACTION_TIME_ID;
        /// <summary>
        /// Nullable, unlike the clip path in the motion table: an action may have no file, so check
        /// before loading.
        /// </summary>
        [Resource] public string? mResourcePath;
    }
}

/// <summary>The clips that the trees' actions name.</summary>
[Folder("Field")]
public abstract class CFieldTreeMotionResourceData : Table<CFieldTreeMotionResourceData.SFieldTreeMotionResourceData>
{
    public static TableRows<int, SFieldTreeMotionResourceData>? mFieldTreeMotionResourceDataStructDic => Rows;

    public struct SFieldTreeMotionResourceData
    {
        public int mFIELD_TREE_MOTION_RESOURCE_ID;
        [Resource] public string mResourcePath;
    }
}

[Folder("Field")]
public abstract class CFieldTreeSpeciesData : Table<CFieldTreeSpeciesData.SFieldTreeSpeciesData>
{
    public static TableRows<int, SFieldTreeSpeciesData>? mFieldTreeSpeciesDataStructDic => Rows;

    public struct SFieldTreeSpeciesData
    {
        public int mFIELD_TREE_SPECIES_ID;
    }
}

[Folder("Field")]
public abstract class CFieldTreeSubSpeciesData : Table<CFieldTreeSubSpeciesData.SFieldTreeSubSpeciesData>
{
    public static TableRows<int, SFieldTreeSubSpeciesData>? mFieldTreeSubSpeciesDataStructDic => Rows;

    public struct SFieldTreeSubSpeciesData
    {
        public int mFIELD_TREE_SUB_SPECIES_ID;
    }
}
