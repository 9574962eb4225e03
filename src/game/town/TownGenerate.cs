/*
 * Builds the town's ground, buildings and landmark, and keeps what depends on the story up to
 * date. LoadResource creates the placement and the building manager and requests the prefabs;
 * Initialize instantiates the ground first, because the lanes, signs, buildings and landmark are
 * all found on it or placed on it. SetupGround can be called again later to renew the lanes, and
 * UpdateSymbolSEVolume is meant for each step. Progress is read from the player's data when asked
 * for and isn't stored here.
 */
using System.Numerics;
using Mossbell.Engine;
using static Mossbell.Game.CEffectDefine.EFFECT_ENUM;
using static Mossbell.Game.CQuestEventDefine.QUEST_EVENT_ENUM;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

/// <summary>Builds the town: the ground and what grows on it, the houses, the landmark. Events play before it as well.</summary>
public sealed class TownGenerate
{
    public const string Ground = PATH_PREFAB_MYTOWN + "Ground";
    /// <summary>Nodes of the ground: what closes the outer lanes, the signs that the story turns, and the landmark's place.</summary>
    public const string LeftLane = "BuildingAnchor012", RightLane = "BuildingAnchor011", SymbolAnchor = "SimbolAnchor",
        FarmSign = "Signboard/obj_mytown_000001_008", MineSign = "Signboard/obj_mytown_000001_010";
    const string Background = PATH_PREFAB_MYTOWN + "Background", Screen = PATH_PREFAB_UI_MYTOWN + "UI_Screen_02";
    /// <summary>The landmark isn't heard from further away, squared.</summary>
    const float Earshot = 200;

    PlayerDataManager mPlayerDataManager = null!;
    LayoutObjectPlacement mLayoutObjectPlacement = null!;
    TownBuildingManager mBuildingManager = null!;
    Transform mParentTransform = null!, mGroundTransform = null!;
    /// <summary>
    /// Null if the ground has no such node; the landmark is then silently left without sound
    /// control.
    /// </summary>
    Transform? mSymbolAnchor;
    /// <summary>
    /// Taken once from the ground in Initialize. Loudness is measured from this point, not from the
    /// landmark itself.
    /// </summary>
    Vector3 mParkCameraAnchorPosition;

    public LayoutObjectPlacement GetLayoutObjectPlacement() => mLayoutObjectPlacement;
    public TownBuildingManager GetTownBuildingManager() => mBuildingManager;
    public Transform GetGroundTransform() => mGroundTransform;

    public void LoadResource(Transform parent)
    {
        mParentTransform = parent;
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        foreach (var effect in (CEffectDefine.EFFECT_ENUM[])[MYTOWN, MYTOWN_SUB, FURNITURE_SMALL, FURNITURE_MEDIUM, FURNITURE_LARGE]) EffectResourceManager.Load(effect);
        foreach (var path in (string[])[Ground, Background, Screen, PATH_PREFAB_UI_MYTOWN + "UI_Custom_Button", LayoutObjectPlacement.PATH_PANEL_VALID, LayoutObjectPlacement.PATH_PANEL_INVALID]) ResourceLoader.Load(path);
        // The lane objects of all stages are loaded, not just the present one's, so SetupGround
        // can swap them later without waiting. A stage may have no object on a side, and its null
        // path is skipped.
        foreach (var stage in CTownProgressEnum.mTownProgressEnumStructDic?.Values ?? [])
            foreach (var path in (string?[])[stage.mLeftObjectPath, stage.mRightObjectPath]) if (path is not null) ResourceLoader.Load(path);

        // Created while loading rather than in Initialize, so the getters already have something
        // to return before the town is built.
        mLayoutObjectPlacement = new SceneObject("LayoutObjectPlacement", parent.Object).Add<LayoutObjectPlacement>();
        mLayoutObjectPlacement.SetFuncAndLoadLayoutResource(mPlayerDataManager.GetFurnitureLayoutTown, mPlayerDataManager.SetFurnitureLayoutTown);
        mBuildingManager = new();
        mBuildingManager.LoadResource();
    }

    /// <param name="network_request_local_time">The device's clock, in ticks.</param>
    public void Initialize(bool is_event, long network_request_local_time)
    {
        mGroundTransform = Make(Ground, mParentTransform.Object).Transform;
        Make(Background, mParentTransform.Object);
        EffectManager.Play(MYTOWN)?.SetParent(mGroundTransform.Object);
        Make(Screen, UIManager.GetMaskPanel(-1));
        // The park's anchor is a must: without it this line fails, and there would be no point
        // from which to measure the landmark's sound.
        mParkCameraAnchorPosition = MyTownCameraController.GetCameraAnchor(mGroundTransform, CTownData.TOWN_AREA.PARK)!.Position;
        mBuildingManager.Initialize(mGroundTransform, is_event, network_request_local_time);
        SetupSymbol();
        SetupGround();
        // The signs are instantiated in their closed look, so this has to be done at each visit
        // and not just when the quest is passed.
        if (mPlayerDataManager.HasPassed(OPEN_FARM)) TurnSignboard(FarmSign);
        if (mPlayerDataManager.HasPassed(OPEN_MINE)) TurnSignboard(MineSign);
        GiveFirstFurniture();
    }

