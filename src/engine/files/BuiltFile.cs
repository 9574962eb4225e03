/*
 * Packs sprite sheets, meshes and sounds into bytes and reads them back. Each format hands its
 * mark and a callback to the shared Write or Read, which keep the mark as plain ASCII in front of
 * a zlib stream and run the callback on that stream. Nothing in the stream names its values, so a
 * reader must take them in the order and types in which the writer put them. A change to one side
 * needs the same change on the other, and a new mark, or bytes built before would be misread.
 */
using System.IO.Compression;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Mossbell.Engine;

/// <summary>What the files of the content builder share: a mark, a version and packed contents.</summary>
static class BuiltFile
{
    public static byte[] Write(string mark, Action<BinaryWriter> write, CompressionLevel level = CompressionLevel.Fastest)
    {
        var file = new MemoryStream();
        file.Write(System.Text.Encoding.ASCII.GetBytes(mark));
        using (var packed = new ZLibStream(file, level, true))
        using (var writer = new BinaryWriter(packed)) write(writer);
        // Closing the packer is what pushes its last bytes into the file, so the array is taken
        // only after both usings have ended.
        return file.ToArray();
    }

    public static T Read<T>(string mark, byte[] bytes, Func<BinaryReader, T> read)
    {
        // The length comes first, so that a file shorter than the mark fails as bad data and not
        // as a bad range.
        if (bytes.Length < mark.Length || System.Text.Encoding.ASCII.GetString(bytes, 0, mark.Length) != mark) throw new InvalidDataException($"The file doesn't begin with {mark}.");
        using var reader = new BinaryReader(new ZLibStream(new MemoryStream(bytes, mark.Length, bytes.Length - mark.Length), CompressionMode.Decompress));
        return read(reader);
    }

    public static void WriteAll<T>(this BinaryWriter writer, T[] values) where T : unmanaged
    {
        writer.Write(values.Length);
        // Raw memory without a second length: the count above is in values, not bytes, and the
        // field layout of T is part of the format.
        writer.Write(MemoryMarshal.AsBytes(values.AsSpan()));
    }

    public static T[] ReadAll<T>(this BinaryReader reader) where T : unmanaged
    {
        int count = reader.ReadInt32();
        // Checked before the array is made, so a broken count can't ask for more than 268,435,456
        // values.
        if (count is < 0 or > 1 << 28) throw new InvalidDataException("A list in the file has no sound length.");
        var values = new T[count];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        return values;
    }
}

public static class SheetFile
{
    const string Mark = "MSH2";

    public static byte[] Write(SpriteSheet sheet) => BuiltFile.Write(Mark, w =>
    {
        w.Write(sheet.Sprites.Length);
        foreach (var s in sheet.Sprites)
        {
            w.Write(s.Name);
            // Read picks these nine by index: 0 to 3 are cast back to int, 4 to 7 are the border,
            // 8 is the density.
            w.WriteAll<float>([s.X, s.Y, s.Width, s.Height, s.Border.X, s.Border.Y, s.Border.Z, s.Border.W, s.Density]);
        }
        w.Write(sheet.Texture.Width);
        w.Write(sheet.Texture.Height);
        w.Write(sheet.Texture.Repeats);
        w.WriteAll(sheet.Texture.Pixels);
    });

    public static SpriteSheet Read(string path, byte[] bytes) => BuiltFile.Read(Mark, bytes, r =>
    {
        var places = ReadPlaces(r);
        int width = r.ReadInt32(), height = r.ReadInt32();
        bool repeats = r.ReadBoolean();
        var texture = new Texture(path, width, height, r.ReadAll<byte>()) { Repeats = repeats };
        // Four bytes a pixel: a picture of 2 by 3 needs 24.
        if (texture.Pixels.Length != width * height * 4) throw new InvalidDataException("The picture's size doesn't fit its pixels.");
        return new SpriteSheet(texture, Array.ConvertAll(places, p => new Sprite(p.Name, texture, (int)p.At[0], (int)p.At[1], (int)p.At[2], (int)p.At[3], new(p.At[4], p.At[5], p.At[6], p.At[7]), p.At[8])));
    });

    /// <summary>The sprites' names, without unpacking the picture.</summary>
    public static string[] ReadNames(byte[] bytes) => BuiltFile.Read(Mark, bytes, static r => Array.ConvertAll(ReadPlaces(r), static p => p.Name));

    /// <summary>
    /// Leaves the reader just before the texture's width, where Read goes on. ReadNames stops here,
    /// which spares it the pixels because they come last.
    /// </summary>
    static (string Name, float[] At)[] ReadPlaces(BinaryReader reader)
    {
        var places = new (string, float[])[reader.ReadInt32()];
        for (int i = 0; i < places.Length; i++) places[i] = (reader.ReadString(), reader.ReadAll<float>());
        return places;
    }
}

public static class MeshFile
{
    const string Mark = "MMS1";

