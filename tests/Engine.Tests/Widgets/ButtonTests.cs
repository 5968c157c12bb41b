/*
 * Tests how clicks, keys and focus find their widget. The tests build widgets under a WidgetRoot,
 * drive a simulated hand and compare a shared log of names. Later items lie in front of earlier
 * ones at the same place. Named buttons are 100 units square, so in a row (50, 50) hits the first
 * and (150, 50) the second.
 */
namespace Vexils.Engine.Tests.Widgets;

public class ButtonTests
{
    private sealed class Listener(List<string> log) : Row
    {
        protected override void OnFocus(bool hasFocus) => log.Add($"{hasFocus}");
    }

    private readonly List<string> log = [];

    [Fact]
    public void Only_the_foremost_is_clicked_and_disabled_or_unseen_ones_still_cover() => TestWindow.Run(() =>
    {
        Button back = Named("back"), front = Named("front");
        // Invisible but solid, it lies in front of both buttons. The clicks go in turn to front,
        // to the disabled front, which swallows it, to cover, which does too, and at last through
        // cover to back.
        var cover = new Widget { Width = 100, Height = 100, IsSolid = true, Opacity = 0, IsActive = false };
        _ = new WidgetRoot { Items = [back, front, cover] };
        TestHand.Click(front);
        front.IsEnabled = false;
        TestHand.Click(front);
        (front.IsActive, cover.IsActive) = (false, true);
        TestHand.Click(cover);
        cover.IgnoresInput = true;
        TestHand.Click(back);

        Assert.Equal(["front", "back"], log);
    });

    [Fact]
    public void Press_and_release_must_meet_the_same_button() => TestWindow.Run(() =>
    {
        _ = new WidgetRoot { Items = [new Row { Items = [Named("left"), Named("right")] }] };
        TestWindow.Step();
        // Pressing on left and releasing on right is no click, nor is a press on empty ground.
        // Moving 80 units within left still is one.
        TestHand.Drag(new(50, 50), new(150, 50));
        TestHand.Drag(new(500, 500), new(150, 50));
        Assert.Empty(log);

        TestHand.Drag(new(10, 50), new(90, 50));
        Assert.Equal(["left"], log);
    });

    [Fact]
    public void A_row_hears_double_and_right_clicks_but_not_the_clicks_of_its_buttons() => TestWindow.Run(() =>
    {
        Button left = Named("left");
        var slot = new Widget { Width = 100, Height = 100, IsSolid = true };
        _ = new WidgetRoot { Items = [new Entry(log) { Items = [new Row { Items = [left, slot] }] }] };
        TestWindow.Step();
        TestHand.Do(hand => hand.DoubleClick(new(50, 50)).RightClick(new(50, 50)));
        // The button takes both left clicks but not the right click, which goes on to the entry
        // around it.
        Assert.Equal(["left", "left", "right click"], log);

        log.Clear();
        TestHand.Do(hand => hand.DoubleClick(new(150, 50)).Press().Release());
        TestWindow.StepSeconds(1);
        TestHand.Do(hand => hand.Press().Release().Click(new(190, 90)));
        // The double click gives the first two entries, and the third quick press starts a new
        // count. After a second's pause the next click is single again, and so is the last, which
        // lands 40 units away both ways.
        Assert.Equal(["click", "double click", "click", "click", "click"], log);
    });

    [Fact]
    public void The_second_of_two_hasty_clicks_spares_what_the_first_has_brought() => TestWindow.Run(() =>
    {
        Button first = Named("first"), next = Named("next");
        next.IsActive = false;
        // Swaps the buttons at one place during the first click, so the second of the pair would
        // land on next. That one must be dropped, while a click a second later counts.
        first.Click += () => (first.IsActive, next.IsActive) = (false, true);
        _ = new WidgetRoot { Items = [first, next] };
        TestWindow.Step();
        TestHand.Do(hand => hand.DoubleClick(new(50, 50)));
        Assert.Equal(["first"], log);

        TestWindow.StepSeconds(1);
        TestHand.Do(hand => hand.Click(new(50, 50)));
        Assert.Equal(["first", "next"], log);
    });

    [Fact]
    public void All_handlers_run_even_if_one_fails_or_destroys_the_button() => TestWindow.Run(() =>
    {
        var button = Named("first");
        // A plain multicast call would stop at this exception. Here the later handlers still run,
        // even after one of them has destroyed the button.
        button.Click += () => throw new InvalidOperationException();
        button.Click += button.Destroy;
        button.Click += () => log.Add("last");
        _ = new WidgetRoot { Items = [button] };
        TestHand.Click(button);

        Assert.Equal(["first", "last"], log);
        Assert.Single(TestWindow.TakeProblems());
    });

