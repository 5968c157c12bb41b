namespace Vexils.Game.Tests.Ui;

public class ShellTests
{
    [Fact]
    public void The_screen_follows_from_what_is_loaded_and_only_changes_are_told() => TestScreen.Run(ui =>
    {
        List<string> told = [];
        void Note(ScreenChangedEvent e) => told.Add($"{e.ScreenType} {e.ModalScreenType}");
        EventManager.AddListener<ScreenChangedEvent>(Note);
        ui.LoadMenu(UIManager.shortcutKey, new Menu());
        ui.LoadMenu(UIManager.shortcutKey);
        ui.ShowYesNoWindow("", "", null)!.Close();
        SettingsController.Open();
        ui.CloseWindow(MyPrefabType.Popup_Settings);
        ui.LoadMenu(UIManager.newCharacterKey, new Menu());
        ui.LoadMenu(UIManager.comicsKey, new Menu());
        ui.UnloadMenus(UIManager.newCharacterKey, UIManager.comicsKey, UIManager.shortcutKey);
        EventManager.RemoveListener<ScreenChangedEvent>(Note);

        Assert.Equal(
            ["SPACE SPACE", "SPACE SETTINGS", "SPACE SPACE", "NEW_CHARACTER NEW_CHARACTER", "COMICS COMICS"], told);
        Assert.Null(ui.LoadMenu("No such menu"));
    });

    [Fact]
    public void Closing_everything_calls_nobody_and_frees_every_kind() => TestScreen.Run(ui =>
    {
        var bar = ui.LoadMenu(UIManager.topPanelKey, new Menu());
        ui.ShowModalWindow("first", () => Assert.Fail("called"));
        Assert.Null(ui.ShowModalWindow("second"));
        ui.ClearAllLayers();
        Assert.False(bar.IsDestroyed);

        ui.CloseAll();
        ui.CloseWindow(MyPrefabType.Popup_Ok);
        Assert.True(bar.IsDestroyed);
        Assert.NotNull(ui.ShowModalWindow("third"));
    });

    [Fact]
    public void Toasts_come_in_order_at_their_pace_and_wait_for_every_holder() => TestScreen.Run(ui =>
    {
        ui.DisablePopupMessages(this);
        ui.DisablePopupMessages(this);
        Task.WaitAll(Task.Run(() => Array.ForEach(["A", "A", "B", "A"], text =>
            Front.Notices.ShowPopupMessage(MessagePopup.NEUTRAL, text))));
        TestWindow.StepSeconds(2);
        Assert.Empty(TestHand.Texts());

        Clock.TimeScale = 0;
        ui.EnablePopupMessages(this);
        TestWindow.StepSeconds(.9f);
        Assert.Equal(["A"], TestHand.Texts());
        TestWindow.StepSeconds(1.4f);
        Assert.Equal(["A", "B", "A"], TestHand.Texts());
        TestWindow.StepSeconds(4);
        Assert.Empty(TestHand.Texts());
    });

    [Fact]
    public void Waits_nest_pause_and_give_up() => TestScreen.Run(ui =>
    {
        var wait = ui.WaitPanel;
        bool IsShownAfter(float seconds, Action action)
        {
            action();
            TestWindow.StepSeconds(seconds);
            return wait.IsShown;
        }

        Assert.False(IsShownAfter(.9f, () => wait.Play(5, 1)));
        Assert.False(IsShownAfter(.2f, wait.Stop));
        wait.Stop();
        wait.Play(1);
        Assert.True(IsShownAfter(.2f, () => wait.Play(1)));
        Assert.True(IsShownAfter(.5f, wait.Stop));
        Assert.False(IsShownAfter(5, wait.Pause));
        Assert.True(IsShownAfter(1, wait.Resume));
        Assert.False(IsShownAfter(1, () => { }));
    });

    [Fact]
    public void A_transition_tells_when_it_covers_and_when_the_last_one_has_cleared() => TestScreen.Run(ui =>
    {
        var panel = ui.TransitionPanel;
        Assert.True(new WaitTransitionCompleteTask().Run().Finished);
        List<float> coveredAt = [];
        Front.Busy.ShowTransition(() => coveredAt.Add(panel.Factor));
        panel.Show();
        var task = new WaitTransitionCompleteTask().Run();
        panel.Hide();
        TestWindow.StepSeconds(1);
        Assert.Equal([1], coveredAt);
        Assert.False(task.Finished);

        panel.Hide();
        TestWindow.StepSeconds(.4f);
        Assert.True(task.Success);
        Assert.Null(ui.Root.WidgetAt(Screen.Size / 2));
    });

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1920, 1080)]
    public void The_loading_screen_hides_the_menus_and_shows_progress(int width, int height) => TestScreen.Run(ui =>
    {
        ui.LoadMenu(UIManager.mainMenuKey);
        Front.Busy.PlayLoader();
        Front.Busy.PlayLoader();
        Front.Busy.SetLoaderText($"{"UI_NewGameDesc_Simulation".Translate()} 42%");
        ui.ShowPopupMessage(MessagePopup.POSITIVE, "later");
        TestWindow.StepSeconds(1.5f);
        TestScreen.Keep("loading");
        Assert.Equal(["Vexils", "The galaxy lives its first days without you", "42 %"], TestHand.Texts());
        Assert.Equal(ScreenType.SIMULATION, ui.CurrentScreen(modalIncluded: true));

        Front.Busy.StopLoader();
        TestWindow.Step();
        Front.Busy.PlayLoader();
        TestWindow.Step();
        Assert.Equal(["Vexils", "The galaxy lives its first days without you", "42 %"], TestHand.Texts());

        Front.Busy.StopLoader();
        TestWindow.StepSeconds(.5f);
        Assert.Contains("Play", TestHand.Texts());
        Assert.Contains("later", TestHand.Texts());
    }, width, height);
}
