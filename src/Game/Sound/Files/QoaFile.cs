using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using Vexils.Game.Sound.Synthesis;

namespace Vexils.Game.Sound.Files;

/// <summary>
/// Writes QOA, a format that Raylib streams: a fifth of the size of a wave file, and simple enough to be written here.
/// Twenty samples share one step size; a small predictor guesses each sample, and three bits say how wrong it was.
/// </summary>
public static class QoaFile
{
    private const int SliceLength = 20, SlicesInFrame = 256;
    private static readonly int[,] Steps = MakeSteps();

    private static int[,] MakeSteps()
    {
        double[] shares = [0.75, -0.75, 2.5, -2.5, 4.5, -4.5, 7, -7];
        var steps = new int[16, 8];
        for (var size = 0; size < 16; size++)
            for (var n = 0; n < 8; n++)
                steps[size, n] =
                    (int)Math.Round(Math.Round(Math.Pow(size + 1, 2.75)) * shares[n], MidpointRounding.AwayFromZero);
        return steps;
    }

    public static void Write(string path, Waveform clip)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = new BufferedStream(File.Create(path), 1 << 16);
        var count = clip.Left.Length;
        file.Write("qoaf"u8);
        Number(file, (ulong)count, 4);
        var dice = new Dice("rounding");
        short[] Round(float[] side) =>
            [.. side.Select(sample =>
                (short)Math.Clamp(Math.Round(sample * 32767 + 0.5 * (dice.Unit() - dice.Unit())), -32768, 32767))];
        short[][] sides = [Round(clip.Left), Round(clip.Right)];
        Predictor[] predictors = [new(), new()];

        for (var start = 0; start < count; start += SliceLength * SlicesInFrame)
        {
            var length = Math.Min(SliceLength * SlicesInFrame, count - start);
            var slices = (length + SliceLength - 1) / SliceLength;
            file.WriteByte(2);
            Number(file, Sources.Rate, 3);
            Number(file, (ulong)length, 2);
            Number(file, (ulong)(8 + 2 * 16 + 2 * 8 * slices), 2);
            foreach (var predictor in predictors)
            {
                foreach (var value in (int[])[.. predictor.History, .. predictor.Weights])
                    Number(file, (ulong)(ushort)(short)value, 2);
            }
            for (var slice = 0; slice < slices; slice++)
                for (var side = 0; side < 2; side++)
                    Number(file, Slice(sides[side].AsSpan(start + slice * SliceLength,
                        Math.Min(SliceLength, length - slice * SliceLength)), ref predictors[side]), 8);
        }
    }

    /// <summary>Tries all sixteen step sizes and keeps the one that comes closest.</summary>
    private static ulong Slice(ReadOnlySpan<short> samples, ref Predictor predictor)
    {
        var least = long.MaxValue;
        ulong best = 0;
        var after = predictor;
        for (var size = 0; size < 16; size++)
        {
            var trial = predictor;
            var bits = (ulong)size;
            long wrong = 0;
            foreach (var sample in samples)
            {
                var guess = trial.Guess();
                int nearest = 0, distance = int.MaxValue;
                for (var n = 0; n < 8; n++)
                {
                    var off = Math.Abs(sample - guess - Steps[size, n]);
                    if (off < distance)
                        (nearest, distance) = (n, off);
                }
                var heard = Math.Clamp(guess + Steps[size, nearest], -32768, 32767);
                wrong += (long)(sample - heard) * (sample - heard);
                if (wrong >= least)
                    break;
                trial.Learn(heard, Steps[size, nearest]);
                bits = bits << 3 | (uint)nearest;
            }
            if (wrong < least)
                (least, best, after) = (wrong, bits << 3 * (SliceLength - samples.Length), trial);
        }
        predictor = after;
        return best;
    }

    private static void Number(Stream file, ulong value, int bytes)
    {
        Span<byte> all = stackalloc byte[8];
        BinaryPrimitives.WriteUInt64BigEndian(all, value);
        file.Write(all[(8 - bytes)..]);
    }

    [InlineArray(4)]
    private struct Four
    {
        private int first;
    }

    /// <summary>Guesses the next sample from the last four and learns from every mistake.</summary>
    private struct Predictor
    {
        public Four History, Weights;

        public Predictor() => (Weights[2], Weights[3]) = (-(1 << 13), 1 << 14);

        public int Guess() =>
            (History[0] * Weights[0] + History[1] * Weights[1] + History[2] * Weights[2]
                + History[3] * Weights[3]) >> 13;

        public void Learn(int sample, int mistake)
        {
            for (var i = 0; i < 4; i++)
                Weights[i] += History[i] < 0 ? -(mistake >> 4) : mistake >> 4;
            (History[0], History[1], History[2], History[3]) = (History[1], History[2], History[3], sample);
        }
    }
}
