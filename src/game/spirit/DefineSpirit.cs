namespace Mossbell.Game;

public static class DefineSpirit
{
    /// <summary>The decks of the player.</summary>
    public const int SPIRIT_ARRAY_NUM = 5;
    /// <summary>The spirits of a deck.</summary>
    public const int SPIRIT_EQUIP_NUM = 3;
    public const int SPIRIT_SKILL_LEVEL_MAX = 5;
    /// <summary>The experience that raises a skill by a level.</summary>
    public const int SPIRIT_SKILL_GAUGE_MAX = 3;

    /// <summary>What a spirit does in a deck, by its place there.</summary>
    public enum SPIRIT_SET_TYPE { NONE = -1, ASSAULT_01, ASSAULT_02, SUPPORT }
}
