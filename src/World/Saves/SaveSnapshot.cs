using System.Runtime.InteropServices;

namespace Vexils.World.Saves;

/// <summary>
/// The game at one moment as bytes, so that a worker can write it while play goes on. A small section that could not be
/// serialized is missing, and the file keeps its old one.
/// </summary>
public sealed record SaveSnapshot(SavedGameMeta Meta, ReadOnlyMemory<byte> Game, byte[]? Account, byte[]? RateGame)
    : IDisposable
{
    private const int FirstBufferSize = 8 << 20;

    // Fresh memory of this size costs the main thread more than filling it does.
    private static byte[]? spareBuffer;

    private bool isDisposed;

    /// <summary>None for a snapshot that isn't of a running game.</summary>
    public LastFlight? Flight { get; init; }

    /// <summary>Hands the memory on to the next snapshot.</summary>
    public void Dispose()
    {
        if (!isDisposed && MemoryMarshal.TryGetArray(Game, out var bytes))
            Volatile.Write(ref spareBuffer, bytes.Array);

        isDisposed = true;
    }

    internal static byte[] TakeBuffer() =>
        Interlocked.Exchange(ref spareBuffer, null) ?? GC.AllocateUninitializedArray<byte>(FirstBufferSize);
}
