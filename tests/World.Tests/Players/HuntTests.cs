using Vexils.World.Tests.Characters;

namespace Vexils.World.Tests.Players;

public sealed class HuntTests : IDisposable, INotices
{
    private readonly TestGame game = TestGame.InSpace();
    private readonly List<string> toasts = [];

    public HuntTests()
    {
        Front.Notices = this;
        Player.SetGodMode(true);
        Player.ship.position = Stage.OpenSpace;
        game.ClearSky();
    }

    public enum Stranger { Kling, Trader, Robber, PaidRobber, Guard, Partner }

    private static bool GoesOn => GameController.Instance.MayAutoStartNewDay();

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    void INotices.ShowPopupMessage(MessagePopup kind, string text, bool centered) => toasts.Add(text);

    [Fact]
    public void Prey_in_port_is_waited_for_a_day_at_a_time_and_attacked_when_it_comes_out()
    {
        var prey = Launch(TShipType.Pirate);
        Assert.True(game.Orders.SetOrderAttackAuto(prey));
        prey.Land(game.Home(), 0, false);
        Player.ValidateGlobalTask();
        string waits = $"{prey.Name} is in port at {game.Home().name}. The attack goes on after take-off.";
        Assert.Equal([waits], toasts);
        Assert.True(GameTimeController.Instance.IsForcePause());

        game.SaveAndLoad();
        prey = (Character)Player.GetOrderObject()!;
        Player.ValidateGlobalTask();
        Assert.Equal((1, waits, false), (toasts.Count, Player.WhyStopped, GoesOn));

        prey.TakeOff(-1);
        Player.ValidateGlobalTask();
        Assert.Equal($"{prey.Name} has taken off. The attack goes on.", toasts[^1]);
        Assert.True(GoesOn);
        game.PlayUntil(() => prey.HullHitPoints() < prey.hullSize, 15);
    }

    [Fact]
    public void Prey_that_takes_off_beside_the_waiting_ship_is_shot_at_before_it_can_slip_back()
    {
        var prey = Launch(TShipType.Transport);
        Assert.True(game.Orders.SetOrderAttackAuto(prey));
        prey.Land(game.Home(), 0, false);
        Player.ship.position = game.Home().Position;
        Player.ValidateGlobalTask();
        game.PlayUntil(() => prey.inSpace, 30);

        Assert.True(prey.HullHitPoints() < prey.hullSize);
    }

    [Theory]
    [InlineData(TShipType.Transport, true, false)]
    [InlineData(TShipType.Transport, false, true)]
    [InlineData(TShipType.Pirate, true, true)]
    [InlineData(TShipType.Pirate, false, false)]
    public void No_port_mends_a_ship_with_a_price_on_it_and_its_take_off_is_told(
        TShipType kind, bool isHunted, bool hasGoal)
    {
        var prey = Launch(kind);
        if (isHunted)
            TakeHunt(prey);
        if (hasGoal)
            game.Orders.SetJumpToStar(Player.CurrentStar.starDist[1].star, verbose: false);

        Assert.True(game.Orders.SetOrderFollow(prey, FollowType.Near));
        prey.ship.propHull.hitPoints = prey.hullSize / 4;
        prey.RecalculateState();
        prey.Land(game.Home(), 0, false);
        game.PlayDays(1);
        game.PlayUntil(() => prey.inSpace, 30);

        Assert.Equal(isHunted, prey.HPPercent < 60);
        Assert.Equal(isHunted, toasts.Contains($"{prey.Name} has taken off from {game.Home().name}."));
        Assert.DoesNotContain("has landed", Player.WhyStopped ?? "");
        Assert.Equal(hasGoal, Player.Goal is not null);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_paid_prey_is_waited_for_while_others_fight(bool isPaid)
    {
        var (prey, other) = (Launch(TShipType.Vexil), Launch(TShipType.Pirate));
        if (isPaid)
            TakeHunt(prey);
        other.SetAttackTask(Player);
        Assert.True(game.Orders.SetOrderAttackAuto(prey));
        prey.Land(game.Home(), 0, false);
        Player.ValidateGlobalTask();

        Assert.Equal(isPaid ? prey : other, Player.GetOrderObject());
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 4)]
    public void A_port_lets_paid_prey_in_on_one_day_in_four(bool isPaid, int days)
    {
        var prey = Launch(TShipType.Vexil);
        if (isPaid)
            TakeHunt(prey);
        int open = 0;
        for (int day = 0; day < 4; day++)
        {
            game.Galaxy.turn++;
            open += new LandTask(game.Home()).Valid(prey) ? 1 : 0;
        }

        Assert.Equal(days, open);
    }

