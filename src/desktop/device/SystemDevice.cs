/*
 * Answers what the engine asks of the machine: language, folders, clipboard, links, pictures, text
 * entry and quitting. Windows and pictures are left to the two objects passed in, the rest goes to
 * SDL and .NET. Language and folders are found at the first reading and then kept, unless an
 * initializer has set them.
 */
using System.Runtime.InteropServices;
using Mossbell.Engine;
using SDL;
using static SDL.SDL3;
using Path = System.IO.Path;

namespace Mossbell.Desktop;

/// <summary>The player's own machine.</summary>
sealed unsafe class SystemDevice(Window window, Picture picture) : IDevice
{
    const string Name = "Mossbell";

    public string Language { get => field ??= PreferredLanguage(); init; }

    static string PreferredLanguage()
    {
        // The list belongs to SDL and is freed on return, so the language is copied into a string
        // before that. Only the first choice counts, and without its country: pt for Brazil is
        // just "pt".
        using var preferred = SDL_GetPreferredLocales();
        return preferred is { Count: > 0 } ? Marshal.PtrToStringUTF8((nint)preferred[0].language) ?? "en" : "en";
    }

    public string Model => $"PC ({RuntimeInformation.OSArchitecture})";
    public string System => RuntimeInformation.OSDescription;

    /// <summary>
    /// Without a usable folder the data goes to a new temporary one, whose name differs from run to
    /// run, so the next run won't find it.
    /// </summary>
    public string DataFolder { get => field ??= OwnFolder(Environment.SpecialFolder.LocalApplicationData) ?? Directory.CreateTempSubdirectory("mossbell-").FullName; init; }
    public string PictureFolder { get => field ??= OwnFolder(Environment.SpecialFolder.MyPictures) ?? DataFolder; init; }

    /// <summary>The game's folder in one of the user's; null where that can't be had.</summary>
    static string? OwnFolder(Environment.SpecialFolder place)
    {
        try
        {
            var users = Environment.GetFolderPath(place, Environment.SpecialFolderOption.Create);
            // An empty path means that the system has no such folder; combining it would give a
            // folder relative to the working directory.
            return users.Length == 0 ? null : Directory.CreateDirectory(Path.Combine(users, Name)).FullName;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.ErrorOnce($"There is no place for the game's files: {e.Message}");
            return null;
        }
    }

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set { if (!SDL_SetClipboardText(value)) Log.Error($"Nothing was copied: {SDL_GetError()}"); }
    }

    public void OpenLink(Uri address) => Open(address);
    /// <summary>
    /// Opens the folder that holds the file. The path is made full first, because a Uri built from
    /// a relative one throws.
    /// </summary>
    public void ShowInFolder(string file) => Open(new Uri(Path.GetDirectoryName(Path.GetFullPath(file))!));

    static void Open(Uri address) { if (!SDL_OpenURL(address.AbsoluteUri)) Log.Error($"{address} can't be opened: {SDL_GetError()}"); }

    public Texture TakePicture(int width, int height, params ReadOnlySpan<Camera> cameras) => picture.Take(width, height, cameras);

    public bool SavePicture(Texture photo, string file)
    {
        try { Photo.Write(photo, file); return true; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error($"{file} can't be written: {e.Message}"); return false; }
    }

    public void BeginTextEntry(Viewport where) => window.BeginText(where);
    public void EndTextEntry() => window.EndText();
    public void Quit() => window.IsClosing = true;
}
