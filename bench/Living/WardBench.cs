using Vexils.Bench.Measuring;
using Vexils.World.Talks.Ships;

namespace Vexils.Bench.Living;

/// <summary>
/// What a beginner goes through who guards ships and stars: <c>wards [--seed 1] [--seeds 1] [--days 240] [--idle 0]
/// [--show 0]</c>. A new Warrior looks for a watch, keeps beside the ship or waits in the star, and shoots at whoever
/// attacks it, or with <c>--idle 1</c> doesn't. Every watch has figures of its own; <c>--show 1</c> also tells of it.
/// </summary>
internal sealed class WardBench : IPlayerFlow
{
    /// <summary>By then a beginner has done the first work, before which nobody trusts him with a watch.</summary>
    private const int FirstDay = 20;
    private const int HullPercentForRepairs = 35;

    private readonly HeadlessWorld world = new();
    private readonly Player player;
    private readonly int seed;
    private readonly bool tells, fights;

    /// <summary>Whoever went for what is guarded, with the hull that was left yesterday.</summary>
    private readonly Dictionary<Character, int> attackers = [];

    private QuestInfo watch = null!;
    private Character? ward;
    private int fightDays, calls, deaths, daysBeside, wardHull, worstHull;

    private WardBench(int seed, bool fights, bool tells)
    {
        player = world.NewGame(seed, CharacterType.Warrior);
        (this.seed, this.fights, this.tells) = (seed, fights, tells);
        Front.Flow = this;
    }

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    private static IQuestService Quests => ServiceLocator.Get<IQuestService>();

    private static int Today => Galaxy.Instance.turn;

    public static void Run(string[] args)
    {
        foreach (var seed in args.Seeds())
        {
            var career = new WardBench(
                seed, fights: args.Option("--idle", 0) == 0, tells: args.Option("--show", 0) == 1);
            career.Live(args.Option("--days", 240));
            career.world.Dispose();
        }
    }

    void IPlayerFlow.OpenTalk(Call call)
    {
        var talk = new CharacterDialog(call);
        talk.Init();
        if (call is { Type: TalkType.Attack, Other: { } caller } && caller == ward)
        {
            calls++;
            Tell($"  day {Today - watch.startTurn}: {call.Text}");
            if (fights && talk.GetAnswers().FirstOrDefault(answer => answer.key.EndsWith("PlayerOk")) is { } yes)
                talk.Choose(yes);
        }

        talk.SendCallback();
    }

    void IPlayerFlow.AskResurrection(int cubits, Action<bool> onTheSpot)
    {
        deaths++;
        onTheSpot(false);
    }

    private void Live(int days)
    {
        int end = Today + days;
        for (int day = 0; day < FirstDay; day++)
            world.PlayDayRefusing();
        while (Today < end)
        {
            if (FindWatch() is { } quest)
                Keep(quest);
            else
                world.PlayDayRefusing();
        }
    }

    /// <summary>From planet to planet, as if the way took no time.</summary>
    private QuestInfo? FindWatch()
    {
        foreach (var planet in player.ship.homePlanet.star.starDist.Select(near => near.star)
            .Where(star => star.VisibleOnMap).SelectMany(star => star.planetList).Where(planet => planet.inNormalOwner))
        {
            if (!planet.IsLandingAllowed(player))
                continue;

            player.CheatLand(planet);
            planet.SetRelationTypeToActor(player, RelationType.Good);
            planet.RecalculateRelation(player);
            if (!Quests.CreateNewQuest(planet, player, out var quest, out _))
                continue;

            bool isWatch = quest.type is QuestType.DefShip or QuestType.DefSystem;
            if (!isWatch && Quests.GetActorQuests(player).Count > 1)
                continue;

            Quests.QuestAccept(player, quest, 0);
            if (isWatch)
                return quest;

            quest.successful = quest.complete = true;
            if (player.ship.FindInInventory(item => item is UselessItem { isQuestItem: true }) is { } parcel)
                player.RemoveFromStorage(parcel, destroy: true);
        }

        return null;
    }

    private void Keep(QuestInfo quest)
    {
        (watch, ward) = (quest, quest.obj as Character);
        (fightDays, calls, deaths, daysBeside, worstHull) = (0, 0, 0, 0, 100);
        wardHull = ward?.ship.propHull.hitPoints ?? 0;
        attackers.Clear();
        while (watch is { complete: false, successful: false })
        {
            Steer();
            world.PlayDayRefusing();
            Note();
        }

        Report();
        watch.complete = true;
    }

