using Raylib_cs;

namespace Vexils.Engine.Tests.Windowing;

public class WindowTests
{
    /// <summary>In shares of the display: how it was left on another one, and how it comes back.</summary>
    [Theory]
    [InlineData(.1f, .2f, .7f, .1f, .2f, .7f)]
    [InlineData(.4f, .5f, .7f, .3f, .3f, .7f)]
    [InlineData(0, 0, 1.5f, .1f, .1f, .8f)]
    [InlineData(2, 0, .7f, .1f, .1f, .8f)]
    public void It_comes_back_where_it_was_if_the_display_still_has_room(
        float x, float y, float size, float newX, float newY, float newSize) => TestWindow.Run(() =>
    {
        int width = Raylib.GetMonitorWidth(0), height = Raylib.GetMonitorHeight(0);
        (int, int, int, int) Share(float left, float top, float part) =>
            ((int)(left * width), (int)(top * height), (int)(part * width), (int)(part * height));

        GameWindow.Place = Share(.1f, .1f, .8f);
        GameWindow.Place = Share(x, y, size);
        Assert.Equal(Share(newX, newY, newSize), GameWindow.Place);
    });
}
