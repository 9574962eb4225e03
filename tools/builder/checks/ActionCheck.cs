/*
 * Loads the action files that the tables name and reports those without a needed hit and those
 * whose loop flag doesn't suit the action they are used for. Find runs WithoutHit and then
 * WithoutEnd, and both get their files through Read, so a file named by many rows is parsed once
 * for each instance. HeroBlock gives both of them the first row of the player's actions, which are
 * numbered by PLAYER_ACTION while other characters use CHARACTER_ACTION.
 */
using System.Text.RegularExpressions;
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CActiveSkillData;
using static Mossbell.Game.CActiveSkillDefine;
using static Mossbell.Game.CCharacterActionEnum;
using static Mossbell.Game.CCharacterActionTimeData;
using static Mossbell.Game.CCommonModelResourceData;
using static Mossbell.Game.CFieldTreeActionEnum;
using static Mossbell.Game.CFieldTreeActionTimeData;
using static Mossbell.Game.CMonsterActionEnum;
using static Mossbell.Game.CMonsterActionTimeData;
using static Mossbell.Game.CMonsterSkillData;
using static Mossbell.Game.CPlayerActionEnum;

namespace Mossbell.Builder;

/// <summary>
/// The game waits for the hits of an action and for its end. A skill without a hit, or a blow that goes on for ever, would
/// stop it.
/// </summary>
public sealed partial class ActionCheck : Check
{
    /// <summary>
    /// A null value is an answer too: the file was looked for and isn't there.
    /// </summary>
    readonly Dictionary<string, ActionTimeData?> known = [];

    public override IEnumerable<TextMistake> Find(Tables tables) => [.. WithoutHit(tables), .. WithoutEnd(tables)];

    /// <summary>
    /// Gives null for a row without a path as well as for a missing file. The callers take that
    /// differently: Hits counts it as no hit, while WithoutEnd passes over it.
    /// </summary>
    ActionTimeData? Read(string? path)
    {
        if (path is null) return null;
        if (known.TryGetValue(path, out var action)) return action;
        return known[path] = Resources.Load<TextResource>(path) is { } file ? new ActionDataSaveManager().ActionEditorLoadFuncBinary(file) : null;
    }

    IEnumerable<TextMistake> WithoutHit(Tables tables)
    {
        bool Hits(string? path) => Read(path) is { collisionDataCnt: > 0 };

        // Both the first and the third path must have a hit, so a skill with a hit in only one of
        // them is reported. A skill whose action row isn't found gets no mistake here.
        foreach (var skill in tables.Rows<SActiveSkillData>())
            if (tables.Find<SCharacterActionTimeData>(skill.Value.mSkillNormalActionId) is { } action && !(Hits(action.Value.mResourcePath1) && Hits(action.Value.mResourcePath3)))
                yield return skill.Mistake($"Its action {action.Key} needs a hit, also in the score minigame.");
        foreach (var skill in tables.Rows<SMonsterSkillData>())
            if (tables.Find<SMonsterActionTimeData>(skill.Value.mSkillActionId) is { } action && !Hits(action.Value.mResourcePath)) yield return skill.Mistake($"Its action {action.Key} needs a hit.");

        // What a frog does in place of every skill, and how boxes are opened and things picked up.
        if (tables.Find<SActiveSkillDefine>((int)ACTIVE_SKILL_ENUM.ENEMY_NORMAL) is { } blows && tables.Find<SActiveSkillData>(blows.Value.mSkillId01) is { } blow
            && tables.Find<SCharacterActionTimeData>(blow.Value.mSkillNormalActionId) is { } asFrog && !Hits(asFrog.Value.mResourcePath2)) yield return asFrog.Mistake("A frog hits in its own way: mResourcePath2 needs a hit.");
        // A negative block skips both touches. Otherwise the row is the start of the block plus
        // the number of the action, so a block at 500 and an action 12 give row 512.
        if (HeroBlock(tables) is >= 0 and var hero)
            foreach (var touching in (PLAYER_ACTION[])[PLAYER_ACTION.GET_START_01, PLAYER_ACTION.BOX_OPEN_01])
                if (tables.Find<SCharacterActionTimeData>(hero + (int)touching) is { } action && !Hits(action.Value.mResourcePath1)) yield return action.Mistake($"{touching} needs a hit: the moment of the touch.");
    }

