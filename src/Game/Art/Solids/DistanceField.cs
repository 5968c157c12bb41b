namespace Vexils.Game.Art.Solids;

/// <summary>
/// The distance to a whole sculpture. Meshing asks for it some million times, so space is cut into small rooms, and
/// each room remembers the few parts that can matter inside it: about five instead of fifty.
/// </summary>
public sealed class DistanceField
{
    private const float RoomSize = .07f;

    /// <summary>
    /// How much faster than one unit a unit some distances may change; blends and lofts are a little steep.
    /// </summary>
    private const float Steepness = 1.15f;

    /// <summary>
    /// A cut leaves its paint on material this close to it, so that no thin rim of the old colour remains.
    /// </summary>
    private const float CutPaintDepth = .0015f;

    private readonly Part[] allParts;
    private readonly Vector3 origin;
    private readonly int countX, countY, countZ;
    private readonly Part[]?[] rooms;

    public DistanceField(Sculpture sculpture, Bounds bounds)
    {
        allParts = [.. sculpture.Parts];
        origin = bounds.Low;
        countX = (int)(bounds.Size.X / RoomSize) + 1;
        countY = (int)(bounds.Size.Y / RoomSize) + 1;
        countZ = (int)(bounds.Size.Z / RoomSize) + 1;
        rooms = new Part[countX * countY * countZ][];
    }

    public float Distance(Vector3 point) => Measure(PartsNear(point), point, out _);

    public int PaintAt(Vector3 point)
    {
        Measure(PartsNear(point), point, out int paint);
        return paint;
    }

    /// <summary>The direction in which the distance grows, from four samples around the point.</summary>
    public Vector3 Normal(Vector3 point, float step)
    {
        Vector3 a = new(1, -1, -1), b = new(-1, -1, 1), c = new(-1, 1, -1), d = new(1, 1, 1);
        var slope = a * Distance(point + a * step) + b * Distance(point + b * step)
                  + c * Distance(point + c * step) + d * Distance(point + d * step);
        float length = slope.Length();
        return length < 1e-9f ? Vector3.UnitY : slope / length;
    }

    private Part[] PartsNear(Vector3 point)
    {
        var room = (point - origin) / RoomSize;
        int x = (int)MathF.Floor(room.X), y = (int)MathF.Floor(room.Y), z = (int)MathF.Floor(room.Z);
        if ((uint)x >= countX || (uint)y >= countY || (uint)z >= countZ)
            return allParts;

        // Two threads may fill the same room at once; both write the same list.
        ref var parts = ref rooms[(z * countY + y) * countX + x];
        return parts ??= PartsThatMatter(origin + new Vector3(x + .5f, y + .5f, z + .5f) * RoomSize);
    }

    /// <summary>
    /// Adding a part changes nothing where it is farther away than the finished surface, and cutting one out changes
    /// nothing where its own surface is. Moving from a room's centre to its corner can close that gap from both sides.
    /// </summary>
    private Part[] PartsThatMatter(Vector3 centre)
    {
        const float halfDiagonal = RoomSize * .867f;
        float surface = Measure(allParts, centre, out _);
        return [.. allParts.Where(part =>
        {
            float gap = part.Distance(centre) + (part.IsCut ? surface : -surface);
            return gap < 2 * halfDiagonal * Steepness + part.Blend + CutPaintDepth;
        })];
    }

    private static float Measure(Part[] parts, Vector3 point, out int paint)
    {
        const float farAway = 1e9f;
        float distance = farAway, nearestPart = farAway;
        paint = 0;
        foreach (var part in parts)
        {
            float own = part.Distance(point);
            if (part.IsCut)
            {
                if (-own > distance - CutPaintDepth)
                {
                    paint = part.Paint;
                    nearestPart = MathF.Max(nearestPart, -own);
                }
                distance = -SmoothMinimum(-distance, own, part.Blend);
            }
            else
            {
                if (own < nearestPart)
                {
                    paint = part.Paint;
                    nearestPart = own;
                }
                distance = SmoothMinimum(distance, own, part.Blend);
            }
        }
        return distance;
    }

    private static float SmoothMinimum(float a, float b, float blend)
    {
        if (blend <= 0)
            return MathF.Min(a, b);
        float overlap = MathF.Max(blend - MathF.Abs(a - b), 0) / blend;
        return MathF.Min(a, b) - overlap * overlap * blend / 4;
    }
}
