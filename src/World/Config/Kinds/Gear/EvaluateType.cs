namespace Vexils.World.Config.Kinds.Gear;

/// <summary>How an actor values equipment when it refits.</summary>
public enum EvaluateType
{
    EffOnly,
    InverseCost,
    IgnoreCost,
    SaleCost,
    PurchaseCost,
}
