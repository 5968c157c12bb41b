using System.Runtime.InteropServices;

namespace Vexils.World.Localization;

/// <summary>The language that the player chose, or else the one that the machine speaks.</summary>
public static class LanguageChoice
{
    private const string Key = GameSettings.languageKey;
    private const int WindowsRussian = 0x19;

    public static Language Current
    {
        get => Enum.TryParse(PreferenceStore.GetString(Key, ""), out Language chosen) && Enum.IsDefined(chosen)
            ? chosen
            : OfMachine();
        set => PreferenceStore.SetString(Key, value.ToString());
    }

    private static Language OfMachine()
    {
        bool russian = OperatingSystem.IsWindows()
            ? (GetUserDefaultUILanguage() & 0x3FF) == WindowsRussian
            : Environment.GetEnvironmentVariable("LANG")?.StartsWith("ru", StringComparison.Ordinal) == true;
        return russian ? Language.Russian : Language.English;
    }

    // The program runs without culture data, so that numbers read and sort alike everywhere; .NET then can't tell.
    [DllImport("kernel32")]
    private static extern ushort GetUserDefaultUILanguage();
}
