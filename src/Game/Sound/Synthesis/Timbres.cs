namespace Vexils.Game.Sound.Synthesis;

/// <summary>
/// What things are made of in this world. Effects and instruments strike the same bodies, so that they sound related.
/// </summary>
public static class Timbres
{
    /// <summary>
    /// The three notes that belong to every key of the music. Everything tuned in the interface uses only them.
    /// </summary>
    public const double D = 74, A = 81, E = 88;

    /// <summary>Short and dry: buttons, knocks, marimba.</summary>
    public static Mode[] Wood(double hertz, double ring = 0.09) =>
        [new(hertz, 1, ring), new(hertz * 2.74, 0.28, ring * 0.35), new(hertz * 3.93, 0.16, ring * 0.22),
            new(hertz * 6.2, 0.07, ring * 0.1)];

    /// <summary>A bar tuned so that its overtones are octaves: news, money, knowledge.</summary>
    public static Mode[] Glass(double hertz, double ring = 0.9) =>
        [new(hertz, 1, ring), new(hertz * 1.0017, 0.35, ring * 1.2), new(hertz * 2.003, 0.1, ring * 0.5),
            new(hertz * 4.01, 0.17, ring * 0.25), new(hertz * 9.2, 0.04, ring * 0.05)];

    /// <summary>A plate: many overtones that don't agree. Hulls, hangars, tools.</summary>
    public static Mode[] Metal(Dice dice, double hertz, double ring = 0.4, int overtones = 14)
    {
        var modes = new Mode[overtones];
        var ratio = 1.0;
        for (var n = 0; n < overtones; n++)
        {
            modes[n] = new Mode(hertz * ratio, dice.Between(0.4, 1) / Math.Pow(ratio, 0.75),
                dice.Around(ring, 0.4) / Math.Pow(ratio, 0.6));
            ratio += dice.Between(0.28, 0.85);
        }
        return modes;
    }

    /// <summary>A drum head.</summary>
    public static Mode[] Skin(double hertz, double ring = 0.25) =>
        [new(hertz, 1, ring), new(hertz * 1.59, 0.45, ring * 0.5), new(hertz * 2.14, 0.25, ring * 0.35),
            new(hertz * 2.65, 0.15, ring * 0.25)];

    /// <summary>Noise that falls 3 dB an octave, like most of nature: wind, cloth, air.</summary>
    public static float[] Air(double seconds, Dice dice, Curve gain)
    {
        var sound = new float[Sources.Samples(seconds)];
        double slow = 0, middle = 0, fast = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var white = 2 * dice.Unit() - 1;
            slow = 0.99765 * slow + white * 0.0990460;
            middle = 0.96300 * middle + white * 0.2965164;
            fast = 0.57000 * fast + white * 1.0526913;
            sound[i] = (float)(gain((double)i / Sources.Rate) * (slow + middle + fast + white * 0.1848) * 0.25);
        }
        return sound;
    }
}
