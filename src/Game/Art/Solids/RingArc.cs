namespace Vexils.Game.Art.Solids;

/// <summary>A ring about z with a rectangular section, or the part of it that lies within an angle of +y.</summary>
public sealed class RingArc(Vector3 centre, float radius, float halfWidth, float halfHeight, float halfAngle,
    float rounding) : Solid(centre)
{
    private readonly Vector2 end = new(MathF.Sin(halfAngle), MathF.Cos(halfAngle));

    protected override float DistanceFromCentre(Vector3 point)
    {
        var folded = new Vector2(MathF.Abs(point.X), point.Y);
        float height = MathF.Abs(point.Z) - halfHeight;
        bool isBesideTheArc = halfAngle < MathF.PI && MathF.Atan2(folded.X, folded.Y) > halfAngle;
        if (!isBesideTheArc)
            return Rounded(MathF.Abs(folded.Length() - radius) - halfWidth, height, rounding);

        float outwards = Vector2.Dot(folded, end);
        float pastTheEnd = (folded - end * outwards).Length();
        float outsideWidth = MathF.Max(MathF.Abs(outwards - radius) - halfWidth + rounding, 0);
        float outsideHeight = MathF.Max(height + rounding, 0);
        return new Vector3(outsideWidth, outsideHeight, pastTheEnd).Length() - rounding;
    }
}
