namespace Mossbell.Tests;

/// <summary>Nothing runs after it, as when the power is cut.</summary>
public sealed class PowerCut : Exception;

/// <summary>A disk that is full, or that stops at one of its steps, in the midst of what it writes.</summary>
public sealed class FailingDisk(Random random) : Disk
{
    /// <summary>How many steps still succeed.</summary>
    public int StepsLeft { get; set; } = int.MaxValue;
    public bool IsFull { get; set; }

    public override void Write(string path, ReadOnlySpan<byte> content)
    {
        bool isWhole = StepsLeft > 0 && !IsFull;
        base.Write(path, isWhole ? content : content[..random.Next(content.Length)]);
        if (IsFull) throw new IOException("No space left on device");
        Count();
    }

    public override void Move(string from, string to)
    {
        if (StepsLeft > 0) base.Move(from, to);
        Count();
    }

    void Count() { if (StepsLeft-- <= 0) throw new PowerCut(); }
}
