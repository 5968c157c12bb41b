namespace Vexils.Engine.Widgets;

/// <summary>A scene object with a rectangle on the interface. By itself it shows nothing but its children.</summary>
public partial class Widget : SceneObject
{
    private Widget[]? shown;

    /// <summary>Adds children in an initialiser. Later ones are drawn over earlier ones.</summary>
    public IEnumerable<Widget> Items
    {
        set => Add(value);
    }

    /// <summary>Fades the widget with its children.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Children are neither seen nor hit outside of the bounds.</summary>
    public bool Clips { get; set; }

    public Widget? ParentWidget => Parent as Widget;
    public WidgetRoot? Root => this as WidgetRoot ?? ParentWidget?.Root;

    /// <summary>A snapshot of the children that are switched on.</summary>
    protected ReadOnlySpan<Widget> Shown => shown ??= [.. Children.OfType<Widget>().Where(child => child.IsActive)];

    public void Add(params IEnumerable<Widget> children)
    {
        foreach (var child in children)
            AddChild(child);
    }

    /// <summary>Destroys the children and takes others.</summary>
    public void Replace(params IEnumerable<Widget> children)
    {
        DestroyChildren();
        Add(children);
    }

    /// <summary>Every frame while it is shown, before the layout.</summary>
    protected virtual void Update() { }

    /// <summary>Draws what lies under the children.</summary>
    protected virtual void Draw(Canvas canvas) { }

    protected virtual void DrawOver(Canvas canvas) { }

    /// <summary>Draws the widget and its children; override it to cut or replace them as a whole.</summary>
    protected virtual void DrawWhole(Canvas canvas)
    {
        Draw(canvas);
        if (Clips)
        {
            using var _ = canvas.Clip(Bounds);
            foreach (var child in Shown)
                child.Render(canvas);
        }
        else
        {
            foreach (var child in Shown)
                child.Render(canvas);
        }
        DrawOver(canvas);
    }

    protected override void OnChildrenChanged() => shown = null;

    internal void UpdateTree()
    {
        try
        {
            Update();
        }
        catch (Exception error)
        {
            Problems.Report($"{GetType().Name} '{this}' failed to update.", error);
        }
        foreach (var child in Shown)
            if (child.IsActiveInHierarchy)
                child.UpdateTree();
    }

    internal void Render(Canvas canvas)
    {
        // Shadows and marks reach a little beyond the bounds; children of a bare point may be anywhere.
        const float overhang = 64;
        if (Opacity <= 0 || !Bounds.IsEmpty && !Bounds.Grown(overhang).Overlaps(canvas.Visible))
            return;
        float outer = canvas.Opacity;
        canvas.Opacity *= MathF.Min(Opacity, 1);
        try
        {
            DrawWhole(canvas);
        }
        catch (Exception error)
        {
            Problems.Report($"{GetType().Name} '{this}' failed to draw.", error);
        }

        canvas.Opacity = outer;
    }
}
