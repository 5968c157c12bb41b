namespace Vexils.World.Serialization;

public static class SerializationSettings
{
    /// <summary>The version of the blocks that this program writes. Raise it whenever a block changes.</summary>
    public const int Version = 54;

    /// <summary>From this version on a bool or a byte takes one byte instead of four.</summary>
    public const int Version_CloudSave = 50;
}
