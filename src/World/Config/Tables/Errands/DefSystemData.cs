namespace Vexils.World.Config.Tables.Errands;

public sealed class DefSystemData
{
    public string SysName = "";
    public int BlockNum;
    public string[] GovernmentAward = [];
    public RaceType[] PlanetRace = [];
    public StatusType[] Status = [];
    public TalkYesNoAny OnlyPirate;
}
