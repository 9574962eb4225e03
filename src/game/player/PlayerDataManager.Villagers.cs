/*
 * Keeps what the player has built up with each character: affection, vitality, places in the party
 * and entries in the villager list. Love records are values in a dictionary, so methods copy one
 * out, change it and store it again; without that last step the change is lost. Vitality recovers
 * over time, described by a base and an end time that are both -1 when it is full. Changes stay in
 * memory, except that setting the player's card also saves.
 */
namespace Mossbell.Game;

/// <summary>The affection and the vitality of those whom the player knows.</summary>
public sealed partial class PlayerDataManager
{
    const string NoSuchLove = "指定キャラクターのラブリティパラメータを持っていません.";

    public Dictionary<int, PlayerLoveParameter> GetDictionaryLoveParam() => mPlayerData.mDictionaryLoveParam;

    /// <summary>Without a record the level is -1.</summary>
    public PlayerLoveParameter GetLoveParam(int character_id)
    {
        // On a miss the record handed out is a blank that isn't stored, so changing it has no
        // effect on the player's data.
        if (mPlayerData.mDictionaryLoveParam.TryGetValue(character_id, out var love)) return love;
        SystemLog.OutputLogWarning(NoSuchLove);
        love.Initialize();
        love.mLevel = -1;
        return love;
    }

    /// <summary>
    /// Replaces an existing record only; a new one has to come from AddLoveParam or a similar
    /// method.
    /// </summary>
    public void SetLoveParam(int character_id, PlayerLoveParameter love_param)
    {
        if (mPlayerData.mDictionaryLoveParam.ContainsKey(character_id)) mPlayerData.mDictionaryLoveParam[character_id] = love_param;
        else SystemLog.OutputLogError(NoSuchLove);
    }

    public void AddLoveParam(int character_id, bool is_take_field)
    {
        var love = new PlayerLoveParameter();
        love.Initialize();
        // TryAdd leaves an existing record alone, so calling this again neither resets affection
        // nor refills vitality.
        if (mPlayerData.mDictionaryLoveParam.TryAdd(character_id, love) && is_take_field) AddTakeFieldVillagerParameter(character_id);
    }

    /// <summary>
    /// The record must exist already, or the lookup throws. Starts the character with full vitality
    /// and no recovery running.
    /// </summary>
    public void AddTakeFieldVillagerParameter(int character_id)
    {
        var character = CCharacterData.GetData(character_id);
        var love = mPlayerData.mDictionaryLoveParam[character_id];
        love.mVillagerSkillId = character.mVillagersSkillId1;
        love.mVitality = character.mVitality;
        love.mVitalityRecoverTimeBase = love.mVitalityRecoverTimeEnd = -1;
        mPlayerData.mDictionaryLoveParam[character_id] = love;
    }

    public void RemoveLoveParam(int character_id) => mPlayerData.mDictionaryLoveParam.Remove(character_id);

    // ---- affection ----

    /// <summary>The last level of the chapters that are part of the game.</summary>
    public static int GetLovelityMaxLevel()
    {
        int max = 0;
        foreach (var (level, row) in CCharacterLovelityData.mCharacterLovelityDataStructDic ?? [])
        {
            // Stops at the first level whose chapter isn't in the game, which relies on the table
            // listing levels in rising order. If levels 1 to 10 are available and 11 isn't, the
            // result is 10; an empty or absent table gives 0.
            if (!ExistChapter(row.mChapterId, row.mChapterIdEn)) break;
            max = level;
        }
        return max;
    }

    /// <summary>True when it brought a new level, which may open quests.</summary>
    public bool IncreaseLoveExp(int character_id, int num)
    {
        if (!mPlayerData.mDictionaryLoveParam.TryGetValue(character_id, out var love))
        {
            SystemLog.OutputLogWarning(NoSuchLove);
            return false;
        }
        bool isLevelUp = love.IncreaseExp(num);
        // Stored before quests are opened, so that anything reading the record then finds the new
        // level.
        mPlayerData.mDictionaryLoveParam[character_id] = love;
        if (isLevelUp && mPlayerData.mListQuest.Exists(OpensQuestsAtOnce)) PlayerQuestParameter.NextQuestEnable();
        return isLevelUp;
    }

    /// <summary>
    /// Picks completed quests whose successors open immediately; without one there is no reason to
    /// go through the quests after a level-up.
    /// </summary>
    static bool OpensQuestsAtOnce(PlayerQuestParameter quest) => quest.mStatus == CQuestEnum.QUEST_STATUS.QUEST_COMPLETE
        && CQuestData.GetData(quest.mQuestId).mNextQuestEnableTiming == CQuestEnum.NEXT_QUEST_ENABLE_TIMING.IMMEDIATELY;

