/*
 * Opens the content, lays the board and measures it in turn. The order counts: the content must be
 * open before Board.Lay, the 1000 steps let the board settle, and Ratio has drawn many pictures
 * before allocations are counted, which keeps what is allocated only at the beginning out of that
 * figure. The paths are relative to the working directory.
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
for (int i = 0; i < 1000; i++) World.Current.Step();

var drawing = new Drawing(window);
Tell("Drawing a full board, against the same calls in a bare loop", drawing.Ratio(60), "at most", 1.3);
double step = SecondsOf(3000, static () => World.Current.Step());
Tell("One logic step of that board, in ms", step * 1000, "at most", StepSeconds * 1000 / 10);
Tell("Bytes that a settled step and its picture allocate", BytesOf(60, drawing.Step), "at most", 0);
// Stricter than the tenth above: a step may take at most a hundredth of the time it stands for.
Tell("Speed without a window, in times of real time", StepSeconds / step, "at least", 100);
drawing.Save("artifacts/bench.png");

static double SecondsOf(int times, Action what)
{
    long begin = Stopwatch.GetTimestamp();
    for (int i = 0; i < times; i++) what();
    return Stopwatch.GetElapsedTime(begin).TotalSeconds / times;
}

static double BytesOf(int times, Action what)
{
    // Counts this thread only. The caller has made the delegate before this line, so it doesn't
    // add to the sum.
    long before = GC.GetAllocatedBytesForCurrentThread();
    for (int i = 0; i < times; i++) what();
    return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)times;
}

// The invariant culture keeps the decimal point the same in any locale.
static void Tell(string name, double value, string bound, double goal) =>
    Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}: {value:0.##} ({bound} {goal:0.##})"));
