namespace Vexils.World.Serialization;

// A story has no id: the save knows it by its name, and one of its states by its place in the story's list.
public sealed partial class SaveArchive
{
    /// <summary>
    /// A reference to a running story. The owner keeps the name and looks the story up in FixReferences.
    /// </summary>
    public string? ScriptName(GameScenario? script) => Flag(script is not null) ? Text(script?.propName) : null;

    /// <summary>A reference to a state, -1 for none; to be looked up once its story is known.</summary>
    public int StateIndex(ActorState? state) => Value(state?.GetScript().GetStateIndex(state) ?? -1);

    /// <summary>
    /// A whole story, or none: its name, from which <paramref name="create"/> makes it anew, and its block.
    /// </summary>
    public GameScenario? Script(GameScenario? script, Func<string, GameScenario?> create)
    {
        if (script?.propName is "")
            Log.Info(LogCategoryType.BinSaveManager, "GameScenario doesnt have name {0}", script);

        if (Text(script?.propName is "" ? null : script?.propName) is not { Length: > 0 } name)
            return IsReading ? null : script;

        // The block has no length, so nothing behind an unknown story could be found again.
        return Block(IsReading ? create(name) ?? throw Damaged($"Failed to load scenario {name}") : script);
    }
}
