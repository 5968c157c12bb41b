/*
 * Exercises Rurer ships and the Zavudidozozi drone in a game world that starts in space. xUnit
 * builds a new instance of the class for each test case, so each one gets its own TestGame and
 * disposes of it at the end. Time moves in two ways: some tests raise Galaxy.turn by hand and then
 * call the update they are about, others let PlayUntil run the game until a condition holds. The
 * drone tests start from LaunchDrone, which readies the player's ship and launches through the
 * player's orders.
 */
using Vexils.World.Tests.Ships;

namespace Vexils.World.Tests.Characters;

public sealed class KlingAndDroneTests : IDisposable
{
    private readonly TestGame game = TestGame.InSpace();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Klings_of_every_type_and_series_are_born_armed_and_able_to_fly()
    {
        foreach (var type in RurerConfig.NormalKlings)
        {
            foreach (var series in Enum.GetValues<RurerSeries>())
            {
                var kling = new Rurer();
                kling.InitRurer(type, series, game.Home());

                // The message names the type and series, because the first failing pair ends both
                // loops.
                Assert.True(kling.ship.dSpeed() > 0 && kling.ship.WeaponCount > 0, $"{type} of {series}");
                // Assert.All passes on an empty list, so it is the weapon count above that demands
                // a ship with something fitted.
                Assert.All(kling.ship.GetEquipmentList(), item => Assert.Equal(series, item.FDS));
            }
        }
    }

    [Fact]
    public void A_program_runs_its_days_and_wears_off()
    {
        var kling = (Rurer)game.Spawn(TShipType.Rurer);
        var days = ProgramsConfig.Instance.ProgrammsDayRun(ProgramType.WeaponBlocking);
        kling.RunProgram(game.Galaxy.turn, ProgramType.WeaponBlocking);

        // If a program of 3 days starts on turn 10, it must still run after the update on turn 12
        // and be gone after the one on turn 13.
        game.Galaxy.turn += days - 1;
        kling.UpdateProgramms();
        Assert.True(kling.ProgrammWeaponBlockingRun());
        game.Galaxy.turn++;
        kling.UpdateProgramms();

        Assert.False(kling.ProgrammWeaponBlockingRun());
    }

    [Theory]
    [InlineData(ProgramType.Shock, true)]
    [InlineData(ProgramType.Disconnection, false)]
    public void A_kling_that_waits_or_has_lost_its_thread_mends_nothing(ProgramType program, bool wearsOff)
    {
        var kling = (Rurer)game.Spawn(TShipType.Rurer);
        Rig.BareShip(kling).Fit(ItemType.RepairRobot);
        kling.NonHitUpdateHp(-500);
        // Read after the damage, so that any later rise can only be a repair.
        var hull = kling.hullHp;
        kling.RunProgram(game.Galaxy.turn, program);

        // The robot runs before the programs are updated, so a program that ends in the seventh
        // update has still blocked all seven repairs. Shock must be gone by the eighth run below,
        // while Disconnection must still block it.
        for (var day = 0; day < 7; day++)
        {
            game.Galaxy.turn++;
            kling.RunRepairRobot(visible: false);
            kling.UpdateProgramms();
            Assert.Equal(hull, kling.hullHp);
        }

        kling.RunRepairRobot(visible: false);
        Assert.Equal(wearsOff, kling.hullHp > hull);
    }

    [Fact]
    public void A_disguise_fools_its_series_until_the_player_shoots()
    {
        var kling = (Rurer)game.Spawn(TShipType.Rurer);
        var player = game.Player;
        // Refused while the player owns no chameleon; one of each kind is enough for the same call
        // to succeed.
        Assert.False(player.ActivateChameleon(kling.series));
        player.AddAllChameleons(1);

        Assert.True(player.ActivateChameleon(kling.series));
        Assert.True(kling.IsActorChameleon(player));
        player.Hit(kling, 1);

        Assert.False(kling.IsActorChameleon(player));
    }

