namespace Vexils.Engine.Widgets.Layout;

/// <summary>
/// Room on four sides. Written as <c>12</c>, <c>(across, down)</c> or <c>(left, top, right, bottom)</c>.
/// </summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Vector2 Size => new(Left + Right, Top + Bottom);

    public static implicit operator Edges(float all) => new(all, all, all, all);
    public static implicit operator Edges((float X, float Y) room) => new(room.X, room.Y, room.X, room.Y);

    public static implicit operator Edges((float Left, float Top, float Right, float Bottom) room) =>
        new(room.Left, room.Top, room.Right, room.Bottom);
}
