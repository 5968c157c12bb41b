namespace Vexils.World.Scripts;

/// <summary>What a story wants of one of its ships for now.</summary>
public abstract class ActorState
{
    public const int Stay = 0;
    public const int GoToPlace = 1;
    public const int FollowGroup = 2;
    public const int JumpToStar = 3;
    public const int Land = 4;
    public const int BrainFirst = 5;

    /// <summary>0 nothing, 1 go to a place, 2 follow a group, 3 jump, 4 land, 5 as its own brain likes.</summary>
    public int move;

    /// <summary>The number of a place or group, a star or a planet.</summary>
    public object? moveObject;

    public int[]? attack;

    public abstract GameScenario GetScript();
}
