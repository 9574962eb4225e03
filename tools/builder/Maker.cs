using Mossbell.Engine;

namespace Mossbell.Builder;

/// <summary>A file under content/, with its path from there.</summary>
public sealed record Source(string Path, string File)
{
    public string Name => Path[..^System.IO.Path.GetExtension(Path).Length];
    public string Text => System.IO.File.ReadAllText(File);
}

/// <summary>Makes the game's files from one kind of source.</summary>
public abstract class Maker
{
    /// <summary>The sources' ending, as ".model".</summary>
    public abstract string Ending { get; }

    /// <summary>Later stages see what earlier ones made.</summary>
    public virtual int Stage => 0;

    /// <summary>For makers that ask the engine for resources: it belongs to one thread at a time, and makers run side by side.</summary>
    protected static Lock EngineTurn { get; } = new();

    /// <summary>Changes when the maker would make something else of the same source; then all its sources are made anew.</summary>
    public virtual string Version => GetType().Assembly.ManifestModule.ModuleVersionId.ToString();

    /// <exception cref="TextMistake">With the place of the mistake.</exception>
    public abstract void Make(Source source, Products products);
}

/// <summary>What a maker writes for one source, and what else it read for that.</summary>
public sealed class Products(string content, string output)
{
    readonly List<string> written = [], read = [];

    public IReadOnlyList<string> Written => written;
    public IReadOnlyList<string> Read => read;

    /// <summary>A path under content/ that the result depends on, whether it exists or not.</summary>
    public string? ReadContent(string path)
    {
        if (!read.Contains(path)) read.Add(path);
        var file = Path.Combine(content, path);
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }

    /// <summary>The result depends on whatever a resource is made from.</summary>
    public void NoteSources(string resource)
    {
        var folder = Path.Combine(content, Path.GetDirectoryName(resource)!);
        if (resource.IndexOfAny(Path.GetInvalidPathChars()) >= 0 || !Directory.Exists(folder)) return;
        foreach (var file in Directory.EnumerateFiles(folder, Path.GetFileName(resource) + ".*"))
            if (Path.GetRelativePath(content, file).Replace('\\', '/') is var path && !read.Contains(path)) read.Add(path);
    }

    /// <summary>The models of a folder by their paths; the result then depends on which there are.</summary>
    public IEnumerable<string> ModelsIn(string folder)
    {
        if (!read.Contains(folder)) read.Add(folder);
        var full = Path.Combine(content, folder);
        if (!Directory.Exists(full)) return [];
        return Directory.EnumerateFiles(full, "*.model").Select(Path.GetFileNameWithoutExtension).Where(static n => char.IsUpper(n![0])).Order(StringComparer.Ordinal).Select(name => $"{folder}/{name}");
    }

    public void Write(string path, byte[] bytes)
    {
        var file = Path.Combine(output, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, bytes);
        written.Add(path);
    }

    public void Write(string path, string text) => Write(path, System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>The text of a template, model or sheet with its pieces, each of which the result then depends on.</summary>
    public TemplateNode Assemble(Source source) => Assemble(source.Path, source.Text);

    public TemplateNode Assemble(string file, string text)
    {
        var pieces = new Dictionary<string, TemplateNode?>();
        return TemplateNode.Parse(text, file).Assemble(Piece);

        TemplateNode? Piece(string path)
        {
            if (pieces.TryGetValue(path, out var known)) return known;
            var ending = Path.GetExtension(file);
            if (ending is ".sprites" or ".actions") return pieces[path] = ReadContent(path + ending) is { } sheet ? TemplateNode.Parse(sheet, path + ending) : null;
            if (ReadContent(path + ".template") is { } text) return pieces[path] = TemplateNode.Parse(text, path + ".template");
            if (ReadContent(path + ".model") is not { } model) return pieces[path] = null;
            // A model takes others as clay; a template takes what the sculptor made of them.
            var built = Path.Combine(output, path + ".template");
            return pieces[path] = TemplateNode.Parse(file.EndsWith(".model", StringComparison.Ordinal) ? model : File.ReadAllText(built), path + ".model");
        }
    }
}
