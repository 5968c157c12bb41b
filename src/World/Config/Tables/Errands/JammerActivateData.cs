namespace Vexils.World.Config.Tables.Errands;

public sealed class JammerActivateData
{
    public string SysName = "";
    public int BlockNum;
    public int count;
    public int advance;
    public int reward;
    public int duration;
    public string congrats = "";
    public OwnerType[] hostPlanetOwner = [];
}