    /// <summary>How fast the character's affection grows: by the level of their house, and faster when they like its style.</summary>
    public float GetLovelityUpRate(int character_id)
    {
        var character = CCharacterData.GetData(character_id);
        // The first site with the character's species decides, and later ones aren't looked at.
        foreach (var site in mPlayerData.mDictionaryBuildingParam.Values)
        {
            if (site.mCharacterSpeciesId != (int)character.mCharacterSpecies) continue;
            var building = CTownBuildingData.GetData(site.mBuildingId);
            var level = CTownBuildingLevelData.GetData(building.mBuildingLv);
            return building.mBuildingSpeciesId == character.mCharacterLikeHouseId ? level.mFavoriteRate : level.mNormalRate;
        }
        // Without a house, the normal rate of building level 0 applies.
        return CTownBuildingLevelData.GetData(0).mNormalRate;
    }

    // ---- vitality ----

    /// <summary>Time is the game's clock, in unix seconds.</summary>
    public void IncreaseFieldVillagerVitality(int character_id, int num, long time)
    {
        var love = mPlayerData.mDictionaryLoveParam[character_id];
        int max = CCharacterData.GetData(character_id).mVitality;
        // Capped at the character's maximum. With 8 of 10, a gain of 5 gives 10 and ends recovery;
        // a gain of 1 gives 9 and moves just the base time.
        love.mVitality = Math.Min(love.mVitality + num, max);
        if (love.mVitality == max) love.mVitalityRecoverTimeBase = love.mVitalityRecoverTimeEnd = -1;
        else love.mVitalityRecoverTimeBase = time;
        mPlayerData.mDictionaryLoveParam[character_id] = love;
    }

    /// <inheritdoc cref="IncreaseFieldVillagerVitality"/>
    public void DecreaseFieldVillagerVitality(int character_id, int num, long time)
    {
        var love = mPlayerData.mDictionaryLoveParam[character_id];
        // From full vitality the times are -1, so both must start at the present before the end is
        // extended. During a running recovery they are kept, and the new loss is added to the old
        // end.
        if (love.mVitality >= CCharacterData.GetData(character_id).mVitality) love.mVitalityRecoverTimeBase = love.mVitalityRecoverTimeEnd = time;
        // If a point took 60 seconds, losing 3 from full at time 1000 would set the end to 1180,
        // and losing 2 more to 1300.
        love.mVitalityRecoverTimeEnd += num * DefineCommon.VITALITY_RECOVER_TIME;
        love.mVitality = Math.Max(love.mVitality - num, 0);
        mPlayerData.mDictionaryLoveParam[character_id] = love;
    }

    // ---- the party ----

    public int[] GetArrayFieldVillagerId() => mPlayerData.mArrayFieldVillagerId;
    /// <summary>
    /// The index isn't checked, so one outside the party throws. A place without a villager holds
    /// -1.
    /// </summary>
    public int GetFieldVillagerId(int index) => mPlayerData.mArrayFieldVillagerId[index];
    public void SetFieldVillagerId(int index, int character_id) => mPlayerData.mArrayFieldVillagerId[index] = character_id;

    // ---- the villager list ----

    public List<int> GetListDiscoveredVillager() => mPlayerData.mListDiscoveredVillager;

    /// <summary>Only those with a profile are listed.</summary>
    public void AddListTownVillager(int character_id)
    {
        // -1 stands for nobody and has no row in the character table.
        if (character_id == -1) return;
        var character = CCharacterData.GetData(character_id);
        if (character.mCharacterPlofileId >= 0 && character.mCharacterExplainTextId >= 0) AddOnce(mPlayerData.mListDiscoveredVillager, character_id);
    }

    /// <summary>
    /// Kept apart from the discovered villagers, so a villager can be listed and still unchecked.
    /// </summary>
    public bool IsCheckedVillagerByVillagerList(int character_id) => mPlayerData.mListVillagerCheckedCharacter.Contains(character_id);
    public void AddListVillagerCheckedCharacter(int character_id) => AddOnce(mPlayerData.mListVillagerCheckedCharacter, character_id);

    // ---- the player's card and friends ----

    public PlayerMyCardParameter GetMyCardParamter() => mPlayerData.mMyCardParameter;

    /// <summary>Saves.</summary>
    public void SetMyCardParameter(PlayerMyCardParameter record)
    {
        // The card must be in place before saving, since the save writes the whole of mPlayerData.
        mPlayerData.mMyCardParameter = record;
        SavePlayerData();
    }

    public List<string> GetListFollow() => mPlayerData.mListFollow;
    public List<string> GetListFriend() => mPlayerData.mListFriend;
}
