using Vexils.World.Tests.Characters;

namespace Vexils.World.Tests.Tutorial;

/// <summary>The first hour without a window: whoever does what comes next gets home with the reward.</summary>
public sealed class FirstHourTests
{
    private const int MostSteps = 60;

    private static ITutorialService Tutorial => ServiceLocator.Get<ITutorialService>();

    private static TutorialScenarioStates State => Tutorial.GetTutorialState();

    [Fact]
    public void It_leads_home_with_the_reward_however_often_it_is_interrupted()
    {
        ulong straight = 0;
        foreach (bool isInterrupted in (bool[])[false, true])
        {
            using var game = Begin();
            int money = game.Player.propMoney;
            List<TutorialScenarioStates> way = [];
            while (Tutorial.IsTutorialActive())
            {
                way.Add(State);
                Assert.True(way.Count < MostSteps, $"It leads in a circle: {string.Join(", ", way)}");
                DoNext(game);
                if (isInterrupted)
                    game.SaveAndLoad();
            }

            Assert.Equal(
            [
                TutorialScenarioStates.StateStartDialog, TutorialScenarioStates.StateLayRouteFirst,
                TutorialScenarioStates.StateResurrection, TutorialScenarioStates.StateLayRouteSecond,
                TutorialScenarioStates.StateAttack, TutorialScenarioStates.StateLayRouteReward,
            ], way.Distinct().Except([TutorialScenarioStates.Battle]));
            var quest = Quests(game).Single();
            Assert.Equal((QuestStatus.Finished, money + quest.summ + 2000), (quest.GetStatus(), game.Player.propMoney));
            Assert.False(game.Player.noTarget || game.Player.noTalk || game.Player.HasInfection(Illness.Kontuz));

            ulong end = WorldHash.Of(game.Galaxy);
            Assert.True(straight == 0 || straight == end, "A save has changed what happens.");
            straight = end;
        }
    }

    [Fact]
    public void Whoever_wants_no_help_keeps_the_quest_and_can_be_shot_at()
    {
        using var game = Begin();
        while (State != TutorialScenarioStates.StateLayRouteSecond)
            DoNext(game);
        var pirate = (Character)Quests(game).Single().obj!;
        Assert.True(pirate.noTarget);

        Tutorial.FinishTutorial();
        game.SaveAndLoad();
        pirate = (Character)Quests(game).Single().obj!;
        Assert.False(pirate.noTarget || pirate.noJump || pirate.noLand || game.Player.noTarget || game.Player.noTalk);
        Assert.Equal((false, false, null), (Tutorial.IsTutorialActive(), Tutorial.WasDeclined, Tutorial.Next));
    }

    [Fact]
    public void What_the_pirate_has_fired_spares_whoever_wants_no_help()
    {
        using var game = Begin();
        while (game.Player.CurrentStar.missileList.Count == 0)
            DoNext(game);
        Tutorial.FinishTutorial();
        Assert.DoesNotContain(game.Player.CurrentStar.missileList, missile => missile.target == game.Player);
    }

    [Fact]
    public void A_hunt_that_nobody_could_refuse_costs_no_friend()
    {
        using var game = Begin();
        while (State != TutorialScenarioStates.StateLayRouteSecond)
            DoNext(game);
        Tutorial.FinishTutorial();
        var quest = Quests(game).Single();
        var journal = ServiceLocator.Get<IPlayerMessageService>();
        int liking = quest.planet.RelationToActor(game.Player);

        game.Galaxy.turn = quest.endTurn + 1;
        ServiceLocator.Get<IQuestService>().CheckTurnEndQuest();
        Assert.True(quest.complete);
        Assert.Equal(liking, (int)quest.planet.RelationToActor(game.Player));
        Assert.False(journal.GetMessages().ContainsKey(PlayerMsgType.Quest));
        Assert.EndsWith("It thinks of you as before.", journal.GetMessages()[PlayerMsgType.News][^1].text);
    }

    [Fact]
    public void A_lost_fight_leads_back_to_the_pirate()
    {
        using var game = Begin();
        while (State != TutorialScenarioStates.StateAttack)
            DoNext(game);
        Assert.False(game.Player.noTarget);
        game.Player.Die(0, false, null);
        ThreadHelper.Tick();
        game.PlayDays(1);
        Assert.True(game.Player.IsLanded() && game.Player.HasInfection(Illness.Kontuz));
        while (State != TutorialScenarioStates.StateAttack)
            DoNext(game);
    }

    [Fact]
    public void Whoever_has_sold_his_only_weapon_is_led_to_another_one_first()
    {
        using var game = Begin();
        while (State != TutorialScenarioStates.StateResurrection || !game.Player.IsLanded())
            DoNext(game);
        while (game.Player.ship.GetEquipedWeapons() is [var weapon, ..])
            Assert.True(game.Orders.Do(game.Orders.Selling(weapon)));
        new PlayerTakeOffCommand().Run();
        for (int day = 0; day < 6; day++)
        {
            JournalRoutes.ToQuest(Quests(game).Single());
            game.PlayDays(1);
            Assert.Equal(TutorialScenarioStates.StateLayRouteSecond, State);
        }

        while (State != TutorialScenarioStates.StateAttack)
            DoNext(game);
        Assert.True(game.Orders.CouldAttack((Character)Quests(game).Single().obj!));
    }

