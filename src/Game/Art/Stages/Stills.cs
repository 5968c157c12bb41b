using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Medals;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Speakers;

namespace Vexils.Game.Art.Stages;

/// <summary>The small pictures that lists and panels show. Each is taken once and shared.</summary>
public static class Stills
{
    private const int IconSize = 256, PortraitWidth = 320, PortraitHeight = 400, MedalSize = 480;
    private const int PlanetMapWidth = 512;

    private static readonly Dictionary<(object, string), Still> taken = [];

    /// <summary>A thing or a rock, square, on a clear ground.</summary>
    /// <param name="radius">How much is seen from the middle to the top, in the model's units.</param>
    public static Still Of(Model thing, float radius = 1.2f) => Shared(thing, "thing", IconSize, IconSize, Grade.Near,
        () => new ModelStand(new ModelLook(thing) { FixedGrade = Grade.Near, HasDeepLamps = true }, radius));

    public static Still Of(HullModel hull) => Shared(hull.Model, "hull", IconSize, IconSize, Grade.Flight,
        () => new ModelStand(new HullLook(hull) { FixedGrade = Grade.Flight }, lean: .75f) { Turn = .9f });

    /// <summary>A planet with its rings, square, on a clear ground.</summary>
    public static Still Of(PlanetDesign planet) => Shared((planet.Seed, planet.Inks[1], planet.Ring, planet.CityLight),
        "planet", IconSize, IconSize, () => true, () =>
        {
            var stage = new Stage("Planet") { Camera = { Background = Colour.Clear } };
            stage.Camera.ParallelHeight = planet.Ring is { } ring ? 2.1f * ring.Outer : 2.7f;
            stage.Aim(new Vector3(0, 0, 14), Vector3.Zero);
            stage.Spawn(new PlanetLook(planet, 1)
            {
                Light = OrbitStage.Light, FirstMap = PlanetMapWidth, FinestMap = PlanetMapWidth,
            });
            return stage;
        });

    /// <summary>A face before its race's colour, five high and four wide.</summary>
    /// <param name="race">Whose head the bust has.</param>
    public static Still Portrait(Model bust, Owner race, CharacterColor? dress = null) => Shared(
        bust, $"portrait {dress}", PortraitWidth, PortraitHeight, Grade.Near, () => PortraitStage(bust, race, dress));

    /// <summary>For whoever has no face: the hull before its builder's colour, as large as a portrait.</summary>
    public static Still Portrait(HullModel hull, Owner builder) =>
        Shared(hull.Model, "portrait", PortraitWidth, PortraitHeight, Grade.Near, () => HullStage(hull, builder));

    /// <summary>A hull before its builder's colour.</summary>
    public static ModelStand HullStage(HullModel hull, Owner builder)
    {
        var stand = new ModelStand(new HullLook(hull) { FixedGrade = Grade.Near }, radius: 1.1f) { Turn = .4f };
        stand.Camera.Background = Palette.Of(builder).Mix(Palette.Ink, .84f);
        stand.Daylight.Sun *= 1.7f;
        stand.Spawn(new GlowLook(Palette.Of(builder).Mix(Colour.Black, .4f), 1.4f) { Order = DrawOrder.Suns });
        return stand;
    }

    /// <summary>The portrait of somebody unknown, or of somebody who sends no picture.</summary>
    public static Still Stranger(bool isJammed)
    {
        var bust = SpeakerModels.Stranger();
        return Shared(bust, isJammed ? "jammed" : "portrait", PortraitWidth, PortraitHeight, Grade.Near, () =>
        {
            var stage = BustStage(bust, Palette.Faint, middle: .94f, height: 1.2f, brightness: .6f);
            stage.Camera.Background = Palette.LitCloth;
            if (isJammed)
                stage.Spawn(new Interference { Order = DrawOrder.Shots });
            return stage;
        });
    }

