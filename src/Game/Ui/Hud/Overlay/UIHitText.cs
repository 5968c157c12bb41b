using Vexils.Game.Space.Visuals;

namespace Vexils.Game.Ui.Hud.Overlay;

/// <summary>A number that rises from a hit.</summary>
/// <param name="target">The number stays over it while it is there; left behind, it would be nobody's.</param>
public sealed class UIHitText(int damage, HitTextType type, Vector3 anchor, MovieObject? target)
{
    private const float Rise = 26, RisesIn = .45f, FadesFrom = 1, FadesIn = .4f, LongestDelay = .3f;
    private const float LineHeight = 24, GivesWayAt = 400;
    private const int Scatter = 10;

    private static readonly TextStyle style = Fonts.Title(TitleSize.Item) with { Weight = .35f, Tracking = .08f };

    private readonly Vector2 offset = new(
        Random.Shared.Next(-Scatter, Scatter + 1), Random.Shared.Next(-Scatter, Scatter + 1));

    private float pushedUp;

    public string Text { get; } = damage > 0 ? $"-{damage}" : "0";

    /// <summary>Below zero while it waits for its turn.</summary>
    public float Age { get; private set; } = -Random.Shared.NextSingle() * LongestDelay;

    public bool IsOver => Age > FadesFrom + FadesIn;

    public Rect Box { get; private set; }

    public void Advance(View view)
    {
        Age += Clock.UnscaledDelta;
        if (target is { alive: true })
            anchor = target.Place;
        float size = target?.Radius ?? 1;
        float height = size * view.PixelsPerUnit(anchor) * 1.1f + Rise * Ease.Out(Ease.Share(Age, 0, RisesIn));
        Box = Rect.Around(
            view.ToScreen(anchor) + offset - new Vector2(0, height + pushedUp),
            new Vector2(style.WidthOf(Text) + 6, LineHeight));
    }

    /// <summary>A salvo reads as a column: each number pushes the earlier ones up.</summary>
    public void GiveWayTo(UIHitText later)
    {
        if (later.Age < 0 || !Box.Overlaps(later.Box))
            return;
        float push = MathF.Min(Box.Bottom - later.Box.Y, GivesWayAt * Clock.UnscaledDelta);
        pushedUp += push;
        Box = Box.Moved(new Vector2(0, -push));
    }

    public void Draw(Canvas canvas)
    {
        if (Age < 0)
            return;
        var colour = type switch
        {
            HitTextType.PLAYER => Palette.Hostile,
            HitTextType.ENEMY => Palette.Bone,
            _ => Palette.Neutral,
        };
        canvas.DrawOutlined(
            style, Text, Box.Centre, Anchor.Centre, colour.Fade(1 - Ease.Share(Age, FadesFrom, FadesIn)));
    }
}
