namespace Vexils.World.Journal;

/// <summary>A deed of the player's, kept so that rules and stories can look back at it.</summary>
public sealed class PlayerEvent(string type, int turn) : ISerializable
{
    public string type = type;
    public int turn = turn;
    public readonly List<long> data = [];
    public readonly List<string> textData = [];

    private PlayerEvent() : this("", 0)
    {
    }

    public void Add(long value) => data.Add(value);

    public void Add(string text) => textData.Add(text);

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref turn);
        archive.Values(data);
        archive.Texts(textData);
        archive.Text(ref type);
    }
}
