/*
 * Keeps the state of three kinds of plots, each with its items, its start and end times and a
 * harvest flag. Initialize seals a plot and puts its times and flag back to zero and false, but
 * carries one id over from before.
 */
using static Mossbell.Game.DefineSanctuary;

namespace Mossbell.Game;

/// <summary>A plot of the shrine, where spirits grow. Times are in unix seconds, as for the others.</summary>
public struct PlayerHokoraFlowerParameter
{
    public HOKORA_FLOWER_STATE mHokoraFlowerState;
    public int mCookingItemId, mSpiritId;
    public long mTimeStart, mTimeEnd;
    public bool mIsGoodHarvest;

    /// <summary>
    /// The mSpiritId on the right is read from the old value before the struct is replaced, so it
    /// outlasts the reset.
    /// </summary>
    public void Initialize() => this = new() { mHokoraFlowerState = HOKORA_FLOWER_STATE.SEALED, mCookingItemId = -1, mSpiritId = mSpiritId };
}

public struct PlayerFarmHillParameter
{
    public FARM_HILL_STATE mFarmHillState;
    public int mBudItemId, mHarvestItemId;
    public long mTimeStart, mTimeEnd;
    public bool mIsGoodHarvest;

    public void Initialize() => this = new() { mFarmHillState = FARM_HILL_STATE.SEALED, mBudItemId = -1, mHarvestItemId = mHarvestItemId };
}

public struct PlayerMineDepositParameter
{
    public MINE_DEPOSIT_STATE mMineDepositState;
    public int mSeedItemId, mHarvestItemId;
    public long mTimeStart, mTimeEnd;
    public bool mIsGoodHarvest;

    public void Initialize() => this = new() { mMineDepositState = MINE_DEPOSIT_STATE.SEALED, mSeedItemId = -1, mHarvestItemId = mHarvestItemId };
}
