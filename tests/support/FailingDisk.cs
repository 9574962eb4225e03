namespace Mossbell.Tests;

/// <summary>Nothing runs after it, as when the power is cut.</summary>
public sealed class PowerCut : Exception;

/// <summary>A disk that stops at one of its steps, in the midst of what it writes.</summary>
public sealed class FailingDisk(Random random) : Disk
{
    readonly List<string> unsafeFiles = [];

    /// <summary>How many steps still succeed.</summary>
    public int StepsLeft { get; set; } = int.MaxValue;
    public bool IsFull { get; set; }

    public override void Write(string path, ReadOnlySpan<byte> content, bool flush)
    {
        if (!flush) unsafeFiles.Add(path);
        if (StepsLeft > 0 && !IsFull) base.Write(path, content, flush);
        else base.Write(path, content[..random.Next(content.Length)], flush);
        if (IsFull) throw new IOException("No space left on device");
        Count();
    }

    public override void Move(string from, string to)
    {
        if (StepsLeft > 0) base.Move(from, to);
        Count();
    }

    void Count()
    {
        if (StepsLeft-- > 0) return;
        foreach (var path in unsafeFiles.Where(File.Exists)) File.WriteAllBytes(path, File.ReadAllBytes(path).AsSpan(0, random.Next(2) * (int)new FileInfo(path).Length));
        throw new PowerCut();
    }
}
