namespace Mossbell.Game;

/// <summary>The trees on the boards. Some are monsters that keep still.</summary>
public abstract class CFieldTreeData : Table<CFieldTreeData.SFieldTreeData>
{
    public struct SFieldTreeData
    {
        public int mTREE_ID;
        public int mSpecies, mSubSpecies;
        public CElementData.ELEMENT mElement;
        public int mLv;
        public int mHp, mDef;
        public int mTreeItemId;
        public int mTrapMonsterId, mTrapMonsterId2;
        public int mModelResourceId;
    }
}

/// <summary>What falls from a felled tree. The chances add up to 100 or less.</summary>
public abstract class CFieldTreeItemData : Table<CFieldTreeItemData.SFieldTreeItemData>
{
    public struct SFieldTreeItemData
    {
        public int mTREE_ITEM_ID;
        public int mDropItemId1, mDropItemRate1, mDropItemId2, mDropItemRate2, mDropItemId3, mDropItemRate3;
    }
}

/// <summary>What trees can do. Each tree model has one row of <see cref="CFieldTreeActionTimeData"/> for each, in this order.</summary>
public abstract class CFieldTreeActionEnum : Table<CFieldTreeActionEnum.SFieldTreeActionEnum>
{
    public enum FIELD_TREE_ACTION { IDLE_01, IDLE_02, DAMAGE_01, DEATHRIGHT_01, DEATHLOOP_01, MAX }

    public struct SFieldTreeActionEnum
    {
        public FIELD_TREE_ACTION mFIELD_TREE_ACTION;
        public int mOffset;
    }
}

/// <summary>The trees' action files.</summary>
public abstract class CFieldTreeActionTimeData : Table<CFieldTreeActionTimeData.SFieldTreeActionTimeData>
{
    public struct SFieldTreeActionTimeData
    {
        public int mFIELD_TREE_ACTION_TIME_ID;
        public string? mResourcePath;
    }
}

/// <summary>The clips that the trees' actions name.</summary>
public abstract class CFieldTreeMotionResourceData : Table<CFieldTreeMotionResourceData.SFieldTreeMotionResourceData>
{
    public struct SFieldTreeMotionResourceData
    {
        public int mFIELD_TREE_MOTION_RESOURCE_ID;
        public string mResourcePath;
    }
}

public abstract class CFieldTreeSpeciesData : Table<CFieldTreeSpeciesData.SFieldTreeSpeciesData>
{
    public struct SFieldTreeSpeciesData
    {
        public int mFIELD_TREE_SPECIES_ID;
    }
}

public abstract class CFieldTreeSubSpeciesData : Table<CFieldTreeSubSpeciesData.SFieldTreeSubSpeciesData>
{
    public struct SFieldTreeSubSpeciesData
    {
        public int mFIELD_TREE_SUB_SPECIES_ID;
    }
}
