/*
 * Plays a started game day by day to check how ships act together: raids of Klings on a star that
 * the player's ship calls him to defend, a lone robber, liberator groups, partners and a crowd.
 * Tests write the situation into the galaxy, let days pass with PlayUntil or PlayDays, then read
 * the outcome from HomeRaid, the open talk, the journal or the stars. The liberator tests first
 * form a group, because only the group tells which star is its enemy, and then thin out that star.
 * A load replaces the game's objects, so tests that save look things up afresh afterwards.
 */
using Vexils.World.Tests.Characters;
using Vexils.World.Tests.Talks;

namespace Vexils.World.Tests.Ai.Strategy;

/// <summary>Ships that act together: liberators, partners and crowds.</summary>
public sealed class CampaignTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so no case sees the days played by another.
    /// </summary>
    private readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Two rounds are played on one game, to show that the date is kept across a load and that a
    /// second raid follows the first.
    /// </summary>
    [Fact]
    public void Klings_come_to_the_star_and_on_the_day_that_the_ship_has_named_and_come_again()
    {
        var config = RurerConfig.Instance;
        var talks = new TalkWindow();
        int start = game.Galaxy.turn;
        game.Player.isGod = true;
        // The ship's voice is silent in port, so without the take-off IsWarned would stay false
        // until the days run out.
        GameController.Instance.player!.CheatTakeOff();

        // They come on a day between the two, and are announced so long before.
        for (int raid = 0; raid < 2; raid++)
        {
            game.PlayUntil(IsWarned, config.DaysBetweenHomeRaids);
            // Target and arrival are read while the raid is still ahead, because HomeRaid forgets
            // its target once the raid has come.
            Star target = HomeRaid.Target!;
            int arrival = HomeRaid.Arrival;
            // The window moves by one interval for each raid. If raids were 100 days apart and the
            // first was due from day 30 to day 40, the second would have to arrive from day 130 to
            // day 140 after the start.
            int earliest = start + raid * config.DaysBetweenHomeRaids + config.FirstRaidEarliestDay;
            Assert.InRange(arrival, earliest, earliest + config.FirstRaidLatestDay - config.FirstRaidEarliestDay);
            Assert.Contains(target.name, talks.Current.GetBigText());
            Assert.False(target.RurerInSystem());
            talks.Say("Riredaz_Raid_Later");

            // That is heard once, whatever becomes of the entry in the journal.
            var journal = ServiceLocator.Get<IPlayerMessageService>();
            // With the journal's news gone, a repeated warning could not be held back by an entry
            // that is still there.
            journal.GetMessages()[PlayerMsgType.News].ForEach(journal.DeleteMessage);
            game.SaveAndLoad();
            // IsWarned runs first on purpose: it also closes talks of other kinds. A second
            // warning of the same raid would keep the condition false until the days run out.
            game.PlayUntil(() => !IsWarned() && game.Galaxy.turn > arrival, config.DaysOfWarning + 1);
            // The star in target belongs to the galaxy before the load, so its successor is found
            // by name.
            var raiders = game.Galaxy.starList.Find(star => star.name == target.name)!.allActorsList.OfType<Rurer>();
            // Single fails on an empty sequence too, so this asks both that raiders have come and
            // that they share one series.
            Assert.Single(raiders.Select(kling => kling.series).Distinct());
        }

        // Leaves talks of other kinds until the raid's call is current or no talk is open. The
        // raid's call stays open, so that the test can read its text and answer it.
        bool IsWarned()
        {
            while (talks.IsSpaceChatActive && talks.Current.propTalkType != TalkType.RiredazRaid)
                talks.Leave();
            return talks.IsSpaceChatActive;
        }
    }

    /// <summary>
    /// Such a star is a target already in the hands of Klings, and it must not count as the raid
    /// that is due.
    /// </summary>
    [Fact]
    public void A_star_on_the_map_that_klings_hold_keeps_no_raid_away()
    {
        // Ownership alone is not enough here: Klings must also be present, or the last assertion
        // would have nothing to confirm.
        var held = game.Galaxy.starList.Find(star => star.status.owners == StarOwners.Klings && star.RurerInSystem())!;
        held.constellation.FVisible = true;

        game.PlayUntil(() => HomeRaid.Target is not null, RurerConfig.Instance.FirstRaidLatestDay);

        // Had the star been freed meanwhile, the raid would prove nothing, so the condition is
        // checked again at the end.
        Assert.True(held.RurerInSystem());
    }

    [Fact]
    public void A_steward_who_has_settled_on_the_map_in_peace_keeps_no_raid_away()
    {
        Rurer ravuvu = ServiceLocator.Get<IDominatorService>().ravuvu!;
        ravuvu.MoveToStar(game.Home().star);
        // The landing place is stored as a planet's id, and CalcCredo then lets the steward take
        // note of it.
        game.Galaxy.ravuvuLanding = game.Home().id;
        ravuvu.CalcCredo();

        game.PlayUntil(() => HomeRaid.Target is not null, RurerConfig.Instance.FirstRaidLatestDay);

        // He must still sit on the planet, or the raid might have been chosen only after he had
        // gone.
        Assert.Same(game.Home(), ravuvu.port);
    }

    /// <summary>
    /// With 0 no small Kling outlives the morning and no call may come; with 3 of each series there
    /// are enough left for a raid.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(3, true)]
    public void The_ship_calls_nobody_home_when_hardly_any_klings_are_left_to_come(int ofEachMake, bool isCalled)
    {
        var talks = new TalkWindow();
        HashSet<TalkType> calls = [];
        game.Player.isGod = true;
        game.Player.CheatTakeOff();
        for (int day = 0; day < RurerConfig.Instance.FirstRaidLatestDay; day++)
        {
            // Thinning is repeated before each day, so that ships added meanwhile fall under the
            // same limit. Only Klings of size 0 are counted and killed; larger ones stay, whatever
            // the case.
            game.Galaxy.allActors.OfType<Rurer>().Where(kling => kling.GetRurerSize() == 0)
                .GroupBy(kling => kling.series).SelectMany(make => make.Skip(ofEachMake)).ToList()
                .ForEach(kling => kling.DieIfTooManyShips());
            game.PlayDays(1);
            // Several talks may wait one behind another, so each is noted and left until none is
            // open.
            for (; talks.IsSpaceChatActive; talks.Leave())
                calls.Add(talks.Current.propTalkType);
        }

        Assert.Equal(isCalled, calls.Contains(TalkType.RiredazRaid));
    }

    /// <summary>
    /// Work due 5 days after the raid's arrival must be named in the call, while work due 50 days
    /// after it is far enough off to be left out.
    /// </summary>
    [Theory]
    [InlineData(5, true)]
    [InlineData(50, false)]
    public void The_ship_that_calls_to_war_remembers_work_that_will_be_due_meanwhile(int daysAfterwards, bool isNamed)
    {
        game.Player.isGod = true;
        game.Player.CheatTakeOff();
        game.PlayUntil(() => HomeRaid.Target is not null, RurerConfig.Instance.DaysBetweenHomeRaids);
        // The quest can be made only now, because its last day is reckoned from the arrival, which
        // is known once a target is chosen.
        ServiceLocator.Get<IQuestService>().QuestAccept(game.Player, new QuestInfo
        {
            type = QuestType.SendLetter, planet = game.Home(), obj = game.Home(),
            endTurn = HomeRaid.Arrival + daysAfterwards,
        }, 0);

        // The call is built directly, so its text can be read without waiting for the day on which
        // the ship would speak.
        var call = new CharacterDialog(new Call(null, TalkType.RiredazRaid));
        call.Init();

        Assert.Equal(isNamed, call.GetBigText().Contains("due by"));
        // A tag such as <Star> that was not replaced would show as an angle bracket followed by a
        // capital letter.
        Assert.DoesNotMatch("<[A-Z]", call.GetBigText());
    }

    [Fact]
    public void A_raid_that_nobody_could_tell_of_is_in_the_journal_in_time_and_no_old_date_is_ever_told()
    {
        // In port the ship's voice doesn't call. Another fleet sets off on the same day.
        game.PlayUntil(() => HomeRaid.Target is not null, RurerConfig.Instance.FirstRaidLatestDay);
        Star target = HomeRaid.Target!;
        // There must be a route, so that silence cannot be put down to a star out of reach.
        Assert.NotEmpty(game.Player.ship.FindStarRoute(game.Player.CurrentStar, target, verbose: false));
        game.Galaxy.starList.FindAll(star => star != target).ForEach(star => star.SetAttackTarget(true));
        Assert.DoesNotContain(News(), IsOfTarget);

        int arrival = HomeRaid.Arrival;
        // Play stops on the day of arrival itself: at turn 30 with arrival on 40, ten days pass.
        // The target is still set then, and the one news item about it must give the right date.
        game.PlayDays(arrival - game.Galaxy.turn);
        Assert.Same(target, HomeRaid.Target);
        Assert.Contains(GameCalendar.GameDateTxt(arrival), Assert.Single(News(), IsOfTarget).text);

        // One day more and the raid is carried out: Klings are in the star and HomeRaid has let go
        // of its target.
        game.PlayDays(1);
        Assert.True(target.RurerInSystem());
        Assert.Null(HomeRaid.Target);

        // There may be news of trade from there as well.
        bool IsOfTarget(NewsMessage message) => message.sourceObject == target
            && message.text.StartsWith("GalaxyNews_Raid".Translate().Split('<')[0]);

        // A journal without any news has no such key, so an empty list stands in and the first
        // check can pass.
        static IEnumerable<NewsMessage> News() => ServiceLocator.Get<IPlayerMessageService>()
            .GetMessages().GetValueOrDefault(PlayerMsgType.News, []).OfType<NewsMessage>();
    }

    /// <summary>
    /// The jammer is loaded in both cases. In the second it is broken again before the day comes,
    /// and the Klings must arrive after all.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_jammer_that_runs_on_the_day_turns_the_announced_klings_back(bool isShotInTime)
    {
        game.PlayUntil(() => HomeRaid.Target is not null, RurerConfig.Instance.FirstRaidLatestDay);
        (Star target, int arrival) = (HomeRaid.Target!, HomeRaid.Arrival);
        // The raid is told by hand under HomeRaid's own news key, so that there is an announcement
        // to call off.
        ToldNews.Tell(HomeRaid.News, "They come", target);
        TechLevelStation jammer = target.techLevelStation!;
        jammer.Complete();
        jammer.RepairJammer();
        jammer.LoadJammerProgram(ProgramType.Shock);
        // A running jammer hides the target at once, days before the arrival, and not only when
        // the raid is due.
        Assert.Null(HomeRaid.Target);
        if (isShotInTime)
            jammer.BrakeJammer();

        // The extra day takes play past the arrival, when the raid either lands or is called off.
        game.PlayDays(arrival - game.Galaxy.turn + 1);

        Assert.Equal(isShotInTime, target.RurerInSystem());
        string calledOff = "GalaxyNews_RaidJammed".Localize("<Star>", target.name);
        // The whole text is compared, star name included, so news of another star cannot satisfy
        // the check.
        Assert.Equal(!isShotInTime, ServiceLocator.Get<IPlayerMessageService>()
            .GetMessages()[PlayerMsgType.News].Exists(message => message.text == calledOff));
    }

    [Fact]
    public void A_beginner_whom_nobody_calls_is_sought_out_by_one_robber_even_across_a_load()
    {
        var config = GameTimeConfig.Instance;
        GameController.Instance.player!.CheatTakeOff();
        (game.Player.moral, game.Player.isGod) = (StatusType.Pirate, true);
        // One day short of the earliest call nobody may have laid claim to the player yet.
        game.PlayDays(config.FirstCallEarliestDay - 1);
        Assert.True(game.Player.MayInteract());

        // MayInteract turns false while the robber is still on his way. Saving at just that moment
        // shows that his errand survives, since lastCallDay has to be set within 20 days after the
        // load.
        game.PlayUntil(() => !game.Player.MayInteract(), config.FirstCallLatestDay);
        game.SaveAndLoad();
        game.PlayUntil(() => game.Player.lastCallDay > 0, 20);

        // The robber is known by his order, which points at the player. After his death and the
        // quiet days the player must be free again, so no second robber has followed.
        game.Player.CurrentStar.allActorsList.Find(actor => actor.GetOrderObject() == game.Player)!.Die(0, false, null);
        game.SaveAndLoad();
        game.PlayDays(config.QuietDaysAfterCall + 1);
        Assert.True(game.Player.MayInteract());
    }

    [Fact]
    public void Liberators_wait_together_at_the_rim_and_jump_on_the_appointed_day()
    {
        // The index of the waiting order in the group's orderList, and thus also the orderNum
        // given to its members.
        const int Muster = 2;
        LiberatorGroupAI group = FormGroup();
        LeaveOneOccupier(group.enemyStar!);
        // A copy, since ships that die or leave would drop out of the group's own list.
        List<Character> members = [.. group.actors];
        // The jump point is scaled by elf2scene to be comparable with ship positions.
        Vector2 rim = group.normalStar!.CalcJumpPoint(group.enemyStar!) * GameConst.elf2scene;

        group.orderList[Muster].endTime = game.Galaxy.turn + 10;
        foreach (var member in members)
        {
            member.TakeOff(-1);
            // Starting halfway to the rim, the ships still have to fly there before they can wait.
            member.JumpToStar(0, group.normalStar, default, rim / 2, false, false);
            member.orderNum = Muster;
            member.SetOrderNone();
        }

        // The order ends in ten days, so after nine nobody may have jumped.
        game.PlayDays(9);

        Assert.DoesNotContain(members, member => member.CurrentStar == group.enemyStar);
        // A majority is enough, as single ships may be held up or lost on the way.
        Assert.True(members.Count(member =>
            member.CurrentStar == group.normalStar && Vector2.Distance(member.Position, rim) < 8) > members.Count / 2);
        game.PlayUntil(() => members.Count(member => member.CurrentStar == group.enemyStar) > members.Count / 2, 10);
    }

    [Fact]
    public void Liberators_wait_for_the_late_ones_and_go_in_on_one_day_before_the_players_eyes()
    {
        const int Muster = 2;
        LiberatorGroupAI group = FormGroup();
        LeaveOneOccupier(group.enemyStar!);
        List<Character> members = [.. group.actors];
        Vector2 rim = group.normalStar!.CalcJumpPoint(group.enemyStar!) * GameConst.elf2scene;

        game.Player.isGod = true;
        GameController.Instance.player!.CheatTakeOff();
        // The player is put into the gathering star, so these days are played in the star he is
        // in.
        game.Player.JumpToStar(0, group.normalStar, default, rim, false, false);
        group.orderList[Muster].endTime = game.Galaxy.turn + 2;
        foreach ((int index, Character member) in members.Index())
        {
            member.TakeOff(-1);
            // Even numbers start at the jump point and odd ones on the opposite side of the star,
            // so about half of them are late for an order that ends in two days.
            member.JumpToStar(0, group.normalStar, default, index % 2 == 0 ? rim : -rim, false, false);
            member.orderNum = Muster;
            member.SetOrderNone();
        }

        game.PlayUntil(() => members.Exists(member => member.CurrentStar == group.enemyStar), 20);

        // Play stopped on the first day that anyone had arrived. Of ten members at least seven
        // must be there, more than the five who started at the rim, so the punctual ones cannot
        // have gone ahead alone.
        Assert.True(members.Count(member => member.CurrentStar == group.enemyStar) > members.Count * 2 / 3);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Liberators_who_are_too_few_by_now_are_joined_by_others_or_go_home(bool areOthersInPort)
    {
        LiberatorGroupAI group = FormGroup();
        var service = ServiceLocator.Get<ILiberatorService>();
        int lastCall = group.day + 75;
        group.orderList[2].endTime = lastCall;
        // One member is left, far below the five that the test asks for later. The list is copied
        // because leaving the group changes it.
        group.actors.Skip(1).ToList().ForEach(member => member.DeleteFromGroup());
        // Either the enemy is made weak enough for a refilled group, or all planets lose their
        // warriors and nobody is there to join.
        if (areOthersInPort)
            LeaveOneOccupier(group.enemyStar!);
        else
            game.Galaxy.planetList.ForEach(planet => planet.warriors.Clear());

        // The service is given the day directly, so no days are played in which ships could move
        // or die.
        service.Turn(lastCall);

        Assert.Equal(areOthersInPort, service.GetLiberationGroupList().Contains(group));
        Assert.Equal(areOthersInPort, group.actors.Count >= 5);
    }

    [Fact]
    public void The_partner_of_a_dead_master_is_free()
    {
        (Character master, Character partner) = (game.Spawn(TShipType.Vexil), game.Spawn(TShipType.Vexil));
        // The contract runs for 100 days, so when it is over after two, only the master's death
        // can have ended it.
        ServiceLocator.Get<IGlobalBrainService>().SetPartner(master, partner, 100);

        master.Die(0, false, null);
        game.PlayDays(2);

        Assert.Null(partner.masterPartner);
    }

    [Fact]
    public void In_a_crowd_of_more_than_fifty_the_last_ships_reload_too()
    {
        // The last of 51 ships, just beyond the fifty of the title.
        Character last = Enumerable.Range(0, 51).Select(_ => game.Spawn(TShipType.Warrior)).ToList()[^1];
        Weapon weapon = last.ship.GetEquipedWeapons()[0];
        game.PlayDays(1);
        // Set after the day has been played, so that only the call below can clear it.
        weapon.isShootToday = true;

        ServiceLocator.Get<IGlobalBrainService>().FinalizePlayerDecision(last.CurrentStar, game.Galaxy.turn, true);

        Assert.False(weapon.isShootToday);
    }

    /// <summary>So that nobody has to be called in from far away, for whom the others would wait.</summary>
    private static void LeaveOneOccupier(Star star) => star.allActorsList
        .Where(ship => ship.owner is OwnerType.Rurer or OwnerType.PirateClan && !ship.IsSpaceBase())
        .Skip(1).ToList().ForEach(ship => ship.Die(0, false, null));

    /// <summary>
    /// Creating a group can fail and give null, so up to 100 attempts are made. The sequence is
    /// lazy and stops at the first success, leaving no surplus groups; if all attempts fail, First
    /// throws.
    /// </summary>
    private LiberatorGroupAI FormGroup() => Enumerable.Range(0, 100)
        .Select(_ => ServiceLocator.Get<ILiberatorService>().CreateLiberatorGroup(game.Galaxy))
        .First(formed => formed is not null)!;
}
