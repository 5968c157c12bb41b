using Vexils.Game.Sound.Synthesis;
using static Vexils.Game.Sound.Synthesis.Envelopes;
using static Vexils.Game.Sound.Synthesis.Sources;

namespace Vexils.Game.Sound.Music;

/// <summary>
/// All instruments of the game. None has much energy over 3 kHz: that is what lets them play for hours.
/// </summary>
public static class Orchestra
{
    /// <summary>The captain's piano, with a strip of felt between hammers and strings.</summary>
    public static readonly Instrument Felt = new Struck((hertz, force) =>
        Strings(hertz, 900 + 1500 * force, 0.13, 3.4 * Math.Pow(262 / hertz, 0.45)), 0.004, 0.05, 0.16);

    /// <summary>Gut strings, plucked near the middle.</summary>
    public static readonly Instrument Harp = new Struck((hertz, force) =>
        Strings(hertz, 1300 + 1900 * force, 0.31, 1.1 * Math.Pow(262 / hertz, 0.5)), 0.002, 0.03, 0.25);

    public static readonly Instrument Marimba = new Struck((hertz, force) =>
        Bar(hertz, 0.35 * Math.Pow(262 / hertz, 0.6), force), 0.002, 0.08, 0.2);

    /// <summary>Tongues of metal on a box of wood, thumbs only.</summary>
    public static readonly Instrument Kalimba = new Struck((hertz, force) =>
    [
        new(hertz, 0.8, 0.75), new(hertz * 2.01, 0.12, 0.3), new(hertz * 5.4, 0.2 * force, 0.08),
            new(hertz * 8.9, 0.08 * force, 0.04),
        new(190, 0.16, 0.03), new(310, 0.1, 0.025),
    ], 0.002, 0.06, 0.3);

    public static readonly Instrument Glass =
        new Struck((hertz, force) => Timbres.Glass(hertz, 1.1 * Math.Pow(523 / hertz, 0.4)), 0.006, 0, 0.5);

    /// <summary>A bronze bowl: pairs of close notes that slowly beat.</summary>
    public static readonly Instrument Bowl = new Struck((hertz, force) =>
    [
        new(hertz, 0.6, 3.5), new(hertz + 0.7, 0.45, 3.2),
        new(hertz * 2.71, 0.22 * force, 1.6), new(hertz * 2.71 + 1.1, 0.16 * force, 1.5),
            new(hertz * 5.1, 0.05 * force, 0.6),
    ], 0.03, 0, 1.6);

    public static readonly Instrument Violins = new Ensemble(new Choir("strings", (n, hertz) =>
        Math.Pow(n, -1.15) * (1 + 0.5 * Hill(hertz, 1100, 0.7)), 26, 1), 0.9, 1.3, 6.5);

    public static readonly Instrument Voices = new Ensemble(new Choir("voices", (n, hertz) =>
        Math.Pow(n, -0.9)
            * (0.05 + Hill(hertz, 560, 0.45) + 0.5 * Hill(hertz, 980, 0.25) + 0.12 * Hill(hertz, 2700, 0.25)), 34, 0.9),
            1.3, 1.8, 7);

    /// <summary>The warm floor under everything.</summary>
    public static readonly Instrument Pad = new Ensemble(
        new Choir("pad", (n, hertz) => Math.Pow(n, -1.6) * (n % 2 == 0 ? 0.7 : 1), 20, 1.2), 1.8, 2.6, 5, 0.3);

    /// <summary>Soft brass: opens when it is played louder.</summary>
    public static readonly Instrument Horn = new Ensemble(new Choir("horn", (n, hertz) =>
        Math.Exp(-0.42 * n) * (1 + 0.6 * Hill(hertz, 480, 0.8)), 14, 6), 0.16, 0.45, 5.5, 0.05);

    /// <summary>Something between a clarinet and a blade of grass.</summary>
    public static readonly Instrument Reed = new Ensemble(
        new Choir("reed", (n, hertz) => Math.Pow(n, -1.25) * (n % 2 == 1 ? 1 : 0.12), 9, 7), 0.07, 0.16, 6, 0.04);

    /// <summary>Bowed low strings for slow basses.</summary>
    public static readonly Instrument Cellos = new Ensemble(
        new Choir("cellos", (n, hertz) => Math.Pow(n, -1.0) * (1 + 0.7 * Hill(hertz, 260, 0.6)), 18, 3), 0.35, 0.8, 8);

    public static readonly Instrument Flute = new Formula((note, dice) =>
    {
        var hertz = Hertz(note.Pitch);
        var length = note.Length + 0.12;
        double Vibrato(double t) => 1 + 0.0045 * Smooth((t - 0.25) / 0.5) * Math.Sin(2 * Math.PI * 4.9 * t);
        double Gain(double t) => note.Force * Swell(t, 0.05, 0.12, length) * (1 - 0.15 * Smooth(t));
        var tone = Tone(length, Wave.Sine, t => hertz * Vibrato(t), t => 0.6 * Gain(t))
            .Plus(Tone(length, Wave.Sine, t => 2 * hertz * Vibrato(t), t => 0.13 * Gain(t)))
            .Plus(Tone(length, Wave.Sine, t => 3 * hertz * Vibrato(t), t => 0.035 * Gain(t)));
        var clip = new Waveform(length).Add(tone);
        for (var side = -1; side <= 1; side += 2)
            clip.Add(Noise(length, dice, t => Gain(t) * (0.5 + 0.5 * Math.Exp(-t / 0.06))).Band(hertz * 1.02, 7), 0.55,
                0, side * 0.7);
        return clip;
    });

