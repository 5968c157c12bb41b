using Vexils.Bench.Living;
using Vexils.World.Talks.Ports;

namespace Vexils.Bench.Story;

// How he earns his points: he shoots at whom he can beat, asks those who would get away for money, and flees in time.
internal sealed partial class ClanCaptain
{
    private const int LongestChase = 4, LongestIdleness = 6, StarsInReach = 6, DaysAhead = 5, DaysBetweenVisits = 10,
        LongestShelter = 30;

    /// <summary>What he expects of a star that he doesn't know, in points.</summary>
    private const int Unknown = 50;

    /// <summary>So long he keeps shopping out of a star that was bad for him.</summary>
    private const int DaysWanted = 60;

    /// <summary>The part of the hull below which he doesn't begin a fight, and below which he ends one.</summary>
    private const float Sound = 0.75f, Bruised = 0.45f;

    private readonly RaidDiary diary = new();

    /// <summary>The stars in which he was hunted or shot down, and when. By id: every load makes new stars.</summary>
    private readonly Dictionary<long, int> wanted = [];

    /// <summary>The points that he has earned in each star. He goes back where there was prey.</summary>
    private readonly Dictionary<long, int> grounds = [];
    private bool hasToMove;
    private int chase, idle, hull, sheltered;
    private Character? quarry;

    /// <summary>With worn things aboard, or too little fuel for the way on.</summary>
    private static bool IsWorn => Player.ship.HasAlmostDeadItems()
        || Player.ship.FuelTankFuelLevel < Player.ship.JumpReach / 2;

    private static bool IsJumping => Player.OrderType == GlobalTaskType.JumpToStar;

    private static bool HasGoal => IsJumping || Player.OrderType == GlobalTaskType.Land;

    private static bool IsBusy => Player.autoAttackStarted || IsJumping;

    /// <summary>Above 1, those who will have caught up with him in some days are too strong together.</summary>
    private static float Danger => Player.CurrentStar.allSpaceActorsList
        .Where(other => IsHostile(other) && Distance(other) < other.maxWeaponRange + DaysAhead * other.ship.Speed())
        .Sum(other => 1 / Math.Max(0.1f, Player.ChanceToWin(other)));

    private static bool IsHostile(Character other) => other.shipType is TShipType.Warrior or TShipType.Rurer
        && other.relations.ToActorType(Player) == RelationType.War;

    /// <summary>What his guns take off a hull in a day.</summary>
    private static float FirePower => Player.ship.GetEquipedWeapons()
        .Sum(weapon => (Player.WeaponMinDamage(weapon) + Player.WeaponMaxDamage(weapon)) / 2f);

