namespace Vexils.World.Scripts;

/// <summary>The part that a ship plays in a story.</summary>
public sealed partial class ScenarioActor
{
    public GameScenario? script;
    public int group;
    public Character actor = null!;
    public ActorState? state;
    public bool hit;
    public bool hitPlayer;
    public bool endOrder;
    public SuperClass?[]? data;

    public Character? GetFollowShip(Star star) => state?.moveObject is int followed
        ? script?.ships.Find(ship => ship.group == followed && ship.actor.CurrentStar == star)?.actor
        : null;
}
