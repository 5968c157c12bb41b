using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Effects.Shots.ImpactMark;
using static Vexils.Game.Art.Effects.Shots.ShotPattern;

namespace Vexils.Game.Art.Effects.Shots;

/// <summary>The shots by their names in the table of weapons. Colour tells the family, shape the weapon.</summary>
public static class ShotStyles
{
    private static readonly Colour energy = Rgb(0xFF8250), rust = Rgb(0xF0603C), amber = Rgb(0xFF8C3C);
    private static readonly Colour brass = Rgb(0xF0BC68);

    /// <summary>None for what launches missiles: those fly by themselves.</summary>
    public static ShotStyle? Of(ItemType weapon) =>
        All.GetValueOrDefault(WeaponConfig.Instance.GetWeaponInfo(weapon).Shot);

    public static IReadOnlyDictionary<string, ShotStyle> All { get; } = new Dictionary<string, ShotStyle>
    {
        ["Laser"] = new(Beam, Sparks, energy),
        ["Bucket"] = new(Volley, Sparks, brass)
        {
            Flight = .16f, Count = 16, Width = 2.6f, Swing = 44, Length = 20,
        },
        ["Razor"] = new(Waves, Slash, energy) { Flight = .15f, Count = 2, Width = 8, Swing = 52, Length = 36 },
        ["Glue"] = new(Beam, Drips, amber)
        {
            Flight = .14f, Lingers = .6f, Count = 2, Width = 3, Swing = 12, Twists = 7,
        },
        ["Wave"] = new(Waves, Ripples, energy)
        {
            Flight = .2f, Lingers = .5f, Count = 7, Width = 3.5f, Swing = 34, Length = 13,
        },
        ["Blaster"] = new(Volley, Sparks, brass) { Flight = .14f, Count = 2, Width = 7, Length = 62 },
        ["Tongs"] = new(Lash, Sparks, rust)
        {
            Lingers = .45f, Count = 3, Width = 3, Swing = 20, IsJagged = true,
        },
        ["Gossip"] = new(Volley, Ripples, brass)
        {
            Flight = .22f, Lingers = .5f, Count = 6, Width = 7, Swing = 20, Twists = 5, Length = 8,
        },
        ["Telescope"] = new(Beam, Eye, energy)
        {
            Flight = .1f, Lingers = .65f, Count = 2, Width = 2.4f, Swing = 30, Twists = 1,
        },
        ["Invoice"] = new(Beam, Stamp, energy) { Flight = .1f, Lingers = .5f, Width = 5, Length = 22 },
        ["Lottery"] = new(Volley, Burst, energy)
        {
            Flight = .26f, Lingers = .55f, Width = 15, Swing = 46, Twists = 3, Length = 34,
        },
        ["Megaphone"] = new(Waves, Burst, brass)
        {
            Flight = .18f, Lingers = .45f, Count = 4, Width = 7, Swing = 46, Length = 34, IsJagged = true,
        },
        ["Whip"] = new(Lash, Slash, rust)
        {
            Flight = .14f, Lingers = .45f, Width = 7, Swing = 58, Twists = 3, Sweeps = true,
        },
        ["Jaws"] = new(Volley, Slash, brass)
        {
            Flight = .2f, Count = 6, Width = 5, Swing = 62, Twists = 1, Length = 36,
        },
        ["Needle"] = new(Beam, Needle, amber.Mix(White, .35f)) { Flight = .02f, Lingers = .6f, Width = 2 },
    };
}
