namespace Vexils.Game.Sound.Synthesis;

/// <summary>
/// Keeps peaks under a ceiling. It looks ahead, so the gain is already down when the peak comes, and never clicks.
/// </summary>
public static class Limiter
{
    /// <param name="loop">The sound goes round: the end also looks ahead into the start.</param>
    public static void Apply(float[] left, float[] right, double ceilingDb = -1.5, bool loop = false)
    {
        const int ahead = 192;
        var ceiling = Envelopes.Decibels(ceilingDb);
        var count = left.Length;
        var need = new float[count];
        var any = false;
        for (var i = 0; i < count; i++)
        {
            var peak = Math.Max(Math.Abs(left[i]), Math.Abs(right[i]));
            need[i] = peak > ceiling ? (float)(ceiling / peak) : 1;
            any |= peak > ceiling;
        }
        if (!any)
            return;

        var low = Lowest(need, ahead, loop);
        var release = (float)(1 - Math.Exp(-1 / (0.08 * Sources.Rate)));
        var gain = 1f;
        for (var pass = loop ? 0 : 1; pass < 2; pass++)
            for (var i = 0; i < count; i++)
            {
                gain = Math.Min(low[i], gain + (1 - gain) * release);
                need[i] = gain;
            }

        double sum = 0;
        float Need(int i) => loop ? need[(i % count + count) % count] : need[Math.Clamp(i, 0, count - 1)];
        for (var i = -ahead; i <= 0; i++)
            sum += Need(i);
        for (var i = 0; i < count; i++)
        {
            var smooth = (float)(sum / (ahead + 1));
            left[i] *= smooth;
            right[i] *= smooth;
            sum += Need(i + 1) - Need(i - ahead);
        }
    }

    /// <summary>For every sample the lowest value from it to <paramref name="ahead"/> samples later.</summary>
    private static float[] Lowest(float[] values, int ahead, bool loop)
    {
        var count = values.Length;
        var result = new float[count];
        var queue = new (int At, float Value)[ahead + 2];
        int first = 0, waiting = 0;
        for (var i = 0; i < count + ahead; i++)
        {
            var value = i < count ? values[i] : loop ? values[i % count] : 1;
            while (waiting > 0 && queue[(first + waiting - 1) % queue.Length].Value >= value)
                waiting--;
            queue[(first + waiting++) % queue.Length] = (i, value);
            if (queue[first].At < i - ahead)
            {
                first = (first + 1) % queue.Length;
                waiting--;
            }
            if (i >= ahead)
                result[i - ahead] = queue[first].Value;
        }
        return result;
    }
}
