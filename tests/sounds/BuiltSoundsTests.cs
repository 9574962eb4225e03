/*
 * Reads all built sounds in the order of their paths, measures them in parallel and writes one
 * line for each into a text file. Only then are the limits checked, so the figures are there to
 * look at even when a sound breaks them.
 */
using Mossbell.Sounds;

namespace Mossbell.Tests;

/// <summary>Measures every sound that the builder made, and leaves the figures in artifacts/sounds.txt.</summary>
public class BuiltSoundsTests
{
    sealed record Figures(string Path, float Seconds, float Loudness, float Peak, float Seam, float Steepest)
    {
        public override string ToString() => FormattableString.Invariant($"{Path,-28} {Seconds,6:F1} s {Loudness,7:F1} LUFS, peak {Sound.Decibels(Peak),5:F1} dB, jump at the seam {Seam:F3}, steepest {Steepest:F3}");
    }

    static Figures Measure(SoundClip clip)
    {
        Assert.Equal((Sound.Rate, 2), (clip.Rate, clip.Channels));
        var sound = new Sound(clip.Frames);
        // Left and right samples take turns in the clip. Dividing by 32768 brings 16-bit values
        // into the range from -1 to just below 1.
        for (int i = 0; i < clip.Frames; i++) (sound.Left[i], sound.Right[i]) = (clip.Samples[i * 2] / 32768f, clip.Samples[i * 2 + 1] / 32768f);
        float steepest = 0;
        for (int i = 1; i < clip.Frames; i++) steepest = Math.Max(steepest, Math.Abs(sound.Left[i] - sound.Left[i - 1]));
        // Music is judged by its loudness as a whole, a short effect by its loudest moment. The
        // seam is the step from the last sample back to the first.
        return new(clip.Name, clip.Seconds, IsMusic(clip.Name) ? Loudness.Whole(sound) : Loudness.Moment(sound), sound.Peak, Math.Abs(sound.Left[0] - sound.Left[^1]), steepest);
    }

    static bool IsMusic(string path) => path.StartsWith("Sound/BGM/", StringComparison.Ordinal);

    [Fact]
    public void No_piece_jumps_out_overdrives_or_clicks()
    {
        Resources.Open(Repository.BuiltContent);
        var clips = Resources.Paths.Where(static p => p.StartsWith("Sound/", StringComparison.Ordinal)).Order(StringComparer.Ordinal).Select(static p => Resources.Load<SoundClip>(p)!);
        var sounds = clips.AsParallel().AsOrdered().Select(Measure).ToList(); // they are read one by one, and measured side by side
        Directory.CreateDirectory(Path.Combine(Repository.Root, "artifacts"));
        File.WriteAllLines(Path.Combine(Repository.Root, "artifacts/sounds.txt"), sounds.Select(static s => s.ToString()));

        Assert.NotEmpty(sounds);
        // A seam steeper than any step within the sound would be heard as a click when it repeats.
        Assert.DoesNotContain(sounds, static s => s.Peak > 0.97f || s.Seam > s.Steepest);
        Assert.DoesNotContain(sounds, static s => IsMusic(s.Path) ? s.Loudness is < -23 or > -18.5f : s.Loudness is < -36 or > -11);
    }
}
