namespace Vexils.World.Config.Tables.Errands;

public sealed class PrisonQuestData
{
    public string sysName = "";
    public int blockNum;
    public StarOwners targetAlignment;
    public int count;
    public OwnerType[] hostPlanetOwner = [];
    public TalkYesNoAny playerInPirateClan;
}
