namespace Vexils.World.Scripts;

// The story's own ships. A ship belongs to the group of the given number.
public abstract partial class GameScenario
{
    protected Character? GroupToShip(int group) => GroupShip(group, 0);

    protected Character? GroupShip(int group, int number) =>
        ships.Where(role => role.group == group).ElementAtOrDefault(number)?.actor;

    protected int GroupCount(int group) => ships.Count(role => role.group == group);

    /// <summary>How many ships of the group are in a star, on a planet or at a place; null counts them all.</summary>
    protected int CountIn(int group, object? where) => ships.Count(role => role.group == group && where switch
    {
        null => true,
        Star star => role.actor.CurrentStar == star,
        Planet planet => role.actor.port == planet,
        ScenarioPlace place => place.ActorInPlace(role.actor),
        _ => throw new ArgumentException($"No ship can be in a {where.GetType().Name}", nameof(where)),
    });

    /// <summary>Takes a ship in. It begins in the given state, or in that of its group.</summary>
    protected void ShipJoin(int group, Character ship, int state = -1)
    {
        var acting = currentShip;
        AddShip(group, ship);
        ChangeStateImpl(ScriptGetSS(ship), state < 0 ? groupList[group].state : state);
        currentShip = acting;
    }

    /// <summary>Lets a ship go, or else the one whose state runs.</summary>
    protected void ShipOut(Character? ship = null)
    {
        if ((ship ?? currentShip) is { } leaver)
            DelShip(leaver);
    }

    /// <summary>Adds a state to the list, by whose places ships and saves know them.</summary>
    /// <param name="goal">The variable with the goal of the move.</param>
    /// <param name="talk">What its ships say to the player.</param>
    /// <param name="attacks">The variables with the groups to shoot at.</param>
    protected void State(string name, int move = ActorState.Stay, string goal = "", string talk = "",
        Action? turn = null, params string[] attacks) => stateList.Add(new ActorState(this)
        {
            name = name, move = move, moveObjString = goal, msgIn = talk, msgOut = talk, attackStr = attacks,
            TurnFunction = turn ?? (static () => { }),
        });

    protected void ChangeState(int state, Character? ship = null)
    {
        var acting = currentShip;
        ChangeStateImpl(ScriptGetSS(ship ?? acting), state);
        currentShip = acting;
    }

    protected void ChangeIf(bool isDue, int state)
    {
        if (isDue)
            ChangeState(state);
    }

    protected bool StateIs(Character ship, string state) => ScriptGetSS(ship)!.state?.name == state;

    /// <summary>Whether the ship takes part in any story.</summary>
    protected static bool ShipInScript(Character ship) => Service.IsInScenario(ship);

    /// <summary>The group's first ship hails the player, if the talk has something to say.</summary>
    protected void Dialog(int dialog, int group) =>
        Dialog(dialog, ships.Find(role => role.group == group && !role.actor.isPlayer)?.actor);

    protected void Dialog(int dialog, Character? ship)
    {
        if (ship is null)
            return;

        DChange(IScenarioService.NoMessage);
        CallDialog(dialog);
        if (Service.propDialogRun >= 0)
            Player.PutRequest(new ScenarioRequest(ship, name, Service.propDialogRun));
    }
}
