/*
 * Plays the galaxy map with keys, clicks, wheel and drags, and checks the selected star, the laid
 * route, the player's order and the day counter. The usual path is Open, then Choose, which clicks
 * the point where PointOf finds a star, then a button or Enter, and then FlyTo or FlyUntil, which
 * let time run until the ship is there. Map looks up the current screen at each use, so it can be
 * read only while the map is shown. Preparation callbacks change visibility, fuel or positions
 * before the map opens, since the helpers pick stars by what is visible.
 */
using Vexils.Game.Space.Hand;
using Vexils.Game.Ui.GalaxyMap;
using Vexils.Game.Ui.Hud.Targets;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Ui;

public sealed class GalaxyMapTests
{
    private static bool IsOpen => GameScreens.Instance.Current is MapScreen;

    /// <summary>
    /// Throws when the map is closed or another screen is current, so a test must call Open again
    /// before it reads the map after a closing.
    /// </summary>
    private static UIGalaxyMapGenerator Map => ((MapScreen)GameScreens.Instance.Current!).Map;

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void The_map_shows_the_war_a_route_and_a_star(int height, Language language) => GameFixture.InGame(
        game =>
        {
            Open();
            TestHand.Hover(Map);
            // Negative turns go the opposite way to the zooming in tested further down. The
            // pointer is put over the map first, and a second is given for the camera to come to
            // rest.
            TestHand.Do(hand => hand.TurnWheel(-3));
            TestWindow.StepSeconds(1);
            var far = StarAtJumps(game, 3);
            Choose(far);
            TestScreen.Keep("map-star");
            // A constellation's own bounds are left out of the comparison; no other constellation
            // may overlap an active buy button.
            Assert.All(Map.GetAllBelow<UIGMConstellation>().Where(sector => sector.buyButton.IsActive), priced =>
                Assert.DoesNotContain(Map.GetAllBelow<UIGMConstellation>(), other =>
                    other != priced && other.Bounds.Overlaps(priced.buyButton.Bounds)));
            TestHand.Strike(Key.Enter);
            TestScreen.Keep("map-route");

            // The route has one entry for each jump and ends with the chosen star, so three jumps
            // give a count of 3 and the star at the last index.
            Assert.Equal((3, far), (Map.Route.Count, Map.Route[^1]));
            Assert.True(Map.HasOpsArrows);

            var fleet = UIGalaxyMapGenerator.Liberators().Single();
            Choose(fleet.enemyStar!);
            TestScreen.Keep("map-liberators");
            Assert.Contains(TestHand.Texts(), text => text.Contains(fleet.FlyDateTxt()));
        },
        game =>
        {
            // The |= only adds visible sectors: one that is already visible stays so whatever its
            // storeId.
            game.Galaxy.constellationList.ForEach(sector => sector.FVisible |= sector.storeId <= 13);
            // The enemy star is the nearest to the player, but the group's own star is searched
            // for from the enemy star, so the two ends of the attack lie close together.
            var enemy = game.Player.CurrentStar.NearestStar(star => star.GetOwner() == StarOwners.Klings)!;
            var group = new LiberatorGroupAI
            {
                enemyStar = enemy, normalStar = enemy.NearestStar(star => star.GetOwner() == StarOwners.Normals),
            };
            ServiceLocator.Get<ILiberatorService>().Add(group);
            group.GiveOrders();
            // The index counts from zero, so this is the third visible neighbour.
            Neighbour(game, 2).status.battle = true;
        },
        height: height,
        language: language);

    [Fact]
    public void Opened_whole_it_shows_every_name() => GameFixture.InGame(
        _ =>
        {
            Open();
            TestScreen.Keep("map-whole");
            // The upper edge of the bottom bar. Y grows downwards, so each sector's Bottom has to
            // be the smaller number to stay clear of the bar.
            float bar = Screen.Size.Y - Sizes.Margin - Sizes.MainButtonHeight;
            Assert.All(Map.GetAllBelow<UIGMConstellation>(), sector => Assert.True(sector.Bounds.Bottom < bar));
        },
        game => game.Galaxy.constellationList.ForEach(static sector => sector.FVisible = true),
        seed: 4, height: 720, Language.Russian);

