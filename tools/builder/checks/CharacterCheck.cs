/*
 * Checks each character by itself, first for what all of them need and then for what only those of
 * the type TAKE_FIELD_LOVE need. The tests don't depend on each other, so one row can bring
 * several mistakes.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CCharacterTypeEnum.CHARACTER_TYPE;

namespace Mossbell.Builder;

public sealed class CharacterCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        // A lookup answers an unknown key with an empty group, so a character that talks but has
        // no line at all is reported below and doesn't throw.
        var lines = tables.Rows<CCharacterMessageText.SCharacterMessageText>().ToLookup(static l => l.Value.mCharacterId, static l => l.Value);
        foreach (var character in tables.Rows<CCharacterData.SCharacterData>())
        {
            var value = character.Value;
            if (value.mCharacterVoice is < 0 or > 3) yield return character.Mistake("There are the voices 0 to 3.");
            if (value.mCharacterHeight <= 0 || value.mCharacterDiameter <= 0) yield return character.Mistake("It needs a height and a diameter to be touched.");
            if (tables.Find<CCharacterSpeciesEnum.SCharacterSpeciesEnum>((int)value.mCharacterSpecies) is not { Value.mCaracterSpeciesNameId: >= 0 }) yield return character.Mistake($"The species {value.mCharacterSpecies} has no name.");

            bool talks = tables.Find<CCharacterTalkData.SCharacterTalkData>(value.mCharacterTalkId) is { Value.mCommonTalkFile: not null };
            // One line of priority 0 or 1 must be open at both sides. A side is open when its
            // story bound or its event bound is negative, so one set bound of the two does no
            // harm.
            if (talks && !lines[character.Key].Any(static l => l.mTextPriority is 0 or 1 && (l.mStoryMin < 0 || l.mEventMin < 0) && (l.mStoryMax < 0 || l.mEventNax < 0)))
                yield return character.Mistake("It needs a line that it can say at any time of the story.");

            if (value.mCharacterPlofileId >= 0 && (value.mCharacterExplainTextId < 0 || value.mCharacterProfileReleaseId < 0)) yield return character.Mistake("With a profile come an explanation and what opens the profile.");
            // Rules for all characters must stand above this line, since other types never get
            // past it.
            if (value.mCharacterType != TAKE_FIELD_LOVE) continue;
            if (value.mVitality < 1) yield return character.Mistake("Without vitality it can't come along.");
            if (value.mCharacterFieldMessageId < 0) yield return character.Mistake("It comes along and needs something to say.");
            // Levels 0 to 18 are asked one by one, and each without a skill brings its own
            // mistake.
            for (int level = 0; level < 19; level++) if (value.SkillAt(level) < 0) yield return character.Mistake($"It comes along and needs a skill at the affection level {level}.");
        }
    }
}