    static SceneObject Make(string path, SceneObject? parent) => ResourceLoader.GetDataAsSceneObject(path)!.Instantiate(parent);

    // ---- what changes with the story ----

    /// <summary>What stands to the left and right of the middle lane.</summary>
    public void SetupGround()
    {
        var stage = CTownProgressEnum.GetData(GetTownProgressEnum());
        Replace(LeftLane, stage.mLeftObjectPath);
        Replace(RightLane, stage.mRightObjectPath);

        void Replace(string anchor, string? path)
        {
            // A ground without this anchor is left alone. Otherwise the old object goes before the
            // new one comes, so repeated calls don't pile objects up. If no object is found for
            // the path, the lane stays open.
            if (mGroundTransform.Object.Find(anchor) is not { } place) return;
            place.DestroyChildren();
            ResourceLoader.GetDataAsSceneObject(path)?.Instantiate(place);
        }
    }

    /// <summary>
    /// Yields one of two stages: TOWN_PROGRESS_01 until OGRE_DEAD has been passed, TOWN_PROGRESS_03
    /// from then on.
    /// </summary>
    public CTownProgressEnum.TOWN_PROGRESS GetTownProgressEnum() =>
        mPlayerDataManager.HasPassed(OGRE_DEAD) ? CTownProgressEnum.TOWN_PROGRESS.TOWN_PROGRESS_03 : CTownProgressEnum.TOWN_PROGRESS.TOWN_PROGRESS_01;

    /// <summary>The sign's picture has the closed look below the open one.</summary>
    void TurnSignboard(string path) => mGroundTransform.Object.Find(path)?.Get<MeshRenderer>()?.ShowPictureAt(new(0, 0.5f));

    /// <summary>Something stands there, and the story has opened it.</summary>
    public bool IsActivatedBuilding(int building_anchor_id)
    {
        // Checked first, because the lookup below needs a building at that anchor.
        if (!mPlayerDataManager.IsBuilding(building_anchor_id)) return false;
        int quest = CTownBuildingData.GetData(mPlayerDataManager.GetBuildingParam(building_anchor_id).mBuildingId).mTrigerQuestID;
        // A negative trigger quest means the building waits for nothing: -1 gives true at once,
        // while 12 gives true when quest 12 is QUEST_COMPLETE.
        return quest < 0 || mPlayerDataManager.GetQuestStatus(quest) == CQuestEnum.QUEST_STATUS.QUEST_COMPLETE;
    }

    /// <summary>A new home comes with its wallpaper and its floor.</summary>
    void GiveFirstFurniture()
    {
        // Runs at each visit and does nothing until the home stands and is activated.
        if (!IsActivatedBuilding(CTownData.GetData(CTownData.TOWN_AREA.HOME).mBuildingAnchorId)) return;
        foreach (int id in (ReadOnlySpan<int>)[101, 102])
        {
            // The picture book serves as the memory of what was given. If 101 is discovered and
            // 102 isn't, just 102 is added and placed, and a player who has since changed the room
            // keeps it that way.
            if (mPlayerDataManager.IsDiscovered(CPictureBookData.PICTURE_BOOK.FURNITURE, id)) continue;
            mPlayerDataManager.AddLayoutObject(id, 0, 1);
            mPlayerDataManager.PlaceLayoutObject(id, 0, 1);
        }
    }

    // ---- the landmark ----

    void SetupSymbol()
    {
        mLayoutObjectPlacement.Initialize();
        mSymbolAnchor = mGroundTransform.Object.Find(SymbolAnchor)?.Transform;
        // The anchor must be known to the placement before InstantiateLayoutAll puts the saved
        // objects into the town.
        mLayoutObjectPlacement.mTownSymbolAnchor = mSymbolAnchor;
        mLayoutObjectPlacement.InstantiateLayoutAll(true, null);
        // Silent at first; UpdateSymbolSEVolume sets the real volume once the town is running.
        SetSymbolVolume(0);
    }

    /// <summary>It is heard near the green.</summary>
    public void UpdateSymbolSEVolume()
    {
        // Volume falls with the squared distance: 0 gives 1, a distance of 10 gives 1 - 100 / 200
        // = 0.5, and from about 14.1 on the cap of 1 makes it 0. Comparing squares saves the root.
        // Without a main camera the last volume stays.
        if (Camera.Main is { } camera) SetSymbolVolume(1 - MathF.Min(Vector3.DistanceSquared(mParkCameraAnchorPosition, camera.Transform.Position) / Earshot, 1));
    }

    void SetSymbolVolume(float volume)
    {
        // The first child of the anchor is taken as the landmark. With no anchor or no child the
        // pattern fails and nothing happens, which is the normal case before a symbol is placed.
        if (mSymbolAnchor is { Object.Children: [var symbol, ..] }) mLayoutObjectPlacement.ChangeSEVolume(symbol.Id, volume);
    }
}
