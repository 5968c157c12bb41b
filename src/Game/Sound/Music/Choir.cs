using System.Collections.Concurrent;
using Vexils.Game.Sound.Synthesis;
using static Vexils.Game.Sound.Synthesis.Envelopes;
using static Vexils.Game.Sound.Synthesis.Sources;

namespace Vexils.Game.Sound.Music;

/// <summary>
/// Sound drawn as a spectrum: every overtone is a soft hill instead of a line, which the ear takes for many players.
/// </summary>
/// <param name="overtone">Loudness of overtone n at a frequency.</param>
/// <param name="width">Width of a hill in cents: 8 is a soloist, 25 a section, 60 a crowd.</param>
/// <param name="steady">The line in the middle of each hill. Without one a soloist would fade in and out at
/// random.</param>
public sealed class Choir(string name, Func<int, double, double> overtone, double width, double steady)
{
    /// <summary>Noise of bows or breath against everything that sounds.</summary>
    private const double Breath = 0.07;

    private const int Size = 1 << 18;
    private const int Spacing = 6;
    private readonly ConcurrentDictionary<int, Lazy<float[]>> tables = [];

    public Waveform Sing(double pitch, double seconds, Dice dice)
    {
        var near = (int)Math.Round(pitch / Spacing) * Spacing;
        var table = tables.GetOrAdd(near, _ => new Lazy<float[]>(() => Draw(near))).Value;
        var step = Hertz(pitch) * Size / Rate / Cycles(near);
        var start = dice.Unit() * Size;
        return new Waveform(Read(table, start, step, seconds), Read(table, start + Size / 2, step, seconds));
    }

    /// <summary>
    /// Waves in one table. An even number, so that both sides, half a table apart, agree on the steady line.
    /// </summary>
    private static int Cycles(int pitch) => 2 * (int)Math.Round(Hertz(pitch) * Size / Rate / 2);

    private static float[] Read(float[] table, double at, double step, double seconds)
    {
        var sound = new float[Samples(seconds)];
        for (var i = 0; i < sound.Length; i++, at += step)
        {
            var whole = (int)at;
            var part = (float)(at - whole);
            var here = table[whole & (Size - 1)];
            sound[i] = here + (table[(whole + 1) & (Size - 1)] - here) * part;
        }
        return sound;
    }

    private float[] Draw(int pitch)
    {
        var dice = new Dice(name, pitch);
        double[] real = new double[Size], imaginary = new double[Size];
        void Add(int k, double loud)
        {
            var phase = 2 * Math.PI * dice.Unit();
            real[k] += loud * Math.Cos(phase);
            imaginary[k] += loud * Math.Sin(phase);
        }
        for (var n = 1; n * Cycles(pitch) < 11000.0 * Size / Rate; n++)
        {
            var centre = n * Cycles(pitch);
            var loud = overtone(n, (double)centre * Rate / Size);
            var spread = Math.Max(0.8, centre * (Math.Pow(2, width / 1200) - 1) * 0.5);
            var reach = Math.Min(centre - 1, (int)(4 * spread));
            for (var k = centre - reach; k <= centre + reach; k++)
                Add(k, loud / Math.Sqrt(spread) * Math.Exp(-0.5 * Math.Pow((k - centre) / spread, 2)));
            Add(centre, loud * steady);
        }
        // Bows and breath: a little noise between and over the overtones.
        int low = (int)(1500.0 * Size / Rate), high = (int)(14000.0 * Size / Rate);
        var noise = Breath * Math.Sqrt(real.Zip(imaginary, (r, i) => r * r + i * i).Sum() / (high - low));
        for (var k = low; k < high; k++)
            Add(k, noise);
        Spectrum.Transform(real, imaginary, back: true);
        var power = Math.Sqrt(real.Sum(sample => sample * sample) / Size);
        return [.. real.Select(sample => (float)(sample / power * 0.25))];
    }
}
