/*
 * Builds the plan of a Duvivu bust, mostly from egg shapes that grow into one another. Plan looks
 * up a face, models the head, sets the eyes, puts a growth on top and then adds roots, torso, leaf
 * collar and metal to the same SpeakerPlan. The growths assume the skull that AddFace leaves, so
 * its measures and theirs belong together. Side pieces are given at positive x only and rely on
 * the plan's mirroring; lopsided ones use AddUnmirrored.
 */
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Speakers.DuvivuFace;
using static Vexils.Game.Art.Speakers.SpeakerPaint;

namespace Vexils.Game.Art.Speakers;

/// <summary>Duvivu: a seed for a head, petals for hair, leaves for a collar.</summary>
public static class DuvivuSpeaker
{
    /// <summary>
    /// The number is an index into Known, from 0 to 9; any other throws.
    /// </summary>
    public static SpeakerPlan Plan(int number = 0)
    {
        var face = Known[number];
        var speaker = new SpeakerPlan(face.Colours);
        AddFace(speaker);
        AddEyes(speaker, face.Eyes);
        AddGrowth(speaker, face.Growth);
        // The flag is part of the loop's condition, so a face without roots skips it. The roots
        // start under the chin at x 0, .05 and .1 and spread to 0, .085 and .17; the outer ones
        // end higher, at y .48 against .38.
        for (int i = 0; face.HasRoots && i < 3; i++)
            speaker.Grow(Skin, .02, Spike(
                At(.05 * i, .62 + .02 * i, .18 - .02 * i), At(.085 * i, .38 + .05 * i, .26 - .03 * i), .036, .012));

        speaker.AddTorso(1.02, 1, 2.2, 1);
        for (int i = 0; i < 5; i++)
        {
            // Zero degrees is the front. Leaves stand at 0, 36, 72, 108 and 144 degrees, so
            // mirroring makes nine and leaves the middle of the back open.
            double degrees = i * 36, angle = double.DegreesToRadians(degrees);
            // Every second leaf is in the robe's colour and .042 lower, so two rows overlap. The
            // leaf is tipped by 30 about x before it is swung round by its own angle, so each one
            // leans outwards from the neck, whatever its place.
            speaker.Grow(i % 2 == 0 ? Sash : Robe, .004, Leaf(
                At(Math.Sin(angle) * .33, .235 - .042 * (i % 2), Math.Cos(angle) * .235 - .05),
                .17, .3, .018).Turned(30, degrees, 0));
        }
        speaker.Add(Metal, Egg(At(0, .075, .315), Size(.045, .06, .022)).Turned(-34, 0, 0));
        speaker.Add(Metal, Ring(At(0, .335, -.05), .165, .01, .014, rounding: .005).Turned(84, 0, 0));
        return speaker;
    }

    /// <summary>
    /// Lays down the bare head in skin. Broad masses come first, with a large blend of .12, then
    /// neck, brow ridges and nose with half of that, so that they keep more of their own shape.
    /// </summary>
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