    public static byte[] Write(Mesh mesh) => BuiltFile.Write(Mark, w => Write(w, mesh));

    static void Write(BinaryWriter w, Mesh mesh)
    {
        w.WriteAll(mesh.Vertices);
        w.WriteAll(mesh.Indices);
        w.Write(mesh.Parts.Length);
        foreach (var part in mesh.Parts) { w.Write(part.Material); w.Write(part.Start); w.Write(part.Count); }
        w.Write(mesh.Joints.Length);
        // The matrix goes as a list of one, with its count, which is why Read takes item 0.
        foreach (var joint in mesh.Joints) { w.Write(joint.Node); w.WriteAll<Matrix4x4>([joint.FromMesh]); }
        w.Write(mesh.Coarse is not null);
        if (mesh.Coarse is { } coarse) Write(w, coarse);
    }

    public static Mesh Read(string path, byte[] bytes) => BuiltFile.Read(Mark, bytes, r => Read(path, r));

    static Mesh Read(string name, BinaryReader r)
    {
        var vertices = r.ReadAll<MeshVertex>();
        var indices = r.ReadAll<ushort>();
        var parts = new MeshPart[r.ReadInt32()];
        for (int i = 0; i < parts.Length; i++) parts[i] = new(r.ReadString(), r.ReadInt32(), r.ReadInt32());
        var joints = new MeshJoint[r.ReadInt32()];
        for (int i = 0; i < joints.Length; i++) joints[i] = new(r.ReadString(), r.ReadAll<Matrix4x4>()[0]);
        // With 4 vertices, indices 0 to 3 pass. The coarse mesh is checked against its own
        // vertices in the nested call below.
        if (Array.Exists(indices, i => i >= vertices.Length)) throw new InvalidDataException("A triangle names a corner that isn't there.");
        return new Mesh { Name = name, Vertices = vertices, Indices = indices, Parts = parts, Joints = joints, Coarse = r.ReadBoolean() ? Read(name + " (coarse)", r) : null };
    }
}

/// <summary>Keeps a sound as what it differs from a straight line: a curve as smooth as a sound then packs to half its size.</summary>
public static class SoundFile
{
    const string Mark = "MSN2";

    public static byte[] Write(SoundClip clip) => BuiltFile.Write(Mark, w =>
    {
        w.Write(clip.Rate);
        w.Write(clip.Channels);
        w.WriteAll(Bend(clip.Samples, clip.Channels));
    }, CompressionLevel.Optimal);

    public static SoundClip Read(string path, byte[] bytes) => BuiltFile.Read(Mark, bytes, r =>
    {
        int rate = r.ReadInt32(), channels = r.ReadInt32();
        if (rate <= 0 || channels is not (1 or 2)) throw new InvalidDataException("The sound has no rate or channels.");
        return new SoundClip(path, rate, channels, Straighten(r.ReadAll<byte>(), channels));
    });

    /// <summary>The left side and what the right differs from it; first all low bytes, then all high ones.</summary>
    static byte[] Bend(short[] samples, int channels)
    {
        var bytes = new byte[samples.Length * 2];
        for (int channel = 0, to = 0; channel < channels; channel++)
        {
            int before = 0, last = 0;
            for (int i = channel; i < samples.Length; i += channels, to++)
            {
                // The bend is the second difference: mono samples 100, 110, 121 give 100, -90, 1,
                // and the next line turns these into 200, 179, 2. Bits above the sixteenth are
                // dropped, which does no harm, as Straighten also counts in 16 bits and wraps back
                // to the same sample.
                int now = samples[i] - (channel == 1 ? samples[i - 1] : 0), bend = now - 2 * last + before;
                (before, last) = (last, now);
                bend = (short)bend << 1 ^ (short)bend >> 15; // small ones stay small, whatever their sign
                bytes[to] = (byte)bend;
                // Small bends have a high byte of 0, so the second half becomes long runs that
                // pack well.
                bytes[samples.Length + to] = (byte)(bend >> 8);
            }
        }
        return bytes;
    }

    static short[] Straighten(byte[] bytes, int channels)
    {
        var samples = new short[bytes.Length / 2];
        for (int channel = 0, from = 0; channel < channels; channel++)
        {
            int before = 0, last = 0;
            for (int i = channel; i < samples.Length; i += channels, from++)
            {
                int bend = bytes[from] | bytes[samples.Length + from] << 8;
                // Undoes the folding of the sign, then the second difference: 179 gives 89 ^ -1 =
                // -90, and -90 + 2 * 100 - 0 = 110.
                int now = (short)((bend >> 1 ^ -(bend & 1)) + 2 * last - before);
                (before, last) = (last, now);
                // The left side was restored in the pass before, so the sample to the left is
                // already whole.
                samples[i] = (short)(now + (channel == 1 ? samples[i - 1] : 0));
            }
        }
        return samples;
    }
}
