namespace Mossbell.Engine;

/// <summary>What the game asks of the machine it runs on.</summary>
public interface IDevice
{
    /// <summary>Two letters: "ja", "en".</summary>
    string Language { get; }
    string Model { get; }
    string System { get; }
    /// <summary>Where the game keeps its own files; it exists.</summary>
    string DataFolder { get; }
    string PictureFolder { get; }
    string Clipboard { get; set; }
    void OpenLink(Uri address);
    void ShowInFolder(string file);
    /// <summary>Brings up the input method, and on a touch screen the keyboard; the rectangle is where the text stands.</summary>
    void BeginTextEntry(Viewport where);
    void EndTextEntry();
    void Quit();
}

public static class Device
{
    public static IDevice Current { get; set; } = new NoDevice();

    /// <summary>Only web addresses are opened; anything else could start a program.</summary>
    public static void OpenLink(string? address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https") Current.OpenLink(uri);
        else if (!string.IsNullOrEmpty(address)) Log.Error($"Not a web address: {address}");
    }
}

/// <summary>Stands in while there is no window: remembers what was asked.</summary>
public sealed class NoDevice : IDevice
{
    public string Language { get; set; } = "en";
    public string Model => "none";
    public string System => "none";
    public string DataFolder { get; init; } = Directory.CreateTempSubdirectory("mossbell-").FullName;
    public string PictureFolder => DataFolder;
    public string Clipboard { get; set; } = "";
    public List<string> OpenedLinks { get; } = [];
    public List<string> ShownFiles { get; } = [];
    public bool HasQuit { get; private set; }
    public bool IsEnteringText { get; private set; }

    public void OpenLink(Uri address) => OpenedLinks.Add(address.ToString());
    public void ShowInFolder(string file) => ShownFiles.Add(file);
    public void BeginTextEntry(Viewport where) => IsEnteringText = true;
    public void EndTextEntry() => IsEnteringText = false;
    public void Quit() => HasQuit = true;
}
