namespace Vexils.Game.Contexts;

public sealed record ContextLoadedEvent(GameContext Context) : IGameEvent;
