/*
 * Holds the fixed list of Duvivu faces from which DuvivuSpeaker.Plan picks one by index. The
 * growth, the eyes and the roots select what that class builds, and the colours fill the paints it
 * names.
 */
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Speakers;

/// <summary>A Duvivu is told by what has come up on the head.</summary>
public sealed record DuvivuFace(DuvivuFace.Bloom Growth, DuvivuFace.Gaze Eyes, SpeakerColours Colours,
    bool HasRoots = false)
{
    public enum Bloom { Fan, Daisy, Bud, Toadstool, Willow, Thistle, Berries, Sprout, Acorn, Twigs }

    public enum Gaze { Wide, Sleepy, Small }

    /// <summary>
    /// The position here is the number given to Plan, so reordering gives existing numbers other
    /// faces. The order differs from Bloom's: index 2 is the Toadstool, not the Bud.
    /// </summary>
    public static readonly DuvivuFace[] Known =
    [
        new(Bloom.Fan, Gaze.Wide, Paints(0x8FA27C, 0xA8505C, 0x243B3C, 0x7C3442)),
        new(Bloom.Daisy, Gaze.Wide, Paints(0x94764E, 0xE0B03C, 0x2E3C24, 0x5E7C34)),
        new(Bloom.Toadstool, Gaze.Sleepy, Paints(0xC4B89C, 0xB03E30, 0x3C3028, 0xB8A880), HasRoots: true),
        new(Bloom.Willow, Gaze.Sleepy, Paints(0xA4B090, 0x3E7446, 0x22343E, 0x4E8088)),
        new(Bloom.Thistle, Gaze.Small, Paints(0x6C8C80, 0x9460B4, 0x2C2840, 0x5E4A84)),
        new(Bloom.Sprout, Gaze.Wide, Paints(0xB4BC68, 0x5C9C3C, 0x3A3A22, 0xC08038)),
        new(Bloom.Berries, Gaze.Wide, Paints(0xA88C90, 0x4A4C9C, 0x34243A, 0x4E7440)),
        new(Bloom.Acorn, Gaze.Small, Paints(0xB08C50, 0x5E442E, 0x30342A, 0x94602C), HasRoots: true),
        new(Bloom.Bud, Gaze.Sleepy, Paints(0x6E9458, 0xE098A8, 0x2A3A30, 0xC8C0A0)),
        new(Bloom.Twigs, Gaze.Small, Paints(0x7C7468, 0x54402E, 0x3A2A26, 0xD0742C), HasRoots: true),
    ];

    /// <summary>
    /// The eye and metal colours are the same for all ten. The leaves' colour takes the sash's
    /// place, and so also paints spots, leaves and other small growths on the head.
    /// </summary>
    private static SpeakerColours Paints(int skin, int bloom, int robe, int leaves) =>
        new(Rgb(skin), Rgb(bloom), Rgb(robe), Eye: Rgb(0x1A1012), Metal: Rgb(0xD9A84E), Rgb(leaves));
}
