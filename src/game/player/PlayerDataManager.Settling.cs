/*
 * Keeps the town's inhabitants in step with its houses and with the character table.
 * CheckSettleHome groups the candidates from Settlers by species, lets Settle bring in those whose
 * house is large enough, calls MoveOut for species without a house, and then saves once.
 * CheckRemoveCharacter is a separate clean-up that doesn't save.
 */
using static Mossbell.Game.CCharacterLocatePlacementTypeEnum;

namespace Mossbell.Game;

/// <summary>Villagers move into the houses of their species, and out again.</summary>
public sealed partial class PlayerDataManager
{
    readonly record struct Settler(int Id, CCharacterData.SCharacterData Character, CCharacterLocate.SCharacterLocate Place);

    /// <summary>Those whose first place is a house.</summary>
    static IEnumerable<Settler> Settlers()
    {
        foreach (var (id, character) in CCharacterData.mCharacterDataStructDic ?? [])
            if (CCharacterLocate.mCharacterLocateStructDic?.GetValueOrDefault(character.mLocateId) is { } places
                && places.m_data.Values.FirstOrDefault() is { mPlacementType: LOCATE_PLACEMENT_TYPE.SETTLE } place) yield return new(id, character, place);
    }

    /// <summary>Saves.</summary>
    public void CheckSettleHome()
    {
        // Asking a lookup for a species without settlers gives an empty sequence, so such a house
        // needs no check.
        var settlers = Settlers().ToLookup(static settler => (int)settler.Character.mCharacterSpecies);
        // Sites with species -1 are left out. The array is used again below to find species that
        // have no house.
        var houses = mPlayerData.mDictionaryBuildingParam.Values.Where(static site => site.mCharacterSpeciesId != -1).ToArray();
        foreach (var house in houses) Settle(settlers[house.mCharacterSpeciesId], CTownBuildingData.GetData(house.mBuildingId).mBuildingLv);

        foreach (var species in settlers)
        {
            bool hasHouse = Array.Exists(houses, house => house.mCharacterSpeciesId == species.Key);
            // A love record shows that somebody of the species has been met; without one there is
            // nobody to move out.
            if (!hasHouse && species.Any(settler => mPlayerData.mDictionaryLoveParam.ContainsKey(settler.Id))) MoveOut(species);
        }
        SavePlayerData();
    }

    /// <summary>Everybody for whom the house is large enough, unless whoever leads them lives in the town already.</summary>
    void Settle(IEnumerable<Settler> species, int buildingLevel)
    {
        // Looks for the first settler with building level -1, the leader. If that one has a love
        // record, nobody is added; otherwise the loop ends and all are considered.
        foreach (var settler in species)
        {
            if (settler.Place.mBuilding_Level != -1) continue;
            if (mPlayerData.mDictionaryLoveParam.ContainsKey(settler.Id)) return;
            break;
        }
        foreach (var (id, character, place) in species)
        {
            // A level 2 house admits levels -1 to 2 and turns away 3. The leader's -1 passes for
            // any house.
            if (place.mBuilding_Level > buildingLevel || !ExistChapter(character.mChapterId, character.mChapterIdEn)) continue;
            AddListTownVillager(id);
            AddLocateParam(id, place.mLocateNo, true);
            AddLoveParamByType(id, character.mCharacterType);
        }
    }

    /// <summary>Without their house, only those stay who came with its first level. Nobody forgets the player.</summary>
    void MoveOut(IEnumerable<Settler> species)
    {
        foreach (var (id, _, place) in species)
        {
            // Levels -1, 0 and 1 stay. For the others the love record is kept, so affection is
            // still there if they return.
            if (place.mBuilding_Level < 2) continue;
            RemoveLocateParam(id);
            Unlist(id);
        }
    }

    void Unlist(int character_id)
    {
        mPlayerData.mListDiscoveredVillager.Remove(character_id);
        mPlayerData.mListVillagerCheckedCharacter.Remove(character_id);
    }

    /// <summary>Drops characters whom the game no longer knows.</summary>
    public void CheckRemoveCharacter()
    {
        // Before the character table is set up, valid ids couldn't be told from unknown ones.
        if (!CCharacterData.IsSetupEnd()) return;
        var party = mPlayerData.mArrayFieldVillagerId;
        var located = mPlayerData.mListLocateParam.Select(static locate => locate.mCharacterId);
        // The ids are copied into an array first, because the loop removes entries from the
        // collections they come from. An id found in several of them is simply handled again.
        foreach (int id in (int[])[.. mPlayerData.mDictionaryLoveParam.Keys, .. located, .. mPlayerData.mListDiscoveredVillager, .. party])
        {
            if (CCharacterData.mCharacterDataStructDic!.ContainsKey(id)) continue;
            RemoveLoveParam(id);
            RemoveLocateParam(id);
            Unlist(id);
            // Writes through the span into the stored party, so an unknown member leaves an empty
            // place, -1, and the others keep theirs.
            party.AsSpan().Replace(id, -1);
        }
    }
}
