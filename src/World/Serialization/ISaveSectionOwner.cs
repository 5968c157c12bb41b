namespace Vexils.World.Serialization;

/// <summary>A service whose state outlives a game and has a small section of the save file to itself.</summary>
public interface ISaveSectionOwner
{
    /// <summary>Whether there is something that the file does not hold yet.</summary>
    bool Modified => false;

    void Serialize(SaveArchive archive) { }

    /// <summary>The file and the service agree again.</summary>
    void Saved() { }
}
