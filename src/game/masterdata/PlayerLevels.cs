namespace Mossbell.Game;

/// <summary>What the player is at each level, from 1 to 150, and the experience up to the next.</summary>
[Folder("Player")]
public abstract class CPlayerLevelData : Table<CPlayerLevelData.SPlayerLevelData>
{
    public static TableRows<int, SPlayerLevelData>? mPlayerLevelDataStructDic => Rows;

    public struct SPlayerLevelData
    {
        public int mPLAYER_LEVEL_ID;
        public int mNext, mHp, mAtk, mDef;
        public int mCost; // what the spirits of a deck may cost together
    }
}
