using Vexils.Game.Art.Hulls;

namespace Vexils.Game.Art.Effects;

/// <summary>
/// A ship sinks to a speck, glows where the air begins, and leaves one stitched ring on the ground; or the same
/// backwards, for a ship that takes off. Spawn it on the ship.
/// </summary>
public sealed class Touchdown(HullLook ship, bool isTakingOff = false) : Effect(Pace.Landing / DownAt)
{
    private const float DownAt = .68f, RingFrom = .62f;

    private float Progress => isTakingOff ? 1 - Share : Share;

    protected override void OnCreated() => Advance();

    protected override void Advance() => ship.Descent = Ease.InOut(Ease.Share(Progress, 0, DownAt));

    protected override void Draw(View view, Vector2 centre, float scale)
    {
        float sunk = Ease.Share(Progress, 0, DownAt), ring = Ease.Share(Progress, RingFrom, 1 - RingFrom);
        float glow = MathF.Sin(sunk * MathF.PI) * (1 - ship.Descent);
        if (sunk is > .2f and < 1)
            Flare.Flash(centre, 46 * scale * glow, Colour.Rgb(0xFFD0A0));
        if (ring is <= 0 or >= 1)
            return;
        var circle = Curves.Circle(stackalloc Vector2[33], centre, (4 + 30 * Ease.Out(ring)) * scale, .8f);
        ThreadLine.Draw(circle, view.Scale, Palette.Bone.AsLight(1, 1 - ring), new Dash(9 * scale, .6f));
    }
}
