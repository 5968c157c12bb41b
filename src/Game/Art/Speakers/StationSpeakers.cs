using Vexils.Game.Art.Models;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Speakers.SpeakerPaint;

namespace Vexils.Game.Art.Speakers;

/// <summary>
/// Who runs a station. They come from the five races; the house gives them its colours and one thing to be known by.
/// None has the first face of the race, with which most captains begin.
/// </summary>
public static class StationSpeakers
{
    public static Model Build(StationKind kind) => kind switch
    {
        StationKind.Business => Banker(),
        StationKind.Medical => Doctor(),
        StationKind.War => Commander(),
        StationKind.Science => Professor(),
        StationKind.Pirate => Fence(),
        StationKind.Vexil => Host(),
        _ => Baron(),
    };

    /// <summary>A monocle on a chain; the other two eyes watch the door.</summary>
    private static Model Banker()
    {
        var plan = ZurSpeaker.Plan(7);
        plan.AddUnmirrored(Metal,
            Ring(At(.128, 1, .232), .092, .008, .01, rounding: .004).Turned(0, 26, 0),
            Rod(At(.21, .97, .2), At(.235, .6, .13), .006),
            Rod(At(.235, .6, .13), At(.2, .32, .1), .006));
        return SpeakerModels.Of(plan, plan.Colours with
        {
            Robe = Rgb(0x1E3A30), Sash = Rgb(0xB88A40), Metal = Rgb(0xE8C070), Crest = Rgb(0x3E6A50),
        });
    }

    /// <summary>A mirror on the forehead, and a coat that hides nothing.</summary>
    private static Model Doctor()
    {
        var plan = DuvivuSpeaker.Plan(5);
        AddStrap(plan, At(0, 1.29, .005), At(.305, 0, .33), lean: 0);
        plan.AddUnmirrored(Metal, Drum(At(0, 1.315, .338), .098, .012, .006).Turned(-24, 0, 0));
        plan.AddUnmirrored(Dark, Drum(At(0, 1.322, .352), .022, .006, .002).Turned(-24, 0, 0));
        return SpeakerModels.Of(plan, plan.Colours with
        {
            Robe = Rgb(0xA8BAB4), Sash = Rgb(0x5C9C8C), Metal = Rgb(0xD8E0E0), Crest = Rgb(0xC07C84),
        });
    }

