using Vexils.Game.Art.Effects;

namespace Vexils.Game.Art.Sky;

/// <summary>
/// Specks at several depths, drawn out into threads while the camera moves. The nebula stands still; these show
/// the way and the speed.
/// </summary>
public sealed class StarDust : Renderer
{
    /// <summary>A thread is as long as the way of so many seconds.</summary>
    private const float Shutter = .07f;

    /// <summary>Units a second; a camera that leaps would otherwise rule the whole picture with lines.</summary>
    private const float FastestShown = 14;

    private static readonly Colour light = Colour.Rgb(0xD8DCF0);
    private static readonly Stratum[] strata = [new(-6, 8), new(2, 6), new(11, 7), new(28, 9)];

    private readonly CameraFollow follow;
    private Vector3 lastPlace, velocity;

    public StarDust(CameraFollow follow) => (this.follow, Order) = (follow, DrawOrder.Dust);

    protected override void OnFirstFrame() => lastPlace = follow.Transform.Position;

    protected override void Update()
    {
        if (Clock.UnscaledDelta <= 0)
            return;
        var now = (follow.Transform.Position - lastPlace) / Clock.UnscaledDelta;
        now *= FastestShown / MathF.Max(now.Length(), FastestShown);
        velocity = Vector3.Lerp(now, velocity, MathF.Exp(-Clock.UnscaledDelta / Shutter));
        lastPlace = follow.Transform.Position;
    }

    protected override void Draw(View view)
    {
        float presence = Stratum.Presence(view);
        if (presence <= 0)
            return;

        Span<(Vector3, Luck)> buffer = stackalloc (Vector3, Luck)[Stratum.MostInView];
        using var streaks = new Streaks();
        foreach (var stratum in strata)
        foreach (var (place, luck) in stratum.InView(view, margin: 1, buffer))
        {
            float radius = MathF.Max(luck.Between(0, .018f, .034f) * view.PixelsPerUnit(place), 1.3f);
            float nearness = 1 / (1 + MathF.Abs(stratum.Depth) * .05f);
            Vector2 head = view.ToScreen(place), tail = view.ToScreen(place + velocity * Shutter);

            // The longer a thread is drawn out, the fainter it is, or a fast view would be ruled with lines.
            float thinning = 1 + Vector2.Distance(head, tail) / (16 * radius);
            streaks.Add(tail, head, radius, light.Fade(luck.Between(1, .07f, .27f) * nearness * presence / thinning));
        }
    }
}
