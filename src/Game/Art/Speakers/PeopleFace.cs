/*
 * Describes the pilots of the People and holds the fixed list that PeopleSpeaker.Plan reads by
 * index. Haircut, whiskers and goggles select what that class builds; the colours reach it through
 * Colours, which translates a pilot's terms into those shared by all speakers.
 */
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Speakers;

/// <summary>
/// Hats are in the same list as hair, so a pilot has one or the other as the main mark. Peaked cap
/// and beanie still show hair underneath; flying cap and wrap replace it.
/// </summary>
public enum HairCut { Quiff, Crop, Bun, Comb, Curls, Bob, FlyingCap, Bald, Braids, Cloud, Knots, PeakedCap, Beanie,
    Wrap }

public enum Whiskers { None, Beard, Moustache, Goatee, FullBeard }

public enum Goggles { Visor, Round, Square }

/// <summary>
/// What tells one pilot of the People from another. The goggles stay on, so hair, beard and scarf have to do it.
/// </summary>
public sealed record PeopleFace(HairCut Cut, Colour Skin, Colour Hair, Colour Jacket, Colour Scarf,
    Whiskers Whiskers = Whiskers.None, Goggles Goggles = Goggles.Visor)
{
    /// <summary>
    /// The position is the number given to PeopleSpeaker.Plan, from 0 to 19. Some cuts appear
    /// twice, so colours, whiskers and goggles have to keep those pilots apart: one Bald has a
    /// goatee, the other a moustache and round goggles.
    /// </summary>
    public static readonly PeopleFace[] Known =
    [
        Of(HairCut.Quiff, 0xB08468, 0x3A3238, 0x2B3A54, 0x8A93A6),
        Of(HairCut.Bun, 0x7C5440, 0x241E22, 0x3C3450, 0xC98A4A, goggles: Goggles.Round),
        Of(HairCut.Bob, 0xC39A7C, 0x8C4A2C, 0x2B3A54, 0xD9A441),
        Of(HairCut.FlyingCap, 0xA87E62, 0x5A4638, 0x4A4038, 0xA8443C, Whiskers.Moustache, Goggles.Round),
        Of(HairCut.Curls, 0x5E4034, 0x1E1A1E, 0x2A4A4A, 0xD8D2C0, goggles: Goggles.Square),
        Of(HairCut.Comb, 0xB88C74, 0x3E8A94, 0x2E2C34, 0x6E5A8C),
        Of(HairCut.PeakedCap, 0x94684E, 0xA8A6A2, 0x34465E, 0xC8C4B8, Whiskers.FullBeard, Goggles.Square),
        Of(HairCut.Braids, 0xC8A088, 0xC09C50, 0x2E4234, 0x4C84B0, goggles: Goggles.Round),
        Of(HairCut.Bald, 0x6A4836, 0x221C1E, 0x4A2C2C, 0xD08438, Whiskers.Goatee),
        Of(HairCut.Wrap, 0xA0745A, 0x2C2426, 0x38304C, 0x3C948C, goggles: Goggles.Square),
        Of(HairCut.Beanie, 0xC4967C, 0xA0522C, 0x2C3A40, 0xB03C34, Whiskers.FullBeard, Goggles.Round),
        Of(HairCut.Cloud, 0x785038, 0x34241E, 0x50402A, 0xE0B840, goggles: Goggles.Round),
        Of(HairCut.Crop, 0x94684E, 0x8E8C8A, 0x34465E, 0x5F7F6A, Whiskers.Beard),
        Of(HairCut.Knots, 0xC8A484, 0xB85880, 0x2A2838, 0x78B8B0),
        Of(HairCut.Bald, 0xC09478, 0xC8C4BC, 0x3E3A30, 0x6C7C48, Whiskers.Moustache, Goggles.Round),
        Of(HairCut.Bob, 0xBC9870, 0x1C1A22, 0x54282C, 0xD8D0C4, goggles: Goggles.Square),
        Of(HairCut.Quiff, 0xC8A088, 0xC8AC68, 0x3C2E28, 0x3C64A0, Whiskers.Goatee, Goggles.Square),
        Of(HairCut.Cloud, 0xB88C70, 0xC8C8CC, 0x443054, 0x9C6CB0),
        Of(HairCut.PeakedCap, 0x6C4A3A, 0x241C1C, 0x8C9098, 0x2C4C80),
        Of(HairCut.Braids, 0x8C6044, 0x201A1C, 0x2C3448, 0xC85C3C),
    ];

    /// <summary>
    /// The hair colour also paints brows, whiskers and the flying cap, so a bald pilot needs one
    /// too. The scarf's colour returns on collar, beanie and wrap. It is worked out at each reading
    /// and so follows a copy made using "with".
    /// </summary>
    public SpeakerColours Colours => new(Skin, Hair, Jacket, Eye: Rgb(0x20242C), Metal: Rgb(0xC9B88A), Sash: Scarf);

    private static PeopleFace Of(HairCut cut, int skin, int hair, int jacket, int scarf,
        Whiskers whiskers = Whiskers.None, Goggles goggles = Goggles.Visor) =>
        new(cut, Rgb(skin), Rgb(hair), Rgb(jacket), Rgb(scarf), whiskers, goggles);
}