    /// <summary>A headset, steel on the shoulders, and a chest full of bars.</summary>
    private static Model Commander()
    {
        var plan = DirudSpeaker.Plan(9);
        plan.AddUnmirrored(Dark, Box(At(-.375, .95, -.02), Size(.035, .1, .1), .015));
        plan.AddUnmirrored(Metal,
            Rod(At(-.385, .9, .04), At(-.34, .68, .3), .012),
            Box(At(-.31, .665, .335), Size(.035, .018, .018), .008));
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3 - row / 2; column++)
                plan.AddUnmirrored((row + column) % 2 == 0 ? Metal : Sash,
                    Box(At(.22 + .13 * column, -.1 - .065 * row, .285), Size(.055, .022, .012), .004));
        return SpeakerModels.Of(plan, plan.Colours with
        {
            Skin = Rgb(0x8A8078), Crest = Rgb(0x565C64), Robe = Rgb(0x343C46), Sash = Rgb(0x59636E),
            Metal = Rgb(0xE8A848),
        });
    }

    /// <summary>White hair, a beard with burn marks, and a second lens for whatever hides behind the first.</summary>
    private static Model Professor()
    {
        var plan = PeopleSpeaker.Plan(8);
        plan.Grow(Robe, .03,
            Egg(At(.1, .8, .1), Size(.075, .13, .085)),
            Egg(At(0, .74, .14), Size(.1, .14, .08)),
            Egg(At(.055, .872, .215), Size(.055, .02, .022)).Turned(0, 0, -14));
        plan.Grow(Crest, .03, Egg(At(.2, 1.1, -.06), Size(.07, .12, .14)));
        plan.AddUnmirrored(Metal,
            Drum(At(-.085, 1.04, .262), .062, .03, .006, wall: .008).Turned(0, -18, 0),
            Rod(At(-.15, 1.06, .23), At(-.23, 1.07, .08), .01));
        plan.AddUnmirrored(Ember, Drum(At(-.085, 1.04, .262), .05, .016, .004).Turned(0, -18, 0));
        return SpeakerModels.Of(plan, plan.Colours with
        {
            Skin = Rgb(0x8C6248), Crest = Rgb(0xD4D2CC), Robe = Rgb(0xA0A8B8), Sash = Rgb(0x6C60A0),
            Metal = Rgb(0x9CD8D0),
        });
    }

    /// <summary>An eyepatch, an earring, and somebody's red scarf.</summary>
    private static Model Fence()
    {
        var plan = VizeSpeaker.Plan(8);
        AddStrap(plan, At(0, 1.175, 0), At(.158, 0, .203), lean: .055);
        plan.AddUnmirrored(Sash, Drum(At(-.126, 1.083, .15), .072, .016, .012).Turned(0, -42, 0));
        plan.AddUnmirrored(Metal, Ring(At(.172, .93, -.01), .042, .006, .006, rounding: .003).Turned(0, 70, 0));
        AddScarf(plan, At(0, .4, -.05), .125);
        return SpeakerModels.Of(plan, plan.Colours with
        {
            Skin = Rgb(0xC4BCAC), Crest = Rgb(0x9A3A38), Robe = Rgb(0x2E282A), Sash = Rgb(0xA84038),
            Metal = Rgb(0xE8B850),
        });
    }

    /// <summary>An old flight jacket, white hair, a scarf in everybody's gold.</summary>
    private static Model Host()
    {
        var plan = PeopleSpeaker.Pilot(
            new PeopleFace(HairCut.Bob, Rgb(0xA87858), Rgb(0xD8CDB4), Rgb(0x5A4230), Rgb(0xE8AC44)));
        return SpeakerModels.Of(plan, plan.Colours);
    }

    /// <summary>A crown of gun barrels on the blackest stone.</summary>
    private static Model Baron()
    {
        var plan = DirudSpeaker.Plan(9);
        foreach (var (x, height) in ((double, double)[])[(0, .3), (.11, .24), (.21, .17)])
        {
            plan.Add(Metal, Drum(At(x, 1.32 + height / 2, .12 - x * .5), .034, height / 2 + .05, .006)
                .Turned(90, 0, 0));
            plan.Cut(Dark, Drum(At(x, 1.38 + height, .12 - x * .5), .018, .05, .002).Turned(90, 0, 0));
        }
        for (int i = 0; i < 7; i++) // a chain of office, or of an anchor
            plan.Add(Metal, Ring(At(.072 * i, -.17 + .009 * i * i, .295), .034, .012, .012, rounding: .006));
        return SpeakerModels.Of(plan, plan.Colours with
        {
            Skin = Rgb(0x5E5658), Crest = Rgb(0x2E2628), Robe = Rgb(0x4A1A20), Sash = Rgb(0x7A2830),
            Metal = Rgb(0xE08850),
        });
    }

    /// <param name="lean">How much lower the strap lies on the speaker's right side.</param>
    private static void AddStrap(SpeakerPlan plan, Vector3 centre, Vector3 radii, double lean)
    {
        const int pieces = 22;
        Vector3 Place(int i)
        {
            double angle = i * 2 * Math.PI / pieces;
            return centre + radii * At(Math.Sin(angle), 0, Math.Cos(angle)) + At(0, lean * Math.Sin(angle), 0);
        }
        for (int i = 0; i < pieces; i++)
            plan.AddUnmirrored(Dark, Rod(Place(i), Place(i + 1), .011));
    }

    /// <summary>Two turns around the neck, and one end that flies loose.</summary>
    private static void AddScarf(SpeakerPlan plan, Vector3 neck, double radius)
    {
        plan.Grow(Sash, .02,
            Ring(neck, radius + .02, .045, .04, rounding: .035).Turned(84, 8, 0),
            Ring(neck - At(0, .075, 0), radius + .055, .05, .042, rounding: .035).Turned(96, -6, 0));

        // The loose end lies on the chest, which is steep at first.
        (double Down, double Ahead, double Steepness)[] end =
            [(.16, .25, -42), (.26, .325, -28), (.37, .365, -14), (.48, .385, -8), (.59, .395, -4)];
        for (int i = 0; i < end.Length; i++)
            plan.AddUnmirrored(Sash,
                Box(neck + At(.09 + .03 * i, -end[i].Down, end[i].Ahead), Size(.07, .07, .016), .014)
                .Turned(end[i].Steepness, 8, 14));
    }
}
