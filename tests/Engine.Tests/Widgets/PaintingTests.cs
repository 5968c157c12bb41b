/*
 * Tests that an exception in one widget's drawing is reported and does not end the painting: the
 * failing sketch is listed first, and the second sets a flag when drawn.
 */
namespace Vexils.Engine.Tests.Widgets;

public class PaintingTests
{
    [Fact]
    public void A_widget_that_fails_to_draw_is_reported_and_the_next_is_still_drawn() => TestWindow.Run(() =>
    {
        bool isNextDrawn = false;
        var broken = new Sketch((_, _) => throw new InvalidOperationException()) { Width = 100, Height = 100 };
        var next = new Sketch((_, _) => isNextDrawn = true) { Width = 100, Height = 100 };
        _ = new WidgetRoot { Items = [broken, next] };

        TestWindow.Keep("broken-widget");

        Assert.NotEmpty(TestWindow.TakeProblems());
        Assert.True(isNextDrawn);
    });
}