    [Fact]
    public void Keys_open_and_close_it_and_a_day_closes_it_too() => GameFixture.InGame(game =>
    {
        // The map is opened anew for each key, so every way of closing it starts from the same
        // state.
        foreach (var key in (Key[])[Key.M, Key.Escape, Key.Space])
        {
            Open();
            Assert.Equal(ScreenType.GALAXY_MAP, UIManager.Instance.CurrentScreen());
            // A click while the map is open must not fall through to space and give a flying
            // order.
            TestHand.Click(new Vector2(1600, 300));
            Assert.Equal(GlobalTaskType.None, game.Player.OrderType);
            int day = game.Galaxy.turn;

            TestHand.Strike(key);
            GameFixture.Settle();

            Assert.False(IsOpen || UIManager.Instance.HasOpenWindow);
            Assert.True(UIManager.Instance.SpaceUI.IsActive);
            // Space closes the map and also runs a day, so the turn goes up by one; M and Escape
            // leave it as it was.
            Assert.Equal(key == Key.Space ? day + 1 : day, game.Galaxy.turn);
        }
    });

    [Fact]
    public void A_click_between_two_stars_takes_the_nearer_and_a_drag_takes_none() => GameFixture.InGame(
        game =>
        {
            Open();
            var (home, near) = (game.Player.CurrentStar, Neighbour(game));
            // Both orders are tried, so the test cannot pass just because one of the two stars is
            // always preferred.
            foreach (var (first, second) in new[] { (home, near), (near, home) })
            {
                var aimedAt = PointOf(second);
                // At .45 of the way the first star is 45 parts off and the second 55, so the first
                // must win by a narrow margin.
                TestHand.Click(Vector2.Lerp(PointOf(first), aimedAt, .45f));
                Assert.Equal(first, Map.Selected);
                TestWindow.StepSeconds(1);
                // The second star's point was noted before the click, so this shows that choosing
                // a star here does not shift the map.
                Assert.InRange(Vector2.Distance(aimedAt, PointOf(second)), 0, 1);
                // The button is offered for the neighbour but not for home, where the ship already
                // is.
                Assert.Equal(first != home, TestHand.Texts().Contains("Lay the route"));
            }

            // The neighbour was placed to the right of home, so a point 70 to the left is away
            // from both stars and must clear the choice.
            TestHand.Click(PointOf(home) - new Vector2(70, 0));
            Assert.Null(Map.Selected);

            var before = PointOf(home);
            // A vector of length 60 from the farthest star's point towards the middle of the
            // screen. If that star lies straight to the right of the middle, this is (-60, 0), and
            // the drag brings it into view.
            var way = Vector2.Normalize(Screen.Size / 2 - PointOf(game.Galaxy.starList.MaxBy(star =>
                Star.Distance(home, star))!)) * 60;
            TestHand.Drag(before, before + way);
            TestWindow.StepSeconds(1);
            Assert.Null(Map.Selected);
            // Home must have moved by the same vector as the hand, within 2 units, and letting go
            // over the map must not have chosen a star.
            Assert.InRange(Vector2.Distance(before + way, PointOf(home)), 0, 2);

            TestHand.Do(hand => hand.TurnWheel(2));
            TestWindow.StepSeconds(1);
            Assert.True(Map.Camera.Zoom > GalaxyMapCameraController.UsualZoom * 1.2f);
            // Home must still be where the drag ended although the map has grown by more than a
            // fifth over UsualZoom, so zooming holds that point in place.
            Assert.InRange(Vector2.Distance(before + way, PointOf(home)), 0, 3);
        },
        game => Neighbour(game).position = game.Player.CurrentStar.position + new Vector2(5.5f, 0));

