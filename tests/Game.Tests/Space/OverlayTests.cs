using Vexils.Game.Space;
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Hud.Overlay;
using Vexils.World.Tests;
using Vexils.World.Tests.Tutorial;
using static Vexils.Game.Tests.Space.Scenery;

namespace Vexils.Game.Tests.Space;

public class OverlayTests
{
    private static UISpace Overlay => UISpace.Instance!;

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void Names_in_a_crowd_never_cover_each_other(int height, Language language) => GameFixture.InGame(
        game =>
        {
            TestWindow.StepSeconds(1);
            AssertReadable();
            TestWindow.Keep($"overlay-crowd-{height}");

            LookFromAfar();
            AssertReadable();
            var nameless = Overlay.Signs.First(sign => sign is { IsShip: true, Caption.Opacity: 0 });
            TestWindow.Keep($"overlay-far-{height}");

            UIManager.Instance.ShowPopupMessage(MessagePopup.NEUTRAL, new string('-', 90));
            TestWindow.StepSeconds(1.5f);
            var toast = UIManager.Instance.ToastArea;
            Assert.False(toast.IsEmpty);
            Assert.DoesNotContain(Overlay.Signs, sign =>
                sign is { IsOnScreen: true, Caption.Opacity: 1 } && sign.Caption.Box.Overlaps(toast));
            TestWindow.Keep($"overlay-toast-{height}");

            PointAt(nameless.Centre);
            TestWindow.StepSeconds(.5f);
            Assert.Equal(1, Overlay.Signs.Single(sign => sign.IsHovered).Caption.Opacity);
            AssertReadable();
        },
        Crowd,
        height: height,
        language: language);

    [Fact]
    public void A_port_beyond_the_picture_keeps_its_name_beside_whoever_offers_a_task() => GameFixture.InGame(
        game =>
        {
            TaskStages.LeaveOnly("Jump");
            TestWindow.StepSeconds(3);
            TestWindow.Keep("overlay-beacon-beside-task");
            var speaker = SceneObject.GetAll<TaskSign>().Single().Bounds;
            var name = Overlay.SignOf(game.Player.CurrentStar.spaceBases[0])!.Caption;
            Assert.Equal(1, name.Opacity);
            Assert.InRange(name.Box.Centre.Y, speaker.Y, speaker.Bottom);
            Assert.False(speaker.Overlaps(name.Box));
        },
        game =>
        {
            InTheOpen(game);
            game.Player.CurrentStar.spaceBases[0].ship.SetPosition(game.Player.Position + new Vector2(-40, 9), 0);
        });

    [Theory]
    [InlineData(1, 0)]
    [InlineData(-1, 0)]
    [InlineData(0, 1)]
    [InlineData(0, -1)]
    public void A_port_keeps_its_name_on_its_way_out_of_the_picture(int right, int down) => GameFixture.InGame(game =>
    {
        var home = Overlay.SignOf(game.Player.ship.homePlanet)!;
        bool wasHalfSeen = false;
        for (int way = 0; way < 60; way += 4)
        {
            Eye.LookAt(home.Visual.Place + way * new Vector3(right, 0, down));
            TestWindow.StepSeconds(2);
            Assert.Equal(1, home.Caption.Opacity);
            wasHalfSeen |= home.IsOnScreen && !new Rect(Vector2.Zero, Screen.Size).Contains(home.Centre);
        }

        Assert.True(wasHalfSeen && !home.IsOnScreen);
    });

    [Fact]
    public void From_the_rim_every_port_is_a_light_of_its_own() => GameFixture.InGame(
        game =>
        {
            TestWindow.StepSeconds(2);
            TestWindow.Keep("overlay-beacons");
            var ports = Overlay.Signs.Where(sign => sign.Holder is not null && sign.IsPlace).ToList();
            Assert.True(ports.Count > 4);
            Assert.All(ports, port => Assert.True(port is { IsBeacon: true, Caption.Opacity: 1 }, port.Name));
        },
        InTheOpen);

    [Fact]
    public void Names_that_made_way_for_a_toast_stay_when_it_goes() => GameFixture.InGame(
        _ =>
        {
            Vector2[] Places() =>
                [.. Overlay.Signs.Where(sign => sign.IsBeacon).Select(sign => sign.Caption.Box.Centre)];
            TestWindow.StepSeconds(9);
            var calm = Places();
            UIManager.Instance.ShowPopupMessage(MessagePopup.NEUTRAL, new string('-', 20));
            TestWindow.StepSeconds(1.5f);
            var aside = Places();
            Assert.NotEqual(calm, aside);

            TestWindow.StepSeconds(9);
            Assert.True(UIManager.Instance.ToastArea.IsEmpty);
            Assert.Equal(aside, Places());
        },
        InTheOpen);

    [Fact]
    public void Whoever_has_made_a_demand_is_a_light_at_the_edge_of_the_picture() => GameFixture.InGame(
        game =>
        {
            var robber = Overlay.SignOf(Ships(game)[0])!;
            Eye.LookAt(robber.Visual.Place + new Vector3(60, 0, 0));
            TestWindow.StepSeconds(2);
            TestWindow.Keep("overlay-robber");
            Assert.True(robber is { IsOnScreen: false, IsBeacon: true, Caption.Opacity: 1 });
        },
        game =>
        {
            InTheOpen(game);
            var robber = Ships(game)[0];
            robber.SetRobberyTask(game.Player);
            ((RobberyTask)robber.brain!.globalTask!).lastTurnAsked = game.Galaxy.turn;
        });

