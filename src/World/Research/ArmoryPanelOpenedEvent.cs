namespace Vexils.World.Research;

/// <summary>The workshop can be seen, with its first tab.</summary>
public sealed record ArmoryPanelOpenedEvent : IGameEvent;
