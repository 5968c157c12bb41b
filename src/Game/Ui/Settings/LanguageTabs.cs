namespace Vexils.Game.Ui.Settings;

/// <summary>
/// Chooses the language. Outside of a game it changes at once; a running game keeps its own to the end.
/// </summary>
public sealed class LanguageTabs : Tabs
{
    public LanguageTabs(PennantKind kind = PennantKind.Straight)
    {
        Kind = kind;
        foreach (var language in (Language[])[Language.English, Language.Russian])
        {
            var tab = AddTab($"UI_MainMenu_{language}".Translate(), null, () => Choose(language));
            tab.IsOn = language == (IsFixed ? LanguageChoice.Current : LocalizationManager.GetCurrentLang());
            if (kind == PennantKind.Bare)
                tab.Height = Sizes.SmallButtonHeight;
        }
    }

    /// <summary>The journal and the names in a running game are already written in one language.</summary>
    public static bool IsFixed => GameController.Instance is { IsAbandoned: false } game && game.IsGameStarted();

    private static void Choose(Language language)
    {
        LanguageChoice.Current = language;
        if (IsFixed)
            return;
        LocalizationManager.LoadMain(language);

        var ui = UIManager.Instance;
        if (ui.IsMenuLoaded(UIManager.mainMenuKey))
            ui.LoadMenu(UIManager.mainMenuKey, new MainMenu.UIMainMenu());
        ui.GetWindow<SettingsController>()?.Rebuild();
    }
}
