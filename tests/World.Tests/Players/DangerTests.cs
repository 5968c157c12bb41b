using Vexils.World.Tests.Characters;

namespace Vexils.World.Tests.Players;

public sealed class DangerTests : IDisposable, INotices
{
    private readonly TestGame game = TestGame.InSpace();
    private readonly List<string> toasts = [];

    public DangerTests()
    {
        Front.Notices = this;
        Player.ship.FuelTank!.fuel = Player.ship.FuelTank.capacity = 1000;
    }

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    void INotices.ShowPopupMessage(MessagePopup kind, string text, bool centered) => toasts.Add(text);

    [Fact]
    public void A_star_is_deadly_for_whoever_would_not_last_a_day_there_and_has_no_peace_with_its_holder()
    {
        var star = FarStar();
        Assert.False(Player.IsDeadly(star));
        star.StarCaptured(StarOwners.Pirates, visible: false);
        Assert.True(Player.IsDeadly(star));

        // Nobody tells how many are there just now.
        star.allActorsList.Clear();
        Assert.True(Player.IsDeadly(star));

        var robber = game.Spawn(TShipType.Pirate);
        robber.owner = OwnerType.PirateClan;
        star.allActorsList.Add(robber);
        ((PirateAI)robber.brain!).TakePayment(Player);
        Assert.False(Player.IsDeadly(star));

        star.allActorsList.Clear();
        Player.owner = OwnerType.PirateClan;
        Assert.False(Player.IsDeadly(star));

        Player.owner = OwnerType.People;
        Player.ship.propHull.hitPoints = 100_000;
        Assert.False(Player.IsDeadly(star));
    }

    [Fact]
    public void The_warning_names_a_hull_that_would_do()
    {
        var star = game.Galaxy.starList.First(star => star.status.owners == StarOwners.Klings);
        int hull = int.Parse(string.Concat(Player.WhyDeadly(star).Where(char.IsDigit)));
        Player.ship.propHull.hitPoints = hull - 20;
        Assert.True(Player.IsDeadly(star));
        Player.ship.propHull.hitPoints = hull;
        Assert.False(Player.IsDeadly(star));
    }

    [Fact]
    public void The_war_base_that_is_named_as_the_way_in_sends_its_squad_there_and_nowhere_else()
    {
        game.Galaxy.constellationList.ForEach(static sector => sector.FVisible = true);
        (Player.propMoney, Player.owner) = (100_000, OwnerType.People);
        var liberators = ServiceLocator.Get<ILiberatorService>();
        var bases = game.Galaxy.starList.SelectMany(other => other.spaceBases)
            .Where(station => station.shipType == TShipType.WarBase).ToList();
        var star = liberators.NextTarget(bases[0].CurrentStar)!;
        star.StarCaptured(StarOwners.Klings, visible: false);
        star.allActorsList.Clear();
        string way = Player.WayIntoDeadly(star);
        Assert.StartsWith("War base", way);
        var warBase = bases.Single(station => way.Contains($" {station.Name} "));
        Player.owner = OwnerType.PirateClan;
        Assert.StartsWith("Pirate bases", Player.WayIntoDeadly(star));

        Assert.Equal(star, liberators.HireSquad(warBase.CurrentStar)!.enemyStar);
    }

