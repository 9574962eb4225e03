/*
 * Checks the sound mixer by listening to its output. Hear pulls samples from Mixer.Mix and so
 * moves playback on by exactly that much time; where nobody listens, the steps move it instead.
 * Most tests use a clip of constant level that lasts one second, so any jump in the output comes
 * from the mixer and lengths are easy to add up. The last test sends samples through the sound
 * file format and back.
 */
namespace Mossbell.Tests;

public class MixerTests : Stage
{
    static readonly SoundClip steady = Clip(0.5f, Mixer.Rate);

    static SoundClip Clip(float level, int frames, int rate = Mixer.Rate) => new("clip", rate, 1, [.. Enumerable.Repeat((short)(level * short.MaxValue), frames)]);

    static AudioSource Source(SoundClip clip, bool loop = false)
    {
        var source = new SceneObject("source").Add<AudioSource>();
        (source.Clip, source.Loop) = (clip, loop);
        return source;
    }

    /// <summary>
    /// The output is interleaved stereo: the array holds two samples per frame, while Mix is told
    /// the number of frames.
    /// </summary>
    static float[] Hear(float seconds)
    {
        var samples = new float[(int)(seconds * Mixer.Rate) * 2];
        Mixer.Mix(samples, samples.Length / 2);
        return samples;
    }

    [Fact]
    public void What_is_cut_off_or_changed_does_not_crackle()
    {
        var source = Source(steady, true);
        source.Play();
        Assert.Equal(0.5f, Hear(0.1f)[^1], 0.001f);
        foreach (var change in new Action[] { () => source.Volume = 0.2f, source.Pause, source.UnPause, source.Stop })
        {
            change();
            var heard = Hear(0.1f);
            // Compares each sample with the one before it on the same channel, two places back. A
            // hard cut from 0.5 to 0 would be a jump of 0.5; the limit of 0.01 forces a ramp.
            for (int i = 2; i < heard.Length; i++) Assert.InRange(Math.Abs(heard[i] - heard[i - 2]), 0, 0.01f);
        }
        Assert.Equal(0, Hear(0.01f)[^1]);
    }

    /// <summary>
    /// The clip lasts 1 s. 0.6 s and 0.3 s are heard, and the paused second between them doesn't
    /// count, so it still plays at 0.9 s and has ended at 1.1 s. Played again, it must last past
    /// 0.9 s, which shows that it began at zero.
    /// </summary>
    [Fact]
    public void A_paused_source_goes_on_where_it_was_and_a_stopped_one_begins_anew()
    {
        var source = Source(steady);
        source.Play();
        Hear(0.6f);
        source.Pause();
        Assert.False(source.IsPlaying);
        Hear(1);
        source.UnPause();
        Hear(0.3f);
        Assert.True(source.IsPlaying);
        Hear(0.2f);
        Assert.False(source.IsPlaying);

        source.Play();
        Hear(0.9f);
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void A_loop_goes_round_without_a_gap_also_at_another_rate()
    {
        // 100 turns of a wave fill the clip exactly, so the seam must not show.
        var wave = Enumerable.Range(0, 32000).Select(static i => (short)(16000 * Math.Sin(2 * Math.PI * 100 * i / 32000))).ToArray();
        var source = Source(new SoundClip("wave", 32000, 1, wave), true);
        source.Play();
        var heard = Hear(2.5f);
        for (int i = 0; i < heard.Length / 2; i++) Assert.Equal(16000f / short.MaxValue * Math.Sin(2 * Math.PI * 100 * i / Mixer.Rate), heard[i * 2], 0.001);
    }

    /// <summary>
    /// The delay takes 15 steps and the clip 30, so it ends about step 45; the checks lie one step
    /// to either side.
    /// </summary>
    [Fact]
    public void Without_a_listener_the_steps_move_the_time_on()
    {
        var source = Source(steady);
        source.PlayDelayed(0.5f);
        Step(44);
        Assert.True(source.IsPlaying);
        Step(2);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_sound_file_gives_back_every_sample()
    {
        var random = new Random(1);
        foreach (int channels in new[] { 1, 2 })
        {
            // The first four samples jump across the whole range, a difference that doesn't fit
            // into a short. Next excludes its upper bound, hence the + 1. The 2004 samples divide
            // evenly into two channels.
            short[] samples = [short.MinValue, short.MaxValue, short.MaxValue, short.MinValue, .. Enumerable.Range(0, 2000).Select(_ => (short)random.Next(short.MinValue, short.MaxValue + 1))];
            var read = SoundFile.Read("clip", SoundFile.Write(new SoundClip("clip", 32000, channels, samples)));
            Assert.Equal((32000, channels), (read.Rate, read.Channels));
            Assert.Equal(samples, read.Samples);
        }
    }
}
