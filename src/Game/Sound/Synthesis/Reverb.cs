namespace Vexils.Game.Sound.Synthesis;

/// <summary>
/// A room: sixteen delays that feed each other through an even mix, each losing a little treble on every round.
/// The delays drift slowly, so that the tail never rings on one note.
/// </summary>
public sealed class Reverb
{
    private const int Lines = 16;
    private static readonly double[] Milliseconds =
        [19.3, 22.7, 26.1, 29.9, 33.7, 37.1, 41.9, 45.7, 50.3, 54.1, 59.3, 63.7, 69.1, 74.9, 81.7, 89.3];
    private static readonly double[] DiffuserMilliseconds = [4.1, 6.7, 9.7, 13.3];

    private readonly float[][] delays = new float[Lines][];
    private readonly int[] lengths = new int[Lines];
    private readonly float[] losses = new float[Lines], dull = new float[Lines], rumble = new float[Lines];
    private readonly float treble, bass;
    private readonly double depth, driftStep;
    private readonly double[] sways = new double[Lines];
    private readonly Diffuser[] left, right;
    private readonly float[] before;
    private int time;

    /// <param name="seconds">Time for the low notes of the tail to fall by 60 dB; treble goes sooner.</param>
    /// <param name="size">1 is a hall, 0.3 a cabin.</param>
    /// <param name="brightness">Corner of the treble loss in Hz.</param>
    /// <param name="wait">Seconds before the room answers.</param>
    /// <param name="drift">Period of the slow drift in seconds; a loop needs a whole number of them.</param>
    public Reverb(double seconds, double size = 1, double brightness = 5000, double wait = 0.02, double drift = 4)
    {
        for (var i = 0; i < Lines; i++)
        {
            lengths[i] = (int)(Milliseconds[i] * size * 0.001 * Sources.Rate) | 1;
            delays[i] = new float[BitOperations.RoundUpToPowerOf2((uint)lengths[i] + 64)];
            losses[i] = (float)Math.Pow(10, -3.0 * lengths[i] / Sources.Rate / seconds);
        }
        treble = (float)(1 - Math.Exp(-2 * Math.PI * brightness / Sources.Rate));
        bass = (float)(1 - Math.Exp(-2 * Math.PI * 60 / Sources.Rate));
        depth = 10 * Math.Min(1, size + 0.2);
        driftStep = 2 * Math.PI / (drift * Sources.Rate);
        left = [.. DiffuserMilliseconds.Select(ms => new Diffuser(ms * size))];
        right = [.. DiffuserMilliseconds.Select(ms => new Diffuser(ms * size * 1.07))];
        before = new float[2 * Math.Max(1, Sources.Samples(wait))];
    }

    /// <summary>Replaces the samples by the answer of the room alone.</summary>
    public void Process(Span<float> leftSound, Span<float> rightSound)
    {
        Span<float> taps = stackalloc float[Lines];
        for (var i = 0; i < leftSound.Length; i++, time++)
        {
            // The room answers late, and an onset reaches it smeared.
            var slot = time % (before.Length / 2) * 2;
            float l = before[slot], r = before[slot + 1];
            before[slot] = leftSound[i];
            before[slot + 1] = rightSound[i];
            for (var d = 0; d < left.Length; d++)
            {
                l = left[d].Next(l);
                r = right[d].Next(r);
            }
            if (time % 32 == 0)
                for (var n = 0; n < Lines; n++)
                    sways[n] = depth * (1 + Math.Sin(driftStep * time * (1 + n % 3) + n * 2.4));

            float outLeft = 0, outRight = 0;
            for (var n = 0; n < Lines; n++)
            {
                // Each delay is read between two samples, a little further back or forth all the time.
                var line = delays[n];
                var back = lengths[n] + sways[n];
                var whole = (int)back;
                var part = (float)(back - whole);
                var at = time - whole;
                var tap = line[at & (line.Length - 1)] * (1 - part) + line[(at - 1) & (line.Length - 1)] * part;
                dull[n] += treble * (tap - dull[n]);
                rumble[n] += bass * (dull[n] - rumble[n]);
                tap = (dull[n] - rumble[n]) * losses[n];
                taps[n] = tap;
                outLeft += (n & 1) == 0 ? tap : (n & 2) == 0 ? -tap * 0.5f : tap * 0.5f;
                outRight += (n & 1) == 1 ? tap : (n & 4) == 0 ? tap * 0.5f : -tap * 0.5f;
            }
            Mix(taps);
            for (var n = 0; n < Lines; n++)
                delays[n][time & (delays[n].Length - 1)] = taps[n] + ((n & 1) == 0 ? l : r) * 0.35f;
            leftSound[i] = outLeft;
            rightSound[i] = outRight;
        }
    }

    /// <summary>
    /// Sums and differences in four rounds: every line reaches every other equally loud, and no energy is won or lost.
    /// </summary>
    private static void Mix(Span<float> taps)
    {
        for (var span = 1; span < Lines; span *= 2)
            for (var start = 0; start < Lines; start += span * 2)
                for (var n = start; n < start + span; n++)
                    (taps[n], taps[n + span]) = (taps[n] + taps[n + span], taps[n] - taps[n + span]);
        foreach (ref var tap in taps)
            tap *= 0.25f;
    }

    /// <summary>Smears an onset over a few milliseconds without colouring it.</summary>
    private sealed class Diffuser(double milliseconds)
    {
        private readonly float[] line = new float[Math.Max(1, (int)(milliseconds * 0.001 * Sources.Rate))];
        private int at;

        public float Next(float sample)
        {
            var old = line[at];
            var fed = sample + old * 0.62f;
            line[at] = fed;
            at = at + 1 == line.Length ? 0 : at + 1;
            return old - fed * 0.62f;
        }
    }
}
