namespace Vexils.Game.Tests.Ui;

public class WindowTests
{
    private readonly List<string> log = [];

    [Theory]
    [InlineData(1280, 720, Language.Russian)]
    [InlineData(1920, 1080, Language.English)]
    public void Every_window_can_be_looked_at(int width, int height, Language language) => TestScreen.Run(ui =>
    {
        var meta = SavedGameMeta.CreateNew() with { Turn = 373, Credits = 12450, Purchases = 2,
            Date = DateTime.UtcNow };
        (string Name, Action Show)[] windows =
        [
            ("message", () => ui.ShowModalWindow("UI_NoEngineOrTank".Translate())),
            ("question", () =>
                ui.ShowYesNoWindow("Repair_Key".Translate(), "UI_ShowBrokenEquipNotification_Text".Translate(),
                null, "UI_BottomBar_TakeOff".Translate(), "UI_Window_NotNow".Translate(), Icon.Laser, _ => { })),
            ("amount", () => ui.ShowCountableWindow("FormGS_HelpBuy".Translate(),
                "Items_Goods_Name_2".Translate(), 12, (_, _) => { }, icon: Icon.Medicine)!.SetCount(10)),
            ("hull", () => ui.ShowUnpackHull(4200, 5, showSell: true, _ => { })),
            ("saves", () => Front.Notices.ShowSaveCompareWindow(new(0, new(meta, true), new(meta, false)), _ => { })),
            ("wait", () => ui.WaitPanel.Play()),
            ("toasts", () => ShowAllToasts(ui)),
        ];
        ui.Root.AddChild(new Plate(Palette.LitCloth) { Width = Length.Fill, Height = Length.Fill }).SiblingIndex = 0;
        foreach (var (name, show) in windows)
        {
            show();
            TestScreen.Keep($"window-{name}");
            ui.CloseAll();
        }
    }, width, height, language: language);

    [Fact]
    public void A_window_closes_before_it_answers_and_nothing_behind_it_is_reached() => TestScreen.Run(ui =>
    {
        ui.UIRoot.Add(new Button { Width = 200, Height = 200, Shortcut = Key.M, Click = () => log.Add("behind") });
        ui.ShowYesNoWindow("One", "", first =>
        {
            log.Add($"{first}");
            ui.ShowYesNoWindow("Two", "", second => log.Add($"{second}"), disableCallback: asks =>
                log.Add($"asks {asks}"));
        });
        TestWindow.Step();
        TestHand.Click(new Vector2(100, 100));
        TestHand.Strike(Key.M);
        TestHand.Strike(Key.Enter);
        TestHand.Click("Don't ask again");
        TestHand.Strike(Key.Escape);
        TestHand.Strike(Key.Escape);

        Assert.Equal(["True", "asks False", "False"], log);
    });

    [Fact]
    public void The_worlds_questions_stand_in_line() => TestScreen.Run(_ =>
    {
        Front.Notices.ShowModalWindow("one", () => log.Add("one"));
        Front.Notices.ShowModalWindow("two", () => log.Add("two"));
        TestHand.Click("Understood");
        TestHand.Strike(Key.Escape);

        Assert.Equal(["one", "two"], log);
    });

    [Fact]
    public void An_amount_opens_at_its_maximum_and_stays_within_its_ends() => TestScreen.Run(ui =>
    {
        var window = ui.ShowCountableWindow("Sell", "", 10, (yes, count) => log.Add($"{yes} {count}"),
            count => log.Add($"{count}"))!;
        Assert.Equal(10, window.currentCount);
        TestHand.Strike(Key.Plus);
        TestHand.Strike(Key.Minus);
        var slider = window.GetBelow<Slider>()!;
        TestHand.Click(slider.Bounds.At(Anchor.Left) + Vector2.UnitX);
        TestHand.Strike(Key.Minus);
        Assert.Equal(.1f, slider.Value);
        TestHand.Click("Yes");

        Assert.Equal(["9", "1", "True 1"], log);
    });

    [Fact]
    public void Leaving_two_offers_takes_neither() => TestScreen.Run(ui =>
    {
        ui.ShowRepairEquipment(300, 2, "Laser", answer => log.Add($"{answer}"));
        TestHand.Strike(Key.Enter);
        TestHand.Strike(Key.Escape);

        Assert.False(ui.HasOpenWindow);
        Assert.Empty(log);
    });

    private static void ShowAllToasts(UIManager ui)
    {
        ui.WaitPanel.Stop();
        ui.ShowPopupMessage(MessagePopup.POSITIVE, "UI_GameController_GameSaved".Translate());
        ui.ShowPopupMessage(MessagePopup.NEGATIVE, "UI_GameController_GameSaveFailed".Translate());
        ui.ShowPopupMessage(MessagePopup.NEUTRAL, "UI_TopPanel_WaitDayFinish".Translate());
        ui.ShowStarName("Saenor");
        TestWindow.StepSeconds(1.9f);
    }
}
