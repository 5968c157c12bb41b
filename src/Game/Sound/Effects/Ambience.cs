/*
 * Computes background sounds from tones, noise and struck bodies instead of loading recordings.
 * All pairs a name and a family with a maker, a function that takes Dice and returns a finished
 * Waveform. The makers for space lay their layers into a clip and finish with Room themselves;
 * those for the hangar only fill a clip, and Hall muffles it and adds the room. In the calls to
 * Add, the numbers after the sound are its gain, its start in seconds and its place between the
 * two sides.
 */
using Vexils.Game.Sound.Synthesis;
using static Vexils.Game.Sound.Synthesis.Envelopes;
using static Vexils.Game.Sound.Synthesis.Sources;
using static Vexils.Game.Sound.Synthesis.Timbres;

namespace Vexils.Game.Sound.Effects;

/// <summary>What is heard now and then between the music: far away in space, behind the wall in a hangar.</summary>
internal static class Ambience
{
    /// <summary>
    /// Far and Near have to stand above All: static fields are set in the order of the text, and
    /// All reads both while it is being built.
    /// </summary>
    private static readonly Func<Dice, Waveform>[] Far = [Wind, Deep, Dust, Signal, Giant, Hull];
    private static readonly Func<Dice, Waveform>[] Near =
        [Dropped, Valve, Servo, Crane, Ratchet, Weld, Door, Cart, Pump, Chime, Wash];

    /// <summary>
    /// The 17 space recipes go round the six makers, so number 7 takes 7 % 6 = 1 and is called
    /// "Space/07 deep"; Hull gets two, the others three. The hangar range has to match the length
    /// of Near. Renaming a maker renames its recipes.
    /// </summary>
    public static readonly Recipe[] All =
    [
        .. Enumerable.Range(0, 17)
            .Select(n => new Recipe($"Space/{n:00} {Far[n % Far.Length].Method.Name.ToLowerInvariant()}", Family.Space,
                Far[n % Far.Length])),
        .. Enumerable.Range(0, 11)
            .Select(n => new Recipe($"Hangar/{n:00} {Near[n].Method.Name.ToLowerInvariant()}", Family.Hangar, Near[n])),
    ];

    /// <summary>A flag in the wind between the stars.</summary>
    private static Waveform Wind(Dice dice)
    {
        var length = dice.Between(7, 10);
        var clip = new Waveform(length + 2);
        var centre = dice.Between(260, 480);
        var flap = dice.Between(2.2, 3.6);
        // One layer for each side. Both share the centre and the rate of the flapping, but each
        // draws its own phase, so the sides don't move in step.
        for (var side = -1; side <= 1; side += 2)
        {
            var phase = dice.Unit();
            clip.Add(Air(length, dice, t =>
                Swell(t, length * 0.45, length * 0.5, length) * (0.8 + 0.2 * Sway(t, flap, phase)))
                .Band(t => centre * (1 + 0.7 * Sway(t, 0.13, phase)), 1.5), 1, 0, side * 0.85);
        }
        return clip.Room(0.4, 2.5, 1, 2400);
    }

    /// <summary>A slow chord that comes up and sinks.</summary>
    private static Waveform Deep(Dice dice)
    {
        var length = dice.Between(7, 9);
        var clip = new Waveform(length + 3);
        foreach (var note in (double[])[D - 36, A - 36, E - 24, dice.Pick((double[])[D - 12, A - 12])])
        {
            // A note that starts late is shorter by the same time, so the notes end together: with
            // a length of 8 and 1.5 late, it sounds for 6.5 seconds.
            double hertz = Hertz(note), late = dice.Between(0, 1.5), beat = dice.Between(0.08, 0.3);
            double Gain(double t) => Swell(t, 2.8, 3, length - late) * (0.7 + 0.3 * Sway(t, beat));
            clip.Add(Tone(length - late, Wave.Saw, _ => hertz, Gain).Low(t => 500 + 500 * Sway(t, beat)), 0.25, late,
                dice.Between(-0.8, 0.8));
            // The sine is 0.3 % higher than the saw; at 100 Hz the two beat against each other
            // about once in three seconds.
            clip.Add(Tone(length - late, Wave.Sine, _ => hertz * 1.003, Gain), 0.15, late, dice.Between(-0.8, 0.8));
        }
        return clip.Room(0.5, 3.5, 1, 2400);
    }

    /// <summary>Glass grains far away.</summary>
    private static Waveform Dust(Dice dice)
    {
        var clip = new Waveform(9);
        double[] notes = [D - 12, A - 12, E - 12, D, A, E];
        // The power crowds the grains towards the start: a draw of 0.5 gives 5.5 * 0.41, about 2.2
        // seconds instead of 2.75. The last can start just before 5.5 and ends within the 9
        // seconds.
        for (var i = 0; i < 11; i++)
            clip.Add(Struck(2, Glass(Hertz(dice.Pick(notes)), 0.5), 0.02).Low(2400), dice.Between(0.15, 0.6),
                5.5 * Math.Pow(dice.Unit(), 1.3), dice.Between(-0.9, 0.9));
        return clip.Echo(0.41, 0.45, 0.5).Room(0.7, 3.5, 1, 2800);
    }

