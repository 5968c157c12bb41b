namespace Vexils.Game.Art.Effects;

/// <summary>
/// A small dart that points where its object does. Its smoke is a running stitch that widens and fades.
/// </summary>
public sealed class MissileLook : Renderer
{
    private static readonly Colour body = Colour.Rgb(0xE6E0D0).AsLight(1.2f), flame = Colour.Rgb(0xFFB070).AsLight();

    /// <summary>From the fins to the nose, as shares of the body's width.</summary>
    private static readonly float[] outline = [1.9f, 1, 1, 1, 1, 1, .55f, .05f];

    public MissileLook() => Order = DrawOrder.Shots;

    protected override void OnCreated() => Object.AddComponent(new Trail
    {
        Order = DrawOrder.Trails, Lifetime = .9f, HalfWidth = .038f, Dash = new Dash(.13f, .66f), Widths = [1.8f, .7f],
        Colours = [Palette.Thread.AsLight(.8f, 0), Palette.Thread.AsLight(.8f, .24f),
            Palette.Thread.AsLight(.8f, .65f)],
    });

    protected override void Draw(View view)
    {
        var place = Transform.Position;
        if (!view.Sees(place, Transform.Size)) return;
        var tip = view.ToScreen(place);
        var heading = view.ToScreen(place + Transform.Forward) - tip;
        if (heading == Vector2.Zero) return;
        var ahead = Vector2.Normalize(heading) * view.PixelsPerUnit(place) * Transform.Size / Effect.UsualPixelsPerUnit;

        using (Scope.Additive())
            ThreadLine.DrawGlow([tip - ahead * 46, tip - ahead * 3], 8 * ahead.Length(), [Colour.Black, flame]);
        Span<Vector2> spine = stackalloc Vector2[outline.Length];
        for (int i = 0; i < spine.Length; i++) spine[i] = tip + ahead * float.Lerp(-13, 11, i / (spine.Length - 1f));
        ThreadLine.Draw(spine, 3.6f * ahead.Length(), [body], widths: outline);
    }
}
