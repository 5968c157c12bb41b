/*
 * Checks how a drone serves the player: fighting his enemies, following him between stars and into
 * port, gathering goods and being repaired. The constructor puts the player in open space and
 * launches the drone there, so each test starts with both in one star. Tests then change the
 * master's situation or the drone's permits and either call Fly for a single decision or play days
 * until the result shows.
 */
using Vexils.World.Tests.Characters;

namespace Vexils.World.Tests.Ai;

public sealed class DroneBrainTests : IDisposable
{
    private readonly TestGame game = TestGame.InSpace();
    private readonly Zavudidozozi drone = new();

    public DroneBrainTests()
    {
        game.Player.isGod = true;
        game.Player.ship.position = Characters.Stage.OpenSpace;
        drone.Init(OwnerType.People, game.Player.CurrentStar, small: false);
        // Init has already given the drone its owner and star; this step ties it to its master in
        // space.
        drone.InitInSpace(game.Player);
        drone.isGod = true;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void It_fights_its_masters_enemy()
    {
        Character pirate = game.Spawn(TShipType.Pirate);

        game.Player.SetEnemy(pirate);
        // A chaser waits for a target that has not decided yet, so the pirate takes its turn
        // before the drone flies.
        pirate.Turn(game.Galaxy.turn, false);
        drone.Fly();

        Assert.True(drone.IsAttacking(pirate));
    }

    [Fact]
    public void It_goes_after_a_master_that_has_left_its_enemy_in_a_third_star()
    {
        Star home = drone.CurrentStar;
        Character pirate = game.Spawn(TShipType.Pirate);
        // The enemy goes to one neighbouring star and the master to another, while the drone stays
        // behind. It has to choose between them, and must choose the master.
        pirate.JumpToStar(0, home.starDist[2].star, default, Characters.Stage.OpenSpace, false, false);
        game.Player.SetEnemy(pirate);
        game.Player.JumpToStar(0, home.starDist[1].star, default, Characters.Stage.OpenSpace, false, chargeFuel: true);

        drone.Fly();

        Assert.Same(game.Player.CurrentStar, drone.GetOrderObject());
        game.PlayUntil(() => drone.CurrentStar == game.Player.CurrentStar, 40);
    }

    [Fact]
    public void Called_home_it_comes_after_its_master_into_the_next_star()
    {
        // A larger hull gives the player room to take the drone back in.
        game.Player.ship.propHull.ChangeSize(200);
        drone.SetReturnToMasterTask();
        game.Player.JumpToStar(
            0, drone.CurrentStar.starDist[1].star, default, Characters.Stage.OpenSpace, false, chargeFuel: true);

        game.PlayUntil(() => game.Player.HaveZavudidozozi(), 60);
    }

    [Theory]
    [InlineData(ItemSeekPermit.Goods, 2)]
    [InlineData(ItemSeekPermit.Equipment, 0)]
    public void It_gathers_only_what_it_may(ItemSeekPermit permit, int gathered)
    {
        drone.ship.propHull.ChangeSize(20);
        // The size was changed directly, so the free space is worked out again before anything is
        // gathered.
        drone.ship.CalculateSpace();
        game.Player.AddGoods(ItemType.Luxury, 2, 0);
        game.Player.DropGoods(-1, false, ItemType.Luxury, 2);
        drone.SeekItems = true;
        drone.SetSeekPermit(permit, true);

        game.PlayDays(4);

        Assert.Equal(gathered, drone.ship.GetGoodsCount(ItemType.Luxury));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void In_port_it_is_mended_and_sells_nothing_that_it_gathered(bool mayChangeEquipment)
    {
        // Keeping the finds must not depend on this permit, so both settings expect the same hold.
        drone.AllowToChangeEquip(mayChangeEquipment);
        drone.ship.propHull.ChangeSize(200);
        drone.RecalculateFullState();
        drone.AddGoodsTostorage(ItemType.Luxury, 2, 0);
        var find = ServiceLocator.Get<IItemService>().CreateArtefact(ItemType.ArtefactNano, OwnerType.People)!;
        var radar = Ships.Rig.Make(ItemType.Radar);
        drone.AddToStorage(find);
        drone.AddToStorage(radar);
        drone.ship.propHull.hitPoints = 1;
        drone.SetPort(game.Home());

        // The hold is inspected after take-off, when all that the port does to the drone is over.
        game.PlayUntil(() => !drone.IsLanded(), 20);

        Assert.False(drone.NeedRepairHull());
        Assert.Equal((2, true, true),
            (drone.ship.GetGoodsCount(ItemType.Luxury), drone.ship.Contains(find), drone.ship.Contains(radar)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void It_follows_its_master_into_port_only_with_leave(bool mayLand)
    {
        // The permit is the only difference between the cases, so it alone decides whether the
        // drone lands.
        drone.SetLandPermit(0, mayLand);
        game.Player.CheatLand(game.Home());

        drone.Fly();

        Assert.Equal(mayLand, drone.OrderType == GlobalTaskType.Land);
    }
}
