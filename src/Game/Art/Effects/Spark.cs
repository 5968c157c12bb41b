namespace Vexils.Game.Art.Effects;

/// <summary>One short star of light: a muzzle, a small hit, something picked up.</summary>
public sealed class Spark(Colour colour) : Effect(.3f)
{
    protected override void Draw(View view, Vector2 centre, float scale) =>
        Flare.Flash(centre, 60 * scale * Ease.Flash(Share), colour);
}