    [Fact]
    public void A_chosen_star_is_reached_over_several_days() => GameFixture.InGame(game =>
    {
        // Day and fuel are read before setting off, because both are compared after the flight.
        var (star, day, fuel) = (Neighbour(game), game.Galaxy.turn, game.Player.ship.FuelTankFuelLevel);
        int parsecs = Star.Distance(game.Player.CurrentStar, star);
        // The button is used here in place of the key, so the test calls Baking.Finish itself, as
        // Open would.
        TestHand.Click("Map");
        Baking.Finish();
        TestScreen.Keep("map-first");
        Choose(star);
        TestHand.Click("Lay the route");
        TestWindow.StepSeconds(.5f);
        TestHand.Click("Set off");

        Assert.False(IsOpen);
        FlyTo(game, star);
        // More than day + 1 means that at least two days have passed.
        Assert.True(game.Galaxy.turn > day + 1);
        // The flight costs exactly the distance: with 30 in the tank and 7 parsecs to go, 23 must
        // be left.
        Assert.Equal(fuel - parsecs, game.Player.ship.FuelTankFuelLevel);
    });

    [Fact]
    public void A_click_on_a_port_in_a_stars_list_leads_there() => GameFixture.InGame(game =>
    {
        var star = Neighbour(game);
        var port = star.planetList.First(planet => planet.IsLandingAllowed(game.Player));
        Open();
        Choose(star);
        TestHand.Click(port.Name);

        // A port at another star becomes the goal, with the star and the port's name kept apart,
        // and the map stays open for the next choice.
        Assert.Equal((star, port.Name), (game.Player.Goal, game.Player.GoalName));
        // Worked out as the screen should show it: on day 10 with 4 days to fly, the text is "day
        // 14".
        int landing = GameTimeController.Instance.PlayerDay + Journey.DaysTo(game.Player, port);
        string[] told = ["Set off", "Landing", $"day {landing}"];
        // Only these three texts are required; whatever else is on the screen does not matter.
        Assert.Superset(told.ToHashSet(), TestHand.Texts().ToHashSet());

        var home = game.Player.ship.homePlanet!;
        Choose(home.star);
        TestHand.Click(home.Name);
        Assert.False(IsOpen);
        // The home planet becomes the object of the order at once and the map closes, with no
        // route to lay first.
        Assert.Same(home, game.Player.GetOrderObject());

        // In the middle of a day nothing can be ordered, and nobody is taken from the map for asking.
        GameFixture.StartDay(.5f);
        Open();
        Choose(home.star);
        TestHand.Click(home.Name);
        Assert.True(IsOpen);
    });

