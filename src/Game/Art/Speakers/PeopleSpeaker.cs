/*
 * Builds the plan of a human bust in a flight jacket. The private Plan models the face, adds hair
 * or a hat, whiskers and goggles, and then dresses it; Pilot takes that result and winds a scarf
 * round the neck. Every step writes into one SpeakerPlan. Side pieces are given at positive x only
 * and rely on the plan's mirroring. Heights of clothing are written as a value plus Lift, while
 * those of the head are plain, so changing Lift moves the clothes against the face.
 */
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Speakers.SpeakerPaint;

namespace Vexils.Game.Art.Speakers;

/// <summary>People: a flight jacket, a high collar, and goggles that save us from drawing human eyes.</summary>
public static class PeopleSpeaker
{
    /// <summary>How much higher the shoulders sit than on other races.</summary>
    private const double Lift = .17;

    /// <summary>
    /// A known pilot by index, from 0 to 19, without the scarf that Pilot adds; any other number
    /// throws.
    /// </summary>
    public static SpeakerPlan Plan(int number = 0) => Plan(PeopleFace.Known[number]);

    /// <summary>A pilot with a face of their own, and a scarf.</summary>
    public static SpeakerPlan Pilot(PeopleFace face)
    {
        var pilot = Plan(face);
        // Three flattened eggs at y .54, .585 and .63, tilted by 8, 0 and -6 degrees, so the
        // windings do not look like a stack of plates. They share the collar's paint.
        pilot.Grow(Sash, .03,
            Egg(At(0, .37 + Lift, -.05), Size(.205, .08, .195)).Turned(8, 0, 0),
            Egg(At(0, .415 + Lift, -.047), Size(.175, .06, .17)),
            Egg(At(0, .46 + Lift, -.045), Size(.17, .06, .165)).Turned(-6, 0, 0));
        // The loose end hangs on one side only.
        pilot.AddUnmirrored(Sash, Egg(At(.1, .2 + Lift, .195), Size(.055, .2, .045)).Turned(-20, 10, 8));
        return pilot;
    }

    /// <summary>
    /// Shared by both public ways in. It gives the complete bust without a scarf.
    /// </summary>
    private static SpeakerPlan Plan(PeopleFace face)
    {
        var speaker = new SpeakerPlan(face.Colours);
        AddFace(speaker);
        AddHair(speaker, face.Cut);
        AddWhiskers(speaker, face.Whiskers);
        AddGoggles(speaker, face.Goggles);

        // Shoulder pieces, a double collar, the jacket's seams, and two bars of rank.
        speaker.AddTorso(.98, .95, 2.5, 1, Lift);
        speaker.Add(Sash, Egg(At(.46, .055 + Lift, -.06), Size(.2, .055, .21)).Turned(0, 0, -20));
        // The second ring of the collar is .075 lower and .035 wider than the first, so it shows
        // beneath it.
        for (int i = 0; i < 2; i++)
            speaker.Add(Sash,
                Ring(At(0, .36 + Lift - .075 * i, -.055), .155 + .035 * i, .02, .05, 150, .012).Turned(-82, 0, 0));
        // One seam on each side, from near the collar outwards down the chest, and two bars .045
        // apart, turned by -6 and 16 degrees to lie along the chest.
        speaker.Add(Metal,
            Rod(At(.09, .16 + Lift, .205), At(.13, -.7 + Lift, .31), .009),
            Box(At(.33, -.08 + Lift, .245), Size(.05, .016, .01), .003).Turned(-6, 16, 0),
            Box(At(.33, -.125 + Lift, .25), Size(.05, .016, .01), .003).Turned(-6, 16, 0));
        return speaker;
    }

    /// <summary>
    /// Models the bare head from large to small, with blends that shrink from .07 for the skull to
    /// .006 for the brows, so that small features are not swallowed.
    /// </summary>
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
        // The mouth line runs at y .854, midway between the lips at .865 and .842, and so has to
        // be pressed after they are there.
        speaker.Press(Skin, .008, Egg(At(0, .854, .215), Size(.056, .005, .05)));
        // The corner sits at the line's end, x .056, and rises outwards by 34 degrees, which gives
        // a slight smile.
        speaker.Press(Skin, .008, Egg(At(.056, .859, .19), Size(.014, .006, .04)).Turned(0, 0, 34));

