using Vexils.World.Talks.Ships;

namespace Vexils.Bench.Living;

/// <summary>
/// Whether hunts can be won by those to whom they are offered: <c>hunts [--seed 1] [--seeds 16] [--hunts 3]</c>. After
/// two to four months of fights a captain takes one hunt after the other, flies after the prey and does nothing else.
/// </summary>
internal sealed class HuntBench : IPlayerFlow
{
    private const int HullPercentForRepairs = 45;

    private readonly HeadlessWorld world = new();
    private readonly Player player;
    private readonly int start;
    private int deaths, daysUnderFire, daysInOpen;

    private HuntBench(int seed)
    {
        player = world.NewGame(seed, CharacterType.Warrior);
        start = Today;
        Front.Flow = this;
    }

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    private static IQuestService Quests => ServiceLocator.Get<IQuestService>();

    private static int Today => Galaxy.Instance.turn;

    public static void Run(string[] args)
    {
        List<(TShipType Kind, int? Days)> hunts = [];
        foreach (int seed in args.Seeds(16))
        {
            var bench = new HuntBench(seed);
            new Life(bench.world, bench.player, Life.Fighter).Live(60 + seed * 17 % 60);
            for (int hunt = 0; hunt < args.Option("--hunts", 3) && bench.TakeHunt() is { } quest; hunt++)
                hunts.Add(bench.Hunt(seed, quest));
            bench.world.Dispose();
        }

        foreach (var kind in hunts.GroupBy(hunt => hunt.Kind))
        {
            List<int> won = [.. kind.Select(hunt => hunt.Days).OfType<int>().Order()];
            Console.WriteLine($"{kind.Key}: {won.Count} of {kind.Count()} won, after "
                + $"{(won.Count == 0 ? "-" : $"{won[won.Count / 2]} days, at most {won[^1]}")}");
        }
    }

    void IPlayerFlow.OpenTalk(Call begun)
    {
        var talk = new CharacterDialog(begun);
        talk.Init();
        talk.SendCallback();
    }

    void IPlayerFlow.AskResurrection(int cubits, Action<bool> onTheSpot)
    {
        deaths++;
        onTheSpot(false);
    }

    /// <summary>From the nearest council that has one.</summary>
    private QuestInfo? TakeHunt()
    {
        while (player.inWarp || !player.isAlive)
            PlayDay();
        Orders.TakeBackCourse();
        const int DaysOfPatience = 30, Planets = 12;
        for (int day = 0; day < DaysOfPatience; day++)
        {
            foreach (var planet in player.CurrentStar.starDist.SelectMany(near => near.star.planetList)
                .Where(planet => planet.star.VisibleOnMap && planet.inNormalOwner && planet.IsLandingAllowed(player))
                .Take(Planets))
            {
                player.CheatLand(planet);
                if (!Quests.CreateNewQuest(planet, player, out var quest, out _) || quest.type != QuestType.KillShip)
                    continue;

                Quests.QuestAccept(player, quest, 0);
                return quest;
            }

            PlayDay();
        }

        return null;
    }

    private (TShipType Kind, int? Days) Hunt(int seed, QuestInfo quest)
    {
        var prey = (Character)quest.obj!;
        string terms = $"{seed}, day {Today - start}: {prey.shipType} {prey.Name}, {quest.summ} cr, "
            + $"{quest.endTurn - Today} days, fight {player.DaysToShootDown(prey)}+, "
            + $"odds {player.ChanceToWin(prey):0.0}, hull {prey.hullHp} against {player.HullHitPoints()}, "
            + $"speed {prey.ship.dSpeed():0} against {player.ship.dSpeed():0}";
        (deaths, daysUnderFire, daysInOpen) = (0, 0, 0);
        while (!quest.complete && !quest.successful)
        {
            if (player.inWarp)
                Orders.ArriveAfterJump();
            Steer(quest, prey);
            int before = prey.hullHp;
            PlayDay();
            daysInOpen += prey.inSpace && prey.CurrentStar == player.CurrentStar ? 1 : 0;
            daysUnderFire += prey.hullHp < before ? 1 : 0;
        }

        int days = Today - quest.startTurn;
        Console.WriteLine($"{terms}: {(quest.successful ? "won" : "lost")} after {days} days, {daysInOpen} of them "
            + $"in the open together, hit on {daysUnderFire}, {deaths} deaths");
        bool isWon = quest.successful;
        quest.successful = quest.complete = true;
        return (prey.shipType, isWon ? days : null);
    }

    private void Steer(QuestInfo quest, Character prey)
    {
        if (player.IsLanded())
        {
            Orders.Do(Orders.RepairingAll());
            player.ship.Refuel();
            JournalRoutes.ToQuest(quest);
            player.CheatTakeOff();
        }

        var port = player.CurrentStar.FindNearestLoyalPort(player);
        bool isHurt = player.HPPercent < HullPercentForRepairs && port is not null;
        if (isHurt && player.OrderType != GlobalTaskType.Land)
            Orders.SetOrderLand(port!);
        else if (!isHurt && prey.CurrentStar == player.CurrentStar && prey.inSpace && !player.autoAttackStarted)
            Orders.SetOrderAttackAuto(prey);
        else if (player.OrderType == GlobalTaskType.None)
            JournalRoutes.ToQuest(quest);

        // Without fuel for the jump.
        if (player.OrderType == GlobalTaskType.None && port is not null)
            Orders.SetOrderLand(port);
    }

    private void PlayDay()
    {
        const int DailyIncome = 100;
        player.propMoney += DailyIncome;
        if (player.inWarp)
            Orders.ArriveAfterJump();
        world.PlayDayRefusing();
    }
}
