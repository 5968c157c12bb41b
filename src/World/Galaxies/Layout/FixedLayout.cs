namespace Vexils.World.Galaxies.Layout;

/// <summary>The galaxy for development: the same stars in the same places every time.</summary>
internal static class FixedLayout
{
    private const int Columns = 5;

    /// <summary>Each constellation with its stars, all counted from 1, row by row from the top left.</summary>
    private static readonly (int Constellation, int[] Stars)[] Groups =
    [
        (3, [3, 21, 39]), (11, [29, 65, 47, 11]), (2, [2, 38, 56, 20]), (20, [71]), (13, [49, 31, 13, 67]),
        (10, [28, 46, 10, 72]), (5, [23, 41, 5]), (1, [1, 37, 54, 64, 19]), (19, [69, 68, 52, 51, 57]), (18, [18, 36]),
        (15, [15, 33, 66]), (8, [26, 62, 44, 8]), (14, [14, 50, 32]), (16, [16, 70, 73, 34]), (17, [35, 17, 53]),
        (4, [58, 40, 22, 4]), (9, [27, 9, 45, 63, 55]), (6, [42, 6, 24, 60]), (12, [12, 30, 59, 48]),
        (7, [61, 7, 25, 43]),
    ];

    private static readonly Dictionary<int, Vector2> Pinned = new()
    {
        [3] = new(-5.7f, 6.6f),
        [21] = new(-6, 4),
        [39] = new(-6.9f, 5.5f),
        [29] = new(-2.7f, 5.4f),
        [65] = new(-3.4f, 4.4f),
        [43] = new(4.8f, -6.6f),
    };

    /// <summary>A star that is not pinned stands on a small circle around the middle of its group.</summary>
    public static IEnumerable<(int Star, int Constellation, Vector2 Position)> Rows()
    {
        foreach ((int place, (int constellation, int[] stars)) in Groups.Index())
        {
            var middle = new Vector2(place % Columns * 2.8f - 5.6f, 5.4f - place / Columns * 3.6f);
            foreach ((int i, int star) in stars.Index())
            {
                float angle = GameUtils.PI2 * i / stars.Length;
                Vector2 onCircle = middle + new Vector2(Maths.Sin(angle), Maths.Cos(angle));
                yield return (star, constellation, Pinned.GetValueOrDefault(star, onCircle));
            }
        }
    }
}
