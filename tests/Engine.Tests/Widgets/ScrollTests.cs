/*
 * Tests scrolling by wheel, drag, glide and bar. Run lays out ten rows of 100 units in a view 300
 * high, so offsets go from 0 to 700, and each click logs its row's index.
 */
namespace Vexils.Engine.Tests.Widgets;

public class ScrollTests
{
    private readonly List<int> clicked = [];
    private Button[] rows = [];

    [Fact]
    public void The_wheel_scrolls_within_the_ends_and_clipped_rows_cannot_be_clicked() => Run(view =>
    {
        TestHand.Click(new Vector2(50, 350));
        Assert.Empty(clicked);

        TestHand.Hover(view);
        // Turns far past the end, so the offset stops at 1000 - 300 = 700, where y 250 hits row 9.
        TestHand.Do(hand => hand.TurnWheel(-50));
        TestWindow.StepSeconds(1);
        Assert.Equal((700, 1), (view.Offset, view.Value));
        TestHand.Click(new Vector2(50, 250));
        Assert.Equal([9], clicked);

        // Four rows remain, which pulls the offset back to 400 - 300 = 100.
        for (int i = 4; i < rows.Length; i++)
            rows[i].Destroy();
        TestWindow.Step();
        Assert.Equal(100, view.Offset);
    });

    [Fact]
    public void A_drag_scrolls_instead_of_clicking() => Run(view =>
    {
        TestHand.Drag(new(50, 250), new(50, 100));
        Assert.Equal(150, view.Offset);
        TestHand.Drag(new(50, 10), new(50, 290));

        Assert.Equal(0, view.Offset);
        Assert.Empty(clicked);
    });

    [Fact]
    public void It_glides_to_a_row() => Run(view =>
    {
        // The centre of row 5 is at 550, less half the view is 400. Reveal goes only as far as
        // needed: row 7 ends at 800, which gives 500.
        view.CentreOn(rows[5]);
        TestWindow.StepSeconds(1);
        Assert.Equal(400, view.Offset);

        view.Reveal(rows[7]);
        TestWindow.StepSeconds(1);
        Assert.Equal(500, view.Offset);
    });

    [Fact]
    public void The_bar_can_be_pulled() => Run(view =>
    {
        view.Add(new ScrollBar(view));
        TestWindow.Step();
        // The grip is 300 * 300 / 1000 = 90 long and has 210 to travel, so 105 is half.
        TestHand.Drag(new(195, 20), new(195, 125));
        Assert.Equal(.5f, view.Value, .001f);
    });

    private void Run(Action<ScrollView> test) => TestWindow.Run(() =>
    {
        rows = [.. Enumerable.Range(0, 10)
            .Select(i => new Button { Width = 200, Height = 100, Click = () => clicked.Add(i) })];
        var view = new ScrollView { Width = 200, Height = 300, Items = [new Column { Items = rows }] };
        _ = new WidgetRoot { Items = [view] };
        TestWindow.Step();
        test(view);
    });
}
