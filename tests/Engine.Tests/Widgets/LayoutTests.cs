/*
 * Compares layout and clipping with numbers worked out by hand. The layout tests build a small
 * tree, call LayOut on its root and read bounds in units; the last two photograph the window and
 * read pixels. The screen is 1080 units high in each window size used here, and EvenFace makes
 * text widths countable.
 */
namespace Vexils.Engine.Tests.Widgets;

public class LayoutTests
{
    [Theory]
    [InlineData(1920, 1080, 1920)]
    [InlineData(1280, 720, 1920)]
    [InlineData(1680, 720, 2520)]
    public void Anchors_follow_the_window(int width, int height, float units) => TestWindow.Run(() =>
    {
        // At 1680 by 720 the screen is 1680 * 1080 / 720 = 2520 units wide. A margin of 28 and a
        // width of 100 give units - 128, and 1080 - 28 - 50 = 1002.
        var corner = new Widget { Width = 100, Height = 50, Anchor = Anchor.BottomRight, Margin = 28 };
        var strip = new Widget { Width = Length.Fill, Height = 10, Margin = (20, 0) };
        new WidgetRoot { Items = [corner, strip] }.LayOut();

        Assert.Equal(new Rect(units - 128, 1002, 100, 50), corner.Bounds);
        Assert.Equal(new Rect(20, 0, units - 40, 10), strip.Bounds);
    }, width, height);

    [Fact]
    public void A_row_shares_what_is_left_and_hidden_children_take_no_cell() => TestWindow.Run(() =>
    {
        Widget first = new() { Width = 100, Height = 40 }, hidden = new() { Width = 500, IsActive = false };
        Widget one = new() { Width = Length.Fill, Height = 20, Anchor = Anchor.Left },
            two = new() { Width = Length.Share(2) };
        // The padding leaves 420 units, and first with two gaps leaves 300, shared as 100 and 200.
        // The second cell starts at 10 + 100 + 10 = 120, and 20 high in a 40 high row it is
        // centred at 10 + 10 = 20.
        var root = new WidgetRoot { Items =
            [new Row { Width = 440, Gap = 10, Padding = 10, Items = [first, hidden, one, two] }] };
        root.LayOut();
        Assert.Equal(new Rect(120, 20, 100, 20), one.Bounds);
        Assert.Equal((230, 200), (two.Bounds.X, two.Bounds.Width));

        first.Destroy();
        root.LayOut();
        Assert.Equal(10, one.Bounds.X);
    });

    [Fact]
    public void A_column_grows_with_text_that_wraps_beside_an_icon() => TestWindow.Run(() =>
    {
        // The icon leaves 100 of 150 units. At 10 a letter "aaaa bbbb" takes 90 and "cccc" wraps,
        // so two lines of 30 push below to 60.
        var label = new Label("aaaa bbbb cccc", EvenFace.Style, Colour.White) { Wraps = true, Width = Length.Fill };
        var below = new Widget { Height = 5 };
        var row = new Row { Width = Length.Fill, Items = [new Widget { Width = 50 }, label] };
        var root = new WidgetRoot { Items = [new Column { Width = 150, Items = [row, below] }] };
        root.LayOut();
        Assert.Equal(60, below.Bounds.Y);

        label.Text = "aaaa";
        root.LayOut();
        Assert.Equal(30, below.Bounds.Y);
    });

    [Fact]
    public void A_grid_has_equal_cells_and_rows_as_high_as_their_highest() => TestWindow.Run(() =>
    {
        // Two gaps leave 300 for three columns. The first row is 30 high, so the fourth cell
        // starts at 30 + 10 = 40 and the grid ends at 80.
        Widget[] cells = [.. Enumerable.Range(1, 4).Select(i => new Widget { Width = Length.Fill, Height = 10 * i })];
        var grid = new Grid { Width = 320, Columns = 3, Gap = 10, Items = cells };
        new WidgetRoot { Items = [grid] }.LayOut();

        Assert.Equal(new Rect(220, 0, 100, 30), cells[2].Bounds);
        Assert.Equal(new Rect(0, 40, 100, 40), cells[3].Bounds);
        Assert.Equal(80, grid.Bounds.Height);
    });

    [Fact]
    public void A_widget_follows_another_and_stays_on_the_screen() => TestWindow.Run(() =>
    {
        var leader = new Widget { Width = 100, Height = 100, X = 300, Y = 300 };
        var follower = new Widget
        {
            Width = 200, Height = 20, AnchorTo = leader, Anchor = Anchor.Right, Pivot = Anchor.Left,
                StaysOnScreen = true,
        };
        // The follower is listed before its leader, so its place must not depend on the order of
        // items. It is centred at 300 + 50 - 10 = 340. With the leader at 1800 it would end at
        // 2100 and is pushed back to 1920.
        var root = new WidgetRoot { Items = [follower, leader] };
        root.LayOut();
        Assert.Equal(new Vector2(400, 340), follower.Bounds.Corner);

        leader.X = 1800;
        root.LayOut();
        Assert.Equal(1920, follower.Bounds.Right);
    });

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1280, 720)]
    public void Nested_clips_cut_the_picture_and_opacity_is_handed_down(int width, int height) => TestWindow.Run(() =>
    {
        // Reaches from -150 to 750 on the screen. Inner cuts it at 150 and the outer widget at
        // 300, so only the square between them shows, at half of white.
        var sheet = new Plate(Colour.White) { Width = 900, Height = 900, X = -300, Y = -300 };
        var inner = new Widget { Clips = true, X = 150, Y = 150, Width = 600, Height = 600, Items = [sheet] };
        _ = new WidgetRoot { Items =
            [new Widget { Clips = true, Width = 300, Height = 300, Opacity = .5f, Items = [inner] }] };
        TestWindow.Step();

        var picture = Frame.Photograph();
        int At(float x, float y) => picture[(int)(x * Screen.PixelsPerUnit), (int)(y * Screen.PixelsPerUnit)].R;
        Assert.All([At(150, 150), At(299, 299)], red => Assert.InRange(red, 126, 129));
        Assert.Equal([0, 0, 0, 0], [At(149, 200), At(200, 149), At(300, 200), At(200, 300)]);
    }, width, height);

    [Fact]
    public void A_notch_stays_empty_whichever_way_the_outline_runs() => TestWindow.Run(() =>
    {
        Vector2[] outline = [new(0, 0), new(200, 0), new(100, 50), new(200, 100), new(0, 100)];
        _ = new WidgetRoot { Items = [new Sketch((canvas, _) => canvas.Polygon(outline, Colour.White.Fade(.5f)))] };
        TestWindow.Step();
        // Reverses in place the array that the sketch draws from, so the second round runs the
        // other way. Pieces that overlapped would show too, as brighter than half.
        for (int turn = 0; turn < 2; turn++, Array.Reverse(outline))
        {
            var picture = Frame.Photograph();
            Assert.Equal(0, picture[150, 50].R);
            Assert.All([picture[50, 50], picture[160, 5], picture[160, 95]], pixel =>
                Assert.InRange(pixel.R, 126, 129));
        }
    });
}
