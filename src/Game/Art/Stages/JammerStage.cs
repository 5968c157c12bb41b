/*
 * Shows a jammer's mast on a floor before a sun, with a glow and five waves at its core. The
 * constructor builds the lasting scenery once; Show replaces the mast and switches glow and waves
 * for the present state. Pulse, a component on the table, moves the waves by the clock in every
 * update, whether or not they are shown.
 */
using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Things;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Stages;

/// <summary>The jammer of a star before its sun. While a program runs, rings of thread leave its core.</summary>
public sealed class JammerStage : TableStage
{
    private const int WaveCount = 5;
    private const float MastSize = .9f, WaveSeconds = 7, FirstWave = 180, LastWave = 500;

    /// <summary>The core's place above the middle of the mast, in units of the screen.</summary>
    private const float CoreHeight = 129;

    private readonly LineRenderer[] waves = new LineRenderer[WaveCount];
    private readonly GlowLook glow;
    private ModelLook? mast;

    public JammerStage(Nebula sky, StarKind sun) : base("Jammer", new Vector2(93, 60))
    {
        (Film.Bloom, Film.BloomFrom, Film.Vignette) = (.36f, 1.05f, .55f);
        (Daylight.SunPosition, Daylight.Sun) = (new Vector3(9, 8, 2), new Vector3(1.5f, 1.2f, .9f));
        (Daylight.Sky, Daylight.Ground) = (new Vector3(.18f, .23f, .32f), new Vector3(.10f, .08f, .10f));
        Daylight.Rim = new Vector3(.55f, .42f, .32f);
        Spawn(new NebulaLook(sky));
        Table.Spawn(new SunLook(sun, .37f), Beside(269, -244));
        AddFloor(radius: 320, drop: 262, Rgb(0x24303E));
        glow = Table.Spawn(
            new GlowLook(Palette.Cubits.Mix(Black, .62f), 1) { Order = DrawOrder.Orbits }, Beside(0, -CoreHeight));
        // The rings are made one world unit in radius, so that Pulse can set their radius through
        // the scale alone.
        for (int i = 0; i < WaveCount; i++)
            waves[i] = AddRing(Beside(0, -CoreHeight), PixelsPerUnit, .42f, Palette.Cubits, halfWidth: 1.5f);
        Table.AddComponent(new Pulse(this));
        // Comes last because it switches the glow and the waves, which must exist by then; it also
        // builds the first mast.
        Show(isRepaired: false, isRunning: false);
    }

    /// <summary>
    /// Repair decides the colour of the light, while running decides spin, glow and waves.
    /// </summary>
    public void Show(bool isRepaired, bool isRunning)
    {
        mast?.Object.Destroy();
        var light = isRepaired ? Palette.Cubits : Rgb(0x3C444C);
        // Built without its inner rings, which are added below as models of their own so that they
        // can spin. They hang from the mast and share its size and turn.
        mast = Table.Spawn(new ModelLook(JammerMast.Build(light, isRunning, hasInnerRings: false)));
        mast.Transform.LocalScale = new Vector3(MastSize);
        mast.Transform.LocalRotation = Pose(turn: .35f, lean: .3f);
        AddRing(mast, isWide: true, Quaternion.CreateFromYawPitchRoll(.35f, .49f, 0),
            isRunning ? new(0, .5f, 0) : default);
        AddRing(mast, isWide: false, Quaternion.CreateFromYawPitchRoll(1.1f, -.66f, 0),
            isRunning ? new(.8f, 0, 0) : default);
        glow.IsEnabled = isRunning;
        foreach (var wave in waves)
            wave.IsEnabled = isRunning;
    }

    private static void AddRing(ModelLook mast, bool isWide, Quaternion pose, Vector3 spin) =>
        mast.Object.Spawn(new ModelLook(JammerMast.InnerRing(isWide)) { Spin = spin }, JammerMast.Core)
            .Transform.LocalRotation = pose;

    /// <summary>Rings run outwards, larger and paler.</summary>
    private sealed class Pulse(JammerStage stage) : Component
    {
        protected override void Update()
        {
            foreach (var (i, wave) in stage.waves.Index())
            {
                // Waves are a fifth of the way apart: one takes 7 seconds from 180 to 500 units,
                // and a new one leaves every 1.4 seconds.
                float way = (float)((Clock.Time / WaveSeconds + i / (float)WaveCount) % 1);
                wave.Transform.LocalScale = new Vector3(float.Lerp(FirstWave, LastWave, way) / PixelsPerUnit);
                // Fades in over the first sixth, peaks at about .83 and is back to 0 at the end,
                // so the jump from the largest size to the smallest isn't seen.
                wave.Colours[0] = Palette.Cubits.AsLight(1, MathF.Min(way * 6, 1) * (1 - way));
            }
        }
    }
}
