namespace Vexils.Game.Sound.Synthesis;

/// <summary>Where sound comes from: oscillators, noise and struck bodies, as plain mono samples.</summary>
public static class Sources
{
    public const int Rate = 48000;

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    public static float[] Tone(double seconds, Wave wave, Curve hertz, Curve gain, double phase = 0)
    {
        var sound = new float[Samples(seconds)];
        for (var i = 0; i < sound.Length; i++)
        {
            var t = (double)i / Rate;
            var step = Math.Min(0.45, hertz(t) / Rate);
            sound[i] = (float)(gain(t) * Shape(wave, phase, step));
            phase += step;
            phase -= Math.Floor(phase);
        }
        return sound;
    }

    /// <summary>A sine whose phase is pushed by a second one: bells, glass, growls.</summary>
    public static float[] Fm(double seconds, Curve hertz, double ratio, Curve index, Curve gain)
    {
        var sound = new float[Samples(seconds)];
        double carrier = 0, modulator = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var t = (double)i / Rate;
            var step = hertz(t) / Rate;
            sound[i] = (float)(gain(t)
                * Math.Sin(2 * Math.PI * carrier + index(t) * Math.Sin(2 * Math.PI * modulator)));
            carrier = (carrier + step) % 1;
            modulator = (modulator + step * ratio) % 1;
        }
        return sound;
    }

    public static float[] Noise(double seconds, Dice dice, Curve gain)
    {
        var sound = new float[Samples(seconds)];
        for (var i = 0; i < sound.Length; i++)
            sound[i] = (float)(gain((double)i / Rate) * (2 * dice.Unit() - 1));
        return sound;
    }

    /// <summary>
    /// Single impulses at random moments, <paramref name="perSecond"/> on average: sparks, gravel, rain.
    /// </summary>
    public static float[] Crackle(double seconds, Dice dice, Curve perSecond, Curve gain)
    {
        var sound = new float[Samples(seconds)];
        for (var i = 0; i < sound.Length; i++)
        {
            var t = (double)i / Rate;
            if (dice.Unit() * Rate < perSecond(t))
                sound[i] = (float)(gain(t) * dice.Between(-1, 1));
        }
        return sound;
    }

    /// <summary>A struck body: sines that each die away in their own time. A soft attack is a soft mallet.</summary>
    public static float[] Struck(double seconds, IEnumerable<Mode> modes, double attack = 0.001)
    {
        var sound = new float[Samples(seconds)];
        // Modes that end at about the same time are computed side by side.
        Mode[] audible =
            [.. modes.Where(mode => mode.Hertz is > 0 and < 0.42 * Rate && mode.Gain != 0).OrderBy(mode => mode.Decay)];
        foreach (var together in audible.Chunk(Vector<float>.Count))
            Ring(sound, together);
        int rise = Math.Min(sound.Length, Samples(attack)), fall = Math.Min(sound.Length / 4, Samples(0.25));
        for (var i = 0; i < rise; i++)
            sound[i] *= (float)Envelopes.Smooth((double)i / rise);
        for (var i = 0; i < fall; i++)
            sound[^(i + 1)] *= (float)Envelopes.Smooth((double)i / fall);
        return sound;
    }

    /// <summary>
    /// Adds decaying sines by turning one vector each a little every sample; stops when they can't be heard any more.
    /// </summary>
    private static void Ring(Span<float> sound, Mode[] modes)
    {
        float[] cosines = new float[Vector<float>.Count], sines = new float[Vector<float>.Count],
            gains = new float[Vector<float>.Count];
        double end = 0;
        for (var n = 0; n < modes.Length; n++)
        {
            var shrink = Math.Exp(-1 / (modes[n].Decay * Rate));
            var turn = 2 * Math.PI * modes[n].Hertz / Rate;
            (cosines[n], sines[n], gains[n]) =
                ((float)(shrink * Math.Cos(turn)), (float)(shrink * Math.Sin(turn)), (float)modes[n].Gain);
            end = Math.Max(end, modes[n].Decay * Math.Log(Math.Max(1.01, Math.Abs(modes[n].Gain) / 0.00003)));
        }
        Vector<float> cos = new(cosines), sin = new(sines), x = new(gains), y = Vector<float>.Zero;
        var audible = Math.Min(sound.Length, Samples(end));
        for (var i = 0; i < audible; i++)
        {
            sound[i] += Vector.Sum(y);
            (x, y) = (x * cos - y * sin, x * sin + y * cos);
        }
    }

    private static double Shape(Wave wave, double phase, double step) => wave switch
    {
        Wave.Sine => Math.Sin(2 * Math.PI * phase),
        Wave.Triangle => 1 - 4 * Math.Abs((phase + 0.25) % 1 - 0.5),
        _ => 2 * phase - 1 - Corner(phase, step),
    };

    /// <summary>Rounds the jump of a saw over two samples, which removes most of its mirrored overtones.</summary>
    private static double Corner(double phase, double step)
    {
        if (phase < step)
        {
            var x = phase / step;
            return x + x - x * x - 1;
        }
        if (phase > 1 - step)
        {
            var x = (phase - 1) / step;
            return x * x + x + x + 1;
        }
        return 0;
    }
}
