using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Speakers;

public enum HairCut { Quiff, Crop, Bun, Comb, Curls, Bob, FlyingCap }

/// <summary>
/// What tells one pilot of the People from another. The goggles stay on, so hair, beard and scarf have to do it.
/// </summary>
public sealed record PeopleFace(
    HairCut Cut, Colour Skin, Colour Hair, Colour Jacket, Colour Scarf, bool HasBeard = false)
{
    /// <summary>A first handful; a game mixes as many as it needs.</summary>
    public static readonly PeopleFace[] Known =
    [
        new(HairCut.Quiff, Rgb(0xB08468), Rgb(0x3A3238), Rgb(0x2B3A54), Rgb(0x8A93A6)),
        new(HairCut.Bun, Rgb(0x7C5440), Rgb(0x241E22), Rgb(0x3C3450), Rgb(0xC98A4A)),
        new(HairCut.Bob, Rgb(0xC39A7C), Rgb(0x8C4A2C), Rgb(0x2B3A54), Rgb(0xD9A441)),
        new(HairCut.FlyingCap, Rgb(0xA87E62), Rgb(0x5A4638), Rgb(0x4A4038), Rgb(0xA8443C), HasBeard: true),
        new(HairCut.Curls, Rgb(0x5E4034), Rgb(0x1E1A1E), Rgb(0x2A4A4A), Rgb(0xD8D2C0)),
        new(HairCut.Comb, Rgb(0xB88C74), Rgb(0x3E8A94), Rgb(0x2E2C34), Rgb(0x6E5A8C)),
        new(HairCut.Crop, Rgb(0x94684E), Rgb(0x8E8C8A), Rgb(0x34465E), Rgb(0x5F7F6A), HasBeard: true),
    ];

    /// <summary>Whoever plays: Magpie, in these pictures.</summary>
    public static PeopleFace Captain => Known[2];

    public SpeakerColours Colours => new(Skin, Hair, Jacket, Eye: Rgb(0x20242C), Metal: Rgb(0xC9B88A), Sash: Scarf);
}
