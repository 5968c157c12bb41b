namespace Vexils.World.Scripts;

// What a story can do to a ship. A ship that is missing is left alone.
public abstract partial class GameScenario
{
    private const int UsualMoney = 100;

    protected static void OrderNone(Character? ship) => ship?.SetOrderNone();

    protected static void OrderLanding(Character? ship, IHasSpaceport port) => ship?.SetOrderLanding(port, true);

    protected static void OrderTakeOff(Character? ship) => ship?.SetTakeOff();

    protected static void OrderJump(Character? ship, Star star, bool absolute) => ship?.SetOrderJump(star, absolute);

    protected static void OrderMove(Character? ship, int x, int y, bool absolute) =>
        ship?.SetMoveOrder(x * GameConst.elf2scene, y * GameConst.elf2scene, absolute);

    protected static void OrderFollowShip(Character? ship, Character target, FollowType distance, bool absolute) =>
        ship?.SetFollowShip(target, distance, absolute);

    protected static void OrderForsage(Character? ship, bool on) => ship?.SetForsage(on);

    protected static void ShipSetBad(Character? ship, Character? enemy) => ship?.SetEnemy(enemy);

    /// <summary>A ship that is told to dies at the start of its next day.</summary>
    protected static void ShipDestroy(Character? ship, bool destroy = true) => ship?.autoDestroy = destroy;

    /// <summary>Only the player may shoot at a ship that is no target.</summary>
    protected static void NoTargetToShip(Character? ship, bool noTarget) => ship?.SetNoTarget(noTarget);

    /// <summary>Takes the player out of the port at once.</summary>
    protected static void ExtremalTakeOff()
    {
        if (Player.IsLanded())
            new PlayerTakeOffCommand().Run();
    }

    /// <summary>Above 0, the next government that the player meets begins to talk by itself.</summary>
    protected static void GotoGov(int v) => ServiceLocator.Get<IPlayerControllerService>().GotoGov = v > 0;

    protected static void AutoBattle(Character target) => Player.SetAutoAttack(target);

    /// <summary>0 days ends the partnership.</summary>
    protected static void ShipSetPartner(Character slave, Character master, int days)
    {
        var brain = ServiceLocator.Get<IGlobalBrainService>();
        if (days != 0)
        {
            brain.SetPartner(master, slave, days);
            return;
        }

        brain.LeaveFromMaster(master, slave);
        slave.SetMaster(null);
    }

    protected static void TransferShip(Character ship, Star star)
    {
        if (ship.CurrentStar == star)
            return;

        Move(ship, star);
        ship.SetOrderNone();
    }

    /// <summary>Without a port the ship stays where it is.</summary>
    protected static void TransferShip(Character ship, IHasSpaceport? port)
    {
        if (port is null)
            return;

        if (ship.CurrentStar != port.GetStar())
            Move(ship, port.GetStar());
        ship.SetPort(port);
        ship.CurrentStar.CharacterLanded(ship);
        ship.SetOrderNone();
    }

    protected static void TruceBetweenShips(Character one, Character other) => one.TruceWithActor(other);

    /// <summary>In map units.</summary>
    protected static void ShipSetCoords(Character? ship, int x, int y) =>
        ship?.ship.SetPosition(new Vector2(x, y) * GameConst.elf2scene, 0);

    protected static void ShipGoods(Character ship, ItemType goods, int amount)
    {
        if (amount < 0)
            ship.ship.RemoveGoods(goods, -amount);
        else
            ship.ship.AddGoods(goods, amount, 0);
    }

    protected static void ShipSkill(Character? ship, SkillType skill, int value)
    {
        if (value >= 0 && value <= GameConst.Instance.SkillsCnt)
            ship?.SetSkillValue(skill, value);
    }

    protected static void ShipStatus(Character ship, StatusType status, int percent) =>
        ship.SetStatus(status, percent);

    /// <summary>Lets a ship that is on a planet fit itself out, with at least that money and that hull.</summary>
    protected static void ShipRefit(Character ship, int hull, int money)
    {
        if (ship.port is not Planet)
            return;

        ship.propMoney = Math.Max(ship.propMoney, money);
        ship.Refit();
        if (ship.ship.propHull is { } fitted && fitted.size < hull)
            fitted.SetHullSize(hull);
    }

    protected static void ShipImproveItems(Character ship, int times)
    {
        for (int time = 0; time < Math.Max(1, times); time++)
            ship.ImproveItems();

        int missing = ship.ship.MustHaveFreeSpace() - ship.ship.FreeSpace();
        if (missing > 0)
            ship.ship.propHull!.ChangeSize(missing);
        if (missing > 0 && ship.IsLanded())
            ship.RestoreFullHealth(false);
    }

    protected static void ShipRepairEq(Character ship)
    {
        foreach (var item in ship.ship.GetEquipmentList().Where(item => item.explotable))
            item.RestoreDuration();
    }

    protected static void ShipRefuel(Character? ship)
    {
        if (ship?.ship.FuelTank is not { } tank)
            return;

        tank.ClearDescriptionToUpdate();
        tank.fuel = tank.capacity;
    }

    protected static void RaisePirateRank(Character ship)
    {
        if (ship.pirateRank < PirateRankType.Baron)
            ship.ScriptIncPirateRank();
        Achieve(AchievementType.BARON);
    }

    protected static void ShipJoinsClan(Character ship) => ship.SetOwner(OwnerType.PirateClan);

    protected static void Achieve(AchievementType achievement) =>
        ServiceLocator.Get<IAchievementService>().Inc(achievement);

    /// <summary>Buys a ship as if the planet belonged to others, and gives it back whatever happens.</summary>
    protected static T BuyAs<T>(Planet planet, OwnerType owner, RaceType race, Func<T> buy)
    {
        var (rightfulOwner, rightfulRace) = (planet.owner, planet.race);
        try
        {
            PlanetOwner(planet, owner);
            PlanetRace(planet, race);
            return buy();
        }
        finally
        {
            PlanetOwner(planet, rightfulOwner);
            PlanetRace(planet, rightfulRace);
        }
    }

    protected static Character? BuyVexil(Planet? planet) => planet?.BuyVexil(UsualMoney);

    protected static Character? BuyPirate(Planet? planet, int money = UsualMoney) =>
        planet?.BuyPirate(money < 1 ? UsualMoney : money);

    protected static Character? BuyWarrior(Planet? planet, int money = UsualMoney) =>
        planet?.BuyWarrior(money < 0 ? UsualMoney : money);

    /// <param name="kind">A transport, a liner, a diplomat or an asteroid hauler.</param>
    protected static Character? BuyTransport(Planet? planet, HullType kind, int money = UsualMoney) =>
        planet?.BuyTransport(kind, money < 0 ? UsualMoney : money);

    protected static Character? BuyDomikExtremal(Planet planet) => planet.BuyRandomRurer();

    protected static Character? BuyZavudidozozi(Planet? planet, bool small)
    {
        var drone = planet?.BuyZavudidozozi(small);
        drone?.SetNoTarget(true);
        return drone;
    }

    private static void Move(Character ship, Star star)
    {
        ship.port?.SetTakeOff(ship);
        ship.port = null;
        ship.MoveToStar(star);
    }
}
