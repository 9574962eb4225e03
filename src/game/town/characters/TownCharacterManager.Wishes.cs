/*
 * Works out who offers a quest, waits for a report, has a request or is due for a new level of
 * affection, from the player's data and the game's tables. The placing code asks these checks when
 * it builds a character and hands them to the controller for later use. Answers that must outlast
 * the scene go through Change into the static records. Two further methods prepare a visit:
 * RemoveDisableCharacterHouse before anybody is loaded, ResetLovelityPresent after they are
 * placed.
 */
using System.Numerics;
using Mossbell.Engine;
using static Mossbell.Game.CQuestEnum.QUEST_STATUS;
using static Mossbell.Game.CTownBuildingCategoryData;

namespace Mossbell.Game;

// What people want from the player: that decides what is seen over their heads.
public sealed partial class TownCharacterManager
{
    public bool CheckQuestEnable(int character_id) => mPlayerData.GetListQuest().Exists(quest =>
        quest.mStatus == QUEST_ENABLE && CQuestData.GetData(quest.mQuestId) is var row && row.mOffererID == character_id && PlayerDataManager.ExistChapter(row.mChapterId, row.mChapterIdEn));

    public bool CheckQuestAchieved(int character_id)
    {
        // The loop runs over a copy, so it can go on even if CheckAchieved alters the list.
        foreach (var quest in mPlayerData.GetListQuest().ToArray())
        {
            var row = CQuestData.GetData(quest.mQuestId);
            if (!quest.IsCancelable() || !PlayerDataManager.ExistChapter(row.mChapterId, row.mChapterIdEn)) continue;
            quest.CheckAchieved(null, CQuestEnum.EVENT_TRIGGER.MAX);
            // The status is read anew because CheckAchieved comes just before it. The report
            // belongs to the target of the quest's current step, who needn't be the one who
            // offered it.
            if (mPlayerData.GetQuestStatus(quest.mQuestId) == QUEST_ACHIEVED && CQuestEventData.GetData(row.mEventId) is { } steps
                && steps.m_data.TryGetValue(quest.mProgress, out var step) && step.mTargetCharacter == character_id) return true;
        }
        return false;
    }

    PlayerLoveParameter? LoveOf(int character_id) => mPlayerData.GetDictionaryLoveParam().TryGetValue(character_id, out var love) ? love : null;

    public bool CheckIsLovelityLevelUp(int character_id) =>
        LoveOf(character_id) is { mLevel: >= 0 } love && love.mListLevelUp.Exists(static level => level <= PlayerDataManager.GetLovelityMaxLevel());

    public bool CheckRequest(int character_id)
    {
        // -1 stands for no affection record; such people skip the check below and the affection
        // condition of a request.
        int love = LoveOf(character_id)?.mLevel ?? -1;
        if (love >= 0 && !PlayerLoveParameter.CheckOpenQuestCharacter(character_id)) return false;
        int house = HouseLevelOf(CCharacterData.GetData(character_id).mCharacterSpecies);
        foreach (var (id, request) in CRequestData.mRequestDataStructDic ?? [])
        {
            if (request.mCharacterId != character_id || !PlayerDataManager.ExistChapter(request.mChapterId, request.mChapterIdEn)) continue;
            var status = mPlayerData.GetRequestParam(id).mStatus;
            if (status == QUEST_COMPLETE) continue;
            // A running request shows whatever its conditions are; those decide only about
            // requests not yet begun.
            if (status == QUEST_RUNNING) return true;
            // All four conditions must hold, and -1 in a lead field means there is none. A request
            // with building level 2 stays hidden at house level 1; one with level 0 needs no
            // house.
            if (house >= request.mLeadBuildingLv
                && (request.mLeadQuestId == -1 || mPlayerData.GetQuestStatus(request.mLeadQuestId) == QUEST_COMPLETE)
                && (request.mLeadRequestId == -1 || mPlayerData.GetRequestParam(request.mLeadRequestId).mStatus == QUEST_COMPLETE)
                && (request.mLeadLovelityId == -1 || love == -1 || love >= request.mLeadLovelityId)) return true;
        }
        return false;
    }

