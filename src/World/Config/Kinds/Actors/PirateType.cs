namespace Vexils.World.Config.Kinds.Actors;

public enum PirateType
{
    Scavenger,
    Blocker,
    Flanker,
    Supporter,
}
