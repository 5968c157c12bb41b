namespace Vexils.Game.Art.Effects;

/// <summary>The side of a shield that has just been hit. Spawn it on the ship.</summary>
public sealed class ShieldFlash(Vector3 attacker) : Effect(Pace.ShieldFades)
{
    /// <summary>In the radii of its ship.</summary>
    public const float Radius = 1.14f;

    public Colour Colour { get; init; } = Colour.Rgb(0x6FC8BC);

    protected override void Draw(View view, Vector2 centre, float scale)
    {
        var towardsHit = view.ToScreen(attacker) - centre;
        if (towardsHit == Vector2.Zero)
            towardsHit = Vector2.UnitX;
        Flare.Shield(
            centre, Radius / .9f * UsualPixelsPerUnit * scale, Colour.Mix(Colour.Black, Share * Share), towardsHit);
    }
}
