namespace Vexils.World.Scripts;

/// <summary>The part that a ship plays in a story.</summary>
public sealed partial class ScenarioActor
{
    public GameScenario? script;

    /// <summary>The number of the group in the story's list.</summary>
    public int group;
    public Character actor = null!;
    public ActorState? state;
    public bool hit;
    public bool hitPlayer;

    /// <summary>The ship has done what its state asked for.</summary>
    public bool endOrder;
    public SuperClass?[]? data;

    public ScenarioGroup GetOGroup() => script!.groupList[group];

    public Character? GetFollowShip(Star star) => state?.moveObject is int followed
        ? script?.ships.Find(ship => ship.group == followed && ship.actor.CurrentStar == star)?.actor
        : null;
}
