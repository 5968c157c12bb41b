namespace Vexils.World.Time;

// The same turns as IRoflPriority's, for whoever need not be told in a fixed order.

public sealed record PlayerTurnStartEvent : IGameEvent;

public sealed record PlayerTurnEndEvent : IGameEvent;
