/*
 * Builds the plan of a Dirud bust from blocks. Plan looks up a face, lays down the head, lets
 * AddEyes, AddJaw and AddRoof add what differs from face to face, and ends with robe, shoulders
 * and clasp. All of them write into the same SpeakerPlan, and hollows are cut before anything is
 * set into them. Pieces beside the middle are given at positive x only and rely on the plan's
 * mirroring; what differs from left to right goes through AddUnmirrored.
 */
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Speakers.DirudFace;
using static Vexils.Game.Art.Speakers.SpeakerPaint;

namespace Vexils.Game.Art.Speakers;

/// <summary>Dirud: a stack of blocks with embers in deep sockets.</summary>
public static class DirudSpeaker
{
    /// <summary>
    /// The number is an index into Known, from 0 to 9; any other throws. Without one, the first
    /// face is built.
    /// </summary>
    public static SpeakerPlan Plan(int number = 0)
    {
        var face = Known[number];
        var speaker = new SpeakerPlan(face.Colours) { IsSoft = false };

        // Skull, forehead, jaw, brow, nose, chin; then ears and neck.
        speaker.Grow(Skin, .012,
            Box(At(0, .97, 0), Size(.29, .27, .27), .045),
            Box(At(0, 1.2, -.03), Size(.24, .09, .23), .025),
            Box(At(0, .66, .05), Size(face.Jaw == Chin.Wide ? .35 : .235, .12, .235), .035),
            Box(At(0, 1.075, .21), Size(.275, .045, .12), .016).Turned(14, 0, 0),
            Box(At(0, .92, .27), Size(.045, .085, .05), .016),
            Box(At(0, .6, .2), Size(.13, .06, .1), .02));
        speaker.Grow(Skin, .015,
            Box(At(.315, .94, -.04), Size(.05, .13, .12), .02),
            Box(At(0, .42, -.04), Size(.22, .22, .19), .04));
        // A thin, tall cut in the forehead, made before the roof is added so that it marks the
        // skull alone.
        speaker.Cut(Dark, Box(At(.2, 1.16, .2), Size(.012, .16, .1), .002));
        AddEyes(speaker, face.Eyes);
        AddJaw(speaker, face.Jaw);
        AddRoof(speaker, face.Roof);

        speaker.Grow(Robe, .01, Box(At(0, -.52, -.06), Size(.78, .6, .33), .06));
        // Three shoulder plates, each lower, wider and further out than the last: x .56, .58, .6,
        // y .215, .08, -.055 and width .25, .325, .4. The paints alternate sash, robe, sash. The
        // turn of -9 lets the outer ends drop.
        for (int i = 0; i < 3; i++)
            speaker.Add(i % 2 == 0 ? Sash : Robe, Box(
                At(.56 + .02 * i, .215 - .135 * i, -.06),
                Size(.25 + .075 * i, .07, .29 + .035 * i), .02).Turned(0, 0, -9));
        speaker.Add(Sash, Box(At(0, .14, .17), Size(.27, .1, .13), .02).Turned(-14, 0, 0));
        // Turned takes z first, so the square is set on its corner by the 45 degrees and then
        // tipped by the same -14 as the sash piece behind it. Change both tilts together.
        speaker.Add(Metal, Box(At(0, .13, .315), Size(.055, .055, .02), .006).Turned(-14, 0, 45));
        return speaker;
    }

    /// <summary>
    /// Each kind of eye is a dark hollow with an ember at its back. The ember lies partly within
    /// the space of the cut, so it has to come after it.
    /// </summary>
    private static void AddEyes(SpeakerPlan speaker, Slot eyes)
    {
        switch (eyes)
        {
            case Slot.Pair:
                speaker.Cut(Dark, Box(At(.13, .975, .32), Size(.09, .036, .1), .008));
                speaker.Add(Ember, Box(At(.13, .968, .225), Size(.042, .018, .02), .004));
                break;
            case Slot.Slit:
                speaker.Cut(Dark, Box(At(0, .975, .32), Size(.24, .036, .1), .008));
                speaker.Add(Ember, Box(At(0, .968, .225), Size(.19, .014, .02), .004));
                break;
            case Slot.Portholes:
                // The raised rim comes first, then a narrower drum (.062 against .088) is cut out
                // of it, and the ember goes into the hole.
                speaker.Add(Crest, Drum(At(.14, .955, .27), .088, .035));
                speaker.Cut(Dark, Drum(At(.14, .955, .33), .062, .06));
                speaker.Add(Ember, Drum(At(.14, .955, .265), .03, .02));
                break;
        }
    }

    private static void AddJaw(SpeakerPlan speaker, Chin jaw)
    {
        // Every jaw gets this thin mouth line, longer on the wide jaw to suit the broader block
        // that Plan gives it. That is all Wide needs, so neither it nor Plain has a case below.
        speaker.Cut(Dark, Box(At(0, .7, .3), Size(jaw == Chin.Wide ? .26 : .15, .009, .06), .002));
        switch (jaw)
        {
            case Chin.Stairs:
                // Four slabs going down from the mouth, at y .62, .535, .45 and .365. Their width
                // shrinks from .25 to .076 and their depth from .1 to .076, so they taper to a
                // point.
                for (int i = 0; i < 4; i++)
                    speaker.Add(Crest, Box(At(0, .62 - .085 * i, .24), Size(.25 - .058 * i, .048, .1 - .008 * i)));
                speaker.Add(Crest, Box(At(.12, .765, .29), Size(.1, .028, .04)).Turned(0, 0, -10));
                break;
            case Chin.Grate:
                speaker.Cut(Dark, Box(At(0, .68, .32), Size(.18, .06, .08)));
                // Bars at x 0, .07 and .14 stand in the opening just cut; with the mirrored ones
                // that makes five.
                for (int i = 0; i < 3; i++)
                    speaker.Add(Metal, Box(At(.07 * i, .68, .265), Size(.016, .07, .02), .004));
                break;
            case Chin.Tusks:
                // The turn of -10 about z leans the top of the tusk outwards.
                speaker.Add(Metal, Box(At(.18, .74, .31), Size(.035, .1, .035)).Turned(0, 0, -10));
                break;
        }
    }

