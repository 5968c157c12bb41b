namespace Vexils.Game.Sound.Synthesis;

/// <summary>
/// From samples to frequencies and back, for sounds that are drawn as a spectrum and for the measures.
/// </summary>
public static class Spectrum
{
    /// <summary>In place; the length must be a power of two.</summary>
    public static void Transform(double[] real, double[] imaginary, bool back = false)
    {
        var count = real.Length;
        for (int i = 1, j = 0; i < count; i++)
        {
            var bit = count >> 1;
            for (; (j & bit) != 0; bit >>= 1)
                j ^= bit;
            j ^= bit;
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

    /// <summary>
    /// Power per frequency step of the window that starts at a sample; beyond the ends there is silence.
    /// </summary>
    public static double[] Power(float[] left, float[] right, int start, int size)
    {
        double[] real = new double[size], imaginary = new double[size];
        for (var i = 0; i < size; i++)
        {
            var at = start + i;
            var window = 0.5 - 0.5 * Math.Cos(2 * Math.PI * i / size);
            if (at >= 0 && at < left.Length)
                (real[i], imaginary[i]) = (left[at] * window, right[at] * window);
        }
        Transform(real, imaginary);
        var power = new double[size / 2];
        for (var k = 1; k < size / 2; k++)
        {
            // Both channels went through one transform; the power of the two together is the mean of both mirror
            // halves.
            var mirror = size - k;
            power[k] = (real[k] * real[k] + imaginary[k] * imaginary[k]
                + real[mirror] * real[mirror] + imaginary[mirror] * imaginary[mirror]) / 2 / size;
        }
        return power;
    }
}
