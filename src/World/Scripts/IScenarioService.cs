namespace Vexils.World.Scripts;

/// <summary>Runs the stories. Until there are any, none starts.</summary>
public interface IScenarioService : IService
{
    void CreateScenarioByName(Star star, Planet? planet, string name) { }

    GameScenario? GetScenario(string name) => null;

    ScenarioItem? GetScenarioItem(long id) => null;

    void Remove(GameScenario script) { }

    void Turn() { }
}
