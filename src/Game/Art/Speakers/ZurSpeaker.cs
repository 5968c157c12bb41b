/*
 * Builds the plan of a Zur bust from one entry of ZurFace.Known. Plan adds the head, then the
 * halo, then the torso and its robe of rings, all to the same SpeakerPlan, which it returns to the
 * caller. Shapes given to Add on one side get their mirror image too, which is how one outer eye
 * becomes a pair; whatever must stay lopsided goes through AddUnmirrored.
 */
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Speakers.SpeakerPaint;
using static Vexils.Game.Art.Speakers.ZurFace;

namespace Vexils.Game.Art.Speakers;

/// <summary>Zur: three eyes, a floating halo, and a robe of rings.</summary>
public static class ZurSpeaker
{
    /// <summary>
    /// The number indexes Known directly, so anything outside 0 to 12 throws.
    /// </summary>
    public static SpeakerPlan Plan(int number = 0)
    {
        var face = Known[number];
        var speaker = new SpeakerPlan(face.Colours);
        AddHead(speaker, face.Head);
        AddHalo(speaker, face.Rings);

        speaker.AddTorso(.94, 1, 2, .9);
        // Each ring lies lower and is larger than the last: from height .315 and radius .135 to
        // height .06 and radius .51. Broad sash rings alternate with thin metal ones.
        for (int i = 0; i < 4; i++)
        {
            bool isWide = i % 2 == 0;
            double halfWidth = isWide ? .05 : .012, halfHeight = isWide ? .026 : .012;
            speaker.Add(isWide ? Sash : Metal,
                Ring(At(0, .315 - .085 * i, -.05), .135 + .125 * i, halfWidth, halfHeight).Turned(90, 0, 0));
        }
        return speaker;
    }

    /// <summary>
    /// The skull's shape fixes the eyes' places as well, so a change to one of these sizes needs
    /// its eye positions checked against the new surface.
    /// </summary>
    private static void AddHead(SpeakerPlan speaker, Skull head)
    {
        // Egg takes the last arm. Only one outer eye is placed, at positive x, for the mirroring
        // to double; the third lies at x 0.
        var (skull, outer, third, thirdSize) = head switch
        {
            Skull.Wide => (Size(.31, .245, .25), At(.175, 1.02, .165), At(0, 1.04, .222), 1.5f),
            Skull.Tall => (Size(.205, .37, .25), At(.098, .95, .192), At(0, 1.14, .212), 1.8f),
            _ => (Size(.235, .31, .25), At(.11, 1, .196), At(0, 1.168, .212), 1),
        };
        // On a tall head the third eye outgrows the others: its half width is .038 * 1.8 = .068,
        // against .062 * .76 = .047 for an outer one.
        float outerSize = head == Skull.Tall ? .76f : 1;
        speaker.Grow(Skin, .1, Egg(At(0, 1.05, 0), skull), Egg(At(0, .82, .07), Size(.115, .15, .13)));
        speaker.Grow(Skin, .05, Spike(At(0, .74, -.02), At(0, .22, -.06), .068, .1));
        // Hollows for the eyes, pressed into skin that has been grown by now. Each is a little
        // larger than its eye, lies farther forward and shares its scale and turn; change both
        // together, or the eye no longer fits its hollow.
        speaker.Press(Skin, .035,
            Egg(outer + At(.005, 0, .074), Size(.07, .085, .06) * outerSize).Turned(0, 26, -18),
            Egg(third + At(0, 0, .073), Size(.045 * thirdSize, .058 * thirdSize, .06)));
        speaker.Add(Eye,
            Egg(outer, Size(.062 * outerSize, .076 * outerSize, .045)).Turned(0, 26, -18),
            Egg(third, Size(.038 * thirdSize, .05 * thirdSize, .04)));
    }

