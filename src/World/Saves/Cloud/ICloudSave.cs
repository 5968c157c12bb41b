namespace Vexils.World.Saves.Cloud;

/// <summary>An opened saved game of the cloud.</summary>
public interface ICloudSave
{
    /// <summary>Empty while nothing is stored; never carries a screenshot.</summary>
    SavedGameMeta Metadata { get; }
}
