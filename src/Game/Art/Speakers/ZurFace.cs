/*
 * Lists the thirteen Zur faces that can be drawn, each a pairing of halo, head shape and five
 * paints. The head shape also decides where the third eye sits. ZurSpeaker picks an entry of Known
 * by its index, builds its geometry from Rings and Head, and hands Colours on to the plan.
 */
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Speakers;

/// <summary>A Zur is told by the rings that float about the head, and by where the third eye sits.</summary>
public sealed record ZurFace(ZurFace.Halo Rings, ZurFace.Skull Head, SpeakerColours Colours)
{
    public enum Halo { Double, Flat, Orbit, Crossed, Beads, Crescent, Disc, Ears, Tower, Hood, Chain, Wheel, Moons }

    public enum Skull { Egg, Wide, Tall }

    /// <summary>
    /// The position here is the face number, so reordering gives existing numbers other faces. It
    /// doesn't follow the order of Halo: entry 1 is Orbit, whose enum value is 2.
    /// </summary>
    public static readonly ZurFace[] Known =
    [
        new(Halo.Double, Skull.Egg, Paints(0xA898B8, 0x5A4A78, 0x32284A, 0x7A5690, 0xC8B0D8)),
        new(Halo.Orbit, Skull.Wide, Paints(0x7C90BC, 0xC89858, 0x222C48, 0x44609A, 0xE8CC90)),
        new(Halo.Disc, Skull.Tall, Paints(0x5C4C74, 0xD0983C, 0x2C2034, 0xA87830, 0xF0D088)),
        new(Halo.Ears, Skull.Egg, Paints(0xC894A4, 0x8C3C60, 0x40202E, 0xA04868, 0xE8C070)),
        new(Halo.Hood, Skull.Egg, Paints(0xC8C4D0, 0x3C3470, 0x26223E, 0x4C4488, 0xB8B8E0)),
        new(Halo.Crescent, Skull.Wide, Paints(0x8C5C94, 0xD8D0C0, 0x2A2030, 0x5A3A68, 0xE0D8C8)),
        new(Halo.Beads, Skull.Tall, Paints(0x84ACB0, 0xD06C58, 0x1E3638, 0x3C7478, 0xE8A888)),
        new(Halo.Tower, Skull.Wide, Paints(0xB8A088, 0x7C4C94, 0x38283C, 0x8C5CA0, 0xD8B868)),
        new(Halo.Crossed, Skull.Egg, Paints(0x54608C, 0x58B8C8, 0x1C2238, 0x38788C, 0x98E0E8)),
        new(Halo.Flat, Skull.Tall, Paints(0xD0B8C8, 0xA87CB8, 0x484058, 0xC0B0CC, 0xF0D890)),
        new(Halo.Wheel, Skull.Wide, Paints(0xA86C6C, 0x5C3038, 0x30202A, 0x84404A, 0xD8A060)),
        new(Halo.Chain, Skull.Egg, Paints(0x8C9C84, 0x4C6C58, 0x26322E, 0x5C7C60, 0xD0D8B0)),
        new(Halo.Moons, Skull.Tall, Paints(0x7460B0, 0xE0A0C0, 0x241E44, 0xB06C9C, 0xE8E0F0)),
    ];

    /// <summary>
    /// SpeakerColours takes metal before sash, so the last two are swapped here; the near-black eye
    /// is shared by all faces.
    /// </summary>
    private static SpeakerColours Paints(int skin, int ring, int robe, int sash, int metal) =>
        new(Rgb(skin), Rgb(ring), Rgb(robe), Eye: Rgb(0x1E1230), Rgb(metal), Rgb(sash));
}
