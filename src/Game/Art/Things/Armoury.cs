using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Things.ThingPaint;

namespace Vexils.Game.Art.Things;

public enum DamageFamily { Energy, Splinter, Missile }

/// <summary>What a weapon shoots, how new it is, who makes it, and its shape on top of the common mount.</summary>
public sealed record WeaponShape(string Idea, DamageFamily Family, int Level, Action<ThingPlan> Shape,
    bool IsFromMachines = false)
{
    public ThingPlan Plan()
    {
        var colour = Family switch
        {
            DamageFamily.Energy => Rgb(0xFF8250),
            DamageFamily.Splinter => Rgb(0xF0CC70),
            _ => Rgb(0x78C4F0),
        };
        var colours = IsFromMachines
            ? new ThingColours(Rgb(0x4C4A52), Rgb(0x5E4A4A), Rgb(0xC84C38)) { Light = Rgb(0xFF5A34), Glow = 2.6f }
            : ThingColours.OfLevel(Level, colour);
        var gun = new ThingPlan(colours);
        Shape(gun);

        // The shoe that fits every mount.
        gun.Add(Dark, Box(At(0, -.62, -.2), Size(.26, .06, .34), .02));
        gun.Add(Metal, Drum(At(0, -.42, -.22), .13, .2, .02).Turned(90, 0, 0));
        return gun;
    }
}

/// <summary>
/// All weapons but the first laser, which has a gun of its own, in the order in which science finds them.
/// </summary>
public static class Armoury
{
    public static IReadOnlyList<WeaponShape> Weapons { get; } =
    [
        new("bolt bucket", DamageFamily.Splinter, 1, OtherWeapons.Bucket),
        new("razor", DamageFamily.Energy, 2, EnergyWeapons.Knife),
        new("rockets", DamageFamily.Missile, 2, OtherWeapons.Rockets),
        new("engine glue", DamageFamily.Energy, 2, EnergyWeapons.Glue),
        new("wave bell", DamageFamily.Energy, 3, EnergyWeapons.Bell),
        new("blaster", DamageFamily.Splinter, 3, OtherWeapons.Workhorse),
        new("rust", DamageFamily.Energy, 3, EnergyWeapons.Tongs),
        new("gossip", DamageFamily.Splinter, 4, OtherWeapons.Gossip),
        new("long look", DamageFamily.Energy, 5, EnergyWeapons.Telescope),
        new("invoice", DamageFamily.Energy, 5, EnergyWeapons.Stamp),
        new("lottery", DamageFamily.Energy, 6, EnergyWeapons.Lottery),
        new("loud opinion", DamageFamily.Splinter, 6, OtherWeapons.Megaphone, IsFromMachines: true),
        new("whip", DamageFamily.Energy, 7, EnergyWeapons.Whip, IsFromMachines: true),
        new("argument", DamageFamily.Missile, 7, OtherWeapons.Torpedo, IsFromMachines: true),
        new("jaws", DamageFamily.Splinter, 7, OtherWeapons.Jaws),
        new("needle", DamageFamily.Energy, 8, EnergyWeapons.Needle),
        new("flock", DamageFamily.Missile, 8, OtherWeapons.Flock),
    ];
}
