using Vexils.Game.Sound.Synthesis;
using static Vexils.Game.Sound.Synthesis.Envelopes;
using static Vexils.Game.Sound.Synthesis.Sources;
using static Vexils.Game.Sound.Synthesis.Timbres;

namespace Vexils.Game.Sound.Effects;

/// <summary>Everything with mass: explosions, engines, the jump between stars, arriving and leaving.</summary>
internal static class ShipSounds
{
    public static readonly Recipe[] All =
    [
        new("Explosions/Explosion0 small", Family.Explosion, dice => Explosion(dice, 0.0)) { Louder = -3 },
        new("Explosions/Explosion1 small", Family.Explosion, dice => Explosion(dice, 0.15)) { Louder = -3 },
        new("Explosions/Explosion2 middle", Family.Explosion, dice => Explosion(dice, 0.45)),
        new("Explosions/Explosion3 middle", Family.Explosion, dice => Explosion(dice, 0.6)),
        new("Explosions/Explosion4 large", Family.Explosion, dice => Explosion(dice, 0.85)) { Louder = 1 },
        new("Explosions/Explosion5 large", Family.Explosion, dice => Explosion(dice, 1)) { Louder = 1 },
        new("Engine/Light", Family.Engine, dice => Engine(dice, 73.4)),
        new("Engine/Heavy", Family.Engine, dice => Engine(dice, 48.9)),
        new("Forsage/ForsageOn", Family.Ship, AfterburnerOn),
        new("Forsage/ForsageOff", Family.Ship, AfterburnerOff) { Louder = -4 },
        new("HyperJump", Family.Ship, dice => Jump(dice, 0.75, 1.6)) { Louder = 2 },
        new("Warp/Out", Family.Ship, dice => Jump(dice, 1.5, 1.2)) { Louder = 2 },
        new("Warp/In", Family.Ship, dice => Jump(dice, 0.12, 2.0)) { Louder = 1 },
        new("Landing", Family.Ship, Landing),
        new("TakeOff", Family.Ship, TakeOff),
        new("Docking", Family.Ship, Docking) { Louder = -3 },
    ];

    /// <param name="size">0 is a drone, 1 a station.</param>
    private static Waveform Explosion(Dice dice, double size)
    {
        var decay = dice.Around(0.16 + 0.5 * size, 0.12);
        var deep = dice.Around(1, 0.1);
        var length = 0.9 + 2.9 * size;
        var again = dice.Between(0.2, 0.6);
        var boom = Tone(length, Wave.Sine, t =>
            deep * Glide(t, 125 - 35 * size, 46 - 12 * size, 0.05 + 0.09 * size), t => Hit(t, 0.002, decay)).Drive(3.5);
        var fire = Air(length, dice, t => Hit(t, 0.003, decay * 0.8) + again * Hit(t - 0.07 - 0.05 * size, 0.02, decay))
            .Low(t => Glide(t, 5200 - 1200 * size, 170, 0.07 + 0.16 * size), 0.8).Drive(2);
        var rumble = Air(length, dice, t => Smooth(t / 0.12) * Math.Exp(-t / (decay * 1.5))).Low(150).Low(150);
        var debris = Crackle(length, dice, t => (90 + 160 * size) * Math.Exp(-t / (decay * 1.5)), t =>
            Smooth((t - 0.05) / 0.08) * Math.Exp(-t / (decay * 1.6)));
        var clip = new Waveform(length + 0.6 + size).Add(boom, 0.75).Add(rumble.Unit(), 0.4 + 0.2 * size)
            .Add(Noise(0.05, dice, t => Hit(t, 0.0005, 0.008)).Low(4500), 0.5);
        // Fire and debris reach both sides a little differently, which makes them wide; the boom stays in the middle.
        clip.Add(fire, 0.75, 0, -0.5)
            .Add(Air(length, dice, t => Hit(t, 0.003, decay * 0.8))
                .Low(t => Glide(t, 4600, 170, 0.07 + 0.16 * size), 0.8).Drive(2), 0.75, 0.004, 0.5);
        clip.Add(((float[])debris.Clone()).Band(700, 1.1), 0.9, 0, -0.6)
            .Add(debris.Reversed().Times(t => Hit(t, 0.05, decay)).Band(1100, 1.1), 0.7, 0, 0.6);
        return clip.Room(0.16 + 0.1 * size, 1 + 1.6 * size, 0.6 + 0.4 * size, 2200);
    }

    /// <summary>Two slow notes and the breath of the nozzle. Nothing in it may draw attention.</summary>
    private static Waveform Engine(Dice dice, double hertz)
    {
        const double length = 6.5;
        var hum = Tone(length, Wave.Triangle, _ => hertz, _ => 0.5)
            .Plus(Tone(length, Wave.Saw, _ => hertz * 1.5 + 0.31, _ => 0.12).Low(300))
            .Plus(Tone(length, Wave.Saw, _ => hertz + 0.46, _ => 0.22).Low(240));
        var breath = Air(length, dice, t => 0.8 + 0.2 * Sway(t, 0.46)).Band(hertz * 5, 0.5);
        return new Waveform(length).Add(hum, 0.8).Add(breath, 0.9).Each(side => side.High(30)).Loop(1.5);
    }

