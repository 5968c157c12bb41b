namespace Vexils.Engine.Widgets.Controls;

/// <summary>A scene of its own inside a widget, clipped like any other. Its model can be turned by dragging.</summary>
public class CameraView : Widget
{
    private const float RadiansPerUnit = .01f;

    private bool isDragged;

    /// <summary>The camera's scene moves in here, and goes when it is replaced or the widget goes.</summary>
    public Camera? Camera
    {
        get;
        set
        {
            if (field == value)
                return;
            field.OrNull()?.Scene.Destroy();
            field = value;
            if (value is not null)
                (value.DrawsItself, value.Scene.Parent) = (false, this);
        }
    }

    /// <summary>What turns around its upright axis; the widget has to be solid for the player to do it.</summary>
    public Transform? Turned { get; set; }

    /// <summary>Radians a second, while the player leaves it alone.</summary>
    public float Spin { get; set; }

    protected override void Update()
    {
        if (!isDragged && Spin != 0)
            TurnBy(Spin * Clock.Delta);
    }

    protected override void Draw(Canvas canvas)
    {
        if (!Camera.Exists() || !Bounds.Overlaps(canvas.Visible))
            return;
        using var _ = canvas.Directly();
        Camera.Draw(canvas.Snap(Bounds));
    }

    protected override void OnDisabled() => isDragged = false;

    protected internal override bool TakesDrag(Vector2 way) =>
        isDragged = Turned is not null && MathF.Abs(way.X) > MathF.Abs(way.Y);

    protected internal override void OnDrag(Vector2 point, Vector2 step) => TurnBy(step.X * RadiansPerUnit);

    protected internal override void OnDragEnd() => isDragged = false;

    private void TurnBy(float angle) => Turned?.LocalRotation =
        Quaternion.Normalize(Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle) * Turned.LocalRotation);
}
