/*
 * Keeps one record for each building anchor in mDictionaryBuildingParam and derives the rest from
 * it. SetBuildingSub puts a building on a site and starts its building time where it needs one;
 * SetBuildingParam stores a record that the caller has changed. Both store before they call
 * CheckAddCharacter, which reads the sites to decide who comes to the town. The player's home goes
 * the same way through SetMyHome, and the sum of the villagers' house levels is worked out here
 * for that check.
 */
using static Mossbell.Game.CTownBuildingCategoryData;

namespace Mossbell.Game;

/// <summary>What stands on the town's building sites.</summary>
public sealed partial class PlayerDataManager
{
    static int AnchorOf(BUILDING_CATEGORY category) => CTownBuildingCategoryData.GetData(category).mBuildingAnchorId;

    public List<PlayerTownBuildingParameter> GetListBuildingParam() => [.. mPlayerData.mDictionaryBuildingParam.Values];

    public PlayerTownBuildingParameter GetBuildingParam(int building_anchor_id)
    {
        // An unknown anchor gives a freshly initialized record that isn't stored. Changes to the
        // result reach the player's data only through SetBuildingParam.
        if (!mPlayerData.mDictionaryBuildingParam.TryGetValue(building_anchor_id, out var site)) site.Initialize();
        return site;
    }

    public void SetBuildingParam(int building_anchor_id, PlayerTownBuildingParameter param)
    {
        mPlayerData.mDictionaryBuildingParam[building_anchor_id] = param;
        CheckAddCharacter(true, param.mCharacterSpeciesId);
        // mIsBuild is set while the work goes on, so a home counts as discovered only when its
        // record is stored with the work done.
        if (!param.mIsBuild && param.mBuildingId >= 0) AddOnce(mPlayerData.mListDiscoveredHome, param.mBuildingId);
    }

    public bool IsBuilding(int building_anchor_id) => GetBuildingParam(building_anchor_id).IsBuilding;
    public bool IsReclaim(int building_anchor_id) => GetBuildingParam(building_anchor_id).mIsReclaim;

    /// <summary>Then tells the time, in unix seconds.</summary>
    public void SetBuilding(int building_anchor_id, int building_id, Action<long>? callback, int character_species)
    {
        SetBuildingSub(building_anchor_id, building_id, character_species);
        callback?.Invoke(ServerInfoManager.Instance.last_server_utime);
    }

    /// <summary>Homes take their time to be built. A species below 0 leaves who lived there.</summary>
    public void SetBuildingSub(int building_anchor_id, int building_id, int character_species)
    {
        var row = CTownBuildingData.GetData(building_id);
        // True when the site already has a record, whatever stands there.
        bool wasBuilt = mPlayerData.mDictionaryBuildingParam.TryGetValue(building_anchor_id, out var site);
        if (!wasBuilt) site = new(building_id, character_species);
        site.mIsReclaim = true;
        site.mBuildingId = building_id;
        if (character_species >= 0) site.mCharacterSpeciesId = character_species;
        // A villager's house takes its time even on a new site. The player's home does so only
        // when its site already has a record, so the first one stands at once.
        if (row.mBuildingCategory == BUILDING_CATEGORY.VILLAGER || wasBuilt && row.mBuildingCategory == BUILDING_CATEGORY.MYHOME)
        {
            site.mIsBuild = true;
            site.mTimeStart = ServerInfoManager.Instance.last_server_utime;
            // mDevTime is in minutes and the times are in seconds: 30 gives an end 1800 seconds
            // after the start. 60L makes the product a long.
            site.mTimeEnd = site.mTimeStart + row.mDevTime * 60L;
        }
        mPlayerData.mDictionaryBuildingParam[building_anchor_id] = site;

        // Only a change to a known site looks for characters here, without adding anybody to the
        // villager list by species. A new site skips that, and the carpenter's brings the dwarfs.
        if (wasBuilt) CheckAddCharacter(false, -1);
        else if (row.mBuildingCategory == BUILDING_CATEGORY.CARPENTER) AddDictionaryDwarf();
    }

    // ---- the player's home ----

    public int GetMyHomeId() => mPlayerData.mMyHomeId;
    public bool IsBuildMyHome() => GetBuildingParam(AnchorOf(BUILDING_CATEGORY.MYHOME)).mIsBuild;

    public void SetMyHome(int home_id, Action<long>? callback)
    {
        // An unknown home, or a table that isn't loaded, changes nothing, and the callback isn't
        // called.
        if (CHomeData.mHomeDataStructDic?.TryGetValue(home_id, out var home) != true) return;
        mPlayerData.mMyHomeId = home_id;
        SetBuilding(AnchorOf(BUILDING_CATEGORY.MYHOME), home.mBuildingId, callback, 0);
    }

    // ---- the villagers' houses together ----

    public int GetTotalVillagerBuildingLv() => mPlayerData.mTotalVillagerBuildingLv;
    /// <summary>
    /// The sum never falls: with 12 stored, a new sum of 9 leaves 12.
    /// </summary>
    public void SetTotalBuildingLv(int total_lv) => mPlayerData.mTotalVillagerBuildingLv = Math.Max(mPlayerData.mTotalVillagerBuildingLv, total_lv);

    /// <summary>
    /// CheckAddCharacter calls this first, because FindPlace compares the stored sum with what a
    /// place asks for. A house under work counts with the full level of its mBuildingId, while
    /// HouseLevelOf takes 1 off.
    /// </summary>
    public void CheckTotalBuildingLv()
    {
        int sum = 0;
        foreach (var site in mPlayerData.mDictionaryBuildingParam.Values)
        {
            if (!site.IsBuilding) continue;
            var building = CTownBuildingData.GetData(site.mBuildingId);
            if (building.mBuildingCategory == BUILDING_CATEGORY.VILLAGER) sum += building.mBuildingLv;
        }
        SetTotalBuildingLv(sum);
    }
}
