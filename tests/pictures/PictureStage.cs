using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;
using Mossbell.Desktop;
using Mossbell.Game;
using Mossbell.Tests;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Mossbell.Pictures;

/// <summary>Takes pictures of scenes into artifacts/pictures. All run on one thread, since the graphics library knows its thread.</summary>
public static class PictureStage
{
    static readonly BlockingCollection<Action> work = [];

    static PictureStage() => new Thread(() => { foreach (var job in work.GetConsumingEnumerable()) job(); }) { IsBackground = true }.Start();

    static Window? window;

    internal static Picture Picture { get; private set; } = null!;
    static readonly string folder = Directory.CreateTempSubdirectory("mossbell-").FullName;

    /// <summary>Builds a scene in a fresh world, lets it play and saves what it shows. An error in the log fails the test, as do more triangles than a slow machine can draw.</summary>
    public static void Take(string name, Action build, int steps = 30, int width = 1440, int height = 810, int mostTriangles = 150_000) => Play(() =>
    {
        build();
        for (int i = 1; i < steps; i++) World.Current.Step();
        Save(name);
        Assert.InRange(Picture.Triangles, 0, mostTriangles);
    }, width, height);

    /// <summary>Makes one more step and saves what it shows; within <see cref="Play"/>.</summary>
    public static void Save(string name)
    {
        World.Current.Step(Picture.Draw);
        Picture.Save(FileOf(name));
    }

    public static string FileOf(string name) => Path.Combine(Directory.CreateDirectory(Path.Combine(Repository.Root, "artifacts/pictures")).FullName, name + ".png");

    /// <summary>For several pictures of one play. An error in the log fails the test.</summary>
    public static void Play(Action play, int width = 1440, int height = 810, string language = "en") => Run(() =>
    {
        var errors = new List<string>();
        void Listen(LogLevel level, string message) { if (level == LogLevel.Error) errors.Add(message); }
        Log.Written += Listen;
        try
        {
            Open(language);
            Screen.Resize(width, height);
            ComponentTypes.Add(typeof(GameMain).Assembly);
            Resources.Open(Repository.BuiltContent);
            GameState.Forget();
            Keyboard.Forget();
            World.Begin();
            Chance.Seed(1);
            play();
        }
        finally { Log.Written -= Listen; }
        Assert.Empty(errors);
    });

    /// <summary>For what needs the window itself.</summary>
    internal static void WithWindow(Action<Window> test) => Run(() =>
    {
        Open();
        test(window!);
    });

    static void Open(string language = "en")
    {
        if (window is null)
        {
            window = new Window("Mossbell pictures", 1600, 900); // as large as the largest picture
            Picture = new Picture(window.Gl);
        }
        Device.Current = new SystemDevice(window, Picture) { DataFolder = Directory.CreateDirectory(Path.Combine(folder, language)).FullName, PictureFolder = folder, Language = language };
    }

    static void Run(Action job)
    {
        ExceptionDispatchInfo? failure = null;
        using var done = new ManualResetEventSlim();
        work.Add(() =>
        {
            try { job(); }
            catch (Exception e) { failure = ExceptionDispatchInfo.Capture(e); }
            finally { done.Set(); }
        });
        done.Wait();
        failure?.Throw();
    }
}
