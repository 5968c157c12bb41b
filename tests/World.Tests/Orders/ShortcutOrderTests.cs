using Vexils.World.Tests.Characters;

namespace Vexils.World.Tests.Orders;

public sealed class ShortcutOrderTests : IDisposable, INotices
{
    private readonly TestGame game = TestGame.InSpace();
    private readonly List<string> toasts = [];

    public ShortcutOrderTests() => Front.Notices = this;

    private Player Player => game.Player;

    private IPlayerControllerService Orders => game.Orders;

    private static int Charges => ServiceLocator.Get<IBoosterService>().GetChargeCount(BoosterType.Overdrive);

    public void Dispose() => game.Dispose();

    void INotices.ShowPopupMessage(MessagePopup kind, string text, bool centered) => toasts.Add(text);

    [Theory]
    [InlineData(ProgramType.Shipwreck)]
    [InlineData(ProgramType.WeaponBlocking)]
    [InlineData(ProgramType.Insanity)]
    [InlineData(ProgramType.Shock)]
    [InlineData(ProgramType.SelfDestruction)]
    [InlineData(ProgramType.Disconnection)]
    public void A_program_takes_one_charge_and_acts_on_the_kling(ProgramType program)
    {
        var kling = game.BringKling();
        var place = kling.Position;
        int wreckage = Player.CurrentStar.itemsDrop.Count;
        Player.SetProgram(program, 2);
        int kills = Player.statistic.killAllShip;

        Assert.True(Orders.TryToRunProgram(program, kling));

        Assert.Equal((1, program), (Player.GetProgramCount(program), kling.runProgrammName));
        Assert.Equal(program != ProgramType.SelfDestruction, kling.isAlive);
        Assert.Equal(kling.isAlive ? 0 : 1, Player.statistic.killAllShip - kills);
        Assert.True(Player.chameleonDetect[kling.series]);
        if (program == ProgramType.Shipwreck)
            Assert.True(Player.CurrentStar.itemsDrop.Count > wreckage);
        game.PlayDays(1);
        if (program == ProgramType.Disconnection)
            Assert.Equal(place, kling.Position);
    }

    [Fact]
    public void A_kling_told_to_wait_drops_the_shots_that_it_has_planned_for_today()
    {
        game.ClearSky();
        var kling = game.BringKling();
        var victim = game.Spawn(TShipType.Transport);
        victim.isGod = true;
        game.PlayUntil(() =>
        {
            victim.ship.position = kling.Position + Vector2.One;
            kling.SetAttackTask(victim);
            return kling.IsAttacking(victim);
        }, 20);

        kling.DoRurerProgram(ProgramType.Disconnection, visible: true);
        Assert.False(kling.IsAttacking());
    }

    [Fact]
    public void A_kling_driven_mad_lets_go_of_its_prey()
    {
        var kling = game.BringKling();
        kling.SetAttackTask(Player);

        kling.DoRurerProgram(ProgramType.Insanity, visible: true);

        Assert.NotEqual(Player, kling.GetOrderObject());
        Assert.False(kling.IsAttacking(Player));
    }

    [Fact]
    public void Once_a_program_has_blown_up_the_prey_the_guns_turn_on_the_next_at_once()
    {
        game.ClearSky();
        var (prey, next) = (game.BringKling(), game.BringKling());
        (next.isGod, Player.isGod) = (true, true);
        next.SetAttackTask(Player);
        Player.SetAutoAttack(prey);
        Player.SetProgram(ProgramType.SelfDestruction, 1);
        Orders.TryToRunProgram(ProgramType.SelfDestruction, prey);
        var film = new RecordedFilm();
        Front.Movie = film;

        game.PlayDays(1);

        Assert.Contains(film.Events.OfType<ShootEvent>(), shot => shot.attacker == Player && shot.target == next);
    }

    [Fact]
    public void A_program_that_does_nothing_costs_nothing()
    {
        var (far, busy, immune) = (game.BringKling(distance: 1000), game.BringKling(), game.BringKling());
        busy.RunProgram(game.Galaxy.turn, ProgramType.Insanity);
        immune.rurerType = TRurerType.K6;
        Player.SetProgram(ProgramType.Shock, 1);

        ILogicObject[] targets = [Player.CurrentStar.planetList[0], far, busy, immune];
        Assert.Equal([false, false, false, true], targets.Select(Shock).ToList());

        string[] reasons =
            ["UI_WrongTargetType", "FormInfo_ObjOutOfRange", "UI_RurerProgramImmunity", "UI_RurerProgramImmunity"];
        Assert.Equal(reasons.Select(key => key.Translate()), toasts);
        Assert.False(immune.HasActiveProgramm);
        Assert.Equal(1, Player.GetProgramCount(ProgramType.Shock));
        Assert.True(Shock(game.BringKling()));
        Assert.Equal(0, Player.GetProgramCount(ProgramType.Shock));

        bool Shock(ILogicObject target) => Orders.TryToRunProgram(ProgramType.Shock, target);
    }

