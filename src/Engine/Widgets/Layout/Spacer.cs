namespace Vexils.Engine.Widgets.Layout;

/// <summary>Takes the room that a row or column has left, and so pushes what follows to the far end.</summary>
public sealed class Spacer : Widget
{
    public Spacer() => (Width, Height) = (Length.Fill, Length.Fill);
}
