/*
 * Holds the fixed list of Dirud faces from which DirudSpeaker.Plan picks one by index. A face
 * combines a roof, eyes and a jaw, which select branches in DirudSpeaker, with the colours that
 * its paints refer to.
 */
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Speakers;

/// <summary>A Dirud is told by the kind of stone, and by what is built on top of it.</summary>
public sealed record DirudFace(DirudFace.Top Roof, DirudFace.Slot Eyes, DirudFace.Chin Jaw, SpeakerColours Colours)
{
    public enum Top { Steps, Battlements, Lintel, Chimneys, Gable, Dome, Arch, Towers, Ruin, Visor }

    public enum Slot { Pair, Slit, Portholes }

    public enum Chin { Plain, Wide, Stairs, Grate, Tusks }

    /// <summary>
    /// The position in this list is the number given to Plan, so a new face belongs at the end. The
    /// order is not that of the enum: index 2 is the Gable, while Top 2 is the Lintel.
    /// </summary>
    public static readonly DirudFace[] Known =
    [
        new(Top.Steps, Slot.Pair, Chin.Plain, Paints(0x9A7B62, 0x6E5240, 0x4A3A34, 0x7A4A30, 0xC99A52)),
        new(Top.Battlements, Slot.Slit, Chin.Wide, Paints(0x7E8288, 0x565C66, 0x2E3642, 0x4E6482, 0x84C4E8)),
        new(Top.Gable, Slot.Portholes, Chin.Plain, Paints(0xC4B496, 0xA0483A, 0x44342E, 0x8E4034, 0xE8B050)),
        new(Top.Chimneys, Slot.Pair, Chin.Grate, Paints(0x9A5444, 0x4A3E3E, 0x302A2C, 0x5E5450, 0xF09040)),
        new(Top.Dome, Slot.Pair, Chin.Stairs, Paints(0xB8B4AC, 0x4A9484, 0x2A403E, 0x3E7468, 0xD8BC68)),
        new(Top.Towers, Slot.Slit, Chin.Tusks, Paints(0x504A50, 0x7E3A34, 0x2A2226, 0x6A2C2C, 0xF06840)),
        new(Top.Lintel, Slot.Portholes, Chin.Wide, Paints(0xB8904C, 0x6A5234, 0x3E3424, 0x84642C, 0xF0DCA0)),
        new(Top.Ruin, Slot.Pair, Chin.Stairs, Paints(0x7C8468, 0x52703A, 0x323A2C, 0x5E6040, 0xC4D868)),
        new(Top.Arch, Slot.Portholes, Chin.Grate, Paints(0xB08880, 0xD0C0A8, 0x422E3A, 0x7C4A60, 0xE8C078)),
        new(Top.Visor, Slot.Slit, Chin.Plain, Paints(0x5A6878, 0xB88A3C, 0x262C38, 0x98702E, 0xF0C060)),
    ];

    /// <summary>
    /// Sash and ember change places on the way: the ember goes into the metal's slot and the sash
    /// comes last.
    /// </summary>
    private static SpeakerColours Paints(int stone, int roof, int robe, int sash, int ember) =>
        new(Rgb(stone), Rgb(roof), Rgb(robe), Eye: Rgb(0xF5B060), Rgb(ember), Rgb(sash));
}
