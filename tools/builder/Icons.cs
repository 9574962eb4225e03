/*
 * Takes an icon's SVG body from the set's JSON file, wraps it in a drawing of 32 by 32 and keeps
 * the result as a picture. The file is parsed at the first search, and the lock lets makers on
 * several threads share it.
 */
using System.Text.Json;
using SkiaSharp;
using Svg.Skia;

namespace Mossbell.Builder;

/// <summary>The icons of the installed set, by their names.</summary>
public sealed class Icons(string packages)
{
    readonly string file = Path.Combine(packages, "@iconify-json/fluent-emoji-flat/icons.json");
    readonly Dictionary<string, SKPicture?> drawn = [];
    JsonElement? icons;

    public string Version => File.Exists(file) ? new FileInfo(file).Length.ToString() : "none";

    public SKPicture? Find(string name)
    {
        lock (drawn)
        {
            if (drawn.TryGetValue(name, out var known)) return known;
            icons ??= JsonDocument.Parse(File.ReadAllBytes(file)).RootElement.GetProperty("icons");
            // Unknown names are remembered as null, so they are looked up only once.
            if (!icons.Value.TryGetProperty(name, out var icon)) return drawn[name] = null;
            using var svg = new SKSvg();
            svg.FromSvg($"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 32 32\" width=\"32\" height=\"32\">{icon.GetProperty("body").GetString()}</svg>");
            // The recording outlives svg, which is disposed here, and its bounds are 32 by 32
            // however little the icon covers.
            using var recorder = new SKPictureRecorder();
            recorder.BeginRecording(new SKRect(0, 0, 32, 32)).DrawPicture(svg.Picture);
            return drawn[name] = recorder.EndRecording();
        }
    }
}
