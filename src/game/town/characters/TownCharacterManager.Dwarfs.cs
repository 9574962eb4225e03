/*
 * Shows the dwarfs according to their state in mPlayerData. LoadWorkingDwarf runs while the town
 * loads; SetupWorkingDwarf runs once the ground and its groups are known, hiding those at work and
 * placing those who wait. ResumptionDwarf brings the hidden ones back and has everybody react
 * through SetStateSurprise.
 */
using System.Numerics;
using static Mossbell.Game.CTownBuildingCategoryData;
using static Mossbell.Game.PlayerDwarfParameter.DWARF_STATE;

namespace Mossbell.Game;

// The carpenter's people are seen while they wait for work. When a building is finished, all who are near turn to it.
public sealed partial class TownCharacterManager
{
    /// <summary>
    /// Without a loaded model TryTakePlace refuses a dwarf, so this has to come before
    /// SetupWorkingDwarf can place one who has no record yet.
    /// </summary>
    void LoadWorkingDwarf()
    {
        foreach (var dwarf in mPlayerData.GetDwarfParam())
            if (dwarf.mDwarfState != EMPTY && !mCharacterSetAnchor.ContainsKey(dwarf.mCharacterId) && mPlayerData.GetLocateParam(dwarf.mCharacterId).mLocateNo >= 0) LoadCharacterAction(dwarf.mCharacterId);
    }

    /// <summary>
    /// SetActiveAllCharacter shows all meshes and then calls this, which hides the working dwarfs
    /// again.
    /// </summary>
    void SetupWorkingDwarf()
    {
        foreach (var dwarf in mPlayerData.GetDwarfParam())
        {
            var character = GetAnchorObject(dwarf.mCharacterId)?.Get<TownCharacterController>();
            if (dwarf.mDwarfState == WORK && character is not null)
            {
                // Only the mesh goes. The object stays in mDictionaryCharacterObject, where
                // ResumptionDwarf finds it.
                character.SetInitializedAfterActive(false);
                character.ActiveMesh(false);
            }
            else if (dwarf.mDwarfState is WAIT or EVENT_WAIT && character is null && PlaceOf(mPlayerData.GetLocateParam(dwarf.mCharacterId)) is { mSetCharacterAnchor: { } group } place)
                AddCharacter(dwarf.mCharacterId, place, group, place.mMoveType, false);
        }
    }

    /// <summary>Each level of the workshop brings another one.</summary>
    public void ChangeDwarfInfomation(int carpenter_building_level)
    {
        mPlayerData.CheckEmptyDwarf(carpenter_building_level);
        // Before Initialize there is no ground to stand on; Initialize calls SetupWorkingDwarf
        // itself.
        if (mTransformGround is not null) SetupWorkingDwarf();
    }

    /// <summary>A building is finished: those who worked there are back.</summary>
    public void ResumptionDwarf(int resumption_building_anchor_id)
    {
        foreach (var dwarf in mPlayerData.GetDwarfParam())
        {
            // The state must still be WORK when this is called: a dwarf already set to WAIT would
            // be passed over and stay hidden.
            if (dwarf.mDwarfState != WORK || dwarf.mAnchorId != resumption_building_anchor_id || GetAnchorObject(dwarf.mCharacterId) is not { } character) continue;
            SetActiveCharacter(dwarf.mCharacterId, true);
            character.Get<TownCharacterController>()!.InitializePosition();
        }
        int nodes = CTownBuildingAnchorData.GetData(resumption_building_anchor_id).mBuildingAnchorResourceId;
        if (nodes >= 0 && CTownBuildingAnchorResourceData.GetData(nodes).mBuildingAnchorName is { Length: > 0 } name && mTransformGround.Object.Find(name) is { } node)
            SetStateSurprise(resumption_building_anchor_id, node.Transform.Position);
    }

    void SetStateSurprise(int building_anchor_id, Vector3 building_anchor_position)
    {
        string nearest = "";
        float best = float.MaxValue;
        foreach (var (name, group) in mDictionaryAnchor)
        {
            // Groups 000 and 003 count at any time, 004 and 005 only once their side of the town
            // is open. With 000 at distance 12 and 003 at 8, 003 wins; on a tie the first one
            // found stays.
            bool isNear = name is GroupName + "000" or GroupName + "003" || name == GroupName + "004" && mIsOpenRightTree || name == GroupName + "005" && mIsOpenLeftTree;
            float distance = Vector3.Distance(group.Position, building_anchor_position);
            if (isNear && distance < best) (nearest, best) = (name, distance);
        }
        int people = mPlayerData.GetBuildingParam(building_anchor_id).mCharacterSpeciesId;
        // The player's own home concerns everybody, another building only the species it belongs
        // to.
        bool isPlayersHome = building_anchor_id == CTownBuildingCategoryData.GetData(BUILDING_CATEGORY.MYHOME).mBuildingAnchorId;
        foreach (var character in Everybody)
            character.SetStateSurprised(isPlayersHome || (int)CCharacterData.GetData(character.mCharacterId).mCharacterSpecies == people, nearest, building_anchor_position);
    }
}
