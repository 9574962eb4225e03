/*
 * Reports monsters and field trees whose model has a gap in its block of action rows, or a row
 * without the file it needs. Both queries go from the creature to its model and add the action's
 * number to the model's first index: index 200 and action 3 give row 203. The mistake stands at
 * the model, where the block is named, and its text names the creature. A creature whose model
 * isn't found is passed over.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CCommonModelResourceData;
using static Mossbell.Game.CFieldTreeActionEnum;
using static Mossbell.Game.CFieldTreeActionTimeData;
using static Mossbell.Game.CFieldTreeData;
using static Mossbell.Game.CMonsterActionEnum;
using static Mossbell.Game.CMonsterActionTimeData;
using static Mossbell.Game.CMonsterData;

namespace Mossbell.Builder;

/// <summary>A model's actions stand in a block of rows, one for each action of the enum. Those that every board plays need a file.</summary>
public sealed class ActionBlockCheck : Check
{
    /// <summary>
    /// A missing row is wrong for every action below MAX, but a missing file only for some:
    /// monsters need one up to and including DEATH_01, trees for all but IDLE_02. The order of
    /// MONSTER_ACTION therefore matters, since a member placed before DEATH_01 needs a file at
    /// once.
    /// </summary>
    public override IEnumerable<TextMistake> Find(Tables tables) =>
    [
        .. from monster in tables.Rows<SMonsterData>()
           let model = tables.Find<SCommonModelResourceData>(monster.Value.mModelResourceId) where model is not null
           from action in Enum.GetValues<MONSTER_ACTION>() where action < MONSTER_ACTION.MAX
           let row = tables.Find<SMonsterActionTimeData>(model.Value.mMonsterActionIndex + (int)action)
           where row is null || action <= MONSTER_ACTION.DEATH_01 && row.Value.mResourcePath is null
           select model.Mistake($"The monster {monster.Key} needs its {action}."),

        .. from tree in tables.Rows<SFieldTreeData>()
           let model = tables.Find<SCommonModelResourceData>(tree.Value.mModelResourceId) where model is not null
           from action in Enum.GetValues<FIELD_TREE_ACTION>() where action < FIELD_TREE_ACTION.MAX
           let row = tables.Find<SFieldTreeActionTimeData>(model.Value.mFieldTreeActionIndex + (int)action)
           where row is null || action != FIELD_TREE_ACTION.IDLE_02 && row.Value.mResourcePath is null
           select model.Mistake($"The tree {tree.Key} needs its {action}."),
    ];
}
