namespace Vexils.World.Quests;

public sealed class QuestInfo
{
    public QuestType type;
    public int questNumber;
    public int startTurn;
    public int endTurn;
    public bool complete;
    public bool successful;
    public Planet planet = null!;
    public SuperClass? obj;
    public string shipName = "";
}
