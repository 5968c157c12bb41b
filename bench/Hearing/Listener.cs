using Vexils.Game.Sound.Synthesis;

namespace Vexils.Bench.Hearing;

/// <summary>Listens to what is played and keeps, for each piece in turn, what there is to say about it.</summary>
internal sealed class Listener
{
    private readonly List<Turn> turns = [];

    public void Hear(double now, MusicTrack track, Waveform sound)
    {
        if (turns.Count == 0 || turns[^1].Track != track)
            turns.Add(new Turn(track, now));
        turns[^1].Add(sound);
    }

    public void Report()
    {
        Console.WriteLine("from    heard  track          LUFS   peak   longest gap");
        foreach (var turn in turns)
            Console.WriteLine(turn);
    }

    private sealed class Turn(MusicTrack track, double from)
    {
        private readonly List<float> left = [], right = [];

        public MusicTrack Track => track;

        public void Add(Waveform sound)
        {
            left.AddRange(sound.Left);
            right.AddRange(sound.Right);
        }

        public override string ToString()
        {
            float[] l = [.. left], r = [.. right];
            double peak = Math.Max(l.Max(Math.Abs), r.Max(Math.Abs));
            return $"{TimeSpan.FromSeconds(from):mm\\:ss} {(double)l.Length / Sources.Rate,7:0.0}  {track,-12} "
                + $"{Loudness.Integrated(l, r),6:0.0} {20 * Math.Log10(peak + 1e-6),6:0.0} "
                + $"{1000 * LongestGap(l, r),8:0} ms";
        }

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
}
