using System.Runtime.InteropServices;
using System.Text;

namespace Vexils.World.Localization;

/// <summary>The language that the player chose, or else the one that the machine speaks.</summary>
public static class LanguageChoice
{
    private const string Key = GameSettings.languageKey;
    private const int WindowsRussian = 0x19;
    private const uint MacUtf8 = 0x08000100;
    private const string MacFoundation = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";

    public static Language Current
    {
        get => Enum.TryParse(PreferenceStore.GetString(Key, ""), out Language chosen) && Enum.IsDefined(chosen)
            ? chosen
            : OfMachine();
        set => PreferenceStore.SetString(Key, value.ToString());
    }

    // The program runs without culture data, so that numbers read and sort alike everywhere; .NET then can't tell.
    private static Language OfMachine()
    {
        bool russian = OperatingSystem.IsWindows() ? (GetUserDefaultUILanguage() & 0x3FF) == WindowsRussian
            : OperatingSystem.IsMacOS() ? FirstOnMac().StartsWith("ru", StringComparison.Ordinal)
            : Environment.GetEnvironmentVariable("LANG")?.StartsWith("ru", StringComparison.Ordinal) == true;
        return russian ? Language.Russian : Language.English;
    }

    /// <summary>Programs that are started from the Finder have no LANG.</summary>
    private static string FirstOnMac()
    {
        byte[] name = new byte[64];
        nint languages = CFLocaleCopyPreferredLanguages();
        if (CFArrayGetCount(languages) > 0)
            CFStringGetCString(CFArrayGetValueAtIndex(languages, 0), name, name.Length, MacUtf8);
        return Encoding.UTF8.GetString(name);
    }

    [DllImport("kernel32")]
    private static extern ushort GetUserDefaultUILanguage();

    [DllImport(MacFoundation)]
    private static extern nint CFLocaleCopyPreferredLanguages();

    [DllImport(MacFoundation)]
    private static extern nint CFArrayGetCount(nint array);

    [DllImport(MacFoundation)]
    private static extern nint CFArrayGetValueAtIndex(nint array, nint index);

    [DllImport(MacFoundation)]
    private static extern byte CFStringGetCString(nint text, byte[] buffer, nint length, uint encoding);
}
