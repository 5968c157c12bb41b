namespace Vexils.World.Config.Kinds.Actors;

public enum SkillType
{
    Accuracy,
    Mobility,
    Technical,
    Trader,
    Charm,
    Leadership,
}
