/*
 * Counts the rows that are missing from the block of actions of each character's model. The length
 * comes from the row count of an action table, the player's for the hero and the common one for
 * all others, so a row added there makes every such block longer. Models that aren't found or have
 * a negative index are passed over.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CCharacterActionTimeData;

namespace Mossbell.Builder;

/// <summary>A character's actions stand in a block of rows, one for each row of the action table; the player has a longer one.</summary>
public sealed class CharacterActionCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        int hero = tables.Find<CCharacterDefine.SCharacterDefine>((int)CCharacterDefine.CHARACTER_ENUM.HERO)?.Value.mCharacterId ?? -1;
        // With a start of 400 and a length of 30, the rows 400 to 429 are looked up, and one
        // mistake gives the count of all gaps.
        return from character in tables.Rows<CCharacterData.SCharacterData>()
               let model = tables.Find<CCommonModelResourceData.SCommonModelResourceData>(character.Value.mModelResourceId)
               where model is { Value.mCharacterActionIndex: >= 0 }
               let length = character.Key == hero ? tables.Rows<CPlayerActionEnum.SPlayerActionEnum>().Count : tables.Rows<CCharacterActionEnum.SCharacterActionEnum>().Count
               let missing = Enumerable.Range(model.Value.mCharacterActionIndex, length).Count(row => tables.Find<SCharacterActionTimeData>(row) is null)
               where missing > 0 select model.Mistake($"The character {character.Key} needs {length} rows of actions from {model.Value.mCharacterActionIndex} on; {missing} are missing.");
    }
}
