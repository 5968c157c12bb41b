/*
 * Checks how GameScreens shows, stacks, replaces and closes screens. Most tests use Page, a
 * minimal screen that counts its refreshes and refuses to leave while Owes is set. Refreshes come
 * with a window step and not with the call itself, so tests step before they read the count. The
 * last test opens the game's own landing screens instead.
 */
using Vexils.Game.Ui.Hud.Bars;
using Vexils.Game.Ui.Kit;

namespace Vexils.Game.Tests.Ui;

public sealed class GameScreenTests
{
    private static GameScreens Screens => GameScreens.Instance;

    [Fact]
    public void Screens_replace_each_other_or_lie_on_top_and_lead_back_to_space() => GameFixture.InGame(game =>
    {
        var first = new Page("First");
        Screens.Show(first);
        TestWindow.Step();
        Assert.False(UIManager.Instance.SpaceUI.IsActive);
        Assert.Equal(1, first.Refreshed);

        Screens.ShowOver(new Page("Above"));
        TestWindow.Step();
        Assert.False(first.IsActive);
        // ShowOver only switched the first page off, so Escape returns to the same object, whose
        // count then goes from 1 to 2.
        TestHand.Strike(Key.Escape);
        Assert.Same(first, Screens.Current);
        TestWindow.Step();
        Assert.Equal(2, first.Refreshed);

        Screens.Show(new Page("Second"));
        // Show, unlike ShowOver, destroys the page it replaces.
        Assert.True(first.IsDestroyed);
        TestHand.Strike(Key.Space);
        // Space must not start a day while a screen is open.
        Assert.False(GameTimeController.Instance.IsDayRunning);
        TestHand.Click("Back");
        Assert.Null(Screens.Current);
        Assert.True(UIManager.Instance.SpaceUI.IsActive);
    });

    [Fact]
    public void Who_owes_an_answer_cannot_leave() => GameFixture.InGame(game =>
    {
        var page = new Page("Question") { Owes = true };
        Screens.Show(page);
        // MayLeave is false, so this call is turned down without an exception and the page stays.
        Screens.Show(new Page("Other"));
        Assert.Same(page, Screens.Current);

        page.Owes = false;
        TestHand.Strike(Key.Escape);
        Assert.Null(Screens.Current);
    });

    [Fact]
    public void A_deed_refreshes_the_screen() => GameFixture.InGame(game =>
    {
        var page = new Page("Deeds");
        Screens.Show(page);
        TestWindow.Step();
        // The deed does nothing, so the second refresh comes from a deed having been done and not
        // from a change in the world.
        game.Orders.Do(new Deed(() => { }));
        TestWindow.Step();
        Assert.Equal(2, page.Refreshed);
    });

    [Fact]
    public void Opened_in_flight_a_screen_offers_nothing_until_the_day_is_over() => GameFixture.InGame(_ =>
    {
        GameFixture.StartDay(.5f);
        var page = new Page("Tomorrow");
        Screens.Show(page);
        TestWindow.StepSeconds(.5f);
        // The panel covers the centre, yet nothing is found there and nothing is refreshed until
        // the day has ended.
        Assert.Equal((0, null), (page.Refreshed, page.WidgetAt(Screen.Size / 2)));
        TestWindow.Keep("screen-in-flight");

        GameFixture.Settle();
        Assert.Equal(1, page.Refreshed);
        Assert.NotNull(page.WidgetAt(Screen.Size / 2));
    });

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void Every_word_has_room_in_the_smallest_window(Language language) => GameFixture.InGame(
        _ =>
        {
            // Only screens offered on the landing bar are tried, which is why the player is put in
            // a port first.
            foreach (var entry in ScreenTable.Entries.Where(entry => entry.Bars.Contains(BottomPanelState.Landing)))
            {
                Screens.Toggle(entry.Type);
                TestScreen.Keep($"smallest-{entry.Type}");
            }
        },
        game => game.Player.SetPort(game.Galaxy.allActors.OfType<SpaceBase>().First(KlingScrap.IsTakenAt)),
        height: GameWindow.SmallestHeight,
        language: language);

    private sealed class Page : GameScreen
    {
        /// <summary>
        /// Centred, so that the middle of the screen falls on it when a test asks for the widget
        /// there.
        /// </summary>
        private readonly Panel panel = new() { Width = 400, Anchor = Anchor.Centre };

        public Page(string title) : base(ScreenType.CHARACTER)
        {
            panel.Add(new TitleLabel(title, TitleSize.Page));
            Add(panel);
        }

        public int Refreshed { get; private set; }

        public bool Owes { get; set; }

        public override bool MayLeave => !Owes;

        protected override void Refresh() => Refreshed++;
    }
}
