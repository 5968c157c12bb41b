namespace Vexils.Game.Art.Effects;

/// <summary>
/// Threads fly out, one dashed ring grows, and the fire cools to brown. At scale 1 it swallows a ship.
/// </summary>
public sealed class Explosion() : Effect(Pace.Explosion)
{
    /// <summary>Seconds after which the fire hides the hull, and after which its cargo may appear.</summary>
    public const float HullIsGoneAfter = .09f, CargoAppearsAfter = .16f;

    public Colour Colour { get; init; } = Colour.Rgb(0xFF9A4A);

    protected override void Draw(View view, Vector2 centre, float scale) =>
        Flare.Explosion(centre, 150 * scale, Colour, Share, seed: Object.Id % 17);
}
