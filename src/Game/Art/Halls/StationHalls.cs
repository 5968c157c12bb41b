/*
 * Keeps one room for each kind of station, as a shader's name with its colours. HallLook can paint
 * such a Hall as it is. Hangar.Of borrows only the colours, lightens the wall and the lamp towards
 * white, and puts them into the one closed hangar that all stations share. It does so on a copy,
 * so the entries here stay as they were written.
 */
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Halls;

/// <summary>Rooms on stations. They look out into space, so their three sky inks are those of the gas there.</summary>
public static class StationHalls
{
    /// <summary>
    /// In each entry the sky darkens from low to high. None sets LampGlow, so HallLook shows every
    /// lamp at the usual 1.4 times its linear colour.
    /// </summary>
    private static readonly Dictionary<StationKind, Hall> halls = new()
    {
        [StationKind.Business] = new("business-hall", new HallColours(
            SkyLow: Rgb(0xE8C890), SkyMiddle: Rgb(0x3E5A5C), SkyHigh: Rgb(0x14262E),
            Wall: Rgb(0x24443A), Frame: Rgb(0xE0B060), Lamp: Rgb(0x60D890))),
        [StationKind.Medical] = new("medical-hall", new HallColours(
            SkyLow: Rgb(0xA8E0DC), SkyMiddle: Rgb(0x4A7C90), SkyHigh: Rgb(0x1C344C),
            Wall: Rgb(0x6C8C88), Frame: Rgb(0xD0DCD4), Lamp: Rgb(0x70E0A8))),
        [StationKind.War] = new("war-hall", new HallColours(
            SkyLow: Rgb(0x8CB8DC), SkyMiddle: Rgb(0x3A4C6C), SkyHigh: Rgb(0x121C2C),
            Wall: Rgb(0x4A505A), Frame: Rgb(0xD8A048), Lamp: Rgb(0xF04C34))),
        [StationKind.Science] = new("science-hall", new HallColours(
            SkyLow: Rgb(0xA8A0F0), SkyMiddle: Rgb(0x44407C), SkyHigh: Rgb(0x14142E),
            Wall: Rgb(0x343C58), Frame: Rgb(0xC8A468), Lamp: Rgb(0x64E0D8))),
        [StationKind.Pirate] = new("pirate-hall", new HallColours(
            SkyLow: Rgb(0xE88858), SkyMiddle: Rgb(0x6C3440), SkyHigh: Rgb(0x1C1424),
            Wall: Rgb(0x4C4440), Frame: Rgb(0xE0C898), Lamp: Rgb(0xFFC070))),
        [StationKind.Vexil] = new("vexil-hall", new HallColours(
            SkyLow: Rgb(0xD8B488), SkyMiddle: Rgb(0x4C5C88), SkyHigh: Rgb(0x141C34),
            Wall: Rgb(0x5A4430), Frame: Rgb(0xD8B070), Lamp: Rgb(0xFFC878))),
        [StationKind.Dominion] = new("dominion-hall", new HallColours(
            SkyLow: Rgb(0xF06848), SkyMiddle: Rgb(0x8C2834), SkyHigh: Rgb(0x2C1018),
            Wall: Rgb(0x3A2C2E), Frame: Rgb(0xB08058), Lamp: Rgb(0xFF8C40))),
    };

    /// <summary>
    /// Throws KeyNotFoundException for a kind without an entry, and Hangar.Of fails with it, so a
    /// new kind of station needs its room here first.
    /// </summary>
    public static Hall Of(StationKind kind) => halls[kind];
}
