namespace Vexils.World.Scripts;

/// <summary>A running story, as far as the ships that it drives need to know it.</summary>
public abstract class GameScenario : ISerializable
{
    public readonly List<ScenarioActor> ships = [];
    public readonly List<ScenarioPlace> placeList = [];
    public readonly List<ActorState> stateList = [];

    public abstract string propName { get; }

    public static bool ScriptNoComeRurer(Star star) => star.noComeRurer;

    public int GetStateIndex(ActorState state) => stateList.IndexOf(state);

    public ActorState? GetActorState(int index) => stateList.ElementAtOrDefault(index);

    public abstract void CallStateTurn(ScenarioActor ship);

    public abstract void CallNextTurn();

    public abstract void DelShip(Character actor);

    public abstract void Serialize(SaveArchive archive);

    public int propCurrentAnswer => 0;

    public virtual void AnswerCode(int number) { }

    public virtual void CallDialog(string dialog) { }

    public virtual void Message(int number) { }
}
