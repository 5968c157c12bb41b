namespace Vexils.Engine.Tests.Windowing;

public class WindowTests
{
    /// <summary>How it was left, and how it comes back on a display of 1920 by 1080 to the right of another.</summary>
    [Theory]
    [InlineData(2100, 100, 1400, 800, 2100, 100)]
    [InlineData(2900, 500, 1400, 800, 2440, 280)]
    [InlineData(1800, -20, 1400, 800, 1920, 0)]
    [InlineData(1920, 0, 2560, 1440, null, null)]
    public void It_comes_back_where_it_was_if_the_display_still_has_room(
        int x, int y, int width, int height, int? newX, int? newY)
    {
        var place = GameWindow.Fit((x, y, width, height), new Rect(1920, 0, 1920, 1080));
        Assert.Equal((newX, newY), (place?.X, place?.Y));
    }
}
