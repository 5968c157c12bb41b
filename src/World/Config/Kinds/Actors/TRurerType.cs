namespace Vexils.World.Config.Kinds.Actors;

/// <summary>The eight kling ship models; K0 is the boss.</summary>
public enum TRurerType
{
    K0,
    K1,
    K2,
    K3,
    K4,
    K5,
    K6,
    K7,
}
