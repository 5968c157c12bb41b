/*
 * Turns a machine's owner and size into a finished HullPlan. Plan picks a Growth for the size,
 * hands it to the matching builder in Machines, and then adds the extras of the smallest and the
 * largest kinds. ScaleOf is separate: it sets how large the hull flies, while Growth sets its
 * number of parts and its stretch.
 */
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Hulls;

/// <summary>The sizes of machines, from small to large. Each has a place in their war.</summary>
public enum KlingSize { Gift, Spark, Runner, Backbone, Captain, GreatOne, Choirmaster, Steward }

/// <summary>What a steward sends out: the same rule of growth, stopped at different moments.</summary>
public static class KlingHulls
{
    /// <summary>How long each flies beside the others. Hulls weigh far more than they measure.</summary>
    public static float ScaleOf(KlingSize size) => size switch
    {
        KlingSize.Gift => .72f,
        KlingSize.Spark => .88f,
        KlingSize.Runner => 1.04f,
        KlingSize.Backbone => 1.2f,
        KlingSize.Captain => 1.4f,
        KlingSize.GreatOne => 1.65f,
        KlingSize.Choirmaster => 1.85f,
        _ => 2.65f,
    };

    public static HullPlan Plan(Owner machine, KlingSize size)
    {
        // Stewards must leave before the switches below, whose last arms would otherwise build
        // them as an ordinary large machine.
        if (size == KlingSize.Steward)
            return Stewards.Plan(machine);
        // Any owner other than the two named gets the Ruvaru hull. GreatOne and Choirmaster share
        // the last Growth of each list, and differ by the pipes and by ScaleOf.
        var hull = machine switch
        {
            Owner.Ravuvu => Machines.Ravuvu(size switch
            {
                KlingSize.Gift => new Growth(7, .7f, 3),
                KlingSize.Spark => new Growth(14, .9f, 9),
                KlingSize.Runner => new Growth(20, 1.3f, 7),
                KlingSize.Backbone => new Growth(46),
                KlingSize.Captain => new Growth(64, 1.15f, 12),
                _ => new Growth(90, 1.1f, 14),
            }),
            Owner.Zodire => Machines.Zodire(size switch
            {
                KlingSize.Gift => new Growth(8, .45f),
                KlingSize.Spark => new Growth(3, .75f),
                KlingSize.Runner => new Growth(3, 1.3f),
                KlingSize.Backbone => new Growth(5),
                KlingSize.Captain => new Growth(6, 1.1f),
                _ => new Growth(9, 1.05f),
            }),
            _ => Machines.Ruvaru(size switch
            {
                KlingSize.Gift => new Growth(2, .65f),
                KlingSize.Spark => new Growth(2, .95f),
                KlingSize.Runner => new Growth(2, 1.35f),
                KlingSize.Backbone => new Growth(3),
                KlingSize.Captain => new Growth(4, 1.1f),
                _ => new Growth(5, 1.1f),
            }),
        };
        if (size == KlingSize.Gift)
            hull.Add(Lamp, Egg(At(0, .12, 0), Size(.2, .17, .2)));
        if (size == KlingSize.Choirmaster)
            AddPipes(hull);
        return hull;
    }

    /// <summary>An organ on its back: every machine nearby flies to its tune.</summary>
    private static void AddPipes(HullPlan hull)
    {
        // Pipes get shorter from the middle outwards: X runs from .055 to .395 and height from .62
        // to .32. The tallest lamp ends at .62 + .02 + .03 = .67, just under the .68 where the
        // plan's Bounds cut a hull off.
        for (int i = 0; i < 5; i++)
        {
            double x = .055 + .085 * i, height = .62 - .075 * i;
            // A mirrored hull makes the other side by itself, so one side is enough. Zodire and
            // Ruvaru hulls are not mirrored and need both signs; either way ten pipes stand on the
            // back.
            foreach (var side in hull.IsMirrored ? (double[])[1] : [1, -1])
            {
                hull.Add(Trim, Rod(At(x * side, .1, -.24 + .03 * i), At(x * side, height, -.34 + .03 * i), .034));
                hull.Add(Lamp, Egg(At(x * side, height + .02, -.34 + .03 * i), Size(.03)));
            }
        }
    }
}
