namespace Vexils.World.Scripts;

/// <summary>One kind of story. It starts by itself only once between two loads, even if that start fails.</summary>
internal sealed class ScenarioContainer(Type type)
{
    // Knows its name and whether it is ready, and never runs.
    private readonly GameScenario template = Make(type);

    public string Name => template.propName;

    public bool WasTried { get; private set; }

    public bool Ready() => template.IsReady();

    public GameScenario CreateScriptInstance()
    {
        WasTried = true;
        return Make(type);
    }

    private static GameScenario Make(Type type) => (GameScenario)Activator.CreateInstance(type)!;
}