    [Fact]
    public void A_route_of_two_jumps_is_flown_from_a_port_while_the_map_is_open() => GameFixture.InGame(
        game =>
        {
            var star = StarAtJumps(game, 2);
            Open();
            Choose(star);
            TestHand.Click("Lay the route");
            TestScreen.Keep("map-port");
            // The first entry is the stop on the way. It is kept because the route gets shorter
            // during the flight.
            var stop = Map.Route[0];
            TestHand.Click("Set off");
            TestWindow.StepUntil(() => !GameTimeController.Instance.dayFinished);
            Assert.False(IsOpen);

            // The days go on by themselves after the one of the take-off.
            int day = GameTimeController.Instance.totalDaysPast;
            TestWindow.StepUntil(() => GameTimeController.Instance.totalDaysPast == day + 2);
            // The ship heads for the next stop and not for the final star, which comes only after
            // the first jump.
            Assert.Equal(stop, game.Player.GetDestinationStar());
            Open();
            // All three conditions are needed: the star alone could match while the ship is still
            // in warp, and the route must have dropped the stop it has reached.
            FlyUntil(() => game.Player.CurrentStar == stop && !game.Player.inWarp && Map.Route.Count == 1);
            Assert.True(IsOpen);
            FlyTo(game, star);
            Assert.Empty(Map.Route);
        },
        game =>
        {
            // Visibility comes first in importance here, since StarAtJumps passes over stars that
            // are not on the map.
            OpenTheGalaxy(game);
            game.Player.SetPort(game.Player.CurrentStar.FirstResidentialPlanet()!);
            game.Player.ship.FuelTank!.fuel = game.Player.ship.FuelTank.capacity = 100;
        });

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void Whoever_wants_to_fly_into_certain_death_is_asked_on_the_map_and_else_before_the_jump(
        int height, Language language) => GameFixture.InGame(
        game =>
        {
            var star = game.Galaxy.starList.First(star => star.GetOwner() == StarOwners.Pirates);
            Open();
            // Brings the star into view, since a click on a point off the screen could not choose
            // it.
            Map.SetStarInFocus(star);
            TestWindow.StepSeconds(.5f);
            Choose(star);
            TestScreen.Keep("map-deadly");
            // The panel's lower edge may reach the space kept below panels, with half a unit
            // allowed for rounding.
            Assert.True(SceneObject.GetAll<UITargetGMStar>().Single().Bounds.Bottom
                <= Screen.Height - Sizes.BelowPanels + .5f);
            TestHand.Strike(Key.Enter);
            TestWindow.StepSeconds(.5f);
            TestScreen.Keep("map-deadly-question");
            TestHand.Strike(Key.Escape);
            TestWindow.StepSeconds(.5f);
            // Escape declines the question, so no goal may have been set.
            Assert.Null(game.Player.Goal);
            GameScreens.Instance.CloseAll();
            GameFixture.Settle();

            JournalRoutes.ToStar(star);
            // The route now comes from the journal, not the map. Placing the ship at its
            // destination point makes the jump due on the next day, where the second question is
            // expected.
            game.Player.ship.SetPosition(game.Player.GetDestinationPoint(), 0);
            int day = game.Galaxy.turn;
            TestWindow.StepSeconds(.5f);
            TestHand.Strike(Key.Space);
            TestWindow.StepSeconds(.5f);
            TestScreen.Keep("flight-deadly");
            // The first Space is held up by the question, so the turn has not moved; the second
            // one agrees and the flight goes on.
            Assert.Equal(day, game.Galaxy.turn);
            TestHand.Strike(Key.Space);
            FlyUntil(() => game.Player.CurrentStar == star);
        },
        game =>
        {
            game.Galaxy.constellationList.ForEach(sector => sector.FVisible = true);
            var ship = game.Player.ship;
            // Tank, capacity and engine range are all raised, so neither fuel nor reach can rule
            // out the star.
            ship.FuelTank!.fuel = ship.FuelTank.capacity = ship.Engine!.parsec = 1000;
        },
        height: height,
        language: language);

    [Fact]
    public void A_target_panel_that_was_open_under_the_map_does_not_come_back() => GameFixture.InGame(game =>
    {
        SpaceSelection.Select(game.Player);
        TestWindow.StepSeconds(.5f);
        Open();
        TestHand.Strike(Key.M);
        TestWindow.StepSeconds(.5f);
        Assert.Null(UIManager.Instance.Root.GetBelow<TargetPanel>());
    });

