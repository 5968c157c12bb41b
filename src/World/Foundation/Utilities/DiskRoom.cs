namespace Vexils.World.Foundation.Utilities;

/// <summary>How much more a disk can take.</summary>
public static class DiskRoom
{
    /// <summary>A few saves and a log. What only spares time must never take this.</summary>
    private const long Reserve = 1L << 30;

    private const long Nothing = 16 << 20;

    /// <summary>Whether there is space for what can be made again.</summary>
    public static bool IsAmple(string folder) => FreeAt(folder) > Reserve;

    /// <summary>Tells a full disk from a folder that can't be written for another reason.</summary>
    public static bool IsUsedUp(string folder) => FreeAt(folder) < Nothing;

    private static long FreeAt(string folder)
    {
        // A folder that is yet to be made will lie on the disk of the nearest one that is there.
        string? existing = Path.GetFullPath(folder);
        while (existing is not null && !Directory.Exists(existing))
            existing = Path.GetDirectoryName(existing);
        try
        {
            return existing is null ? 0 : new DriveInfo(existing).AvailableFreeSpace;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            // A share in a network has no letter to ask for.
            return long.MaxValue;
        }
    }
}
