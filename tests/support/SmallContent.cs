using System.Text;

namespace Mossbell.Tests;

/// <summary>A few files for a test, opened in place of the game's content.</summary>
public static class SmallContent
{
    /// <param name="files">Paths with their endings, and what is in the files: texts or bytes.</param>
    public static void Open(params ReadOnlySpan<(string Path, object Content)> files)
    {
        var folder = Path.Combine(Device.Current.DataFolder, "content");
        foreach (var (path, content) in files)
        {
            var file = Path.Combine(folder, path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, content as byte[] ?? Encoding.UTF8.GetBytes((string)content));
        }
        Resources.Open(folder);
    }

    public static byte[] Sheet(params ReadOnlySpan<string> sprites)
    {
        var texture = new Texture("sheet", 1, 1, [255, 255, 255, 255]);
        return SheetFile.Write(new(texture, Array.ConvertAll(sprites.ToArray(), name => new Sprite(name, texture, 0, 0, 1, 1, default, 1))));
    }
}
