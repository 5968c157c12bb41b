namespace Vexils.Game.Sound.Synthesis;

/// <summary>How loud a person hears a sound, in LUFS as broadcasters measure it (ITU-R BS.1770).</summary>
public static class Loudness
{
    /// <summary>Loudness of the loudest 400 ms, for short sounds; silence is added to those that are shorter.</summary>
    public static double Momentary(float[] left, float[] right) =>
        Blocks(left, right, 0.4, 0.025).DefaultIfEmpty(-100).Max();

    /// <summary>Loudness of a whole piece without its quiet parts, for music.</summary>
    public static double Integrated(float[] left, float[] right)
    {
        var blocks = Blocks(left, right, 0.4, 0.1).Where(block => block > -70).ToList();
        if (blocks.Count == 0)
            return -100;
        var gate = Mean(blocks) - 10;
        return Mean(blocks.Where(block => block > gate));
    }

    public static void Normalise(float[] left, float[] right, double target, bool whole = false)
    {
        var gain = (float)Envelopes.Decibels(target - (whole ? Integrated(left, right) : Momentary(left, right)));
        for (var i = 0; i < left.Length; i++)
        {
            left[i] *= gain;
            right[i] *= gain;
        }
    }

    private static double Mean(IEnumerable<double> blocks) =>
        10 * Math.Log10(blocks.Average(block => Math.Pow(10, block / 10)));

    private static List<double> Blocks(float[] left, float[] right, double length, double step)
    {
        var hop = Sources.Samples(step);
        var perBlock = (int)Math.Round(length / step);
        var power = new double[Math.Max(perBlock, (left.Length + hop - 1) / hop)];
        Weigh(left, power, hop);
        Weigh(right, power, hop);
        var blocks = new List<double>();
        double sum = 0;
        for (var i = 0; i < power.Length; i++)
        {
            sum += power[i] - (i >= perBlock ? power[i - perBlock] : 0);
            if (i >= perBlock - 1)
                blocks.Add(-0.691 + 10 * Math.Log10(Math.Max(1e-12, sum / (perBlock * (double)hop))));
        }
        return blocks;
    }

    /// <summary>
    /// Adds up the energy after the ear's weighting: a shelf for the head, a cut for the bass. Coefficients are for 48
    /// kHz.
    /// </summary>
    private static void Weigh(float[] sound, double[] power, int hop)
    {
        double a1 = 0, a2 = 0, b1 = 0, b2 = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var x = sound[i] + 1.69065929318241 * a1 - 0.73248077421585 * a2;
            var shelf = 1.53512485958697 * x - 2.69169618940638 * a1 + 1.19839281085285 * a2;
            (a1, a2) = (x, a1);
            var y = shelf + 1.99004745483398 * b1 - 0.99007225036621 * b2;
            var weighed = y - 2 * b1 + b2;
            (b1, b2) = (y, b1);
            power[i / hop] += weighed * weighed;
        }
    }
}
