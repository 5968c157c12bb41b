namespace Vexils.World.Scripts;

/// <summary>What a story wants of its ships for now. Every ship in the state shares it.</summary>
public sealed class ActorState(GameScenario script)
{
    // The values of move.
    public const int Stay = 0;
    public const int GoToPlace = 1;
    public const int FollowGroup = 2;
    public const int JumpToStar = 3;
    public const int Land = 4;
    public const int BrainFirst = 5;

    public string name = "";

    /// <summary>One of the above. Who stays does what the story orders.</summary>
    public int move;

    /// <summary>The story's variable that holds the goal: the number of a place or group, a star or a planet.</summary>
    public string moveObjString = "";
    public object? moveObject;

    /// <summary>The story's variables that hold the numbers of the groups to shoot at.</summary>
    public string[] attackStr = [];
    public int[]? attack;

    /// <summary>The story's variable that holds the item which these ships are after.</summary>
    public string takeItemName = "";
    public ScenarioItem? takeItem;

    /// <summary>The talks for a player who is in the same story, and for one who is not.</summary>
    public string msgIn = "";
    public string msgOut = "";

    /// <summary>Runs once when a ship enters the state, before its first turn.</summary>
    public Action EtherFunction { get; init; } = static () => { };

    /// <summary>Runs when a ship enters the state, and on each of its days.</summary>
    public Action TurnFunction { get; init; } = static () => { };

    public GameScenario GetScript() => script;

    internal void LinkVariables(ScriptMembers members)
    {
        if (takeItemName != "")
            takeItem = members.Get<ScenarioItem>(takeItemName);
        if (moveObjString != "")
            moveObject = GoalOf(members.Get<object>(moveObjString));
        if (attackStr.Length > 0)
            attack = Array.ConvertAll(attackStr, members.Get<int>);
    }

    /// <summary>Ships know a place by its number, also where the story keeps the place itself.</summary>
    private object? GoalOf(object? found) => found is ScenarioPlace place
        ? script.placeList.FindIndex(declared => declared.name == place.name) : found;
}
