using Vexils.Game.Sound.Synthesis;

namespace Vexils.Bench.Hearing;

/// <summary>Says of each piece in turn how long it was heard, how loud, and how whole.</summary>
internal sealed class Listener
{
    private readonly List<float> left = [], right = [];
    private MusicTrack track;
    private double since;

    public void Hear(double now, MusicTrack playing, Waveform sound)
    {
        if (playing != track)
        {
            Report();
            (track, since) = (playing, now);
        }

        left.AddRange(sound.Left);
        right.AddRange(sound.Right);
    }

    /// <summary>What was heard since the last change. A rest begins with the end of the piece before it.</summary>
    public void Report()
    {
        if (left.Count == 0)
            return;

        float[] l = [.. left], r = [.. right];
        var (peak, at) = l.Zip(r, (one, other) => Math.Max(Math.Abs(one), Math.Abs(other)))
            .Select((level, sample) => (level, since + (double)sample / Sources.Rate)).Max();
        Console.WriteLine($"{TimeSpan.FromSeconds(since):mm\\:ss}  {track,-8} {(double)l.Length / Sources.Rate,4:0} s, "
            + $"{Loudness.Integrated(l, r),5:0.0} LUFS, quietest second {QuietestSecond(l, r),6:0.0}, "
            + $"peak {20 * Math.Log10(peak + 1e-6),5:0.0} dB at {TimeSpan.FromSeconds(at):mm\\:ss}, "
            + $"longest gap {1000 * LongestGap(l, r):0} ms");
        left.Clear();
        right.Clear();
    }

    private static double QuietestSecond(float[] left, float[] right) => left.Chunk(Sources.Rate)
        .Zip(right.Chunk(Sources.Rate), Loudness.Integrated).SkipLast(1).DefaultIfEmpty().Min();

    /// <summary>Seconds without a single sample, between others that sound.</summary>
    private static double LongestGap(float[] left, float[] right)
    {
        int longest = 0, lastHeard = -1;
        for (int i = 0; i < left.Length; i++)
        {
            if (left[i] == 0 && right[i] == 0)
                continue;
            if (lastHeard >= 0)
                longest = Math.Max(longest, i - lastHeard - 1);
            lastHeard = i;
        }

        return (double)longest / Sources.Rate;
    }
}
