using Vexils.Bench.Measuring;

namespace Vexils.Bench.Living;

/// <summary>
/// A captain who takes every quest for a year: <c>quests [--seed 1] [--seeds 1]</c>. Of each kind that governments
/// offer one is won, the next is lost, and so on in turns; further years go by while a kind is missing. It fails
/// when a kind was not both won and lost, when anything but one reward for each quest came in, or when one never ended.
/// Until somebody would join him he does as a newcomer: in the ship that he was given, one quest after the other.
/// </summary>
internal sealed class QuestBench(HeadlessWorld world)
{
    private const int MostYears = 5;
    private const int LongestQuest = 300;

    private static readonly QuestType[] kinds =
        [QuestType.SendLetter, QuestType.KillShip, QuestType.DefSystem, QuestType.DefShip];

    private readonly Player player = GameController.Instance.player!;
    private readonly IQuestService quests = ServiceLocator.Get<IQuestService>();
    private readonly IPlayerControllerService orders = ServiceLocator.Get<IPlayerControllerService>();
    private readonly HashSet<QuestInfo> toLose = [];
    private readonly Dictionary<Planet, int> lastVisits = [];
    private readonly int start = Galaxy.Instance.turn;
    private int refusals;
    private int mistakes;
    private int? partnerDay;

    private bool IsNewcomer => partnerDay is null;

    private IEnumerable<QuestInfo> Running => quests.GetActorQuests(player).Where(quest => !quest.complete);

    public static void Run(string[] args)
    {
        foreach (var seed in args.Seeds())
        {
            Console.WriteLine($"seed: {seed}");
            using var world = new HeadlessWorld();
            world.NewGame(seed);
            new QuestBench(world).Play(seed);
        }
    }

    private void Play(int seed)
    {
        // The home constellation alone has too few planets for a year.
        foreach (var near in player.CurrentStar.starDist.Take(50))
            near.star.constellation.FVisible = true;

        for (int year = 0; year == 0 || (year < MostYears && !kinds.All(WentBothWays)); year++)
        {
            for (int day = 0; day < HeadlessWorld.DaysInYear; day++)
                PlayDay(takesMore: true);
        }

        for (int day = 0; day < LongestQuest && Running.Any(CanEnd); day++)
            PlayDay(takesMore: false);

        Array.ForEach(kinds, Report);
        Console.WriteLine($"refusals: {refusals}");
        if (partnerDay is { } first)
            Figure.Print(seed, 0, "partner.day", first);
        if (mistakes > 0)
            Environment.ExitCode = 1;
    }

    /// <summary>A reward waits for as long as klings hold the planet that owes it.</summary>
    private bool CanEnd(QuestInfo quest) => !quest.successful || quest.planet.IsLandingAllowed(player);

    private IEnumerable<QuestInfo> Taken(QuestType kind) =>
        quests.GetActorQuests(player).Where(quest => quest.type == kind);

    private bool WentBothWays(QuestType kind) =>
        Taken(kind).Any(quest => quest.GetStatus() == QuestStatus.Finished)
        && Taken(kind).Any(quest => quest.GetStatus() == QuestStatus.Fail);

    private void PlayDay(bool takesMore)
    {
        KeepFit();
        if (player.inWarp)
            orders.ArriveAfterJump();
        if (takesMore && player.port is Planet planet && !(IsNewcomer && Running.Any()))
            AskForWork(planet);

        DecideWatches();
        if (player.OrderType == GlobalTaskType.None)
            Steer(takesMore);

        int money = player.propMoney;
        var running = Running.ToList();
        world.PlayDay();
        int earned = running.Where(quest => quest.GetStatus() == QuestStatus.Finished)
            .Sum(quest => quests.GetReward(player, quest));
        if (player.propMoney - money != earned)
            Mistake($"{player.propMoney - money} cr came in, not {earned}");

        orders.Do(orders.RaisingSkill(SkillType.Leadership));
        if (player.CurrentStar.allActorsReadOnly.Any(WouldJoin))
            partnerDay ??= Galaxy.Instance.turn - start;
    }

    private bool WouldJoin(Character ship) => ship is { shipType: TShipType.Vexil, isPlayer: false }
        && Negotiation.CheckPartnerConditions(player, ship) == CheckPartnerConditionsResult.Ok;

