namespace Vexils.Game.Art.Hulls;

public enum HullRole { Vexil, Transport, Pirate, Warrior, Liner, Envoy }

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
            HullRole.Liner => Build(new HullPlan(livery.Festive()) { Emblem = Emblem }, HullRole.Transport),
            HullRole.Envoy => Build(new HullPlan(livery.Formal()) { Emblem = Emblem }, HullRole.Vexil),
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
