/*
 * Strikes F12 at the title screen and checks that a single JPEG of the full screen size lands in
 * the game's pictures folder.
 */
namespace Vexils.Game.Tests.Start;

public sealed class PictureKeyTests
{
    [Fact]
    public void F12_keeps_the_whole_picture() => GameFixture.AtTitle(game =>
    {
        ((ScriptedHand)Hand.Current).Strike(Key.F12);
        TestWindow.Step(3, draw: true);
        TestWindow.StepUntil(() => TestHand.Texts().Any(text => text.Contains("vexils-")));

        string file = Assert.Single(Directory.GetFiles(Path.Combine(game.Folder, "pictures")));
        var kept = Picture.FromJpeg(File.ReadAllBytes(file))!;
        Assert.Equal((Screen.PixelWidth, Screen.PixelHeight), (kept.Width, kept.Height));
        // The lower right quarter must hold a pixel with some red, so a picture filled only in its
        // upper left fails.
        var farCorner = kept.Cut(kept.Width / 2, kept.Height / 2, kept.Width / 2, kept.Height / 2);
        Assert.Contains(farCorner.Pixels, pixel => pixel.R > 60);
    });
}
