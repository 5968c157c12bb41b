namespace Vexils.Game.Art.Flags;

/// <summary>The pieces that flags are sewn from.</summary>
internal static class Patch
{
    private static readonly Canvas canvas = new();

    /// <param name="size">Of the cloth that is being drawn on, in pixels.</param>
    /// <param name="coordinates">The corners: x, y, x, y and so on.</param>
    public static void Sew(Vector2 size, Paint paint, params ReadOnlySpan<int> coordinates)
    {
        var corners = new Vector2[coordinates.Length / 2];
        for (int i = 0; i < corners.Length; i++)
            corners[i] = new Vector2(coordinates[2 * i], coordinates[2 * i + 1]);
        canvas.Begin(size, 1);
        canvas.Polygon(corners, paint);
        canvas.Flush();
    }
}