    /// <summary>
    /// Follows the hero's row to the character, its model and the model's first action row. If any
    /// link is missing the result is -1, which callers must treat as no block.
    /// </summary>
    static int HeroBlock(Tables tables) =>
        tables.Find<CCharacterDefine.SCharacterDefine>((int)CCharacterDefine.CHARACTER_ENUM.HERO) is { } hero && tables.Find<CCharacterData.SCharacterData>(hero.Value.mCharacterId) is { } character
        && tables.Find<SCommonModelResourceData>(character.Value.mModelResourceId) is { } model ? model.Value.mCharacterActionIndex : -1;

    IEnumerable<TextMistake> WithoutEnd(Tables tables)
    {
        int hero = HeroBlock(tables);
        // Models may share a block, and the same file would then be reported for each. The message
        // holds the path and the action, so one mistake is left for each such pair. If the hero
        // has no block, models without one equal him at -1, but Of yields nothing for a negative
        // start.
        return tables.Rows<SCommonModelResourceData>().SelectMany<Row<SCommonModelResourceData>, TextMistake>(model =>
        [
            .. model.Value.mCharacterActionIndex == hero ? Of<PLAYER_ACTION, SCharacterActionTimeData>(hero, static a => [a.mResourcePath1, a.mResourcePath2, a.mResourcePath3])
                : Of<CHARACTER_ACTION, SCharacterActionTimeData>(model.Value.mCharacterActionIndex, static a => [a.mResourcePath1]),
            .. Of<MONSTER_ACTION, SMonsterActionTimeData>(model.Value.mMonsterActionIndex, static a => [a.mResourcePath]),
            .. Of<FIELD_TREE_ACTION, SFieldTreeActionTimeData>(model.Value.mFieldTreeActionIndex, static a => [a.mResourcePath]),
        ]).DistinctBy(static mistake => mistake.Message);

        // Rows that aren't found are left out, as gaps in the blocks are the matter of
        // ActionBlockCheck and CharacterActionCheck. A looping file is wrong where Ending matches
        // the action's name, one that ends is wrong where Lasting does, and a name that matches
        // neither may have both kinds.
        IEnumerable<TextMistake> Of<TAction, TRow>(int first, Func<TRow, string?[]> paths) where TAction : struct, Enum where TRow : struct =>
            from action in first < 0 ? [] : Enum.GetValues<TAction>()
            let row = tables.Find<TRow>(first + Convert.ToInt32(action)) where row is not null
            from path in paths(row.Value) let loops = Read(path)?.isLoop where loops is not null
            where loops.Value ? Ending.IsMatch($"{action}") : Lasting.IsMatch($"{action}")
            select row.Mistake(loops.Value ? $"{path}: the game waits for the end of {action}, so it can't loop." : $"{path}: {action} goes on until something else happens, so it loops.");
    }

    /// <summary>
    /// The group counts only at the start of a name, LOOP anywhere in it. A new action name should
    /// match at most one of the two patterns, because one that matched both would be reported with
    /// either kind of file.
    /// </summary>
    [GeneratedRegex("^(IDLE_01|WALK|RUN|BATTLE_IDLE|BATTLE_RUN)|LOOP")] private static partial Regex Lasting { get; }
    /// <summary>
    /// GET_START_01 matches through START in its middle, BOX_OPEN_01 through its beginning.
    /// </summary>
    [GeneratedRegex("^(YES|NO|DAMAGE|DEATH_|DEATHRIGHT|AVOID|BOX_OPEN|CUT|ATTACK|ABILITY|UNIQUE_04)|START|END")] private static partial Regex Ending { get; }
}
