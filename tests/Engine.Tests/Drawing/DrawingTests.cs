/*
 * Checks the drawing of quads, targets and thread lines by their pixels. Each test hands its
 * drawing to Photograph, which hooks it into the interface for one picture, and then reads single
 * pixels or compares whole pictures. Drawing is given in interface units but pictures are read in
 * window pixels, so in a window of 1280 by 720 a unit is two thirds of a pixel.
 */
using Raylib_cs;

namespace Vexils.Engine.Tests.Drawing;

public class DrawingTests
{
    private static readonly Colour Red = Colour.Rgb(0xFF0000), Blue = Colour.Rgb(0x0000FF);

    [Theory]
    [InlineData(1280, 720, 1920, 1080)]
    [InlineData(1280, 800, 1920, 1200)]
    [InlineData(1680, 720, 2520, 1080)]
    public void The_interface_fills_any_window(int width, int height, float unitsWide, float unitsHigh) =>
        TestWindow.Run(() =>
        {
            // In all three windows 1.5 units make a pixel, so this square covers the last 20
            // pixels each way: 19 from the edge is inside, 22 is outside.
            var picture = Photograph(() => Quad.Fill(unitsWide - 30, unitsHigh - 30, 30, 30, Red));

            Assert.Equal((width, height), (picture.Width, picture.Height));
            Assert.Equal(Red, picture[width - 1, height - 1]);
            Assert.Equal(Red, picture[width - 19, height - 19]);
            Assert.Equal(Colour.Black, picture[width - 22, height - 22]);
        }, width, height);

    [Fact]
    public void A_target_may_interrupt_clipped_drawing() => TestWindow.Run(() =>
    {
        var picture = Photograph(() =>
        {
            using var outer = Scope.Inside(300, 300, 300, 300);
            // Both clips together leave 450 to 600 across and 300 to 600 down, which is 300 to 400
            // and 200 to 400 in pixels. The four places checked below lie just within or beyond
            // that.
            using var inner = Scope.Inside(450, 0, 900, 900);
            using var target = RenderTarget.ForColour(16, 16);
            using (target.DrawOn(Red))
            {
                // Making and dropping another target midway must not end the drawing on this one,
                // whose upper half turns blue next.
                RenderTarget.ForColour(4, 4).Dispose();
                Quad.Fill(0, 0, 16, 8, Blue);
            }
            Quad.Draw(target, 0, 0, 900, 900);
        });

        Assert.Equal(Blue, picture[350, 210]);
        Assert.Equal(Red, picture[350, 390]);
        Assert.Equal(Colour.Black, picture[290, 390]);
        Assert.Equal(Colour.Black, picture[410, 390]);
    }, 1280, 720);

    [Fact]
    public void A_desktop_that_counts_two_pixels_as_one_still_gets_whole_pictures() => TestWindow.Run(() =>
    {
        // As the library leaves it on such a display.
        Rlgl.SetMatrixProjection(
            Matrix4x4.Transpose(Matrix4x4.CreateOrthographicOffCenter(0, 640, 360, 0, 0, 1)));

        // In pixels this begins at 1000 across and 600 down and reaches the last corner. With the
        // halved projection still in force it would lie elsewhere.
        var picture = Photograph(() => Quad.Fill(1500, 900, 420, 180, Red));

        Assert.Equal(Colour.Black, picture[990, 610]);
        Assert.Equal(Red, picture[1010, 610]);
        Assert.Equal(Red, picture[1279, 719]);
    }, 1280, 720);

    [Fact]
    public void A_running_stitch_has_threads_and_gaps_where_it_should() => TestWindow.Run(() =>
    {
        var picture = Photograph(() =>
            ThreadLine.Draw([new(100, 300), new(400, 300), new(900, 300)], 6, Red, new Dash(60, .5f)));

        // The places of each pair are 30 apart, half a dash of 60, so one meets a gap and the
        // other a thread. The later pairs lie beyond the middle point at 400.
        Assert.Equal(
            [Colour.Black, Red, Colour.Black, Red, Colour.Black, Red],
            new[] { 160, 190, 580, 610, 640, 670 }.Select(x => picture[x, 300]));
        Assert.Equal([Red, Colour.Black], new[] { 304, 309 }.Select(y => picture[190, y]));
    });

    [Fact]
    public void Lines_of_all_kinds_look_the_same_together_as_alone() => TestWindow.Run(() =>
    {
        Action[] lines =
        [
            () => ThreadLine.Draw([new(100, 200), new(1200, 300)], 6, [Red, Blue], new Dash(40, .5f)),
            () => ThreadLine.Draw([new(100, 300), new(1200, 200)], 2, Blue, isLight: true),
            () => ThreadLine.DrawGlow([new(600, 100), new(700, 600)], 20, [Red, Blue], [1, .2f]),
            () => ThreadLine.Draw([new(100, 250), new(1200, 250)], 9, [Red.Fade(.5f)], softness: 6),
        ];
        var alone = Photograph(() => Array.ForEach(lines, static line => line()));
        var together = Photograph(() =>
        {
            using var _ = ThreadLine.Together();
            Array.ForEach(lines, static line => line());
        });

        // Two empty pictures would be equal as well. This pixel is near 650 by 250 in units, where
        // the lines cross and their order matters.
        Assert.NotEqual(Colour.Black, together[433, 167]);
        Assert.Equal(alone.Pixels, together.Pixels);
    }, 1280, 720);

    private static Picture Photograph(Action draw)
    {
        Frame.DrawInterface += draw;
        var picture = Frame.Photograph();
        // The event is static, so a drawing left in it would show up in later pictures.
        Frame.DrawInterface -= draw;
        return picture;
    }
}