    [Fact]
    public void The_course_can_be_changed_in_flight() => GameFixture.InGame(
        game =>
        {
            var (first, second) = (Neighbour(game), Neighbour(game, 1));
            game.Orders.SetJumpToStar(first, verbose: false);
            // The day is started so that the new course is ordered while the ship is already under
            // way to the first star.
            GameFixture.StartDay(.1f);
            Open();
            TestHand.Click(PointOf(second));
            TestHand.Strike(Key.Enter);

            // The destination need not change at the click, so time runs until it does; the pause
            // then holds the flight while the route is read.
            FlyUntil(() => game.Player.GetDestinationStar() == second);
            GameTimeController.Instance.SetForcePause();
            GameFixture.Settle();
            // The new star replaces the old course: the first star must not remain as a stop.
            Assert.Equal([second], Map.Route);
            TestHand.Strike(Key.Space);
            FlyTo(game, second);
        },
        OpenTheGalaxy);

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void The_line_that_explains_the_map_covers_no_price(Language language) => GameFixture.InGame(
        game =>
        {
            var sector = game.Galaxy.constellationList.First(sector => sector.CanBePurchased());
            Open();
            string hint = "UI_Map_ChooseStar".Translate();
            TestHand.Do(hand => hand.TurnWheel(2));
            TestWindow.StepSeconds(1);
            bool wasShown = false, wasHidden = false;
            // Moves the view in 24 small pans of 20, so that the buy button passes across the line
            // of text instead of jumping over it.
            for (int step = 0; step < 24; step++)
            {
                Map.Camera.Pan(new Vector2(0, 20));
                TestWindow.StepSeconds(.2f);
                var line = Map.Parent!.Children.OfType<Label>().Single(label => label.Text == hint);
                bool isCrossed = Map.GetConstellationBuyButton(sector).Bounds.Overlaps(line.Bounds);
                // The two may overlap only while the line is switched off.
                Assert.False(isCrossed && line.IsActive);
                wasShown |= line.IsActive;
                wasHidden |= isCrossed;
            }

            TestScreen.Keep("map-hint");
            // Shows that the sweep met both cases. Without this the test would pass even if the
            // button never came near the line.
            Assert.Equal((true, true), (wasShown, wasHidden));
        },
        height: 720,
        language: language);

    [Fact]
    public void A_sector_is_charted_and_jumped_to_at_once() => GameFixture.InGame(
        game =>
        {
            var sector = game.Galaxy.constellationList.First(sector => sector.CanBePurchased());
            Open();
            Map.SetStarInFocus(sector.Stars[0]);
            TestWindow.StepSeconds(.5f);
            // Clicked directly and not through Choose, which would insist on a selection; a star
            // in a sector not yet charted must not be selected.
            TestHand.Click(PointOf(sector.Stars[0]));
            Assert.Null(Map.Selected);
            TestScreen.Keep("map-chart");
            TestHand.Click("With cubits");
            GameFixture.Settle();
            TestScreen.Keep("map-adviser");
            // Ends the adviser's talk that follows the purchase. The map must still be open
            // beneath it, now without a price on the sector.
            GameFixture.HangUp();
            TestWindow.StepSeconds(.5f);
            Assert.True(IsOpen);
            Assert.False(Map.GetConstellationBuyButton(sector).IsActive);

            Choose(sector.Stars[^1]);
            TestHand.Click("Lay the route");
            TestWindow.StepSeconds(.5f);
            TestHand.Click("Jump at once");
            Assert.False(IsOpen);
            int day = game.Galaxy.turn;
            FlyUntil(() => game.Player.CurrentStar == sector.Stars[^1] && !game.Player.inWarp);
            // The jump at once takes a single day, whichever star of the sector it goes to.
            Assert.Equal(day + 1, game.Galaxy.turn);
        },
        game => game.Player.propPlatinum = 30);

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void A_closed_constellation_says_what_opens_it(int height, Language language) => GameFixture.InGame(
        game =>
        {
            Open();
            // Two required sectors are asked for, so the message must name more than one.
            var closed = game.Galaxy.constellationList.First(sector => sector.ChartedBefore().Count == 2);
            Map.SetStarInFocus(closed.Stars[0]);
            TestWindow.StepSeconds(.5f);
            // Halfway between two stars the click is meant for the sector itself and not for
            // either star.
            TestHand.Click(Vector2.Lerp(PointOf(closed.Stars[0]), PointOf(closed.Stars[1]), .5f));
            TestScreen.Keep("map-closed");

            // The bare name is also a label on the map, so it is excluded; what remains must be
            // exactly one text that mentions the sector.
            string said = TestHand.Texts().Single(text => text.Contains(closed.FName) && text != closed.FName);
            Assert.All(closed.ChartedBefore(), first => Assert.Contains(first.FName, said));
            TestHand.Strike(Key.Escape);
            // Escape may take away the message but not the map.
            Assert.True(IsOpen);

            closed.ChartedBefore().ForEach(first => first.FVisible = true);
            // Visibility was set directly on the sectors, so the map has to be told to read it
            // again before the button can appear.
            Map.Refresh();
            Assert.True(Map.GetConstellationBuyButton(closed).IsActive);
        },
        height: height,
        language: language);

