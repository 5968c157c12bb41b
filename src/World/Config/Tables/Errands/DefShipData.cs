namespace Vexils.World.Config.Tables.Errands;

public sealed class DefShipData
{
    public string SysName = "";
    public int BlockNum;
    public string[] GovernmentAward = [];
    public bool InThisSystem;
    public RaceType[] PlanetRace = [];
    public HullType[] ShipType = [];
    public TalkYesNoAny OnlyPirate;
}
