/*
 * Puts people on the numbered places of their groups and sets up their controllers. AddCharacter
 * makes a record for a newcomer or takes over the one from a house, while SetPastCharacter works
 * from the records kept between scenes. Both claim a place with TryTakePlace and build the
 * character with Place, which enters it in mDictionaryCharacterObject. AddVillagerList reads that
 * dictionary, so it has to run after the placing.
 */
using System.Numerics;
using Mossbell.Engine;
using static Mossbell.Game.CCharacterLocate;
using static Mossbell.Game.CCharacterLocateMoveTypeEnum;
using static Mossbell.Game.CCharacterTypeEnum.CHARACTER_TYPE;

namespace Mossbell.Game;

// Everybody takes the next free place of their group.
public sealed partial class TownCharacterManager
{
    void SetupCharacter()
    {
        // Places are given in order of arrival, so these people come before the dwarfs where both
        // share a group.
        SetPastMerchantCharacter();
        SetupWorkingDwarf();
    }

    void SetPastMerchantCharacter()
    {
        // When the player returns, SetPastCharacter has run before this, and AddCharacter passes
        // over those it already placed.
        foreach (var added in mListAddCharacterLocateParam) AddCharacter(added.mCharacterId, added.mLocateData, added.mSetAnchor, added.mLocateData.mMoveType, added.mIsSettle);
    }

    void AddCharacter(int id, SCharacterLocate place, string group, CHARACTER_MOVE_TYPE move_type, bool is_settle)
    {
        // The check for the id comes first because TryTakePlace uses up a place when it succeeds.
        // Somebody already present, or without a free place, is left out silently.
        if (mDictionaryCharacterObject.ContainsKey(id) || !TryTakePlace(group, id, out var node, out int number)) return;
        // Who was last seen in a house comes out as they were.
        if (mCharacterHouseSet.Remove(id, out var info)) info.mAnchorName ??= group;
        else info = new()
        {
            mAnchorName = group,
            mBuildingAnchorId = -1,
            mMoveType = move_type,
            mInitRotate = place.mInitRotate == -1 ? 0 : place.mInitRotate,
            mMoveSpeed = place.mMoveSpeed,
            mMoveAdjancentProbability = place.mMoveAdjacentProbability,
            mLookShopProbability = place.mLookShopProbability,
            mTalkProbability = place.mTalkProbability,
            mIsSettle = is_settle,
            mIsTrouble = CheckQuestEnable(id),
            mIsAchieve = CheckQuestAchieved(id),
            mIsRequest = CheckRequest(id),
            mLocateFloor = -1,
        };
        var character = Place(id, info, node, number, CheckIsLovelityLevelUp(id));
        character.SetIsLookShop(mIsLookShop);
        character.SetIsLookLottery(mIsLookLottery);
        character.SetIsLookPaint(mIsLookPaint);
        // The dictionary is static, so SetPastCharacter can put them back in the same group when
        // the player returns.
        mCharacterSetAnchor[id] = info;
    }

    void SetPastCharacter()
    {
        foreach (var group in mDictionaryAnchor.Keys)
            foreach (var (id, record) in mCharacterSetAnchor)
            {
                // TryTakePlace stands last so that a place is counted only for somebody who
                // belongs to this group and still has a location.
                if (record.mAnchorName != group || mPlayerData.GetLocateParam(id).mLocateNo == -1 || !TryTakePlace(group, id, out var node, out int number)) continue;
                // A struct is copied here: the fresh marks below reach the controller, but the
                // stored record keeps its old ones.
                var info = record;
                info.mIsTrouble = CheckQuestEnable(id);
                info.mIsAchieve = CheckQuestAchieved(id);
                // Whoever was given what they asked for stays quiet as long as this record lives,
                // whatever CheckRequest would say.
                info.mIsRequest = !record.mIsRequestComplete && CheckRequest(id);
                Place(id, info, node, number, CheckIsLovelityLevelUp(id));
            }
    }

    /// <summary>False when the town has no such group, when it is full, or when the character's model isn't there.</summary>
    bool TryTakePlace(string group, int character_id, out Transform node, out int number)
    {
        // Callers may use the node only after a true result.
        node = null!;
        if (!mAnchorCharacterNum.TryGetValue(group, out number)) return false;
        // The counter is the name of the next place: 7 looks for the child "007". A group with 000
        // to 002 is full for the fourth person, because "003" isn't found. A missing model uses up
        // no place.
        if (mDictionaryAnchor[group].Object.Find($"{number:000}") is not { } place || ResourceLoader.ResourceLoaderCharacter.GetCharacterModel(character_id) is null) return false;
        node = place.Transform;
        mAnchorCharacterNum[group]++;
        return true;
    }

