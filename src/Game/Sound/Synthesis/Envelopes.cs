namespace Vexils.Game.Sound.Synthesis;

/// <summary>The few shapes that every recipe is drawn with.</summary>
public static class Envelopes
{
    /// <summary>
    /// Struck: a short rise without a corner, then an exponential fall (a factor e every <paramref name="decay"/>).
    /// </summary>
    public static double Hit(double t, double attack, double decay)
    {
        if (t <= 0)
            return 0;
        return (t < attack ? Smooth(t / attack) : 1) * Math.Exp(-t / decay);
    }

    /// <summary>Blown: rises, stays, falls; silent at both ends.</summary>
    public static double Swell(double t, double rise, double fall, double length) =>
        Smooth(t / rise) * Smooth((length - t) / fall);

    /// <summary>From one value towards another, most of the way in <paramref name="time"/>.</summary>
    public static double Glide(double t, double from, double to, double time) =>
        to + (from - to) * Math.Exp(-Math.Max(0, t) / time);

    /// <summary>Straight in pitch from one frequency to another during <paramref name="length"/>.</summary>
    public static double Sweep(double t, double from, double to, double length) =>
        from * Math.Pow(to / from, Math.Clamp(t / length, 0, 1));

    /// <summary>0 to 1 with flat ends, for x from 0 to 1.</summary>
    public static double Smooth(double x)
    {
        x = Math.Clamp(x, 0, 1);
        return x * x * (3 - 2 * x);
    }

    /// <summary>A slow wave between 0 and 1.</summary>
    public static double Sway(double t, double hertz, double phase = 0) =>
        0.5 + 0.5 * Math.Sin(2 * Math.PI * (hertz * t + phase));

    public static double Hertz(double midi) => 440 * Math.Pow(2, (midi - 69) / 12);

    public static double Decibels(double db) => Math.Pow(10, db / 20);
}