        // Mouth and gills keep the skin's paint, like the eye sockets: a paint of their own would leave ragged rims.
        speaker.Press(Skin, .014, Egg(At(0, .672, .275), Size(.06, .0085, .06)));
        // Three gills on each side, each .055 lower than the last and slightly further out and
        // back, to follow the cheek.
        for (int i = 0; i < 3; i++)
            speaker.Press(Skin, .012, Egg(
                At(.235 + .012 * i, .82 - .055 * i, .14 - .01 * i), Size(.035, .009, .06)).Turned(0, 50, -24));
    }

    /// <summary>
    /// Presses a socket first and then sets the eyeball into it, both scaled by the same size so
    /// that they keep fitting.
    /// </summary>
    private static void AddEyes(SpeakerPlan speaker, Gaze gaze)
    {
        float size = gaze == Gaze.Small ? .64f : 1;
        // A small eye has to sit further forward, or it would sink into the head: .245 + .64 *
        // .066 is about .287, nearly the same front as .222 + .066 = .288.
        double ahead = gaze == Gaze.Small ? .245 : .222;
        speaker.Press(Skin, .045, Egg(At(.165, .985, .31), Size(.105, .1, .07) * size).Turned(0, 30, 14));
        speaker.Add(Eye, Egg(At(.16, .985, ahead), Size(.094, .098, .066) * size).Turned(0, 30, 14));
        // The lid is a little larger than the eye and centred .055 above it, so it hides the upper
        // part and leaves the lower open. Sleepy eyes have full size, so its measures need no
        // scaling.
        if (gaze == Gaze.Sleepy)
            speaker.Grow(Skin, .01, Egg(At(.16, 1.04, .232), Size(.11, .06, .078)).Turned(0, 30, -10));
    }

    private static void AddGrowth(SpeakerPlan speaker, Bloom growth)
    {
        switch (growth)
        {
            case Bloom.Fan:
                AddFan(speaker);
                break;
            case Bloom.Daisy:
                // Seven petals from 0 to 144 degrees, thirteen once mirrored. Turning by -degrees
                // points a petal's long axis away from the centre: at 0 it stands up, at 72 it
                // leans far to the side.
                for (int degrees = 0; degrees <= 144; degrees += 24)
                    speaker.Grow(Crest, .01,
                        Egg(Around(1.04, .41, degrees, -.04), Size(.075, .16, .03)).Turned(0, 0, -degrees));
                break;
            case Bloom.Bud:
                speaker.Grow(Crest, .008,
                    Egg(At(0, 1.46, .15), Size(.14, .25, .09)).Turned(-14, 0, 0),
                    Egg(At(.19, 1.42, .02), Size(.11, .28, .18)).Turned(0, 0, -8),
                    Egg(At(0, 1.45, -.15), Size(.17, .28, .1)));
                break;
            case Bloom.Toadstool:
                speaker.Add(Crest, Egg(At(0, 1.36, 0), Size(.5, .17, .46)), Egg(At(0, 1.43, 0), Size(.33, .19, .32)));
                // The spots are scattered by hand and differ from side to side, so they must not
                // be mirrored.
                speaker.AddUnmirrored(Sash,
                    Egg(At(-.2, 1.44, .33), Size(.07, .05, .05)), Egg(At(.1, 1.4, .41), Size(.06, .045, .04)),
                    Egg(At(-.02, 1.55, .2), Size(.06, .04, .06)), Egg(At(-.39, 1.42, .16), Size(.05, .05, .07)),
                    Egg(At(.27, 1.47, .22), Size(.05)));
                break;
            case Bloom.Willow:
                speaker.Grow(Crest, .01, Egg(At(.15, 1.32, .1), Size(.1, .23, .2)).Turned(0, 0, 52));
                // Four hanging strands that follow the head from the temple to the back: x goes
                // .32, .325, .29, .215 while z falls from .06 to -.24. The squared term is what
                // brings the last ones in again.
                for (int i = 0; i < 4; i++)
                    speaker.Grow(Crest, .008, Egg(At(.32 + .025 * i - .02 * i * i, .98 - .07 * i, .06 - .1 * i),
                        Size(.06, .36, .07)).Turned(0, 0, 7));
                break;
            case Bloom.Thistle:
                // Three rows of spines from front to back, four to a row. The middle row starts at
                // 11 degrees, half a step, so its spines stand in the gaps of the others. Their
                // tips spread in z twice as fast as their feet, so the rows fan out.
                for (int row = 0; row < 3; row++)
                    for (int degrees = row % 2 * 11; degrees <= 80; degrees += 22)
                        speaker.Add(Crest, Spike(Around(1.14, .18, degrees, .12 - .13 * row),
                            Around(1.14, .52 - .05 * row, degrees, .26 - .26 * row), .055, .012));
                break;
            case Bloom.Berries:
                // Each row reaches further down the sides: to 60, 86 and 112 degrees. The last
                // berry of the third row falls exactly on 112, so the comparison has to include
                // its limit. The middle row is shifted by half a step.
                for (int row = 0; row < 3; row++)
                    for (int degrees = row % 2 * 14; degrees <= 60 + 26 * row; degrees += 28)
                        speaker.Add(Crest, Egg(Around(1.1, .27 + .045 * row, degrees, .2 - .13 * row), Size(.085)));
                speaker.AddUnmirrored(Sash, Egg(At(.12, 1.58, 0), Size(.07, .15, .025)).Turned(0, 0, -40));
                break;
            case Bloom.Sprout:
                speaker.Grow(Crest, .03, Spike(At(0, 1.38, 0), At(0, 1.54, 0), .045, .025));
                speaker.Grow(Crest, .01, Egg(At(.19, 1.59, 0), Size(.085, .21, .03)).Turned(0, 0, -72));
                break;
            case Bloom.Acorn:
                // Three flattened eggs, each .08 higher and .07 narrower, make the stepped cup.
                for (int i = 0; i < 3; i++)
                    speaker.Add(Crest, Egg(At(0, 1.25 + .08 * i, .01), Size(.37 - .07 * i, .1, .38 - .07 * i)));
                speaker.AddUnmirrored(Crest, Spike(At(0, 1.48, 0), At(.07, 1.64, 0), .04, .025));
                break;
            case Bloom.Twigs:
                // The second twig starts at the first one's end with the same thickness, .03, so
                // the joint stays smooth. The third branches off a little below that joint. Moving
                // one means moving the others.
                speaker.Grow(Crest, .02,
                    Spike(At(.14, 1.32, .04), At(.27, 1.5, .04), .05, .03),
                    Spike(At(.27, 1.5, .04), At(.2, 1.66, .04), .03, .014),
                    Spike(At(.24, 1.45, .04), At(.44, 1.5, .04), .028, .014));
                speaker.Add(Sash,
                    Egg(At(.43, 1.42, .06), Size(.045, .085, .02)),
                    Egg(At(.13, 1.63, .06), Size(.08, .042, .02)).Turned(0, 0, 20));
                break;
        }
    }

    /// <summary>
    /// Five petals to each side, at 10 to 90 degrees, and one upright in the middle. The outer ones
    /// are shorter and further back.
    /// </summary>
    private static void AddFan(SpeakerPlan speaker)
    {
        for (int i = 0; i < 5; i++)
        {
            double degrees = 10 + i * 20, length = .4 - .022 * i;
            // The centre moves out by .62 of the length while the half length is .74 of it, so the
            // inner end stays near .2 - .12 * length: .152 for the first petal and .163 for the
            // last. Lengths can change without pulling the feet apart.
            speaker.Grow(Crest, .01, Egg(Around(1.15, .2 + length * .62, degrees, -.16 - .025 * i),
                Size(.084, length * .74, .034)).Turned(-16, 0, -degrees));
        }
        speaker.Grow(Crest, .01, Egg(At(0, 1.61, -.12), Size(.072, .33, .036)).Turned(-16, 0, 0));
        // A mound of skin over the petals' feet joins them to the skull.
        speaker.Grow(Skin, .04, Egg(At(0, 1.22, -.12), Size(.26, .24, .18)));
    }
}