    private void Raid()
    {
        Player.propMoney += Life.DailyIncome;
        if (!Player.isAlive)
            Revive();
        if (Player.inWarp)
            Orders.ArriveAfterJump();
        if (diary.Grave is { } grave)
            (wanted[grave.id], diary.Grave) = (Galaxy.turn, null);
        if (Player.IsLanded())
        {
            VisitPort();
            if (Danger > 1 && sheltered++ < LongestShelter)
            {
                PlayWearingDay();
                diary.Note("sheltering");
                return;
            }

            sheltered = 0;
            Leave();
            hasToMove = Danger > 0;
        }

        // He looks round after each prey, and waits for none of them.
        if (Player.autoAttackStarted && (Player.Hideout is not null || Player.GetOrderObject() != quarry))
            Player.SetOrderNone();
        bool isHit = Player.GetOrderObject() is Character target && Player.maxWeaponRange > Distance(target);
        chase = Player.autoAttackStarted && !isHit ? chase + 1 : 0;
        idle = IsBusy ? 0 : idle + 1;
        if (chase > LongestChase)
            Player.SetOrderNone();
        hull = Player.ship.propHull!.hitPoints;
        bool isSound = hull >= (Player.autoAttackStarted ? Bruised : Sound) * Player.ship.HullSize && !IsWorn;
        if (Danger > 1)
            Escape();
        else if (!isSound && !IsJumping && Galaxy.turn - visited > DaysBetweenVisits)
            Retreat();
        else if (!IsBusy && Orders.FindLoot().Count > 0)
            Orders.SetOrderTakeAll();
        else if (hasToMove)
            MoveOn();
        else if (!IsBusy && (quarry = Prey()) is { } prey)
            Orders.SetOrderAttackAuto(prey);
        else if (!IsBusy && !IsShopping())
            LieInWait();

        // Overdrive wears out the drive, the dearest part of all to mend.
        Player.SetForsage(Player.ship.Engine is { } drive && !drive.IsAlmostBroken()
            && (Danger > 0 || (Player.autoAttackStarted && !isHit && Player.propMoney > Reserve)));
        DemandMoney();
        string pastime = Player.autoAttackStarted ? isHit ? "shooting" : "chasing"
            : Player.OrderType switch
            {
                GlobalTaskType.JumpToStar => "travelling",
                GlobalTaskType.Land => "fleeing",
                _ => "waiting",
            };
        var (ground, points) = (Player.CurrentStar.id, Player.pirateRankPoints);
        PlayWearingDay();
        grounds[ground] = grounds.GetValueOrDefault(ground) + Player.pirateRankPoints - points;
        diary.Note(pastime);
    }

    private static void Revive() => Orders.ShowPlayerGameOverWindow();

    /// <summary>Where there is fighting, another side may have the planet by the time he lands.</summary>
    private static Planet SafePlanet() => Player.CurrentStar.starDist.Where(near => !near.star.status.battle)
        .SelectMany(near => near.star.planetList).First(planet => planet.inNormalOwner);

    /// <summary>
    /// With overdrive he is faster than most warriors, and they don't leave their star. Where a planet can call them
    /// off he gives himself up, and wounded he takes any port, if he can reach it before them.
    /// </summary>
    private void Escape()
    {
        wanted[Player.CurrentStar.id] = Galaxy.turn;
        bool isWounded = hull < Bruised * Player.ship.HullSize;
        if (Refuge(isWounded) is { } port && GameUtils.Dist(port.Position, Player.Position) < Player.ship.Speed()
            * Player.CurrentStar.allSpaceActorsList.Where(IsHostile).Min(other => Distance(other) / other.ship.Speed()))
        {
            Orders.SetOrderLand(port);
        }
        else if (!IsJumping)
        {
            MoveOn();
        }
    }

    private static void Retreat()
    {
        if (Refuge(anyPort: true) is { } port)
            Orders.SetOrderLand(port);
    }

    private bool IsWantedIn(Star star) =>
        wanted.TryGetValue(star.id, out int day) && Galaxy.turn - day < DaysWanted;

    private bool IsShopping()
    {
        if (Galaxy.turn - visited <= DaysBetweenVisits || Player.GetIsConvicted() || Wish(Shops) is not var (port, _))
            return false;

        JournalRoutes.ToPort(port);
        return HasGoal;
    }

    /// <param name="anyPort">Not only those where he is wanted.</param>
    private static IHasSpaceport? Refuge(bool anyPort) => Player.CurrentStar.GetAllPorts()
        .Where(port => port.IsLandingAllowed(Player) && port is not Planet { owner: OwnerType.None }
            && (anyPort || Player.IsWantedAt(port)))
        .MinBy(port => GameUtils.Dist(port.Position, Player.Position));

    /// <summary>Whether he can fly there without a stop, and finds peace.</summary>
    private static bool IsInReach(Star star) => IsInReach(star, StarOwners.Normals);

    private static bool IsInReach(Star star, StarOwners owners) => IsQuiet(star, owners)
        && Player.ship.CanJumpToInTheory(Galaxy.ParsecDistance(Player.CurrentStar, star));

