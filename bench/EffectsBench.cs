using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Effects.Shots;
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Stages;
using Vexils.Game.Start;
using static Vexils.Bench.Frames;

namespace Vexils.Bench;

/// <summary>
/// The longest frame of each effect, the first time and the second, and what the decor costs. With "cold" there is no
/// rehearsal. Needs a display; MESA_SHADER_CACHE_DISABLE=true shows a machine's very first start.
/// </summary>
public static class EffectsBench
{
    public static void Run(string[] args)
    {
        GameWindow.Open("Bench", Screen.DesignWidth, Screen.DesignHeight, isHidden: true);
        Launch.Begin(Path.Combine("artifacts", "cache"));
        Settle();
        if (args is not ["cold"])
            Rehearse();
        Frame.Clear();
        MeasureDecor();

        // In a small window, filling the picture hides nothing of what the first time costs.
        GameWindow.Resize(320, 180);
        var stage = new SpaceStage(Nebula.OfSystem(0));
        var ship = stage.Spawn(new HullLook(Shipyard.Ship(Owner.People, HullRole.Vexil)));
        var target = stage.Spawn(new GlowLook(Colour.Black, 0), new Vector3(6, 0, 0)).Object;
        Settle();
        var blast = new Blast(Blast.UsualFire, ShardShape.Wing, Colour.White);
        (string Name, Func<Component> Make)[] effects =
        [
            ("laser", () => new Shot(ShotStyles.Of(ItemType.LaserManufactured)!, ship.Object, target)),
            ("shield", () => new ShieldFlash(Vector3.One)),
            ("explosion", () => new Explosion(blast)),
            ("warp", () => new WarpJump(ship, isArriving: true)),
            ("black hole", () => new BlackHoleLook(HemKind.Open, 1)),
            ("sun", () => new SunLook(StarKind.All[0], 1)),
        ];
        foreach (var (name, make) in effects)
            Console.WriteLine($"{name}: first {Longest(stage, make()):0} ms, then {Longest(stage, make()):0} ms");

        GameWindow.Close();
    }

    /// <summary>Frames with and without take turns, so that a busy machine slows both alike.</summary>
    private static void MeasureDecor()
    {
        var stage = new SpaceStage(Nebula.OfSystem(0));
        Renderer[] decor = [stage.GetBelow<StarDust>()!, stage.GetBelow<FrustumObjManager>()!];
        Settle();
        double Time(bool isShown)
        {
            Array.ForEach(decor, part => part.IsEnabled = isShown);
            return Milliseconds(Draw);
        }

        var pairs = Enumerable.Range(0, 40).Select(_ => (With: Time(true), Without: Time(false))).ToArray();
        Console.WriteLine($"fastest frame with dust and decor {pairs.Min(pair => pair.With):0.0} ms, "
            + $"without {pairs.Min(pair => pair.Without):0.0} ms");
        Frame.Clear();
    }

    private static void Rehearse()
    {
        var rehearsal = Routines.Start(Rehearsal.Run());
        List<double> times = [];
        while (rehearsal.IsRunning)
            times.Add(Milliseconds(Draw));
        Console.WriteLine($"rehearsal: {times.Count} frames, {times.Sum():0} ms, the longest {times.Max():0} ms");
    }

    private static double Longest(Stage stage, Component effect)
    {
        var holder = stage.Spawn(effect).Object;
        double longest = Enumerable.Range(0, 12).Max(_ => Milliseconds(Draw));
        holder.Destroy();
        return longest;
    }
}
