using Vexils.Game.Art.Models;
using Vexils.Game.Art.Stages;

namespace Vexils.Game.Art.Views;

/// <summary>A living model in a widget, which turns slowly by itself and can be turned by dragging.</summary>
public sealed class StandView : Widget
{
    private const float RadiansAUnit = .011f;

    public StandView() => IsSolid = true;

    public ModelStand? Stand { get; private set; }

    /// <summary>Radians a game second.</summary>
    public float Spin { get; set; } = .25f;

    /// <param name="radius">How much is seen from the middle to the top, in the model's units.</param>
    public void Show(ModelLook look, float radius = 1.2f, float lean = .47f)
    {
        float? turn = Stand?.Turn;
        Stand?.Destroy();
        Stand = new ModelStand(look, this, radius, lean);
        Stand.Camera.OwnResolution = MathF.Max(Camera.Resolution, 1.5f);
        Stand.Turn = turn ?? Stand.Turn;
    }

    protected override void Update()
    {
        if (!IsPressed) Stand?.Turn += Spin * Clock.Delta;
    }

    protected override bool TakesDrag(Vector2 way) => MathF.Abs(way.X) > MathF.Abs(way.Y);

    protected override void OnDrag(Vector2 point, Vector2 step) => Stand?.Turn += step.X * RadiansAUnit;

    protected override void Draw(Canvas canvas)
    {
        if (Stand == null) return;
        Stand.Film.Opacity = canvas.Opacity;
        using var _ = canvas.Directly();
        Stand.Camera.Draw(Bounds);
    }
}
