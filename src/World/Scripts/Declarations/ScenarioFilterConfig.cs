namespace Vexils.World.Scripts.Declarations;

/// <summary>What each story needs of the galaxy, by the name of its class. Stories link copies of these rows.</summary>
public sealed class ScenarioFilterConfig : Config<ScenarioFilterConfig>
{
    public Dictionary<string, ScriptDeclarations> scripts = [];
}
