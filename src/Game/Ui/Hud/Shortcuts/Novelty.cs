namespace Vexils.Game.Ui.Hud.Shortcuts;

/// <summary>What this player has never opened yet is named until then.</summary>
internal static class Novelty
{
    public const string Afterburner = nameof(Afterburner);

    public static bool Is(string thing) => PreferenceStore.GetInt(KeyOf(thing)) == 0;

    public static void End(string thing) => PreferenceStore.SetInt(KeyOf(thing), 1);

    private static string KeyOf(string thing) => $"Opened.{thing}";
}
