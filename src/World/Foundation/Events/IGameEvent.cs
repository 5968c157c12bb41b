namespace Vexils.World.Foundation.Events;

/// <summary>Marks what can be fired on the <see cref="EventManager"/>.</summary>
public interface IGameEvent;
