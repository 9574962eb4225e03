using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Where a run begins, in a window as well as in a test.</summary>
public static class GameStart
{
    const string Path = "Prefabs/GameMain";

    /// <summary>Puts the game into the current world; from then on it runs with the world's steps.</summary>
    /// <exception cref="FileNotFoundException">When the content wasn't built.</exception>
    public static void Begin() =>
        (Resources.Load<Template>(Path) ?? throw new FileNotFoundException("The game's content is missing.", Path)).Instantiate();
}
