namespace Vexils.World.Config.Kinds.Deeds;

public enum QuestType
{
    SendLetter,
    KillShip,
    PlanetQuest,
    DefSystem,
    DefShip,
    Prison,
    JammerActivation,
}
