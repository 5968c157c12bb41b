using Vexils.Game.Contexts;
using Vexils.Game.Space;
using Vexils.Game.Space.Hand;
using Vexils.Game.Space.Visuals;
using Vexils.Game.Tests.Ui;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Space;

public class FilmTests
{
    private static TheMovie Movie => TheMovie.Instance;

    [Fact]
    public void The_players_way_is_drawn_and_then_flown() => GameFixture.InGame(game =>
    {
        var start = game.Player.Position;
        Assert.True(game.Orders.SetOrderMoveTo(start * .6f + new Vector2(3.2f, 0)));
        TestWindow.Step(2);
        Assert.NotEmpty(Movie.moviePlayer!.ShownPath);
        TestWindow.Keep("film-path");

        GameFixture.StartDay(1);
        GameTimeController.Instance.SetForcePause();
        var way = Vector2.Normalize(Movie.moviePlayer.position - start);
        Assert.Empty(Movie.moviePlayer.ShownPath);
        Assert.True(Vector2.Dot(way, Movie.moviePlayer.Heading) > .9f, "it does not fly nose first");

        GameFixture.Settle();
        TestWindow.StepSeconds(1);
        Assert.Equal(0, Vector2.Distance(Movie.moviePlayer.position, game.Player.Position), .01f);
        Assert.NotEmpty(Movie.moviePlayer.ShownPath);
    });

    [Fact]
    public void Day_after_day_the_film_shows_what_is_there_and_where_it_is() => GameFixture.InGame(game =>
    {
        const float Slack = .75f;
        var star = game.Player.CurrentStar;
        for (int day = 0; day < 20; day++)
        {
            GameFixture.StartDay(1.9f);
            GameTimeController.Instance.SetForcePause();
            foreach (var ship in Movie.Visuals.OfType<MovieActor>())
            {
                Assert.True(Vector2.Distance(ship.position, ship.logic.Position) < Slack,
                    $"day {day}: {ship.logic} is shown at {ship.position} and is at {ship.logic.Position}");
            }

            GameFixture.Settle();
            Assert.Equal(
                star.allActorsList.Where(actor => Sight.IsVisible(actor) && !actor.inWarp).Select(IdOf).Order(),
                Movie.Visuals.OfType<MovieActor>().Select(ship => IdOf(ship.logic)).Order());
        }

        TestWindow.StepSeconds(5);
        Assert.Equal(Movie.Visuals.Count, Movie.Stage!.GetAllBelow<Glide>().Count());
    }, game => game.Player.isGod = true);

    [Fact]
    public void Watching_changes_nothing()
    {
        const int Days = 6;
        ulong watched = 0;
        GameFixture.InGame(_ =>
        {
            for (int day = 0; day < Days; day++)
                GameFixture.PlayDay();
            watched = WorldHash.Of(Galaxy.Instance);
        });

        TestWindow.Run(() =>
        {
            using var game = TestGame.InSpace();
            game.PlayDays(Days);
            Assert.Equal(watched, WorldHash.Of(Galaxy.Instance));
        });
    }

    [Fact]
    public void A_fight_is_shown_from_the_first_shot_to_the_loot()
    {
        Character foe = null!;
        GameFixture.InGame(game =>
        {
            List<ShownDamage> hits = [];
            Movie.Damaged += hits.Add;
            var visual = (MovieActor)Movie.FindMovieObject(foe)!;
            SpaceSelection.Select(foe);
            TestWindow.StepSeconds(1);
            TestWindow.Keep("film-selected");
            SpaceSelection.HideSelection();

            for (int day = 0; day < 15 && foe.isAlive; day++)
            {
                int before = hits.Count;
                Assert.True(game.Orders.SetOrderAttackAuto(foe));
                GameFixture.StartDay(0);
                GameTimeController.Instance.SetForcePause();
                TestWindow.StepUntil(() => hits.Count > before || GameTimeController.Instance.dayFinished);
                TestWindow.StepSeconds(foe.isAlive ? .08f : .25f);
                if (hits.Count > before && (before == 0 || !foe.isAlive))
                    TestWindow.Keep(foe.isAlive ? "film-shot" : "film-kill");
                GameFixture.Settle();
                if (foe.isAlive)
                    Assert.Equal(foe.HullHitPoints(), visual.hullHp);
            }

            Movie.Damaged -= hits.Add;
            TestWindow.StepSeconds(3);
            Assert.Contains(hits, hit => hit.Target == foe && hit.Damager == game.Player);
            Assert.False(visual.alive || visual.gameObject.Exists());
            Assert.All(game.Player.CurrentStar.itemsDrop, loot => Assert.NotNull(Movie.FindMovieObject(loot)));
            TestWindow.Keep("film-loot");
        }, game =>
        {
            var planet = game.Player.CurrentStar.FirstResidentialPlanet()!;
            foe = planet.BuyPirate();
            foe.TakeOff(IMovieService.STEP_NOW);
            game.Player.isGod = true;
            game.Player.ship.SetPosition(planet.Position + new Vector2(3.5f, 1), 100);
            foe.ship.SetPosition(game.Player.Position + new Vector2(1.8f, -.7f), 60);
            foe.ship.propHull.hitPoints = 25;
            foe.ship.UnEquip(foe.ship.Engine!);
        });
    }