    [Fact]
    public void A_steady_frame_over_sixty_ships_leaves_no_garbage() => GameFixture.InGame(
        _ =>
        {
            var canvas = new Canvas();
            long GarbageOfAFrame()
            {
                TestWindow.StepSeconds(1);
                return Garbage.Of(() =>
                {
                    TestWindow.Step();
                    UIManager.Instance.Root.Paint(canvas);
                    canvas.Flush();
                });
            }

            long near = GarbageOfAFrame();
            LookFromAfar();
            long both = near + GarbageOfAFrame();
            UISpace.DeInit();
            Assert.InRange(both, 0, 2 * GarbageOfAFrame());
        },
        Crowd);

    [Fact]
    public void A_fight_shows_the_aimed_weapons_and_then_their_damage() => GameFixture.InGame(
        game =>
        {
            var ship = Ships(game)[^1];
            var sign = Overlay.SignOf(ship)!;
            Assert.True(game.Orders.SetOrderTakeDrop(Crate(game), withMove: false));
            Assert.True(game.Orders.SetOrderAttackAuto(ship));
            PointAt(Seen(ship));
            TestWindow.StepSeconds(1);
            Assert.Equal(game.Player.ship.GetEquipedWeapons().Count, sign.Weapons.Count);
            Assert.Contains(sign.Weapons, weapon => weapon.IsInRange);
            Assert.Equal(MarkerLook.Warning, sign.Marker.Look);
            Assert.Equal(MarkerLook.Highlight, Overlay.SignOf(Crate(game))!.Marker.Look);
            TestWindow.Keep("overlay-aimed");

            GameFixture.StartDay(0);
            Assert.Equal(MarkerLook.None, Overlay.SignOf(Crate(game))!.Marker.Look);
            TestWindow.StepUntil(() => Overlay.HitTexts.Any(text => text.Age > .3f));
            GameTimeController.Instance.SetForcePause();
            TestWindow.Keep("overlay-hit");
            GameFixture.Settle();
            Assert.True(sign.HullShare < 1);

            Assert.True(game.Orders.SetOrderClearAttack());
            TestWindow.StepSeconds(2);
            Assert.Empty(sign.Weapons);
            Assert.Empty(Overlay.HitTexts);
        },
        Duel);

    [Fact]
    public void The_hoop_looks_elsewhere_and_the_pointer_leads_back() => GameFixture.InGame(
        game =>
        {
            Assert.False(Overlay.PlayerPointer.IsInteractive);
            Assert.True(Overlay.StarPointer.IsInteractive);

            TestHand.Click(Overlay.Minimap.OnMap(Vector3.Zero));
            TestWindow.StepSeconds(3);
            Assert.True(Eye.Position.Length() < 1);
            Assert.Equal(GlobalTaskType.None, game.Player.OrderType);
            Assert.False(Overlay.StarPointer.IsInteractive);
            Assert.Equal(game.Player.Position.Length() / Ship.RangeUnit, Overlay.PlayerPointer.Distance, 40f);
            Assert.True(Overlay.PlayerPointer.Bounds.Y > Screen.Height / 2, "The ship is below the sun.");
            TestWindow.Keep("overlay-pointer");

            TestHand.Click(Overlay.PlayerPointer);
            TestWindow.StepSeconds(3);
            Assert.True(Vector2.Distance(Seen(game.Player), Screen.Size / 2) < 20);
        },
        InTheOpen);

    [Fact]
    public void A_ship_is_an_enemy_below_thirty_and_every_port_is_one_under_klings() => GameFixture.InGame(game =>
    {
        var (player, ship) = (game.Player, Ships(game)[0]);
        ship.relations.SetValueToCalculated(player, 30);
        Assert.Equal(UIInfoType.NEUTRAL, Moods.Of(ship, player));
        ship.relations.SetValueToCalculated(player, 29);
        Assert.Equal(UIInfoType.WARNING, Moods.Of(ship, player));

        player.CurrentStar.status.owners = StarOwners.Klings;
        Assert.All(player.CurrentStar.planetList, planet => Assert.Equal(
            planet.owner == OwnerType.None ? UIInfoType.NEUTRAL : UIInfoType.WARNING, Moods.Of(planet, player)));
    });

    private static void Crowd(TestGame game)
    {
        var (dice, planet) = (new Random(5), game.Player.CurrentStar.FirstResidentialPlanet()!);
        game.Player.ship.SetPosition(planet.Position + new Vector2(3, 1), 100);
        for (int i = 0; i < 60; i++)
        {
            var ship = (i % 3) switch { 0 => planet.BuyRandomRurer(), 1 => planet.BuyPirate(), _ =>
                planet.BuyVexil(100) };
            if (ship.IsLanded())
                ship.TakeOff(IMovieService.STEP_NOW);
            var offset = new Vector2(dice.NextSingle() - .5f, dice.NextSingle() - .5f) * (i < 24 ? 7 : 50);
            ship.ship.SetPosition(planet.Position + offset, dice.Next(360));
            if (i == 3)
                ((Rurer)ship).RunProgram(game.Galaxy.turn, ProgramType.Shock);
        }
    }

    private static void Duel(TestGame game)
    {
        InTheOpen(game);
        game.Player.isGod = true;
        game.Player.ship.SetPosition(game.Player.Position, 90);
        var foe = game.Player.CurrentStar.FirstResidentialPlanet()!.BuyPirate();
        foe.TakeOff(IMovieService.STEP_NOW);
        foe.ship.SetPosition(game.Player.Position + new Vector2(1.6f, .5f), 60);
        foe.ship.FuelTank!.fuel = 0;
    }

    private static void AssertReadable()
    {
        var names = Overlay.Signs.Where(sign => sign.Caption.Opacity > 0).ToList();
        Assert.True(names.Count >= 3);
        Assert.Empty(
            from a in names from b in names where a != b && a.Caption.Box.Overlaps(b.Caption.Box) select a.Name);
    }
}
