using Vexils.Game.Art.Models;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Speakers.SpeakerPaint;

namespace Vexils.Game.Art.Speakers;

/// <summary>People: a flight jacket, a high collar, and goggles that save us from drawing human eyes.</summary>
public static class PeopleSpeaker
{
    /// <summary>How much higher the shoulders sit than on other races.</summary>
    private const double Lift = .17;

    public static SpeakerPlan Plan() => Plan(PeopleFace.Known[0]);

    /// <summary>A pilot with a face of their own, and a scarf.</summary>
    public static Model Pilot(PeopleFace face)
    {
        var pilot = Plan(face);
        pilot.Grow(Sash, .03,
            Egg(At(0, .37 + Lift, -.05), Size(.205, .08, .195)).Turned(8, 0, 0),
            Egg(At(0, .46 + Lift, -.045), Size(.17, .06, .165)).Turned(-6, 0, 0));
        pilot.AddUnmirrored(Sash, Egg(At(.1, .2 + Lift, .15), Size(.055, .2, .03)).Turned(-18, 10, 8));
        return SpeakerModels.Of(pilot, pilot.Colours);
    }

    private static SpeakerPlan Plan(PeopleFace face)
    {
        var speaker = new SpeakerPlan(face.Colours);
        AddFace(speaker);
        AddHair(speaker, face.Cut);
        if (face.HasBeard)
            speaker.Grow(Crest, .03, Egg(At(0, .77, .085), Size(.125, .085, .115)),
                Egg(At(.045, .885, .2), Size(.05, .016, .025)).Turned(0, 0, -14));

        // Goggles: glass, rim, and a screw on each side.
        speaker.Add(Eye, Ring(At(0, 1.035, 0), .222, .014, .04, 74, .008).Turned(90, 0, 0));
        speaker.Add(Metal,
            Ring(At(0, 1.083, 0), .226, .012, .008, 74, .003).Turned(90, 0, 0),
            Drum(At(.222, 1.035, .05), .042, .018).Turned(0, 90, 0));

        // Shoulder pieces, a double collar, the jacket's seams, and two bars of rank.
        speaker.AddTorso(.98, .95, 2.5, 1, Lift);
        speaker.Add(Sash, Egg(At(.46, .055 + Lift, -.06), Size(.2, .055, .21)).Turned(0, 0, -20));
        for (int i = 0; i < 2; i++)
            speaker.Add(Sash,
                Ring(At(0, .36 + Lift - .075 * i, -.055), .155 + .035 * i, .02, .05, 150, .012).Turned(-82, 0, 0));
        speaker.Add(Metal,
            Rod(At(.09, .16 + Lift, .205), At(.13, -.7 + Lift, .31), .009),
            Box(At(.33, -.08 + Lift, .245), Size(.05, .016, .01), .003).Turned(-6, 16, 0),
            Box(At(.33, -.125 + Lift, .25), Size(.05, .016, .01), .003).Turned(-6, 16, 0));
        return speaker;
    }

    private static void AddFace(SpeakerPlan speaker)
    {
        speaker.Grow(Skin, .07,
            Egg(At(0, 1.04, -.01), Size(.195, .25, .225)),
            Egg(At(0, .85, .065), Size(.125, .135, .14)),
            Egg(At(.06, .8, .08), Size(.07, .05, .09)));
        speaker.Grow(Skin, .03, // nose and lips
            Egg(At(0, .955, .225), Size(.024, .07, .04)).Turned(-16, 0, 0),
            Egg(At(0, .865, .195), Size(.045, .012, .022)),
            Egg(At(0, .842, .192), Size(.038, .014, .022)));
        speaker.Grow(Skin, .05, Spike(At(0, .8, -.05), At(0, .3, -.07), .095, .115));
        speaker.Grow(Skin, .02, Egg(At(.2, .985, -.02), Size(.022, .055, .035)));
        speaker.Press(Skin, .008, Egg(At(0, .854, .215), Size(.056, .005, .05)));
        speaker.Press(Skin, .008, Egg(At(.056, .859, .19), Size(.014, .006, .04)).Turned(0, 0, 34));

        // With the eyes hidden, the brows have to speak.
        speaker.Grow(Crest, .006, Egg(At(.086, 1.122, .198), Size(.056, .014, .02)).Turned(0, 22, -9));
    }

    private static void AddHair(SpeakerPlan speaker, HairCut cut)
    {
        if (cut == HairCut.FlyingCap) // leather, with flaps over the ears
        {
            speaker.Grow(Crest, .02, Egg(At(0, 1.13, -.045), Size(.226, .23, .24)),
                Egg(At(.2, .94, -.03), Size(.032, .13, .1)));
            return;
        }
        if (cut != HairCut.Comb)
            speaker.Grow(Crest, .03,
                Egg(At(0, 1.155, -.055), Size(.222, .205, .225)),
                Egg(At(0, 1.02, -.15), Size(.195, .24, .12)));
        switch (cut)
        {
            case HairCut.Quiff:
                speaker.Grow(Crest, .03, Egg(At(.03, 1.24, .11), Size(.17, .085, .11)).Turned(-18, 0, -8));
                break;
            case HairCut.Bun:
                speaker.Grow(Crest, .03, Egg(At(0, 1.42, -.1), Size(.095, .085, .095)));
                break;
            case HairCut.Comb:
                for (int i = 0; i < 6; i++)
                    speaker.Grow(Crest, .02, Egg(At(0, 1.27 - .012 * i * i, .13 - .075 * i), Size(.03, .13, .06))
                        .Turned(24 - 22 * i, 0, 0));
                break;
            case HairCut.Curls:
                for (int i = 0; i < 9; i++)
                {
                    double angle = (i - 1) * 26 * Math.PI / 180;
                    speaker.Grow(Crest, .02, Egg(
                        At(Math.Cos(angle) * .2, 1.13 + Math.Sin(angle) * .2, -.08 + .05 * (i % 2)), Size(.085)));
                }
                speaker.Grow(Crest, .02, Egg(At(.07, 1.29, .09), Size(.08)), Egg(At(.15, 1.23, .09), Size(.07)));
                break;
            case HairCut.Bob:
                speaker.Grow(Crest, .03,
                    Egg(At(.185, .95, -.045), Size(.065, .25, .15)),
                    Egg(At(.07, 1.22, .11), Size(.13, .075, .1)).Turned(-20, 0, 14),
                    Egg(At(0, .92, -.17), Size(.2, .25, .11)));
                break;
        }
    }
}