    /// <summary>
    /// Puts one roof on top of the forehead block, whose centre is at y 1.2. Roofs differ in their
    /// lowest piece, so moving the forehead means checking each case for gaps.
    /// </summary>
    private static void AddRoof(SpeakerPlan speaker, Top roof)
    {
        switch (roof)
        {
            case Top.Steps:
                speaker.Add(Crest,
                    Box(At(0, 1.32, -.05), Size(.155, .05, .17), .014),
                    Box(At(0, 1.41, -.07), Size(.075, .05, .1), .012));
                break;
            case Top.Battlements:
                speaker.Add(Crest, Box(At(0, 1.32, 0), Size(.35, .14, .32), .014));
                // The notches are painted like the block, so they look carved from it. Each cut is
                // longer than the block in its own direction, .4 against .32 in z and .4 against
                // .35 in x, and so runs right through.
                speaker.Cut(Crest,
                    Box(At(.14, 1.45, 0), Size(.06, .1, .4)), Box(At(0, 1.45, 0), Size(.4, .1, .2)));
                break;
            case Top.Lintel:
                speaker.Add(Crest,
                    Box(At(0, 1.25, 0), Size(.5, .05, .38), .016), Box(At(0, 1.35, 0), Size(.27, .06, .25), .016));
                break;
            case Top.Chimneys:
                // Two chimneys of unequal height, each a shaft with a wider cap, which is why they
                // must not be mirrored.
                speaker.AddUnmirrored(Crest,
                    Box(At(-.13, 1.38, 0), Size(.07, .14, .08)), Box(At(-.13, 1.5, 0), Size(.095, .028, .105)),
                    Box(At(.12, 1.32, 0), Size(.06, .09, .07)), Box(At(.12, 1.4, 0), Size(.085, .025, .095)));
                break;
            case Top.Gable:
                // A slab's outline lies in the xz plane. The turn of -90 about x makes its z point
                // up, so the corner (0, .25) becomes the ridge at y 1.2 + .25 = 1.45, and the
                // slab's thickness runs from front to back.
                speaker.Add(Skin, Slab(At(0, 1.2, -.02), .24, .01, (-.3, 0), (.3, 0), (0, .25)).Turned(-90, 0, 0));
                // The roof slab follows the triangle's side, which falls .25 over .3, or about 40
                // degrees. A change to the outline needs a new angle here.
                speaker.Add(Crest, Box(At(.2, 1.33, 0), Size(.29, .032, .33)).Turned(0, 0, -38));
                break;
            case Top.Dome:
                speaker.Add(Crest, Egg(At(0, 1.23, -.02), Size(.28, .22, .27)));
                speaker.Add(Metal, Box(At(0, 1.19, -.01), Size(.3, .022, .285)),
                    Spike(At(0, 1.43, -.02), At(0, 1.55, -.02), .04, .012));
                break;
            case Top.Arch:
                // The posts stand at x .39, the ring's own measure, and the sash block sits at y
                // 1.47, which is 1.08 + .39. The three have to change together.
                speaker.Add(Crest, Ring(At(0, 1.08, -.04), .39, .06, .12, 100),
                    Box(At(.39, .9, -.04), Size(.07, .14, .13)));
                speaker.Add(Sash, Box(At(0, 1.47, -.03), Size(.06, .085, .145)));
                break;
            case Top.Towers:
                speaker.Add(Crest,
                    Box(At(.33, 1.22, .04), Size(.085, .19, .1)), Box(At(.36, 1.45, .04), Size(.05, .07, .06)));
                break;
            case Top.Ruin:
                // Broken masonry on the left and rounded lumps mostly on the right: mirroring
                // would make the ruin regular.
                speaker.AddUnmirrored(Skin,
                    Box(At(-.11, 1.34, 0), Size(.15, .055, .2)), Box(At(-.17, 1.445, -.02), Size(.085, .052, .15)));
                speaker.AddUnmirrored(Crest,
                    Egg(At(.16, 1.29, .08), Size(.15, .06, .17)), Egg(At(.28, 1.19, .14), Size(.06, .11, .11)),
                    Egg(At(-.16, 1.5, 0), Size(.09, .035, .13)));
                break;
            case Top.Visor:
                speaker.Add(Crest,
                    Box(At(0, 1.21, 0), Size(.33, .13, .31), .05), Box(At(0, 1.1, .3), Size(.31, .02, .12)),
                    Box(At(.32, .88, .12), Size(.04, .23, .15)), Box(At(0, 1.34, 0), Size(.04, .06, .3)));
                speaker.Add(Ember, Drum(At(0, 1.22, .31), .055, .025));
                break;
        }
    }
}
