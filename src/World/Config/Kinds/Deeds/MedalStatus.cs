namespace Vexils.World.Config.Kinds.Deeds;

public enum MedalStatus
{
    Gold,
    Silver,
    Bronze,
    NONE,
}
