namespace Vexils.World.Scripts.Declarations;

/// <summary>
/// The rows of one story. A row's place in its list is its number. Left out, the story has the player, where the player
/// is.
/// </summary>
public sealed class ScriptDeclarations
{
    public List<ScenarioStar> stars = [new()];
    public List<ScenarioGroup> groups = [new()];
    public List<ScenarioPlace> places = [];
    public List<ScenarioItem> items = [];
}
