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
    /// <summary>What cameras see now, each over those before it.</summary>
    Texture TakePicture(int width, int height, params ReadOnlySpan<Camera> cameras);
    /// <summary>As a PNG file; false when it can't be written.</summary>
    bool SavePicture(Texture picture, string file);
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
    public string DataFolder { get => field ??= Directory.CreateTempSubdirectory("mossbell-").FullName; init; }
    public string PictureFolder => DataFolder;
    public string Clipboard { get; set; } = "";
    public List<string> OpenedLinks { get; } = [];
    public List<string> ShownFiles { get; } = [];
    public List<string> SavedPictures { get; } = [];
    public bool HasQuit { get; private set; }
    public bool IsEnteringText { get; private set; }

    public void OpenLink(Uri address) => OpenedLinks.Add(address.ToString());
    public void ShowInFolder(string file) => ShownFiles.Add(file);
    public Texture TakePicture(int width, int height, params ReadOnlySpan<Camera> cameras) => new("Photo", width, height, new byte[width * height * 4]);
    public bool SavePicture(Texture picture, string file) { SavedPictures.Add(file); return true; }
    public void BeginTextEntry(Viewport where) => IsEnteringText = true;
    public void EndTextEntry() => IsEnteringText = false;
    public void Quit() => HasQuit = true;
}
