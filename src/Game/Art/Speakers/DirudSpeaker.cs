using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Speakers.SpeakerPaint;

namespace Vexils.Game.Art.Speakers;

/// <summary>Dirud: a stack of blocks with embers in deep sockets.</summary>
public static class DirudSpeaker
{
    public static SpeakerPlan Plan()
    {
        var speaker = new SpeakerPlan(new SpeakerColours(
            Skin: Rgb(0x9A7B62), Crest: Rgb(0x6E5240), Robe: Rgb(0x4A3A34),
            Eye: Rgb(0xF5B060), Metal: Rgb(0xC99A52), Sash: Rgb(0x7A4A30)))
        {
            IsSoft = false,
        };

        // Skull, brow, jaw, forehead, nose, chin.
        speaker.Grow(Skin, .012,
            Box(At(0, .97, 0), Size(.29, .27, .27), .045),
            Box(At(0, 1.2, -.03), Size(.24, .09, .23), .025),
            Box(At(0, .66, .05), Size(.235, .12, .235), .035),
            Box(At(0, 1.075, .21), Size(.275, .045, .12), .016).Turned(14, 0, 0),
            Box(At(0, .92, .27), Size(.045, .085, .05), .016),
            Box(At(0, .6, .2), Size(.13, .06, .1), .02));
        speaker.Cut(Dark, Box(At(.13, .975, .32), Size(.09, .036, .1), .008));
        speaker.Add(Ember, Box(At(.13, .968, .225), Size(.036, .013, .02), .004));

        // Ears, neck, mouth, a crack on the brow, two steps on top.
        speaker.Grow(Skin, .015,
            Box(At(.315, .94, -.04), Size(.05, .13, .12), .02),
            Box(At(0, .42, -.04), Size(.22, .22, .19), .04));
        speaker.Cut(Dark,
            Box(At(0, .7, .3), Size(.15, .007, .06), .002),
            Box(At(.2, 1.16, .2), Size(.012, .16, .1), .002));
        speaker.Add(Crest,
            Box(At(0, 1.32, -.05), Size(.155, .05, .17), .014),
            Box(At(0, 1.41, -.07), Size(.075, .05, .1), .012));

        speaker.Grow(Robe, .01, Box(At(0, -.52, -.06), Size(.78, .6, .33), .06));
        for (int i = 0; i < 3; i++)
            speaker.Add(i % 2 == 0 ? Sash : Robe, Box(
                At(.56 + .02 * i, .215 - .135 * i, -.06),
                Size(.25 + .075 * i, .07, .29 + .035 * i), .02).Turned(0, 0, -9));
        speaker.Add(Sash, Box(At(0, .14, .17), Size(.27, .1, .13), .02).Turned(-14, 0, 0));
        speaker.Add(Metal, Box(At(0, .13, .315), Size(.055, .055, .02), .006).Turned(-14, 0, 45));
        return speaker;
    }
}
