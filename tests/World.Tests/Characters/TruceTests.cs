namespace Vexils.World.Tests.Characters;

public sealed class TruceTests : IDisposable, INotices
{
    private readonly TestGame game = TestGame.InSpace();
    private readonly RecordedFilm film = new();
    private readonly List<string> notices = [];

    public TruceTests()
    {
        game.ClearSky();
        Player.ship.position = Stage.OpenSpace;
        Front.Movie = film;
        Front.Notices = this;
    }

    public enum Peace { Bought, Sold, RobberPaid, RobberyPaid, Told }

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    void INotices.ShowPopupMessage(MessagePopup kind, string text, bool centered) => notices.Add(text);

    [Theory]
    [InlineData(TShipType.Vexil, Peace.Bought)]
    [InlineData(TShipType.Vexil, Peace.Sold)]
    [InlineData(TShipType.Vexil, Peace.Told)]
    [InlineData(TShipType.Pirate, Peace.Bought)]
    [InlineData(TShipType.Pirate, Peace.RobberPaid)]
    [InlineData(TShipType.Warrior, Peace.Bought)]
    [InlineData(TShipType.Transport, Peace.RobberyPaid)]
    public void Once_there_is_peace_nobody_fires_on_either_side(TShipType kind, Peace way)
    {
        List<Character> foes = [Launch(kind)];
        if (kind == TShipType.Warrior)
        {
            // Their home sends them out again every morning.
            foes.Add(Launch(kind));
            game.Home().SetRelationToVexil(Player, 0);
        }

        List<Character> company = [LaunchDrone(), Hire(), Player];
        company.ForEach(actor => Harden(actor, hull: 2000));
        foreach (var foe in foes)
        {
            company.ForEach(actor => actor.Hit(foe, 1));
            company.ForEach(actor => foe.Hit(actor, 1));
        }

        Assert.True(game.Orders.SetOrderAttackAuto(foes[0]));
        game.PlayDays(2);
        Assert.NotEmpty(ShotsBetween(foes));

        film.Events.Clear();
        MakePeace(foes[0], way);
        game.PlayDays(1);
        company.FindAll(actor => actor != Player).ForEach(mate => mate.Die(0, false, null));
        game.PlayDays(12);
        Assert.Empty(ShotsBetween(foes));
    }

    [Fact]
    public void Whoever_is_shot_at_after_a_truce_has_none_but_pays_no_second_time()
    {
        var prey = Launch(TShipType.Transport);
        MakePeace(prey, Peace.Bought);
        Assert.True(Player.HasTruceWith(prey));

        Player.ArmWithLaser(damage: 1);
        Assert.True(game.Orders.SetOrderAttackAuto(prey));
        game.PlayDays(2);
        Assert.NotEmpty(ShotsBetween([prey]));
        Assert.False(Player.HasTruceWith(prey));
        Assert.DoesNotContain(prey.Name, prey.Greeting(Player));

        string answer = "";
        Assert.False(Negotiation.TalkMoney(prey, Player, ref answer, 1));
        Assert.NotEqual("Talk_Money_WeAlreadyHavePact".Translate(), answer);
    }

    [Theory]
    [InlineData(false, -2)]
    [InlineData(true, 0)]
    public void Whoever_shoots_first_breaks_the_truce_and_the_player_is_warned_that_it_is_robbery(
        bool isShotAtFirst, int opinion)
    {
        var prey = Launch(TShipType.Transport);
        MakePeace(prey, Peace.Sold);
        if (isShotAtFirst)
            prey.Hit(Player, 1);
        notices.Clear();
        int before = prey.ship.homePlanet!.RelationToActor(Player);

        Player.ArmWithLaser(damage: 1);
        Assert.True(game.Orders.SetOrderAttackAuto(prey));
        Assert.Equal(isShotAtFirst ? [] : [$"You have a truce with {prey.Name}. A shot counts as robbery."], notices);
        game.PlayDays(3);

        Assert.NotEmpty(ShotsBetween([prey]));
        Assert.Equal(opinion, prey.ship.homePlanet.RelationToActor(Player) - before);
    }

