using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Hulls;

public enum HullRole { Vexil, Transport, Pirate, Warrior, Liner, Envoy, Flagship }

/// <summary>How one race builds: a body that all its ships share, and what each role adds to it.</summary>
public abstract class HullFamily
{
    protected abstract Livery Livery { get; }

    /// <summary>Where the race paints its charge.</summary>
    protected abstract Emblem Emblem { get; }

    public HullPlan Plan(HullRole role, Colour? accent = null)
    {
        var livery = Livery with { Accent = accent ?? Livery.Accent };
        return role switch
        {
            // Pirates paint over the livery and the charge.
            HullRole.Pirate => Build(new HullPlan(livery.Stolen()), role),
            HullRole.Liner => AddDecks(Build(new HullPlan(livery.Festive()) { Emblem = Emblem }, HullRole.Transport)),
            HullRole.Envoy => Build(new HullPlan(livery.Formal()) { Emblem = Emblem }, HullRole.Vexil),
            HullRole.Flagship => Promote(Build(new HullPlan(livery.Gilded()) { Emblem = Emblem }, HullRole.Warrior)),
            _ => Build(new HullPlan(livery) { Emblem = Emblem }, role),
        };
    }

    private HullPlan Build(HullPlan hull, HullRole role)
    {
        AddBody(hull, role);
        switch (role)
        {
            case HullRole.Vexil: AddVexil(hull); break;
            case HullRole.Transport: AddTransport(hull); break;
            case HullRole.Pirate: AddPirate(hull); break;
            case HullRole.Warrior: AddWarrior(hull); break;
        }
        return hull;
    }

    /// <summary>Whoever pays for the view gets a window: three decks of them, lit day and night.</summary>
    private static HullPlan AddDecks(HullPlan hull)
    {
        for (int deck = 0; deck < 3; deck++)
        {
            double height = .13 + .095 * deck, width = .2 - .045 * deck, length = .5 - .1 * deck;
            var middle = At(0, height, -.16 - .03 * deck);
            hull.Add(deck == 1 ? Accent : Plating, Box(middle, Size(width, .045, length), .012));
            for (double along = .05 - length; along < length - .02; along += .1)
                hull.Add(Lamp, Box(middle + At(width, .005, along), Size(.012, .02, .03)));
        }

        return hull;
    }

    /// <summary>The fleet gives every race's flagship the same two batteries, and a bridge to be seen on.</summary>
    private static HullPlan Promote(HullPlan hull)
    {
        hull.Add(Metal, Box(At(.4, -.03, -.3), Size(.4, .025, .07)));
        hull.Add(Plating, Spindle(At(.78, 0, 0), 4, (-.7, .07, .07, 0), (-.4, .1, .09, 0), (.3, .08, .07, 0),
            (.62, .02, .02, 0)));
        hull.Add(Accent, Box(At(.78, .06, -.36), Size(.07, .045, .16), .02));
        hull.AddEngine(At(.78, 0, -.72), .07);
        for (int turret = 0; turret < 2; turret++)
        {
            hull.Add(Trim, Egg(At(.78, .09, -.06 + .24 * turret), Size(.06, .045, .06)));
            hull.AddGun(At(.78, .11, -.04 + .24 * turret), .16, .013);
        }

        hull.Add(Plating, Box(At(0, .14, -.4), Size(.07, .2, .1), .02));
        hull.Add(Trim, Box(At(0, .35, -.38), Size(.17, .035, .09), .02));
        hull.Add(Lamp, Box(At(0, .35, -.29), Size(.13, .014, .014)));
        hull.AddMast(At(0, .37, -.42), .24);
        return hull;
    }

    protected abstract void AddBody(HullPlan hull, HullRole role);

    /// <summary>A free pilot's ship: a mast for the pennant and two guns.</summary>
    protected abstract void AddVexil(HullPlan hull);

    /// <summary>Cargo bodies in the race's own shape.</summary>
    protected abstract void AddTransport(HullPlan hull);

    /// <summary>A hooked prow, and something bolted on to one side.</summary>
    protected abstract void AddPirate(HullPlan hull);

    /// <summary>Armour, pairs of guns and more engines.</summary>
    protected abstract void AddWarrior(HullPlan hull);
}