    [Theory]
    [InlineData(true, QuestStatus.InProgress)]
    [InlineData(false, QuestStatus.Fail)]
    public void Nobody_is_called_off_in_the_middle_of_a_fight(bool isFighting, QuestStatus state)
    {
        var prey = Launch(TShipType.Vexil);
        var hunt = TakeHunt(prey);
        if (isFighting)
            game.Orders.SetOrderAttackAuto(prey);
        game.Galaxy.turn = hunt.endTurn + 1;
        ServiceLocator.Get<IQuestService>().CheckTurnEndQuest();

        Assert.Equal(state, hunt.GetStatus());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_attacks_by_himself_answers_a_passing_robber_while_the_prey_is_out_of_reach(bool isAutomatic)
    {
        var (prey, robber) = (Launch(TShipType.Transport), Launch(TShipType.Pirate));
        prey.ship.position = Player.Position + new Vector2(25, 0);
        prey.SetTask(new NoneTask());
        robber.SetAttackTask(Player);
        Assert.True(isAutomatic ? game.Orders.SetOrderAttackAuto(prey)
            : game.Orders.SetOrderFollow(prey, FollowType.Near));
        game.PlayDays(2);
        Assert.Equal((isAutomatic, prey), (robber.HullHitPoints() < robber.hullSize, Player.GetOrderObject()));
    }

    [Fact]
    public void A_foe_that_circles_the_faster_ship_is_hit_day_after_day()
    {
        var foe = game.BringKling();
        foe.ship.propHull!.hitPoints = foe.ship.propHull.size = 100_000;
        Assert.True(game.Orders.SetOrderAttackAuto(foe));
        int silentDays = 0;
        for (int day = 0; day < 40; day++)
        {
            game.PlayDays(1);
            if (!Player.ship.GetEquipedWeapons().Exists(weapon => weapon.isShootToday))
                silentDays++;
        }

        Assert.InRange(silentDays, 0, 10);
    }

    [Fact]
    public void Whoever_lands_or_flies_elsewhere_waits_no_longer()
    {
        var prey = Launch(TShipType.Pirate);
        game.Orders.SetOrderAttackAuto(prey);
        prey.Land(game.Home(), 0, false);
        Player.ValidateGlobalTask();
        Assert.True(game.Orders.SetOrderMoveTo(Player.Position + Vector2.One));
        prey.TakeOff(-1);
        Player.ValidateGlobalTask();
        Assert.False(Player.autoAttackStarted || Player.IsAttacking());
    }

    [Fact]
    public void Prey_that_leaves_the_star_ends_the_hunt_and_is_told_of()
    {
        var prey = Launch(TShipType.Pirate);
        game.Orders.SetOrderAttackAuto(prey);
        var next = Player.CurrentStar.starDist[1].star;
        prey.JumpToStar(0, next, prey.Position, Vector2.One, wasVisible: false, chargeFuel: false);
        Player.ValidateGlobalTask();
        Assert.Equal($"{prey.Name} has jumped to the {next.name} system.", Player.WhyStopped);
        Assert.False(Player.autoAttackStarted || GoesOn);
    }

    [Theory]
    [InlineData(Stranger.Kling, true)]
    [InlineData(Stranger.Robber, true)]
    [InlineData(Stranger.PaidRobber, false)]
    [InlineData(Stranger.Trader, false)]
    [InlineData(Stranger.Guard, false)]
    [InlineData(Stranger.Partner, false)]
    public void After_a_kill_the_attack_turns_on_whoever_is_in_the_fight_and_on_nobody_else(Stranger kind, bool isNext)
    {
        var prey = game.BringKling();
        var other = kind switch
        {
            Stranger.Kling => game.BringKling(3),
            Stranger.Trader => Launch(TShipType.Transport),
            Stranger.Partner => Launch(TShipType.Vexil),
            Stranger.Guard => Launch(TShipType.Warrior),
            _ => Launch(TShipType.Pirate),
        };
        Player.CurrentStar.status.battle = true;
        if (kind is Stranger.Robber or Stranger.PaidRobber or Stranger.Guard)
            other.SetAttackTask(Player);
        if (kind == Stranger.PaidRobber)
            other.TruceWithActor(Player);
        if (kind == Stranger.Partner)
            ServiceLocator.Get<IGlobalBrainService>().SetPartner(Player, other, 30);

        Assert.True(game.Orders.SetOrderAttackAuto(prey));
        Player.Kill(prey);
        Player.ValidateGlobalTask();
        Assert.Equal((isNext ? other : null, isNext, isNext, isNext),
            (Player.GetOrderObject(), Player.HasMarkOn(other), Player.autoAttackStarted, GoesOn));
        Assert.Equal(isNext, toasts.Contains($"Next target: {other.Name}."));
    }

    [Theory]
    [InlineData(TShipType.Pirate, 4, 4)]
    [InlineData(TShipType.Pirate, 1, 0)]
    [InlineData(TShipType.Transport, 4, 0)]
    public void Only_an_ambush_that_the_hull_would_not_outlast_is_told_of_in_port(TShipType kind, int count, int told)
    {
        Player.CheatLand(game.Home());
        Player.ship.propHull.hitPoints = 340;
        var ships = Enumerable.Range(0, count).Select(_ => Launch(kind)).ToList();
        foreach (var ship in ships)
        {
            if (kind == TShipType.Pirate)
                ship.SetOwner(OwnerType.PirateClan);
            ship.ArmWithLaser(damage: 45);
        }

        Assert.Equal(told, Player.AmbushOutside().Count);
        ships.ForEach(ship => ship.TruceWithActor(Player));
        Assert.Empty(Player.AmbushOutside());
    }

    private QuestInfo TakeHunt(Character prey)
    {
        var hunt = new QuestInfo
        {
            type = QuestType.KillShip, planet = game.Home(), obj = prey, endTurn = game.Galaxy.turn + 40,
        };
        ServiceLocator.Get<IQuestService>().QuestAccept(Player, hunt, 0);
        return hunt;
    }

    private Character Launch(TShipType kind)
    {
        var actor = game.Spawn(kind, PirateType.Flanker);
        actor.ship.position = Player.Position + Vector2.One;
        return actor;
    }
}
