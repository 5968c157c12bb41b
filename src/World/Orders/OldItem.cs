namespace Vexils.World.Orders;

/// <summary>What becomes of the thing that makes room for a new one.</summary>
public enum OldItem
{
    GoesToHold,
    IsSold,
    IsPacked,
}
