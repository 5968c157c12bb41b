namespace Vexils.Tests.Shared;

/// <summary>What repeated work leaves to the garbage collector.</summary>
public static class Garbage
{
    private const int Rounds = 5;

    /// <summary>
    /// Of one round. The least counts: the runtime recompiles what runs often, and allocates on the same thread then.
    /// </summary>
    public static long Of(Action round)
    {
        long least = long.MaxValue;
        for (int i = 0; i < Rounds; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            round();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }
}
