/*
 * Makes the ships, people, stewards and props that comic pages put on show. Ships come finished
 * from Shipyard, while most props are built up as a Sculpture, a paint for each part, and made
 * into a Model by Cast, whose box they must fit. Heights run along y, fronts face positive z, and
 * the sizes of boxes are half extents. Where IsMirrored is not turned off, parts beside the middle
 * are given for one side only.
 */
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Meshing;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Solids;
using Vexils.Game.Art.Things;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Ui.Comics;

/// <summary>Whoever and whatever stands about in comics. People are one unit tall and stand on height 0.</summary>
public static class ComicCast
{
    /// <summary>Plates smaller than a pixel have no seams: skin, cloth, leaves.</summary>
    private const float Unseamed = 400;

    /// <summary>
    /// Suitcase, Chair and Broom share it, so a new colour here shows in all three.
    /// </summary>
    private static readonly Livery wood = new(Rgb(0xB08A60), Rgb(0x7A5A40), Rgb(0xE8D8A8), Rgb(0xFFD890));

    public static IReadOnlyList<Owner> Races { get; } =
        [Owner.Dirud, Owner.Duvivu, Owner.People, Owner.Zur, Owner.Vize];

    public static IReadOnlyList<Owner> Stewards { get; } = [Owner.Ravuvu, Owner.Zodire, Owner.Ruvaru];

    /// <summary>What a new captain has chosen to fly. The galaxy may still be in the making and is not asked.</summary>
    public static HullModel FirstShip()
    {
        // A colour with alpha 0 counts as none chosen and reaches the shipyard as null.
        var (race, paint) = (GameController.Instance.playerBaseRace, GameController.Instance.playerShipColor);
        return Shipyard.Ship((Owner)race, HullRole.Vexil, paint.A > 0 ? paint.ToColour() : null);
    }

    public static HullModel CaptainsShip() => GameController.Instance.player is { } player
        ? Pictures.HullOf(player)
        : Shipyard.Ship(Owner.People, HullRole.Vexil);

    public static HullModel Steward(Owner machine) => Shipyard.Kling(machine, KlingSize.Steward);

    /// <summary>A steward whose lamps are out.</summary>
    public static Model Extinguished(Owner machine)
    {
        // Qualified because Stewards alone would mean the list above. The plan is cast anew with
        // Lamp and Flame in dark grey, and every other paint keeps the steward's livery.
        var plan = Art.Hulls.Stewards.Plan(machine);
        return Model.Of(new Casting(plan, plan.Bounds,
            paint => paint is Lamp or Flame ? new Coat(Rgb(0x2A2A30)) : plan.Livery.CoatOf(paint))
        {
            Plates = Steward(machine).Model.Plates,
        });
    }

