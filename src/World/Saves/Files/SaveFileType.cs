namespace Vexils.World.Saves.Files;

/// <summary>The copies of the one saved game.</summary>
public enum SaveFileType
{
    Main,

    /// <summary>What the main file held some saves ago.</summary>
    Backup,

    /// <summary>The last file that is known to have loaded.</summary>
    LastGood,

    /// <summary>Fetched from the cloud and waiting to be loaded.</summary>
    Cloud,
}
