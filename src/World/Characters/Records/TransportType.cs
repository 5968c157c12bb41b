namespace Vexils.World.Characters.Records;

public enum TransportType
{
    Transport,
    Liner,
    Diplomat,
}
