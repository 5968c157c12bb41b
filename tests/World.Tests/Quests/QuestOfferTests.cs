using Vexils.World.Talks.Ports;
using Vexils.World.Tests.Characters;

namespace Vexils.World.Tests.Quests;

/// <summary>A captain who is everybody's friend asks for work on every planet, and takes none.</summary>
public sealed class QuestOfferTests : IDisposable
{
    private const int MostRounds = 40;

    private readonly TestGame game = TestGame.Start();

    private static IQuestService Quests => ServiceLocator.Get<IQuestService>();

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_quest_is_heard_sooner_or_later_and_hardly_any_soon_again()
    {
        const int Recent = 6;
        MixGalaxy();
        var config = QuestConfig.Instance;
        HashSet<(QuestType Type, int Row)> unheard =
        [
            .. Texts(QuestType.SendLetter, config.sendLetterDataList),
            .. Texts(QuestType.KillShip, config.killShipDataList),
            .. Texts(QuestType.DefSystem, config.defSystemDataList),
            .. Texts(QuestType.DefShip, config.defShipDataList),
        ];
        List<(QuestType Type, int Row)> heard = [];
        var hosts = Hosts();
        for (int visit = 0; unheard.Count > 0 && visit < MostRounds * hosts.Count; visit++)
        {
            game.Galaxy.turn++;
            var planet = hosts[visit % hosts.Count];
            Visit(planet);

            // In each round another trade asks on the same planet.
            int trade = (visit + visit / hosts.Count) % StatusConfig.AllStatuses.Length;
            Player.status = Standing(StatusConfig.AllStatuses[trade]);
            if (!Quests.CreateNewQuest(planet, Player, out var offer, out _))
                continue;

            heard.Add((offer.type, offer.questNumber));
            unheard.Remove(heard[^1]);
            if (offer is { type: QuestType.KillShip, obj: Character prey })
            {
                Assert.True(Player.ChanceToWin(prey) >= 1);
                Assert.True(prey.shipType == TShipType.Pirate || prey.ship.dSpeed() < Player.ship.dSpeed());
            }
        }

        Assert.Empty(unheard);
        int repeats = heard.Index().Count(offer => heard.Take(offer.Index).TakeLast(Recent).Contains(offer.Item));
        Assert.InRange(repeats, 0, heard.Count / 10);

        static IEnumerable<(QuestType, int)> Texts<T>(QuestType type, T[] rows) =>
            Enumerable.Range(0, rows.Length).Select(row => (type, row));
    }

    [Theory]
    [InlineData(StatusType.Trader, QuestType.SendLetter)]
    [InlineData(StatusType.Warrior, QuestType.KillShip)]
    public void The_first_work_suits_the_trade_and_after_two_of_a_kind_comes_another(StatusType trade, QuestType first)
    {
        MixGalaxy();
        List<QuestType> kinds = [];
        foreach (var planet in Hosts().Where(planet => planet.inNormalOwner).Take(30))
        {
            Visit(planet);
            Player.status = Standing(trade);
            if (Quests.CreateNewQuest(planet, Player, out var offer, out _))
                kinds.Add(offer.type);
        }

        Assert.Equal(first, kinds[0]);
        Assert.DoesNotContain(
            kinds.Zip(kinds.Skip(1), kinds.Skip(2)), row => row.First == row.Second && row.Second == row.Third);
    }

    [Fact]
    public void Nobody_is_paid_for_shooting_a_partner()
    {
        MixGalaxy();
        QuestInfo? hunt = null;
        Planet host = Hosts().First(planet =>
        {
            Visit(planet);
            return (hunt = HuntFrom(planet)) is not null;
        });
        var prey = (Character)hunt!.obj!;

        ServiceLocator.Get<IGlobalBrainService>().SetPartner(Player, prey, 30);

        Assert.NotSame(prey, HuntFrom(host)?.obj);

        QuestInfo? HuntFrom(Planet planet) =>
            new QuestGenerator(planet, Player, heard: []).TryGetQuest(QuestType.KillShip);
    }

    [Fact]
    public void A_star_is_not_guarded_from_a_steward_who_lives_there_but_again_once_he_has_made_peace()
    {
        MixGalaxy();
        Planet planet = Hosts().First(IsGuarded);

        ServiceLocator.Get<IDominatorService>().ravuvu!.MoveToStar(planet.star);
        Assert.False(IsGuarded(planet));

        game.Galaxy.ravuvuLanding = planet.id;
        Assert.True(IsGuarded(planet));
    }

