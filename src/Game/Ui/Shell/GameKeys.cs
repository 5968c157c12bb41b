namespace Vexils.Game.Ui.Shell;

/// <summary>
/// The keys that always mean the same while a game runs. Digits, arrows, Enter and Escape belong to whatever is open.
/// </summary>
public static class GameKeys
{
    private static readonly HashSet<Key> taken = [];

    public static readonly Key NextDay = Take(Key.Space);
    public static readonly Key Captain = Take(Key.C);
    public static readonly Key Journal = Take(Key.J);
    public static readonly Key Ship = Take(Key.I);
    public static readonly Key Map = Take(Key.M);
    public static readonly Key News = Take(Key.N);

    /// <summary>Two meanings for one key would stop the game at its start.</summary>
    private static Key Take(Key key) => taken.Add(key)
        ? key
        : throw new InvalidOperationException($"The key {key} has two meanings.");
}
