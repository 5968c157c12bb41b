namespace Vexils.World.Foundation.Utilities;

/// <summary>Where the player's own files are kept. Whoever writes into a folder creates it.</summary>
public static class UserFolders
{
    private const string OverrideVariable = "VEXILS_HOME";

    public static string Root { get; set; } = FindRoot();

    public static string Saves => Path.Combine(Root, "saves");
    public static string Logs => Path.Combine(Root, "logs");
    public static string Cache => Path.Combine(Root, "cache");
    public static string EventsFile => Path.Combine(Root, "events", "events.tsv");
    public static string PreferencesFile => Path.Combine(Root, "preferences.json");

    private static string FindRoot()
    {
        if (Environment.GetEnvironmentVariable(OverrideVariable) is { Length: > 0 } chosen)
            return Path.GetFullPath(chosen);

        string appData = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return Path.Combine(appData, "Vexils");
    }
}