    public static Model Person(Owner race)
    {
        // Owners without a case, People among them, get the default body and colours, so a new
        // figure needs a case in both switches.
        var body = new Sculpture();
        switch (race)
        {
            case Owner.Dirud:
                body.Add(Plating, Box(At(0, .28, 0), Size(.17, .28, .12)));
                body.Add(Trim, Box(At(.1, .5, 0), Size(.13, .06, .14)), Box(At(.2, .34, 0), Size(.045, .16, .07)));
                body.Add(Accent, Box(At(0, .72, 0), Size(.1, .17, .1)), Box(At(0, .9, 0), Size(.06, .03, .06)));
                body.Add(Dark, Box(At(.045, .76, .1), Size(.022, .012, .01)));
                break;
            case Owner.Duvivu:
                body.Add(Plating, Spike(At(0, .02, 0), At(0, .56, 0), .2, .08));
                body.Add(Accent, Spike(At(0, .62, 0), At(0, .8, 0), .06, .115));
                for (int i = 0; i < 5; i++)
                {
                    // Each spike turns .42 radians further from upright, so the last, at 1.68,
                    // points just below level. The first stands on the middle line, and with the
                    // other four mirrored the fan has nine.
                    var (sin, cos) = Math.SinCos(i * .42);
                    body.Add(Trim, Spike(At(sin * .11, .8 + cos * .09, -.05), At(sin * .24, .8 + cos * .23, -.08),
                        .022, .042));
                }
                break;
            case Owner.Zur:
                body.Add(Plating, Spike(At(0, .02, 0), At(0, .52, 0), .21, .06));
                // Two rings are turned to lie level around the body; the third stays upright
                // behind the head.
                body.Add(Trim, Ring(At(0, .42, 0), .12, .03, .016).Turned(90, 0, 0),
                    Ring(At(0, .3, 0), .16, .03, .016).Turned(90, 0, 0), Ring(At(0, .82, -.07), .2, .012, .012));
                body.Add(Accent, Spike(At(0, .55, 0), At(0, .7, 0), .035, .05),
                    Spike(At(0, .7, 0), At(0, .84, 0), .05, .1));
                break;
            case Owner.Vize:
                body.Add(Plating, Spike(At(0, .02, 0), At(0, .54, 0), .17, .045));
                body.Add(Accent, Rod(At(0, .5, 0), At(0, .84, 0), .034), Egg(At(0, .88, .01), Size(.07, .09, .08)),
                    Spike(At(0, .87, .07), At(0, .82, .16), .022, .004));
                body.Add(Trim, Spike(At(0, .92, -.03), At(0, 1.16, -.12), .05, .006));
                break;
            default:
                body.Add(Plating, Spike(At(0, .36, 0), At(0, .56, 0), .13, .11),
                    Spike(At(.16, .54, 0), At(.19, .3, .03), .045, .035));
                body.Add(Dark, Rod(At(.07, 0, 0), At(.07, .34, 0), .055), Egg(At(0, .86, -.02), Size(.1, .08, .1)));
                body.Add(Accent, Rod(At(0, .6, 0), At(0, .74, 0), .04), Egg(At(0, .8, .01), Size(.085, .11, .09)));
                break;
        }

        // The box spans heights -.8 to 0, so whatever reaches below the ground is cut off and the
        // figure stands flat.
        body.Cut(Dark, Box(At(0, -.4, 0), Size(1, .4, 1)));
        var (second, skin) = race switch
        {
            Owner.Dirud => (0x8A5038, 0xC0A888),
            Owner.Duvivu => (0xC4505C, 0x9CB078),
            Owner.Zur => (0xE0C8EC, 0xB8A0C8),
            Owner.Vize => (0x48C0AE, 0xEAE4D4),
            _ => (0xE0D8C8, 0xC8946C),
        };
        return Cast(body, new Livery(Palette.Of(race), Rgb(second), Rgb(skin), default));
    }

    /// <summary>His windows are cut too roughly to be seen from near, so each gets a pane just before it.</summary>
    public static Model Panes()
    {
        // These measures must follow Ravuvu's hull, for AddLandlord gives the panes the same
        // place, size and rotation as the steward.
        var panes = new Sculpture();
        (double Width, double Height, double Length, double Y)[] storeys =
            [(.5, .1, .86, -.3), (.62, .12, .74, -.06), (.46, .12, .56, .2), (.3, .12, .38, .44), (.14, .14, .2, .68)];
        foreach (var (width, height, length, y) in storeys)
        {
            // Length is half the storey's, and a room takes .2, hence the division by .1. The
            // lowest storey, .86, gets 8 rooms, with centres from -.81 to .59.
            for (int room = 0; room < (int)(length / .1); room++)
            {
                // Centred .014 inside the width but .018 thick to each side, the pane stands out
                // by .004.
                panes.Add(Lamp, Box(At(width - .014, y, .05 - length + .2 * room),
                    Size(.018, height * .42 + .006, .061), 0));
            }

            // Only the front gets these. Half a width of .5 holds three, at .08, .25 and .42, and
            // mirroring doubles them.
            for (double x = .08; x < width - .05; x += .17)
                panes.Add(Lamp, Box(At(x, y, length - .064), Size(.056, height * .42 + .006, .018), 0));
        }

        // The lowest panes reach down to -.348, which is below the usual floor of -.2, so the box
        // has to begin deeper.
        return Cast(panes, Steward(Owner.Ravuvu).Livery, size: 1, lowest: -.5f);
    }

    public static Model Suitcase()
    {
        var suitcase = new Sculpture();
        suitcase.Add(Plating, Box(At(0, .12, 0), Size(.05, .11, .16), .02));
        suitcase.Add(Trim, Box(At(0, .12, .08), Size(.055, .115, .014), .004),
            Ring(At(0, .24, 0), .04, .01, .01).Turned(0, 90, 0));
        return Cast(suitcase, wood);
    }

    public static Model Chair()
    {
        var chair = new Sculpture();
        // The rear leg runs on up to .98, leaning back, and carries both boards of the backrest.
        chair.Add(Plating, Box(At(0, .42, 0), Size(.2, .025, .2)), Rod(At(.17, 0, .17), At(.17, .4, .17), .025),
            Rod(At(.17, 0, -.17), At(.18, .98, -.22), .025), Box(At(0, .88, -.21), Size(.17, .06, .015)),
            Box(At(0, .68, -.2), Size(.17, .035, .015)));
        return Cast(chair, wood);
    }

