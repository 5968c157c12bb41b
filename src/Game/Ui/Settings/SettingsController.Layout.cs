using Vexils.Game.Sound;

namespace Vexils.Game.Ui.Settings;

public sealed partial class SettingsController
{
    private readonly Dictionary<SettingsPanelState, (Toggle Button, Func<Widget[]> Page)> tabs = [];
    private Column page = null!;

    /// <summary>Builds it anew, as after a change of language.</summary>
    public void Rebuild()
    {
        var row = new Tabs();
        void AddTab(SettingsPanelState tab, string key, Icon icon, Func<Widget[]> content) =>
            tabs[tab] = (row.AddTab(key.Translate(), icon, () => ChangeState(tab)), content);
        AddTab(SettingsPanelState.Settings, "UI_Settings_TabGame", Icon.Settings, GamePage);
        AddTab(SettingsPanelState.Picture, "UI_Settings_TabPicture", Icon.Eye, PicturePage);
        AddTab(SettingsPanelState.Profile, "UI_Settings_TabProfile", Icon.Captain, ProfilePage);
        AddTab(SettingsPanelState.Support, "UI_Settings_TabSupport", Icon.Letter, SupportPage);

        // The rod stays where it is, however long the page, so that the tabs stay under the pointer.
        (Panel.Width, Panel.Pivot, Panel.Y, Panel.Gap) = (760, Anchor.Top, -340, 34);
        page = new Column { Width = Length.Fill, Gap = 38, Margin = (0, 0, 0, 10) };
        Panel.Replace(new Row { Width = Length.Fill, Gap = 20, Items = [row, CloseButton()] }, page);
        ShowPage();
    }

    private void ShowPage()
    {
        tabs[State].Button.IsOn = true;
        page.Replace(tabs[State].Page());
    }

    private Widget[] GamePage() =>
    [
        .. IsFirstHour ? [FlyAlonePart()] : (Widget[])[],
        Part("UI_Settings_Sound",
            Volume("UI_Settings_Music", StoredSettings.MusicVolume, volume => StoredSettings.MusicVolume = volume),
            Volume("UI_Settings_Effects", StoredSettings.EffectsVolume, volume =>
                StoredSettings.EffectsVolume = volume)),
        .. IsFirstHour ? (Widget[])[] : [FlightPart()],
        Part("UI_Settings_ThisGame", new Row
        {
            Width = Length.Fill, Gap = 12,
            Items =
            [
                SaveButton("UI_Settings_Save", Icon.Saved, PennantKind.Gold),
                SaveButton("UI_Settings_SaveMenu", Icon.Back, PennantKind.Plain, GoToMainMenu),
            ],
        }, SaveButton("UI_Settings_SaveQuit", Icon.Exit, PennantKind.Plain, GameWindow.Quit),
            Note("UI_Settings_SaveNote")),
    ];

    private static Column FlightPart() => Part("UI_Settings_InFlight",
        Option("UI_Settings_AimAll", GameSettings.IsCasualAttackMode(), GameSettings.EnableCasualAttackMode),
        Option("UI_Settings_WarnBroken", GameSettings.ShowBrokenEquipNotification(),
            GameSettings.SetBrokenNotification),
        Option("UI_Settings_Advice", GameSettings.GivesAdvice(), GameSettings.SetAdvice));

    /// <summary>For a beginner it takes the place of what one chooses in flight.</summary>
    private Column FlyAlonePart() => Part("UI_Settings_FirstHour",
        Act("UI_Settings_FlyAlone", Icon.Ship, FlyAlone), Note("UI_Settings_FlyAloneNote"));

