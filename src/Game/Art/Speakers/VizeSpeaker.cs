/*
 * Builds a Vize from one entry of VizeFace.Known: head, neck and eyes first, then the beak and
 * feathers that the entry names, then torso, collar and clasp. A feather starts in Blade, which
 * leans its outline; Sheet stands that upright and Slab gives it thickness. Shapes carry paint
 * numbers instead of colours, so one plan can be cast in several dresses.
 */
using Vexils.Game.Art.Solids;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Speakers.SpeakerPaint;
using static Vexils.Game.Art.Speakers.VizeFace;

namespace Vexils.Game.Art.Speakers;

/// <summary>Vize: a bird with a beak, folded feathers and a pleated collar.</summary>
public static class VizeSpeaker
{
    /// <summary>
    /// Each call returns a new plan, which the caller may add to, as the pirate's strap and scarf
    /// do. A number outside Known throws.
    /// </summary>
    public static SpeakerPlan Plan(int number = 0)
    {
        var face = Known[number];
        var speaker = new SpeakerPlan(face.Colours);
        speaker.Grow(Skin, .07, Egg(At(0, 1.08, 0), Size(.165, .235, .215)), Egg(At(0, 1, .13), Size(.095, .12, .13)));
        speaker.Grow(Skin, .06, Spike(At(0, .95, -.03), At(0, .2, -.07), .07, .105));
        // The hollow is slightly larger than the eyeball that follows and shares its turn, so move
        // or turn both together.
        speaker.Press(Skin, .035, Egg(At(.135, 1.085, .17), Size(.065, .055, .08)).Turned(0, 42, 18));
        speaker.Add(Eye, Egg(At(.108, 1.083, .118), Size(.056, .05, .052)).Turned(0, 42, 18));
        AddBeak(speaker, face.Beak);
        AddFeathers(speaker, face.Feathers);

        speaker.AddTorso(.92, .95, 1.8, .95);
        // Each pleat lies .085 lower and .035 further ahead than the one before, and reaches .04
        // further out, from .34 to .46. Alternating paints keep the layers apart to the eye.
        for (int i = 0; i < 4; i++)
        {
            double reach = .34 + .04 * i;
            speaker.Add(i % 2 == 0 ? Sash : Robe, Slab(At(.03 + .03 * i, .285 - .085 * i, .075 + .035 * i), .012, .004,
                (-.05, -.04), (reach, -.22), (reach + .1, -.15), (.18, .06), (-.03, .13)).Turned(-6, 0, -24 - 3 * i));
        }
        speaker.Add(Metal,
            Slab(At(0, .1, .255), .012, .003, (-.04, 0), (0, .07), (.04, 0), (0, -.07)).Turned(-70, 0, 0));
        return speaker;
    }

    /// <summary>
    /// The beak is painted Metal, which is where Paints puts its colour. Small has no case of its
    /// own and takes the last one. The two spikes of Hook meet at the same point with the same
    /// radius, .05, so that the bend has no step.
    /// </summary>
    private static void AddBeak(SpeakerPlan speaker, Bill beak) => speaker.Grow(Metal, .012, beak switch
    {
        Bill.Needle => [Spike(At(0, 1, .22), At(0, .76, .57), .055, .012)],
        Bill.Hook =>
            [Spike(At(0, 1.02, .22), At(0, .99, .33), .065, .05), Spike(At(0, .99, .33), At(0, .86, .35), .05, .012)],
        Bill.Flat =>
        [
            Egg(At(0, .965, .3), Size(.115, .032, .17)).Turned(12, 0, 0),
            Egg(At(0, .915, .27), Size(.09, .022, .14)).Turned(20, 0, 0),
        ],
        Bill.Great =>
        [
            Egg(At(0, .98, .34), Size(.062, .095, .2)).Turned(18, 0, 0),
            Spike(At(0, .94, .46), At(0, .82, .56), .05, .012),
        ],
        _ => [Spike(At(0, 1, .21), At(0, .87, .37), .066, .014)],
    });

