/*
 * Listens to what Band makes of a tune, by calculation instead of by ear. Short tunes are written
 * as text, read by TuneText and performed into samples, which are then checked for their loops,
 * loudness and peaks. The loudness meter itself is checked with a plain tone, and the instruments
 * are played directly to compare their pitch with the right frequency.
 */
using Mossbell.Sounds;

namespace Mossbell.Tests;

public class BandTests
{
    static Sound Play(string text) => Band.Perform(TuneText.Read(text, "x.tune"));

    /// <summary>
    /// The mean of the squared samples between two times in seconds.
    /// </summary>
    static double Power(float[] samples, double from, double to) => samples[(int)(from * Sound.Rate)..(int)(to * Sound.Rate)].Average(static s => (double)s * s);

    [Fact]
    public void What_rings_at_the_end_of_a_loop_is_heard_at_its_beginning()
    {
        // Four beats of one second, with the bell on the last, so it starts at 3 s and still rings
        // at 4 s. In a loop that rest is laid over the beginning, which must therefore be louder
        // than the silence just before the bell.
        const string Tune = "tune tempo=60 beats=4 {0}\npart bell bells\nsection A\nbell | . . . a5 |\nplay A";
        var loop = Play(string.Format(Tune, ""));
        Assert.Equal(4, loop.Frames / (double)Sound.Rate);
        Assert.True(Power(loop.Left, 0, 0.5) > Power(loop.Left, 2.4, 2.9) * 10);
        // The largest step between neighbouring samples. The step from the end back to the start
        // must be smaller, or the loop would click.
        double usual = Enumerable.Range(1, loop.Frames - 1).Max(i => Math.Abs(loop.Left[i] - loop.Left[i - 1]));
        Assert.True(Math.Abs(loop.Left[0] - loop.Left[^1]) < usual);

        var once = Play(string.Format(Tune, "loop=no"));
        Assert.Equal(0, Power(once.Left, 0, 2.9), 1e-9);
        Assert.True(once.Frames > 5 * Sound.Rate); // it may ring out
        Assert.Equal(0, once.Left[^1], 1e-4);
    }

    [Fact]
    public void Pieces_are_as_loud_as_they_say_whoever_plays()
    {
        foreach (var instrument in new[] { "flute", "harp", "bass", "drum" })
        {
            var sound = Play($"tune tempo=120 loudness=-19\npart one {instrument}\nsection A\none | x x x x |\nplay A A");
            Assert.Equal(-19, Loudness.Whole(sound), 0.3);
            Assert.InRange(sound.Peak, 0, 0.96f);
        }
    }

    [Fact]
    public void Loudness_is_measured_as_broadcasters_do()
    {
        // An amplitude of 0.1 is 20 · log10(0.1) = -20 dB, and at 997 Hz the meter should read the
        // same.
        var tone = Enumerable.Range(0, Sound.Rate * 2).Select(static i => 0.1f * MathF.Sin(2 * MathF.PI * 997 * i / Sound.Rate)).ToArray();
        Assert.Equal(-20, Loudness.Whole(new Sound(tone)), 0.1);
        // If the four silent seconds counted, only a third of the power would be left and the
        // reading would fall by almost 5 dB.
        Assert.Equal(-20, Loudness.Whole(new Sound([.. tone, .. new float[Sound.Rate * 4]])), 0.5); // silence doesn't count
    }

    [Theory]
    [InlineData("harp"), InlineData("guitar"), InlineData("mandolin"), InlineData("bass"), InlineData("marimba"), InlineData("musicbox"), InlineData("flute"), InlineData("horn")]
    public void Instruments_are_in_tune(string name)
    {
        var instrument = Instruments.Find(name)!;
        // The lowest note and two higher ones, 13 and 26 semitones up.
        foreach (int pitch in new[] { instrument.From, instrument.From + 13, instrument.From + 26 })
        {
            float expected = Pitch.Frequency(pitch);
            var sound = instrument.Play(expected, 0.9f, 0.8f, 1);
            double Phase(float[] samples, int from)
            {
                double re = 0, im = 0;
                int length = (int)(0.3 * Sound.Rate);
                for (int i = 0; i < length; i++)
                {
                    // The window fades both ends, so neighbouring tones disturb the reading less.
                    // The turn is counted from the start of the sound, not of the piece, so a note
                    // in tune has the same phase wherever it is read.
                    double window = 1 - Math.Cos(2 * Math.PI * i / length), turn = 2 * Math.PI * expected * (from + i) / Sound.Rate;
                    re += samples[from + i] * window * Math.Cos(turn);
                    im -= samples[from + i] * window * Math.Sin(turn);
                }
                return Math.Atan2(im, re);
            }
            // How far the tone has run ahead of the right one after a tenth of a second.
            const double Later = 0.1;
            var samples = sound.Left.Zip(sound.Right, static (l, r) => l + r).ToArray();
            // The change of phase, brought into half a turn either way and made into Hz. Over 0.1
            // s this is clear only up to 5 Hz.
            double ahead = Math.IEEERemainder(Phase(samples, 3200 + (int)(Later * Sound.Rate)) - Phase(samples, 3200), 2 * Math.PI) / (2 * Math.PI * Later);
            // In cents, hundredths of a semitone: 1 Hz too high at 440 Hz is about 3.9.
            Assert.InRange(1200 * Math.Log2((expected + ahead) / expected), -9, 9);
        }
    }
}