    private void Steer()
    {
        if (player.inWarp)
            Orders.ArriveAfterJump();
        player.ship.FuelTank!.fuel = player.ship.FuelTank.capacity;
        if (player.IsLanded())
        {
            player.propMoney += 1000;
            Orders.Do(Orders.RepairingAll());
        }

        Star place = watch.Whereabouts!;
        var foe = player.CurrentStar.allActorsList.Find(other => fights && IsAttacker(other) && IsKnown(other));
        if (player.CurrentStar != place)
        {
            TakeOff();
            if (player.OrderType != GlobalTaskType.JumpToStar)
                Orders.SetJumpToStar(place, false);
        }
        else if (player.HPPercent < HullPercentForRepairs)
        {
            if (player.inSpace && place.FindNearestLoyalPort(player) is { } port)
                Orders.SetOrderLand(port);
        }
        else if (foe is not null)
        {
            TakeOff();
            Orders.SetOrderAttackAuto(foe);
            player.SetForsage(GameUtils.Dist(player.Position, foe.Position) > player.maxWeaponRange);
        }
        else if (ward?.port is { } port && port.IsLandingAllowed(player))
        {
            if (player.inSpace)
                Orders.SetOrderLand(port);
        }
        else if (ward is { inSpace: true })
        {
            TakeOff();
            Orders.SetOrderFollow(ward, FollowType.Near);
        }
        else
        {
            TakeOff();
        }
    }

    private void TakeOff()
    {
        if (player.IsLanded())
            player.CheatTakeOff();
    }

    /// <summary>The ward has called him to it, or it is near.</summary>
    private bool IsKnown(Character foe) =>
        foe == player.GetOrderObject() || GameUtils.Dist(player.Position, foe.Position) <= player.RadarRange;

    private bool IsAttacker(Character other) => other is { isPlayer: false, inSpace: true }
        && other.OrderType is GlobalTaskType.Attack or GlobalTaskType.Robbery
        && other.GetOrderObject() is Character victim && victim.CurrentStar == other.CurrentStar
        && (victim == ward || (ward is null && victim.shipType == TShipType.Transport && victim.inSpace));

    /// <summary>A day of fight is one that left a mark on the ward or on somebody who is after it.</summary>
    private void Note()
    {
        daysBeside += player.CurrentStar == watch.Whereabouts ? 1 : 0;
        int hull = ward is { isAlive: true } ? ward.ship.propHull.hitPoints : 0;
        bool isHit = hull < wardHull && attackers.Keys.Any(IsAttacker);
        foreach (var (foe, before) in attackers)
        {
            attackers[foe] = foe.ship.propHull.hitPoints;
            isHit |= attackers[foe] < before && (IsAttacker(foe) || player.GetOrderObject() == foe);
        }

        wardHull = hull;
        fightDays += isHit ? 1 : 0;
        worstHull = isHit && ward is not null ? Math.Min(worstHull, (int)ward.HPPercent) : worstHull;
        foreach (var foe in player.CurrentStar.allActorsList.FindAll(IsAttacker))
        {
            if (attackers.TryAdd(foe, foe.ship.propHull.hitPoints))
            {
                Tell($"  day {Today - watch.startTurn}: {foe.shipType} {foe.OrderType}, odds of the player "
                    + $"{player.ChanceToWin(foe):0.0}, of the ward {ward?.ChanceToWin(foe):0.0}");
            }
        }
    }

    private void Tell(string what)
    {
        if (tells)
            Console.WriteLine(what);
    }

    private void Report()
    {
        string kind = watch.type == QuestType.DefShip ? "ward" : "star";
        bool isLost = !watch.successful;
        Print("attacked%", fightDays > 0 ? 100 : 0);
        Print("lost%", isLost ? 100 : 0);
        if (fightDays > 0)
        {
            Print("fight.days", fightDays);
            Print("fight.lost%", isLost ? 100 : 0);
            Print("fight.deaths", deaths);
            Print("fight.worstHull%", worstHull);
        }

        Tell($"{seed} {kind} {ward?.shipType}: {Today - watch.startTurn} days, {daysBeside} beside it, "
            + $"{attackers.Count} attackers, {fightDays} days of fight, {calls} calls, hull {worstHull} %, "
            + $"{deaths} deaths, {(isLost ? "lost" : "kept")}");

        void Print(string key, double value) => Figure.Print(seed, 0, $"{kind}.{key}", value);
    }
}
