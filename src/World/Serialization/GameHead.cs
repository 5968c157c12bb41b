using System.Buffers.Binary;

namespace Vexils.World.Serialization;

/// <summary>The two versions with which the bytes of a game begin.</summary>
public static class GameHead
{
    public const int Length = 9;

    /// <summary>The version of the order of the blocks. Raise it when a block is added.</summary>
    public const int SaveVersion = 35;

    /// <summary>Before it there was one layout, which is called 2.</summary>
    public const int FirstWithLayout = 28;

    private const int SaveVersionAt = 1;
    private const int LayoutAt = 5;
    private const int LastWithoutChecksum = 54;

    public static bool IsNewer(ReadOnlySpan<byte> game) => game.Length >= Length
        && (Number(game, SaveVersionAt) > SaveVersion || Number(game, LayoutAt) > SerializationSettings.Version);

    /// <summary>The first builds with checksums gave their layout a number that was taken.</summary>
    public static void RenameLayoutWithChecksum(Span<byte> game)
    {
        if (game.Length >= Length && Number(game, SaveVersionAt) == SaveVersion
            && Number(game, LayoutAt) == LastWithoutChecksum)
        {
            BinaryPrimitives.WriteInt32LittleEndian(game[LayoutAt..], SerializationSettings.Version_ExactResume);
        }
    }

    public static bool HasExactBlocks(ReadOnlySpan<byte> game) =>
        game.Length < Length || Number(game, LayoutAt) >= SerializationSettings.Version_ExactResume
            && Number(game, SaveVersionAt) >= FirstWithLayout;

    private static int Number(ReadOnlySpan<byte> game, int at) => BinaryPrimitives.ReadInt32LittleEndian(game[at..]);
}
