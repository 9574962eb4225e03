namespace Mossbell.Engine;

/// <summary>A sound as samples from -1 to 1; two channels alternate.</summary>
public sealed class SoundClip(string name, int rate, int channels, short[] samples)
{
    public string Name { get; } = name;
    public int Rate { get; } = rate;
    public int Channels { get; } = channels;
    public short[] Samples { get; } = samples;
    public int Frames => Samples.Length / Channels;
    public float Seconds => (float)Frames / Rate;
}
