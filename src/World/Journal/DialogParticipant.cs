namespace Vexils.World.Journal;

/// <summary>A ship or a port as it was when it spoke.</summary>
public sealed record DialogParticipant : ISerializable
{
    private long _id;
    private bool _isPort;
    private string _name = "";
    private string _avatar = "";
    private string _location = "";
    private string _type = "";

    public DialogParticipant(ILogicObject participant)
    {
        (_id, _location) = (participant.id, DialogLog.StarOf(participant).name);
        if (participant is IHasSpaceport port)
        {
            (_isPort, _name) = (true, port.Name);
            _avatar = port is SpaceBase station ? $"{station.shipType}" : $"{port.Owner}";
            _type = (port is SpaceBase ? "StationGov" : "PlanetGov").Translate();
        }
        else
        {
            var ship = (Character)participant;
            (_name, _avatar) = (ship.Name, ship.propAvatar);
            _type = $"ShipType_TypeName_{ship.characterType}".Translate();
        }
    }

    private DialogParticipant() { }

    public long id => _id;

    /// <summary>A planet's government or a station.</summary>
    public bool isPort => _isPort;

    public string name => _name;

    /// <summary>A pilot's face; for a port, the kind of station or whose planet it is.</summary>
    public string avatar => _avatar;

    public string location => _location;

    public string type => _type;

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref _id);
        _isPort = archive.RawFlag(_isPort);
        archive.Dropped<int>(lastVersion: 2);
        archive.Text(ref _name);
        archive.Text(ref _avatar);
        archive.Text(ref _location);
        archive.Text(ref _type);
    }
}
