/*
 * Tries the widgets of the interface kit in a bare test window, without a game. Each test builds a
 * WidgetRoot, moves the hand or steps time, and then reads pixels, widget state or the sounds
 * asked for. The sheet at the end gathers the kit's widgets on one page, both for the pictures at
 * three sizes and for the check that a steady frame allocates nothing. Animations only move when
 * time is stepped, so a wait has to come before a final state is checked.
 */
using Vexils.Game.Sound;

namespace Vexils.Game.Tests.Ui;

public class KitTests
{
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1920, 1080)]
    [InlineData(3840, 2160)]
    public void The_whole_kit_can_be_looked_at(int width, int height) => TestWindow.Run(() =>
    {
        var hovered = new PennantButton("hover") { Width = Length.Fill, Hint = "A hint says what an icon can't." };
        var field = new TextField { Text = "Magpie" };
        _ = new WidgetRoot { Items = [Sheet(hovered, field), new Tooltip()] };
        // The click comes before the hover because the pointer has to end on the pennant, or its
        // hint wouldn't be in the picture.
        TestHand.Click(field);
        TestHand.Hover(hovered);
        TestWindow.StepSeconds(1);

        var picture = TestWindow.Keep($"kit-{height}");
        // Looks 6 units inside the button's corner. Pixel turns that place into one of the
        // picture, whose size differs from case to case.
        var gold = TestHand.Pixel(SceneObject.GetAll<MainButton>().Single().Bounds.Corner + new Vector2(6));
        // Red may be up to 12 below the palette's gold or anything brighter, which leaves room for
        // shading.
        Assert.InRange(picture[(int)gold.X, (int)gold.Y].R, Palette.Gold.R - 12, 255);
        Assert.DoesNotContain(SceneObject.GetAll<Label>(), label => label.IsCut);
    }, width, height);

    [Fact]
    public void A_panel_unrolls_and_lets_clicks_through_while_it_rolls_up() => TestWindow.Run(() =>
    {
        var panel = new Panel { Width = 400, Height = 600, Anchor = Anchor.Centre, Items = [new TitleLabel("Race")] };
        var root = new WidgetRoot { Items =
            [new Plate(Colour.White) { Width = Length.Fill, Height = Length.Fill }, panel] };
        // After four steps the panel is only partly open. In a frame 1080 high, a centred panel of
        // 600 reaches from 240 to 840, so at 300 it already covers the white plate, while at 800
        // the plate still shows.
        TestWindow.Step(4);
        var half = TestWindow.Keep("kit-unrolling");
        Assert.True(half[960, 300].R < 60);
        Assert.Equal(Colour.White, half[960, 800]);

        TestWindow.StepSeconds(Pace.PanelUnrolls);
        Assert.True(Frame.Photograph()[960, 800].R < 60);
        panel.RollUp();
        // Asked right after RollUp, while the panel is still to be seen. Neither it nor the plate
        // behind it may take the pointer.
        Assert.Null(root.WidgetAt(panel.Bounds.Centre));
        TestWindow.StepSeconds(Pace.PanelUnrolls);
        Assert.False(panel.IsActive);

        // Rolling up ended with the panel inactive, so this also checks that an inactive panel can
        // be brought back and takes the pointer again.
        panel.Unroll();
        TestWindow.StepSeconds(1);
        Assert.Same(panel, root.WidgetAt(panel.Bounds.Centre));
    });

    [Fact]
    public void The_tab_key_does_no_harm_where_no_tab_is_shown() => TestWindow.Run(() =>
    {
        // Side tabs without a single tab, so Tab has no next one to go to.
        _ = new WidgetRoot { Items = [new SideTabs()] };
        TestHand.Strike(Key.Tab);
        Assert.Empty(TestWindow.TakeProblems());
    });

    [Fact]
    public void Quick_clicks_are_heard_once() => TestWindow.Run(() =>
    {
        var button = new PennantButton("Buy");
        _ = new WidgetRoot { Items = [button] };
        List<SFXType> heard = [];
        UIButtonSound.Install();
        // Asked belongs to the class and outlives the test, so the handler is taken off again,
        // before the assertion that might throw. The two heard.Add delegates are equal, having the
        // same list and method, which is why the removal finds it.
        SoundManager.Asked += heard.Add;
        TestHand.Click(button);
        // Follows the first click with no time in between and must stay silent. After .2 seconds a
        // click is heard again, so three clicks give two click sounds. The pointer never leaves
        // the button, hence the single hover sound.
        TestHand.Do(hand => hand.Press().Release());
        TestWindow.StepSeconds(.2f);
        TestHand.Click(button);
        SoundManager.Asked -= heard.Add;

        Assert.Equal([SFXType.Ui_Hover, SFXType.ButtonClick, SFXType.ButtonClick], heard);
    });

    [Fact]
    public void A_click_sends_the_hint_away_until_it_changes_or_the_pointer_comes_back() => TestWindow.Run(() =>
    {
        // The button is disabled, yet its hint must show, as it tells why.
        var button = new PennantButton("Buy") { Hint = "Not enough credits.", IsEnabled = false };
        var other = new PennantButton("Leave") { Anchor = Anchor.BottomRight };
        var tooltip = new Tooltip();
        _ = new WidgetRoot { Items = [button, other, tooltip] };
        AssertHint(isSeen: true, () => TestHand.Hover(button));
        AssertHint(isSeen: false, () => TestHand.Click(button));
        // The pointer hasn't moved since the click. The new text alone brings the hint back.
        AssertHint(isSeen: true, () => button.Hint = "The hold is full.");
        AssertHint(isSeen: false, () => TestHand.Click(button));
        // Leaving the button shows nothing, as the other one has no hint. It's the return that
        // ends the silence after the click.
        AssertHint(isSeen: false, () => TestHand.Hover(other));
        AssertHint(isSeen: true, () => TestHand.Hover(button));

        // Makes the move, then waits a second so the fade is over and the opacity is exactly 0 or
        // 1.
        void AssertHint(bool isSeen, Action move)
        {
            move();
            TestWindow.StepSeconds(1);
            Assert.Equal(isSeen ? 1 : 0, tooltip.Opacity);
        }
    });

    [Fact]
    public void A_steady_frame_makes_no_garbage() => TestWindow.Run(() =>
    {
        var hovered = new PennantButton("hover") { Hint = "hint" };
        _ = new WidgetRoot { Items = [Sheet(hovered, new TextField { Text = "Magpie" }), new Tooltip()] };
        TestHand.Hover(hovered);
        TestWindow.StepSeconds(1);
        // Two drawn frames go first, so that what is allocated once at the first drawing isn't
        // counted against the steady frame.
        TestWindow.Step(2, draw: true);

        Assert.Equal(0, Garbage.Of(() => TestWindow.Step(draw: true)));
    });

    /// <summary>
    /// From a whole day on, seconds are dropped: 25 hours and 3 minutes become 1d:01h:03m, and
    /// exactly 24 hours already count as a day. Below an hour, the hours go too. Time that has run
    /// out, here by 5 seconds, shows as zero and not as a negative number.
    /// </summary>
    [Theory]
    [InlineData(25, 3, 0, "1d:01h:03m")]
    [InlineData(24, 0, 0, "1d:00h:00m")]
    [InlineData(2, 5, 9, "02h:05m:09s")]
    [InlineData(0, 59, 59, "59m:59s")]
    [InlineData(0, 0, -5, "00m:00s")]
    public void A_timer_names_the_largest_units(int hours, int minutes, int seconds, string text) =>
        TestWindow.Run(() =>
    {
        var timer = new UILabelTimer();
        timer.UpdateState(new TimeSpan(hours, minutes, seconds));
        Assert.Equal(text, timer.Text);
    });

    /// <summary>
    /// The hovered pennant and the field come from the caller, which needs to hold them to point at
    /// them or click them. The rest is built anew for each sheet.
    /// </summary>
    private static Widget Sheet(Widget hovered, Widget field) => new Plate(Palette.LitCloth)
    {
        Width = Length.Fill, Height = Length.Fill,
        Items =
        [
            new Row { Width = Length.Fill, Padding = 40, Gap = 40,
                Items = [Letters(), Buttons(hovered), Values(field)] },
            new Hoop(116) { Anchor = Anchor.BottomLeft, Margin = Sizes.Margin, Items = [new WaitRing()] },
            BottomBar(),
            new MainButton("Next day", Icon.NextDay, "Space  ·  day 374"),
        ],
    };

    /// <summary>
    /// Shows Latin and Cyrillic letters, both ways of colouring text, and a line break. The icons
    /// are taken from the enum, so a new one turns up here by itself.
    /// </summary>
    private static Panel Letters() => new()
    {
        Width = Length.Fill,
        Items =
        [
            new TitleLabel("ABCDEFGHIJKLMNOPQRSTUVWXYZ 0123456789"),
            new TitleLabel("АБВГДЕЁЖЗИЙКЛМНОПРСТУФХЦЧШЩЪЫЬЭЮЯ «№»"),
            new Paragraph("Forty [F2B950]crates[-], by day five. Сорок <color=124,199,160>ящиков</color>. "
                + "Buy where there is plenty.<br>Sell where there is none.", TextSize.Speech),
            new NoteLabel("Smallest: distances, counters. Расстояния, счётчики: 24–31.", TextSize.Small),
            new Heading("Icons"),
            new Grid { Columns = 14, Gap = 14,
                Items = [.. Enum.GetValues<Icon>().Select(icon => new IconView(icon, 28))] },
        ],
    };

    /// <summary>
    /// Puts the states of a pennant next to each other, with the caller's one among them. The list
    /// below has a row for each Owner, all in group 1 with only People on. Its rows are 64 high in
    /// a list of 400, so it has to scroll from the seventh owner on.
    /// </summary>
    private static Panel Buttons(Widget hovered) => new()
    {
        Width = Length.Fill, Rod = Palette.Of(Owner.People),
        Items =
        [
            new Grid
            {
                Gap = 8,
                Items =
                [
                    new PennantButton("normal", Icon.Talk) { Width = Length.Fill, Shortcut = Key.T }, hovered,
                    new PennantToggle("selected", Icon.Scan) { Width = Length.Fill, IsOn = true },
                    new PennantButton("disabled", Icon.Lock) { Width = Length.Fill, IsEnabled = false },
                    new PennantButton("Hostile act", Icon.Attack, PennantKind.Hostile) { Width = Length.Fill },
                    new PennantButton("Buy", kind: PennantKind.Gold)
                    {
                        Width = Length.Fill, Face = { Detail = "5", DetailIcon = Icon.Cubits },
                    },
                ],
            },
            new Rule(),
            new ScrollList
            {
                Height = 400,
                Rows =
                {
                    Items = [.. Enum.GetValues<Owner>()
                        .Select(owner => new PennantToggle($"{owner}", Icons.ChargeOf(owner))
                    {
                        Width = Length.Fill, Height = 64, Group = 1, IsOn = owner == Owner.People,
                        Face = { Note = "flies its own flag", Detail = "friendly", IconColour = Palette.Of(owner) },
                    })],
                },
            },
        ],
    };

    /// <summary>
    /// The meters cover high, middle and low values, then a change upwards from .4 to .7 and one
    /// downwards from .6 to .5.
    /// </summary>
    private static Panel Values(Widget field) => new()
    {
        Width = Length.Fill, Rod = Palette.Hostile, Gap = 16,
        Items =
        [
            new Row { Gap = 20,
                Items = [new IconPatch(Icon.Laser), new Amount(Icon.Credits, Palette.Credits) { Value = 12450 }] },
            new Fact("Hull", "211 / 364"),
            new Meter { Value = .8f }, new Meter { Value = .5f }, new Meter { Value = .2f },
            new Meter { Value = .4f, After = .7f }, new Meter { Value = .6f, After = .5f, Count = 20 },
            new StitchSlider { Value = .7f },
            new Row { Gap = 20,
                Items = [new Switch(), new Switch { IsOn = true }, new Checkbox("Don't ask again") { IsOn = true }] },
            field,
        ],
    };

    private static Bar BottomBar()
    {
        var tabs = new Tabs { Kind = PennantKind.Bare };
        // AddTab returns the new tab, so each one is given its own trait on the spot: a news mark,
        // being chosen, a shortcut. Their actions are empty because the sheet is only looked at.
        tabs.AddTab("Captain", Icon.Captain, () => { }).Face.HasNews = true;
        tabs.AddTab("Journal", Icon.Journal, () => { }).IsOn = true;
        tabs.AddTab("Map", Icon.Map, () => { }).Shortcut = Key.M;
        return new Bar
        {
            Width = Length.Fill, Anchor = Anchor.Bottom, Margin = (286, 0, 344, Sizes.Margin),
            Items =
            [
                new IconButton(
                    Icon.Flag, 44, PennantKind.Bare) { Items = [new NewsMark { Count = 3, X = -8, Y = 10 }] },
                new Divider(), tabs,
            ],
        };
    }
}
