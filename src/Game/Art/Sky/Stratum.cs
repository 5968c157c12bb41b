namespace Vexils.Game.Art.Sky;

/// <summary>
/// An endless sheet of cells at some depth under the plane of flight, with one thing in each. What a cell holds
/// follows from its number, so the view is equally full wherever it goes and nothing has to be kept.
/// </summary>
/// <param name="Drift">Units a second by which the whole sheet moves.</param>
public readonly record struct Stratum(float Depth, float CellSize, Vector2 Drift = default)
{
    /// <summary>Only a camera that looks at the horizon would see more.</summary>
    public const int MostInView = 400;

    /// <summary>Lists the things that are in the picture, or within a margin of it.</summary>
    public Span<(Vector3 Place, Luck Luck)> InView(View view, float margin, Span<(Vector3, Luck)> found)
    {
        var shift = Drift * (float)Clock.Time;
        var (low, high) = AreaSeenIn(view);
        var first = (low - shift - new Vector2(margin)) / CellSize;
        var last = (high - shift + new Vector2(margin)) / CellSize;

        int count = 0;
        if (!((last.X - first.X) * (last.Y - first.Y) < 4 * found.Length))
            return [];
        for (int row = (int)MathF.Floor(first.Y); row <= last.Y; row++)
        for (int column = (int)MathF.Floor(first.X); column <= last.X && count < found.Length; column++)
        {
            var luck = new Luck(column, row, (int)Depth);
            var point = new Vector2(column + luck[-1], row + luck[-2]) * CellSize + shift;
            var place = new Vector3(point.X, -Depth, point.Y);
            if (view.Sees(place, margin))
                found[count++] = (place, luck);
        }
        return found[..count];
    }

    /// <summary>
    /// 1 at the usual distance, 0 from where the whole system is seen and small things would be noise.
    /// </summary>
    public static float Presence(View view) => 1 - Ease.Share(view.Eye.Y, 38, 30);

    private (Vector2 Low, Vector2 High) AreaSeenIn(View view)
    {
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        for (int corner = 0; corner < 4; corner++)
        {
            var ray = view.RayThrough(new Vector2(corner % 2 * view.Width, corner / 2 * view.Height));
            var met = ray.Meet(new Plane(Vector3.UnitY, Depth)) ?? ray.Origin;
            (low, high) = (Vector2.Min(low, new(met.X, met.Z)), Vector2.Max(high, new(met.X, met.Z)));
        }
        return (low, high);
    }
}
