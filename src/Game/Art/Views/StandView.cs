using Vexils.Game.Art.Models;
using Vexils.Game.Art.Stages;

namespace Vexils.Game.Art.Views;

/// <summary>A living model on its stand, which turns slowly by itself and can be turned by dragging.</summary>
public sealed class StandView : CameraView
{
    public StandView() => (IsSolid, Spin) = (true, .25f);

    public ModelStand? Stand { get; private set; }

    /// <summary>A new model takes over the turn of the one before.</summary>
    /// <param name="radius">How much is seen from the middle to the top, in the model's units.</param>
    public void Show(ModelLook look, float radius = 1.2f, float lean = .47f)
    {
        Stand = new ModelStand(look, radius, lean);
        Stand.Camera.OwnResolution = MathF.Max(Camera.Resolution, 1.5f);
        if (Turned is not null)
            look.Transform.LocalRotation = Turned.LocalRotation;
        (Camera, Turned) = (Stand.Camera, look.Transform);
    }

    protected override void Draw(Canvas canvas)
    {
        Stand?.Film.Opacity = canvas.Opacity;
        base.Draw(canvas);
    }
}
