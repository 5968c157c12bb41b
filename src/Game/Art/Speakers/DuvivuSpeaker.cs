using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Speakers.SpeakerPaint;

namespace Vexils.Game.Art.Speakers;

/// <summary>Duvivu: a seed for a head, petals for hair, leaves for a collar.</summary>
public static class DuvivuSpeaker
{
    public static SpeakerPlan Plan()
    {
        var speaker = new SpeakerPlan(new SpeakerColours(
            Skin: Rgb(0x8FA27C), Crest: Rgb(0xA8505C), Robe: Rgb(0x243B3C),
            Eye: Rgb(0x1A1012), Metal: Rgb(0xD9A84E), Sash: Rgb(0x7C3442)));
        AddFace(speaker);
        AddPetals(speaker);

        speaker.AddTorso(1.02, 1, 2.2, 1);
        for (int i = 0; i < 5; i++)
        {
            double degrees = i * 36, angle = degrees * Math.PI / 180;
            speaker.Grow(i % 2 == 0 ? Sash : Robe, .004, Egg(
                At(Math.Sin(angle) * .33, .235 - .022 * (i % 2), Math.Cos(angle) * .235 - .05),
                Size(.175, .02, .31)).Turned(30, degrees, 0));
        }
        speaker.Add(Metal, Egg(At(0, .075, .315), Size(.045, .06, .022)).Turned(-34, 0, 0));
        speaker.Add(Metal, Ring(At(0, .335, -.05), .165, .01, .014, rounding: .005).Turned(84, 0, 0));
        return speaker;
    }

    private static void AddFace(SpeakerPlan speaker)
    {
        // Skull, chin, brow; then neck, brow ridges, nose.
        speaker.Grow(Skin, .12,
            Egg(At(0, 1.05, 0), Size(.3, .37, .31)),
            Egg(At(0, .76, .09), Size(.155, .22, .17)),
            Egg(At(0, 1.17, .13), Size(.2, .18, .17)));
        speaker.Grow(Skin, .06,
            Spike(At(0, .66, -.04), At(0, .22, -.07), .1, .13),
            Egg(At(.17, 1.1, .225), Size(.12, .035, .07)).Turned(0, 30, -24),
            Egg(At(0, .8, .245), Size(.05, .06, .04)));

        // Eye sockets, mouth, gills. They keep the skin's paint: a paint of their own would leave ragged rims.
        speaker.Press(Skin, .045, Egg(At(.165, .985, .31), Size(.105, .1, .07)).Turned(0, 30, 14));
        speaker.Press(Skin, .014, Egg(At(0, .672, .275), Size(.06, .0085, .06)));
        for (int i = 0; i < 3; i++)
            speaker.Press(Skin, .012, Egg(
                At(.235 + .012 * i, .82 - .055 * i, .14 - .01 * i), Size(.035, .009, .06)).Turned(0, 50, -24));
        speaker.Add(Eye, Egg(At(.16, .985, .222), Size(.094, .098, .066)).Turned(0, 30, 14));
    }

    private static void AddPetals(SpeakerPlan speaker)
    {
        for (int i = 0; i < 5; i++)
        {
            double degrees = 10 + i * 20, angle = degrees * Math.PI / 180, length = .4 - .022 * i;
            speaker.Grow(Crest, .01, Egg(
                At(Math.Sin(angle) * (.2 + length * .62), 1.16 + Math.Cos(angle) * (.18 + length * .62),
                -.16 - .025 * i),
                Size(.084, length * .74, .034)).Turned(-16, 0, -degrees));
        }
        speaker.Grow(Crest, .01, Egg(At(0, 1.61, -.12), Size(.072, .33, .036)).Turned(-16, 0, 0));
        speaker.Grow(Skin, .04, Egg(At(0, 1.22, -.12), Size(.26, .24, .18)));
    }
}
