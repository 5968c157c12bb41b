namespace Vexils.World.Config.Kinds.Actors;

public enum WarriorType
{
    Fighter,
    Flagman,
}
