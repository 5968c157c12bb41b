using Vexils.Game.Space;
using Vexils.Game.Space.Hand;
using Vexils.Game.Space.Visuals;

namespace Vexils.Game.Tests.Space;

public class FilmOfThingsTests
{
    private static TheMovie Movie => TheMovie.Instance;

    [Fact]
    public void A_missile_flies_nose_first_without_jerks_and_is_gone_when_it_hits() => GameFixture.InGame(game =>
    {
        var shooter = game.Player;
        var target = (Character)shooter.prevPort!;
        var launcher = new Weapon(ItemType.Rocket, 1, 6, OwnerType.People);
        var missile = new Missile(0, launcher, target, shooter, 0, visible: true);
        List<ShownDamage> hits = [];
        Movie.Damaged += hits.Add;
        GameFixture.StartDay(.5f);
        var visual = Movie.FindMovieObject(missile)!;

        List<float> strides = [];
        for (int frame = 0; frame < 12; frame++)
        {
            var before = visual.position;
            TestWindow.Step();
            strides.Add(Vector2.Distance(before, visual.position));
            Assert.True(Vector2.Dot(Vector2.Normalize(visual.position - before), visual.Heading) > .95f);
        }

        Assert.InRange(strides.Max() / strides.Min(), 1, 1.25f);
        TestWindow.Keep("film-missile");
        GameFixture.Settle();
        for (int day = 0; day < 12 && missile.isAlive; day++)
            GameFixture.PlayDay();
        Movie.Damaged -= hits.Add;
        Assert.False(missile.isAlive || visual.alive);
        Assert.Contains(hits, hit => hit.Target == target && hit.Damager == shooter);
    }, game => game.Player.isGod = true);

    [Fact]
    public void A_bomb_whose_time_is_up_shows_whom_it_hurts() => GameFixture.InGame(
        game =>
        {
            List<ShownDamage> hits = [];
            Movie.Damaged += hits.Add;
            GameFixture.PlayDay();
            TestWindow.Step(2);
            TestWindow.Keep("film-bomb");
            Movie.Damaged -= hits.Add;
            Assert.Contains(hits, hit => hit.Target == game.Player && hit.Damage > 0);
        },
        game =>
        {
            Scenery.InTheOpen(game);
            game.Player.ship.propHull.hitPoints = 10_000;
            var bomb = (ArtefactBomb)ServiceLocator.Get<IItemService>()
                .CreateArtefact(ItemType.ArtefactBomb, OwnerType.People)!;
            bomb.actorOwner = game.Player;
            var container = new SpaceContainer(game.Player.CurrentStar, bomb, life: 1);
            container.SetDirectPosition(game.Player.Position + Vector2.UnitX);
            game.Player.CurrentStar.AddDropItem(container);
        });

    [Fact]
    public void A_black_hole_opens_and_closes_and_a_jammer_is_built() => GameFixture.InGame(game =>
    {
        var (star, here) = (game.Player.CurrentStar, game.Player.Position);
        var hole = new BlackHole(star.NearestStar(other => other != star)!, default, star, here - Vector2.UnitX * 3);
        Galaxy.Instance.blackHoleList.Add(hole);
        Movie.AddEvent(new HoleOpenEvent(IMovieService.STEP_NOW, hole));
        TestWindow.StepSeconds(2);
        Assert.Equal(0, Vector2.Distance(hole.Pos2, Movie.FindMovieObject(hole)!.position), .001f);

        var jammer = Movie.Visuals.OfType<MovieTechLevelStation>().Single();
        var unbuilt = jammer.Body;
        jammer.logic.Complete();
        GameFixture.PlayDay();
        Assert.NotSame(unbuilt, jammer.Body);
        TestWindow.Keep("film-things");

        Galaxy.Instance.blackHoleList.Remove(hole);
        GameFixture.PlayDay();
        Assert.Null(Movie.FindMovieObject(hole));
    }, game =>
    {
        var (star, here) = (game.Player.CurrentStar, game.Player.Position);
        star.techLevelStation!.isAlive = false;
        star.techLevelStation.Position = here + new Vector2(3, -1);
        var items = ServiceLocator.Get<IItemService>();
        Item[] flotsam =
        [
            items.CreateGoods(ItemType.Food, 5), items.CreateGoods(ItemType.Minerals, 5),
            items.CreateEq(ItemType.Radar, 20, 1, OwnerType.Zur)!,
        ];
        foreach (var (index, item) in flotsam.Index())
        {
            var container = new SpaceContainer(star, item);
            container.SetDirectPosition(here + new Vector2(index - 1, -1.8f));
            star.AddDropItem(container);
        }
    });

    [Fact]
    public void A_selected_ship_shows_the_way_that_it_then_flies() => GameFixture.InGame(_ =>
    {
        for (int day = 0; day < 3; day++)
            GameFixture.PlayDay();

        // Whoever is at the rim may jump, and is elsewhere then.
        const float WellInside = 25;
        var ship = Movie.Visuals.OfType<MovieActor>()
            .First(ship => ship.logic.ship.GetTodayPath().PointsCount >= PathResult.PointsPerDay
                && ship.logic.Position.Length() < WellInside);
        SpaceSelection.Select(ship.logic);
        TestWindow.StepSeconds(2);
        Vector3[] promised = [.. ship.ShownPath];
        TestWindow.Keep("film-plans");

        SpaceSelection.HideSelection();
        Assert.Empty(ship.ShownPath);
        GameFixture.PlayDay();
        Assert.Contains(promised, place =>
            Vector3.Distance(place, LayerManager.ToWorldPos(ship.logic.Position)) < .01f);
    });

    [Fact]
    public void What_the_hook_brings_in_on_one_day_is_told_once() => GameFixture.InGame(
        game =>
        {
            foreach (var crate in game.Player.CurrentStar.itemsDrop[^3..])
            {
                crate.looter = game.Player;
                Movie.AddEvent(new RemoveSpaceContainerEvent(10, crate), immediate: false);
            }

            GameFixture.PlayDay();
            TestWindow.StepSeconds(.5f);
            Assert.Single(TestHand.Texts(), text => text.StartsWith("Things taken: 3."));
        },
        game =>
        {
            for (int i = 0; i < 3; i++)
                Scenery.InTheOpen(game);
        });

    [Fact]
    public void An_asteroid_that_is_born_again_moves_from_its_first_day() => GameFixture.InGame(game =>
    {
        var asteroid = game.Player.CurrentStar.allAsteroids.First(asteroid => asteroid.isAlive);
        asteroid.Destroy(0, dropLoot: false, default, visible: true);
        for (int day = 0; day < 5 && !asteroid.isAlive; day++)
            GameFixture.PlayDay();
        Assert.Null(Movie.FindMovieObject(asteroid));

        GameFixture.StartDay(1.8f);
        Assert.Equal(0, Vector2.Distance(asteroid.Position, Movie.FindMovieObject(asteroid)!.position), .5f);
    });

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_double_click_on_a_port_sets_out_for_it_unless_clicks_mean_something_else(bool isBlocked) =>
        GameFixture.InGame(game =>
        {
            var port = Movie.FindMovieObject(game.Player.prevPort)!;
            Movie.IsDoubleTapBlocked = isBlocked;
            TestHand.Do(hand => hand.DoubleClick(Movie.Stage!.Camera.ToPixels(port.Place)));
            TestWindow.Step(2);

            Assert.Equal(isBlocked, GameTimeController.Instance.dayFinished);
            Assert.Equal(isBlocked, game.Player.OrderType == GlobalTaskType.None);
        });
}
