namespace Vexils.World.Scripts;

/// <summary>An item that a story keeps track of.</summary>
public sealed partial class ScenarioItem : SuperClass
{
    public Item? item;
}
