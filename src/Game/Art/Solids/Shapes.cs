namespace Vexils.Game.Art.Solids;

/// <summary>
/// The words in which hulls and heads are written. They take plain decimal numbers, so that a page of them reads like
/// a drawing. One unit is about half a ship; x is right, y is up, z is ahead.
/// </summary>
public static class Shapes
{
    public static Vector3 At(double x, double y, double z) => new((float)x, (float)y, (float)z);
    public static Vector3 Size(double x, double y, double z) => new((float)x, (float)y, (float)z);
    public static Vector3 Size(double everyWay) => new((float)everyWay);

    /// <summary>A place on a circle about z, so many degrees from its top towards the right.</summary>
    public static Vector3 Around(double middleY, double radius, double degrees, double z)
    {
        var (sin, cos) = Math.SinCos(double.DegreesToRadians(degrees));
        return At(sin * radius, middleY + cos * radius, z);
    }

    public static Solid Box(Vector3 centre, Vector3 halfSize, double rounding = .01) =>
        new Box(centre, halfSize, (float)rounding);

    public static Solid Egg(Vector3 centre, Vector3 radii) =>
        new Ellipsoid(centre, radii);

    public static Solid Rod(Vector3 from, Vector3 to, double radius) =>
        new Rod(from, to, (float)radius, (float)radius);

    public static Solid Spike(Vector3 from, Vector3 to, double fromRadius, double toRadius) =>
        new Rod(from, to, (float)fromRadius, (float)toRadius);

    /// <summary>A drum along z. Turn it by 90 degrees about x to make it stand.</summary>
    public static Solid Drum(Vector3 centre, double radius, double halfLength, double rounding = .006,
        double wall = 0) =>
        new Cylinder(centre, (float)radius, (float)halfLength, (float)rounding, (float)wall);

    /// <summary>A ring about z, or an arc of it centred on +y. Turn it by 90 degrees about x to lay it flat.</summary>
    public static Solid Ring(Vector3 centre, double radius, double halfWidth, double halfHeight, double halfAngle = 180,
        double rounding = .01) =>
        new RingArc(centre, (float)radius, (float)halfWidth, (float)halfHeight, (float)(halfAngle * Math.PI / 180),
            (float)rounding);

    /// <summary>A plate with an outline of (x, z) corners.</summary>
    public static Solid Slab(Vector3 centre, double halfHeight, double rounding,
        params (double X, double Z)[] outline) =>
        new Slab(centre, (float)halfHeight, (float)rounding,
            [.. outline.Select(corner => new Vector2((float)corner.X, (float)corner.Z))]);

    /// <summary>
    /// A flat leaf that lies along z. Its rim is blunt: a sharp one would be thinner than the meshes are fine, and come
    /// out ragged.
    /// </summary>
    public static Solid Leaf(Vector3 centre, double halfWidth, double halfLength, double halfHeight)
    {
        const int Corners = 24;
        return Slab(centre, halfHeight, halfHeight, [.. Enumerable.Range(0, Corners).Select(corner =>
        {
            var (sin, cos) = Math.SinCos(Math.Tau * corner / Corners);
            return (sin * halfWidth, cos * halfLength);
        })]);
    }

    /// <summary>A spindle through sections of (z, half width, half height, lift), from back to front.</summary>
    public static Solid Spindle(Vector3 centre, double squareness,
        params (double Z, double Width, double Height, double Lift)[] sections) =>
        new Loft(centre, (float)squareness,
            [.. sections.Select(s => new Section((float)s.Z, (float)s.Width, (float)s.Height, (float)s.Lift))]);
}
