namespace Vexils.World.Journal;

/// <summary>One line of a talk.</summary>
public sealed class MessageLogData : ISerializable
{
    private DialogParticipant? _actor;
    private string _text = "";
    private int _turn;
    private string _adress = "";

    public MessageLogData(DialogParticipant actor, string text, int turn, string adress) =>
        (_actor, _text, _turn, _adress) = (actor, text, turn, adress);

    private MessageLogData() { }

    public DialogParticipant? actor => _actor;

    public string text => _text;

    /// <summary>The day on which it was said.</summary>
    public int turn => _turn;

    /// <summary>Constellation and star.</summary>
    public string adress => _adress;

    public void Serialize(SaveArchive archive)
    {
        archive.Optional(ref _actor);
        archive.Text(ref _text);
        archive.Value(ref _turn);
        archive.Text(ref _adress);
    }
}
