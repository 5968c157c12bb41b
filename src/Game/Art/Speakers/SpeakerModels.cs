/*
 * Casts the busts: a plan holds shapes tagged with paint numbers, and Of joins it with one shared
 * box and a set of colours that gives each number its coat. Faces of the five races come through
 * PlanOf, whose cases must match those of FaceCount. Pilots are kept and handed out again, while
 * the other methods draw their plan anew at each call.
 */
using Vexils.Game.Art.Models;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Speakers.SpeakerPaint;

namespace Vexils.Game.Art.Speakers;

/// <summary>The busts of whoever talks to the player.</summary>
public static class SpeakerModels
{
    /// <summary>
    /// One box for whatever Of casts, 2.3 wide, 2.77 high and 1.24 deep; it does not adapt to a
    /// plan.
    /// </summary>
    private static readonly Bounds bounds = new(At(-1.15, -.72, -.62), At(1.15, 2.05, .62));
    /// <summary>
    /// Councillors must not be stored here: for People the same race and face give a pilot another
    /// plan.
    /// </summary>
    private static readonly Dictionary<(Owner, int), Model> pilots = [];

    /// <summary>
    /// The 0 for other owners matters to Portraits: no number is both at least 1 and at most 0, so
    /// such a name never gets as far as the exception in PlanOf.
    /// </summary>
    public static int FaceCount(Owner race) => race switch
    {
        Owner.Dirud => DirudFace.Known.Length,
        Owner.Duvivu => DuvivuFace.Known.Length,
        Owner.People => PeopleFace.Known.Length,
        Owner.Zur => ZurFace.Known.Length,
        Owner.Vize => VizeFace.Known.Length,
        _ => 0,
    };

    /// <summary>Who speaks for a race's council.</summary>
    /// <param name="face">From 0 to below <see cref="FaceCount"/>.</param>
    public static Model Councillor(Owner race, int face = 0)
    {
        var plan = PlanOf(race, face);
        return Of(plan, plan.Colours);
    }

    /// <param name="face">From 0 to below <see cref="FaceCount"/>.</param>
    public static Model Pilot(Owner race, int face)
    {
        if (pilots.TryGetValue((race, face), out var known))
            return known;
        // People alone have a plan for pilots; the other races fly as their councillors look. A
        // face out of range throws here, before anything is stored.
        var plan = race == Owner.People ? PeopleSpeaker.Pilot(PeopleFace.Known[face]) : PlanOf(race, face);
        return pilots[(race, face)] = Of(plan, plan.Colours);
    }

    /// <summary>A zavu has no pilot: one lamp in a tin ball, with ears to hear its master.</summary>
    public static Model Drone()
    {
        var plan = new SpeakerPlan(new SpeakerColours(
            Skin: Rgb(0x9C9488), Crest: Rgb(0x625448), Robe: Rgb(0x36425A),
            Eye: Rgb(0x20242C), Metal: Rgb(0x8CD8E8), Sash: Rgb(0xB88A40)));
        plan.Add(Skin, Egg(At(0, .98, 0), Size(.33, .29, .3)));
        plan.Add(Sash, Ring(At(0, .98, .25), .16, .03, .05), Drum(At(.33, .98, 0), .11, .04).Turned(0, 90, 0),
            Spike(At(.35, 1.05, 0), At(.41, 1.4, 0), .022, .012), Ring(At(0, .62, 0), .14, .03, .02).Turned(90, 0, 0));
        plan.Add(Dark, Drum(At(0, .98, .26), .14, .045), Rod(At(0, .72, 0), At(0, .3, 0), .06));
        plan.Add(Ember, Egg(At(0, .98, .29), Size(.07, .07, .04)), Egg(At(.41, 1.42, 0), Size(.03)));
        plan.Add(Robe, Egg(At(0, .3, 0), Size(.42, .24, .3)));
        return Of(plan, plan.Colours);
    }

    /// <summary>The ship itself, when it has something to say.</summary>
    public static Model Ship()
    {
        var plan = Riredaz.Plan();
        return Of(plan, plan.Colours);
    }

    /// <summary>A head and shoulders that could be anyone's.</summary>
    public static Model Stranger()
    {
        var shadow = Rgb(0x262C38);
        var plan = new SpeakerPlan(new SpeakerColours(shadow, shadow, shadow, shadow, shadow, shadow));
        // The lift takes the top of the torso's neck from .42 to .66, inside the rod from .5 to .8
        // that carries the head.
        plan.AddTorso(1, 1, 2.2, 1, lift: .24);
        plan.Grow(Robe, .08, Egg(At(0, 1.03, 0), Size(.22, .29, .23)), Rod(At(0, .8, -.03), At(0, .5, -.05), .1));
        return Of(plan, plan.Colours);
    }

    /// <summary>
    /// The colours come separately from the plan so that a station can recolour a race's bust
    /// without touching its shapes.
    /// </summary>
    public static Model Of(SpeakerPlan plan, SpeakerColours colours) =>
        Model.Of(new Casting(plan, bounds, colours.CoatOf) { IsSoft = plan.IsSoft });

    private static SpeakerPlan PlanOf(Owner race, int face) => race switch
    {
        Owner.Dirud => DirudSpeaker.Plan(face),
        Owner.Duvivu => DuvivuSpeaker.Plan(face),
        Owner.People => PeopleSpeaker.Plan(face),
        Owner.Zur => ZurSpeaker.Plan(face),
        Owner.Vize => VizeSpeaker.Plan(face),
        _ => throw new ArgumentOutOfRangeException(nameof(race), race, "Only the five races talk face to face."),
    };
}
