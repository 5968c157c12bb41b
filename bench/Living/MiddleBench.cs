using Vexils.Bench.Measuring;
using Vexils.World.Talks.Ports;
using Vexils.World.Talks.Ships;

namespace Vexils.Bench.Living;

/// <summary>
/// Whether there is something to want after the first hour: <c>middle [--seed 1] [--seeds 1] [--days 400]</c>. A
/// captain takes all work that he is offered and flies where the ship's voice calls him. Prey has forty days to get
/// away before he goes for it, and only every second watch is kept, so that it shows what the others pay.
/// </summary>
internal sealed class MiddleBench : IPlayerFlow
{
    private const int DaysForPrey = 40, DayOfAdvance = 100;

    private readonly HeadlessWorld world = new();
    private readonly Player player;
    private readonly List<Star> firstMap;
    private readonly List<QuestInfo> taken = [];
    private readonly Dictionary<QuestInfo, int> daysBeside = [];
    private readonly HashSet<QuestInfo> lostPrey = [], overpaid = [];
    private readonly SortedDictionary<string, double> figures = new()
    {
        ["raid.warning"] = 0, ["company.none"] = 0, ["offers"] = 0, ["offers.noWay"] = 0, ["deaths"] = 0,
    };
    private readonly int start;
    private QuestInfo? advance;
    private int quietDays;

    private MiddleBench(int seed)
    {
        player = world.NewGame(seed, CharacterType.Warrior);
        start = Galaxy.Instance.turn;
        firstMap = Galaxy.Instance.starList.FindAll(star => star.VisibleOnMap);
        Front.Flow = this;
    }

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    private static IQuestService Quests => ServiceLocator.Get<IQuestService>();

    private int Day => Galaxy.Instance.turn - start;

    private IEnumerable<QuestInfo> Open => taken.Where(quest => !quest.complete);

    public static void Run(string[] args)
    {
        foreach (var seed in args.Seeds())
        {
            var life = new MiddleBench(seed);
            life.Play(args.Option("--days", 400));
            foreach (var (key, value) in life.figures)
                Figure.Print(seed, 0, key, value);
            life.world.Dispose();
        }
    }

    void IPlayerFlow.OpenTalk(Call begun)
    {
        var talk = new CharacterDialog(begun);
        talk.Init();
        if (talk.propTalkType == TalkType.RiredazRaid)
            FollowCall(talk);
        talk.SendCallback();
    }

    void IPlayerFlow.AskResurrection(int cubits, Action<bool> onTheSpot)
    {
        figures["deaths"]++;
        onTheSpot(false);
    }

    private void Play(int days)
    {
        // Whom he may lead is for the others to decide, not for his first skill.
        player.SetSkillValue(SkillType.Leadership, 1);
        while (Day < days)
        {
            if (player.inWarp)
                Orders.ArriveAfterJump();
            if (advance is { complete: false } && Galaxy.Instance.turn > advance.endTurn)
            {
                WaitForCollector();
                continue;
            }

            if (player.IsLanded())
                StayInPort();
            else if (player.OrderType == GlobalTaskType.None)
                Steer();
            PlayDay();
        }

        figures.TryAdd("raid.day", days);
        figures["prey"] = taken.Count(quest => quest.type == QuestType.KillShip);
        figures["prey.left"] = lostPrey.Count;
        figures["watches"] = daysBeside.Count;
        figures["watches.unkept"] = overpaid.Count;
    }

    private void PlayDay()
    {
        world.PlayDayRefusing();
        foreach (var watch in daysBeside.Keys.Where(IsBeside).ToList())
            daysBeside[watch]++;
        NoteWar();
        NoteWork();
        if (!Galaxy.Instance.starList.Exists(star => star.VisibleOnMap && star.allActorsReadOnly.Any(WouldJoin)))
            figures["company.none"]++;
    }

    private bool IsBeside(QuestInfo watch) =>
        player.CurrentStar == (watch.obj as Star ?? (watch.obj as Character)?.CurrentStar);

    /// <summary>
    /// Money for jammers, as a war base offers it after the first chart. He spends all that he has, and turns on none.
    /// </summary>
    private void TakeAdvance()
    {
        var here = player.port!;
        if (Galaxy.Instance.spaceBaseList.Find(station => station.shipType == TShipType.WarBase) is not { } warBase)
            return;

        ServiceLocator.Get<IAccountService>().GetAccountInfo().JammerQuestState = JammerQuestStartStates.GoToWB;
        player.CheatLand(warBase);
        var talk = PortDialog.Of(player.port!)!;
        talk.Init();
        while (advance is null)
        {
            talk.Choose(talk.GetAnswers().First());
            advance = Quests.GetActorQuests(player).FirstOrDefault(quest => quest.type == QuestType.JammerActivation);
        }

        player.CheatLand(here);
        player.propMoney = 0;
    }

