using Mossbell.Desktop;
using Mossbell.Engine;
using Mossbell.Game;

// mossbell [--picture FILE]: the game in its window, or a picture of its title.
string? file = args is ["--picture", var named] ? named : null;
if (args.Length > 0 && file is null)
{
    Console.Error.WriteLine("mossbell [--picture FILE]");
    return 2;
}

Window window;
try { window = new Window("Mossbell", 1440, 810); }
catch (InvalidOperationException e)
{
    Console.Error.WriteLine($"The game needs a window, and there is none to be had: {e.Message}");
    return 1;
}
using (window)
{
    var picture = new Picture(window.Gl);
    var device = new SystemDevice(window, picture);
    Device.Current = device;
    using var log = new LogFile(device.DataFolder);
    ComponentTypes.Add(typeof(GameMain).Assembly);
    Resources.Open("build/content");
    if (Resources.SpriteNamed("Sprites/Window/Icon") is { } icon) window.SetIcon(icon);

    using var speaker = file is null ? new Speaker() : null; // a picture makes no noise
    var host = new Host(window, picture);
    World.Begin();
    GameStart.Begin();
    if (file is null) host.Run();
    else if (!host.PlayTo(IsAtTitle, file))
    {
        Console.Error.WriteLine("The game never came to its title.");
        return 1;
    }
}
return 0;

// The title waits for a click, with its letters in place. On the way there is a page to agree to.
static bool IsAtTitle()
{
    if (World.FindComponent<UITitleController>() is not { } title) return false;
    if (title.IsWait()) return title.WaitingFor > 1;
    title.AgreeToWarning();
    return false;
}
