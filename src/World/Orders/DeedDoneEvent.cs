namespace Vexils.World.Orders;

/// <summary>Something has changed that any screen may show.</summary>
public sealed record DeedDoneEvent(Deed Deed) : IGameEvent;
