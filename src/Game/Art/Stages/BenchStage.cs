using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Speakers;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Stages;

/// <summary>
/// A workshop: what is being worked on lies on the bench, what shall go into it hangs above, and specialists stand
/// behind the counter.
/// </summary>
public sealed class BenchStage : TableStage
{
    private const float ColumnWidth = 250, CounterHeight = 290, Lean = .34f;
    private const float SecondsToLeave = .45f;

    private readonly List<(SpeakerLook Bust, GlowLook Glow, Owner Race)> specialists = [];
    private readonly GlowLook moduleGlow;
    private readonly LineRenderer thread;
    private ModelLook? thing, module;

    public BenchStage() : base("Bench", new Vector2(52, 176))
    {
        Film.Exposure = 1.04f;
        (Daylight.SunPosition, Daylight.Sun) = (new Vector3(-6, 7, 8), new Vector3(1.25f, 1.12f, .95f));
        (Daylight.Sky, Daylight.Ground) = (new Vector3(.20f, .26f, .30f), new Vector3(.10f, .09f, .07f));
        Daylight.Rim = new Vector3(.35f, .42f, .40f);
        Spawn(new NebulaLook(Nebula.Quiet(seed: 8, density: .6f)));
        AddFloor(radius: 330, drop: 86, Rgb(0x38465A));
        moduleGlow = Table.Spawn(new GlowLook(Rgb(0x5A4420), .57f) { Order = DrawOrder.Dust }, Beside(-24, -226));
        thread = Table.Spawn(new LineRenderer
        {
            Order = DrawOrder.Paths, HalfWidth = 1.1f, Dash = new Dash(12, .6f),
                Colours = [Palette.Gold.AsLight(1, .9f)],
            Points = { Beside(-24, -180), Beside(-24, -70) },
        });
        Hang(null);
    }

    /// <summary>Who stands in the light.</summary>
    public int Chosen
    {
        get;
        set
        {
            field = value;
            LightChosen();
        }
    }

    /// <summary>How far the thing on the bench is turned, in radians; 0 shows its face.</summary>
    public float Turn
    {
        get;
        set
        {
            field = value;
            TurnThing();
        }
    } = 1.02f;

    /// <summary>Puts something on the bench, or clears it.</summary>
    /// <param name="size">Of the thing's unit, which is half its length or less.</param>
    public void Lay(Model? model, float size = .8f)
    {
        Replace(ref thing, model, Vector3.Zero, size);
        TurnThing();
    }

    /// <summary>Hangs a micro-module over the thing that shall take it, or takes it away.</summary>
    public void Hang(Model? model)
    {
        Replace(ref module, model, Beside(-24, -226), .36f);
        module?.Transform.LocalRotation = Pose(.2f, .6f);
        moduleGlow.IsEnabled = thread.IsEnabled = model is not null;
    }

    /// <summary>The module sinks into the thing.</summary>
    public void Join() => Leave(ref module, Vector3.Zero, rolls: false);

    /// <summary>The thing rolls to whoever stands behind the counter.</summary>
    public void HandOver() => Leave(ref thing, Beside(0, -CounterHeight), rolls: true);

    /// <summary>From left to right. The counter's plates, 250 units wide each, hide where they end.</summary>
    public void Staff(params ReadOnlySpan<Owner> races)
    {
        foreach (var (bust, glow, _) in specialists)
        {
            bust.Object.Destroy();
            glow.Object.Destroy();
        }
        specialists.Clear();
        for (int i = 0; i < races.Length; i++)
        {
            float x = (i - (races.Length - 1) / 2f) * ColumnWidth;
            var bust = Table.Spawn(new SpeakerLook(SpeakerModels.Councillor(races[i]), Palette.Of(races[i]))
            {
                FixedGrade = Grade.Near, Ripens = true,
            }, Beside(x, -CounterHeight));
            bust.Transform.LocalScale = new Vector3(SizeOf(races[i]));
            bust.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -x / ColumnWidth * .5f);
            var glow = Table.Spawn(new GlowLook(Black, .87f) { Order = DrawOrder.Dust },
                Beside(x, -CounterHeight - 126));
            specialists.Add((bust, glow, races[i]));
        }
        LightChosen();
    }

    private void LightChosen()
    {
        foreach (var (i, (bust, glow, race)) in specialists.Index())
        {
            bust.Brightness = i == Chosen ? 1.1f : .42f;
            glow.Colour = Palette.Of(race).Mix(Black, i == Chosen ? .62f : .86f);
        }
    }

    private void TurnThing() => thing?.Transform.LocalRotation = Pose(Turn, Lean);

    /// <summary>From now on it goes its own way, and its place is free.</summary>
    private static void Leave(ref ModelLook? look, Vector3 to, bool rolls)
    {
        if (look is not { } leaving)
            return;
        look = null;
        var (place, pose, size) = (leaving.Transform.LocalPosition, leaving.Transform.LocalRotation,
            leaving.Transform.LocalScale);
        leaving.Object.Animate("leaving", 0, 1, SecondsToLeave, share =>
        {
            leaving.Transform.LocalPosition = Vector3.Lerp(place, to, share);
            leaving.Transform.LocalScale = size * (1 - .8f * share);
            if (rolls)
                leaving.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -6 * share) * pose;
        }).Finished = leaving.Object.Destroy;
    }

    private void Replace(ref ModelLook? look, Model? model, Vector3 place, float size)
    {
        look?.Object.Destroy();
        look = model is null ? null : Table.Spawn(new ModelLook(model) { HasDeepLamps = true }, place);
        look?.Transform.LocalScale = new Vector3(size);
    }

    private static float SizeOf(Owner race) => race switch
    {
        Owner.Dirud => .36f,
        Owner.Duvivu => .4f,
        Owner.People => .47f,
        Owner.Zur => .44f,
        _ => .42f,
    };
}
