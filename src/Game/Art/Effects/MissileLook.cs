namespace Vexils.Game.Art.Effects;

/// <summary>
/// A small dart that points where its object does. Its smoke is a running stitch that widens and fades.
/// </summary>
public sealed class MissileLook : Renderer
{
    private readonly MissileStyle style;

    public MissileLook(MissileStyle style) => (this.style, Order) = (style, DrawOrder.Shots);

    protected override void OnCreated()
    {
        var smoke = MissileStyle.Flame.Mix(Palette.Bone, .3f);
        Object.AddComponent(new Trail
        {
            Order = DrawOrder.Trails, Lifetime = style.SmokeLasts, HalfWidth = style.HalfWidth * .009f,
            Dash = new Dash(style.Length * .006f, .62f), Widths = [1.8f, .7f],
            Colours = [smoke.AsLight(.8f, 0), smoke.AsLight(.8f, .2f), smoke.AsLight(.8f, .65f)],
        });
    }

    protected override void Draw(View view)
    {
        var place = Transform.Position;
        if (!view.Sees(place, Transform.Size))
            return;
        var middle = view.ToScreen(place);
        var heading = view.ToScreen(place + Transform.Forward) - middle;
        if (heading == Vector2.Zero)
            return;
        float pixel = view.PixelsPerUnit(place) * Transform.Size / Effect.UsualPixelsPerUnit;
        var half = Vector2.Normalize(heading) * (pixel * style.Length / 2);

        float flicker = new Luck(Object.Id, (int)(Clock.Time * 30)).Between(0, 3, 3.8f);
        using (var streaks = new Streaks())
            streaks.Add(middle - half * flicker, middle - half, style.HalfWidth * 1.3f * pixel, MissileStyle.Flame);

        Span<Vector2> spine = stackalloc Vector2[style.Outline.Length];
        for (int i = 0; i < spine.Length; i++)
            spine[i] = middle + half * (2f * i / (spine.Length - 1) - 1);
        Colour body = style.Body.AsLight(), paint = MissileStyle.Flame.AsLight();
        ThreadLine.Draw(spine, style.HalfWidth * pixel, [paint, body, body, body, paint], widths: style.Outline);
    }
}
