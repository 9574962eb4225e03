using Mossbell.Engine;

namespace Mossbell.Sounds;

/// <summary>Plays a tune: every part by itself, then all together in one room.</summary>
public static class Band
{
    public static SoundClip Play(Tune tune, string name) => Finish(Perform(tune), name);

    public static Sound Perform(Tune tune)
    {
        double ring = tune.Loops ? 0 : 1.5 + 3 * tune.Size; // until all is silent
        int frames = (int)Math.Round((tune.Seconds + ring) * Sound.Rate);
        Func<Sound, float> loudness = tune.Loops ? Loudness.Whole : Loudness.Moment;
        Sound all = new(frames), heard = new(frames);
        foreach (var part in tune.Parts)
        {
            Perform(part, heard, tune.Loops);
            // Beside each other by what the ear says, whatever the instruments make of their numbers.
            float gain = Sound.Gain(part.Level - 20 - loudness(heard));
            all.Add(heard, 0, gain, gain, false);
        }
        new Room(tune.Size).Answer(all, heard, tune.Loops);
        all.Add(heard, 0, tune.Room, tune.Room, false);
        foreach (var side in (float[][])[all.Left, all.Right]) Filter.High(32).Run(side, tune.Loops);
        Level(all, tune.Loudness - loudness(all));
        return tune.Loops ? all : Cut(all);
    }

    static void Perform(Part part, Sound heard, bool loops)
    {
        heard.Clear();
        var known = new Dictionary<(float, float, int, int), Sound>();
        var chance = new Noise((uint)part.Notes.Count);
        foreach (var note in part.Notes)
        {
            // People are never quite on time, nor quite as loud as before.
            float late = chance.Next() * 0.006f, length = part.Instrument.Rings ? 0 : MathF.Round(note.Seconds, 2);
            int force = Math.Clamp((int)MathF.Round(note.Force * (1 + chance.Next() * 0.06f) * 12), 1, 12), take = chance.Next() < 0 ? 0 : 1;
            var key = (note.Pitch, length, force, take);
            if (!known.TryGetValue(key, out var sound)) known[key] = sound = part.Instrument.Play(Pitch.Frequency(note.Pitch), length, force / 12f, take);
            double at = note.At + late;
            heard.Add(sound, loops ? at : Math.Max(0, at), MathF.Sqrt(1 - part.Pan), MathF.Sqrt(1 + part.Pan), loops);
        }
        foreach (var (frequency, q, decibels) in part.Instrument.Body)
            foreach (var side in (float[][])[heard.Left, heard.Right]) Filter.Bell(frequency, q, decibels).Run(side, loops);
    }

    /// <summary>Leaves out the silence at the end.</summary>
    static Sound Cut(Sound sound)
    {
        int last = sound.Frames - 1;
        while (last > 0 && Math.Max(Math.Abs(sound.Left[last]), Math.Abs(sound.Right[last])) < 0.0006f) last--;
        var cut = new Sound(sound.Left[..(last + 1)], sound.Right[..(last + 1)]);
        int fade = Math.Min(cut.Frames / 4, Sound.Rate / 2); // a great bell may still ring
        for (int i = 0; i < fade; i++) { cut.Left[^(i + 1)] *= (float)i / fade; cut.Right[^(i + 1)] *= (float)i / fade; }
        return cut;
    }

    static void Level(Sound sound, float decibels)
    {
        float gain = Sound.Gain(decibels);
        foreach (var side in (float[][])[sound.Left, sound.Right])
            for (int i = 0; i < side.Length; i++) side[i] = Bend(side[i] * gain);
    }

    /// <summary>Rounds off the few peaks that would reach beyond what can be told.</summary>
    static float Bend(float x) => MathF.Abs(x) < 0.75f ? x : MathF.CopySign(0.75f + 0.2f * MathF.Tanh((MathF.Abs(x) - 0.75f) / 0.2f), x);

    public static SoundClip Finish(Sound sound, string name)
    {
        var samples = new short[sound.Frames * 2];
        for (int i = 0; i < sound.Frames; i++) (samples[i * 2], samples[i * 2 + 1]) = (Round(sound.Left[i]), Round(sound.Right[i]));
        return new SoundClip(name, Sound.Rate, 2, samples);
    }

    /// <summary>To thirteen bits: nobody hears finer steps, and the files are a third smaller.</summary>
    static short Round(float sample) => (short)(MathF.Round(sample * 4095) * 8);
}
