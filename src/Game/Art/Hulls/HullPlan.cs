using Vexils.Game.Art.Solids;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Hulls;

/// <summary>Where an engine's flame begins, and how wide it is.</summary>
public readonly record struct Nozzle(Vector3 Place, float Radius);

/// <summary>A place on the upper side where the builder's charge is painted.</summary>
public readonly record struct Emblem(Icon Icon, float X, float Z, float HalfSize);

/// <summary>A hull on the drawing board: a sculpture with engines, guns and a mast.</summary>
public sealed class HullPlan(Livery livery) : Sculpture
{
    public Livery Livery => livery;

    /// <summary>Must hold the whole hull; what sticks out is cut off.</summary>
    public Bounds Bounds { get; init; } = new(At(-.95, -.62, -1), At(.95, .68, 1.25));

    public List<Nozzle> Nozzles { get; } = [];

    /// <summary>The ends of the barrels, where they can be seen.</summary>
    public List<Vector3> Guns { get; } = [];

    /// <summary>Without a mast, a flag is tied to the stern.</summary>
    public Vector3 MastTop { get; set; } = At(0, .3, -.55);

    public bool HasCrossbar { get; set; }
    public Emblem? Emblem { get; init; }

    /// <summary>A round engine that burns towards the stern.</summary>
    public void AddEngine(Vector3 at, double radius, double length = .07)
    {
        Add(Dark, Drum(at, radius * 1.12, length, .01));
        Add(Flame, Egg(at - At(0, 0, length * .95), Size(radius * .8, radius * .8, radius * .35)));
        AddFlame(at, radius, length);
    }

    public void AddSquareEngine(Vector3 at, double radius, double length = .07)
    {
        Add(Dark, Box(at, Size(radius * 1.15, radius * .85, length), .012));
        Add(Flame, Box(at - At(0, 0, length * .9), Size(radius * .85, radius * .55, length * .25)));
        AddFlame(at, radius, length);
    }

    public void AddGun(Vector3 at, double length, double radius = .016)
    {
        Add(Metal, GunBarrel(at, length, radius));
        Add(Dark, GunMuzzle(at, length, radius));
        var muzzle = at + At(0, 0, length);
        Guns.Add(muzzle);
        if (at.X > 0)
            Guns.Add(muzzle with { X = -at.X });
    }

    public void AddUnmirroredGun(Vector3 at, double length, double radius)
    {
        AddUnmirrored(Metal, GunBarrel(at, length, radius));
        AddUnmirrored(Dark, GunMuzzle(at, length, radius));
        Guns.Add(at + At(0, 0, length));
    }

    /// <summary>A mast that leans back, with a lamp on top; the pennant flies just below the lamp.</summary>
    public void AddMast(Vector3 foot, double height)
    {
        var top = foot + At(0, height, height * -.45);
        Add(Metal, Spike(foot, top, .013, .009));
        Add(Lamp, Egg(top, Size(.02)));
        MastTop = foot + At(0, height * .86, height * -.39);
    }

    private void AddFlame(Vector3 at, double radius, double length)
    {
        var nozzle = at - At(0, 0, length);
        Nozzles.Add(new Nozzle(nozzle, (float)radius));
        if (at.X > 0)
            Nozzles.Add(new Nozzle(nozzle with { X = -at.X }, (float)radius));
    }

    private static Solid GunBarrel(Vector3 at, double length, double radius) =>
        Spike(at, at + At(0, 0, length), radius * 1.5, radius);

    private static Solid GunMuzzle(Vector3 at, double length, double radius) =>
        Drum(at + At(0, 0, length * .96), radius * 1.7, length * .08, .003);
}
