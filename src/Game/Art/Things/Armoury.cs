/*
 * Builds a weapon's model from its row in the weapon table, and checks the names in that table.
 * ModelOf takes colours from damage type, availability and tech level, hands a fresh ThingPlan to
 * the function that shapes holds for the weapon's icon, then adds the shoe and builds. The laser
 * leaves this path early for LaserGun. Check reads the same dictionary, so a shape entered there
 * is accepted by both.
 */
using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Effects.Shots;
using Vexils.Game.Art.Models;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Things.ThingPaint;

namespace Vexils.Game.Art.Things;

/// <summary>The models of the weapons: a shape on top of the common mount, in the colours of what it does.</summary>
public static class Armoury
{
    private const int FinestLevel = 8;

    private static readonly Colour fire = Rgb(0xFF8250), brass = Rgb(0xF0CC70), flame = MissileStyle.Flame;

    /// <summary>By the icon that shows the same idea.</summary>
    private static readonly Dictionary<Icon, Action<ThingPlan>> shapes = new()
    {
        [Icon.Bucket] = OtherWeapons.Bucket,
        [Icon.Razor] = EnergyWeapons.Knife,
        [Icon.Missile] = OtherWeapons.Rockets,
        [Icon.Glue] = EnergyWeapons.Glue,
        [Icon.Wave] = EnergyWeapons.Bell,
        [Icon.Blaster] = OtherWeapons.Workhorse,
        [Icon.Tongs] = EnergyWeapons.Tongs,
        [Icon.Gossip] = OtherWeapons.Gossip,
        [Icon.Telescope] = EnergyWeapons.Telescope,
        [Icon.Invoice] = EnergyWeapons.Stamp,
        [Icon.Lottery] = EnergyWeapons.Lottery,
        [Icon.Megaphone] = OtherWeapons.Megaphone,
        [Icon.Whip] = EnergyWeapons.Whip,
        [Icon.Torpedo] = OtherWeapons.Torpedo,
        [Icon.Jaws] = OtherWeapons.Jaws,
        [Icon.Needle] = EnergyWeapons.Needle,
        [Icon.Flock] = OtherWeapons.Flock,
    };

    /// <summary>
    /// Enum.Parse throws on a Shape that is no Icon, whereas Check tests the same name with
    /// TryParse and reports it.
    /// </summary>
    public static Icon IconOf(ItemType weapon) => Enum.Parse<Icon>(WeaponConfig.Instance.GetWeaponInfo(weapon).Shape);

    public static Model ModelOf(ItemType weapon)
    {
        var info = WeaponConfig.Instance.GetWeaponInfo(weapon);
        // The order decides: a weapon with both Missile and Splinter damage gets the flame colour,
        // and one with neither gets fire.
        var colour = info.DamageType.Contains(DamageType.Missile) ? flame
            : info.DamageType.Contains(DamageType.Splinter) ? brass : fire;
        // The laser has no entry in shapes, so it must leave before the lookup below, which throws
        // on a missing key.
        if (IconOf(weapon) == Icon.Laser)
            return LaserGun.Build(Rgb(0x9C8A70), Rgb(0xD06A40), colour);

        // What is not sold to everybody is the best of its kind, and what is sold to nobody comes from the machines.
        int level = info.Availability == WeaponAvailability.Free ? info.TechLevel : FinestLevel;
        // The machines' weapons have fixed colours, so neither level nor the damage colour reaches
        // them here.
        var gun = new ThingPlan(info.Availability == WeaponAvailability.NotSoldAndNodeRepair
            ? new ThingColours(Rgb(0x4C4A52), Rgb(0x5E4A4A), Rgb(0xC84C38)) { Light = Rgb(0xFF5A34), Glow = 2.6f }
            : ThingColours.OfLevel(level, colour));
        shapes[IconOf(weapon)](gun);

        // The shoe that fits every mount.
        gun.Add(Dark, Box(At(0, -.62, -.2), Size(.26, .06, .34), .02));
        gun.Add(Metal, Drum(At(0, -.42, -.22), .13, .2, .02).Turned(90, 0, 0));
        return gun.Build();
    }

    /// <summary>Names whatever the table of weapons asks for and nobody has made.</summary>
    public static void Check()
    {
        // Collected instead of thrown at the first, so that one run names the gaps of the whole
        // table.
        List<string> missing = [];
        foreach (var weapon in WeaponConfig.Instance.mWeapon)
        {
            bool isLauncher = WeaponConfig.Instance.IsMissileShotType(weapon.ShotType);
            // Launchers and guns draw their shots from separate tables, so a name known to one
            // doesn't satisfy the other.
            var shots = isLauncher ? MissileStyle.All.Keys : ShotStyles.All.Keys;
            bool hasShape = Enum.TryParse(weapon.Shape, out Icon icon)
                && (icon == Icon.Laser || shapes.ContainsKey(icon));
            Need(hasShape, "Shape", weapon.Shape);
            Need(shots.Contains(weapon.Shot), isLauncher ? "Shot of a launcher" : "Shot", weapon.Shot);
            Need(Enum.TryParse<SFXType>(weapon.Sound, out _), "Sound", weapon.Sound);

            void Need(bool isThere, string column, string name)
            {
                if (!isThere)
                    missing.Add($"WeaponConfig.json: {weapon.ItemType}: there is no {column} named \"{name}\"");
            }
        }

        if (missing.Count > 0)
            throw new DataException(string.Join('\n', missing));
    }
}
