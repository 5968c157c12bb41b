using Vexils.Game.Art.Finish;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Sky;

namespace Vexils.Game.Art.Stages;

/// <summary>A planet from close by, at the left of the picture, where a hall would have its speaker.</summary>
public sealed class OrbitStage : Stage
{
    /// <summary>From the upper left, a little in front.</summary>
    public static readonly PlanetLight Light =
        new(ToSun: new(-.75f, .45f, .6f), Sun: new(1.5f, 1.32f, 1.1f), Ambient: new(.02f, .03f, .05f));

    public OrbitStage(PlanetDesign design, Nebula sky, SceneObject? parent = null) : base("Orbit", parent)
    {
        (Film.Bloom, Film.Vignette, Film.Exposure) = (.36f, .7f, .9f);
        Camera.FieldOfView = 17.5f;
        Aim(new Vector3(0, 2, 14), Vector3.Zero);
        Spawn(new NebulaLook(sky));
        Spawn(new PlanetLook(design, 1.45f) { Spin = .02f, Light = Light }, new Vector3(-1.7f, 0, 0));
    }
}