    private static bool IsQuiet(Star star, StarOwners owners) =>
        star is { VisibleOnMap: true, status.battle: false } && star.status.owners == owners;

    /// <summary>
    /// The clan's stars have no prey for him, but lead out of where all others are too far away or were his end.
    /// </summary>
    private void MoveOn()
    {
        var stars = Player.CurrentStar.starDist.Skip(1).Select(each => each.star).ToList();
        bool hasGrounds = stars.Exists(star => IsInReach(star) && !IsWantedIn(star));
        var owners = hasGrounds ? StarOwners.Normals : StarOwners.Pirates;
        var near = stars.Where(star => IsInReach(star, owners)
                && Player.ship.CanJumpToInPractice(Galaxy.ParsecDistance(Player.CurrentStar, star)))
            .Take(StarsInReach).OrderBy(star => wanted.GetValueOrDefault(star.id)).Take(StarsInReach / 2).ToList();
        if (near.Count > 0)
            Orders.SetJumpToStar(near.MaxBy(star => chance.Next(Unknown + grounds.GetValueOrDefault(star.id)))!, false);
        else
            Retreat();
        hasToMove = near.Count > 0 && !IsJumping;
    }

    /// <summary>Ships are easiest to catch where they take off.</summary>
    private void LieInWait()
    {
        if (Player.CurrentStar.planetList.Find(planet => planet.inNormalOwner) is { } planet && idle < LongestIdleness)
            Orders.SetOrderMoveTo(planet.Position);
        else
            MoveOn();
    }

    /// <summary>Whoever can be beaten, and promises most before a port takes him in.</summary>
    private static Character? Prey() => Player.CurrentStar.allSpaceActorsList
        .Where(other => other is { isPlayer: false, isAlive: true, noTarget: false }
            && other.shipType is TShipType.Transport or TShipType.Vexil or TShipType.Warrior
            && other.owner != OwnerType.PirateClan && Player.ChanceToWin(other) > 1.1f)
        .Select(other => (Ship: other, Promise: Promise(other))).Where(each => each.Promise > 0)
        .OrderByDescending(each => each.Promise).FirstOrDefault().Ship;

    /// <summary>The points a day, in transports, if he isn't likely to get away.</summary>
    private static float Promise(Character other)
    {
        float toReach = Math.Max(0, Distance(other) - Player.maxWeaponRange) / Player.ship.Speed();
        float toBeat = other.hullHp / FirePower;
        float toPort = other.CurrentStar.GetAllPorts().Where(port => port.IsLandingAllowed(other))
            .Select(port => GameUtils.Dist(port.Position, other.Position) / Math.Max(0.1f, other.ship.Speed()))
            .DefaultIfEmpty(LongestChase).Min();
        if (toReach > LongestChase || toPort <= toReach)
            return 0;

        int worth = other.shipType switch
        {
            TShipType.Vexil => 3,
            TShipType.Warrior => 2,
            _ => 1,
        };
        return worth * Math.Min(1, (toPort - toReach) / toBeat) / (1 + toReach + toBeat);
    }

    private static float Distance(Character other) => GameUtils.Dist(other.Position, Player.Position);

    /// <summary>
    /// Nobody pays before he has felt the guns. Whoever outlives another day of them is asked for what is usual.
    /// </summary>
    private static void DemandMoney()
    {
        const int Shaken = 70;
        if (Player.IsLanded() || Player.inWarp)
            return;

        var victim = Player.CurrentStar.allSpaceActorsList.Find(other => !other.isPlayer
            && other.shipType is TShipType.Transport or TShipType.Vexil && other.owner != OwnerType.PirateClan
            && other.HPPercent < Shaken && other.hullHp > FirePower && Distance(other) < Player.maxWeaponRange);
        string words = "";
        if (victim is not null
            && Negotiation.TalkMoney(victim, Player, ref words, victim.SumTypeToInt(StandartCount.Small)))
        {
            Player.SetOrderNone();
        }
    }
}