    private void KeepFit()
    {
        player.isGod = true;
        player.ship.RepairEquipmentUse();
        if (!IsNewcomer)
        {
            (player.ship.Engine!.parsec, player.ship.Engine.speed) = (60, 3000);
            player.ship.FuelTank!.capacity = 60;
        }

        player.ship.Refuel();
        if (player.ship.FindInInventory(item => item is UselessItem { isQuestItem: false }) is { } lateParcel)
            player.RemoveFromStorage(lateParcel, destroy: true);
    }

    private void AskForWork(Planet planet)
    {
        lastVisits[planet] = Galaxy.Instance.turn;
        if (planet.RelationToActorType(player) < RelationType.Good)
        {
            planet.SetRelationTypeToActor(player, RelationType.Good);
            planet.RecalculateRelation(player);
        }

        if (!quests.CreateNewQuest(planet, player, out var quest, out _))
        {
            refusals++;
            return;
        }

        // Two watches over one star end alike.
        var sameStar = Running.FirstOrDefault(other => quest.type == QuestType.DefSystem && other.obj == quest.obj);
        if (!IsNewcomer && (sameStar is null ? Taken(quest.type).Count() % 2 == 1 : toLose.Contains(sameStar)))
            toLose.Add(quest);
        quests.QuestAccept(player, quest, 0);
    }

    /// <summary>What is guarded well, as if never left alone, can't die; what is guarded badly does at once.</summary>
    private void DecideWatches()
    {
        foreach (var quest in Running.Where(quest => !quest.successful).ToList())
        {
            var wards = quest.type switch
            {
                QuestType.DefShip => [(Character)quest.obj!],
                QuestType.DefSystem => quest.planet.star.allActorsList.FindAll(actor => actor.IsTrader()),
                _ => [],
            };
            if (toLose.Contains(quest))
            {
                wards.FirstOrDefault()?.Die(0, false, null);
                continue;
            }

            wards.ForEach(ward => ward.isGod = true);
            if (quest.type is QuestType.DefShip or QuestType.DefSystem)
                quest.targetsCounter = Galaxy.Instance.turn - quest.startTurn;
        }
    }

    private void Steer(bool takesMore)
    {
        if (Running.FirstOrDefault(IsWorthAFlight) is { } next)
        {
            if (next is { successful: false, obj: Character prey })
                prey.ship.propHull.hitPoints = 1;
            if (next is not { successful: false, obj: Character { inSpace: true } target }
                || target.CurrentStar != player.CurrentStar || !orders.SetOrderAttackAuto(target))
            {
                JournalRoutes.ToQuest(next);
            }
        }
        else if (takesMore)
        {
            var planets = player.CurrentStar.starDist.SelectMany(entry => entry.star.planetList);
            if (planets.FirstOrDefault(HasWork) is { } planet)
                JournalRoutes.ToPort(planet);
        }

        orders.TakeOff();
    }

    private bool IsWorthAFlight(QuestInfo quest) => quest switch
    {
        { successful: true } => CanEnd(quest),
        { type: QuestType.KillShip, obj: Character prey } =>
            !toLose.Contains(quest) && (prey.inSpace || IsNewcomer) && prey.CurrentStar.VisibleOnMap,
        _ => !toLose.Contains(quest) && quest.type == QuestType.SendLetter,
    };

    private bool HasWork(Planet planet)
    {
        const int DaysBetweenVisits = 30;
        return planet.inNormalOwner && planet.star.VisibleOnMap && Running.All(quest => quest.planet != planet)
            && Galaxy.Instance.turn - lastVisits.GetValueOrDefault(planet, -DaysBetweenVisits) >= DaysBetweenVisits;
    }

    private void Report(QuestType kind)
    {
        var taken = Taken(kind).ToList();
        Console.WriteLine($"{kind}: {taken.Count(quest => quest.GetStatus() == QuestStatus.Finished)} won, "
            + $"{taken.Count(quest => quest.GetStatus() == QuestStatus.Fail)} lost, "
            + $"{taken.Select(quest => quest.summ).DefaultIfEmpty().Average():0} cr "
            + $"for {taken.Select(quest => quest.endTurn - quest.startTurn).DefaultIfEmpty().Average():0} days");
        if (!WentBothWays(kind))
            Mistake($"{kind} was not both won and lost");
        if (taken.Exists(quest => !quest.complete && CanEnd(quest)))
            Mistake($"a {kind} never ended");
    }

    private void Mistake(string what)
    {
        mistakes++;
        Console.WriteLine($"day {Galaxy.Instance.turn}: {what}");
    }
}
