/*
 * Sets up the makers, runs one Build and prints its mistakes to the error stream and a summary to
 * the output. The game's component types are added before the build starts.
 */
using System.Diagnostics;
using Mossbell.Builder;
using Mossbell.Engine;
using Mossbell.Game;

// builder CONTENT OUTPUT PACKAGES: brings the built files up to date; exits with 1 after mistakes.
var watch = Stopwatch.StartNew();
// Progress overwrites a single line with control codes, which would only litter a redirected
// output.
bool live = !Console.IsOutputRedirected;
ComponentTypes.Add(typeof(GameMain).Assembly);
Directory.CreateDirectory(args[1]);

var build = new Build(args[0], args[1], 
    [new FontMaker(args[2]), new SpriteMaker(new Icons(args[2])), new ModelMaker(), new MotionMaker(), new TuneMaker(), new EffectMaker(), new TableMaker(), new LetterMaker(), new TemplateMaker(), new ActionMaker()],
    Say, () => Resources.Open(args[1]));
bool sound = build.Run();
if (live) Console.Write("\r\x1b[K");
foreach (var mistake in build.Mistakes) Console.Error.WriteLine(mistake.Message);
Console.WriteLine(sound ? $"Content: {build.Made} made in {watch.Elapsed.TotalSeconds:F1} s" : $"Content: {build.Mistakes.Count} mistakes");
return sound ? 0 : 1;

void Say(string what)
{
    if (live) Console.Write($"\r\x1b[K{what}");
}