    /// <summary>Nothing else comes in or goes out on the day on which time is up.</summary>
    private void WaitForCollector()
    {
        Orders.TakeBackCourse();
        int balance = player.propMoney - player.debt;
        PlayDay();
        figures["advance.kept"] = QuestConfig.Instance.GetJammerActivateData(advance!.questNumber).advance
            - (balance - (player.propMoney - player.debt));
    }

    /// <summary>The warning only counts if it also leads there.</summary>
    private void FollowCall(CharacterDialog talk)
    {
        if (talk.GetAnswers().FirstOrDefault(answer => answer.key == "FormGalaxy_HelpButCreate") is { } route)
            talk.Choose(route);
        bool isOnTheWay = HomeRaid.Target is { } star && (star == player.CurrentStar || star == player.Goal);
        if (!figures.ContainsKey("raid.day") && isOnTheWay)
            figures["raid.warning"] = HomeRaid.Arrival - Galaxy.Instance.turn;
    }

    private void StayInPort()
    {
        Orders.Do(Orders.RepairingAll());
        player.ship.Refuel();
        if (advance is null && Day >= DayOfAdvance)
            TakeAdvance();
        if (player.port is Planet planet && Quests.CreateNewQuest(planet, player, out var quest, out _))
            Take(quest);
        if (player.OrderType == GlobalTaskType.None)
            Steer();
        Orders.TakeOff();
    }

    private void Take(QuestInfo quest)
    {
        figures["offers"]++;
        if (quest.Whereabouts is { } goal && goal != player.CurrentStar)
        {
            if (Orders.SetJumpToStar(goal, verbose: false) == LayRouteResult.NoJump)
                figures["offers.noWay"]++;
            player.GiveUpGoal();
        }

        Quests.QuestAccept(player, quest, 0);
        taken.Add(quest);
        if (quest.type is QuestType.DefSystem or QuestType.DefShip)
            daysBeside.Add(quest, 0);
    }

    private void Steer()
    {
        if (player.CurrentStar.allActorsList.Find(IsBeatable) is { } kling && player.inSpace)
            Orders.SetOrderAttackAuto(kling);
        else if (Open.FirstOrDefault(IsHisTurn) is not { } quest)
            LookForWork();
        else if (quest is not { successful: false, type: QuestType.KillShip, obj: Character { inSpace: true } prey }
            || prey.CurrentStar != player.CurrentStar || !Orders.SetOrderAttackAuto(prey))
            JournalRoutes.ToQuest(quest);

        // Out of fuel, or kept on guard.
        if (player.OrderType == GlobalTaskType.None && player.CurrentStar.FindNearestLoyalPort(player) is { } port)
            Orders.SetOrderLand(port);
    }

    private bool IsBeatable(Character other) => other.IsRurer() && !other.IsLanded() && player.ChanceToWin(other) > 1;

    private bool IsHisTurn(QuestInfo quest) => quest switch
    {
        { successful: true } => quest.Giver.IsLandingAllowed(player),
        { type: QuestType.KillShip, obj: Character prey } =>
            Galaxy.Instance.turn - quest.startTurn > DaysForPrey && player.ChanceToWin(prey) > 1,
        { type: QuestType.SendLetter } => true,
        _ => daysBeside.Keys.Index().Any(watch => watch.Item == quest && watch.Index % 2 == 0),
    };

    private void LookForWork()
    {
        const int Planets = 12;
        var near = player.CurrentStar.starDist.SelectMany(entry => entry.star.planetList)
            .Where(planet => planet.star.VisibleOnMap && planet.inNormalOwner && planet.IsLandingAllowed(player)
                && planet != player.port && Open.All(quest => quest.planet != planet))
            .Take(Planets).ToList();
        if (near.Count > 0)
            JournalRoutes.ToPort(near[Day % near.Count]);
    }

    /// <summary>An illness may cost him all leadership for weeks: that is for a doctor to mend.</summary>
    private bool WouldJoin(Character ship) => ship is { shipType: TShipType.Vexil, isPlayer: false }
        && Negotiation.CheckPartnerConditions(player, ship)
            is CheckPartnerConditionsResult.Ok or CheckPartnerConditionsResult.LowSkill;

    private void NoteWar()
    {
        bool isPeace = !firstMap.Exists(star => star.RurerInSystem());
        if (!isPeace)
            figures.TryAdd("raid.day", Day);
        quietDays = isPeace && Galaxy.Instance.DominatorBossInWar() ? quietDays + 1 : 0;
        figures["peace.longest"] = Math.Max(figures.GetValueOrDefault("peace.longest"), quietDays);
    }

    private void NoteWork()
    {
        foreach (var quest in taken)
        {
            bool isYoung = Galaxy.Instance.turn - quest.startTurn <= DaysForPrey;
            if (isYoung && quest is { type: QuestType.KillShip, obj: Character { CurrentStar.VisibleOnMap: false } })
                lostPrey.Add(quest);
        }

        overpaid.UnionWith(daysBeside.Keys.Where(watch => watch is { successful: true, complete: false }
            && daysBeside[watch] == 0));
    }
}