    /// <summary>Somebody's beacon, most of it lost on the way.</summary>
    private static Waveform Signal(Dice dice)
    {
        var clip = new Waveform(7);
        double hertz = Hertz(dice.Pick((double[])[D - 12, A - 12])), gap = dice.Between(0.16, 0.3);
        // Three groups of four beeps, each group fainter: 0.6, 0.47, 0.34. Even with the widest
        // gap a group is over after about 1 second, before the next begins at 1.6.
        for (var group = 0; group < 3; group++)
            for (var i = 0; i < 4; i++)
                if (dice.Chance(0.7))
                    clip.Add(Tone(0.12, Wave.Sine, _ => hertz, t => Swell(t, 0.02, 0.06, 0.11)), 0.6 - 0.13 * group,
                        0.2 + group * 1.6 + i * gap, 0.3);
        return clip.Add(Air(5, dice, t => Swell(t, 1.5, 2, 5)).Band(1000, 1.6), 0.16).Echo(0.47, 0.4, 0.6, 1600)
            .Room(0.6, 3, 1, 2200);
    }

    /// <summary>Something very large turns over in its sleep.</summary>
    private static Waveform Giant(Dice dice)
    {
        var clip = new Waveform(9);
        var hertz = dice.Between(140, 200);
        for (var i = 0; i < 2; i++)
        {
            var bend = dice.Between(0.75, 1.35);
            // Glides from hertz to hertz * bend, so a bend below 1 sinks and one above 1 rises:
            // 160 Hz with 0.75 ends at 120. The sine adds a tremble of 1 %, nearly four times a
            // second.
            double Pitch(double t) => hertz * Math.Pow(bend, Smooth(t / 2.6)) * (1 + 0.01 * Math.Sin(24 * t));
            var call = Fm(2.8, Pitch, 1, t => 2.2 * Swell(t, 1, 1.5, 2.8), t => Swell(t, 0.7, 1.4, 2.8)).Low(1400);
            // The second call is weaker, comes from the other side and starts at 2.8, shortly
            // before the first ends at 3.
            clip.Add(call, 0.6 - 0.2 * i, 0.2 + 2.6 * i, 0.5 * (i * 2 - 1));
        }
        return clip.Room(0.8, 4, 1, 1800);
    }

    /// <summary>The own hull cools.</summary>
    private static Waveform Hull(Dice dice)
    {
        var clip = new Waveform(7);
        // The spacing is drawn anew for each crack and multiplied by i, so the cracks are uneven
        // and a later one can even sound before an earlier one.
        for (var i = 0; i < 4; i++)
            clip.Add(Struck(1, Metal(dice, dice.Between(130, 260), 0.16, 9), 0.004).Low(1300).Unit(),
                dice.Between(0.2, 0.6), 0.1 + i * dice.Between(0.5, 1.2), dice.Between(-0.7, 0.7));
        return clip.Add(Air(5, dice, t => Swell(t, 2, 2.5, 5)).Low(170), 0.7).Room(0.6, 2.5, 0.8, 1800);
    }

    /// <summary>
    /// The length covers the sound itself; the further 1.8 seconds are for its echo in the room.
    /// The highs are taken off before Room, so the echo is dull as well.
    /// </summary>
    private static Waveform Hall(double length, Func<Waveform, Waveform> fill) =>
        fill(new Waveform(length + 1.8)).Each(side => side.Low(2800)).Room(0.55, 1.9, 1, 2200);

    private static Waveform Dropped(Dice dice) => Hall(1.5, clip =>
    {
        // Each bounce comes sooner and softer than the last: the gap shrinks before it is added,
        // so the pauses are 0.17, 0.10, 0.06 seconds and so on. With i / 2 two neighbouring
        // bounces share one metal.
        double at = 0.03, gap = 0.27, gain = 0.8;
        for (var i = 0; i < 6; i++, at += gap *= 0.62, gain *= 0.6)
            clip.Add(Struck(0.7, Metal(new Dice("tool", i / 2), 480, 0.09, 10), 0.001).Unit(), gain, at, 0.4);
        return clip;
    });

    private static Waveform Valve(Dice dice) =>
        Hall(1.5, clip => clip.Add(ShipSounds.Hiss(dice, 1.3).Low(1100).Low(2000), 1, 0.05, dice.Between(-0.5, 0.5)));

