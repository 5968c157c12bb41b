using Vexils.Game.Art.Models;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Things.ThingPaint;

namespace Vexils.Game.Art.Things;

/// <summary>Whose gift a part carries.</summary>
public enum MakersMark { FiveFlags, Clan, Parade, Genius, Thimble, Nurse, AlreadyThere, Learner, Klings }

/// <summary>
/// Parts with a gift look like the best of their kind, in the paint of the house that made them, and fly its small
/// flag. Machines fly none: theirs are dark and burn.
/// </summary>
public static class MarkedParts
{
    private const int BestLevel = 8;

    public static Model Build(MakersMark mark, Func<int, ThingPlan> kind)
    {
        var part = kind(BestLevel);
        if (mark != MakersMark.Klings)
            AddFlag(part, isTorn: mark == MakersMark.Clan);
        return part.Build(ColoursOf(mark));
    }

    private static ThingColours ColoursOf(MakersMark mark) => mark switch
    {
        MakersMark.FiveFlags => New(0xE8E4DC, 0x2C5488, 0x6CB4F0),
        MakersMark.Clan => New(0x6C5A58, 0x40363A, 0xD84A48),
        MakersMark.Parade => New(0x7C8468, 0x3E4638, 0xF0A83C),
        MakersMark.Genius => New(0x2E6C54, 0x8C6C38, 0xF4D074),
        MakersMark.Thimble => New(0xC4BCE4, 0x544C84, 0x7CE8E0),
        MakersMark.Nurse => New(0xE4F0EC, 0x5CA898, 0x70E8B0),
        MakersMark.AlreadyThere => New(0x3C3444, 0x6C2834, 0xFF5C6C),
        MakersMark.Learner => New(0xB48C5C, 0x5C7C84, 0xB8E860),
        _ => New(0x4C4A52, 0x5E4A4A, 0xFF5A34),
    };

    private static ThingColours New(int body, int second, int accent) =>
        new(Rgb(body), Rgb(second), Rgb(accent)) { Glow = 2.2f };

    private static void AddFlag(ThingPlan part, bool isTorn)
    {
        var pole = At(-.62, .84, -.3);
        part.AddUnmirrored(Metal, Rod(pole - At(0, .9, 0), pole + At(0, .14, 0), .02));
        part.AddUnmirrored(Pale, isTorn
            ? Slab(pole, .018, .004, (0, -.13), (.46, -.09), (.16, 0), (.46, .09), (0, .13)).Turned(90, 0, 0)
            : Slab(pole, .018, .004, (0, -.13), (.46, -.13), (.35, 0), (.46, .13), (0, .13)).Turned(90, 0, 0));
    }
}