    [Fact]
    public void Whoever_has_sold_the_radar_finds_the_pirate_all_the_same()
    {
        using var game = Begin();
        while (State != TutorialScenarioStates.StateLayRouteSecond)
            DoNext(game);
        Assert.True(game.Orders.UnequipItem(game.Player.ship.Radar!));
        for (int step = 0; step < MostSteps && State != TutorialScenarioStates.StateLayRouteReward; step++)
            DoNext(game);
        Assert.Equal(TutorialScenarioStates.StateLayRouteReward, State);
    }

    [Fact]
    public void Whoever_attacks_a_neighbour_can_be_shot_at_until_he_lets_go()
    {
        using var game = Begin();
        while (State != TutorialScenarioStates.StateLayRouteSecond)
            DoNext(game);
        var neighbour = game.Spawn(TShipType.Vexil);
        Assert.True(game.Player.noTarget);
        Assert.True(game.Orders.SetOrderAttackAuto(neighbour));
        game.PlayDays(1);
        Assert.False(game.Player.noTarget);
        game.Orders.ResetPlayerDecision();
        game.PlayDays(1);
        Assert.True(game.Player.noTarget);

        // Home has only an arrest left for him, and nobody leads him into that.
        Quests(game).Single().planet.SetRelationTypeToActor(game.Player, RelationType.War);
        game.PlayDays(1);
        Assert.False(Tutorial.IsTutorialActive());
    }

    [Fact]
    public void A_beginner_who_can_no_longer_fight_is_left_alone()
    {
        using var game = Begin();
        while (State != TutorialScenarioStates.StateAttack)
            DoNext(game);
        foreach (var weapon in game.Player.ship.GetEquipedWeapons().ToList())
            Assert.True(game.Orders.UnequipItem(weapon));
        game.PlayDays(1);
        Assert.Equal(TutorialScenarioStates.StateLayRouteSecond, State);

        var pirate = (Character)Quests(game).Single().obj!;
        game.Player.ship.position = pirate.Position + Vector2.UnitX;
        int hull = game.Player.HullHitPoints();
        game.PlayDays(3);
        Assert.InRange(game.Player.HullHitPoints(), hull, game.Player.hullSize);
    }

    /// <summary>"Your first hull is insured."</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_insurers_pay_once_wherever_the_captain_goes_from_there(bool isLed)
    {
        using var game = Begin();
        while (State != TutorialScenarioStates.StateLayRouteReward)
            DoNext(game);
        int money = game.Player.propMoney;
        if (!isLed)
            Tutorial.FinishTutorial();
        var station = game.Player.CurrentStar.spaceBases.First(station => station.IsLandingAllowed(game.Player));
        Assert.True(game.Orders.SetOrderLand(station));
        while (!game.Player.IsLanded())
            game.PlayDays(1);
        Assert.False(Tutorial.IsTutorialActive());
        Assert.Equal(money + 2000, game.Player.propMoney);
    }

    [Fact]
    public void In_another_system_nobody_leads()
    {
        using var game = Begin();
        while (State != TutorialScenarioStates.StateLayRouteSecond)
            DoNext(game);
        var star = game.Player.CurrentStar.starDist[1].star;
        Assert.NotEqual(LayRouteResult.NoJump, game.Orders.SetJumpToStar(star, verbose: false));
        while (game.Player.CurrentStar != star)
            game.PlayDays(1);
        Assert.False(Tutorial.IsTutorialActive());
        var quest = Quests(game).Single();
        Assert.Equal(QuestStatus.InProgress, quest.GetStatus());

        // Where he was left, he is a pirate like any other.
        var pirate = (Character)quest.obj!;
        Assert.NotEqual(star, pirate.CurrentStar);
        Assert.False(pirate.noTarget || pirate.noTalk || pirate.noJump || pirate.noLand);
    }

    private static TestGame Begin() => TestGame.New(captain: TestGame.Captain with { WantsTutorial = true });

    private static IReadOnlyList<QuestInfo> Quests(TestGame game) =>
        ServiceLocator.Get<IQuestService>().GetActorQuests(game.Player);

    private static void DoNext(TestGame game)
    {
        if (game.Player.port is { } port)
            PortDialog.Of(port)!.Init();
        switch (Tutorial.Next)
        {
            case (SpotName.Answer, _):
                var talk = ServiceLocator.Get<IDialogService>().GetDialog()!;
                while (talk.Answers is [var only])
                    talk.Choose(only);
                break;
            case (SpotName.QuestRoute, QuestInfo quest):
                JournalRoutes.ToQuest(quest);
                break;
            case (SpotName.AutoAttack, Character pirate):
                Assert.True(game.Orders.SetOrderAttackAuto(pirate));
                break;
            case (SpotName.Buy, Equipment ware):
                Assert.True(game.Orders.Do(game.Orders.BuyingAndFitting(ware)));
                break;
            case (SpotName.Land, IHasSpaceport shop):
                Assert.True(game.Orders.SetOrderLand(shop));
                break;
            case (SpotName.TakeOff, _):
                new PlayerTakeOffCommand().Run();
                game.PlayDays(1);
                break;
            default:
                game.PlayDays(1);
                break;
        }
    }
}
