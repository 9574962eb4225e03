/*
 * Keeps track of the area of the town the player is in and moves them between areas. While they
 * walk, CheckChangeTown takes the area whose anchor is nearest to the camera. A choice on the map
 * goes through ChangeTownInUI, which either leaves the scene or starts a fade; ProcessFadeOut then
 * makes the move in the dark and ProcessFadeIn gives control back. Both ways end in ChangeTown,
 * which sets mTownData.
 */
using System.Numerics;
using Mossbell.Engine;
using static Mossbell.Game.CTownData;
using static Mossbell.Game.DefineUI.UI_CALL_DEFINITION;

namespace Mossbell.Game;

// The areas of the town. The camera's place decides where the player is; the map takes them elsewhere behind a fade.
public sealed partial class MyTownManager
{
    STownData mTownData;
    /// <summary>
    /// Set when a fade begins and read when the screen is dark; it means nothing outside a fade.
    /// </summary>
    TOWN_AREA mNextTownId;
    /// <summary>Areas that share an anchor count as the first of them.</summary>
    readonly List<(Transform Anchor, TOWN_AREA Area)> mDictionaryCameraAnchor = [];

    void SetupDictionaryCameraAnchor()
    {
        // Areas of other categories and areas without an anchor are left out, so walking can't
        // lead into them.
        foreach (var area in mTownDataStructDic!.Values)
            if (area.mTownCategory == CTownCategoryData.TOWN_CATEGORY.MYTOWN && MyTownCameraController.GetCameraAnchor(mGroundTransform, area.mTOWN_AREA) is { } anchor && !mDictionaryCameraAnchor.Exists(known => known.Anchor == anchor))
                mDictionaryCameraAnchor.Add((anchor, area.mTOWN_AREA));
    }

    void SetCameraPos(TOWN_AREA area)
    {
        if (MyTownCameraController.GetCameraAnchor(mGroundTransform, area) is not { } anchor) return;
        mMainCamera.Transform.Position = anchor.Position;
        mMainCamera.Transform.Rotation = anchor.Rotation;
    }

    void CheckChangeTown()
    {
        // Starts from the current area, so nothing changes when there are no anchors.
        var (area, best) = (mTownData.mTOWN_AREA, float.MaxValue);
        foreach (var (anchor, candidate) in mDictionaryCameraAnchor)
        {
            float distance = Vector3.DistanceSquared(anchor.Position, mMainCamera.Transform.Position);
            // Squared distances are enough to compare. At equal distance the later entry wins.
            if (distance <= best) (area, best) = (candidate, distance);
        }
        if (area != mTownData.mTOWN_AREA) ChangeTown(area);
    }

    /// <summary>The camera stays where it is.</summary>
    void ChangeTown(TOWN_AREA next)
    {
        // The landmark button belongs to the park alone. The area being left is read from
        // mTownData, so this has to come before mTownData is replaced.
        if (mPlayerDataManager.IsHaveSymbol())
        {
            if (next == TOWN_AREA.PARK) ShowSymbolButton(true, false);
            if (mTownData.mTOWN_AREA == TOWN_AREA.PARK) ShowSymbolButton(false, false);
        }
        mTownData = CTownData.GetData(next);
    }

    /// <summary>The player has chosen a place on the map.</summary>
    public void ChangeTownInUI(DefineScene.SCENE next_scene, int next_town_id, int villager_anchor_id, DefineSanctuary.SANCTUARY_DISTRICT next_sanctuary)
    {
        switch (next_scene)
        {
            case DefineScene.SCENE.VILLAGER: mPlayerDataManager.SetDestBuildingAnchorId(villager_anchor_id); break;
            case DefineScene.SCENE.SANCTUARY: mPlayerDataManager.SetMoveSanctuary(next_sanctuary); break;
            // Within the same category the scene stays and only the camera moves, hence the return
            // before ChangeScene. A town of another category is noted as the destination and the
            // scene is loaded anew.
            case DefineScene.SCENE.MYTOWN when CTownData.GetData(next_town_id).mTownCategory == mTownData.mTownCategory:
                mNextTownId = (TOWN_AREA)next_town_id;
                SetMenuEnable(false);
                FadeSystem.FadeOutStart();
                mStateManager.SetNextState(MYTOWN_STATE.DURING_FADEOUT);
                return;
            case DefineScene.SCENE.MYTOWN: mPlayerDataManager.SetDestTownId(next_town_id); break;
        }
        SceneStateManager.ChangeScene(next_scene);
    }

    void ProcessFadeOut()
    {
        if (!FadeSystem.IsFadeEnd()) return;
        UIManager.Close(TOWN_MAP);
        UIManager.Close(CARPENTER_HOME);
        // The camera has to move along with the area, because CheckChangeTown judges by its
        // position and would otherwise switch back.
        SetCameraPos(mNextTownId);
        CheckOpenUI(mNextTownId);
        ChangeTown(mNextTownId);
        FadeSystem.FadeInStart();
        mStateManager.SetNextState(MYTOWN_STATE.DURING_FADEIN);
    }

    void ProcessFadeIn()
    {
        if (!FadeSystem.IsFadeEnd()) return;
        SetMenuEnable(true);
        // A window may have been opened during the dark; then the town waits for it instead of
        // resuming.
        if (UIManager.IsClosedAll()) Resumption();
        else mStateManager.SetNextState(MYTOWN_STATE.WAITING_UI);
    }
}
