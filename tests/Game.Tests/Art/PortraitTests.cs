using Vexils.Game.Art.Speakers;
using Vexils.Game.Art.Views;

namespace Vexils.Game.Tests.Art;

public sealed class PortraitTests
{
    private const int Columns = 14, Width = 136, Height = 170;

    [Fact]
    public void Every_avatar_has_a_picture_unlike_any_other() => Sheets.Run(() =>
    {
        string[] avatars =
        [
            .. Enum.GetNames<MyPrefabType>().Where(name => name.StartsWith("Avatar_"))
                .Select(name => name["Avatar_".Length..]),
        ];
        var root = new WidgetRoot();
        foreach (var (i, avatar) in avatars.Index())
            root.Add(new StillView(Pictures.Face(avatar))
            {
                X = i % Columns * Width, Y = i / Columns * Height, Width = Width, Height = Height,
            });
        TestWindow.Step(draw: true);
        var sheet = TestWindow.Keep("art-portraits");

        var faces = avatars.Select((_, i) => sheet.Cut(i % Columns * Width, i / Columns * Height, Width, Height).Pixels)
            .ToArray();
        for (int a = 0; a < faces.Length; a++)
            for (int b = 0; b < a; b++)
                Assert.True(ShareThatDiffers(faces[a], faces[b]) > .1, $"{avatars[a]} looks like {avatars[b]}.");
    });

    [Theory]
    [InlineData("Avatar_NONE")]
    [InlineData("Zur_14")]
    [InlineData("Zur_0")]
    [InlineData("Dominator_Zur")]
    [InlineData("")]
    public void A_name_without_a_face_gets_the_stranger(string avatar) =>
        Sheets.Run(() => Assert.Same(Pictures.Face("NONE"), Pictures.Face(avatar)));

    private static double ShareThatDiffers(Colour[] one, Colour[] other) => one.Zip(other)
        .Average(pair => Vector4.Distance(pair.First.ToVector(), pair.Second.ToVector()) > .1f ? 1 : 0);
}
