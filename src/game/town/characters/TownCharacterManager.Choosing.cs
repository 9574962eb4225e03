/*
 * Decides which characters come to the town and loads their models and motions. For a fresh
 * choice, LoadCharacter goes through the player's located characters once per placement type; main
 * characters with a house and a fixed place are taken at once, and others who qualify become plans
 * with a priority. DecidePlansCharacter then works from the highest priority down, under limits
 * for villagers and settlers. Those chosen land in mListAddCharacterLocateParam with their group.
 * The two past methods work from mCharacterSetAnchor instead, reloading those recorded there and
 * adding newcomers with a place of their own.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCharacterLocate;
using static Mossbell.Game.CCharacterLocateMoveTypeEnum;
using LOCATE_PLACEMENT_TYPE = Mossbell.Game.CCharacterLocatePlacementTypeEnum.LOCATE_PLACEMENT_TYPE;
using static Mossbell.Game.CCharacterSpeciesEnum.CHARACTER_SPECIES;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

// Who comes to the town this time.
public sealed partial class TownCharacterManager
{
    const int SETTLE_MAX = 2;
    /// <summary>Groups of places with a meaning; of those from <see cref="RandomGroups"/> on, nobody chooses one by chance.</summary>
    public const int WorkshopGroup = 1, RightGroup = 4, LeftGroup = 5, ShopGroup = 6, RandomGroups = 9;
    const string ShadowPath = PATH_PREFAB_COMMON + "CharacterShadow";

    readonly record struct AddCharacterParam(int mCharacterId, SCharacterLocate mLocateData, string mSetAnchor, bool mIsSettle);

    /// <param name="mPriority">Higher ones first.</param>
    /// <param name="mIsAddVillagerNum">Counts among the villagers, of whom the town takes only so many.</param>
    readonly record struct AddPlansCharacter(int mPriority, bool mIsAddVillagerNum, bool mIsAddSettleVillagerNum, int mCharacterId, SCharacterLocate mLocateData, string mSetAnchor);

    readonly List<AddCharacterParam> mListAddCharacterLocateParam = [];
    readonly List<AddPlansCharacter> mListAddPlansCharacter = [];
    /// <summary>
    /// The counts run on across priorities, so the higher ones use up the room first.
    /// </summary>
    int mVillagerCount, mVillagerMax, mSetteleCount;

    // ---- what they need ----

    static void LoadCommonResource()
    {
        ResourceLoader.Load(ShadowPath);
        foreach (var balloon in TownCharacterController.Balloons) ResourceLoader.Load(balloon);
        foreach (var emotion in TownCharacterController.Emotions) EffectResourceManager.Load(emotion);
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.CHARACTER_HEART);
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.CHARACTER_WAIWAI);
    }

    static void LoadCharacterAction(int character_id)
    {
        ResourceLoader.Load(ResourceLoader.ResourceLoaderCharacter.GetCharacterModelPath(character_id));
        foreach (var action in TownCharacterController.EverydayActions)
            if (ResourceLoader.ResourceLoaderCharacter.GetCharacterActionPathByActionEnum(character_id, (int)action, 0) is { Length: > 0 } path) ActionManager.Load(path, RESOURCE_CATEGORY.TEMP_OLD);
    }

    // ---- choosing anew ----

    void LoadCharacter()
    {
        var houses = mPlayerData.GetListBuildingParam();
        // The order matters: whoever is taken or planned under one type is skipped under the later
        // ones.
        foreach (var type in (ReadOnlySpan<LOCATE_PLACEMENT_TYPE>)[LOCATE_PLACEMENT_TYPE.FIX, LOCATE_PLACEMENT_TYPE.SETTLE, LOCATE_PLACEMENT_TYPE.WANDER, LOCATE_PLACEMENT_TYPE.ETC]) LoadTownCharacters(type, mPlayerData.GetListLocateParam(), houses);
        DecidePlansCharacter();
    }

    void LoadTownCharacters(LOCATE_PLACEMENT_TYPE type, List<PlayerCharacterLocateParameter> located, List<PlayerTownBuildingParameter> houses)
    {
        foreach (var entry in located)
        {
            int id = entry.mCharacterId;
            if (PlaceOf(entry) is not { } place || place.mPlacementType != type) continue;
            var character = CCharacterData.GetData(id);
            // The first entry that gets a character in holds. One whose roll failed is in neither
            // list, so a later entry can try again.
            if (mListAddCharacterLocateParam.Exists(c => c.mCharacterId == id) || mListAddPlansCharacter.Exists(c => c.mCharacterId == id)) continue;
            if (!PlayerDataManager.ExistChapter(character.mChapterId, character.mChapterIdEn)) continue;

            string group = place.mSetCharacterAnchor ?? SetAnchorRandomValue();
            bool hasHouse = HasHouse(character.mCharacterSpecies, houses);
            // These go round the plans, so neither the roll nor the villager limit applies to
            // them.
            if (character.mIsMainCharacter && hasHouse && type == LOCATE_PLACEMENT_TYPE.FIX)
            {
                LoadCharacterAction(id);
                mListAddCharacterLocateParam.Add(new(id, place, group, false));
                continue;
            }
            // A main character without a house needs no roll, except as a WANDER placement.
            bool isSure = character.mIsMainCharacter && !hasHouse && type != LOCATE_PLACEMENT_TYPE.WANDER;
            if (!character.mIsMainCharacter && place.mBuilding_Level >= 1 && type == LOCATE_PLACEMENT_TYPE.SETTLE && !hasHouse) continue;
            // The roll runs from 1 to 100, so a probability of 0 never passes and 100 always does.
            if (isSure || Chance.Int(1, 101) <= place.mProbability) AddListPlansCharacter(id, place, group, hasHouse);
        }
    }

    /// <summary>The entry of a character's places; none for one that the tables no longer have.</summary>
    static SCharacterLocate? PlaceOf(PlayerCharacterLocateParameter located) => located.mLocateNo >= 0
        && mCharacterLocateStructDic?.GetValueOrDefault(CCharacterData.GetData(located.mCharacterId).mLocateId) is { } places && places.m_data.TryGetValue(located.mLocateNo, out var place) ? place : null;

    static bool HasHouse(CCharacterSpeciesEnum.CHARACTER_SPECIES species, List<PlayerTownBuildingParameter> houses) => houses.Exists(house => house.mCharacterSpeciesId == (int)species);

    string SetAnchorRandomValue()
    {
        // With both thickets closed, groups 0, 2, 3, 6, 7 and 8 remain, so there is always one to
        // draw. Group 3 gives a name ending in 003.
        var groups = Enumerable.Range(0, RandomGroups).Where(group => group != WorkshopGroup && (group != RightGroup || mIsOpenRightTree) && (group != LeftGroup || mIsOpenLeftTree)).ToArray();
        return $"{GroupName}{groups[Chance.Int(0, groups.Length)]:000}";
    }

    void AddListPlansCharacter(int id, SCharacterLocate place, string group, bool hasHouse)
    {
        var character = CCharacterData.GetData(id);
        // Merchants, WANDER placements, the three species named here and main characters without a
        // house take up no villager room.
        bool isVillager = place.mMoveType != CHARACTER_MOVE_TYPE.MERCHANT && place.mPlacementType != LOCATE_PLACEMENT_TYPE.WANDER
            && character.mCharacterSpecies is not (DWARF or GNOME or TONTTU) && (hasHouse || !character.mIsMainCharacter);
        // A quest gives 5, or 3 with a house. Without a quest, a house gives 0, a SETTLE placement
        // 2, a main character or a TONTTU 4 and the rest 0. Nobody gets 1.
        int priority =
            CheckQuestAchieved(id) || CheckQuestEnable(id) ? hasHouse ? 3 : 5 :
            hasHouse ? 0 :
            place.mPlacementType == LOCATE_PLACEMENT_TYPE.SETTLE ? 2 :
            character.mIsMainCharacter || character.mCharacterSpecies == TONTTU ? 4 : 0;
        // Only priority 2 counts as settling. A SETTLE placement with a quest and no house gets 5,
        // and so stays outside SETTLE_MAX and comes without the settle mark.
        mListAddPlansCharacter.Add(new(priority, isVillager, priority == 2, id, place, group));
    }

    void DecidePlansCharacter() { for (int priority = 5; priority >= 0; priority--) SetPriorityCharacter(priority); }

    void SetPriorityCharacter(int priority)
    {
        var candidates = mListAddPlansCharacter.FindAll(candidate => candidate.mPriority == priority);
        // Shuffles in place from the end, so within one priority chance decides who gets the last
        // room.
        for (int n = candidates.Count; n > 1; n--)
        {
            int k = Chance.Int(0, n);
            (candidates[k], candidates[n - 1]) = (candidates[n - 1], candidates[k]);
        }
        foreach (var candidate in candidates)
        {
            // A full town ends the turn of this priority. The lower ones still run, and those who
            // don't count as villagers can come in there.
            if (candidate.mIsAddVillagerNum && mVillagerCount++ >= mVillagerMax) { mVillagerCount--; return; }
            // With SETTLE_MAX at 2, a third settler is passed over and the loop goes on.
            if (candidate.mIsAddSettleVillagerNum && mSetteleCount++ >= SETTLE_MAX) { mSetteleCount--; continue; }
            mListAddCharacterLocateParam.Add(new(candidate.mCharacterId, candidate.mLocateData, candidate.mSetAnchor, candidate.mIsAddSettleVillagerNum));
            LoadCharacterAction(candidate.mCharacterId);
        }
    }

    // ---- as it was ----

    static void LoadPastCharacter() { foreach (int id in mCharacterSetAnchor.Keys) LoadCharacterAction(id); }

    /// <summary>Those with a place of their own who have come meanwhile.</summary>
    void LoadPastMerchantCharacter()
    {
        foreach (var located in mPlayerData.GetListLocateParam())
        {
            // Passes over those already recorded, and asks for a town area other than -1 and a
            // group name that isn't empty, so no random group is drawn here.
            if (mCharacterSetAnchor.ContainsKey(located.mCharacterId) || PlaceOf(located) is not { mBuilding_TownArea: not -1, mSetCharacterAnchor: { Length: > 0 } group } place) continue;
            LoadCharacterAction(located.mCharacterId);
            // Added without a roll and without a look at the villager limit.
            mListAddCharacterLocateParam.Add(new(located.mCharacterId, place, group, false));
        }
    }
}