        // With the eyes hidden, the brows have to speak.
        speaker.Grow(Crest, .006, Egg(At(.086, 1.122, .198), Size(.056, .014, .02)).Turned(0, 22, -9));
    }

    /// <summary>
    /// Every kind but None gets a strip above the lip, and all except the moustache then add
    /// something on the chin.
    /// </summary>
    private static void AddWhiskers(SpeakerPlan speaker, Whiskers whiskers)
    {
        if (whiskers == Whiskers.None)
            return;
        // A moustache alone has to be seen, so its strip is 1.6 times as long and thick. The
        // centre moves out by the same factor, from .045 to .072, so the two halves still meet in
        // the middle.
        double reach = whiskers == Whiskers.Moustache ? 1.6 : 1;
        speaker.Grow(Crest, .01,
            Egg(At(.045 * reach, .888, .21), Size(.05 * reach, .016 * reach, .028)).Turned(0, 14, -14));
        // Of the kinds that get this far only Moustache has no arm of its own; it ends in the last
        // one and grows nothing more.
        speaker.Grow(Crest, .02, whiskers switch
        {
            Whiskers.Beard => [Egg(At(0, .77, .085), Size(.135, .085, .125))],
            Whiskers.Goatee => [Egg(At(0, .745, .17), Size(.05, .08, .05))],
            Whiskers.FullBeard =>
                [Egg(At(0, .7, .13), Size(.14, .135, .12)), Egg(At(.135, .85, .07), Size(.06, .14, .09))],
            _ => [],
        });
    }

    /// <summary>
    /// Puts a round fitting at each temple, then either one visor round the face or two separate
    /// lenses on a strap.
    /// </summary>
    private static void AddGoggles(SpeakerPlan speaker, Goggles goggles)
    {
        speaker.Add(Metal, Drum(At(.222, 1.035, .05), .042, .018).Turned(0, 90, 0));
        if (goggles == Goggles.Visor)
        {
            // A ring stands upright until it is turned; 90 degrees about x lays it flat round the
            // head at eye height. The thin metal rim sits .048 above it.
            speaker.Add(Eye, Ring(At(0, 1.035, 0), .222, .014, .04, 74, .008).Turned(90, 0, 0));
            speaker.Add(Metal, Ring(At(0, 1.083, 0), .226, .012, .008, 74, .003).Turned(90, 0, 0));
            return;
        }
        // The glass is placed from this centre too, so moving the lens moves both.
        var lens = At(.092, 1.03, .205);
        bool isRound = goggles == Goggles.Round;
        speaker.Add(Dark, Ring(At(0, 1.035, 0), .212, .012, .014, 80, .004).Turned(90, 0, 0));
        // The turn by 18 degrees applies to whichever rim was chosen. Only round goggles have a
        // metal one.
        speaker.Add(isRound ? Metal : Dark,
            (isRound ? Drum(lens, .078, .028, .01) : Box(lens, Size(.086, .056, .026), .016)).Turned(0, 18, 0));
        // Turning works about a shape's own centre and does not move it, so the glass has to be
        // shifted by hand along the direction the lens faces: .023 at 18 degrees gives x .007 and
        // z .022. Another angle needs another offset.
        speaker.Add(Eye,
            Egg(lens + At(.007, 0, .022), isRound ? Size(.062, .062, .026) : Size(.074, .046, .024)).Turned(0, 18, 0));
    }

    private static void AddHair(SpeakerPlan speaker, HairCut cut)
    {
        // A close cap of hair over skull and nape, on which most cuts build. The four exceptions
        // leave the scalp bare or cover it themselves. For Crop this is the whole haircut.
        if (cut is not (HairCut.Comb or HairCut.Bald or HairCut.FlyingCap or HairCut.Wrap))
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
                // Six tufts along the middle from brow to nape. The squared term makes y fall
                // slowly and then fast, 1.27, 1.258, 1.222 down to .97, as the skull curves; the
                // tilt goes from 24 degrees forwards to 86 backwards so that each tuft stands off
                // the head.
                for (int i = 0; i < 6; i++)
                    speaker.Grow(Crest, .02, Egg(At(0, 1.27 - .012 * i * i, .13 - .075 * i), Size(.03, .13, .06))
                        .Turned(24 - 22 * i, 0, 0));
                break;
            case HairCut.Curls:
                for (int i = 0; i < 9; i++)
                {
                    // Curls every 26 degrees from -26 to 182, on a circle about the crown. Odd
                    // ones lie .05 further forward. Mirroring fills the other depth: the curl at
                    // 156 returns at 24, next to the one at 26 but in front of it.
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
            case HairCut.Braids:
                speaker.Grow(Crest, .02, Egg(At(.11, 1.22, .1), Size(.12, .07, .1)).Turned(-20, 0, -28));
                // Six beads from y .96 down to .56, swinging .012 from side to side, coming
                // forward and shrinking from .058 to .043, which reads as a plait over the
                // shoulder.
                for (int i = 0; i < 6; i++)
                    speaker.Grow(Crest, .008,
                        Egg(At(.22 + .012 * (i % 2), .96 - .08 * i, -.04 + .035 * i), Size(.058 - .003 * i)));
                break;
            case HairCut.Cloud:
                speaker.Grow(Crest, .03, Egg(At(0, 1.2, -.11), Size(.32, .29, .27)));
                // Six puffs from the top to 120 degrees break up the outline of the large egg
                // behind them.
                for (int degrees = 0; degrees <= 120; degrees += 24)
                    speaker.Grow(Crest, .02, Egg(Around(1.18, .26, degrees, -.04), Size(.095)));
                break;
            case HairCut.Knots:
                speaker.Grow(Crest, .02, Egg(At(.21, 1.35, -.05), Size(.105)),
                    Egg(At(0, 1.22, .12), Size(.16, .075, .1)));
                break;
            // The four hats are built in AddHat. Crop and Bald also come here and get nothing
            // more, as AddHat has no case for them.
            default:
                AddHat(speaker, cut);
                break;
        }
    }

    private static void AddHat(SpeakerPlan speaker, HairCut cut)
    {
        switch (cut)
        {
            case HairCut.FlyingCap:
                // Painted as hair, so the pilot's hair colour is the cap's colour. The second egg
                // is the flap over the ear.
                speaker.Grow(Crest, .02, Egg(At(0, 1.13, -.045), Size(.226, .23, .24)),
                    Egg(At(.2, .94, -.03), Size(.032, .13, .1)));
                break;
            case HairCut.PeakedCap:
                // The drum is laid flat by 90 degrees to make the band, in the jacket's colour.
                // The crown's -10 lifts its front and the peak's 14 lowers it.
                speaker.Add(Robe, Drum(At(0, 1.25, -.02), .235, .07, .02).Turned(90, 0, 0));
                speaker.Add(Sash, Egg(At(0, 1.35, 0), Size(.3, .07, .3)).Turned(-10, 0, 0));
                speaker.Add(Dark, Egg(At(0, 1.185, .18), Size(.19, .02, .16)).Turned(14, 0, 0));
                speaker.Add(Metal, Egg(At(0, 1.27, .215), Size(.04, .04, .02)));
                break;
            case HairCut.Beanie:
                speaker.Add(Sash, Egg(At(0, 1.24, -.03), Size(.23, .19, .24)), Egg(At(0, 1.45, -.04), Size(.06)),
                    Ring(At(0, 1.2, -.025), .225, .03, .045, rounding: .025).Turned(82, 0, 0));
                break;
            case HairCut.Wrap:
                // The middle egg is off centre and slanted by -26 degrees, so it and its mirror
                // image cross above the brow as two folds. The last one covers the nape, since a
                // wrap gets no hair beneath.
                speaker.Grow(Sash, .01,
                    Egg(At(0, 1.27, -.05), Size(.22, .2, .23)),
                    Egg(At(.06, 1.24, .01), Size(.22, .09, .24)).Turned(0, 0, -26),
                    Egg(At(0, 1, -.14), Size(.22, .26, .14)));
                // A pin at the front, and a ring at y .88 that hangs below the ear, whose centre
                // is at .985.
                speaker.Add(Metal, Egg(At(0, 1.24, .245), Size(.03, .04, .02)),
                    Ring(At(.215, .88, 0), .045, .01, .01).Turned(0, 50, 0));
                break;
        }
    }
}
