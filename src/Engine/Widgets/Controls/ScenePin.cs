namespace Vexils.Engine.Widgets.Controls;

/// <summary>
/// A square on the interface around an object of a scene, for labels and marks to hang on. It is hidden while the
/// object is, and goes with it. Its parent has to fill the window.
/// </summary>
public class ScenePin : Widget
{
    private readonly Camera camera;
    private readonly SceneObject target;
    private bool isSeen;

    public ScenePin(Camera camera, SceneObject target) =>
        (this.camera, this.target, Floats, Pivot) = (camera, target, true, Anchor.Centre);

    /// <summary>Half the side of the square, in units of the scene; at 0 it is a point.</summary>
    public float Radius { get; set; }

    protected override void Update()
    {
        if (target.IsDestroyed || camera.IsDestroyed)
        {
            Destroy();
            return;
        }
        var (view, place) = (camera.View, target.Transform.Position);
        isSeen = target.IsActiveInHierarchy && camera.IsRunning && view.DepthOf(place) > 0;
        IgnoresInput = !isSeen;
        Position = camera.ToUnits(place);
        Width = Height = 2 * Radius * view.PixelsPerUnit(place);
    }

    protected override void DrawWhole(Canvas canvas)
    {
        if (isSeen)
            base.DrawWhole(canvas);
    }
}
