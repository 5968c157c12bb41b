using Vexils.Game.Art.Halls;
using Vexils.Game.Art.Speakers;
using Vexils.Game.Art.Stages;

namespace Vexils.Game.Art;

public static partial class Pictures
{
    private const float DyeInHouses = .3f;

    /// <summary>What is seen in a port. The same port always has the same speaker in the same colours.</summary>
    public static Stage StageOf(IHasSpaceport port, SceneObject parent) => port switch
    {
        SpaceBase station => House(HouseOf(station.shipType), station.GetInteriorSeed(), parent),
        Planet { HasCouncil: true } planet => Council(planet, parent),
        _ => new OrbitStage(DesignOf((Planet)port), SkyOf(port.GetStar()), parent),
    };

    /// <summary>A port's hangar with its ships, the player's first. Some may find no berth.</summary>
    public static HangarStage HangarOf(IHasSpaceport port, IEnumerable<Character> ships, SceneObject parent)
    {
        var hangar = port is Planet planet
            ? Hangar.Of((Owner)planet.race).Under(HallOf(planet).Colours)
            : Hangar.Of(HouseOf(((SpaceBase)port).shipType));
        var stage = new HangarStage(hangar, parent);
        foreach (var (berth, ship) in ships.Take(HangarStage.BerthCount).Index())
            stage.Moor(berth, HullOf(ship));
        return stage;
    }

    private static AudienceStage Council(Planet planet, SceneObject parent)
    {
        var race = (Owner)planet.race;
        return AudienceStage.OfCouncil(
            race, parent, CouncillorOf(race, planet.id), Dress(planet), Allegiance.OfPort(planet), HallOf(planet));
    }

    /// <summary>The hall of its race; before the windows are the planet's own air, star, city and hour.</summary>
    private static Hall HallOf(Planet planet)
    {
        var usual = CouncilHalls.Of((Owner)planet.race);
        var (design, warm) = (DesignOf(planet), KindOf(planet.star).Inks[1]);
        var luck = new Luck(planet.GetInteriorSeed(), 0);
        float night = usual.Colours.IsNightly ? 0 : luck[0] switch { < .5f => 0, < .7f => .5f, _ => 1 };
        var sunlight = warm.Linear() * 3 / Vector3.Dot(warm.Linear(), Vector3.One);
        var generator = GalaxyGenerator.Instance;
        return usual with
        {
            Colours = usual.Colours.Under(design.Air, warm, night),
            Outlook = new Outlook
            {
                Sun = Vector3.Lerp(Vector3.One, sunlight, .6f * (1 - night)) * (1 - .65f * night),
                SunShift = new Vector2(luck.Between(1, -.07f, .07f), luck.Between(2, -.12f, .08f)),
                CloudCover = .4f + design.CloudCover,
                Night = night,
                City = MathF.Min(1, GameUtils.PortionInDiapason(
                    planet.peopleCnt, generator.MinPeopleInPlanet, generator.MaxPeopleInPlanet, 0, 1.4f)),
                Place = luck.Between(3, 0, 50),
            },
        };
    }

    /// <summary>Each planet has its own speaker, who doesn't look like the player.</summary>
    private static int CouncillorOf(Owner race, long planet)
    {
        int count = SpeakerModels.FaceCount(race), face = (int)((uint)planet % count);
        bool isTaken = GameController.Instance.player is { } player && KnownFace(player.propAvatar) == (race, face);
        return isTaken ? (face + 1) % count : face;
    }

    private static AudienceStage House(StationKind kind, int seed, SceneObject parent) =>
        AudienceStage.OfStation(kind, parent, Dress(FigureOf(kind), seed) with { Strength = DyeInHouses });

    private static CharacterColor Dress(Planet planet) => Dress(FigureOf(planet.race), planet.GetInteriorSeed());

    private static CharacterColor Dress(MyPrefabType figure, int seed)
    {
        var pairs = InteriorConfig.Instance.GetColorPairList(figure)!;
        var pair = pairs[MyRnd.Rnd(0, pairs.Length - 1, seed)];
        return new CharacterColor(pair.color1.ToColour(), pair.color2.ToColour());
    }

    private static MyPrefabType FigureOf(RaceType race) => race switch
    {
        RaceType.Dirud => MyPrefabType.Dirud_02,
        RaceType.Duvivu => MyPrefabType.Duvivu_02,
        RaceType.Zur => MyPrefabType.Zur_02,
        RaceType.Vize => MyPrefabType.Vize_02,
        _ => MyPrefabType.People_02,
    };

    private static MyPrefabType FigureOf(StationKind kind) => kind switch
    {
        StationKind.Business => MyPrefabType.People_02,
        StationKind.Medical => MyPrefabType.Vize_02,
        StationKind.War => MyPrefabType.Dirud_02,
        StationKind.Pirate => MyPrefabType.Duvivu_01,
        StationKind.Vexil => MyPrefabType.People_01,
        _ => MyPrefabType.Zur_01,
    };
}
