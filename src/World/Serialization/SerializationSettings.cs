namespace Vexils.World.Serialization;

public static class SerializationSettings
{
    /// <summary>The version of the blocks that this program writes. Raise it whenever a block changes.</summary>
    public const int Version = 62;

    /// <summary>From this version on a bool or a byte takes one byte instead of four.</summary>
    public const int Version_CloudSave = 50;

    /// <summary>From this version on the blocks hold all that a game needs to go on exactly as it would have.</summary>
    public const int Version_ExactResume = 55;
}
