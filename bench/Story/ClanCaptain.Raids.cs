using Drive = Vexils.World.Items.Devices.Engine;

namespace Vexils.Bench.Story;

// How he earns his points: he shoots down whom he can, asks the others for money, and flees when he is losing.
internal sealed partial class ClanCaptain
{
    private const int LongestChase = 4, LongestIdleness = 25, DaysBetweenDemands = 30, StarsInReach = 6;
    private const float Bruised = 0.45f;

    private readonly Dictionary<Character, int> asked = [];
    private bool hasToMove;
    private int refitted = -HeadlessWorld.DaysInYear, chase, idle;

    private void Raid()
    {
        if (!Player.isAlive)
            Revive();
        if (Player.inWarp)
            Orders.ArriveAfterJump();
        if (Player.IsLanded())
            LeaveRefitted();

        bool isHit = Player.GetOrderObject() is Character prey0 && Player.maxWeaponRange > Distance(prey0);
        chase = Player.autoAttackStarted && !isHit ? chase + 1 : 0;
        idle = Player.autoAttackStarted || Player.OrderType == GlobalTaskType.JumpToStar ? 0 : idle + 1;
        if (chase > LongestChase)
            Player.SetOrderNone();
        if (Player.ship.propHull!.hitPoints < Bruised * Player.ship.HullSize)
            Retreat();
        else if (hasToMove)
            MoveOn();
        else if (!Player.autoAttackStarted && Player.OrderType != GlobalTaskType.JumpToStar && Prey() is { } prey)
            Orders.SetOrderAttackAuto(prey);
        else if (!Player.autoAttackStarted && Player.OrderType != GlobalTaskType.JumpToStar)
            LieInWait();

        Player.SetForsage(Player.autoAttackStarted);
        DemandMoney();
        PlayDay();
    }

    private static void Revive() => Player.RessurectInPort(SafePlanet());

    private static Planet SafePlanet() => Player.CurrentStar.starDist.SelectMany(near => near.star.planetList)
        .First(planet => planet.inNormalOwner);

    private void LeaveRefitted()
    {
        if (Player.port is Planet planet && planet.RelationToActorType(Player) == RelationType.War)
            Player.PrisonSetNormalRelations(planet);
        if (Galaxy.turn - refitted >= HeadlessWorld.DaysInYear)
            Refit();
        Player.ship.propHull!.hitPoints = Player.ship.HullSize;
        Leave();
        hasToMove = true;
    }

    private static void Retreat()
    {
        var refuge = Player.CurrentStar.GetAllPorts()
            .Where(port => port.IsLandingAllowed(Player) && port is not Planet { inNormalOwner: false })
            .MinBy(port => GameUtils.Dist(port.Position, Player.Position));
        if (refuge is not null)
            Orders.SetOrderLand(refuge);
    }

    private void MoveOn()
    {
        var near = Player.CurrentStar.starDist.Skip(1).Select(each => each.star)
            .Where(star => star.VisibleOnMap && star.status.owners == StarOwners.Normals
                && Galaxy.ParsecDistance(Player.CurrentStar, star) <= Player.ship.JumpReach)
            .Take(StarsInReach).ToList();
        if (near.Count > 0)
            Orders.SetJumpToStar(near[chance.Next(near.Count)], false);
        hasToMove = Player.OrderType != GlobalTaskType.JumpToStar;
    }

    /// <summary>Ships are easiest to catch where they take off.</summary>
    private void LieInWait()
    {
        if (Player.CurrentStar.planetList.Find(planet => planet.inNormalOwner) is { } planet && idle < LongestIdleness)
            Orders.SetOrderMoveTo(planet.Position);
        else
            MoveOn();
    }

    /// <summary>Whoever can be beaten and is in reach today or tomorrow, the worthiest first.</summary>
    private static Character? Prey() => Player.CurrentStar.allSpaceActorsList
        .Where(other => other is { isPlayer: false, isAlive: true, noTarget: false }
            && other.shipType is TShipType.Transport or TShipType.Vexil or TShipType.Warrior
            && other.owner != OwnerType.PirateClan && Player.ChanceToWin(other) > 1.1f
            && Distance(other) < 2 * Player.ship.Speed())
        .MinBy(other => Distance(other) / (other.shipType switch
        {
            TShipType.Vexil => 3f,
            TShipType.Warrior => 2f,
            _ => 1f,
        }));

    private static float Distance(Character other) => GameUtils.Dist(other.Position, Player.Position);

    private void DemandMoney()
    {
        if (Player.IsLanded() || Player.inWarp)
            return;

        var victim = Player.CurrentStar.allSpaceActorsList.Find(other => !other.isPlayer
            && other.shipType is TShipType.Transport or TShipType.Vexil && other.owner != OwnerType.PirateClan
            && Player.IsEnoughRadar(other) && Galaxy.turn - asked.GetValueOrDefault(other,
                -DaysBetweenDemands) >= DaysBetweenDemands);
        if (victim is null)
            return;

        string words = "";
        asked[victim] = Galaxy.turn;
        Negotiation.TalkMoney(victim, Player, ref words, Math.Max(50, victim.propMoney / 10));
    }

    /// <summary>The best that the shops on the map sell to somebody with a third of the greatest fortune.</summary>
    private void Refit()
    {
        refitted = Galaxy.turn;
        var ship = Player.ship;
        var captains = Galaxy.allVexils.Where(captain => captain is { isPlayer: false, isAlive: true }).ToList();
        int purse = captains.Max(captain => captain.CalcCapital()) / 3;
        var wares = Galaxy.starList.Where(star => star.VisibleOnMap && star.status.owners == StarOwners.Normals)
            .SelectMany(star => star.GetAllPorts()).SelectMany(port => port.GetEquipmentList())
            .Where(ware => ware.GetCost() <= purse / 10 * (ware is Hull ? 3 : ware is Drive ? 2 : 1)).ToList();

        // First the hull, then the drive, then as many guns as find room.
        ship.GetEquipedWeapons().ToList().ForEach(weapon => ship.UnEquip(weapon));
        if (wares.OfType<Hull>().MaxBy(hull => hull.size) is { } hull)
            ship.AddHull(hull.size, hull.techLevel, OwnerType.People, HullType.Vexil, Hull.NoSeries, false);
        if (wares.OfType<Drive>().MaxBy(drive => drive.speed) is { } drive)
            ship.AddEngine(drive.size, drive.techLevel, OwnerType.People);
        ship.GetAllItems().FindAll(item => !ship.IsEquiped(item)).ForEach(item => Player.RemoveFromStorage(item,
            destroy: true));
        foreach (var weapon in wares.OfType<Weapon>().Where(weapon => !weapon.FiresMissiles)
            .OrderByDescending(weapon => weapon.GetCost()))
        {
            if (ship.GetEquipedWeapons().Count < ship.SlotCount(weapon.type) && weapon.size < ship.FreeSpace())
                ship.AddWeapon(weapon.type, weapon.size, weapon.techLevel, OwnerType.People);
        }

        foreach (var skill in Enum.GetValues<SkillType>())
            Player.SetSkillValue(skill, (int)Math.Ceiling(captains.Average(captain => captain.SkillCur(skill))));
        Player.RecalculateFullState();
    }
}
