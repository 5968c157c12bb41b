namespace Vexils.World.Ai.Strategy.Dominators;

/// <summary>How far Zodire's attack has come; the galaxy keeps it as a number.</summary>
public enum ZodireStage
{
    Idle,
    TargetChosen,
    Arrived,
    HoleOpen,
    Withdrawing,
}
