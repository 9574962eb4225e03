/*
 * Keeps a fixed table from a name to a ready-made instrument, so that a caller can look up a voice
 * and play it. The entries hold only settings: Plucked, Struck, Held and Beaten turn them into
 * samples in their own Play, and what an entry leaves out takes the default of its class or of
 * Instrument. The table is built once, before the first lookup, and asking twice for a name gives
 * the same object. Sharing works because the settings are set with init and Play keeps its
 * buffers, filters and noise in locals, so one note leaves nothing behind for the next.
 */
namespace Mossbell.Sounds;

/// <summary>Everybody who can be asked to play.</summary>
public static class Instruments
{
    /// <summary>
    /// Gives null for a name that isn't in the table, so the caller must check before it plays; a
    /// null name throws instead. Names are compared letter by letter, case included: "harp" is
    /// found, "Harp" is not. Renaming a key therefore silences whoever still asks for the old name,
    /// without an error here. Nothing is copied or created by a lookup, so two parts that ask for
    /// "flute" play the same object and differ only in what they pass to Play.
    /// </summary>
    public static Instrument? Find(string name) => all.GetValueOrDefault(name);

    /// <summary>
    /// A key written twice doesn't fail: the later entry replaces the earlier. Leaving out a
    /// setting can change behaviour: without Damp, harp and pizzicato ring on after the note, and
    /// without Skin, brush, shaker, sleighbells and clap are noise alone, whatever the pitch. The
    /// order of a Struck's tones matters, because Ring raises force / 0.8 to 1 + 0.5k: at force 0.4
    /// the first tone drops to a half, the third to a quarter. Players of a Held alternate left and
    /// right, so even counts keep the sides equal; the four fiddles, with Apart 7, sit at about -7,
    /// -2.3, 2.3 and 7 cents.
    /// </summary>
    static readonly Dictionary<string, Instrument> all = new()
    {
        // Strings that are plucked
        ["harp"] = new Plucked { Ring = 4, Soft = 0.06f, At = 0.36f, Bright = 2600, Strum = 0.035f, Body = [(180, 1, 2), (420, 1.2f, 1.5f)] },
        ["guitar"] = new Plucked { Ring = 2.6f, Soft = 0.13f, At = 0.22f, Bright = 3000, Damp = 0.12f, Strum = 0.018f, From = 45,
            Body = [(105, 2, 4), (210, 2, 3), (400, 1.5f, 1.5f), (2800, 1, -2)] },
        ["mandolin"] = new Plucked { Ring = 1.5f, Soft = 0.1f, At = 0.13f, Bright = 5000, Damp = 0.1f, Apart = 6, Strum = 0.012f, From = 62,
            Body = [(350, 1.5f, 3), (900, 1, 1.5f)] },
        ["banjo"] = new Plucked { Ring = 0.8f, Soft = 0.12f, At = 0.1f, Bright = 4500, Damp = 0.08f, Strum = 0.012f, From = 55,
            Body = [(500, 1, 4), (180, 1, -5)] },
        ["pizzicato"] = new Plucked { Ring = 0.6f, Shorter = 0.4f, Soft = 0.22f, At = 0.3f, Bright = 2200, Strum = 0.01f,
            Body = [(280, 1.5f, 3), (460, 1.5f, 2)] },
        ["bass"] = new Plucked { Ring = 1.9f, Shorter = 0.2f, Soft = 0.3f, At = 0.28f, Bright = 1100, Damp = 0.1f, From = 28,
            Body = [(95, 1.5f, 3), (190, 1.5f, 2)] },

        // Bars, bells and tines that are struck
        ["marimba"] = new Struck(new(1, 1, 1.3f), new(3.93f, 0.28f, 0.35f), new(9.2f, 0.08f, 0.12f)) { Shorter = 0.8f, Knock = 0.09f, KnockAt = 900 },
        ["xylophone"] = new Struck(new(1, 1, 0.7f), new(3, 0.35f, 0.25f), new(6.2f, 0.18f, 0.12f)) { Shorter = 0.8f, Knock = 0.2f, KnockAt = 2600, From = 72 },
        ["musicbox"] = new Struck(new(1, 1, 2.6f), new(2, 0.06f, 1.2f), new(3.02f, 0.1f, 0.9f), new(6.27f, 0.16f, 0.3f))
            { Shorter = 0.4f, Knock = 0.05f, KnockAt = 3500, Beat = 0.7f, From = 72, Body = [(900, 1, 2)] },
        ["celesta"] = new Struck(new(1, 1, 1.8f), new(2, 0.12f, 1), new(4, 0.14f, 0.45f))
            { Shorter = 0.5f, Knock = 0.06f, KnockAt = 700, Beat = 0.4f, From = 60 },
        ["glockenspiel"] = new Struck(new(1, 1, 2.6f), new(2.76f, 0.3f, 0.9f), new(5.4f, 0.16f, 0.35f))
            { Shorter = 0.5f, Knock = 0.06f, KnockAt = 5000, Beat = 0.5f, From = 79 },
        ["bells"] = new Struck(new(1, 1, 4.5f), new(0.5f, 0.1f, 3), new(2.01f, 0.28f, 2.4f), new(3.01f, 0.34f, 1.7f), new(4.2f, 0.1f, 0.7f), new(5.43f, 0.08f, 0.4f))
            { Shorter = 0.5f, Knock = 0.04f, KnockAt = 3000, Beat = 0.9f, From = 67 },
        ["towerbell"] = new Struck(new(1, 0.6f, 7), new(2, 1, 5), new(2.4f, 0.5f, 3.2f), new(3, 0.25f, 2), new(4, 0.55f, 1.6f), new(5.3f, 0.22f, 0.9f), new(6.6f, 0.12f, 0.5f))
            { Shorter = 0.3f, Knock = 0.06f, KnockAt = 1200, Beat = 0.6f, From = 50 },
        ["vibraphone"] = new Struck(new(1, 1, 4), new(4, 0.16f, 1.2f), new(10, 0.03f, 0.2f))
            { Shorter = 0.4f, Knock = 0.04f, KnockAt = 600, Beat = 1.2f, From = 53 },
        ["kalimba"] = new Struck(new(1, 1, 1.5f), new(2, 0.05f, 0.8f), new(5.4f, 0.2f, 0.16f), new(8.3f, 0.06f, 0.08f))
            { Shorter = 0.5f, Knock = 0.16f, KnockAt = 500, From = 60, Body = [(240, 1.5f, 3)] },
        ["woodblock"] = new Struck(new(1, 1, 0.09f), new(1.47f, 0.6f, 0.06f), new(2.9f, 0.25f, 0.03f))
            { Shorter = 0.2f, Knock = 0.25f, KnockAt = 2200, From = 81 },
        ["triangle"] = new Struck(new(1, 0.7f, 2.2f), new(2.72f, 1, 1.8f), new(3.9f, 0.8f, 1.4f), new(5.2f, 0.6f, 1))
            { Shorter = 0, Knock = 0.1f, KnockAt = 6000, Beat = 2, From = 86 },
        ["timpani"] = new Struck(new(1, 1, 1.6f), new(1.5f, 0.55f, 1.1f), new(1.98f, 0.35f, 0.8f), new(2.44f, 0.2f, 0.5f))
            { Shorter = 0.2f, Knock = 0.25f, KnockAt = 250, From = 38 },

        // Whatever holds a note
        ["flute"] = new Held { Fall = 2.4f, FallLoud = 1.5f, Ceiling = 3800, Attack = 0.055f, Release = 0.09f, Breath = 0.045f, Chiff = 0.2f,
            Vibrato = 14, From = 60 },
        ["whistle"] = new Held { Fall = 2.6f, FallLoud = 1.9f, Ceiling = 6000, Attack = 0.03f, Release = 0.06f, Breath = 0.035f, Chiff = 0.25f,
            Vibrato = 10, VibratoRate = 5.6f, From = 74 },
        ["ocarina"] = new Held { Fall = 3.4f, FallLoud = 2.7f, Even = 0.5f, Ceiling = 3000, Attack = 0.045f, Release = 0.08f, Breath = 0.05f,
            Chiff = 0.18f, Vibrato = 11, VibratoRate = 4.6f, From = 65 },
        ["clarinet"] = new Held { Fall = 1.7f, FallLoud = 1, Even = 0.06f, Ceiling = 2200, Attack = 0.05f, Release = 0.08f, Breath = 0.015f,
            Chiff = 0.04f, Vibrato = 4, From = 52 },
        ["bassoon"] = new Held { Fall = 1.4f, FallLoud = 0.9f, Ceiling = 1300, Formants = [(480, 2.2f), (1150, 0.6f)], Attack = 0.045f,
            Release = 0.07f, Breath = 0.01f, Chiff = 0.05f, Vibrato = 7, From = 36 },
        ["horn"] = new Held { Fall = 1.9f, FallLoud = 1, Ceiling = 1300, Formants = [(420, 0.8f)], Attack = 0.075f, Release = 0.14f, Vibrato = 4,
            Players = 2, Apart = 3, From = 48 },
        ["accordion"] = new Held { Fall = 1, FallLoud = 0.8f, Ceiling = 2600, Formants = [(900, 0.7f)], Attack = 0.04f, Release = 0.07f, Vibrato = 0,
            Players = 2, Apart = 6, From = 55 },
        ["fiddles"] = new Held { Fall = 1.1f, FallLoud = 0.95f, Ceiling = 2800, Formants = [(300, 0.5f), (1000, 0.4f)], Attack = 0.07f,
            Release = 0.13f, Vibrato = 14, VibratoRate = 5.4f, Players = 4, Apart = 7, From = 55 },
        ["strings"] = new Held { Fall = 1.35f, FallLoud = 1.15f, Ceiling = 1900, Formants = [(300, 0.4f)], Attack = 0.3f, Release = 0.5f,
            Vibrato = 10, Players = 6, Apart = 10, From = 53 },
        ["choir"] = new Held { Fall = 1.5f, FallLoud = 1.3f, Ceiling = 1500, Formants = [(380, 1.6f), (850, 0.9f)], Attack = 0.28f, Release = 0.45f,
            Breath = 0.02f, Vibrato = 14, VibratoRate = 4.6f, Players = 6, Apart = 11, From = 53 },
        ["organ"] = new Held { Fall = 2.2f, FallLoud = 1.9f, Ceiling = 2600, Attack = 0.09f, Release = 0.2f, Breath = 0.03f, Chiff = 0.08f,
            Vibrato = 0, Players = 2, Apart = 2.5f, From = 48 },

        // Drums, brushes and rattles
        ["bigdrum"] = new Beaten { Skin = 1, Seconds = 0.8f, Sinks = 5, Rattle = 0.05f, Low = 100, High = 900, From = 29 },
        ["drum"] = new Beaten { Skin = 1, Seconds = 0.38f, Sinks = 4, Rattle = 0.1f, Low = 200, High = 2500, From = 43 },
        ["slap"] = new Beaten { Skin = 0.5f, Seconds = 0.14f, Sinks = 3, Rattle = 0.35f, Low = 500, High = 3500, Sinking = 0.018f, From = 57 },
        ["tom"] = new Beaten { Skin = 1, Seconds = 0.5f, Sinks = 3, Rattle = 0.08f, Low = 150, High = 1800, From = 40 },
        ["brush"] = new Beaten { Rattle = 0.5f, Low = 1100, High = 5500, Rise = 0.02f, Sinking = 0.06f },
        ["snare"] = new Beaten { Skin = 0.5f, Seconds = 0.12f, Sinks = 2, Rattle = 0.4f, Low = 900, High = 6500, Sinking = 0.055f, From = 54 },
        ["shaker"] = new Beaten { Rattle = 0.5f, Low = 3800, High = 9500, Rise = 0.022f, Sinking = 0.022f },
        ["sleighbells"] = new Beaten { Rattle = 0.5f, Low = 6200, High = 12000, Rise = 0.006f, Sinking = 0.075f },
        ["clap"] = new Beaten { Rattle = 0.6f, Low = 700, High = 3200, Sinking = 0.035f },
    };
}
