/*
 * Keeps one room for each race: the name of its shader and the colours that go with it. HallLook
 * reads such a Hall to paint the room behind a speaker. Hangar takes the colours from here as well
 * and replaces only the wall, so a changed sky, frame or lamp shows in both.
 */
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Halls;

/// <summary>Where the five races govern. Each hall is built from its race's verbs, as their ships are.</summary>
public static class CouncilHalls
{
    /// <summary>
    /// Only Zur is nightly, so in HallColours.Under its horizon takes nothing from the star.
    /// </summary>
    private static readonly Dictionary<Owner, Hall> halls = new()
    {
        [Owner.Dirud] = new("dirud-hall", new HallColours(
            SkyLow: Rgb(0xEDB274), SkyMiddle: Rgb(0xC07A50), SkyHigh: Rgb(0x5C4A50),
            Wall: Rgb(0x4A3C36), Frame: Rgb(0xA07850), Lamp: Rgb(0xFF9A48))),
        [Owner.Duvivu] = new("duvivu-hall", new HallColours(
            SkyLow: Rgb(0xF0A060), SkyMiddle: Rgb(0x9A6A72), SkyHigh: Rgb(0x2C4A5E),
            Wall: Rgb(0x26363A), Frame: Rgb(0xA98A58), Lamp: Rgb(0xFFCB90))),
        [Owner.People] = new("people-hall", new HallColours(
            SkyLow: Rgb(0xF0C8A0), SkyMiddle: Rgb(0x86A8C4), SkyHigh: Rgb(0x2E5A8C),
            Wall: Rgb(0x2C3848), Frame: Rgb(0x8C98A8), Lamp: Rgb(0xFFD8A0))),
        [Owner.Zur] = new("zur-hall", new HallColours(
            SkyLow: Rgb(0xDCA0B4), SkyMiddle: Rgb(0x64549A), SkyHigh: Rgb(0x1C1E4A),
            Wall: Rgb(0x2C2842), Frame: Rgb(0xB0A0C4), Lamp: Rgb(0xF0C0D8)) { IsNightly = true }),
        [Owner.Vize] = new("vize-hall", new HallColours(
            SkyLow: Rgb(0xF2E0B8), SkyMiddle: Rgb(0x7CC0B4), SkyHigh: Rgb(0x2A7484),
            Wall: Rgb(0x3A5654), Frame: Rgb(0xC8B888), Lamp: Rgb(0x60D0BC))),
    };

    /// <summary>
    /// An owner without an entry, such as Clan, throws KeyNotFoundException; Hangar.Of avoids that
    /// by giving such owners the People's hangar.
    /// </summary>
    public static Hall Of(Owner race) => halls[race];
}
