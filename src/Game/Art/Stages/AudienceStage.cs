/*
 * Sets up one hall with one speaker in it, seen by a level camera. The two factories choose hall,
 * bust, tint and banners for a councillor or a station, and the private constructor does the rest.
 * Callers then reach the parts through Hall, Speaker and Manners.
 */
using Vexils.Game.Art.Finish;
using Vexils.Game.Art.Halls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Speakers;

namespace Vexils.Game.Art.Stages;

/// <summary>
/// Who receives the player where: the left half of a conversation in port, and all of its background.
/// </summary>
public sealed class AudienceStage : Stage
{
    private const float EyeHeight = .72f;

    private AudienceStage(Hall hall, Model bust, Colour tint, bool isBroad, Owner? banners, CharacterColor? dress,
        SceneObject? parent) : base("Audience", parent)
    {
        (Film.Bloom, Film.BloomFrom, Film.Vignette, Film.Exposure) = (.36f, 1.15f, .75f, 1.02f);
        Camera.FieldOfView = 17.5f;
        // Eye and target share a height, which keeps the view level. At 7.2 away, 17.5 degrees
        // show about 2.2 units from top to bottom at the speaker.
        Aim(new Vector3(0, EyeHeight, 7.2f), new Vector3(0, EyeHeight, 0));
        Hall = Spawn(new HallLook(hall) { Banners = banners });

        Speaker = Spawn(new SpeakerLook(bust, tint)
        {
            FixedGrade = Grade.Near, Ripens = true, Dress = dress, WindowLight = hall.Colours.SkyLow.Linear() * 3.2f,
        });

        // Broad shoulders stand farther away.
        Speaker.Transform.LocalScale = new Vector3(isBroad ? .68f : .93f);
        Manners = Speaker.Object.AddComponent(new Manners(new Vector3(-.8f, -.1f, 0)));
    }

    public HallLook Hall { get; }
    public SpeakerLook Speaker { get; }
    public Manners Manners { get; }

    /// <summary>
    /// Without a hall or banners of its own, the audience gets those of the race; a station's,
    /// below, passes no banners at all.
    /// </summary>
    public static AudienceStage OfCouncil(
        Owner race, SceneObject? parent = null, int face = 0, CharacterColor? dress = null, Owner? banners = null,
        Hall? hall = null) =>
        new(hall ?? CouncilHalls.Of(race), SpeakerModels.Councillor(race, face), Palette.Of(race),
            isBroad: race == Owner.Dirud, banners ?? race, dress, parent);

    public static AudienceStage OfStation(StationKind kind, SceneObject? parent = null, CharacterColor? dress = null) =>
        new(StationHalls.Of(kind), StationSpeakers.Build(kind), StationHalls.Of(kind).Colours.Lamp,
            isBroad: kind is StationKind.War or StationKind.Dominion, banners: null, dress, parent);
}
