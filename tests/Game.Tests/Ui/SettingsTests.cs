using Vexils.World.Tests;
using static Vexils.Game.Ui.Settings.SettingsController;

namespace Vexils.Game.Tests.Ui;

public class SettingsTests
{
    private static IBinarySaveService Saves => ServiceLocator.Get<IBinarySaveService>();

    [Theory]
    [InlineData(1280, 720, Language.Russian)]
    [InlineData(1920, 1080, Language.English)]
    public void Every_page_can_be_looked_at(int width, int height, Language language) => TestScreen.Run(ui =>
    {
        GameSettings.SetMusicVolume(.7f);
        Open();
        foreach (var page in (string[])["Game", "Picture", "Profile", "Support"])
        {
            TestHand.Click($"UI_Settings_Tab{page}".Translate());
            TestScreen.Keep($"settings-{page.ToLowerInvariant()}");
        }
        TestHand.Strike(Key.Escape);
        Assert.False(ui.HasOpenWindow);
    }, width, height, language: language);

    [Fact]
    public void Opening_stores_nothing_and_every_choice_is_stored() => TestScreen.Run(ui =>
    {
        float resolution = Camera.Resolution;
        GameSettings.SetSFXVolume(.333f);
        Open();
        Assert.Contains("34 %", TestHand.Texts());
        Assert.Equal(.333f, GameSettings.GetSFXVolume());
        Assert.True(GameSettings.IsFirstAskShowBrokenEquip());

        TestHand.Click(ui.Root.GetBelow<Slider>()!);
        TestHand.Click(ui.Root.GetBelow<Switch>()!);
        TestHand.Click("Save");
        TestHand.Click("Picture");
        TestHand.Click("200 %");
        Assert.Equal((.5f, false, 2),
            (GameSettings.GetMusicVolume(), GameSettings.IsCasualAttackMode(), Camera.Resolution));
        Assert.Equal(2, StoredSettings.SceneResolution);
        TestHand.Click("Auto");
        Assert.True(AutoResolution.IsOn);
        AutoResolution.Stop();
        (Camera.Resolution, StoredSettings.MusicVolume) = (resolution, 1);
    });

    [Fact]
    public void Saving_happens_behind_the_wait_panel() => TestScreen.Run(ui =>
    {
        int Version() => Saves.LoadMetadata(SaveFileType.Main, false)!.Version;
        int before = Version();
        Open();
        TestHand.Click("Save");
        TestWindow.StepUntil(() => ui.WaitPanel.IsShown);
        TestWindow.StepUntil(() => !ui.WaitPanel.IsShown);
        Assert.True(Version() > before);
    }, start: () => TestGame.InSpace());

    [Fact]
    public void Deleting_the_game_takes_a_second_click() => TestScreen.Run(ui =>
    {
        Open(SettingsPanelState.Profile);
        TestHand.Click("Delete the game");
        TestHand.Strike(Key.Enter);
        TestHand.Strike(Key.Escape);
        Assert.True(LoadGameCommand.IsSavedGameExists);

        TestHand.Click(ui.GetWindow<SettingsController>()!.GetAllBelow<PennantButton>().Last());
        TestHand.Click("Delete the game");
        TestWindow.StepUntil(() => !GameController.Instance.IsGameStarted());
        Assert.False(LoadGameCommand.IsSavedGameExists);

        TestWindow.StepUntil(() => !TestHand.Texts().Contains("Delete the game"));
        Open(SettingsPanelState.Profile);
        TestScreen.Keep("settings-nothing-to-delete");
        Assert.DoesNotContain("Delete the game", TestHand.Texts());
    }, start: () => TestGame.Start());
}
