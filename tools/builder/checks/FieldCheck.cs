/*
 * Checks that lands, fields and stages name each other consistently, and that floors, finds,
 * missions and events have the values they need. A land lists its fields and a field its stages,
 * while each of these also names its parent; Lands and Fields compare both ends of those links.
 * The five passes share no state, and Find joins their results. Listed fields and stages that lead
 * to no row are passed over here.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CFieldData;
using static Mossbell.Game.CFieldMissionData;
using static Mossbell.Game.CFieldMissionEnum.FIELD_MISSION;
using static Mossbell.Game.CFieldStageData;
using static Mossbell.Game.CFieldStageEventData;
using static Mossbell.Game.CFieldStageItemData;
using static Mossbell.Game.CFieldStageLayoutData;
using static Mossbell.Game.CItemCategoryData.ITEM_CATEGORY;
using static Mossbell.Game.CWorldLandData;

namespace Mossbell.Builder;

public sealed class FieldCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables) => [.. Lands(tables), .. Fields(tables), .. Stages(tables), .. Missions(tables), .. Events(tables)];

    /// <summary>Stages open in rounds of three fields, and the fourth field isn't listed without the two behind it.</summary>
    static IEnumerable<TextMistake> Lands(Tables tables)
    {
        foreach (var land in tables.Rows<SWorldLandData>())
        {
            var value = land.Value;
            int[] fields = [value.mFieldId1, value.mFieldId2, value.mFieldId3, value.mFieldId4, value.mFieldId5, value.mFieldId6];
            // Counts the fields before the first gap. The ids 4, 5, 6, -1, 8, -1 give 3, which
            // alone would pass, so the rest is searched as well and the 8 behind the gap is found.
            int count = fields.TakeWhile(static f => f >= 0).Count();
            if (count % 3 != 0 || fields.Skip(count).Any(static f => f >= 0)) yield return land.Mistake("A land has three fields or six.");
            if (tables.Find<SFieldData>(value.mFieldId4) is { Value.mConditionQuestId: < 0 } fourth)
                yield return fourth.Mistake("The fourth field of a land waits for a quest.");
            // A field names only one parent, so one that two lands list is reported for at least
            // one of them.
            foreach (int id in fields)
                if (tables.Find<SFieldData>(id) is { } field && field.Value.mParentLandId != land.Key)
                    yield return field.Mistake($"The land {land.Key} has it, but it names another.");
        }
    }

    static IEnumerable<TextMistake> Fields(Tables tables)
    {
        foreach (var field in tables.Rows<SFieldData>())
        {
            int[] stages = field.Value.FieldStageIds;
            for (int i = 0; i < stages.Length; i++)
            {
                // An empty place is skipped but keeps its number, so the stages after it don't
                // move up to another difficulty.
                if (tables.Find<SFieldStageData>(stages[i]) is not { } stage) continue;
                // The place in the list is the difficulty, counted from 0, while the message
                // counts stages from 1: the stage at index 1 must have the difficulty 1 and is
                // called stage 2.
                if ((int)stage.Value.mDifficulty != i)
                    yield return stage.Mistake($"The field {field.Key} names it as its stage {i + 1}, which has the difficulty {(CFieldStageDifficultyData.DIFFICULTY)i}.");
                if (stage.Value.mParentFieldId != field.Key) yield return stage.Mistake($"The field {field.Key} has it, but it names another.");
            }
        }
    }

    static IEnumerable<TextMistake> Stages(Tables tables)
    {
        foreach (var stage in tables.Rows<SFieldStageData>())
        {
            var value = stage.Value;
            if (value.mLimitTurn < 1) yield return stage.Mistake("A stage lasts at least one turn.");
            // All four rewards are demanded only of stages with the minigame value NORMAL.
            int[] rewards = [value.mFirstClearItemId, value.mNormalClearItemId, value.mMissionClearItemId1, value.mMissionClearItemId2];
            if (value.mMinigameEnum == CFieldMinigameEnum.FIELD_MINIGAME_ENUM.NORMAL && rewards.Any(static r => r < 0))
                yield return stage.Mistake("A stage gives something for the first clear, for later ones and for both missions.");
        }
        // Follows the next floor from each floor in turn, because a chain that comes back would
        // never reach a last one.
        foreach (var floor in tables.Rows<SFieldStageLayoutData>())
            if (tables.ComesBack<SFieldStageLayoutData>(floor.Key, static f => f.mNextStageLayoutId))
                yield return floor.Mistake("The floors have no end.");
        // Only the first item of each of the five kinds is demanded; later places may stay empty.
        foreach (var items in tables.Rows<SFieldStageItemData>())
            foreach (var kind in new[] { STONE, FLOAT, SEAFOOD, VEGETABLE, TREASURE })
                if (items.Value.DropItemIds(kind)[0] < 0) yield return items.Mistake($"Villagers need a first {kind} to find.");
    }

    /// <summary>
    /// The switch gives the first column that is missing, so a mission gets one mistake at a time.
    /// GET_ITEM and SUBJUGATION_MONSTER stand in two arms: when their id is set, the first arm's
    /// condition fails and the later one tests mNumber. GET_ITEM with item 7 and number 0 is
    /// reported for mNumber, but without an item for mItemId. The element test relies on the enum
    /// keeping the usable elements between FIRE and DARK.
    /// </summary>
    static IEnumerable<TextMistake> Missions(Tables tables) =>
        from mission in tables.Rows<SFieldMissionData>()
        let value = mission.Value
        let missing = value.mFieldMission switch
        {
            NEED_ELEMENT or DISUSE_ELEMENT when value.mElement is < CElementData.ELEMENT.FIRE or > CElementData.ELEMENT.DARK => nameof(value.mElement),
            NEED_SPIRIT or DISUSE_SPIRIT when value.mSpiritId < 0 => nameof(value.mSpiritId),
            NEED_CHARACTER when value.mCharacterId < 0 => nameof(value.mCharacterId),
            GET_ITEM when value.mItemId < 0 => nameof(value.mItemId),
            SUBJUGATION_BOSS or SUBJUGATION_MONSTER when value.mMonsterId < 0 => nameof(value.mMonsterId),
            ADD_STATUS_PLAYER when value.mAddStatus <= CAddStatusData.ADD_STATUS.NORMAL => nameof(value.mAddStatus),
            LIMIT_COST or TOTAL_TREE or GET_ITEM or SUBJUGATION_MONSTER or LIMIT_TURN or TOTAL_CLEAR when value.mNumber < 1 => nameof(value.mNumber),
            _ => null,
        }
        where missing is not null select mission.Mistake($"{value.mFieldMission} needs {missing}.");

    /// <summary>
    /// The comparisons bind before the !=, so this asks whether just one of the two is set. Day 3
    /// with time 0 is reported, while 0 and 0 or 3 and 18 pass.
    /// </summary>
    static IEnumerable<TextMistake> Events(Tables tables) =>
        from area in tables.Rows<SFieldStageEventData>()
        where area.Value.mCloseDay > 0 != area.Value.mCloseTime > 0 select area.Mistake("An area that closes needs the day and the time.");
}
