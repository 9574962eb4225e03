namespace Mossbell.Engine;

/// <summary>The few things that a <see cref="SafeFile"/> does with files; a test lets them go wrong.</summary>
public class Disk
{
    public virtual bool Exists(string path) => File.Exists(path);
    public virtual byte[] Read(string path) => File.ReadAllBytes(path);
    public virtual void Delete(string path) => File.Delete(path);

    /// <summary>Comes back when the bytes have reached the disk itself and a power cut leaves them alone.</summary>
    public virtual void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        file.Write(content);
        file.Flush(flushToDisk: true);
    }

    /// <summary>In one go; what had the new name is gone.</summary>
    public virtual void Move(string from, string to) => File.Move(from, to, overwrite: true);
}
