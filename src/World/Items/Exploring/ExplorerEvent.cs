namespace Vexils.World.Items.Exploring;

/// <summary>A probe was set down on a planet (added) or taken off it.</summary>
public sealed record ExplorerEvent(Explorer Explorer, bool Added) : IGameEvent;
