namespace Vexils.World.Scripts;

/// <summary>
/// A running story: the ships that play in it, what they are up to, and what it has to say. A story is a class of its
/// own that fills the tables of its talks and states in its constructor, where there may be no game yet.
/// </summary>
public abstract partial class GameScenario(string name) : ISerializable
{
    public readonly List<ScenarioActor> ships = [];
    public readonly List<ScenarioStar> starList = [];
    public readonly List<ScenarioPlace> placeList = [];
    public readonly List<ScenarioGroup> groupList = [];
    public readonly List<ActorState> stateList = [];

    /// <summary>The ship whose state runs, or ran last.</summary>
    protected Character? currentShip;

    /// <summary>Whether that ship has done what its state asked for.</summary>
    protected bool endState;

    public string propName => name;

    protected static IScenarioService Service => ServiceLocator.Get<IScenarioService>();

    protected static StoryGlobals Globals => Service.Globals;

    protected static Player Player => GameController.Instance.player!;

    /// <summary>Whether dominators must keep away from a star, by its own nature or for a story's sake.</summary>
    public static bool ScriptNoComeRurer(Star star) => star.noComeRurer || Service.IsNoComeRurer(star);

    public static bool SinceBaseFirstDialFinished() => Globals.MS_SB1_DialogOk != 0;

    public static bool PirateBaseScenarioComplete() => Globals.MS_PB_DialogOk == 1;

    /// <summary>Runs once, when the story has found all that it needs.</summary>
    public virtual void Init() { }

    /// <summary>Runs for every story when the first page of a talk is built: the place to put in a word.</summary>
    public virtual void DialogBegin() { }

    /// <summary>The story's day.</summary>
    public virtual void NextTurn() { }

    /// <summary>Whether it may start by itself now. It is asked of an instance that has found nothing.</summary>
    public virtual bool ReadyToRun() => false;

    /// <summary>Whether the player is to shoot that ship down.</summary>
    public virtual bool IsPrey(Character actor) => false;

    internal bool IsReady()
    {
        bool isReady = false;
        return Try(() => isReady = ReadyToRun()) && isReady;
    }

    /// <summary>Runs when the story is over, and when it could not begin.</summary>
    protected virtual void OnEnd() { }

    /// <summary>A story without ships is over.</summary>
    public void CallNextTurn()
    {
        Try(NextTurn);
        if (ships.Count > 0)
            return;

        Log.Debug(LogCategoryType.HostLog, "Script '{0}' End", name);
        Service.Remove(this);
        Try(OnEnd);
    }

    public void CallStateTurn(ScenarioActor role)
    {
        if (role.state is not { } state)
            return;

        // A ship's day must not take the word from the story that the player is listening to.
        var speaking = Service.propActiveScenario;
        Service.SetActiveScenario(this);
        (currentShip, endState) = (role.actor, role.endOrder);
        Try(state.TurnFunction);
        Service.SetActiveScenario(speaking);
    }

    public int GetStateIndex(ActorState state) => stateList.IndexOf(state);

    public ActorState? GetActorState(int index) => stateList.ElementAtOrDefault(index);

    /// <summary>The part that a ship plays; that of any ship but the player's may be in another story.</summary>
    public ScenarioActor? ScriptGetSS(Character? actor) =>
        actor is { isPlayer: true } ? ships.Find(role => role.actor == actor) : actor?.scriptShip;

    public void AddShip(int group, Character actor)
    {
        var role = new ScenarioActor { script = this, group = group, actor = actor };
        ships.Add(role);
        if (!actor.isPlayer)
            actor.SetScriptActor(role);

        // The warriors of a garrison are in no star's list until they are called out.
        if (actor.shipType == TShipType.Warrior && !actor.CurrentStar.allActorsList.Contains(actor))
            actor.CurrentStar.AddCharacter(actor);
    }

    /// <summary>
    /// From then on anybody may shoot at the ship again. Also whoever dies is let go, before the star forgets him.
    /// </summary>
    public virtual void DelShip(Character actor)
    {
        ships.RemoveAll(role => role.actor == actor);
        groupList.ForEach(group => group.ships.Remove(actor));
        if (actor.scriptShip?.script == this)
        {
            actor.ClearScenarioShip();
            actor.SetNoTarget(false);
        }

        if (currentShip == actor)
            currentShip = null;
    }

    /// <summary>An item of this story, by the ships that are after it or by a variable.</summary>
    public ScenarioItem? GetScenarioItem(long id) =>
        stateList.Find(state => state.takeItem?.id == id)?.takeItem ?? new ScriptMembers(this).FindItem(id);

    internal void LetAllGo() => ships.ConvertAll(role => role.actor).ForEach(DelShip);

    protected void ChangeStateImpl(ScenarioActor? role, int state)
    {
        if (role is null)
            return;

        role.state = stateList[state];
        Try(role.state.EtherFunction);
        if (!role.actor.isPlayer)
            role.actor.ScriptChangeOrder();
        CallStateTurn(role);
    }

    /// <summary>A mistake in a story costs it that step and nothing else.</summary>
    private bool Try(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception error)
        {
            Log.Exception(LogCategoryType.ScenarioManager, error, "Scenario {0}", name);
            return false;
        }
    }
}
