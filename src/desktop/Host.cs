using System.Diagnostics;
using Mossbell.Engine;

namespace Mossbell.Desktop;

/// <summary>Runs the game in its window: thirty steps a second, a picture after each.</summary>
sealed class Host(Window window, Picture picture)
{
    readonly Pace pace = new();

    /// <summary>Until the player closes the window or the game quits.</summary>
    public void Run()
    {
        while (true)
        {
            window.TakeEvents();
            if (window.IsClosing) break;
            double wait = pace.Wait(Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency);
            if (wait > 0) { window.Rest(wait); continue; }
            Step();
        }
        World.Current.Close();
    }

    void Step()
    {
        // Some systems hold up whoever draws into a window that nobody sees.
        bool seen = window.IsSeen;
        World.Current.Step(seen ? picture.Draw : null);
        if (seen) window.Show();
    }

    /// <summary>Plays as fast as it can until the game has come as far as asked, and saves what it shows.</summary>
    /// <returns>False when it never came so far.</returns>
    public bool PlayTo(Func<bool> isThere, string file, int mostSteps = 30 * 120)
    {
        for (int i = 0; i < mostSteps && !window.IsClosing; i++)
        {
            window.TakeEvents();
            World.Current.Step();
            if (!isThere()) continue;
            World.Current.Step(picture.Draw);
            picture.Save(file);
            return true;
        }
        return false;
    }
}