    private static Waveform AfterburnerOn(Dice dice) => new Waveform(1.9)
        .Add(Air(1.5, dice, t => Smooth(t / 0.16) * Math.Exp(-Math.Max(0, t - 0.2) / 0.42) * Smooth((1.5 - t) / 0.8))
            .Band(t => Glide(t, 240, 950, 0.2), 0.6), 2.0)
        .Add(Tone(1.3, Wave.Saw, t => Glide(t, 55, 110, 0.18), t =>
            Smooth(t / 0.1) * Math.Exp(-t / 0.4) * Smooth((1.3 - t) / 0.7)).Low(t => 300 + 500 * Math.Exp(-t / 0.3)),
            0.5)
        .Add(Tone(0.8, Wave.Sine, t => Glide(t, 130, 44, 0.06), t => Hit(t, 0.003, 0.16)).Drive(1.8), 1, 0.13)
            .Room(0.14, 0.9, 0.5, 2600);

    private static Waveform AfterburnerOff(Dice dice) => new Waveform(1.4)
        .Add(Air(1, dice, t => Hit(t, 0.02, 0.22)).Band(t => Glide(t, 900, 180, 0.2), 0.7), 2)
        .Add(Tone(0.9, Wave.Saw, t => Glide(t, 110, 48, 0.25), t => Hit(t, 0.01, 0.24))
            .Low(t => Glide(t, 700, 160, 0.2)), 0.6)
        .Add(Struck(0.4, Metal(dice, 260, 0.05, 6), 0.002).Low(1800), 0.12, 0.34).Room(0.12, 0.8, 0.5, 2600);

    /// <summary>
    /// A stack of fifths climbs, the ship is gone, the stack hangs in the air. The same notes as in the theme.
    /// </summary>
    private static Waveform Jump(Dice dice, double rise, double fall)
    {
        var length = rise + fall;
        var clip = new Waveform(length + 1.6);
        double[] notes = [D - 36, A - 36, E - 24, D - 12, A - 12];
        double Gain(double t) => t < rise ? Math.Pow(t / rise, 2.2) : Math.Exp(-(t - rise) / (fall * 0.24));
        for (var i = 0; i < notes.Length; i++)
        {
            var hertz = Hertz(notes[i]);
            var late = dice.Between(-0.02, 0.02);
            double Pitch(double t) =>
                hertz * (t < rise ? Math.Pow(2, -1.0 * Math.Pow(1 - t / rise, 1.6)) : 1)
                    * (1 + 0.002 * Math.Sin(2 * Math.PI * (4.4 + i * 0.3) * t));
            clip.Add(Tone(length, Wave.Saw, t => Pitch(t + late), Gain, dice.Unit())
                .Low(t => 240 + 2100 * Gain(t), 0.8), 0.2, 0, 0.7 * (i % 2 * 2 - 1) * (i > 1 ? 1 : 0));
        }
        for (var side = -1; side <= 1; side += 2)
            clip.Add(Air(length, dice, Gain).Band(t => 260 + 1500 * Gain(t), 0.8), 1.1, 0, side * 0.8);
        return clip.Add(
            Tone(1.2, Wave.Sine, t => Glide(t, 120, 36.7, 0.09), t => Hit(t, 0.003, 0.26)).Drive(2), 0.95, rise)
            .Add(Noise(0.06, dice, t => Hit(t, 0.001, 0.010)).Low(3600), 0.35, rise).Room(0.28, 2.2, 0.9, 3000);
    }

    private static Waveform Landing(Dice dice) => new Waveform(4.4)
        .Add(Air(2.5, dice, t => Swell(t, 0.5, 1.3, 2.5)).Band(t => Sweep(t, 800, 190, 2.2), 0.6), 2, 0, -0.15)
        .Add(Tone(2.5, Wave.Saw, t => Sweep(t, 98, 49, 2.2), t => Swell(t, 0.5, 1.2, 2.5)).Low(260), 0.6)
        .Add(Clamp(dice, 95), 0.9, 2.25).Add(Hiss(dice, 0.8), 0.9, 2.5, 0.3).Room(0.2, 1.3, 0.7, 2600);

    private static Waveform TakeOff(Dice dice) => new Waveform(4.2)
        .Add(Clamp(dice, 120), 0.6).Add(Hiss(dice, 0.4), 0.6, 0.08, -0.3)
        .Add(Air(3, dice, t => Swell(t, 0.8, 1.5, 3)).Band(t => Sweep(t, 190, 1000, 2.4), 0.6), 2, 0.3, 0.15)
        .Add(Tone(3, Wave.Saw, t => Sweep(t, 49, 110, 2.4), t => Swell(t, 0.7, 1.6, 3)).Low(t => 200 + 160 * t), 0.6,
            0.3)
        .Add(Tone(1.2, Wave.Sine, t => Glide(t, 90, 40, 0.1), t => Hit(t, 0.02, 0.3)), 0.8, 0.75)
            .Room(0.2, 1.3, 0.7, 2600);

    private static Waveform Docking(Dice dice) => new Waveform(2.8)
        .Add(Tone(0.7, Wave.Triangle, t => Sweep(t, 120, 98, 0.7), t => Swell(t, 0.1, 0.1, 0.7)).Low(600), 0.3)
        .Add(Clamp(dice, 110), 0.8, 0.62).Add(Clamp(dice, 88), 1, 0.92).Add(Hiss(dice, 0.7), 0.6, 1.05, 0.2)
            .Room(0.24, 1.4, 0.7, 2600);

    public static float[] Clamp(Dice dice, double hertz) =>
        Struck(0.9, Metal(dice, hertz * 2.9, 0.13, 12), 0.002).Low(2400).Unit().Times(_ => 0.7)
        .Plus(Tone(0.5, Wave.Sine, t => Glide(t, hertz * 1.5, hertz * 0.6, 0.03), t => 0.6 * Hit(t, 0.002, 0.08)));

    public static float[] Hiss(Dice dice, double length) =>
        Noise(length, dice, t => 0.3 * Hit(t, 0.015, length * 0.28)).Band(t => Glide(t, 2600, 1300, length * 0.4), 0.6);
}
