namespace Vexils.World.Scripts;

// What a story can ask of a ship. Where there is a last number, one of 0 or more is stored before it is read.
public abstract partial class GameScenario
{
    protected static Character? IdToShip(long id) => Galaxy.IdToActor(id);

    protected static string ShipName(Character ship) => ship.Name;

    /// <summary>The short name of its kind, such as "SB" for a science base.</summary>
    protected static string ShipType(Character ship) => GameConst.Instance.GetShipTypeSysName(ship.shipType);

    protected static TShipType ShipTypeN(Character ship) => ship.shipType;

    protected static OwnerType? ShipOwner(Character? ship) => ship?.owner;

    protected static OwnerType GetOwner(Character ship) => ship.owner;

    protected static PirateType PirateType(Character ship) =>
        ship.shipType == TShipType.Pirate ? ship.pirateType : default;

    protected static Star ShipStar(Character ship) => ship.CurrentStar;

    protected static bool ShipInStar(Character ship, Star? star) => ship.CurrentStar == star;

    protected static bool ShipInNormalSpace(Character ship) => !ship.IsLanded();

    protected static Planet? GetShipPlanet(Character ship) => ship.port as Planet;

    protected static SpaceBase? GetShipRuins(Character ship) => ship.port as SpaceBase;

    protected static bool ShipIsTakeoff(Character? ship) => ship?.OrderType == GlobalTaskType.TakeOff;

    protected static GlobalTaskType ShipOrder(Character ship) => ship.OrderType;

    protected static object? ShipOrderObj(Character? ship) => ship?.GetOrderObject();

    /// <summary>The ship's enemy.</summary>
    protected static Character? ShipGetBad(Character? ship) => ship?.GetEnemy();

    /// <summary>Whether either of them is after the other.</summary>
    protected static bool IsEnemy(Character one, Character? other) =>
        other is not null && (ShipGetBad(one) == other || ShipGetBad(other) == one);

    /// <summary>The ship's master.</summary>
    protected static Character? ShipIsPartner(Character? ship) => ship?.masterPartner;

    protected static int ShipPartners(Character ship) => ship.propPartnerCount;

    protected static int ShipMoney(Character ship, int money = -1) =>
        money < 0 ? ship.propMoney : ship.propMoney = money;

    protected static void AddMoney(Character ship, int money) => ShipMoney(ship, ShipMoney(ship) + money);

    protected static int ShipWealth(Character? ship) => ship?.capital ?? 0;

    /// <summary>In map units a day.</summary>
    protected static int ShipSpeed(Character? ship) => ship is null ? 0 : ToMap(ship.ship.Speed());

    protected static RankType ShipRank(Character ship) => ship.rank;

    protected static PirateRankType GetShipPirateRank(Character ship) => ship.pirateRank;

    protected static int ShipPirateRankPoints(Character ship) => ship.pirateRankPoints;

    protected static int ShipNextPirateRankPoints(Character ship) =>
        RankConfig.Instance.mPirateRank[(int)ship.pirateRank];

    protected static bool ShipInPirateClan(Character ship) =>
        ship is Player player ? player.pirateClanReal : ship.owner == OwnerType.PirateClan;

    /// <summary>From 0 on: all kills, pirates, klings, freed stars, traders, warriors, vexils.</summary>
    protected static int ShipStatistic(Character ship, int kind) => kind switch
    {
        0 => ship.statistic.killAllShip,
        1 => ship.statistic.killPirate,
        2 => ship.statistic.killDominator,
        3 => Enum.GetValues<OwnerType>().Where(owner => owner != OwnerType.PirateClan)
            .Sum(owner => ship.statistic.LiberationSystem[owner]),
        4 => ship.statistic.killPacific,
        5 => ship.statistic.killWarrior,
        6 => ship.statistic.killVexils,
        _ => 0,
    };

    /// <summary>The kills of that side's ships in the star where the ship is.</summary>
    protected static int ShipKillFactionInCurSystem(Character ship, StarOwners side, int kills = -1)
    {
        if (kills >= 0)
        {
            ship.KillsHere[(int)side] = kills;
            ship.CalcCredo();
        }

        return ship.KillsHere[(int)side];
    }

    /// <summary>The ship's points at the vexil centers.</summary>
    protected static int VexilBaseNodes(Character ship, int nodes = -1) =>
        nodes < 0 ? ship.propNodCur : ship.propNodCur = nodes;

    /// <summary>Only a landed vexil or pirate can be in prison, and nobody but the law puts the player there.</summary>
    protected static int ShipInPrison(Character ship, int days = -1)
    {
        if (!ship.IsLanded() || ship.shipType is not (TShipType.Vexil or TShipType.Pirate))
            return 0;

        return ship.isPlayer || days < 0 ? ship.prison : ship.prison = days;
    }

    /// <summary>In percent.</summary>
    protected static int HullDamage(Character ship) =>
        100 - Maths.Round(ship.ship.propHull!.hitPoints * 100f / ship.ship.propHull.size);

    protected static int HullHP(Character ship, int hitPoints = -1) =>
        hitPoints < 0 ? ship.ship.propHull!.hitPoints : ship.ship.propHull!.hitPoints = hitPoints;

    protected static int ShipFreeSpace(Character ship) => ship.ship.FreeSpace();

    protected static int GoodsCount(Character ship, ItemType goods) => ship.ship.GetGoodsCount(goods);

    protected static bool ShipFuel(Character? ship) => ship?.ship.FuelTank is { fuel: not 0 };

    protected static bool ShipFuelLow(Character ship) =>
        ship.ship.FuelTank is not { } tank || tank.fuel < tank.capacity;

    protected static bool ShipCanJump(Character ship, Star from, Star to) =>
        ship.ship.CanJumpToInPractice(GameUtils.Dist(from.position, to.position));

    /// <summary>0 for a trader, 1 for a warrior, -1 for a pirate.</summary>
    protected static int StatusPlayer() => Player.propStatusType switch
    {
        StatusType.Warrior => 1,
        StatusType.Pirate => -1,
        _ => 0,
    };

    protected static int SubCrackCost() => Player.SubCrackCost();

    protected static bool PlayerMayTakeSubCrack() => Player.MayTakeSubCrack();

    protected static bool HaveProgramm(ProgramType program) => Player.HaveProgram(program);

    protected static void SetProgramm(ProgramType program, int count) => Player.SetProgram(program, count);

    private static int ToMap(float distance) => Maths.Round(distance * GameConst.scene2elf);
}
