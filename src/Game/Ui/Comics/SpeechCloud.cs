/*
 * Lays a wrapped text on a patch of cloth and lets the patch grow out of the tip of its tail. The
 * constructor measures the text, takes the size from it and fixes where the tail points. After
 * that Update counts the age in unscaled time and fades the words in, while Draw takes the shape
 * from the same age.
 */
namespace Vexils.Game.Ui.Comics;

/// <summary>Words on a patch of cloth that points at whoever says them, and opens from there.</summary>
public sealed class SpeechCloud : Widget
{
    private const float TextHeight = 30, WidestText = 672, Corner = 22, Hem = 9, TailLength = 74, TailWidth = 17;
    private const float SecondsToOpen = .22f;

    private static readonly Paint cloth =
        new(Palette.Bone) { Bottom = Colour.Rgb(0xE4D8C0), ShadowWidth = 26, Weave = .012f };

    private readonly Label words;
    private readonly Vector2 towards;
    private float age;

    /// <param name="place">Its upper left corner.</param>
    /// <param name="mouth">Where the words come from, likewise on the page.</param>
    public SpeechCloud(string text, Vector2 place, Vector2 mouth)
    {
        words = new PlainLabel(text, TextHeight, Palette.OnLight) { Wraps = true };
        var size = words.MeasureText(WidestText);
        // The extra unit is slack over the measured width. The cloud's own width adds it again
        // below, so both must change together.
        words.Width = size.X + 1;
        (Position, Padding) = (place, (34, 20, 34, 22));
        (Width, Height) = (size.X + 1 + Padding.Size.X, size.Y + Padding.Size.Y);
        // Draw starts the tail at this same point, the middle of the left edge, so Height has to
        // be set first. Just the direction is kept: the tail is 74 long however far away the mouth
        // is. The mouth must not lie on that very point, as there would be no direction.
        towards = Vector2.Normalize(mouth - (place + new Vector2(0, Height.Units!.Value / 2)));
        Add(words);
    }

    protected override void Update()
    {
        age += Clock.UnscaledDelta;
        // The words stay hidden for the first .11 seconds and appear during the next .11, when
        // there is already some cloth beneath them.
        words.Opacity = Ease.Share(age, SecondsToOpen / 2, SecondsToOpen / 2);
    }

    protected override void Draw(Canvas canvas)
    {
        var (x, y, right, bottom) = (Bounds.X, Bounds.Y, Bounds.Right, Bounds.Bottom);
        Vector2 root = new(x, Bounds.Centre.Y), tail = root + towards * TailLength;
        float open = Ease.Out(Ease.Share(age, 0, SecondsToOpen));
        Span<Vector2> outline =
        [
            new(x + Corner, y), new(right - Corner, y), new(right, y + Corner), new(right, bottom - Corner),
            new(right - Corner, bottom), new(x + Corner, bottom), new(x, bottom - Corner), new(x, y + Corner),
        ];
        // At 0 all corners lie on the tail's tip and at 1 they are in place. The loop goes by
        // reference because it has to write into the outline.
        foreach (ref var corner in outline)
            corner = Vector2.Lerp(tail, corner, open);
        canvas.Polygon(outline, cloth);

        // A shadow would fill the corners beside the tail.
        canvas.Polygon([root + new Vector2(2, TailWidth), tail, root + new Vector2(2, -TailWidth)],
            new Paint(cloth.Top.Mix(cloth.Bottom!.Value, .5f)));
        // The seam is drawn between the final corners, so before the cloth is fully open it would
        // hang outside of it.
        if (open < 1)
            return;
        canvas.Line(
        [
            new(x + Corner, y + Hem), new(right - Corner, y + Hem), new(right - Hem, y + Corner),
            new(right - Hem, bottom - Corner), new(right - Corner, bottom - Hem), new(x + Corner, bottom - Hem),
            new(x + Hem, bottom - Corner), new(x + Hem, y + Corner), new(x + Corner, y + Hem),
        ], 2, Palette.DeepGold, new Dash(13, .62f));
    }
}
