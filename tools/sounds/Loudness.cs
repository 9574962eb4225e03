namespace Mossbell.Sounds;

/// <summary>How loud a sound is to the ear, in decibels (LUFS), by the measure that broadcasters use (BS.1770).</summary>
public static class Loudness
{
    /// <summary>The whole of a piece; what is silent or far below the rest doesn't count.</summary>
    public static float Whole(Sound sound)
    {
        var blocks = Blocks(sound, 0.4, 0.1);
        double Mean(double gate) { double sum = 0; int count = 0; foreach (double b in blocks) if (b > gate) { sum += b; count++; } return count == 0 ? 0 : sum / count; }
        return Level(Mean(Mean(1e-7) * 0.1));
    }

    /// <summary>The loudest moment, as long as the ear needs to judge.</summary>
    public static float Moment(Sound sound) => Level(Blocks(sound, 0.2, 0.05).Max());

    static float Level(double power) => (float)(-0.691 + 10 * Math.Log10(power + 1e-12));

    static List<double> Blocks(Sound sound, double seconds, double every)
    {
        int step = (int)(every * Sound.Rate), steps = (int)Math.Round(seconds / every);
        var sums = new double[Math.Max(1, sound.Frames / step)];
        Add(sound.Left);
        Add(sound.Right);
        var blocks = new List<double>();
        for (int i = 0; i <= Math.Max(0, sums.Length - steps); i++)
        {
            double sum = 0;
            for (int k = i; k < Math.Min(i + steps, sums.Length); k++) sum += sums[k];
            blocks.Add(sum / (step * steps));
        }
        return blocks;

        void Add(float[] samples)
        {
            var head = Filter.Shelf(1499, 0.7072, 4);
            var rumble = Filter.High(38.135, 0.5003);
            for (int i = 0; i < samples.Length && i / step < sums.Length; i++)
            {
                float heard = rumble.Step(head.Step(samples[i]));
                sums[i / step] += (double)heard * heard;
            }
        }
    }
}
