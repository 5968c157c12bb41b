using static Vexils.Game.Sound.Synthesis.Sources;

namespace Vexils.Game.Sound.Synthesis;

/// <summary>What is done to samples once they exist. Every step changes the array in place and hands it on.</summary>
public static class Filters
{
    public static float[] Low(this float[] sound, Curve hertz, double q = 0.7) => Run(sound, hertz, q, 0);
    public static float[] Low(this float[] sound, double hertz, double q = 0.7) => Run(sound, _ => hertz, q, 0);
    public static float[] Band(this float[] sound, Curve hertz, double q) => Run(sound, hertz, q, 1);
    public static float[] Band(this float[] sound, double hertz, double q) => Run(sound, _ => hertz, q, 1);
    public static float[] High(this float[] sound, double hertz, double q = 0.7) => Run(sound, _ => hertz, q, 2);

    /// <summary>Two poles that stay stable while the cutoff moves; the cutoff is read every 32 samples.</summary>
    private static float[] Run(float[] sound, Curve hertz, double q, int kind)
    {
        double s1 = 0, s2 = 0, g = 0, k = 1 / q, a = 0;
        double takeLow = kind == 0 ? 1 : 0, takeBand = kind == 1 ? k : 0, takeHigh = kind == 2 ? 1 : 0;
        for (var i = 0; i < sound.Length; i++)
        {
            if (i % 32 == 0)
            {
                g = Math.Tan(Math.PI * Math.Clamp(hertz((double)i / Rate), 10, 0.45 * Rate) / Rate);
                a = 1 / (1 + g * (g + k));
            }
            var high = (sound[i] - (g + k) * s1 - s2) * a;
            var band = g * high + s1;
            var low = g * band + s2;
            s1 = g * high + band;
            s2 = g * band + low;
            sound[i] = (float)(low * takeLow + band * takeBand + high * takeHigh);
        }
        return sound;
    }

    /// <summary>Soft overdrive that keeps small signals as they are.</summary>
    public static float[] Drive(this float[] sound, double amount)
    {
        for (var i = 0; i < sound.Length; i++)
            sound[i] = (float)(Math.Tanh(sound[i] * amount) / Math.Tanh(amount));
        return sound;
    }

    /// <summary>Shapes loudness. The curve is read every 32 samples and runs straight in between.</summary>
    public static float[] Times(this float[] sound, Curve gain)
    {
        var now = (float)gain(0);
        for (var start = 0; start < sound.Length; start += 32)
        {
            var step = ((float)gain((start + 32.0) / Rate) - now) / 32;
            for (var i = start; i < Math.Min(start + 32, sound.Length); i++, now += step)
                sound[i] *= now;
        }
        return sound;
    }

    public static float[] Plus(this float[] sound, float[] other, double at = 0, double gain = 1)
    {
        var start = Samples(at);
        for (var i = 0; i < other.Length && start + i < sound.Length; i++)
            sound[start + i] += (float)(other[i] * gain);
        return sound;
    }

    /// <summary>The loudest sample becomes 1, so that layers can be weighed against each other.</summary>
    public static float[] Unit(this float[] sound)
    {
        var peak = 1e-9f;
        foreach (var sample in sound)
            peak = Math.Max(peak, Math.Abs(sample));
        for (var i = 0; i < sound.Length; i++)
            sound[i] /= peak;
        return sound;
    }

    public static float[] Reversed(this float[] sound)
    {
        Array.Reverse(sound);
        return sound;
    }
}
