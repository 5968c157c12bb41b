namespace Vexils.World.Foundation.Geometry;

/// <summary>An edge of an outline, or a link between the stars of the indexes S1 and S2.</summary>
public record struct Line2D(Vector2 P1, Vector2 P2, int S1 = 0, int S2 = 0, bool Used = false)
{
    public Vector2 P1 = P1;
    public Vector2 P2 = P2;
    public int S1 = S1;
    public int S2 = S2;
    public bool Used = Used;

    public readonly bool Equals(Line2D other) =>
        Maths.Approximately(P1, other.P1) && Maths.Approximately(P2, other.P2)
        && S1 == other.S1 && S2 == other.S2 && Used == other.Used;

    // The ends are compared with a tolerance, so they can't be part of the hash.
    public override readonly int GetHashCode() => (S1 * 23 + S2) * 23 + (Used ? 1 : 0);
}