    [Fact]
    public void Nobody_of_the_clan_keeps_its_peace_with_a_payer_who_shoots_at_another()
    {
        var (prey, comrade) = (Launch(TShipType.Pirate), Launch(TShipType.Pirate));
        prey.SetOwner(OwnerType.PirateClan);
        comrade.SetOwner(OwnerType.PirateClan);
        MakePeace(prey, Peace.Bought);
        Assert.True(Player.HasTruceWith(comrade));

        Player.ArmWithLaser(damage: 1);
        Assert.True(game.Orders.SetOrderAttackAuto(prey));
        game.PlayDays(2);

        Assert.False(Player.HasTruceWith(comrade));
    }

    [Fact]
    public void A_truce_ends_on_both_sides()
    {
        var foe = Launch(TShipType.Vexil);
        MakePeace(foe, Peace.Sold);
        game.PlayDays(9);
        Assert.True(Player.IsAlly(foe) && foe.IsAlly(Player));

        game.PlayDays(3);
        Assert.False(Player.IsAlly(foe) || foe.IsAlly(Player));
    }

    [Theory]
    [InlineData(OwnerType.People, true)]
    [InlineData(OwnerType.PirateClan, false)]
    public void The_clan_s_fighters_spare_the_company_of_its_captains(OwnerType flag, bool isShotAt)
    {
        Character fighter = Launch(TShipType.Pirate);
        fighter.SetOwner(OwnerType.PirateClan);
        Hire();
        LaunchDrone();
        Player.SetOwner(flag);
        Player.CurrentStar.status.battle = true;

        Assert.Equal(isShotAt, fighter.brain!.FindAttackTarget()?.Leader == Player);
    }

    private void MakePeace(Character foe, Peace way)
    {
        switch (way)
        {
            case Peace.Bought:
                Negotiation.TruceOk(foe, Player, 100);
                break;
            case Peace.Sold:
                Player.GetTruceResponse(true, foe, 100);
                break;
            case Peace.RobberPaid:
                Player.GetMoneyRobberyResponse(true, foe, 100);
                break;
            case Peace.RobberyPaid:
                foe.GetMoneyRobberyResponse(true, Player, 100);
                break;
            default:
                Player.TruceWithActor(foe);
                break;
        }
    }

    private List<string> ShotsBetween(List<Character> foes) => [.. film.Events.Select(ShotOf)
        .Where(shot => shot is ({ } shooter, { } target) && foes.Contains(shooter) != foes.Contains(target))
        .Select(shot => $"{shot.Shooter} at {shot.Target}")];

    private static (Character? Shooter, Character? Target) ShotOf(MovieEvent happening) => happening switch
    {
        ShootEvent shot => (shot.attacker, shot.target as Character),
        MissileShotEvent { missile: var missile } => (missile.owner as Character, missile.target as Character),
        _ => default,
    };

    private Character Hire()
    {
        var partner = Launch(TShipType.Vexil);
        ServiceLocator.Get<IGlobalBrainService>().SetPartner(Player, partner, 60);
        return partner;
    }

    private Zavudidozozi LaunchDrone()
    {
        var drone = new Zavudidozozi();
        drone.Init(OwnerType.People, Player.CurrentStar, small: false);
        drone.InitInSpace(Player);
        return drone;
    }

    private Character Launch(TShipType kind)
    {
        var actor = game.Spawn(kind, PirateType.Flanker);
        actor.ship.position = Player.Position + Vector2.One;
        actor.ArmWithLaser(damage: 60);
        Harden(actor, hull: 5000);
        return actor;
    }

    private static void Harden(Character actor, int hull)
    {
        actor.ship.propHull.ChangeSize(hull);
        actor.ship.propHull.hitPoints = hull;
        actor.RecalculateFullState();
    }
}
