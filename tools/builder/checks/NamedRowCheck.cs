/*
 * Looks up fixed row numbers in many tables and reports those that aren't there. Find only lists
 * table, description and numbers; Missing does the lookup, and each description ends up inside its
 * message, so it must read on after the row's number.
 */
using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>The rows that code names by their number.</summary>
public sealed class NamedRowCheck : Check
{
    /// <summary>
    /// The second argument of Enumerable.Range is a count: the apprentices are 1001 to 1010, and
    /// the levels run from 1 to PLAYER_LEVEL_MAX, so raising that constant asks for new rows. The
    /// order texts leave out 6, for which OrderTextCheck allows no targets.
    /// </summary>
    public override IEnumerable<TextMistake> Find(Tables tables) =>
    [
        .. Missing<CItemData.SItemData>(tables, "the lottery's ticket", 605001),
        .. Missing<CRecipeData.SRecipeData>(tables, "made in the shrine's guide", 0, 1, 2),
        .. Missing<CSpiritData.SSpiritData>(tables, "called in the shrine's guide", 2010151, 3010321),
        .. Missing<CLayoutObjectData.SLayoutObjectData>(tables, "the papers of a new room", 101, 102),
        .. Missing<CFieldStageData.SFieldStageData>(tables, "a board that guides the player", 1011, 1021),
        .. Missing<CCharacterData.SCharacterData>(tables, "whose icon stands for those that have none", 1),
        .. Missing<CCharacterData.SCharacterData>(tables, "on a new player's card", 101),
        .. Missing<CCharacterData.SCharacterData>(tables, "one of the carpenter's apprentices", [.. Enumerable.Range(1001, 10)]),
        .. Missing<CCharacterMotionResourceData.SCharacterMotionResourceData>(tables, "the player's first motion", 10101),
        .. Missing<CPlayerLevelData.SPlayerLevelData>(tables, "a player's level", [.. Enumerable.Range(1, DefineCommon.PLAYER_LEVEL_MAX)]),
        .. Missing<CTownBuildingData.STownBuildingData>(tables, "part of a new town", 200001, 300001, 400001, 700001, 800001, 900001, 1100001, 1200001, 1300001),
        .. Missing<CTownBuildingData.STownBuildingData>(tables, "the house of whoever settles", 2000001),
        .. Missing<CTownBuildingLevelData.STownBuildingLevelData>(tables, "for villagers without a house", 0),
        .. Missing<CHomeData.SHomeData>(tables, "the player's first house", 1),
        .. Missing<CWorldLandData.SWorldLandData>(tables, "a land that the world map places itself", 1, 2, 11, 301, 302, 501, 901),
        .. Missing<CQuestData.SQuestData>(tables, "during which the game guides the player", 100101, 100102, 300401),
        .. Missing<CQuestOrderUIText.SQuestOrderUIText>(tables, "put together with the step's targets", 0, 1, 2, 3, 4, 5, 7, 8),
        .. Missing<CTutorialText.STutorialText>(tables, "told when the player touches a land", 169, 170),
    ];

    /// <summary>
    /// A table that isn't there gives no mistakes; in one that is, each missing number gives its
    /// own, such as "The row 605001, the lottery's ticket, is missing."
    /// </summary>
    static IEnumerable<TextMistake> Missing<TRecord>(Tables tables, string what, params int[] keys) where TRecord : struct =>
        from key in keys where tables.Has<TRecord>() && tables.Find<TRecord>(key) is null select tables.Mistake<TRecord>($"The row {key}, {what}, is missing.");
}