    [Fact]
    public void Loot_flies_to_its_taker() => GameFixture.InGame(game =>
    {
        game.Player.AddGoods(ItemType.Minerals, 2, 0);
        var loot = game.Player.DropGoods(0, visible: true, ItemType.Minerals, 2);
        loot.SetDirectPosition(game.Player.Position + Vector2.UnitX * .9f);
        TestWindow.Step(2);
        var visual = (MovieSpaceContainer)Movie.FindMovieObject(loot)!;
        Assert.True(game.Orders.SetOrderTakeDrop(loot, withMove: false));
        TestWindow.Step(2);
        Assert.True(visual.IsPickUpMarked);

        GameFixture.StartDay(0);
        TestWindow.StepUntil(() => !visual.alive);
        TestWindow.StepSeconds(.15f);
        Assert.True(Vector2.Distance(visual.position, game.Player.Position) < .2f);
        GameFixture.Settle();
        Assert.False(visual.gameObject.Exists());
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_players_jump_ends_in_the_new_star(bool isHullLost) => GameFixture.InGame(game =>
    {
        var home = game.Player.CurrentStar;
        var goal = home.NearestStar(star => star != home)!;
        game.Player.ship.position = home.CalcJumpPoint(goal) * Ship.RangeUnit * .97f;
        Assert.NotEqual(LayRouteResult.NoJump, game.Orders.SetJumpToStar(goal, verbose: false));
        game.Orders.StartMovie();
        for (int frame = 0; frame < 60 * 40 && (Movie.visibleStar?.logic != goal || game.Player.inWarp); frame++)
        {
            if (isHullLost && Movie.visibleStar?.logic == home)
                Movie.RemoveMovieObject(game.Player);
            GameController.Instance.WaitForOtherStars();
            Baking.Finish();
            TestWindow.Step();
        }

        GameFixture.Settle();
        TestWindow.StepSeconds(3);
        Assert.Same(goal, Movie.visibleStar!.logic);
        Assert.False(game.Player.inWarp);
        Assert.True(Movie.moviePlayer!.Look.IsSeen);
    }, game => game.Player.isGod = true);

    [Fact]
    public void The_player_lands_and_is_seen_again_on_taking_off() => GameFixture.InGame(game =>
    {
        Assert.True(game.Orders.SetOrderLand(game.Player.prevPort!));
        for (int day = 0; day < 8 && !game.Player.IsLanded(); day++)
            GameFixture.PlayDay();
        Assert.Equal(GameContext.STATION, ContextManager.Instance.Current);
        Assert.Empty(Movie.Visuals);

        new PlayerTakeOffCommand().Run();
        TestWindow.StepUntil(() =>
        {
            Baking.Finish();
            return Movie.moviePlayer is not null;
        });
        GameFixture.Settle();
        TestWindow.StepSeconds(2);
        Assert.True(Movie.moviePlayer!.Look.IsSeen);
    });

    [Fact]
    public void The_end_is_told_after_the_explosion_and_a_new_life_has_a_ship() => GameFixture.InGame(game =>
    {
        game.Player.propPlatinum = 100;
        GameFixture.StartDay(1.9f);
        game.Player.Die(GameTimeController.LastStep, true, null);
        Movie.AddEvent(new DeathEvent(GameTimeController.LastStep, game.Player));
        GameFixture.Settle();
        Assert.Null(Movie.moviePlayer);
        Assert.False(UIManager.Instance.HasOpenWindow);

        TestWindow.StepUntil(() => UIManager.Instance.HasOpenWindow);
        TestWindow.StepSeconds(.5f);
        TestHand.Click("UI_ResurrectionWindow_Instant".Translate());
        TestWindow.StepSeconds(1);
        Assert.NotNull(Movie.moviePlayer);
    });

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void The_free_tow_is_the_gold_answer_and_the_doctor_says_what_is_left(Language language) =>
        GameFixture.InGame(
            game =>
            {
                game.Player.propPlatinum = 100;
                GameFixture.StartDay(1.9f);
                game.Player.Die(GameTimeController.LastStep, true, null);
                Movie.AddEvent(new DeathEvent(GameTimeController.LastStep, game.Player));
                TestWindow.StepUntil(() => UIManager.Instance.HasOpenWindow);
                TestWindow.StepSeconds(.5f);
                TestScreen.Keep($"death");

                TestHand.Strike(Key.Enter);
                TestWindow.StepUntil(() => game.Player.isAlive);
                GameFixture.Settle();
                Assert.True(game.Player.IllAndVirus());
                TestScreen.Keep($"death-doctor");
            },
            language: language);

    [Fact]
    public void A_disguise_changes_the_hull_and_strikes_the_flag() => GameFixture.InGame(game =>
    {
        var ownHull = Movie.moviePlayer!.Look.Hull;
        (game.Player.chameleon, game.Player.chameleonType) = (true, TRurerType.K3);
        Movie.AddEvent(new SetChameleonEvent(IMovieService.STEP_NOW, game.Player));
        TestWindow.Step();
        Assert.NotSame(ownHull, Movie.moviePlayer.Look.Hull);
        Assert.Null(Movie.moviePlayer.Look.Flag);

        game.Player.DeactivateChameleon();
        TestWindow.Step();
        Assert.Same(ownHull, Movie.moviePlayer.Look.Hull);
    });

    [Fact]
    public void Every_item_of_a_galaxy_has_a_model_and_no_two_weapons_or_artefacts_share_one() => TestWindow.Run(() =>
    {
        using var game = TestGame.Start();
        var items = ServiceLocator.Get<IItemService>().AllItems().DistinctBy(item => (item.type, item.owner));
        Assert.All(items, item => Assert.NotNull(Pictures.ModelOf(item)));
        var kinds = Enum.GetValues<ItemType>();
        var weapons = WeaponConfig.Instance.mWeapon.DistinctBy(info => info.Shape).Select(info => info.ItemType);
        Assert.Distinct(kinds.Where(type => type < ItemType.Hull).Concat(weapons).Select(Pictures.ModelOf));
        Assert.Distinct(weapons.Select(IconResolver.GetItemTypeIcon));
    });

    private static long IdOf(Character actor) => actor.id;
}
