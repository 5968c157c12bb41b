using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Stages;
using Vexils.Game.Art.Things;
using Vexils.World.Tests;
using static Vexils.World.Config.Kinds.MyPrefabType;

namespace Vexils.Game.Tests.Art;

/// <summary>Walks all that a galaxy may put into the sky.</summary>
public class VarietyTests
{
    [Fact]
    public void Every_planet_model_looks_like_its_kind_and_like_no_other() => Sheets.Run(() =>
    {
        using var game = TestGame.Empty();
        var stage = Sheets.Table(54);
        List<PlanetDesign> designs = [];
        foreach (var (kind, models) in GalaxyGenerator.Instance.planetTypeDictionary.Index())
        foreach (var model in models.list)
        {
            int n = designs.Count;
            designs.Add(Pictures.DesignOf(model, Planet_Atmo_01 + n % 10, Planet_CLouds_01 + n % 8, seed: 1));
            Assert.Equal(kind == (int)PlanetPrefabType.Magma, designs[n].Kind == SurfaceKind.Lava);
            Assert.Equal(kind == (int)PlanetPrefabType.Gas, designs[n].Kind == SurfaceKind.BandedGas);
            Assert.Equal(kind == (int)PlanetPrefabType.Ocean, designs[n].Kind == SurfaceKind.Ocean);
        }
        for (var home = Planet_Mercury; home <= Planet_Neptune; home++)
            designs.Add(Pictures.DesignOf(home, None, None, seed: 1));

        Assert.Equal(75 + 7, designs.DistinctBy(design => (design.Inks[1], design.Seed, design.Ring)).Count());
        Vector2[] points = [.. designs.Select((_, i) => new Vector2(90 + i % 12 * 158, 85 + i / 12 * 152))];
        foreach (var (design, point) in designs.Zip(points))
            stage.Put(new PlanetLook(design, 1), point);
        TestWindow.Keep("variety-planets").AssertShows(points, reach: 45);
    });

    [Fact]
    public void Every_rock_container_and_odd_hull_has_a_model_of_its_own() => Sheets.Run(() =>
    {
        Model[] rocks = [.. Enumerable.Range(0, Asteroid.ShapeCount).Select(Pictures.RockOf)];
        Model[] models =
        [
            .. rocks,
            .. Enum.GetValues<OddHull>().Select(kind => Shipyard.Odd(kind).Model),
            .. Shipyard.Races.Select(race => Shipyard.Ship(race, HullRole.Flagship).Model),
            JammerMast.Build(Palette.Cubits, isAwake: false), JammerMast.Build(Palette.Cubits, isAwake: true),
            Flotsam.GoodsCrate().Build(), Flotsam.MineralNet().Build(), Flotsam.EquipmentPod().Build(),
            Flotsam.MachineCasket().Build(), Flotsam.Bomb().Build(),
        ];
        Assert.Distinct(models);

        var stage = Sheets.Table(80);
        Vector2[] points = [.. models.Select((_, i) => new Vector2(100 + i % 10 * 190, 110 + i / 10 * 212))];
        foreach (var (model, point) in models.Zip(points))
            stage.Put(new ModelLook(model), point).Transform.Face(new Vector3(1, 0, .4f));
        stage.Put(new SunLook(StarKind.Towed, .9f), new(1200, 960));
        TestWindow.Keep("variety-models").AssertShows([.. points, new(1200, 960)]);
    });

    [Fact]
    public void Every_background_differs_from_the_others() => Sheets.Run(() =>
    {
        const int across = 5;
        for (int i = 0; i < across * across; i++)
        {
            new SpaceStage(Nebula.OfSystem(i)).Camera.Viewport =
                new Rect(i % across / (float)across, i / across / (float)across, 1f / across, 1f / across);
        }

        var picture = TestWindow.Keep("variety-backgrounds");
        var skies = Enumerable.Range(0, across * across)
            .Select(i => picture.Cut(i % across * 384, i / across * 216, 384, 216).Scaled(4, 3).Pixels).ToArray();
        AssertDiffer(skies);
    });

    [Fact]
    public void Every_council_looks_out_on_a_sky_of_its_own_at_every_visit() => Sheets.Run(() =>
    {
        using var game = TestGame.Start();
        const int across = 5;
        Colour[][] LookOut()
        {
            var planets = game.Galaxy.starList.SelectMany(star => star.planetList).Where(planet => planet.HasCouncil)
                .GroupBy(planet => planet.race).SelectMany(race => race.Take(across));
            AudienceStage[] stages = [.. planets.Select(planet => (AudienceStage)Pictures.StageOf(planet, null!))];
            foreach (var (i, stage) in stages.Index())
            {
                (stage.Speaker.IsEnabled, stage.Hall.Banners) = (false, null);
                stage.Camera.Viewport =
                    new Rect(i % across / (float)across, i / across / (float)across, 1f / across, 1f / across);
            }

            var picture = TestWindow.Keep("variety-councils");
            foreach (var stage in stages)
                stage.Destroy();
            return [.. stages.Select((_, i) =>
                picture.Cut(i % across * 384 + 50, i / across * 216 + 20, 140, 100).Scaled(4, 3).Pixels)];
        }

        var skies = LookOut();
        game.SaveAndLoad();

        Assert.Equal(across * across, skies.Length);
        Assert.Equal(skies, LookOut());
        AssertDiffer(skies);
    });

    private static void AssertDiffer(Colour[][] pictures)
    {
        foreach (var (i, picture) in pictures.Index())
        foreach (var other in pictures[..i])
        {
            Assert.True(
                picture.Zip(other).Sum(pair => (pair.First.ToVector() - pair.Second.ToVector()).Length()) > .2f);
        }
    }
}