    private static Widget[] PicturePage()
    {
        var choice = new Tabs();
        foreach (var resolution in StoredSettings.Resolutions)
        {
            string name = resolution == StoredSettings.Automatic
                ? "UI_Settings_ResolutionAuto".Translate()
                : Percent(resolution);
            choice.AddTab(name, null, () => StoredSettings.SceneResolution = resolution).IsOn =
                resolution == StoredSettings.SceneResolution;
        }

        return
        [
            Part("UI_Settings_Window",
                Option("UI_Settings_FullScreen", GameWindow.IsFullScreen, isOn => StoredSettings.IsFullScreen = isOn)),
            Part("UI_Settings_Resolution", choice, Note("UI_Settings_ResolutionNote")),
            LanguageTabs.IsFixed
                ? Part("UI_Settings_Language", new LanguageTabs(), Note("UI_MainMenu_LanguageNote"))
                : Part("UI_Settings_Language", new LanguageTabs()),
        ];
    }

    private Widget[] ProfilePage() =>
    [
        Part("UI_Settings_Cloud", Platform switch
        {
            { IsAvailable: false } => [Note("UI_Settings_CloudNone")],
            { IsAuthenticated: true } =>
                [Cloud("UI_Settings_CloudOn", Icon.Saved, Palette.Friendly),
                    Act("UI_Settings_SignOut", Icon.Exit, OnCloudSaveSignOutButton)],
            _ => [Cloud("UI_Settings_CloudOff", Icon.CloudOff, Palette.Dim),
                Act("UI_Settings_SignIn", Icon.Saved, OnCloudSaveSignInButton)],
        }),
        .. IsGameRunning || LoadGameCommand.IsSavedGameExists ? [StartOverPart()] : (Widget[])[],
    ];

    private Column StartOverPart() => Part("UI_Settings_StartOver",
        new Paragraph("UI_Settings_StartOverNote".Translate()),
        Act("UI_Settings_Delete", Icon.Skull, OnResetGame, PennantKind.Hostile));

    private static Column Part(string key, params Widget[] content) =>
        new() { Width = Length.Fill, Gap = 16, Items = [new Heading(key.Translate()), .. content] };

    private static Paragraph Note(string key) => new(key.Translate(), TextSize.Note, Palette.Dim);

    private static PennantButton Act(string key, Icon icon, Action click, PennantKind kind = PennantKind.Plain) =>
        new(key.Translate(), icon, kind) { MinWidth = 270, Click = click };

    private PennantButton SaveButton(string key, Icon icon, PennantKind kind, Action? then = null) =>
        new(key.Translate(), icon, kind) { Width = Length.Fill, IsEnabled = IsGameRunning, Click = () => Save(then) };

    private static Column Volume(string key, float volume, Action<float> changed)
    {
        var percent = new StrongLabel(Percent(volume));
        var slider = new StitchSlider { Value = volume, Steps = 20 };
        slider.Changed = value =>
        {
            percent.Text = Percent(value);
            changed(value);
            SoundManager.Play(SFXType.Ui_Tick);
        };
        var words = new Row { Width = Length.Fill, Items = [new StrongLabel(key.Translate()), new Spacer(), percent] };
        return new Column { Width = Length.Fill, Items = [words, slider] };
    }

    /// <summary>Rounds up, so that what can be heard never reads as nothing; but 0.6 is not 61.</summary>
    private static string Percent(float share) => $"{(int)MathF.Ceiling(share * 100 - .001f)} %";

    private static Row Option(string key, bool isOn, Action<bool> changed) => new()
    {
        Width = Length.Fill, Gap = Sizes.Gap,
        Items =
        [
            new Column { Width = Length.Fill, Items = [new StrongLabel(key.Translate()), Note(key + "Note")] },
            new Switch { Name = key, IsOn = isOn, Changed = changed },
        ],
    };

    private static Row Cloud(string key, Icon icon, Colour colour) => new()
    {
        Width = Length.Fill, Gap = 22,
        Items =
        [
            new IconPatch(icon, 68, colour),
            new Column
            {
                Width = Length.Fill,
                Items = [new StrongLabel(key.Translate(), TextSize.Value, colour),
                    new Paragraph((key + "Note").Translate())],
            },
        ],
    };
}
