namespace Vexils.World.Ai;

/// <summary>What an actor does today, or what it still waits for. One object serves its owner every day.</summary>
public sealed class DecisionAI : ISerializable
{
    public DecisionState state;
    public List<AIAction> actionList = [];

    /// <summary>The actor's generator as the last completed decision left it; a waiting run falls back to it.</summary>
    public int rndOut;

    public bool IsWaiting => state is DecisionState.WAITING_ACTOR or DecisionState.WAITING_RESPONSE;

    public void Init(DecisionState prevState) => state = prevState;

    public void Add(AIAction action) => actionList.Add(action);

    public bool Has(ActionType type)
    {
        foreach (var action in actionList)
        {
            if (action.type == type)
                return true;
        }

        return false;
    }

    /// <summary>Adds a shot at the target for every fitted weapon.</summary>
    public void FireAllWeapons(Character actor, ITargetObject target)
    {
        foreach (var weapon in actor.ship.GetEquipedWeapons())
            Add(new AttackAction(target, weapon));
    }

    /// <summary>Whoever chases a ship needs its path of the day, and so has to wait until it has decided.</summary>
    public bool WaitsFor(ITargetObject target)
    {
        bool undecided = target is Character { decisionState: DecisionState.NONE };
        state = undecided ? DecisionState.WAITING_ACTOR : DecisionState.OK;
        return undecided;
    }

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref state);
        archive.Dropped<int>(lastVersion: 54);
        archive.Value(ref rndOut);
        archive.OwnedList(ref actionList);
    }
}
