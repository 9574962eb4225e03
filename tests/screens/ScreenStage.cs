using System.Numerics;
using Mossbell.Game;
using static Mossbell.Game.DefineUI;

namespace Mossbell.Tests;

/// <summary>The real game behind its title, with all common screens loaded, and a player who has everything.</summary>
public class ScreenStage : PlayStage
{
    protected static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    protected ScreenStage()
    {
        Machine.Language = "en";
        Resources.Open(Repository.BuiltContent);
        FilledScreens.Begin();
    }

    protected static bool IsOpen(UI_CALL_DEFINITION screen) => !UIManager.IsClosed(screen);

    /// <summary>Canvas units from the middle, as the guided taps count them.</summary>
    protected static void TapAt(float x, float y) => Tap(UIManager.GetCanvas()!.Get<Canvas>()!.ToScreen(new(x, y)));

    protected static string TextOf(string path) => Find(path).Get<Text>()!.Value;
}
