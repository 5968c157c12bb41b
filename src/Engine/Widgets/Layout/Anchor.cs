namespace Vexils.Engine.Widgets.Layout;

/// <summary>A point of a rectangle, as shares of its width and height.</summary>
public readonly record struct Anchor(float X, float Y)
{
    public static readonly Anchor TopLeft = new(0, 0), Top = new(.5f, 0), TopRight = new(1, 0);
    public static readonly Anchor Left = new(0, .5f), Centre = new(.5f, .5f), Right = new(1, .5f);
    public static readonly Anchor BottomLeft = new(0, 1), Bottom = new(.5f, 1), BottomRight = new(1, 1);

    public Vector2 Share => new(X, Y);
}
