using Vexils.Game.Art.Models;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Sky;

namespace Vexils.Game.Art.Stages;

/// <summary>A planet that belongs to nobody, with up to three probes, each on a stitched ring.</summary>
public sealed class ProbeStage : TableStage
{
    public const int OrbitCount = 3;

    private const float PlanetRadius = 288, Flatness = .32f, Slant = .2f, ProbeSize = .28f;
    private const int Pieces = 90;

    /// <summary>Radii in those of the planet; angles run clockwise from the right; where the probe looks.</summary>
    private static readonly (float Radius, float Angle, float Turn)[] orbits =
        [(1.22f, .30f, .5f), (1.42f, 2.45f, .9f), (1.61f, 1.35f, -.6f)];

    private readonly LineRenderer[] far = new LineRenderer[OrbitCount], near = new LineRenderer[OrbitCount];
    private readonly ModelLook?[] probes = new ModelLook?[OrbitCount];

    public ProbeStage(PlanetDesign planet, Nebula sky, SceneObject? parent = null)
        : base("Probes", new Vector2(-14, 0), parent)
    {
        (Film.Bloom, Film.BloomFrom, Film.Vignette) = (.34f, 1.05f, .55f);
        (Daylight.SunPosition, Daylight.Sun) = (new Vector3(-12, 8, 8), new Vector3(1.4f, 1.22f, 1));
        (Daylight.Sky, Daylight.Ground) = (new Vector3(.18f, .23f, .32f), new Vector3(.09f, .08f, .10f));
        Daylight.Rim = new Vector3(.34f, .40f, .50f);
        Spawn(new NebulaLook(sky));
        Table.Spawn(new PlanetLook(planet, PlanetRadius / PixelsPerUnit) { Spin = .01f, Light = OrbitStage.Light });
        for (int i = 0; i < OrbitCount; i++)
        {
            far[i] = AddHalf(i, MathF.PI, DrawOrder.Orbits);
            near[i] = AddHalf(i, 0, DrawOrder.Trails);
            Show(i, null, Colour.Clear);
        }
    }

    /// <param name="probe">None, if the orbit is free.</param>
    /// <param name="state">The colour of its ring. A clear one hides it.</param>
    public void Show(int orbit, Model? probe, Colour state)
    {
        (far[orbit].Colours[0], near[orbit].Colours[0]) = (state.AsLight(1, .28f), state.AsLight(1, .9f));
        far[orbit].IsEnabled = near[orbit].IsEnabled = state.A > 0;
        if (probes[orbit]?.Model == probe)
            return;
        probes[orbit]?.Object.Destroy();
        probes[orbit] = probe is null ? null
            : Table.Spawn(new ModelLook(probe) { HasDeepLamps = true }, PlaceOn(orbit, orbits[orbit].Angle, near: 4));
        probes[orbit]?.Transform.LocalScale = new Vector3(ProbeSize);
        probes[orbit]?.Transform.LocalRotation = Pose(orbits[orbit].Turn, lean: .42f);
    }

    /// <summary>Where a name can stand below a probe or on a free orbit, in units of the screen.</summary>
    public Vector2 LabelPlace(int orbit) => Screen.Size / 2 + Middle + new Vector2(0, probes[orbit] is null ? 28 : 84)
        + new Vector2(1, -1) * PixelsPerUnit * PlaceOn(orbit, orbits[orbit].Angle).AsVector2();

    private LineRenderer AddHalf(int orbit, float from, int order)
    {
        var half = Table.Spawn(new LineRenderer
        {
            Order = order, HalfWidth = 1.3f, Dash = new Dash(16, .68f), Colours = [Colour.Clear],
        });
        for (int i = 0; i <= Pieces; i++)
            half.Points.Add(PlaceOn(orbit, from + i * MathF.PI / Pieces));
        return half;
    }

    private static Vector3 PlaceOn(int orbit, float angle, float near = 0)
    {
        var (sin, cos) = MathF.SinCos(angle);
        var flat = new Vector2(cos, -sin * Flatness) * orbits[orbit].Radius * PlanetRadius / PixelsPerUnit;
        return new Vector3(Vector2.Transform(flat, Matrix3x2.CreateRotation(Slant)), near);
    }
}