    [Fact]
    public void A_disguise_put_on_at_arrival_makes_up_for_having_been_seen()
    {
        var kling = (Rurer)game.Spawn(TShipType.Rurer);
        var player = game.Player;
        player.JumpToStar(0, kling.CurrentStar.starDist[1].star, default, Stage.OpenSpace, false, false);
        kling.JumpToStar(0, player.CurrentStar, default, Stage.OpenSpace, false, false);
        // A turn passes with both ships at the same star before the disguise goes on, so the kling
        // has had the player before it undisguised.
        game.Galaxy.turn++;
        Assert.False(kling.IsActorChameleon(player));
        player.AddAllChameleons(1);

        Assert.True(player.ActivateChameleon(kling.series));
        Assert.True(kling.IsActorChameleon(player));
    }

    [Fact]
    public void A_drone_brings_its_cargo_home_and_is_the_same_at_its_next_launch()
    {
        var drone = LaunchDrone();
        drone.ship.propHull.ChangeSize(5);
        drone.AddGoodsTostorage(ItemType.Technics, 5, 100);

        drone.SetReturnToMasterTask();
        game.PlayUntil(() => !drone.activated, 10);
        game.SaveAndLoad();

        Assert.Equal(5, game.Player.ship.GetGoodsCount(ItemType.Technics));
        Assert.True(game.Orders.ActivateZavudidozozi());
        // The drone is looked up again through the player's star and compared by id, not by
        // reference, because a save and load lies in between.
        var again = game.Player.CurrentStar.allActorsReadOnly.OfType<Zavudidozozi>().Single();
        Assert.Equal((drone.id, true, false), (again.id, again.inSpace, again.HasAnyGoods));
    }

    [Fact]
    public void A_drone_that_would_overload_its_master_stays_outside_until_there_is_room()
    {
        var drone = LaunchDrone();
        drone.AddGoodsTostorage(ItemType.Technics, 5, 100);
        // Leaves room for the drone's savedSize plus 4, one unit less than it needs with its 5
        // units of cargo. Removing one unit of food later makes it fit exactly, hence the free
        // space of 0 at the end.
        game.Player.AddGoodsTostorage(ItemType.Food, game.Player.ship.FreeSpace() - drone.savedSize - 4, 0);
        drone.SetReturnToMasterTask();
        // A refused drone drops its order but stays activated, so the return has to be ordered
        // again once there is room.
        game.PlayUntil(() => drone.OrderType == GlobalTaskType.None, 10);
        Assert.Equal((true, 5), (drone.activated, drone.ship.GetGoodsCount(ItemType.Technics)));

        game.Player.RemoveGoodsFromStorage(ItemType.Food, 1);
        drone.SetReturnToMasterTask();
        game.PlayUntil(() => !drone.activated, 10);
        Assert.Equal(0, game.Player.ship.FreeSpace());
    }

    [Fact]
    public void A_drone_shoots_for_its_master_and_bears_no_grudge_for_a_stray_shot()
    {
        var drone = LaunchDrone();
        var pirate = game.Spawn(TShipType.Pirate);
        // The drone does only half the damage and a warrior makes the kill, yet the player's
        // statistic must count it.
        drone.Hit(pirate, pirate.HullHitPoints() / 2);
        game.Spawn(TShipType.Warrior).Kill(pirate);
        game.Player.Hit(drone, 1);

        Assert.Equal(1, game.Player.statistic.killPirate);
        Assert.Null(drone.GetEnemy());
    }

    /// <summary>
    /// Enlarges the hull and empties the hold first, so that the artefact has room. Single also
    /// fails the test if the star holds more than one drone.
    /// </summary>
    private Zavudidozozi LaunchDrone()
    {
        game.Player.ship.propHull.ChangeSize(200);
        game.Player.EmptyHold();
        var items = ServiceLocator.Get<IItemService>();
        game.Player.AddToStorage(items.CreateArtefact(ItemType.ArtefactZavudidozozi, OwnerType.People));
        Assert.True(game.Orders.ActivateZavudidozozi());
        return game.Player.CurrentStar.allActorsReadOnly.OfType<Zavudidozozi>().Single();
    }
}
