/*
 * Turns the numbers in actions into resource paths or a colour by looking them up in the data
 * tables. Each lookup asks Has before it reads the row, and an unknown number goes through
 * Missing, which logs it and gives null, so callers must be ready for no path.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Where the files lie that actions name by number. A number without a row is told once.</summary>
static class ActionResources
{
    /// <param name="type">The action's <see cref="ActionTimeData.type"/>.</param>
    public static string? Motion(int id, int type) => type switch
    {
        ActionTimeData.TYPE_CHARACTER => CCharacterMotionResourceData.Has(id) ? ResourceLoader.ResourceLoaderCharacter.GetCharacterMotionPath(id) : Missing("motion of characters", id),
        ActionTimeData.TYPE_MONSTER => CMonsterMotionResourceData.Has(id) ? ResourceLoader.ResourceLoaderMonster.GetMonsterMotionPath(id) : Missing("motion of monsters", id),
        _ => CFieldTreeMotionResourceData.Has(id) ? ResourceLoader.ResourceLoaderTree.GetTreeMotionPath(id) : Missing("motion of trees", id),
    };

    public static string? Effect(int id) => CEffectResourceData.Has(id) ? CEffectResourceData.GetData(id).mResourcePath : Missing("effect", id);
    public static string? Sound(int id) => CSoundSeResourceData.Has(id) ? CSoundSeResourceData.GetData(id).mResourcePath : Missing("sound", id);

    public static Color Color(int id)
    {
        // Black stands in here, since a colour can't be null. The method's own name hides the
        // type, hence Engine.Color.
        if (!CEffectColorData.Has(id)) { Missing("colour of effects", id); return Engine.Color.Black; }
        var row = CEffectColorData.GetData(id);
        // Table values count to 255 and the engine's to 1, so 51 becomes 0.2.
        return new(row.mRed / 255f, row.mGreen / 255f, row.mBlue / 255f);
    }

    static string? Missing(string what, int id)
    {
        Log.ErrorOnce($"Actions name the {what} {id}, which doesn't exist.");
        return null;
    }
}
