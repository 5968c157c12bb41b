using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Effects.Shots.ImpactMark;
using static Vexils.Game.Art.Effects.Shots.ShotPattern;

namespace Vexils.Game.Art.Effects.Shots;

/// <summary>The shot of each weapon. Colour tells the family, shape the weapon.</summary>
public static class ShotStyles
{
    private static readonly Colour energy = Rgb(0xFF8250), rust = Rgb(0xF0603C), amber = Rgb(0xFF8C3C);
    private static readonly Colour brass = Rgb(0xF0BC68);

    /// <summary>None for what launches missiles: those fly by themselves.</summary>
    public static ShotStyle? Of(ItemType weapon) => byWeapon.GetValueOrDefault(weapon);

    private static readonly Dictionary<ItemType, ShotStyle> byWeapon = new()
    {
        [ItemType.LaserManufactured] = new(Beam, Sparks, energy),
        [ItemType.Shrapnel] = new(Volley, Sparks, brass)
        {
            Flight = .16f, Count = 16, Width = 2.6f, Swing = 44, Length = 20,
        },
        [ItemType.Lezka] = new(Waves, Slash, energy) { Flight = .15f, Count = 2, Width = 8, Swing = 52, Length = 36 },
        [ItemType.Treton] = new(Beam, Drips, amber)
        {
            Flight = .14f, Lingers = .6f, Count = 2, Width = 3, Swing = 12, Twists = 7,
        },
        [ItemType.WavePhaser] = new(Waves, Ripples, energy)
        {
            Flight = .2f, Lingers = .5f, Count = 7, Width = 3.5f, Swing = 34, Length = 13,
        },
        [ItemType.Blaster] = new(Volley, Sparks, brass) { Flight = .14f, Count = 2, Width = 7, Length = 62 },
        [ItemType.ElectroRezak] = new(Lash, Sparks, rust)
        {
            Lingers = .45f, Count = 3, Width = 3, Swing = 20, IsJagged = true,
        },
        [ItemType.Multiresonator] = new(Volley, Ripples, brass)
        {
            Flight = .22f, Lingers = .5f, Count = 6, Width = 7, Swing = 20, Twists = 5, Length = 8,
        },
        [ItemType.AtomVision] = new(Beam, Eye, energy)
        {
            Flight = .1f, Lingers = .65f, Count = 2, Width = 2.4f, Swing = 30, Twists = 1,
        },
        [ItemType.Desintegrator] = new(Beam, Stamp, energy) { Flight = .1f, Lingers = .5f, Width = 5, Length = 22 },
        [ItemType.Turbogravir] = new(Volley, Burst, energy)
        {
            Flight = .26f, Lingers = .55f, Width = 15, Swing = 46, Twists = 3, Length = 34,
        },
        [ItemType.IMHO9000] = new(Waves, Burst, brass)
        {
            Flight = .18f, Lingers = .45f, Count = 4, Width = 7, Swing = 46, Length = 34, IsJagged = true,
        },
        [ItemType.Vertix] = new(Lash, Slash, rust)
        {
            Flight = .14f, Lingers = .45f, Width = 7, Swing = 58, Twists = 3, Sweeps = true,
        },
        [ItemType.Esodafer] = new(Volley, Slash, brass)
        {
            Flight = .2f, Count = 6, Width = 5, Swing = 62, Twists = 1, Length = 36,
        },
        [ItemType.Kafacitor] = new(Beam, Needle, amber.Mix(White, .35f)) { Flight = .02f, Lingers = .6f, Width = 2 },
    };
}
