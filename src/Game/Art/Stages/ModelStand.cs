using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;

namespace Vexils.Game.Art.Stages;

/// <summary>
/// One model alone in a lamp's light, seen from a little above, on a clear ground. It draws only when its camera's
/// <c>Draw</c> is called, as a widget does.
/// </summary>
public sealed class ModelStand : Stage
{
    private const float Distance = 14;

    /// <param name="radius">How much is seen from the middle to the top, in the model's units.</param>
    /// <param name="lean">How far above the model the viewer stands, in radians.</param>
    public ModelStand(ModelLook look, float radius = 1.2f, float lean = .47f) : base("Stand")
    {
        (Camera.DrawsItself, Camera.Background, Camera.Far) = (false, Colour.Clear, 4 * Distance);
        Camera.FieldOfView = float.RadiansToDegrees(2 * MathF.Atan(radius / Distance));
        var middle = look is HullLook { Hull.HasCrossbar: true } ? Vector3.UnitY * .3f : Vector3.Zero;
        Aim(middle + new Vector3(0, MathF.Sin(lean), MathF.Cos(lean)) * Distance, middle);
        (Daylight.SunPosition, Daylight.Sun) = (new Vector3(-6, 9.5f, 4.5f), new Vector3(1.25f, 1.12f, .95f));
        (Daylight.Sky, Daylight.Ground) = (new Vector3(.20f, .26f, .30f), new Vector3(.10f, .09f, .07f));
        Daylight.Rim = new Vector3(.35f, .42f, .40f);
        Look = Spawn(look);
        Turn = .6f;
    }

    public ModelLook Look { get; }

    /// <summary>Radians about the upright axis: 0 shows its face or its nose.</summary>
    public float Turn
    {
        get;
        set => Look.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(field = value, 0, 0);
    }
}
