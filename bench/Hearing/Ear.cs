using Vexils.Game.Sound.Synthesis;

namespace Vexils.Bench.Hearing;

/// <summary>
/// Compares sounds by what can be measured of them: their spectrum in third octaves, moment by moment.
/// </summary>
internal static class Ear
{
    private const double Lowest = 80;
    private const int Bands = 21;

    /// <summary>What is so far under the loudest band is not heard beside it.</summary>
    private const double Deafness = 60;

    private const int MomentsPerBit = 100;

    /// <summary>Decibels of each band in each moment, against the loudest of all.</summary>
    public static double[][] Listen(Waveform sound, double seconds, int window)
    {
        double[][] moments = new double[(int)(sound.Left.Length / seconds / Sources.Rate)][];
        Parallel.For(0, moments.Length, moment =>
            moments[moment] = PowerOf(sound, Sources.Samples(moment * seconds), window));
        double loudest = moments.Max(moment => moment.Max()) + 1e-12;
        return [.. moments.Select(moment => moment
            .Select(power => Math.Max(-Deafness, 10 * Math.Log10(power / loudest + 1e-12))).ToArray())];
    }

    /// <summary>Ten seconds of a piece each: how loud every band is, and how much it moves.</summary>
    public static double[][] BitsOf(Waveform piece) => [.. Listen(piece, 0.1, 4096).Chunk(MomentsPerBit)
        .Where(bit => bit.Length == MomentsPerBit)
        .Select(bit => Enumerable.Range(0, Bands).SelectMany(band =>
        {
            double level = bit.Average(moment => moment[band]);
            return new[] { level, Math.Sqrt(bit.Average(moment => Math.Pow(moment[band] - level, 2))) };
        }).ToArray())];

    /// <summary>Middle of the spectrum as an ear has it, by octaves.</summary>
    public static double CentreOf(double[][] moments)
    {
        double[] loud = [.. Enumerable.Range(0, Bands)
            .Select(band => moments.Average(moment => Math.Pow(10, moment[band] * 0.03)))];
        return Lowest * Math.Pow(2, loud.Select((weight, band) => weight * band).Sum() / loud.Sum() / 3);
    }

    /// <summary>Usual difference in decibels.</summary>
    public static double Distance(double[] one, double[] other) =>
        Math.Sqrt(one.Zip(other, (a, b) => (a - b) * (a - b)).Average());

    private static double[] PowerOf(Waveform sound, int start, int window)
    {
        double[] real = new double[window], imaginary = new double[window];
        for (int i = 0; i < window && start + i < sound.Left.Length; i++)
        {
            double hill = 0.5 - 0.5 * Math.Cos(2 * Math.PI * i / window);
            // Left and right in one go: each ends up in a half of its own, and power adds up.
            (real[i], imaginary[i]) = (sound.Left[start + i] * hill, sound.Right[start + i] * hill);
        }

        Spectrum.Transform(real, imaginary);
        double[] bands = new double[Bands];
        for (int k = 1; k < window / 2; k++)
        {
            double band = 3 * Math.Log2((double)k * Sources.Rate / window / Lowest);
            if (band is >= 0 and < Bands)
                bands[(int)band] += real[k] * real[k] + imaginary[k] * imaginary[k]
                    + real[window - k] * real[window - k] + imaginary[window - k] * imaginary[window - k];
        }

        return bands;
    }
}