    /// <summary>Felt more than heard; always in the middle.</summary>
    public static readonly Instrument Bass = new Formula((note, dice) =>
    {
        var hertz = Hertz(note.Pitch);
        var length = note.Length + 0.25;
        double Gain(double t) => note.Force * Swell(t, 0.025, 0.25, length) * (0.65 + 0.35 * Math.Exp(-t / 0.8));
        var edge = Tone(length, Wave.Saw, _ => hertz, t => 0.55 * Gain(t))
            .Low(t => 130 + hertz * 3 * Math.Exp(-t / 0.5));
        return new Waveform(length).Add(Tone(length, Wave.Sine, _ => hertz, Gain).Plus(edge).Drive(1.2));
    });

    /// <summary>A heart two rooms away.</summary>
    public static readonly Instrument Heart = new Formula((note, dice) => new Waveform(0.7)
        .Add(Tone(0.7, Wave.Sine, t => Glide(t, 92, 49, 0.035), t => note.Force * Hit(t, 0.005, 0.11))));

    public static readonly Instrument FrameDrum = new Formula((note, dice) => new Waveform(0.9)
        .Add(Sources.Struck(0.9, Timbres.Skin(dice.Around(Hertz(note.Pitch), 0.01), 0.14), 0.002), note.Force * 0.7)
        .Add(Noise(0.08, dice, t => note.Force * Hit(t, 0.001, 0.012)).Low(700 + 1500 * note.Force), 0.35));

    public static readonly Instrument Shaker = new Formula((note, dice) => new Waveform(0.16)
        .Add(Noise(0.16, dice, t => note.Force * Swell(t, 0.035, 0.08, 0.13)).Band(4200, 0.9).Low(6500), 0.5));

    public static readonly Instrument Knock = new Formula((note, dice) => new Waveform(0.25)
        .Add(Sources.Struck(0.25, Timbres.Wood(dice.Around(Hertz(note.Pitch), 0.006), 0.035), 0.0015),
            note.Force * 0.8));

    /// <summary>Iron on iron, a valley away.</summary>
    public static readonly Instrument Anvil = new Formula((note, dice) => new Waveform(2.4)
        .Add(Sources.Struck(2.4, Timbres.Metal(new Dice("anvil"), Hertz(note.Pitch), 0.5, 9), 0.003)
            .Low(500 + 900 * note.Force), note.Force * 0.35));

    /// <summary>A flag in a slow wind: the sound of travelling.</summary>
    public static readonly Instrument Cloth = new Formula((note, dice) =>
    {
        var length = note.Length + 1;
        var centre = Hertz(note.Pitch);
        var clip = new Waveform(length);
        double flap = dice.Between(1.8, 2.8), slow = dice.Between(0.09, 0.15);
        for (var side = -1; side <= 1; side += 2)
        {
            var phase = dice.Unit();
            clip.Add(Timbres.Air(length, dice, t =>
                note.Force * Swell(t, length * 0.45, length * 0.5, length) * (0.82 + 0.18 * Sway(t, flap, phase)))
                .Band(t => centre * (0.7 + 0.9 * Sway(t, slow, phase)), 1.2), 0.8, 0, side * 0.9);
        }
        return clip;
    });

    /// <summary>
    /// Overtones of a string. Where it is struck decides which of them are missing; high ones die first.
    /// </summary>
    private static IEnumerable<Mode> Strings(double hertz, double corner, double place, double ring)
    {
        for (var n = 1; n <= 24; n++)
        {
            var pitch = n * hertz * Math.Sqrt(1 + 0.00032 * n * n);
            var gain = 0.9 * Math.Pow(n, -0.8) * Math.Abs(Math.Sin(Math.PI * n * place)) / Math.Sin(Math.PI * place)
                * Math.Exp(-(pitch - hertz) / corner);
            var decay = ring / (1 + 0.4 * (n - 1));
            // First the hammer's energy goes quickly, then the strings ring on together.
            yield return new Mode(pitch, gain * 0.7, decay * 0.3);
            yield return new Mode(pitch * 1.0002, gain * 0.3, decay);
        }
    }

    /// <summary>A wooden bar, hollowed until its overtones are the double octave and the third above it.</summary>
    private static Mode[] Bar(double hertz, double ring, double force) =>
        [new(hertz, 0.9, ring), new(hertz * 3.98, 0.30 * force, ring * 0.3),
            new(hertz * 9.9, 0.12 * force, ring * 0.08)];

    /// <summary>1 at the centre, falling to both sides; the width is in octaves.</summary>
    private static double Hill(double hertz, double centre, double width) =>
        Math.Exp(-0.5 * Math.Pow(Math.Log2(hertz / centre) / width, 2));
}