    /// <summary>
    /// A fold without a case adds nothing and raises no error, so a new Fold needs one here.
    /// </summary>
    private static void AddFeathers(SpeakerPlan speaker, Fold fold)
    {
        switch (fold)
        {
            case Fold.Plume:
                for (int i = 0; i < 4; i++)
                    speaker.Add(Pleat(i),
                        Blade(At(.02 * i, 1.2, -.02 - .04 * i), 3 + 8 * i, .6 - .08 * i, .06));
                break;
            case Fold.Fan:
                // Leans run from 0 to 96 degrees, and every other feather sits .02 further back,
                // so that overlapping neighbours do not share a plane.
                for (int i = 0; i < 7; i++)
                    speaker.Add(Pleat(i), Blade(At(0, 1.1, -.12 - .02 * (i % 2)), 16 * i, .52 - .02 * i, .075, .85));
                break;
            case Fold.Boat:
                speaker.Add(Crest, Sheet(At(0, 1.24, 0), .1, (-.24, 0), (.24, 0), (0, .32)),
                    Sheet(At(0, 1.19, 0), .17, (-.22, 0), (.22, 0), (.38, .17), (0, .09), (-.38, .17)));
                // The band is .18 in half thickness against the hull's .17, so it stands out by
                // .01 in front and behind instead of vanishing inside.
                speaker.Add(Sash, Sheet(At(0, 1.2, 0), .18, (-.22, 0), (.22, 0), (.25, .03), (-.25, .03)));
                break;
            case Fold.Tufts:
                speaker.Add(Crest, Blade(At(0, 1.1, .215), 42, .44, .055), Blade(At(.06, 1.18, .06), 24, .4, .07));
                for (int i = 0; i < 3; i++)
                    speaker.Add(Sash, Blade(At(.08, 1.04, .02), 85 + 26 * i, .23, .055));
                break;
            case Fold.Comb:
                // The comb falls to one side, with leans of 22, 3, -16, -35 and -54 degrees;
                // mirrored, it would cross a second comb.
                for (int i = 0; i < 5; i++)
                    speaker.AddUnmirrored(Pleat(i), Blade(At(0, 1.2, .12 - .06 * i), 22 - 19 * i, .38, .075, .75));
                speaker.Add(Crest, Blade(At(.02, .95, .2), 170, .24, .045, .7));
                break;
            case Fold.Ruff:
                // From 48 degrees the feathers swing down to 180, straight below the root, and
                // shorten from .44 to .2 as they come forward.
                for (int i = 0; i < 7; i++)
                    speaker.Add(Pleat(i),
                        Blade(At(0, .76, -.16 + .045 * i), 48 + 22 * i, .44 - .04 * i, .085, .7));
                break;
            case Fold.Wings:
                for (int i = 0; i < 4; i++)
                    speaker.Add(Pleat(i), Blade(At(.12, 1.14, .02 - .025 * i), 22 + 22 * i, .44 - .06 * i, .055));
                break;
            case Fold.Crown:
                // One angle, 0, 27 or 54 degrees, sets both where a shaft ends and how its feather
                // leans; change them together or the feather no longer follows its shaft.
                for (int i = 0; i < 3; i++)
                {
                    speaker.Add(Sash, Rod(At(0, 1.25, 0), Around(1.22, .26, 27 * i, 0), .012));
                    speaker.Add(Crest, Blade(Around(1.22, .22, 27 * i, 0), 27 * i, .19, .05));
                }
                break;
            case Fold.Shade:
                // A turn of -90 would set the hat level, as it does the torso; the other 8 degrees
                // tilt it.
                speaker.Add(Crest, Spindle(At(0, 1.2, 0), 1.2, (0, .44, .42, 0), (.03, .42, .4, 0), (.27, .02, .02, 0))
                    .Turned(-98, 0, 0));
                speaker.Add(Sash, Blade(At(.13, 1.2, -.02), 172, .5, .035, .85));
                break;
            case Fold.Ribbons:
                // Leans of 166, 154 and 142 degrees are past the horizontal, so the ribbons hang.
                for (int i = 0; i < 3; i++)
                    speaker.Add(Pleat(i), Blade(At(.1, 1.29, -.02 - .04 * i), 166 - 12 * i, .66 - .1 * i, .06, .75));
                speaker.Add(Crest, Sheet(At(0, 1.33, .02), .03, (0, -.03), (.2, -.07), (.17, .17), (0, .03)));
                break;
        }
    }

    /// <summary>
    /// Even feathers take the crest's colour and odd ones the sash's, so neighbours in a row
    /// differ.
    /// </summary>
    private static int Pleat(int index) => index % 2 == 0 ? Crest : Sash;

    /// <summary>A sheet that faces ahead, with corners of (x, y).</summary>
    private static Solid Sheet(Vector3 centre, double halfThickness, params (double, double)[] outline) =>
        Slab(centre, halfThickness, .004, outline).Turned(-90, 0, 0);

    /// <summary>A feather that faces ahead and leans outwards by an angle.</summary>
    /// <param name="belly">Where along its length it is widest.</param>
    private static Solid Blade(Vector3 root, double degrees, double length, double halfWidth, double belly = .55)
    {
        // Leaning 0 degrees points up, 90 outwards and 180 down. At 30 degrees and a length of .4
        // the tip lies at (.2, .346) from the root.
        var (sin, cos) = Math.SinCos(double.DegreesToRadians(degrees));
        (double, double) Corner(double aside, double along) => (aside * cos + along * sin, along * cos - aside * sin);
        // The corners go once around the edge: both sides of the root, one belly, the tip, the
        // other belly. Out of that order the outline would cross itself.
        return Sheet(root, .014, Corner(-.015, 0), Corner(.015, 0), Corner(halfWidth, length * belly),
            Corner(0, length), Corner(-halfWidth, length * belly));
    }
}
