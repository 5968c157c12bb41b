namespace Vexils.World.Journal;

/// <summary>Keeps what was said to the player, by the player and within the player's hearing.</summary>
public interface IDialogLogService : IService, ISerializable
{
    /// <summary>Speaker and listener are ships or ports.</summary>
    void AddMessage(string text, ILogicObject speaker, ILogicObject listener);

    /// <summary>One entry for each pair, in the order in which they first spoke.</summary>
    IReadOnlyList<ChatLogData> GetChatsLogs();

    /// <summary>Drops what others said to each other if they have been silent for a year.</summary>
    void RemoveOldTalks();
}
