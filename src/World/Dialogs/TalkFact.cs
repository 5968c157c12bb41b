namespace Vexils.World.Dialogs;

/// <summary>What a speech is about, for those who skip speeches: by when, what for, where.</summary>
/// <param name="Key">The text key of its name.</param>
/// <param name="Value">In the player's language.</param>
/// <param name="Yours">The player's own figure, to compare it with.</param>
public readonly record struct TalkFact(string Key, string Value, string? Yours = null);
