/*
 * Puts models on the town's sites and marks the parts of them that answer a tap. SetupTownBuilding
 * fills a site from the player's state when the town appears. Later, SetBuilding queues the
 * resources of a change and switches to WAITING_LOAD, and ProcessWaitingLoad swaps the models once
 * loading has ended. Both ways go through PlaceBuilding and PlaceSignboard, which instantiate
 * below a named node of the ground and pass the result to SetupBuildingObject. The placing
 * therefore needs the ground that Initialize sets.
 */
using Mossbell.Engine;
using static Mossbell.Game.CQuestEventDefine.QUEST_EVENT_ENUM;
using static Mossbell.Game.CTownBuildingCategoryData;
using static Mossbell.Game.TownObjectData;

namespace Mossbell.Game;

// What stands on a site, and what of it answers a tap.
public sealed partial class TownBuildingManager
{
    /// <summary>The light of the shrine, which burns once the shrine is open.</summary>
    const string ShrineLight = "obj_mytown_000001_005";

    /// <param name="IsWhole">The building's own object is touched, not each of its meshes.</param>
    /// <param name="NeedsCollider">The template brings none of its own.</param>
    readonly record struct Touching(OBJECT_SPECIES Species, bool IsWhole, bool NeedsCollider);

    /// <summary>
    /// A category without a line of its own takes the last case: a VILLAGER house gets the species
    /// BUILDING on each of its meshes, and each mesh gets a collider.
    /// </summary>
    static Touching TouchingOf(BUILDING_CATEGORY category) => category switch
    {
        BUILDING_CATEGORY.MYHOME => new(OBJECT_SPECIES.MYHOME, false, true),
        BUILDING_CATEGORY.CARPENTER => new(OBJECT_SPECIES.CARPENTER, false, false),
        BUILDING_CATEGORY.FURNITURE => new(OBJECT_SPECIES.FURNITURE, false, false),
        BUILDING_CATEGORY.SHOP => new(OBJECT_SPECIES.SHOP, false, false),
        BUILDING_CATEGORY.RACE => new(OBJECT_SPECIES.RACE, false, true),
        BUILDING_CATEGORY.BOARD => new(OBJECT_SPECIES.BOARD, true, true),
        BUILDING_CATEGORY.HOKORA => new(OBJECT_SPECIES.HOKORA, false, true),
        BUILDING_CATEGORY.MINE => new(OBJECT_SPECIES.MINE, true, true),
        BUILDING_CATEGORY.FARM => new(OBJECT_SPECIES.FARM, true, true),
        BUILDING_CATEGORY.GATE => new(OBJECT_SPECIES.GATE, true, true),
        BUILDING_CATEGORY.LOTTERY => new(OBJECT_SPECIES.LOTTERY, false, false),
        BUILDING_CATEGORY.PAINT => new(OBJECT_SPECIES.PAINT, false, false),
        BUILDING_CATEGORY.POST => new(OBJECT_SPECIES.POST, false, true),
        _ => new(OBJECT_SPECIES.BUILDING, false, true),
    };

    // ---- when the town appears ----

    void SetupTownBuilding(int anchor_id)
    {
        // A site without a resource row yields nodes without names; FindNode answers null for them
        // and the site is left out.
        var nodes = NodesOf(anchor_id);
        if (FindNode(nodes.mBuildingAnchorName) is not { } node) return;
        node.DestroyChildren();
        var site = mPlayerDataManager.GetBuildingParam(anchor_id);
        if (!site.IsBuilding)
        {
            // A lot that the player has cleared stays bare, because its node was emptied above.
            if (!site.mIsReclaim) PlaceMask(nodes, node);
        }
        else if (!site.mIsBuild) PlaceStored(anchor_id, site, nodes, node);
        else if (site.mTimeEnd > ServerInfoManager.Instance.last_server_utime) SetupConstruction(anchor_id, node, site.mTimeEnd);
        else SetupCompleteConstruction(anchor_id, node);
    }

    /// <summary>
    /// Needs the mask's resource to be loaded, which LoadResource queues; a site without a mask
    /// path simply stays empty.
    /// </summary>
    static void PlaceMask(CTownBuildingAnchorResourceData.STownBuildingAnchorResourceData nodes, SceneObject node)
    {
        if (!string.IsNullOrEmpty(nodes.mBuildingAnchorMaskResourcePath)) ResourceLoader.GetDataAsSceneObject(nodes.mBuildingAnchorMaskResourcePath)?.Instantiate(node);
    }

