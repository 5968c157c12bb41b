namespace Vexils.Game.Art.Solids;

/// <summary>A body that answers one question: how far is its surface from here? Negative means inside.</summary>
public abstract class Solid(Vector3 centre)
{
    private bool isTurned;
    private Vector3 sideways, upwards, forwards;

    /// <summary>Turns the body about its own centre, in degrees: first z, then x, then y.</summary>
    public Solid Turned(double x, double y, double z) =>
        Turned(Quaternion.CreateFromYawPitchRoll(Radians(y), Radians(x), Radians(z)));

    /// <summary>Turns the body's own z towards a direction.</summary>
    public Solid Facing(Vector3 direction)
    {
        var axis = Vector3.Normalize(Vector3.Cross(Vector3.UnitZ, direction) + new Vector3(1e-6f, 0, 0));
        return Turned(Quaternion.CreateFromAxisAngle(axis, MathF.Acos(Math.Clamp(direction.Z, -1, 1))));
    }

    private Solid Turned(Quaternion turn)
    {
        sideways = Vector3.Transform(Vector3.UnitX, turn);
        upwards = Vector3.Transform(Vector3.UnitY, turn);
        forwards = Vector3.Transform(Vector3.UnitZ, turn);
        isTurned = true;
        return this;
    }

    public float Distance(Vector3 point)
    {
        point -= centre;
        if (isTurned)
            point = new Vector3(Vector3.Dot(point, sideways), Vector3.Dot(point, upwards),
                Vector3.Dot(point, forwards));
        return DistanceFromCentre(point);
    }

    /// <summary>The distance for a point given in the body's own, unturned space.</summary>
    protected abstract float DistanceFromCentre(Vector3 point);

    /// <summary>
    /// Rounds the edge between two surfaces: how far outside of both a point lies, shrunk by the rounding.
    /// </summary>
    protected static float Rounded(float a, float b, float rounding)
    {
        a += rounding;
        b += rounding;
        float outsideA = MathF.Max(a, 0), outsideB = MathF.Max(b, 0);
        return MathF.Min(MathF.Max(a, b), 0) + MathF.Sqrt(outsideA * outsideA + outsideB * outsideB) - rounding;
    }

    private static float Radians(double degrees) => (float)(degrees * Math.PI / 180);
}
