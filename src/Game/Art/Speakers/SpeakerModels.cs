using Vexils.Game.Art.Models;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Speakers;

/// <summary>The busts of whoever talks to the player.</summary>
public static class SpeakerModels
{
    private static readonly Bounds bounds = new(At(-1.15, -.72, -.62), At(1.15, 2.05, .62));

    /// <summary>Who speaks for a race's council.</summary>
    public static Model Councillor(Owner race)
    {
        var plan = PlanOf(race);
        return Of(plan, plan.Colours);
    }

    /// <summary>
    /// The People have faces of their own; the others differ in robe, crest and the shade of their skin.
    /// </summary>
    /// <param name="face">Any number; they repeat after <see cref="PeopleFace.Known"/>.</param>
    public static Model Pilot(Owner race, int face)
    {
        int number = (int)((uint)face % PeopleFace.Known.Length);
        var kin = PeopleFace.Known[number];
        if (race == Owner.People) return PeopleSpeaker.Pilot(kin);

        var plan = PlanOf(race);
        return Of(plan, plan.Colours with
        {
            Skin = plan.Colours.Skin.Mix(kin.Skin, .06f * number), Crest = plan.Colours.Crest.Mix(kin.Scarf, .45f),
            Robe = kin.Jacket, Sash = kin.Scarf,
        });
    }

    public static Model Of(SpeakerPlan plan, SpeakerColours colours) =>
        Model.Of(new Casting(plan, bounds, colours.CoatOf) { IsSoft = plan.IsSoft });

    private static SpeakerPlan PlanOf(Owner race) => race switch
    {
        Owner.Dirud => DirudSpeaker.Plan(),
        Owner.Duvivu => DuvivuSpeaker.Plan(),
        Owner.People => PeopleSpeaker.Plan(),
        Owner.Zur => ZurSpeaker.Plan(),
        Owner.Vize => VizeSpeaker.Plan(),
        _ => throw new ArgumentOutOfRangeException(nameof(race), race, "Only the five races talk face to face."),
    };
}
