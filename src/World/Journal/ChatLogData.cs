namespace Vexils.World.Journal;

/// <summary>All that two have ever said to each other.</summary>
public sealed class ChatLogData : ISerializable
{
    private DialogParticipant? _initiator;
    private DialogParticipant? _reciever;
    private List<MessageLogData> _messages = [];

    public ChatLogData(DialogParticipant initiator, DialogParticipant reciever) =>
        (_initiator, _reciever) = (initiator, reciever);

    private ChatLogData() { }

    /// <summary>Whoever spoke first, as they were then.</summary>
    public DialogParticipant initiator => _initiator!;

    public DialogParticipant reciever => _reciever!;

    public IReadOnlyList<MessageLogData> messages => _messages;

    internal bool IsComplete => _initiator is not null && _reciever is not null && messages.Count > 0;

    public void Serialize(SaveArchive archive)
    {
        archive.Optional(ref _initiator);
        archive.Optional(ref _reciever);
        archive.Blocks(ref _messages);
    }

    internal bool IsBetween(long one, long other) =>
        (initiator.id, reciever.id) == (one, other) || (initiator.id, reciever.id) == (other, one);

    internal void Add(string text, DialogParticipant speaker, Star star)
    {
        // Most lines are spoken by somebody who has not changed since the last one.
        var known = _messages.FindLast(message => message.actor == speaker)?.actor;
        _messages.Add(new MessageLogData(known ?? speaker, text, Galaxy.Instance.turn, QuestGoals.Address(star)));
    }
}
