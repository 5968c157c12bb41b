using System.Runtime.InteropServices;

namespace Vexils.Engine.Rendering;

/// <summary>
/// Meshes and pictures on the graphics card that can be made again. There is a limit to them; beyond it, those go that
/// nobody has used for longest.
/// </summary>
public static class CardMemory
{
    private const long MostBytes = 64 << 20;

    /// <summary>What a scene shows now stays, even if it is more than the limit.</summary>
    private const double SecondsInUse = 10;

    private static readonly Dictionary<IDisposable, (long Bytes, double LastUsed)> held = [];

    public static long Bytes { get; private set; }

    /// <summary>To be called at every use. Whoever disposes the thing says so by <see cref="Forget"/>.</summary>
    public static void Use(IDisposable thing, long bytes)
    {
        ref var entry = ref CollectionsMarshal.GetValueRefOrAddDefault(held, thing, out bool isKnown);
        entry = (bytes, Clock.UnscaledTime);
        if (isKnown)
            return;
        Bytes += bytes;
        if (Bytes > MostBytes)
            MakeRoom();
    }

    public static void Forget(IDisposable thing)
    {
        if (held.Remove(thing, out var entry))
            Bytes -= entry.Bytes;
    }

    private static void MakeRoom()
    {
        double since = Clock.UnscaledTime - SecondsInUse;
        foreach (var (thing, entry) in held.OrderBy(static entry => entry.Value.LastUsed).ToArray())
        {
            if (Bytes <= MostBytes || entry.LastUsed > since)
                return;
            Forget(thing);
            thing.Dispose();
        }
    }
}
