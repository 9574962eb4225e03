namespace Mossbell.Game;

/// <summary>Everybody who walks through the town.</summary>
public static class TownCharacterManager
{
    /// <summary>The town places everybody anew when it is next entered.</summary>
    public static bool mIsChangeVillager;

    /// <summary>Forgets who stands where.</summary>
    public static void ClearHomeInfoRecheck() { }
}
