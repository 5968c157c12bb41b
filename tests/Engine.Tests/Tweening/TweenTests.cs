/*
 * Tests easing curves by their numbers, a value eased between two vectors, and a widget's fade
 * that replaces an earlier one.
 */
namespace Vexils.Engine.Tests.Tweening;

public class TweenTests
{
    /// <summary>
    /// The curve takes change 4, start 10, the time and duration 2. EaseOutQuad at .25 is 1 - .75 *
    /// .75 = .4375, so the result is 10 + 4 * .4375 = 11.75. EaseInExpo starts at 1/1024, not at 0.
    /// </summary>
    [Theory]
    [InlineData(EaseType.EaseOutQuad, .25f, .4375f)]
    [InlineData(EaseType.EaseInOutCubic, .75f, .9375f)]
    [InlineData(EaseType.EaseInOutQuart, .5f, .5f)]
    [InlineData(EaseType.EaseInQuint, .5f, .03125f)]
    [InlineData(EaseType.EaseInOutSine, .25f, .146447f)]
    [InlineData(EaseType.EaseInExpo, 0, 1 / 1024f)]
    [InlineData(EaseType.EaseOutCircular, .4f, .8f)]
    [InlineData(EaseType.EaseInBack, .5f, -.25f)]
    [InlineData(EaseType.EaseOutBack, .5f, 1.25f)]
    public void Curves_have_their_classic_values(EaseType type, float share, float expected) =>
        Assert.Equal(10 + 4 * expected, EasingFunctions.GetFunction(type)(4, 10, 2 * share, 2), 1e-4f);

    [Fact]
    public void An_eased_value_stays_between_its_ends()
    {
        var value = new EaseVector2();
        value.Start(Vector2.One, new Vector2(3, 5), 2, EaseType.EaseInQuad);
        // Negative time counts as none, so the next call reaches one second of two: .5 * .5 = .25
        // of the way.
        value.Update(-9);
        value.Update(1);
        Assert.Equal(new Vector2(1.5f, 2), value.GetValue());
        value.Update(9);
        Assert.Equal(new Vector2(3, 5), value.GetValue());
    }

    [Fact]
    public void A_new_movement_replaces_the_old_one_and_runs_while_the_game_halts() => TestWindow.Run(() =>
    {
        Clock.TimeScale = 0;
        List<string> finished = [];
        var widget = new Widget();
        widget.FadeTo(0, 1).Finished = () => finished.Add("out");
        TestWindow.StepSeconds(.3f);
        // Cuts in at .3 of the first second; the replaced movement must not call its Finished, and
        // the last one leaves no component behind.
        widget.FadeTo(.8f, .2f).Finished = () => finished.Add("in");
        TestWindow.StepSeconds(1);

        Assert.Equal(.8f, widget.Opacity, 1e-6f);
        Assert.Equal(["in"], finished);
        Assert.Empty(widget.Components);
    });
}