    /// <summary>
    /// Expects a place from TryTakePlace, which has also made sure that the model exists. The
    /// number counts within one group, so two groups can both have a "CharacterAvatar0"; find
    /// people by their id instead.
    /// </summary>
    TownCharacterController Place(int id, SetCharacterInfo info, Transform node, int number, bool is_lovelity_level_up)
    {
        var character = ResourceLoader.ResourceLoaderCharacter.InstantiateCharacterModel(id)!;
        character.SetParent(mTransformGround.Object, keepWorld: false);
        character.Name = $"CharacterAvatar{number}";
        character.Transform.SetRotationByEulerAngle(0, info.mInitRotate, 0);
        var actor = character.GetOrAdd<EventCharacterController>();
        actor.Initialize(id, this);
        // The event actor rests while the town controller leads the character; SetActiveCharacter
        // and ResetEventWaitCharacter put it back to this state.
        actor.mIsUpdate = false;

        var controller = character.GetOrAdd<TownCharacterController>();
        controller.Initialize(id);
        controller.SetProbability(info.mMoveAdjancentProbability, info.mLookShopProbability, info.mTalkProbability);
        // The group is known here: AddCharacter fills it in, and SetPastCharacter has compared it
        // with an existing group.
        controller.SetDictionary(info.mAnchorName!, mDictionaryAnchor);
        controller.SetIsLovelityLevelUp(is_lovelity_level_up);
        controller.SetIsSettle(info.mIsSettle);
        controller.SetIsTrouble(info.mIsTrouble);
        controller.SetIsAchieve(info.mIsAchieve);
        controller.SetIsRequest(info.mIsRequest);
        controller.SetResidentEmotion();
        controller.SetIsOpenLeftTree(mIsOpenLeftTree);
        controller.SetIsOpenRightTree(mIsOpenRightTree);
        controller.SetDecideLiveHomeDelegate(DecideLiveHome);
        // The controller gets the checks as well as their results, so it can ask again while the
        // town is open.
        controller.SetCheckRequestDelegate(() => CheckRequest(id));
        controller.SetRequestCompleteDelegate(CompleteRequest);
        controller.SetCheckQuestEnable(CheckQuestEnable);
        controller.SetCheckQuestAchieved(CheckQuestAchieved);
        controller.SetCheckLovelityUp(CheckIsLovelityLevelUp);
        controller.SetTransform(node);
        controller.SetMoveType(info.mMoveType);
        controller.SetMoveSpeed(info.mMoveSpeed);

        TownObjectData.Put(character, TownObjectData.OBJECT_SPECIES.NPC, -1);
        // From here on Everybody and GetAnchorObject find the character, and both controllers must
        // already be attached, since callers take them without a null check.
        mDictionaryCharacterObject[id] = character;
        if (info.mMoveType == CHARACTER_MOVE_TYPE.MERCHANT) mListMerchant.Add(character);
        PutShadow(character, CCharacterData.GetData(id).mCharacterDiameter);
        return controller;
    }

    void PutShadow(SceneObject character, float diameter)
    {
        // A model without this node simply has no shadow.
        if (mShadow is null || character.Find("Reference/Shadow_loc") is not { } place) return;
        var shadow = mShadow.Instantiate(place);
        shadow.Name = "Shadow";
        shadow.Transform.LocalPosition = new(0, 0.01f, 0);
        shadow.Transform.LocalScale = new Vector3(diameter);
    }

    /// <summary>The lists of the game learn who is there, and affection begins with those who have a house or a story.</summary>
    void AddVillagerList()
    {
        var houses = mPlayerData.GetListBuildingParam();
        foreach (int id in mDictionaryCharacterObject.Keys)
        {
            // Everyone present is listed, even those who are passed over below because they have
            // no place in the data.
            mPlayerData.AddListTownVillager(id);
            if (PlaceOf(mPlayerData.GetLocateParam(id)) is not { } place) continue;
            var character = CCharacterData.GetData(id);
            // Settlers need a house for their species; the others wait only for a quest that may
            // hold them back.
            bool isReady = place.mPlacementType == CCharacterLocatePlacementTypeEnum.LOCATE_PLACEMENT_TYPE.SETTLE ? HasHouse(character.mCharacterSpecies, houses) : IsLoveReleased(id);
            // Characters of any other type get no affection here. The second argument is true for
            // TAKE_FIELD_LOVE alone.
            if (isReady && character.mCharacterType is TAKE_FIELD_LOVE or NOT_TAKE_LOVE) mPlayerData.AddLoveParam(id, character.mCharacterType == TAKE_FIELD_LOVE);
        }
    }

    /// <summary>Some open up only with a quest.</summary>
    bool IsLoveReleased(int character_id)
    {
        // One disabled quest that names the character is enough to hold them back. With no such
        // quest, or no quest table, they are free.
        foreach (var (id, quest) in CQuestData.mQuestDataStructDic ?? [])
            if (quest.mLoveReleaseCharaId == character_id && mPlayerData.GetQuestStatus(id) == CQuestEnum.QUEST_STATUS.QUEST_DISABLE) return false;
        return true;
    }
}
