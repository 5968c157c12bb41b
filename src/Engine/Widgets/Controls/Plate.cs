namespace Vexils.Engine.Widgets.Controls;

/// <summary>A painted rectangle, alone or under its children.</summary>
public class Plate(Paint paint) : Widget
{
    public Paint Paint { get; set; } = paint;

    protected override void Draw(Canvas canvas) => canvas.Box(Bounds, Paint);
}
