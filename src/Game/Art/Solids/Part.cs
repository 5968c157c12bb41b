namespace Vexils.Game.Art.Solids;

/// <summary>One solid of a sculpture, and what it does to the parts before it.</summary>
/// <param name="Paint">A number that the caller turns into a colour later.</param>
/// <param name="IsCut">Takes material away instead of adding it.</param>
/// <param name="Blend">Width of the soft seam with the parts before; 0 keeps it sharp.</param>
/// <param name="IsMirrored">Stands on the left as well as on the right.</param>
public sealed record Part(Solid Solid, int Paint, bool IsCut, float Blend, bool IsMirrored)
{
    public float Distance(Vector3 point)
    {
        if (IsMirrored)
            point.X = MathF.Abs(point.X);
        return Solid.Distance(point);
    }
}
