/*
 * Measures one laid-out board, first by drawing it and then by running its logic alone. Component
 * types and resources are in place before the board is laid, and 300 steps pass before the first
 * measurement, so start-up work stays out of the figures. A missed goal is only printed, and the
 * run still goes on.
 */
using System.Diagnostics;
using System.Globalization;
using Mossbell.Bench;
using Mossbell.Desktop;
using Mossbell.Engine;
using Mossbell.Game;

// Prints the four figures of speed for a full board, each as "name: value (at most goal)" or "(at least goal)".
const double StepSeconds = 1.0 / Clock.StepsPerSecond;

ComponentTypes.Add(typeof(GameMain).Assembly);
Resources.Open("build/content");
using var window = new Window("Mossbell bench", 1440, 810);
Board.Lay();
for (int i = 0; i < 300; i++) World.Current.Step();

var drawing = new Drawing(window);
Tell("Drawing a full board, against the same calls in a bare loop", drawing.Ratio(60), "at most", 1.3);
var (step, bytes) = Logic(2000);
Tell("One logic step of that board, in ms", step * 1000, "at most", StepSeconds * 1000 / 10);
Tell("Bytes allocated by a settled step", bytes, "at most", 0);
Tell("Speed without a window, in times of real time", StepSeconds / step, "at least", 100);
drawing.Save("artifacts/bench.png");

// Both results are averages, so the bytes may be a fraction: 24 bytes once in 2000 steps give
// 0.012, printed as 0.01.
static (double Seconds, double Bytes) Logic(int steps)
{
    long bytes = GC.GetAllocatedBytesForCurrentThread(), begin = Stopwatch.GetTimestamp();
    for (int i = 0; i < steps; i++) World.Current.Step();
    return (Stopwatch.GetElapsedTime(begin).TotalSeconds / steps, (GC.GetAllocatedBytesForCurrentThread() - bytes) / (double)steps);
}

static void Tell(string name, double value, string bound, double goal) =>
    Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}: {value:0.##} ({bound} {goal:0.##})"));
