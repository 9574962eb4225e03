using System.Security.Cryptography;

namespace Mossbell.Engine;

/// <summary>
/// A file that is there whatever happens: a new one is whole before it takes the old one's place, and the old one
/// stays as a backup. What can't be read is kept under another name before anything is written.
/// </summary>
public sealed class SafeFile(string path, string backup, Disk disk)
{
    readonly string fresh = path + ".new";
    readonly string mark = path + ".newest"; // tells the newest file from an older one, should they have changed places
    readonly List<string> unreadable = [];

    /// <summary>What was written last couldn't be read; something older was taken, or nothing.</summary>
    public bool IsLost { get; private set; }

    /// <exception cref="IOException">When there is no room or no right to write; the files are as they were.</exception>
    public void Write(byte[] content)
    {
        try
        {
            FinishWriting();
            KeepUnreadable();
            disk.Write(fresh, content);
            disk.Write(mark, SHA256.HashData(content));
            if (disk.Exists(path)) disk.Move(path, backup);
            disk.Move(fresh, path);
        }
        catch (UnauthorizedAccessException e) { throw new IOException(e.Message, e); }
    }

    /// <summary>The last time may have ended between the two moves.</summary>
    void FinishWriting()
    {
        if (!disk.Exists(path) && IsNewest(TryRead(fresh))) disk.Move(fresh, path);
    }

    byte[]? TryRead(string name)
    {
        try { return disk.Exists(name) ? disk.Read(name) : null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
    }

    bool IsNewest(byte[]? content) => content is not null && SHA256.HashData(content).AsSpan().SequenceEqual(TryRead(mark));

    void KeepUnreadable()
    {
        for (; unreadable.Count > 0; unreadable.RemoveAt(0))
        {
            var aside = Aside(unreadable[0], "unreadable");
            disk.Move(unreadable[0], aside);
            Log.Error($"{unreadable[0]} can't be read. It is kept as {aside}");
        }
    }

    static string Aside(string name, string why) => $"{name}.{why}-{DateTime.Now:yyyyMMdd-HHmmss-fff}";

    /// <summary>For content that was understood only in part and will be written over.</summary>
    public void KeepCopy(byte[] content, string why)
    {
        var aside = Aside(path, why);
        try { disk.Write(aside, content); }
        catch (IOException e) { Log.Error($"{path} can't be copied: {e.Message}"); }
    }

    /// <summary>The newest content that makes sense, or null. If it isn't in its place, it is put there.</summary>
    public T? Read<T>(Func<byte[], T?> understand) where T : class
    {
        FinishWriting();
        unreadable.Clear();
        T? newest = null;
        byte[]? misplaced = null;
        var files = from name in (string[])[path, backup]
                    where disk.Exists(name)
                    let content = TryRead(name)
                    orderby IsNewest(content) descending
                    select (name, content);
        foreach (var (name, content) in files)
        {
            if (content is null || understand(content) is not { } value)
            {
                unreadable.Add(name);
                continue;
            }
            newest ??= value;
            if (name == path) break;
            misplaced = content; // what lies in its place is looked at as well: it may become the backup
        }
        IsLost = newest is null ? unreadable.Count > 0 : misplaced is not null && !IsNewest(misplaced);
        if (misplaced is not null) PutInPlace(misplaced);
        return newest;
    }

    void PutInPlace(byte[] content)
    {
        try { Write(content); }
        catch (IOException e) { Log.Error($"{path} can't be put in order: {e.Message}"); }
    }
}
