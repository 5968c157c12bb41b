namespace Vexils.Engine.Widgets.Controls;

/// <summary>For a drawing that is too small to deserve a class.</summary>
public sealed class Sketch(Action<Canvas, Rect> draw) : Widget
{
    protected override void Draw(Canvas canvas) => draw(canvas, Bounds);
}
