namespace Mossbell.Game;

/// <summary>Where a character is in the town.</summary>
public struct PlayerCharacterLocateParameter
{
    public int mCharacterId;
    /// <summary>They haven't been talked to yet.</summary>
    public bool mIsFirstTalk;
    /// <summary>The entry of the character's places that put them there.</summary>
    public int mLocateNo;
}

/// <summary>A building site and what stands on it.</summary>
public struct PlayerTownBuildingParameter
{
    public bool mIsReclaim;
    public int mBuildingId;
    /// <summary>Who lives or works there.</summary>
    public int mCharacterSpeciesId;
    public bool mIsBuild;
    /// <summary>The time of the works, in unix seconds.</summary>
    public long mTimeStart, mTimeEnd;

    /// <summary>Something stands there or is being built.</summary>
    public readonly bool IsBuilding => mIsReclaim && mBuildingId >= 0;

    public PlayerTownBuildingParameter(int building_id, int character_species_id) =>
        (mIsReclaim, mBuildingId, mCharacterSpeciesId) = (true, building_id, character_species_id);

    /// <summary>A site on which nothing was built yet.</summary>
    public void Initialize() => this = new() { mBuildingId = -1, mCharacterSpeciesId = -1 };
}

/// <summary>A carpenter's hand.</summary>
public struct PlayerDwarfParameter
{
    public enum DWARF_STATE { EMPTY, WAIT, EVENT_WAIT, WORK }

    public DWARF_STATE mDwarfState;
    public int mCharacterId;
    /// <summary>Where they work, or -1.</summary>
    public int mAnchorId;

    public void Initialize() => this = new() { mCharacterId = -1, mAnchorId = -1 };
}
