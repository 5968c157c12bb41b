/*
 * Lists the looks a Vize can have, each a fold of feathers, a beak and a set of colours, which
 * VizeSpeaker turns into shapes. The place in the list is the face number, so a new look belongs
 * at the end: "Vize_3" means index 2, the Boat with the Flat beak, and the pirate station asks for
 * index 8.
 */
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Speakers;

/// <summary>A Vize is told by the beak, and by how the feathers are folded.</summary>
public sealed record VizeFace(VizeFace.Fold Feathers, VizeFace.Bill Beak, SpeakerColours Colours)
{
    public enum Fold { Plume, Fan, Boat, Tufts, Comb, Ruff, Wings, Crown, Shade, Ribbons }

    public enum Bill { Small, Needle, Hook, Flat, Great }

    public static readonly VizeFace[] Known =
    [
        new(Fold.Plume, Bill.Small, Paints(0xD8D6C4, 0x2F8F84, 0x22403F, 0x6FA8A0, 0xD9C07A)),
        new(Fold.Fan, Bill.Small, Paints(0x4C7CA8, 0x2C8C68, 0x1C3044, 0xD8B048, 0xE8D8A0)),
        new(Fold.Boat, Bill.Flat, Paints(0xC8B070, 0xD8D8D0, 0x24344C, 0x4C74A8, 0xE08030)),
        new(Fold.Tufts, Bill.Hook, Paints(0x94785C, 0x54402E, 0x342A24, 0xC0A070, 0xE0C060)),
        new(Fold.Comb, Bill.Small, Paints(0xDCD0B8, 0xC03C34, 0x3A2426, 0xE07048, 0xE8B040)),
        new(Fold.Ruff, Bill.Hook, Paints(0xC08C88, 0xD8D4CC, 0x26242C, 0x8C8894, 0x605860)),
        new(Fold.Wings, Bill.Great, Paints(0x48485A, 0xE0A830, 0x1E2230, 0xD8D0B0, 0xF08430)),
        new(Fold.Crown, Bill.Needle, Paints(0xB0B8C0, 0xD8AC48, 0x30284A, 0x8460A8, 0xC85848)),
        new(Fold.Shade, Bill.Needle, Paints(0x70A898, 0xC8A868, 0x2A3830, 0x984838, 0xE0D0A0)),
        new(Fold.Ribbons, Bill.Great, Paints(0xE0A0A0, 0x9C4070, 0x3C2434, 0xE8D0C8, 0x484050)),
    ];

    /// <summary>
    /// Pleats are given before the beak, but the record wants Metal before Sash, hence the swap: in
    /// the first row 0x6FA8A0 becomes Sash and 0xD9C07A Metal.
    /// </summary>
    private static SpeakerColours Paints(int skin, int feathers, int robe, int pleats, int beak) =>
        new(Rgb(skin), Rgb(feathers), Rgb(robe), Eye: Rgb(0x0E2A2A), Rgb(beak), Rgb(pleats));
}
