/*
 * Takes the place of the pointer when the guide's place lies in a list. The guide switches it on
 * and calls Show in every frame in which it stays there, which lays the mark over the upper or
 * lower end of the list. The side chosen there steers the drawing and the way a click scrolls.
 */
namespace Vexils.Game.Ui.Guidance;

/// <summary>
/// What is looked for lies out of sight in a list: its last rows darken, a seam runs along that edge, and the needle
/// points over it. A click there scrolls.
/// </summary>
internal sealed class FurtherMark : Widget
{
    private const float Depth = 150, NotchesAClick = 3, TagHeight = 46;

    private static readonly TextStyle style = Fonts.Strong(TextSize.Value);

    private ScrollView? list;
    private bool isAbove;

    public FurtherMark() => (Floats, IsSolid, IsActive) = (true, true, false);

    public void Show(Place place)
    {
        list = place.List!;
        isAbove = place.Hole.Box.Centre.Y < list.Bounds.Centre.Y;
        // At most half the list is covered: 100 of a list 200 high, but 150 of one 600 high.
        float depth = MathF.Min(Depth, list.Bounds.Height / 2);
        (Width, Height) = (list.Bounds.Width, depth);
        Position = isAbove ? list.Bounds.Corner : list.Bounds.At(Anchor.BottomLeft) - new Vector2(0, depth);
    }

    protected override bool OnClick(Vector2 point) => list?.Turn(isAbove ? NotchesAClick : -NotchesAClick) == true;

    /// <summary>
    /// The mark is solid and lies over the rows, so it must hand the wheel on to the list.
    /// </summary>
    protected override bool OnWheel(float notches) => list?.Turn(notches) == true;

    protected override void Draw(Canvas canvas)
    {
        // The sign that points from the edge into the list, as y grows downwards; it mirrors every
        // offset below.
        float inwards = isAbove ? 1 : -1;
        var box = Bounds;
        var edge = isAbove ? box.Y : box.Bottom;
        Shade(canvas, box, .97f);
        // A second shade on the outer half makes the dark deepen towards the edge.
        Shade(canvas, isAbove ? box with { Height = box.Height / 2 }
            : box with { Y = box.Centre.Y, Height = box.Height / 2 }, .8f);
        canvas.DrawSeam(new Vector2(box.X + 4, edge), new Vector2(box.Right - 4, edge));

        string text = (isAbove ? "UI_Tutorial_FurtherUp" : "UI_Tutorial_Further").Translate();
        var size = new Vector2(style.ReadableAt(canvas.Scale).WidthOf(text) + 52, TagHeight);
        var tag = new Rect(box.Centre.X - size.X / 3, edge + inwards * 45 - TagHeight / 2, size.X, size.Y);
        var eye = canvas.DrawNeedle(
            new Vector2(tag.X - 66, edge - inwards * 4), Vector2.Normalize(new(-.16f, -inwards)));
        canvas.DrawTag(tag, eye, new Vector2(6, inwards * 34), new Vector2(-46, 4));
        style.Draw(canvas, text, tag.At(Anchor.Left) + new Vector2(2 * Needle.Eyelet, 0), Anchor.Left, Palette.Bone);
    }

    private void Shade(Canvas canvas, Rect box, float strength)
    {
        var (clear, dark) = (Palette.ClothBottom.Fade(0), Palette.ClothBottom.Fade(strength));
        canvas.Gradient(box, isAbove ? dark : clear, isAbove ? clear : dark);
    }
}