    [Fact]
    public void Routes_lead_round_a_deadly_star_and_through_it_only_if_there_is_no_other_way()
    {
        var (goal, between) = FarStarAndStop();
        int reach = Player.ship.Engine!.parsec;
        between.StarCaptured(StarOwners.Pirates, visible: false);
        Player.ship.Engine.parsec = 1000;
        Assert.DoesNotContain(between, Journey.To(Player, goal).Stops);
        Assert.Equal(JourneyRisk.None, Journey.To(Player, goal).Risk);

        Player.ship.Engine.parsec = reach;
        foreach (var star in game.Galaxy.starList.Where(star => star.VisibleOnMap
            && star != Player.CurrentStar && star != goal && star.GetOwner() == StarOwners.Normals))
        {
            star.StarCaptured(StarOwners.Pirates, visible: false);
        }

        var way = Journey.To(Player, goal);
        Assert.Equal([between, goal], way.Stops);
        Assert.Equal((JourneyRisk.Clan, between), (way.Risk, way.Threat));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_flight_waits_once_before_the_jump_into_a_deadly_star_unless_the_player_was_asked(bool wasAsked)
    {
        var star = game.Galaxy.starList.First(star => star.GetOwner() == StarOwners.Pirates);
        var near = star.NearestStar(other => other.GetOwner() == StarOwners.Normals)!;
        star.constellation.FVisible = near.constellation.FVisible = true;
        Player.JumpToStar(IMovieService.STEP_NOW, near, default, new(9, 9), wasVisible: false, chargeFuel: false);
        game.Orders.ArriveAfterJump();
        Player.ship.Engine!.parsec = 1000;
        if (wasAsked)
            game.Orders.Dare(star);
        Assert.NotEqual(LayRouteResult.NoJump, game.Orders.SetJumpToStar(star, verbose: true));
        Assert.Equal(wasAsked ? 0 : 1, toasts.Count(text => text.StartsWith($"Ahead: {star.name}.")));

        int presses = 0;
        for (; Player.CurrentStar != star && presses < 40; presses++)
            game.Orders.StartMovie(starts => game.PlayDays(starts ? 1 : 0));

        Assert.Same(star, Player.CurrentStar);
        Assert.Equal(wasAsked ? 0 : 1, toasts.Count(text => text.EndsWith("The next day begins with the jump.")));
    }

    [Fact]
    public void The_tank_is_filled_where_a_port_lets_the_player_land()
    {
        var (goal, between) = FarStarAndStop();
        int first = Star.Distance(Player.CurrentStar, between), second = Star.Distance(between, goal);
        Player.ship.FuelTank!.capacity = first + second;
        Player.ship.FuelTank.fuel = first;
        Assert.Equal([between], Journey.Along(Player, [between, goal]).Refuels);

        between.StarCaptured(StarOwners.Pirates, visible: false);
        Assert.Equal([Player.CurrentStar], Journey.Along(Player, [between, goal]).Refuels);

        Player.ship.FuelTank.capacity--;
        Assert.Equal([between], Journey.Along(Player, [between, goal]).Refuels);
        Assert.False(Journey.CanRefuel(Player, between));
    }

    [Fact]
    public void Councils_send_the_player_into_death_only_for_want_of_other_work_and_say_so()
    {
        Player.SetPort(game.Home());
        var (charted, quests) = (game.Galaxy.starList.FindAll(star => star.VisibleOnMap && star != Player.CurrentStar),
            ServiceLocator.Get<IQuestService>());
        charted.Take(charted.Count / 2).ToList().ForEach(Occupy);
        int offers = 0;
        for (int day = 0; day < 40; day++, game.Galaxy.turn++)
        {
            if (!quests.CreateNewQuest(game.Home(), Player, out var offer, out _))
                continue;
            offers++;
            Assert.DoesNotContain(offer.Whereabouts!, Player.DeadlyStars());
        }

        Assert.InRange(offers, 10, 40);

        charted.Skip(charted.Count / 2).ToList().ForEach(Occupy);
        QuestInfo? hunt = null;
        for (int day = 0; day < 40 && hunt?.type != QuestType.KillShip; day++, game.Galaxy.turn++)
            quests.CreateNewQuest(game.Home(), Player, out hunt, out _);
        var talk = PortDialog.Of(game.Home())!;
        talk.Init();
        talk.Choose(talk.Answers.Find("FormGov_I_QueryQuest")!);
        string first = Journey.To(Player, hunt!.Whereabouts!).Threat!.name;
        Assert.Equal($"danger: {first}", talk.Answers.Find("FormGov_I_QuestAccept")!.Note);

        static void Occupy(Star star) => star.status.owners = StarOwners.Pirates;
    }

    private Star FarStar() => FarStarAndStop().Goal;

    private (Star Goal, Star Stop) FarStarAndStop()
    {
        var goal = game.Galaxy.starList.First(star =>
            star.VisibleOnMap && Journey.To(Player, star).Stops.Count == 2);
        return (goal, Journey.To(Player, goal).Stops[0]);
    }
}