    [Fact]
    public void A_call_that_no_kling_answers_costs_nothing()
    {
        Player.AddToStorage(ServiceLocator.Get<IItemService>()
            .CreateArtefact(ItemType.ArtefactTransmitter, OwnerType.People));
        var held = game.Galaxy.starList.FindAll(star => star.GetOwner() == StarOwners.Klings);
        held.ForEach(star => star.status.battle = true);
        for (int call = 0; call < 4; call++)
            Assert.False(Orders.ActivateTransmitter());
        Assert.Equal((true, false), (Player.HaveBeacon(), Player.IllRadiation()));
        Assert.Contains("FormShip_UseTransmitterSilence".Translate(), toasts);

        held.ForEach(star => star.status.battle = false);
        Assert.True(Orders.ActivateTransmitter());
        Assert.Equal((false, true), (Player.HaveBeacon(), Player.IllRadiation()));
    }

    [Fact]
    public void A_worn_engine_stops_the_afterburner_and_refuses_it_afterwards()
    {
        Player.ship.Engine!.propDuration = 10.5f;
        Assert.True(Orders.SwitchForsage());
        Player.ship.Engine.propDuration = 10;

        game.PlayDays(2);

        Assert.False(Player.IsForsageEnabled());
        Assert.Single(toasts, "UI_CriticalEngineCondition".Translate());
        Assert.False(Orders.SwitchForsage());
    }

    [Fact]
    public void Overdrive_is_bought_only_with_enough_cubits_and_takes_the_afterburners_place()
    {
        int price = IAPManager.GetPremiumItemPrice(IAPManager.InstantOverdrive, GameCurrency.CUBITS_REAL);
        int before = Charges;
        Orders.SwitchForsage();
        Player.propPlatinum = price - 1;
        Assert.False(Orders.BuyInstantOverdrive());
        Assert.Equal((before, true), (Charges, Player.IsForsageEnabled()));

        Player.propPlatinum = price;
        Assert.True(Orders.BuyInstantOverdrive());

        Assert.Equal((before + 10, 0), (Charges, Player.propPlatinum));
        Assert.Equal((true, false), (Player.IsPremiumOverdriveActive(), Player.IsForsageEnabled()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Overdrive_is_paid_for_the_days_that_began_with_it(bool isOn)
    {
        ServiceLocator.Get<IBoosterService>().AddCharges(BoosterType.Overdrive, 5);
        int before = Charges;
        Orders.SetPremiumOverdriveEnabled(isOn);
        SwitchOverdriveUnderWay(!isOn);
        Assert.Equal(before - (isOn ? 1 : 0), Charges);
    }

    [Fact]
    public void A_course_into_open_space_slows_down_when_the_overdrive_runs_out()
    {
        game.ClearSky();
        ServiceLocator.Get<IBoosterService>().AddCharges(BoosterType.Overdrive, 1 - Charges);
        Player.ship.position = new Vector2(-25, 12);
        Orders.SetPremiumOverdriveEnabled(true);
        Orders.SetOrderMoveTo(new Vector2(25, 12));
        game.PlayUntil(() => !Player.IsPremiumOverdriveActive(), 5);

        var start = Player.Position;
        game.PlayDays(1);
        Assert.InRange(Vector2.Distance(start, Player.Position), 1, 1.01f * Player.ship.DailyReach);
    }

    [Fact]
    public void After_a_switch_under_way_the_ship_still_flies_to_where_a_planet_will_be()
    {
        game.ClearSky();
        ServiceLocator.Get<IBoosterService>().AddCharges(BoosterType.Overdrive, 5);
        var planet = game.Home();
        Player.ship.position = -planet.Position;
        Assert.True(Orders.SetOrderLand(planet));
        SwitchOverdriveUnderWay(true);

        Orders.StartMovie();
        WorldStart.Tick(0.01f);
        GameController.Instance.WaitForOtherStars();
        var aim = Player.ship.GetTodayPath().pathPointList[^1].position;
        Assert.True(Vector2.Distance(aim, planet.GetDaysLastPos()) < Vector2.Distance(aim, planet.Position));
    }

    [Fact]
    public void One_disguise_replaces_another_only_if_there_is_a_charge_of_it()
    {
        Player.SetChameleonCount(RurerSeries.Ravuvu, 1);
        Player.SetChameleonCount(RurerSeries.Zodire, 2);

        Assert.True(Orders.SwitchChameleon(RurerSeries.Ravuvu));
        Assert.True(Orders.SwitchChameleon(RurerSeries.Zodire));
        Assert.False(Orders.SwitchChameleon(RurerSeries.Ravuvu));
        Assert.Equal((true, RurerSeries.Zodire), (Player.chameleon, Player.chameleonSeries));

        Assert.True(Orders.SwitchChameleon(RurerSeries.Zodire));
        Assert.Equal((false, 1), (Player.chameleon, Player.GetChameleonCount(RurerSeries.Zodire)));
    }

    private void SwitchOverdriveUnderWay(bool isOn)
    {
        Orders.StartMovie();
        WorldStart.Tick(0.1f);
        Assert.True(Orders.SetPremiumOverdriveEnabled(isOn));
        game.PlayDays(1);
    }
}
