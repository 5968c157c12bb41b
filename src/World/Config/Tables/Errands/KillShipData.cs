namespace Vexils.World.Config.Tables.Errands;

public sealed class KillShipData
{
    public string SysName = "";
    public int BlockNum;
    public string[] GovernmentAward = [];
    public RaceType[] PlanetRace = [];
    public HullType[] ShipType = [];
    public OwnerType[] ShipRace = [];
    public RaceType[] PlayerRace = [];
    public StatusType[] Status = [];
    public TalkYesNoAny PlanetOnlyPirate;
}