    /// <summary>
    /// A building held back by an unfinished quest leaves its site bare: the node is already empty,
    /// and no mask is put in its place. A negative quest number means that no quest is asked for.
    /// </summary>
    void PlaceStored(int anchor_id, PlayerTownBuildingParameter site, CTownBuildingAnchorResourceData.STownBuildingAnchorResourceData nodes, SceneObject node)
    {
        var building = CTownBuildingData.GetData(site.mBuildingId);
        if (building.mTrigerQuestID >= 0 && !IsComplete(building.mTrigerQuestID)) return;
        if (building.mBuildingCategory == BUILDING_CATEGORY.MINE && !mPlayerDataManager.HasPassed(OPEN_MINE)) return;
        if (building.mBuildingCategory == BUILDING_CATEGORY.FARM && !mPlayerDataManager.HasPassed(OPEN_FARM)) return;
        PlaceBuilding(anchor_id, building, node);
        PlaceSignboard(anchor_id, building.mBuildingCategory, nodes, site.mCharacterSpeciesId);
    }

    /// <summary>
    /// The category travels along with the model because it decides how the model is touched.
    /// </summary>
    void PlaceBuilding(int anchor_id, CTownBuildingData.STownBuildingData building, SceneObject node)
    {
        var path = CTownBuildingResourceData.GetData(building.mResourceId).mResourcePath;
        if (!string.IsNullOrEmpty(path) && ResourceLoader.GetDataAsSceneObject(path) is { } template) SetupBuildingObject(template.Instantiate(node), building.mBuildingCategory, anchor_id);
    }

    /// <summary>
    /// The old board goes before the new one is looked up, so a species of -1, which has no path,
    /// just takes the board away. The new board gets the category and site of its building, so a
    /// tap on it counts as one on the building.
    /// </summary>
    void PlaceSignboard(int anchor_id, BUILDING_CATEGORY category, CTownBuildingAnchorResourceData.STownBuildingAnchorResourceData nodes, int species)
    {
        if (FindNode(nodes.mSignboardAnchorName) is not { } node) return;
        node.DestroyChildren();
        var path = SignboardOf(species);
        if (!string.IsNullOrEmpty(path) && ResourceLoader.GetLoadState(path) == ResourceLoader.REGIST_STATE.COMPLETE)
            SetupBuildingObject(ResourceLoader.GetDataAsSceneObject(path)!.Instantiate(node), category, anchor_id);
    }

    // ---- what answers a tap ----

    void SetupBuildingObject(SceneObject building, BUILDING_CATEGORY category, int anchor_id)
    {
        // Returning here leaves the closed shrine without tag or collider, not only without light.
        if (category == BUILDING_CATEGORY.HOKORA && !mPlayerDataManager.HasPassed(OPEN_HOKORA))
        {
            building.Find(ShrineLight)?.SetActive(false);
            return;
        }
        // In any other scene the models are mere scenery: no tags, no added colliders, no report
        // of the carpenter's level and no balloon.
        if (SceneStateManager.GetSceneLevel() != DefineScene.SCENE.MYTOWN) return;
        Put(building, anchor_id, TouchingOf(category));
        if (category == BUILDING_CATEGORY.CARPENTER) mNotifyCarpenterLevelDelegate?.Invoke(GetBuildingLevel(anchor_id));
        if (category == BUILDING_CATEGORY.POST) SetupPost(building);
    }

    /// <summary>
    /// Tag and collider go on the same object, so that what is hit also says what it is. GetOrAdd
    /// keeps a second call from doubling the collider.
    /// </summary>
    static void Put(SceneObject thing, int anchor_id, Touching touching)
    {
        IEnumerable<SceneObject> touched = touching.IsWhole ? [thing] : thing.GetAllBelow<Renderer>(true).Select(static renderer => renderer.Object);
        foreach (var part in touched)
        {
            TownObjectData.Put(part, touching.Species, anchor_id);
            if (touching.NeedsCollider) part.GetOrAdd<MeshCollider>();
        }
    }

    /// <summary>
    /// The balloon's Initialize creates the button that the next two calls use, so it must come
    /// first. It creates a new button at each call, so it should run once for each post box. The
    /// callback reads the delegate only when the button is pressed, so the delegate may be set
    /// later.
    /// </summary>
    void SetupPost(SceneObject post)
    {
        mPostObjectController = post.GetOrAdd<PostObjectController>();
        mPostObjectController.Initialize();
        mUIBalloonPresentController = post.GetOrAdd<UIBalloonPresentController>();
        mUIBalloonPresentController.Initialize();
        mUIBalloonPresentController.ButtonAddLister(() => mOpenPresentBoxDelegate?.Invoke());
        SetActiveBalloonPresent(false);
    }

    /// <summary>The post box shows whether something waits in it. Its balloon stays away in any case: this edition sends no presents.</summary>
    public void SetActiveBalloonPresent(bool active)
    {
        // The look follows the player's list of presents and not the argument; a missing list and
        // an empty one both close the box. The post box may be gone with its site, hence the check
        // for life.
        if (mPostObjectController.Alive() is { } post)
        {
            if (mPlayerDataManager.mArrayUserPresentInfo is { Length: > 0 }) post.Open();
            else post.Close();
        }
        mUIBalloonPresentController.Alive()?.SetButtonActive(false);
    }

