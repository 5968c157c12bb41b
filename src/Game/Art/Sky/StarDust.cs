namespace Vexils.Game.Art.Sky;

/// <summary>Specks below the plane of flight. The nebula stands still; these show that the camera moves.</summary>
public sealed class StarDust : Renderer
{
    private const int Count = 110;

    /// <summary>The specks repeat after so many units.</summary>
    private const float Span = 90;

    /// <summary>From this far away the camera would see where they end, so they have faded by then.</summary>
    private const float FadedAt = 85;

    private static readonly Colour light = Colour.Rgb(0xD8DCF0);
    private static readonly Vector3[] specks = Scatter();

    public StarDust() => Order = DrawOrder.Dust;

    protected override void Draw(View view)
    {
        if (view.RayThrough(new Vector2(view.Width, view.Height) / 2).MeetGround() is not { } focus) return;
        float strength = Math.Clamp(2 - 2 * view.DepthOf(focus) / FadedAt, 0, 1);
        if (strength <= 0) return;

        var colour = light.AsLight(.7f * strength);
        using var blend = Scope.Additive();
        using var shader = ShaderProgram.Flat("spark").Use();
        foreach (var speck in specks)
        {
            var place = speck + Vector3.Round((focus - speck) / Span) * new Vector3(Span, 0, Span);
            float radius = (3.4f + speck.Y * .07f) * view.Scale;
            var corner = view.ToScreen(place) - new Vector2(radius);
            Quad.Draw(Quad.White, corner.X, corner.Y, 2 * radius, 2 * radius, colour);
        }
    }

    private static Vector3[] Scatter()
    {
        var chance = new Random(7);
        return
        [
            .. Enumerable.Range(0, Count).Select(_ =>
                new Vector3(chance.NextSingle() * Span, -2 - chance.NextSingle() * 18, chance.NextSingle() * Span)),
        ];
    }
}