    /// <summary>
    /// The motor runs up from 150 to 270 Hz in a quarter of a second, drops to 180 from 0.55 on,
    /// and the clamp falls just as it stops.
    /// </summary>
    private static Waveform Servo(Dice dice) => Hall(1.6, clip => clip
        .Add(Tone(0.8, Wave.Saw, t => 150 + 120 * Smooth(t / 0.25) - 90 * Smooth((t - 0.55) / 0.2), t =>
            Swell(t, 0.06, 0.1, 0.8)).Band(700, 0.9), 0.7, 0.02, -0.4)
        .Add(ShipSounds.Clamp(dice, 150), 0.4, 0.8, -0.4));

    private static Waveform Crane(Dice dice) => Hall(3.2, clip => clip
        .Add(Tone(2.6, Wave.Saw, t => 58 + 6 * Smooth(t), t => Swell(t, 0.4, 0.5, 2.6) * (0.6 + 0.4 * Sway(t, 7)))
            .Band(320, 0.8), 0.8, 0, 0.3)
        .Add(Crackle(2.6, dice, _ => 24, t => Swell(t, 0.4, 0.5, 2.6)).Band(900, 3), 1.5, 0, 0.3)
            .Add(ShipSounds.Clamp(dice, 75), 0.9, 2.65, 0.3));

    /// <summary>
    /// Whole-number division makes three pulls of six clicks: click 7 is the second of the second
    /// pull, at 0.55 + 0.055 seconds. The same Dice word each time keeps the metal the same, and
    /// only the loudness varies.
    /// </summary>
    private static Waveform Ratchet(Dice dice) => Hall(2, clip =>
    {
        for (var i = 0; i < 18; i++)
            clip.Add(Struck(0.15, Metal(new Dice("ratchet"), 620, 0.04, 6), 0.004), dice.Between(0.3, 0.5),
                i / 6 * 0.55 + i % 6 * 0.055, -0.5);
        return clip;
    });

    private static Waveform Weld(Dice dice) => Hall(2.4, clip => clip
        .Add(Crackle(1.9, dice, t => 700 * (0.3 + Sway(t, 2.3)), t => Swell(t, 0.05, 0.1, 1.9)).Band(1500, 0.9), 0.9, 0,
            0.5)
        .Add(Tone(1.9, Wave.Saw, _ => 100, t => Swell(t, 0.05, 0.1, 1.9)).Band(600, 1), 0.25, 0, 0.5));

    /// <summary>
    /// The hiss opens, the leaf slides from 0.2 to 1.7, and the clamp at 1.65 shuts on its last
    /// moment.
    /// </summary>
    private static Waveform Door(Dice dice) => Hall(2.6, clip => clip.Add(ShipSounds.Hiss(dice, 0.5), 0.5)
        .Add(Air(1.5, dice, t => Swell(t, 0.2, 0.3, 1.5)).Low(600), 1.3, 0.2).Add(ShipSounds.Clamp(dice, 60), 1, 1.65));

    /// <summary>
    /// Swell is given the number of the knock instead of a time, so the knocks grow and fade while
    /// their place moves from -0.8 to about 0.7.
    /// </summary>
    private static Waveform Cart(Dice dice) => Hall(3.4, clip =>
    {
        for (var i = 0; i < 15; i++)
            clip.Add(Struck(0.2, Wood(dice.Around(190, 0.1), 0.03), 0.003), 0.7 * Swell(i, 5, 8, 15),
                i * 0.2 + dice.Between(0, 0.03), -0.8 + 1.6 * i / 15);
        return clip.Add(Air(3.1, dice, t => Swell(t, 1, 1.5, 3.1)).Band(340, 1), 0.8);
    });

    /// <summary>
    /// Strokes of two pitches alternate every half second, each closed by a faint clamp 0.35
    /// seconds in.
    /// </summary>
    private static Waveform Pump(Dice dice) => Hall(3, clip =>
    {
        for (var i = 0; i < 5; i++)
            clip.Add(Air(0.4, dice, t => Swell(t, 0.08, 0.25, 0.4)).Band(i % 2 == 0 ? 420 : 300, 1.4), 1, i * 0.5, -0.2)
                .Add(ShipSounds.Clamp(dice, 140), 0.15, i * 0.5 + 0.35, -0.2);
        return clip;
    });

    /// <summary>
    /// The notes overlap, and the last rings until 2.06, a little into the time that Hall adds.
    /// </summary>
    private static Waveform Chime(Dice dice) =>
        Hall(2, clip => clip.Add(Struck(1.5, Glass(Hertz(E - 12), 0.35), 0.006), 0.5, 0, 0.2)
        .Add(Struck(1.5, Glass(Hertz(A - 12), 0.35), 0.006), 0.5, 0.28, 0.2)
            .Add(Struck(1.5, Glass(Hertz(D - 12), 0.45), 0.006), 0.5, 0.56, 0.2));

    private static Waveform Wash(Dice dice) =>
        Hall(2.8, clip =>
            clip.Add(Noise(2.3, dice, t => Swell(t, 0.1, 0.4, 2.3) * (0.7 + 0.3 * Sway(t, 1.1))).Band(650, 0.7)
                .Low(1800), 0.5, 0, -0.4));
}