    // ---- changes while the town is shown ----

    /// <param name="building_id">-1 for the one that the player's state has there.</param>
    /// <param name="character_species">Whose signboard to show, or -1 for those who live there.</param>
    public void SetBuilding(int anchor_id, int building_id, int character_species)
    {
        // Nothing changes on the site yet. An empty site asked for with -1 keeps a negative
        // building, which ProcessWaitingLoad passes over.
        var site = mPlayerDataManager.GetBuildingParam(anchor_id);
        if (building_id < 0) building_id = site.mBuildingId;
        if (building_id >= 0) Queue(CTownBuildingResourceData.GetData(CTownBuildingData.GetData(building_id).mResourceId).mResourcePath);
        Queue(SignboardOf(character_species >= 0 ? character_species : site.mCharacterSpeciesId));
        // The species is kept as it was given: -1 is resolved only when the building is placed,
        // from the player's state at that time.
        mListLoadingBuildingData.Add(new(anchor_id, building_id, character_species));
        mStateManager.SetNextState(MYTOWN_STATE.WAITING_LOAD);
    }

    /// <summary>
    /// All waiting changes appear in the same step, in the order of their calls, so of two for one
    /// site the later stays. Unlike PlaceStored, this asks for no quest.
    /// </summary>
    void ProcessWaitingLoad()
    {
        if (!ResourceLoader.IsEndAll()) return;
        foreach (var (anchor, building, species) in mListLoadingBuildingData)
        {
            var nodes = NodesOf(anchor);
            if (building < 0 || FindNode(nodes.mBuildingAnchorName) is not { } node) continue;
            // The effect with which the building appears goes on.
            var effect = AppearEffectOf(anchor);
            // The copy lets the loop destroy children without disturbing the list that it walks.
            foreach (var child in node.Children.ToArray()) if (!child.Name.Contains(effect, StringComparison.Ordinal)) child.Destroy();
            var row = CTownBuildingData.GetData(building);
            PlaceBuilding(anchor, row, node);
            var site = mPlayerDataManager.GetBuildingParam(anchor);
            // A given species wins. Otherwise the board of those who live there is shown only if
            // the state has this very building: with building 7 and species 3 in the state, a call
            // for 7 shows 3, while a call for 8 shows no board.
            PlaceSignboard(anchor, row.mBuildingCategory, nodes, species >= 0 ? species : site.mBuildingId == building ? site.mCharacterSpeciesId : -1);
        }
        mListLoadingBuildingData.Clear();
        mStateManager.SetNextState(MYTOWN_STATE.NORMAL);
    }

    /// <summary>
    /// The site's category decides here, not that of the building being placed.
    /// </summary>
    static string AppearEffectOf(int anchor_id) => CEffectResourceData.GetData(CEffectDefine.GetData(
        CategoryOf(anchor_id) == BUILDING_CATEGORY.MYHOME ? CEffectDefine.EFFECT_ENUM.APPEAR_BUILDING_HOME : CEffectDefine.EFFECT_ENUM.APPEAR_BUILDING).mResourceId).mResourcePath ?? "";

    /// <summary>
    /// The player's state must hold the move already, since both sites are drawn from it. After a
    /// move from 4 to an empty 9, site 4 is cleared at once and 9 follows when its model has
    /// loaded; after an exchange both are loaded anew.
    /// </summary>
    public void RelocateBuilding(int src_anchor_id, int dest_anchor_id)
    {
        foreach (int anchor in (ReadOnlySpan<int>)[src_anchor_id, dest_anchor_id])
        {
            if (mPlayerDataManager.IsBuilding(anchor)) SetBuilding(anchor, -1, -1);
            else RemoveBuilding(anchor);
        }
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CREATE_CARPENTER);
    }

    /// <summary>
    /// Clears only the scene; the player's state keeps its building.
    /// </summary>
    public void RemoveBuilding(int anchor_id)
    {
        var nodes = NodesOf(anchor_id);
        if (string.IsNullOrEmpty(nodes.mBuildingAnchorName)) return;
        FindNode(nodes.mBuildingAnchorName)?.DestroyChildren();
        FindNode(nodes.mSignboardAnchorName)?.DestroyChildren();
    }

    /// <summary>Every site as it was before anybody came, also those that the player has cleared.</summary>
    public void RemoveBuildingAll()
    {
        // Changes that still wait for loading aren't dropped, so they are placed over this
        // afterwards.
        foreach (int anchor in mListAnchorId)
        {
            RemoveBuilding(anchor);
            var nodes = NodesOf(anchor);
            if (FindNode(nodes.mBuildingAnchorName) is { } node) PlaceMask(nodes, node);
        }
    }
}