    [Fact]
    public void A_key_goes_to_the_foremost_and_stops_at_a_modal_widget() => TestWindow.Run(() =>
    {
        Button back = Named("back"), front = Named("front");
        back.Shortcut = front.Shortcut = Key.Space;
        var modal = new Widget { IsModal = true, Items = [front] };
        var root = new WidgetRoot { Items = [back, modal] };
        bool GameSeesRelease()
        {
            TestHand.Strike(Key.Space);
            return Keyboard.WentUp(Key.Space);
        }

        // In turn the key goes to front, is stopped by the empty modal widget, reaches back, and
        // comes through to the game only when no shortcut is left active.
        Assert.False(GameSeesRelease());
        front.Destroy();
        Assert.False(GameSeesRelease());
        modal.Destroy();
        Assert.False(GameSeesRelease());
        back.IsActive = false;
        Assert.True(GameSeesRelease());
        Assert.Equal(["front", "back"], log);
    });

    [Fact]
    public void With_alt_held_a_key_belongs_to_the_system_until_it_is_let_go() => TestWindow.Run(() =>
    {
        var button = Named("day");
        button.Shortcut = Key.Space;
        _ = new WidgetRoot { Items = [button] };

        // Alt goes up first, so Space alone is still held; it must not count as down, nor its
        // release as a click.
        TestHand.Do(hand => hand.Hold(Key.Alt).Hold(Key.Space).LetGo(Key.Alt));
        Assert.False(Keyboard.IsDown(Key.Space));
        TestHand.Do(hand => hand.LetGo(Key.Space));
        Assert.Empty(log);

        TestHand.Strike(Key.Space);
        Assert.Equal(["day"], log);
    });

    [Fact]
    public void A_group_keeps_one_toggle_on_and_a_refusal_changes_nothing() => TestWindow.Run(() =>
    {
        Toggle Member(string name) =>
            new() { Width = 100, Height = 100, Group = 4, Changed = isOn => log.Add($"{name} {isOn}") };
        Toggle a = Member("a"), b = Member("b"), c = Member("c");
        c.Validate = _ => false;
        _ = new WidgetRoot { Items = [new Row { Items = [a, b, c] }] };
        // Setting it from code logs nothing, as the log starts with "a False" when b takes over.
        // The second click on b cannot switch off the only one that is on, and c refuses through
        // Validate.
        a.IsOn = true;
        TestHand.Click(b);
        TestHand.Click(b);
        TestHand.Click(c);

        Assert.Equal(["a False", "b True"], log);
        Assert.Equal([false, true, false], [a.IsOn, b.IsOn, c.IsOn]);
    });

    [Fact]
    public void Focus_is_told_to_ancestors_only_when_it_enters_or_leaves_them() => TestWindow.Run(() =>
    {
        Button left = Named("left"), right = Named("right");
        _ = new WidgetRoot { Items = [new Listener(log) { Items = [left, right] }] };
        TestHand.Click(left);
        TestHand.Click(right);
        TestHand.Click(new Vector2(900, 900));

        // Focus is told before the click itself. Going from left to right stays inside the
        // listener, so it hears nothing in between.
        Assert.Equal(["True", "left", "right", "False"], log);
    });

    [Fact]
    public void A_slider_follows_a_drag_beyond_its_ends() => TestWindow.Run(() =>
    {
        var slider = new Slider { X = 100, Width = 200, Height = 30, Steps = 10 };
        _ = new WidgetRoot { Items = [slider] };
        TestWindow.Step();
        // 163 lies about .3 along the slider, and ten steps snap the value to exactly .3. Right
        // then adds one step. The drag keeps its hold outside the bounds, where the value stops at
        // 1.
        TestHand.Click(new Vector2(163, 10));
        Assert.Equal(.3f, slider.Value);
        TestHand.Strike(Key.Right);
        Assert.Equal(.4f, slider.Value);
        TestHand.Drag(new(150, 10), new(900, 600));
        Assert.Equal(1, slider.Value);
    });

    private Button Named(string name) => new() { Width = 100, Height = 100, Click = () => log.Add(name) };

    private sealed class Entry(List<string> log) : Widget
    {
        protected override bool OnClick(Vector2 point) => Tell("click");
        protected override bool OnDoubleClick(Vector2 point) => Tell("double click");
        protected override bool OnRightClick(Vector2 point) => Tell("right click");

        private bool Tell(string what)
        {
            log.Add(what);
            return true;
        }
    }
}
