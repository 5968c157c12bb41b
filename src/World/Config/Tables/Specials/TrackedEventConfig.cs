namespace Vexils.World.Config.Tables.Specials;

/// <summary>What is counted, by the names that the code has for it.</summary>
[CompleteByDefault]
public sealed class TrackedEventConfig : Config<TrackedEventConfig>
{
    public EventParams[] Events = [];

    private Dictionary<string, EventParams> byName = [];

    public override void Constructor() => byName = Events.ToDictionary(row => row.Name ?? row.Key.ToUpperInvariant());

    public EventParams? Find(string name) => byName.GetValueOrDefault(name);
}
