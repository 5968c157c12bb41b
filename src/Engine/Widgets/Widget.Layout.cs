namespace Vexils.Engine.Widgets;

// The whole tree is laid out in every frame: sizes from the leaves up, then places from the root down.
public partial class Widget
{
    private Vector2 measured;

    public Length Width { get; set; }
    public Length Height { get; set; }
    public float MinWidth { get; set; }
    public float MinHeight { get; set; }
    public float MaxWidth { get; set; } = float.PositiveInfinity;
    public float MaxHeight { get; set; } = float.PositiveInfinity;

    /// <summary>Where it stands in the room that its parent gives it.</summary>
    public Anchor Anchor { get; set; }

    /// <summary>Which of its own points stands there; unless set, the same as the anchor.</summary>
    public Anchor? Pivot { get; set; }

    /// <summary>Moves it to the right from where it would stand; its neighbours don't notice.</summary>
    public float X { get; set; }

    public float Y { get; set; }

    public Vector2 Position
    {
        get => new(X, Y);
        set => (X, Y) = (value.X, value.Y);
    }

    public Edges Margin { get; set; }
    public Edges Padding { get; set; }

    /// <summary>It takes no room in its parent, and is anchored in the parent's whole bounds.</summary>
    public bool Floats
    {
        get => field || AnchorTo is not null;
        set;
    }

    /// <summary>It floats, anchored in the bounds of another widget, and follows that one.</summary>
    public Widget? AnchorTo { get; set; }

    /// <summary>It is pushed back where it would stick out of the window.</summary>
    public bool StaysOnScreen { get; set; }

    /// <summary>On the screen, in units, as of the last layout.</summary>
    public Rect Bounds { get; private set; }

    /// <summary>The room that it asked for at the last measuring, with its margin.</summary>
    public Vector2 Wanted => measured + Margin.Size;

    public Vector2 Measure(Vector2 room)
    {
        room = Limited(new Vector2(Width.Units ?? room.X - Margin.Size.X, Height.Units ?? room.Y - Margin.Size.Y));
        var content = MeasureContent(Vector2.Max(room - Padding.Size, Vector2.Zero)) + Padding.Size;
        measured = Limited(new Vector2(Width.Units ?? content.X, Height.Units ?? content.Y));
        return Wanted;
    }

    public void Arrange(Rect cell)
    {
        cell = cell.Inside(Margin);
        var size = Limited(new Vector2(Width.Fills ? cell.Width : measured.X, Height.Fills ? cell.Height : measured.Y));
        var corner = cell.At(Anchor) - size * (Pivot ?? Anchor).Share + Position;
        if (StaysOnScreen)
            corner = Vector2.Max(Vector2.Min(corner, Screen.Size - size), Vector2.Zero);
        Bounds = new Rect(corner, size);
        ArrangeContent(Bounds.Inside(Padding));

        foreach (var child in Shown)
        {
            if (!child.Floats)
                continue;
            var around = (child.AnchorTo ?? this).Bounds;
            child.Measure(new Vector2(child.Width.Fills ? around.Width : Screen.Width,
                child.Height.Fills ? around.Height : Screen.Height));
            child.Arrange(around);
        }
    }

    /// <summary>Measures each child that doesn't float, once. Here they lie over each other.</summary>
    protected virtual Vector2 MeasureContent(Vector2 room)
    {
        var size = Vector2.Zero;
        foreach (var child in Shown)
            if (!child.Floats)
                size = Vector2.Max(size, child.Measure(room));
        return size;
    }

    protected virtual void ArrangeContent(Rect inner)
    {
        foreach (var child in Shown)
            if (!child.Floats)
                child.Arrange(inner);
    }

    private Vector2 Limited(Vector2 size) =>
        new(Math.Max(Math.Min(size.X, MaxWidth), MinWidth), Math.Max(Math.Min(size.Y, MaxHeight), MinHeight));
}
