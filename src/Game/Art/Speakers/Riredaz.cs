using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Speakers.SpeakerPaint;

namespace Vexils.Game.Art.Speakers;

/// <summary>
/// The voice of the captain's own ship: a porcelain face behind dark glass, on which her eyes are drawn.
/// </summary>
public static class Riredaz
{
    private const double Lift = .15;

    public static SpeakerPlan Plan()
    {
        var her = new SpeakerPlan(new SpeakerColours(Skin: Rgb(0xD8D0C8), Crest: Rgb(0x2E6C84), Robe: Rgb(0x22324A),
            Eye: Rgb(0x20242C), Metal: Rgb(0x86E4F4), Sash: Rgb(0xE0A840)));
        her.AddTorso(.86, .9, 2.2, .9, Lift);
        her.Grow(Skin, .07, Egg(At(0, 1.04, -.01), Size(.2, .26, .22)), Egg(At(0, .84, .06), Size(.115, .13, .13)));
        her.Grow(Skin, .05, Spike(At(0, .8, -.05), At(0, .3, -.07), .075, .09));
        her.Grow(Skin, .03, Egg(At(0, .93, .222), Size(.02, .05, .03)), Egg(At(0, .845, .185), Size(.036, .014, .02)));
        her.Press(Skin, .006, Egg(At(0, .846, .208), Size(.05, .004, .04)));

        // Dark glass from temple to temple.
        her.Add(Dark, Ring(At(0, 1.055, .005), .212, .016, .066, 72, .014).Turned(90, 0, 0));
        her.Add(Ember, Box(At(.088, 1.046, .202), Size(.037, .016, .02), .01).Turned(0, 24, 0));

        // Hair like a helmet, cut to a point at the chin, and the mast of a ship behind one ear.
        her.Grow(Crest, .03, Egg(At(0, 1.17, -.06), Size(.238, .2, .235)), Egg(At(0, 1, -.16), Size(.215, .28, .12)),
            Egg(At(.09, 1.25, .1), Size(.15, .06, .1)).Turned(-22, 0, -18));
        her.Grow(Crest, .03, Spike(At(.21, 1.1, -.04), At(.2, .8, .05), .065, .02));
        her.Add(Sash, Drum(At(.238, 1.05, -.01), .05, .02).Turned(0, 90, 0));
        her.AddUnmirrored(Sash, Rod(At(.25, 1.08, -.02), At(.29, 1.38, -.08), .011));
        her.AddUnmirrored(Ember, Egg(At(.29, 1.4, -.08), Size(.026)));

        her.Add(Sash, Ring(At(0, .35 + Lift, -.055), .15, .016, .03, 150, .01).Turned(-82, 0, 0));
        her.Add(Ember, Egg(At(0, .14 + Lift, .2), Size(.03, .03, .02)));
        her.Add(Sash, Rod(At(.04, .11 + Lift, .2), At(.3, .02 + Lift, .17), .01));
        return her;
    }
}