    /// <summary>Several at once, whoever they are.</summary>
    public static Still Crowd()
    {
        var bust = SpeakerModels.Stranger();
        return Shared(bust, "crowd", PortraitWidth, PortraitHeight, Grade.Near, () =>
        {
            var stage = BustStage(bust, Palette.Faint, middle: .86f, height: 1.5f, brightness: .6f);
            stage.Camera.Background = Palette.LitCloth;
            foreach (var side in (float[])[-1, 1])
            {
                stage.Spawn(new SpeakerLook(bust, Palette.Faint) { FixedGrade = Grade.Near, Brightness = .45f },
                    new Vector3(.42f * side, .12f, -1.2f)).Transform.LocalScale = new Vector3(.86f);
            }
            return stage;
        });
    }

    /// <summary>A medal on its ribbon in a dark case, or by itself on a clear ground; square.</summary>
    public static Still Medal(Owner giver, MedalKind kind, MedalGrade grade, bool isInCase = true)
    {
        var medal = MedalModels.Build(giver, kind, grade);
        return Shared(medal, isInCase ? "case" : "medal", MedalSize, MedalSize, Grade.Near,
            () => isInCase ? CaseStage(medal, giver) : MedalStage(medal));
    }

    private static Still Shared(Model model, string kind, int width, int height, Grade grade, Func<Stage> setUp) =>
        Shared(model, kind, width, height, () => model.Prepare(grade, isForStill: true), setUp);

    private static Still Shared(
        object subject, string kind, int width, int height, Func<bool> isReady, Func<Stage> setUp)
    {
        if (!taken.TryGetValue((subject, kind), out var still))
            taken[(subject, kind)] = still = new Still(width, height, isReady, setUp);
        return still;
    }

    private static ModelStand MedalStage(Model medal, float radius = 1.15f, float height = .07f)
    {
        var stand = new ModelStand(new ModelLook(medal) { FixedGrade = Grade.Near }, radius) { Turn = -.2f };
        stand.Aim(new Vector3(0, height, 14), new Vector3(0, height, 0));
        stand.Daylight.SunPosition = new Vector3(-7, 9, 9);
        return stand;
    }

    private static ModelStand CaseStage(Model medal, Owner giver)
    {
        var stand = MedalStage(medal, radius: 1.45f, height: .32f);
        stand.Camera.Background = Palette.ClothBottom;
        stand.Spawn(new GlowLook(Palette.Of(giver).Mix(Colour.Black, .62f), 1.8f));
        stand.Spawn(new MedalRibbon(giver));
        return stand;
    }

    private static Stage PortraitStage(Model bust, Owner race, CharacterColor? dress)
    {
        // Faces matter; the tips of feathers and petals may be cut off.
        var (low, high) = race switch
        {
            Owner.Dirud => (.26f, 1.6f),
            Owner.People => (.44f, 1.54f),
            Owner.Vize => (.58f, 1.64f),
            Owner.Zur => (.5f, 1.66f),
            Owner.You => (.5f, 1.55f),
            _ => (.42f, 1.7f),
        };
        var stage = BustStage(bust, Palette.Of(race), (low + high) / 2, high - low, brightness: 1.35f, dress);
        stage.Camera.Background = Palette.Of(race).Mix(Palette.Ink, .72f);
        return stage;
    }

    private static Stage BustStage(
        Model bust, Colour colour, float middle, float height, float brightness, CharacterColor? dress = null)
    {
        var stage = new Stage("Bust") { Camera = { ParallelHeight = height, Far = 60 } };
        stage.Aim(new Vector3(0, middle, 14), new Vector3(0, middle, 0));
        stage.Spawn(new GlowLook(colour.Mix(Colour.Black, .5f), height * .6f) { Order = DrawOrder.Suns },
            new Vector3(0, middle + height * .08f, 0));
        stage.Spawn(new SpeakerLook(bust, colour) { FixedGrade = Grade.Near, Brightness = brightness, Dress = dress })
            .Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(.32f, 0, 0);
        return stage;
    }
}
