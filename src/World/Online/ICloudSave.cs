namespace Vexils.World.Online;

/// <summary>An opened saved game of the cloud.</summary>
public interface ICloudSave
{
    /// <summary>Empty while nothing is stored; never carries a screenshot.</summary>
    SavedGameMeta Metadata { get; }
}