    [Theory]
    [InlineData(4, "FormGov_I_QuestAccept", 4)]
    [InlineData(4, "FormGov_I_QuestEasy", 3)]
    [InlineData(3, "FormGov_I_QuestEasy", 3)]
    public void Whoever_flies_straight_to_a_ship_and_guards_it_is_paid_what_was_offered(
        int journeysOffered, string terms, int journeysTaken)
    {
        MixGalaxy();
        Player.SetGodMode(true);
        QuestInfo? watch = null;
        Planet host = Hosts().First(planet =>
        {
            Visit(planet);
            watch = new QuestGenerator(planet, Player, heard: []).TryGetQuest(QuestType.DefShip);
            return watch is not null && watch.Whereabouts != Player.CurrentStar;
        });
        watch!.Ward!.isGod = true;
        int today = game.Galaxy.turn, journey = Journey.DaysTo(Player, watch), sum = watch.summ;
        watch.endTurn = today + journeysOffered * journey;
        (host.currentQuest, host.isQuestGivenAtThisDay) = (watch, true);
        var talk = PortDialog.Of(host)!;
        talk.Init();
        foreach (string key in (string[])["FormGov_I_QueryQuest", terms, "FormGov_I_QuestAccept"])
        {
            if (talk.Answers.Find(key) is { } answer)
                talk.Choose(answer);
        }

        Assert.Contains(watch, Quests.GetActorQuests(Player));
        Assert.Equal(today + journeysTaken * journey, watch.endTurn);
        Assert.Equal(journeysTaken < journeysOffered, watch.summ < sum);
        sum = watch.summ;
        while (!watch.successful && !watch.complete)
        {
            if (Player.inWarp)
                game.Orders.ArriveAfterJump();
            if (Player.OrderType == GlobalTaskType.None && Player.CurrentStar != watch.Whereabouts)
                JournalRoutes.ToQuest(watch);
            game.Orders.TakeOff();
            game.PlayDays(1);
        }

        Assert.Equal((true, sum), (watch.successful, watch.summ));
    }

    /// <summary>Whether it asks for that on any of many days.</summary>
    private bool IsGuarded(Planet planet)
    {
        Visit(planet);
        return Enumerable.Range(0, MostRounds).Any(day =>
        {
            game.Galaxy.turn++;
            return Quests.CreateNewQuest(planet, Player, out var offer, out _) && offer.type == QuestType.DefSystem;
        });
    }

    private static int[] Standing(StatusType trade) =>
        [.. StatusConfig.AllStatuses.Select(status => status == trade ? 100 : 0)];

    private List<Planet> Hosts() => game.Galaxy.planetList.FindAll(planet =>
        planet.owner is not (OwnerType.None or OwnerType.Rurer) && !planet.star.status.battle);

    /// <summary>
    /// After some years vexils have made enemies, and pirates fly far from home. Besides, every race has every other
    /// for a neighbour, and half of all who may want a guard are at home, each beside two pirates.
    /// </summary>
    private void MixGalaxy()
    {
        game.Galaxy.constellationList.ForEach(constellation => constellation.FVisible = true);
        Player.ship.GetEquipedWeapons().ForEach(weapon => weapon.minDamage = weapon.maxDamage = 100);
        Player.RecalculateFullState();

        // Nobody is left to guard anything before he has done a quest or two.
        for (int done = 0; done < 2; done++)
        {
            var quest = new QuestInfo { type = QuestType.Prison, planet = game.Home(), complete = true };
            Quests.QuestAccept(Player, quest, 0);
        }

        var hosts = Hosts();
        foreach (var (i, host) in hosts.Index())
            host.race = (RaceType)(i % Enum.GetValues<RaceType>().Length);
        hosts.ForEach(host => game.Galaxy.allVexils.ForEach(
            vexil => host.SetRelationTypeToActor(vexil, RelationType.Bad)));
        foreach ((int i, Character pirate) in game.Galaxy.allActors.Where(actor => actor.IsPirate()).Index())
        {
            pirate.ship.homePlanet = hosts[i % hosts.Count];
            Move(pirate, hosts[i / 2 % hosts.Count]);
        }

        var wards = game.Galaxy.allActors.Where(actor => actor.characterType is HullType.Vexil or HullType.Diplomat);
        foreach (var ward in wards.Where((ward, i) => i % 2 == 0 && ward.ship.homePlanet is not null).ToList())
            Move(ward, ward.ship.homePlanet!);
    }

    private void Move(Character ship, Planet planet)
    {
        if (ship == Player || ship.IsLanded())
            return;

        ship.CurrentStar.RemoveCharacter(ship);
        planet.star.AddCharacter(ship);
    }

    private void Visit(Planet planet)
    {
        bool isOfClan = planet.owner == OwnerType.PirateClan;
        Player.owner = isOfClan ? OwnerType.PirateClan : OwnerType.People;
        Player.CurrentStar.RemoveCharacter(Player);
        planet.star.AddCharacter(Player);
        Player.CheatLand(planet);
        Player.CalcCredo();
        Planet judge = isOfClan ? ServiceLocator.Get<IPirateGlobalBrain>().mainPlanet! : planet;
        judge.SetRelationTypeToActor(Player, RelationType.Best);
        planet.RecalculateRelation(Player);
    }
}
