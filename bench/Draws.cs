using System.Diagnostics;

namespace Vexils.Bench;

/// <summary>How many numbers one core draws a second from a saved generator, each from the one before.</summary>
internal static class Draws
{
    private const int Count = 200_000_000;

    private interface IDraw
    {
        static abstract int From(ref int state);
    }

    public static void Run(string[] args)
    {
        Measure<Whole>();
        Measure<Thousandths>();
        Measure<Fraction>();
    }

    private static void Measure<TDraw>() where TDraw : struct, IDraw
    {
        int state = 1;
        int checksum = 0;
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < Count; i++)
            checksum ^= TDraw.From(ref state);

        double rate = Count / watch.Elapsed.TotalSeconds / 1e6;
        Console.WriteLine($"{typeof(TDraw).Name,-12} {rate,6:F0} million a second (checksum {checksum:X8})");
    }

    private struct Whole : IDraw
    {
        public static int From(ref int state) => MyRnd.RndOut(0, 999, ref state);
    }

    private struct Thousandths : IDraw
    {
        public static int From(ref int state) => BitConverter.SingleToInt32Bits(MyRnd.RndFloatOut(0, 1, ref state));
    }

    private struct Fraction : IDraw
    {
        public static int From(ref int state) => BitConverter.SingleToInt32Bits(MyRnd.RndOut01(ref state));
    }
}
