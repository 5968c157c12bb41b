namespace Vexils.World.Orders;

/// <summary>Houses differ in which leaven they take.</summary>
public enum LeavenSource { Hold, Account, HoldThenAccount }
