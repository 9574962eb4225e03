/*
 * Turns a tap on the town into a scene change, an open shop or a talk. ProcessNormal runs while
 * the state is NORMAL, finds the object under the finger and passes its collider to
 * TouchTownObject, which chooses by species. Shops go through Enter, which leaves the town in
 * WAITING_UI until the shop's close callback resumes it. People go through TouchCharacter to the
 * TALKING state, where ProcessTalking waits for the end of the talk. Arriving at a shop's area
 * takes the same path as a tap, through CheckOpenUI.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Mossbell.Game.CTownBuildingCategoryData;
using static Mossbell.Game.DefineSanctuary;
using static Mossbell.Game.DefineScene;
using static Mossbell.Game.TownObjectData;

namespace Mossbell.Game;

// Houses, shops and people answer a tap.
public sealed partial class MyTownManager
{
    const float MusicFade = 1;

    /// <summary>
    /// Tag of the object last hit by a push, emptied once a tap has been answered. It lets
    /// ProcessNormal compare where a touch began with where it ended.
    /// </summary>
    string mPushObjectTag = "";
    Collider? mSelectedNPCCollider;

    void ProcessNormal()
    {
        if (InputManager.GetTouchInfo(0).mState == InputManager.TOUCH_STATE.PUSH && TouchFunctions.GetTouchedRaycastHit(out var pushed)) mPushObjectTag = pushed.Object!.Tag;
        if (InputManager.IsClick(0))
        {
            if (!TouchFunctions.GetTouchedRaycastHit(out var hit)) return;
            // Both ends of the touch must lie on a town object. A drag that starts on an object
            // with another tag and ends on a house opens nothing.
            if (mPushObjectTag == TownObjectData.Tag && hit.Object!.Tag == TownObjectData.Tag)
            {
                mPushObjectTag = "";
                TouchTownObject(hit.Collider);
            }
        }
        CheckChangeTown();
    }

    void TouchTownObject(Collider collider)
    {
        // A collider without TownObjectData has nothing to say what it is, so the tap is dropped.
        // Species without a case below are ignored in the same way.
        if (collider.Object.Get<TownObjectData>() is not { } data) return;
        switch (data.mObjectSpecies)
        {
            case OBJECT_SPECIES.MYHOME: EnterHome(); break;
            case OBJECT_SPECIES.NPC: TouchCharacter(collider); break;
            case OBJECT_SPECIES.BUILDING:
                SoundManager.PlaySE(COMMON_SE_DOOR_OPEN);
                // The villager scene isn't told which house was tapped, so the anchor id goes into
                // the player's data before the change.
                mPlayerDataManager.SetDestBuildingAnchorId(data.mBuildingAnchorId);
                SceneStateManager.ChangeScene(SCENE.VILLAGER);
                break;
            case OBJECT_SPECIES.CARPENTER: EnterCarpenter(); break;
            case OBJECT_SPECIES.FURNITURE: EnterFurnitureShop(); break;
            case OBJECT_SPECIES.SHOP: EnterItemShop(); break;
            case OBJECT_SPECIES.LOTTERY: EnterLottery(); break;
            case OBJECT_SPECIES.PAINT: EnterPaintShop(); break;
            case OBJECT_SPECIES.HOKORA: EnterSanctuary(SANCTUARY_DISTRICT.HOKORA, COMMON_SE_SHRINE); break;
            case OBJECT_SPECIES.MINE: EnterSanctuary(SANCTUARY_DISTRICT.MINE, COMMON_SE_HEX_CLEAR_01); break;
            case OBJECT_SPECIES.FARM: EnterSanctuary(SANCTUARY_DISTRICT.FARM, COMMON_SE_HEX_CLEAR_01); break;
            case OBJECT_SPECIES.GATE:
                SoundManager.PlaySE(COMMON_SE_HEX_CLEAR_01);
                SceneStateManager.ChangeScene(SCENE.WORLD);
                break;
            // TouchConstruction gets EnterHome as a callback, so the building manager decides
            // whether and when the home is entered.
            case OBJECT_SPECIES.CONSTRUCTION: mBuildingManager.TouchConstruction(data.mBuildingAnchorId, collider.Object, EnterHome); break;
        }
    }

    void EnterHome()
    {
        SoundManager.PlaySE(COMMON_SE_DOOR_OPEN);
        // A true result means an event has taken over, and the scene must not change under it.
        // Enter, by contrast, opens the shop whatever the check returns.
        if (!EventOccurrenceManager.CheckBuildingOpenEvent(BUILDING_CATEGORY.MYHOME, SceneStateManager.GetSceneLevel())) SceneStateManager.ChangeScene(SCENE.MYHOME);
    }

    void EnterSanctuary(SANCTUARY_DISTRICT district, CCommonSoundDefine.COMMON_SOUND_ENUM sound)
    {
        SoundManager.PlaySE(sound);
        // As with the houses, the destination is written before the scene changes. The one scene
        // SANCTUARY serves HOKORA, MINE and FARM, and the district tells them apart.
        mPlayerDataManager.SetMoveSanctuary(district);
        SceneStateManager.ChangeScene(SCENE.SANCTUARY);
    }

    // ---- shops ----

    /// <summary>Who arrives at a shop is inside at once.</summary>
    void CheckOpenUI(CTownData.TOWN_AREA area)
    {
        // Areas that aren't shops, such as HOME and PARK, match no case, and the player starts out
        // in the open town.
        switch (area)
        {
            case CTownData.TOWN_AREA.CARPENTER: EnterCarpenter(); break;
            case CTownData.TOWN_AREA.FURNITURE: EnterFurnitureShop(); break;
            case CTownData.TOWN_AREA.ITEM: EnterItemShop(); break;
            case CTownData.TOWN_AREA.LOTTERY: EnterLottery(); break;
            case CTownData.TOWN_AREA.COLOR: EnterPaintShop(); break;
        }
    }

    void EnterCarpenter()
    {
        Enter(BUILDING_CATEGORY.CARPENTER, () => mCarpenterWindowManager.SetShopFrontTop(true, true));
        SoundManager.PlaySE(COMMON_SE_DOOR_OPEN);
    }

    void EnterFurnitureShop()
    {
        // Copied on each entry, before the shop front opens, since the building's level may have
        // changed since the last visit.
        mFurnitureShopWindowManager.mCraftLevel = mBuildingManager.GetGnomeBuildingLevel();
        Enter(BUILDING_CATEGORY.FURNITURE, () => mFurnitureShopWindowManager.SetShopFrontTop(true));
        SoundManager.PlaySE(COMMON_SE_DOOR_OPEN);
    }

    void EnterItemShop() => Enter(BUILDING_CATEGORY.SHOP, () => mItemShopWindowManager.SetShopFrontTop(true));
    void EnterLottery() => Enter(BUILDING_CATEGORY.LOTTERY, () => mLotteryShopWindowManager.SetShopFront(true));
    void EnterPaintShop() => Enter(BUILDING_CATEGORY.PAINT, () => mFurnitureColorChangeWindowManager.SetShopFront(true));

    /// <summary>
    /// The common way into a shop: the open event is checked, the window opens, the town waits and
    /// the music changes. SetWaittingUI needs cameras and buttons, so on arrival this can't run
    /// before InitializeCameras and InitializeHud.
    /// </summary>
    void Enter(BUILDING_CATEGORY shop, Action open)
    {
        EventOccurrenceManager.CheckBuildingOpenEvent(shop, SceneStateManager.GetSceneLevel());
        open();
        SetWaittingUI();
        // Paint is mixed to the carpenter's tune.
        SoundManager.PlayBGM_CrossFade(CTownBuildingCategoryData.GetData(shop == BUILDING_CATEGORY.PAINT ? BUILDING_CATEGORY.CARPENTER : shop).mSoundBgmResourceId, MusicFade);
    }

    // ---- people ----

    void TouchCharacter(Collider collider)
    {
        if (collider.Object.Get<TownCharacterController>() is not { } character) return;
        character.ReleaseEmotion();
        // Kept in a field because ChangeStateTouchNPC passes it on to the talk manager.
        mSelectedNPCCollider = collider;
        mEventCameracontroller.SetInitializeGroungPos();
        // A story talk goes before small talk. When one is found the method ends here, without
        // hiding the HUD or entering TALKING itself.
        if (EventOccurrenceManager.CheckTalkEvent(character.mCharacterId)) return;
        mCharacterManager.StopCharacterEmotion();
        ChangeStateTouchNPC(character);
    }

    void ChangeStateTouchNPC(TownCharacterController character)
    {
        SetEnableAlwaysUI(false);
        // The collider is handed over before SetStateLoading starts the talk, so the talk begins
        // with the right person.
        mCommonTalkEventManager.mSelectedCollider = mSelectedNPCCollider;
        mCommonTalkEventManager.SetStateLoading(character.GetIsLovelityLevelUp() ? CommonTalkEventManager.EVENT_TYPE.LOVELITY_LEVELUP : CommonTalkEventManager.EVENT_TYPE.COMMON_TALK);
        mStateManager.SetNextState(MYTOWN_STATE.TALKING);
    }

    void ProcessTalking()
    {
        // Polled at each step of TALKING. Execute updates the state before the talk manager, so a
        // talk that ends in that update is noticed one step later. The lines below undo what
        // TouchCharacter and ChangeStateTouchNPC did: state and camera, then the HUD, then the
        // people's emotions.
        if (mCommonTalkEventManager.mIsUpdate) return;
        Resumption();
        SetEnableAlwaysUI(true);
        mCharacterManager.ReStartCharacterEmotion();
    }
}