    /// <summary>A steward's seat of honour.</summary>
    public static Model SeatOfHonour(Owner steward)
    {
        // Unlike the other props it does not stand on height 0: its seat lies near 0 and its legs
        // end at -.98, so it must be placed higher by that much times its size.
        var chair = new ThingPlan(new ThingColours(Rgb(0x8A5A40), Rgb(0x6A4034), Palette.Of(steward))) { Plates = 0 };
        chair.Add(ThingPaint.Body,
            Box(At(0, -.12, .04), Size(.44, .05, .4), .02), Box(At(.37, .3, -.34), Size(.05, .62, .05), .02),
            Box(At(.37, -.56, -.32), Size(.05, .42, .05), .02), Box(At(.37, -.56, .36), Size(.05, .42, .05), .02));
        chair.Add(ThingPaint.Second, Box(At(0, .78, -.34), Size(.42, .14, .035), .03),
            Box(At(0, .4, -.34), Size(.34, .05, .03), .01), Box(At(0, .16, -.34), Size(.34, .05, .03), .01));
        chair.Add(ThingPaint.Accent, Box(At(0, -.03, .05), Size(.38, .06, .34), .05));
        return chair.Build();
    }

    public static Model Broom()
    {
        var broom = new Sculpture { IsMirrored = false };
        broom.Add(Trim, Rod(At(0, .2, 0), At(0, 1.25, 0), .018));
        // The outline lies level until it is turned upright, when its second numbers become
        // heights: .34 wide near the floor, .1 wide at .27.
        broom.Add(Accent,
            Slab(At(0, 0, 0), .045, .01, (-.17, .01), (-.05, .27), (.05, .27), (.17, .01)).Turned(-90, 0, 0));
        for (int i = -2; i <= 2; i++)
        {
            // Slits between the bristles, thicker than the head so that they go right through.
            // They lean inwards as it narrows: for i = 2 the slit opens from .118 to .13 and ends
            // at .06.
            broom.Cut(Dark, Slab(At(0, 0, 0), .1, 0, (i * .062 - .006, 0), (i * .03, .17), (i * .062 + .006, 0))
                .Turned(-90, 0, 0));
        }

        broom.Add(Dark, Box(At(0, .25, 0), Size(.065, .02, .055)));
        return Cast(broom, wood);
    }

    public static Model Cottage()
    {
        // Door, windows and chimney sit off the middle, so mirroring would double them.
        var house = new Sculpture { IsMirrored = false };
        house.Add(Accent, Box(At(0, .28, 0), Size(.42, .28, .32)));
        // The roof begins at .52, a little below the wall tops at .56, so that no gap shows
        // between them.
        house.Add(Trim, Slab(At(0, .52, 0), .4, .01, (-.54, 0), (0, .42), (.54, 0)).Turned(-90, 0, 0),
            Box(At(.24, .82, -.1), Size(.06, .18, .06)));
        house.Add(Dark, Box(At(-.18, .18, .32), Size(.08, .18, .012)));
        house.Add(Lamp, Box(At(.15, .3, .32), Size(.13, .1, .014)), Box(At(-.42, .3, .02), Size(.014, .1, .12)));
        // Its face lies at .344, before the pane's at .334, or the bar would vanish in the light.
        house.Add(Trim, Box(At(.15, .3, .33), Size(.012, .1, .014)));
        return Cast(house, new Livery(Rgb(0xC8B090), Rgb(0x9C5040), Rgb(0xE4D8B8), Rgb(0xFFCC78)));
    }

    public static Model Tree()
    {
        var tree = new Sculpture { IsMirrored = false };
        tree.Add(Trim, Spike(At(0, 0, 0), At(0, .6, 0), .05, .03));
        // The crown reaches down to .44 and so hides the end of the trunk at .6.
        tree.Add(Plating, Egg(At(0, .8, 0), Size(.3, .36, .3)), Egg(At(.16, .62, .1), Size(.2, .2, .2)));
        return Cast(tree, new Livery(Rgb(0x6E9A58), Rgb(0x6A4A38), Rgb(0xC8D888), Rgb(0xFFCC78)));
    }

    /// <param name="size">Half the width of the box that holds it.</param>
    public static Model Cast(Sculpture sculpture, Livery livery, float size = 1.3f, float lowest = -.2f,
        float plates = Unseamed) =>
        Model.Of(new Casting(sculpture, new Bounds(new(-size, lowest, -size), new(size, size, size)), livery.CoatOf)
        {
            Plates = plates,
        });
}
