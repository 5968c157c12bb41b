namespace Vexils.Game.Ui.Guidance;

/// <summary>The outline that a seam follows, and that the veil leaves free.</summary>
public readonly record struct Hole(Rect Box, float Corner)
{
    /// <summary>How far a seam keeps from the thing that it goes round.</summary>
    public const float Room = 5;

    public bool IsRound => Corner >= MathF.Min(Box.Width, Box.Height) / 2;

    public static Hole Round(Vector2 centre, float radius) => new(Rect.Around(centre, new Vector2(2 * radius)), radius);

    public static Hole Around(Rect thing) => new(thing.Grown(Room), 6);
}
