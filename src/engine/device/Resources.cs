using System.Text;

namespace Mossbell.Engine;

/// <summary>A file that the game reads itself.</summary>
public sealed class TextResource(string name, byte[] bytes)
{
    public string Name { get; } = name;
    public byte[] Bytes { get; } = bytes;
    public string Text => Encoding.UTF8.GetString(Bytes);
}

/// <summary>All sprites of one texture.</summary>
public sealed record SpriteSheet(Texture Texture, Sprite[] Sprites);

/// <summary>
/// What the content builder made, by path. The kind of a resource shows in its file's ending. A resource is read once
/// and shared while somebody holds it.
/// </summary>
public static class Resources
{
    static readonly Dictionary<string, string> files = [];
    static readonly Dictionary<string, WeakReference> loaded = [];
    static readonly Dictionary<string, TemplateNode> nodes = [];
    static readonly Dictionary<string, Material> materials = [];

    /// <summary>Reads one kind of file: path, bytes.</summary>
    static readonly Dictionary<string, Func<string, byte[], object>> kinds = new()
    {
        [".template"] = static (path, bytes) => new Template(path[(path.LastIndexOf('/') + 1)..], NodeOf(path, Encoding.UTF8.GetString(bytes))),
        [".bytes"] = static (path, bytes) => new TextResource(path, bytes),
        [".sheet"] = static (path, bytes) => SheetFile.Read(path, bytes),
        [".mesh"] = static (path, bytes) => MeshFile.Read(path, bytes),
        [".sound"] = static (path, bytes) => SoundFile.Read(path, bytes),
        [".motions"] = static (path, bytes) => ClipSet.Parse(Encoding.UTF8.GetString(bytes), null),
        [".ttf"] = static (path, bytes) => new Typeface(path, bytes),
    };

    /// <summary>Where the files are. Forgets everything read before.</summary>
    public static void Open(string folder)
    {
        files.Clear(); loaded.Clear(); nodes.Clear(); materials.Clear();
        if (!Directory.Exists(folder)) { Log.Error($"There is no content in {folder}."); return; }
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            var ending = Path.GetExtension(file);
            if (kinds.ContainsKey(ending)) files[Path.GetRelativePath(folder, file).Replace('\\', '/')[..^ending.Length]] = file;
        }
    }

    public static bool Exists(string path) => files.ContainsKey(path) || ClipNamed(path) is not null;
    public static IEnumerable<string> Paths => files.Keys;

    /// <summary>The names of a sheet's sprites, without loading it.</summary>
    public static string[] SpriteNames(string path) => files.TryGetValue(path, out var file) && file.EndsWith(".sheet", StringComparison.Ordinal) ? SheetFile.ReadNames(File.ReadAllBytes(file)) : [];

    /// <summary>The resource at a path, or null. A damaged file is logged and counts as missing.</summary>
    public static object? Load(string path)
    {
        if (loaded.TryGetValue(path, out var reference) && reference.Target is { } known) return known;
        if (!files.TryGetValue(path, out var file)) return ClipNamed(path);
        try
        {
            var resource = kinds[Path.GetExtension(file)](path, File.ReadAllBytes(file));
            loaded[path] = new WeakReference(resource);
            return resource;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or TextMistake or FormatException or ArgumentException or IndexOutOfRangeException or UnauthorizedAccessException or OverflowException)
        {
            Log.ErrorOnce($"{path} can't be read: {e.Message}");
            return null;
        }
    }

    public static T? Load<T>(string path) where T : class => Load(path) as T;

    public static void Unload(string path) => loaded.Remove(path);

    // ---- for templates ----

    public static bool IsResource(Type type) =>
        type == typeof(Sprite) || type == typeof(Texture) || type == typeof(Mesh) || type == typeof(Template) || type == typeof(Material)
        || type == typeof(SoundClip) || type == typeof(Typeface) || type == typeof(ClipSet);

    /// <summary>A sprite is named by its sheet's path and its own name: "Sprites/Common/Star".</summary>
    public static object? Named(Type type, string path)
    {
        if (type == typeof(Material)) return MaterialNamed(path);
        if (type == typeof(Texture)) return (Load(path) as SpriteSheet)?.Texture ?? SpriteNamed(path)?.Texture;
        return type == typeof(Sprite) ? SpriteNamed(path) : Load(path) is { } found && type.IsInstanceOfType(found) ? found : null;
    }

    public static Sprite? SpriteNamed(string path)
    {
        int cut = path.LastIndexOf('/');
        if (cut < 0 || Load(path[..cut]) is not SpriteSheet sheet) return null;
        var name = path.AsSpan(cut + 1);
        foreach (var sprite in sheet.Sprites) if (name.SequenceEqual(sprite.Name)) return sprite;
        return null;
    }

    /// <summary>One motion of a set: "Motions/Folk/walk".</summary>
    static Clip? ClipNamed(string path)
    {
        int cut = path.LastIndexOf('/');
        return cut > 0 && files.TryGetValue(path[..cut], out var file) && file.EndsWith(".motions", StringComparison.Ordinal) ? Load<ClipSet>(path[..cut])?[path[(cut + 1)..]] : null;
    }

    /// <summary>Shared by all who name it. "Water/Pond" is drawn by the shader Water; a name alone is lit.</summary>
    public static Material MaterialNamed(string name)
    {
        if (materials.TryGetValue(name, out var known)) return known;
        int cut = name.IndexOf('/');
        return materials[name] = cut < 0 ? new Material(name) : new Material(name[(cut + 1)..], name[..cut]);
    }

    static TemplateNode NodeOf(string path, string text) => TemplateNode.Parse(text, path + ".template").Assemble(Piece);

    /// <summary>The text of another template, as "use" needs it.</summary>
    static TemplateNode? Piece(string path)
    {
        if (nodes.TryGetValue(path, out var known)) return known;
        if (!files.TryGetValue(path, out var file) || !file.EndsWith(".template", StringComparison.Ordinal)) return null;
        return nodes[path] = TemplateNode.Parse(File.ReadAllText(file), path + ".template");
    }
}