    /// <summary>0 without a finished one.</summary>
    int HouseLevelOf(CCharacterSpeciesEnum.CHARACTER_SPECIES species)
    {
        // A site still being built doesn't count. If a species has several finished houses, the
        // first in the table decides.
        foreach (int anchor in CTownBuildingAnchorData.mTownBuildingAnchorDataStructDic?.Keys ?? [])
            if (mPlayerData.GetBuildingParam(anchor) is { mBuildingId: not -1, mIsBuild: false } house && house.mCharacterSpeciesId == (int)species) return CTownBuildingData.GetData(house.mBuildingId).mBuildingLv;
        return 0;
    }

    // ---- what the player does about it ----

    /// <summary>They have a house now, and look for none.</summary>
    public void DecideLiveHome(int character_id) => Change(mCharacterSetAnchor, character_id, static (ref SetCharacterInfo info) => info.mIsSettle = false);

    /// <summary>Until the next day they ask for nothing more.</summary>
    public void CompleteRequest(int character_id)
    {
        // The person may have a record in the town, in a house or in both; Change ignores the
        // dictionary that lacks them.
        foreach (var records in (ReadOnlySpan<Dictionary<int, SetCharacterInfo>>)[mCharacterSetAnchor, mCharacterHouseSet])
            Change(records, character_id, static (ref SetCharacterInfo info) => (info.mIsRequest, info.mIsRequestComplete) = (false, true));
    }

    delegate void Changing(ref SetCharacterInfo info);

    /// <summary>
    /// The dictionary gives out a copy of the struct, so the changed copy has to be written back or
    /// the change would be lost.
    /// </summary>
    static void Change(Dictionary<int, SetCharacterInfo> records, int character_id, Changing change)
    {
        if (!records.TryGetValue(character_id, out var info)) return;
        change(ref info);
        records[character_id] = info;
    }

    /// <summary>On a new day they like to talk again, and take a present.</summary>
    void ResetLovelityPresent()
    {
        var date = ServerInfoManager.Instance.last_server_game_date;
        var today = date.ToDateTimeYyyyMmDd();
        foreach (int id in mDictionaryCharacterObject.Keys)
        {
            if (LoveOf(id) is not { mLevel: not -1 } love) continue;
            // Has to come before IsPast, which parses the text. An empty day becomes today, so
            // mIsTalk keeps its value until tomorrow.
            if (string.IsNullOrEmpty(love.mLastTalkTime)) love.mLastTalkTime = date;
            if (IsPast(love.mLastTalkTime)) love.mIsTalk = false;
            if (love.mIsPresent && IsPast(love.mLastPresentTime)) love.CanPresent();
            mPlayerData.SetLoveParam(id, love);
        }

        // Counts whole days: yesterday gives 1 and is past, today gives 0 and isn't.
        bool IsPast(string day) => (today - day.ToDateTimeYyyyMmDd()).Days >= 1;
    }

    /// <summary>A house is empty when all of its people belong to a chapter that isn't part of the game.</summary>
    void RemoveDisableCharacterHouse()
    {
        bool isChanged = false;
        foreach (var (anchor, site) in CTownBuildingAnchorData.mTownBuildingAnchorDataStructDic ?? [])
        {
            var house = mPlayerData.GetBuildingParam(anchor);
            if (site.mBuildingCategory != BUILDING_CATEGORY.VILLAGER || house.mCharacterSpeciesId == -1) continue;
            var people = CCharacterData.mCharacterDataStructDic!.Values.Where(character => (int)character.mCharacterSpecies == house.mCharacterSpeciesId);
            // A species without any characters in the table keeps its house, and one character
            // from an existing chapter is enough to keep it too.
            if (!people.Any() || people.Any(static character => PlayerDataManager.ExistChapter(character.mChapterId, character.mChapterIdEn))) continue;
            mPlayerData.SetBuildingParam(anchor, house with { mCharacterSpeciesId = -1 });
            isChanged = true;
        }
        // Saved once after the loop, and only if a house was emptied.
        if (isChanged) mPlayerData.SavePlayerData();
    }
}
