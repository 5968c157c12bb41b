/*
 * Computes a radix-2 fast Fourier transform on two parallel arrays holding the real and imaginary
 * parts. Values are first swapped into bit-reversed order, then spans of 2, 4, 8 and so on are
 * merged until one covers everything. Neither direction scales, so going there and back multiplies
 * each value by the length.
 */
namespace Vexils.Game.Sound.Synthesis;

/// <summary>
/// From samples to frequencies and back, for sounds that are drawn as a spectrum.
/// </summary>
public static class Spectrum
{
    /// <summary>In place; the length must be a power of two.</summary>
    public static void Transform(double[] real, double[] imaginary, bool back = false)
    {
        var count = real.Length;
        // Counts j upwards from its highest bit: for 8 values it runs 4, 2, 6, 1, 5, 3, 7.
        for (int i = 1, j = 0; i < count; i++)
        {
            var bit = count >> 1;
            for (; (j & bit) != 0; bit >>= 1)
                j ^= bit;
            j ^= bit;
            // Swapping only when i is smaller handles each pair once; a second swap would undo the
            // first.
            if (i < j)
                (real[i], real[j], imaginary[i], imaginary[j]) = (real[j], real[i], imaginary[j], imaginary[i]);
        }
        for (var span = 2; span <= count; span *= 2)
        {
            var angle = (back ? 2 : -2) * Math.PI / span;
            var half = span / 2;
            double stepCos = Math.Cos(angle), stepSin = Math.Sin(angle);
            for (var start = 0; start < count; start += span)
            {
                double cos = 1, sin = 0;
                for (var n = start; n < start + half; n++)
                {
                    var r = real[n + half] * cos - imaginary[n + half] * sin;
                    var i = real[n + half] * sin + imaginary[n + half] * cos;
                    (real[n + half], imaginary[n + half]) = (real[n] - r, imaginary[n] - i);
                    (real[n], imaginary[n]) = (real[n] + r, imaginary[n] + i);
                    (cos, sin) = (cos * stepCos - sin * stepSin, cos * stepSin + sin * stepCos);
                }
            }
        }
    }
}
