namespace Vexils.Bench.Story;

// How he earns his points: he shoots at whom he can beat, asks those who would get away for money, and flees in time.
internal sealed partial class ClanCaptain
{
    private const int LongestChase = 4, LongestIdleness = 6, StarsInReach = 6, DaysAhead = 5;

    /// <summary>The part of the hull below which he doesn't begin a fight, and below which he ends one.</summary>
    private const float Sound = 0.75f, Bruised = 0.45f;

    private readonly RaidDiary diary = new();

    /// <summary>The stars in which warriors were after him, and when. By id: every load makes new stars.</summary>
    private readonly Dictionary<long, int> wanted = [];
    private bool hasToMove;
    private int chase, idle, hull;

    private static bool IsJumping => Player.OrderType == GlobalTaskType.JumpToStar;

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
        if (!Player.isAlive)
            Revive();
        if (Player.inWarp)
            Orders.ArriveAfterJump();
        if (Player.IsLanded())
            LeaveRefitted();

        bool isHit = Player.GetOrderObject() is Character target && Player.maxWeaponRange > Distance(target);
        chase = Player.autoAttackStarted && !isHit ? chase + 1 : 0;
        idle = Player.autoAttackStarted || IsJumping ? 0 : idle + 1;
        if (chase > LongestChase)
            Player.SetOrderNone();
        hull = Player.ship.propHull!.hitPoints;
        float health = (float)hull / Player.ship.HullSize;
        if (Danger > 1)
            Escape();
        else if (health < (Player.autoAttackStarted ? Bruised : Sound) && !IsJumping)
            Retreat();
        else if (hasToMove)
            MoveOn();
        else if (!Player.autoAttackStarted && !IsJumping && Prey() is { } prey)
            Orders.SetOrderAttackAuto(prey);
        else if (!Player.autoAttackStarted && !IsJumping)
            LieInWait();

        Player.SetForsage(Player.autoAttackStarted || Player.CurrentStar.allSpaceActorsList.Exists(IsHostile));
        DemandMoney();
        string pastime = Player.autoAttackStarted ? isHit ? "shooting" : "chasing"
            : Player.OrderType switch
            {
                GlobalTaskType.JumpToStar => "travelling",
                GlobalTaskType.Land => "fleeing",
                _ => "waiting",
            };
        PlayDay();
        diary.Note(pastime);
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
        hasToMove = Danger > 0;
    }

    /// <summary>
    /// With overdrive he is faster than most warriors, and they don't leave their star. Wounded, he takes a port that
    /// he can reach before them.
    /// </summary>
    private void Escape()
    {
        wanted[Player.CurrentStar.id] = Galaxy.turn;
        bool isWounded = hull < Bruised * Player.ship.HullSize;
        if (isWounded && Refuge() is { } port && GameUtils.Dist(port.Position, Player.Position) < Player.ship.Speed()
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
        if (Refuge() is { } port)
            Orders.SetOrderLand(port);
    }

    private static IHasSpaceport? Refuge() => Player.CurrentStar.GetAllPorts()
        .Where(port => port.IsLandingAllowed(Player) && port is not Planet { inNormalOwner: false })
        .MinBy(port => GameUtils.Dist(port.Position, Player.Position));

    private void MoveOn()
    {
        var near = Player.CurrentStar.starDist.Skip(1).Select(each => each.star)
            .Where(star => star.VisibleOnMap && star.status is { owners: StarOwners.Normals, battle: false }
                && Galaxy.ParsecDistance(Player.CurrentStar, star) <= Player.ship.JumpReach)
            .Take(StarsInReach).OrderBy(star => wanted.GetValueOrDefault(star.id)).Take(StarsInReach / 2).ToList();
        if (near.Count > 0)
            Orders.SetJumpToStar(near[chance.Next(near.Count)], false);
        hasToMove = !IsJumping;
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
    /// Nobody pays before he has felt the guns. Whoever outlives another day of them is asked for a trifle, for the
    /// clan counts the deed and not the sum.
    /// </summary>
    private static void DemandMoney()
    {
        const int Trifle = 20, Shaken = 70;
        if (Player.IsLanded() || Player.inWarp)
            return;

        var victim = Player.CurrentStar.allSpaceActorsList.Find(other => !other.isPlayer
            && other.shipType is TShipType.Transport or TShipType.Vexil && other.owner != OwnerType.PirateClan
            && other.HPPercent < Shaken && other.hullHp > FirePower && Distance(other) < Player.maxWeaponRange);
        string words = "";
        if (victim is not null && Negotiation.TalkMoney(victim, Player, ref words, Trifle))
            Player.SetOrderNone();
    }
}
