using static Mossbell.Game.CCharacterTypeEnum;

namespace Mossbell.Game;

/// <summary>Who is in the town, and where.</summary>
public sealed partial class PlayerDataManager
{
    public List<PlayerCharacterLocateParameter> GetListLocateParam() => mPlayerData.mListLocateParam;

    /// <summary>Who isn't in the town has the place -1.</summary>
    public PlayerCharacterLocateParameter GetLocateParam(int character_id) => FindLocate(character_id) is >= 0 and var index
        ? mPlayerData.mListLocateParam[index] : new() { mCharacterId = -1, mIsFirstTalk = true, mLocateNo = -1 };

    int FindLocate(int character_id) => mPlayerData.mListLocateParam.FindIndex(locate => locate.mCharacterId == character_id);

    public void AddLocateParam(int character_id, int locate_no, bool is_first_talk)
    {
        if (FindLocate(character_id) >= 0) return;
        mPlayerData.mListLocateParam.Add(new() { mCharacterId = character_id, mIsFirstTalk = is_first_talk, mLocateNo = locate_no });
    }

    public void SetLocateParam(PlayerCharacterLocateParameter record)
    {
        int index = FindLocate(record.mCharacterId);
        if (index >= 0) mPlayerData.mListLocateParam[index] = record;
        else mPlayerData.mListLocateParam.Add(record);
    }

    public void RemoveLocateParam(int character_id)
    {
        if (FindLocate(character_id) is >= 0 and var index) mPlayerData.mListLocateParam.RemoveAt(index);
    }

    /// <summary>
    /// Looks who comes to the town or leaves it, after a building or a step of a quest. With the flag, the people of
    /// the species also join the villager list.
    /// </summary>
    public void CheckAddCharacter(bool is_open_list_villager_none_add_quest_id, int chara_species_id)
    {
        CheckTotalBuildingLv();
        foreach (var (id, character) in CCharacterData.mCharacterDataStructDic ?? [])
        {
            if (!ExistChapter(character.mChapterId, character.mChapterIdEn)) continue;
            int profileQuest = character.mAddCharacterProfileQuestId;
            if (profileQuest >= 0 && HasPassed(profileQuest, character.mAddCharacterProfileQuestProgress)) AddListTownVillager(id);

            bool isFirstTalk = GetLocateParam(id).mIsFirstTalk;
            if (FindPlace(id, character) is not { } place) continue;
            AddLocateParam(id, place, isFirstTalk);
            if (!character.mIsMainCharacter) continue;
            AddLoveParamByType(id, character.mCharacterType);
            if (is_open_list_villager_none_add_quest_id && (int)character.mCharacterSpecies == chara_species_id) AddListTownVillager(id);
        }
    }

    void AddLoveParamByType(int character_id, CHARACTER_TYPE type)
    {
        if (type is CHARACTER_TYPE.TAKE_FIELD_LOVE or CHARACTER_TYPE.NOT_TAKE_LOVE) AddLoveParam(character_id, type == CHARACTER_TYPE.TAKE_FIELD_LOVE);
    }

    /// <summary>The first of the character's places that the player's progress allows. On the way, they leave those that are over.</summary>
    int? FindPlace(int character_id, CCharacterData.SCharacterData character)
    {
        if (CCharacterLocate.mCharacterLocateStructDic?.GetValueOrDefault(character.mLocateId) is not { } places) return null;
        bool isHouseLargeEnough = true; // once it is too small for a place, it is for all that follow
        foreach (var (number, place) in places.m_data)
        {
            if (place.mDISAPPEAR_QUEST_ID >= 0 && IsOver(place.mDISAPPEAR_QUEST_ID, place.mDISAPPEAR_QUEST_PROGRESS))
            {
                RemoveLocateParam(character_id);
                continue;
            }
            if (place.mBuilding_Level >= 1)
            {
                if (HouseLevelOf((int)character.mCharacterSpecies) is not { } level) continue;
                if (level < place.mBuilding_Level) isHouseLargeEnough = false;
            }
            bool hasAppeared = place.mAPPEAR_QUEST_ID < 0 || IsOver(place.mAPPEAR_QUEST_ID, place.mAPPEAR_QUEST_PROGRESS);
            if (hasAppeared && isHouseLargeEnough && place.mAppearTotalBuildingLevel <= mPlayerData.mTotalVillagerBuildingLv) return number;
        }
        return null;
    }

    /// <summary>While the house grows, its old level counts.</summary>
    int? HouseLevelOf(int species)
    {
        foreach (var site in mPlayerData.mDictionaryBuildingParam.Values)
            if (site.IsBuilding && site.mCharacterSpeciesId == species)
                return CTownBuildingData.GetData(site.mBuildingId).mBuildingLv - (site.mIsBuild ? 1 : 0);
        return null;
    }

    /// <summary>The quest was taken on, and its events are past the step.</summary>
    bool IsOver(int quest_id, int step) => GetQuestParamById(quest_id).IsAppeared() && HasPassed(quest_id, step);
}