    /// <summary>
    /// There is no default case: a new Halo value without a case here gives a head with no halo,
    /// and no error.
    /// </summary>
    private static void AddHalo(SpeakerPlan speaker, Halo halo)
    {
        switch (halo)
        {
            case Halo.Double:
                speaker.Add(Metal, Ring(At(0, 1.17, -.14), .42, .014, .03, rounding: .007).Turned(-16, 0, 0));
                speaker.Add(Crest, Ring(At(0, 1.17, -.14), .49, .012, .016, 138, .004).Turned(-16, 0, 0));
                foreach (var degrees in (int[])[0, 52]) speaker.Add(
                    Metal, Egg(Around(1.17, .48, degrees, -.25), Size(.03)));
                break;
            case Halo.Flat:
                speaker.Add(Ember, Ring(At(0, 1.53, 0), .27, .018, .018).Turned(108, 0, 0));
                speaker.Add(Crest, Ring(At(0, .6, -.03), .19, .03, .02).Turned(104, 0, 0));
                break;
            case Halo.Orbit:
                // Unmirrored, since the ring is tilted sideways and a mirror image would add a
                // second one across it.
                speaker.AddUnmirrored(Crest,
                    Ring(At(0, 1.22, 0), .4, .055, .014).Facing(Vector3.Normalize(At(.3, 1, .22))));
                speaker.AddUnmirrored(Metal, Egg(At(.24, 1.47, 0), Size(.055)));
                break;
            case Halo.Crossed:
                // Here the mirror image is wanted: the axis leans to the side by .62, so the copy
                // leans the other way and the two rings cross.
                speaker.Add(Crest,
                    Ring(At(0, 1.22, -.03), .42, .016, .03).Facing(Vector3.Normalize(At(.62, .66, -.42))));
                speaker.Add(Ember, Egg(At(0, 1.55, 0), Size(.04)));
                break;
            case Halo.Beads:
                // Six beads, from 0 to 130 degrees, shrinking from .075 to .036.
                for (int degrees = 0; degrees <= 130; degrees += 26)
                    speaker.Add(Crest, Egg(Around(1.14, .39, degrees, -.04), Size(.075 - degrees * .0003)));
                break;
            case Halo.Crescent:
                speaker.Add(Crest, Drum(At(0, 1.38, -.1), .38, .03, .02));
                // The cut must follow the disc it bites into. It spans heights 1.27 to 1.93 and
                // the disc 1.00 to 1.76, which leaves a sickle .27 thick at the bottom with its
                // horns upwards. Its greater depth, .06 against .03, takes it right through.
                speaker.Cut(Crest, Drum(At(0, 1.6, -.1), .33, .06));
                break;
            case Halo.Disc:
                speaker.Add(Crest, Drum(At(0, 1.17, -.28), .42, .018));
                speaker.Add(Metal, Ring(At(0, 1.17, -.26), .42, .018, .025));
                break;
            case Halo.Ears:
                speaker.Add(Crest, Ring(At(.33, 1.2, 0), .11, .028, .025));
                speaker.Add(Metal, Ring(At(.31, .95, .02), .085, .014, .014),
                    Ring(At(.28, .77, .02), .055, .014, .014));
                break;
            case Halo.Tower:
                // Four rings narrow as they rise, from radius .27 at height 1.29 to .075 at 1.59.
                for (int i = 0; i < 4; i++)
                    speaker.Add(i % 2 == 0 ? Crest : Metal,
                        Ring(At(0, 1.29 + .1 * i, 0), .27 - .065 * i, .035, .028, rounding: .02).Turned(96, 0, 0));
                break;
            case Halo.Hood:
                for (int i = 0; i < 3; i++)
                    speaker.Add(i == 0 ? Sash : Crest, Ring(At(0, 1.04, .1 - .14 * i), .33 + .03 * (i % 2), .05, .08,
                        160, .04));
                speaker.Add(Crest, Egg(At(0, 1.04, -.2), Size(.36, .38, .14)));
                break;
            case Halo.Chain:
                foreach (var degrees in (int[])[0, 42, 84])
                    speaker.Add(degrees == 42 ? Crest : Metal,
                        Ring(Around(1.12, .38, degrees, degrees == 42 ? -.08 : -.04), .13, .02, .02));
                break;
            case Halo.Wheel:
                speaker.Add(Crest, Ring(At(0, 1.12, -.18), .41, .03, .025));
                // Six spokes, 30 degrees apart, run from .2 to .51 and so stick out past the rim
                // at .41.
                for (int degrees = 0; degrees <= 150; degrees += 30)
                    speaker.Add(Metal,
                        Spike(Around(1.12, .2, degrees, -.15), Around(1.12, .51, degrees, -.15), .014, .022));
                break;
            case Halo.Moons:
                // The moons differ in size and height from side to side, so none is mirrored. The
                // ring below shares the centre of the largest and clears it, .16 against .115.
                speaker.AddUnmirrored(Crest, Egg(At(-.31, 1.4, 0), Size(.115)), Egg(At(.34, 1.2, 0), Size(.06)));
                speaker.AddUnmirrored(Metal, Egg(At(.17, 1.53, 0), Size(.075)), Egg(At(-.33, .92, .05), Size(.045)),
                    Ring(At(-.31, 1.4, 0), .16, .018, .012).Facing(Vector3.Normalize(At(-.4, 1, .3))));
                break;
        }
    }
}