    /// <summary>
    /// Two steps and the finished baking come before the check, so that callers can ask for star
    /// positions right after it.
    /// </summary>
    private static void Open()
    {
        TestHand.Strike(Key.M);
        TestWindow.Step(2);
        Baking.Finish();
        Assert.True(IsOpen);
    }

    private static Vector2 PointOf(Star star) => Map.GetStarGameObject(star).Position;

    /// <summary>
    /// The star's point must be on the screen and uncovered. The choice is checked straight after
    /// the click, and the half second that follows is for what the choice brings up.
    /// </summary>
    private static void Choose(Star star)
    {
        TestHand.Click(PointOf(star));
        Assert.Equal(star, Map.Selected);
        TestWindow.StepSeconds(.5f);
    }

    /// <summary>
    /// The first entry is skipped as the current star. Only visible stars are counted, so index 0
    /// is the first visible neighbour, and ElementAt throws if there are too few.
    /// </summary>
    private static Star Neighbour(TestGame game, int index = 0) => game.Player.CurrentStar.starDist.Skip(1)
        .Select(entry => entry.star).Where(star => star.VisibleOnMap).ElementAt(index);

    /// <summary>
    /// Takes the first visible star whose journey has exactly this many stops, and throws if there
    /// is none.
    /// </summary>
    private static Star StarAtJumps(TestGame game, int jumps) => game.Player.CurrentStar.starDist
        .Select(entry => entry.star)
        .First(star => star.VisibleOnMap && Journey.To(game.Player, star).Stops.Count == jumps);

    /// <summary>The whole map is open, and the ship outlives whatever it meets.</summary>
    private static void OpenTheGalaxy(TestGame game)
    {
        game.Galaxy.constellationList.ForEach(sector => sector.FVisible = true);
        game.Player.ship.propHull.hitPoints = 100_000;
    }

    /// <summary>
    /// Being at the star is not enough: the ship must be out of warp, and after settling no order
    /// may be left over.
    /// </summary>
    private static void FlyTo(TestGame game, Star star)
    {
        FlyUntil(() => game.Player.CurrentStar == star && !game.Player.inWarp);
        GameFixture.Settle();
        Assert.Equal((star, GlobalTaskType.None), (game.Player.CurrentStar, game.Player.OrderType));
    }

    /// <summary>
    /// Lets time run in quarter seconds until the condition holds, ending talks and starting new
    /// days when a forced pause stops the flight. The condition is asked again before a new day is
    /// started, so no extra day follows the arrival; tests that count days depend on that.
    /// </summary>
    private static void FlyUntil(Func<bool> arrived)
    {
        for (int quarters = 0; !arrived(); quarters++)
        {
            // A limit of 400 rounds, 100 seconds of quarter steps, turns a flight that never ends
            // into a failed test.
            Assert.True(quarters < 400, "The ship does not arrive.");
            // Time is stepped on only after a running save has ended.
            TestWindow.StepUntil(() => !GameController.Instance.isSavingGame);
            TestWindow.StepSeconds(.25f);
            Baking.Finish();
            GameController.Instance.WaitForOtherStars();

            GameFixture.HangUp();

            // Whoever is hailed or hit on the way has to say that the flight goes on.
            if (!arrived() && !GameTimeController.Instance.IsDayRunning
                && GameTimeController.Instance.IsForcePause())
                GameTimeController.Instance.StartNewDay();
        }
    }
}
