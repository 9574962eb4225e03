namespace Mossbell.Game;

/// <summary>The lands of the world map, their eggs, and the fields that open for a limited time.</summary>
public sealed partial class PlayerDataManager
{
    public bool IsAppearLand(int land_id) => mPlayerData.mDictionaryLandParam.GetValueOrDefault(land_id).mIsAppear;
    public void SetAppearLand(int land_id, bool flag, int point_id) => mPlayerData.mDictionaryLandParam[land_id] = new() { mIsAppear = flag, mPointId = point_id };

    /// <summary>Points are x × 100 + z; a land that never hatched has none, -1.</summary>
    public int GetLandPointId(int land_id) => mPlayerData.mDictionaryLandParam.TryGetValue(land_id, out var land) ? land.mPointId : -1;

    public void ChangeLandPoint(int land_id, int point_id)
    {
        if (mPlayerData.mDictionaryLandParam.TryGetValue(land_id, out var land)) SetAppearLand(land_id, land.mIsAppear, point_id);
    }

    /// <summary>Forgets the lands and their stages.</summary>
    public void ResetWorldPlayerData()
    {
        mPlayerData.mDictionaryLandParam.Clear();
        mPlayerData.mDictionaryStageParam.Clear();
    }

    public List<int> GetListLandEgg() => mPlayerData.mListLandEgg;

    public void AddLandEgg(int land_id)
    {
        mPlayerData.mListLandEgg.Add(land_id);
        AddOnce(mPlayerData.mListDiscoveredEgg, land_id);
    }

    public void RemoveLandEgg(int land_id) => mPlayerData.mListLandEgg.Remove(land_id);
    public void AddLandDiscover(int land_id) => AddOnce(mPlayerData.mListDiscoveredLand, land_id);

    public int GetOgreFixPointId() => mPlayerData.mOgreFixPointId;
    public void SetOgreFixPointId(int point_id) => mPlayerData.mOgreFixPointId = point_id;
    public int GetLastChallengingLandId() => mPlayerData.mLastChallengingLandId;
    public int GetLastChallengingAreaId() => mPlayerData.mLastChallengingAreaId;
    public void SetLastChallengingLandArea(int land_id, int field_id) => (mPlayerData.mLastChallengingLandId, mPlayerData.mLastChallengingAreaId) = (land_id, field_id);

    // ---- fields with a time limit; times are in unix seconds ----

    public PlayerEventFieldParameter GetEventFieldParam(int field_id)
    {
        if (!mPlayerData.mDictionaryEventFieldParam.TryGetValue(field_id, out var field)) field.Initialize();
        return field;
    }

    /// <summary>The limit is in minutes.</summary>
    public void OpenEventFieldParam(int field_id, int limit_time, long now_time)
    {
        var field = GetEventFieldParam(field_id);
        field.Open(now_time, now_time + limit_time * 60L);
        mPlayerData.mDictionaryEventFieldParam[field_id] = field;
    }

    public void CloseEventFieldParam(int field_id)
    {
        if (!mPlayerData.mDictionaryEventFieldParam.TryGetValue(field_id, out var field)) return;
        field.Close();
        mPlayerData.mDictionaryEventFieldParam[field_id] = field;
    }

    /// <summary>Forgets yesterday's fields, so that they can be opened again.</summary>
    public void ResetEventFieldParam(long now_time)
    {
        foreach (var (id, field) in mPlayerData.mDictionaryEventFieldParam.ToArray())
            if (field.ResetField(now_time)) mPlayerData.mDictionaryEventFieldParam.Remove(id);
    }
}
