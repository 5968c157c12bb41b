using Vexils.Game.Art.Effects;

namespace Vexils.Game.Intro.Shots;

/// <summary>The plan of Ravuvu's next house, thrown in light on a planet where others still live.</summary>
/// <param name="centre">Of the planet, in units of the picture, as is its radius.</param>
/// <param name="place">Where the middle of the plan lies in the picture.</param>
/// <param name="projector">Where its light comes from.</param>
public sealed class GroundPlan(Vector2 centre, float radius, Vector2 place, Vector2 projector, Colour colour)
{
    private const int Columns = 7, Rows = 4;

    /// <summary>The side of a room, in radii of the planet.</summary>
    private const float Room = .058f;

    private readonly Vector3 middle = OnBall((place - centre) / radius);

    /// <param name="sunk">By how many units the projector has come down.</param>
    /// <param name="drawn">How much of the plan is there: it is drawn wall by wall.</param>
    public void Draw(View view, float sunk, float drawn)
    {
        if (drawn == 0)
            return;
        var lamp = IntroShot.On(view, projector + new Vector2(0, sunk));
        using (ThreadLine.Together())
            DrawWalls(view, lamp, drawn);
        for (int room = 0; room < Columns * Rows * drawn; room++)
        {
            var (row, column) = (room % Rows, room / Rows);
            if (new Luck(room, 7)[0] > .45f)
                Flare.Glow(Corner(view, column + .5f, row + .5f), 26 * view.Scale, colour.Mix(Colour.Black, .55f));
        }
    }

    private void DrawWalls(View view, Vector2 lamp, float drawn)
    {
        foreach (var (column, row) in (ReadOnlySpan<(float, float)>)[(0, 0), (1, 0), (1, 1), (0, 1)])
        {
            ThreadLine.Draw([lamp, Corner(view, column * Columns * drawn, row * Rows)], view.Scale,
                [colour.AsLight(1.2f), colour.AsLight(.4f)], isLight: true);
        }

        for (int row = 0; row <= Rows; row++)
            DrawWall(view, new(0, row), new(Columns * drawn, row), row is 0 or Rows);
        for (int column = 0; column <= Columns * drawn; column++)
            DrawWall(view, new(column, 0), new(column, Rows), column is 0 or Columns);
    }

    private void DrawWall(View view, Vector2 from, Vector2 to, bool isOuter)
    {
        const int pieces = 8;
        Span<Vector2> wall = stackalloc Vector2[pieces + 1];
        for (int i = 0; i <= pieces; i++)
        {
            var corner = Vector2.Lerp(from, to, i / (float)pieces);
            wall[i] = Corner(view, corner.X, corner.Y);
        }

        ThreadLine.DrawGlow(wall, (isOuter ? 9 : 5) * view.Scale, [colour.AsLight(isOuter ? .5f : .25f)]);
        ThreadLine.Draw(wall, (isOuter ? 1.7f : 1) * view.Scale,
            colour.Mix(Colour.White, .35f).AsLight(isOuter ? 1.5f : .9f),
            isOuter ? default : new Dash(13 * view.Scale, .62f), isLight: true);
    }

    private Vector2 Corner(View view, float column, float row)
    {
        var aside = Vector3.Normalize(Vector3.UnitX - middle * middle.X);
        var away = Vector3.Cross(middle, aside);
        var corner = Vector3.Normalize(
            middle + aside * ((column - Columns / 2f) * Room) + away * ((row - Rows / 2f) * Room));
        return IntroShot.On(view, centre + new Vector2(corner.X, -corner.Y) * radius);
    }

    private static Vector3 OnBall(Vector2 share) =>
        new(share.X, -share.Y, MathF.Sqrt(MathF.Max(0, 1 - share.LengthSquared())));
}
