using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Speakers.SpeakerPaint;

namespace Vexils.Game.Art.Speakers;

/// <summary>Zur: three eyes, a floating halo, and a robe of rings.</summary>
public static class ZurSpeaker
{
    public static SpeakerPlan Plan()
    {
        var speaker = new SpeakerPlan(new SpeakerColours(
            Skin: Rgb(0xA898B8), Crest: Rgb(0x5A4A78), Robe: Rgb(0x32284A),
            Eye: Rgb(0x1E1230), Metal: Rgb(0xC8B0D8), Sash: Rgb(0x7A5690)));

        speaker.Grow(Skin, .1, Egg(At(0, 1.05, 0), Size(.235, .31, .25)), Egg(At(0, .82, .07), Size(.115, .15, .13)));
        speaker.Grow(Skin, .05, Spike(At(0, .74, -.02), At(0, .22, -.06), .068, .1));
        speaker.Press(Skin, .035,
            Egg(At(.115, 1, .27), Size(.07, .085, .06)).Turned(0, 26, -18),
            Egg(At(0, 1.17, .285), Size(.045, .058, .06)));
        speaker.Add(Eye,
            Egg(At(.11, 1, .196), Size(.062, .076, .045)).Turned(0, 26, -18),
            Egg(At(0, 1.168, .212), Size(.038, .05, .036)));

        // The halo: a full ring, an open one around it, and three beads.
        speaker.Add(Metal, Ring(At(0, 1.22, -.14), .5, .014, .03, rounding: .007).Turned(-16, 0, 0));
        speaker.Add(Crest, Ring(At(0, 1.22, -.14), .57, .008, .016, 138, .004).Turned(-16, 0, 0));
        foreach (double angle in (double[])[0, .9])
            speaker.Add(Metal, Egg(At(Math.Sin(angle) * .57, 1.22 + Math.Cos(angle) * .55, -.3), Size(.026)));

        speaker.AddTorso(.94, 1, 2, .9);
        for (int i = 0; i < 4; i++)
        {
            bool isWide = i % 2 == 0;
            double halfWidth = isWide ? .05 : .012, halfHeight = isWide ? .026 : .012;
            speaker.Add(isWide ? Sash : Metal,
                Ring(At(0, .315 - .085 * i, -.05), .135 + .125 * i, halfWidth, halfHeight).Turned(90, 0, 0));
        }
        return speaker;
    }
}
