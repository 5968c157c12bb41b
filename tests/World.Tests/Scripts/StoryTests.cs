using Vexils.World.Tests.Talks;

namespace Vexils.World.Tests.Scripts;

public sealed class StoryTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    private static IScenarioService Stories => ServiceLocator.Get<IScenarioService>();

    private static IDominatorService Bosses => ServiceLocator.Get<IDominatorService>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_opening_stories_of_a_new_game_come_back_after_a_load()
    {
        var story = Stories.GetScenario("MS_SB1")!;

        var role = Assert.Single(story.ships);
        Assert.Equal(TShipType.ScienceBase, role.actor.shipType);
        Assert.Same(role, role.actor.scriptShip);
        Assert.Same(story.stateList[0], role.state);
        Assert.Equal("dSB", Assert.Single(Stories.ListAvailableDialogs((SpaceBase)role.actor)).Dialog);
        Assert.IsType<MS_Ravuvu>(Bosses.ravuvu!.scriptShip?.script);
    }

    [Fact]
    public void A_story_that_waits_for_another_begins_when_the_player_is_next_on_a_planet()
    {
        var planet = game.Player.CurrentStar.FirstResidentialPlanet();
        game.Orders.SwitchContextTo(planet);
        Assert.Null(Stories.GetScenario("MS_PB"));

        Stories.Globals.MS_SB1_DialogOk = 1;
        game.Orders.SwitchContextTo(planet);
        Assert.Same(game.Player, Assert.Single(Stories.GetScenario("MS_PB")!.ships).actor);

        game.SaveAndLoad();
        Assert.True(Stories.IsInScenario(game.Player));

        Stories.Globals.MS_PB_DialogOk = 1;
        game.PlayDays(1);
        Assert.Null(Stories.GetScenario("MS_PB"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_first_talk_opens_the_others_even_if_it_is_never_held(bool isBaseDestroyed)
    {
        game.Player.isGod = true;
        var station = Stories.GetScenario("MS_SB1")!.ships[0].actor;
        if (isBaseDestroyed)
            station.Die(0, false, null);
        else
            game.Galaxy.turn += 881;

        game.PlayDays(1);

        Assert.Null(Stories.GetScenario("MS_SB1"));
        Assert.True(GameScenario.SinceBaseFirstDialFinished());
        Assert.Null(station.scriptShip);
    }

    [Fact]
    public void A_story_that_finds_no_room_lets_everybody_go()
    {
        // The player is not at the far end of the galaxy, and the base there is taken before that is noticed.
        var far = game.Player.CurrentStar.starDist[^1].star;
        Stories.Remove(Stories.GetScenario("MS_SB1")!);

        Assert.False(Stories.CreateScenarioByName(far, null, "MS_SB1"));

        Assert.DoesNotContain(far.spaceBases, station => station.scriptShip is not null);
    }

    [Fact]
    public void A_story_that_runs_is_not_begun_once_more()
    {
        Stories.CreateScenario(game.Player.CurrentStar);
        ScenarioManager.StartStories(game.Player);

        Assert.Equal(0, Stories.Globals.MS_SB1_DialogOk);
        Assert.IsType<MS_Ravuvu>(Bosses.ravuvu!.scriptShip?.script);
    }

    [Fact]
    public void A_story_that_is_taken_out_lets_its_ships_go()
    {
        var story = Stories.GetScenario("MS_Ravuvu")!;

        Stories.Remove(story);

        Assert.Null(Bosses.ravuvu!.scriptShip);
    }

    [Fact]
    public void A_mistake_in_the_question_whether_it_may_begin_costs_a_story_its_start()
    {
        Assert.False(new Draft { Ready = () => throw new InvalidOperationException("typing error") }.IsReady());

        Assert.Contains("typing error", Assert.Single(game.TakeErrors()).Exception?.Message);
        Assert.True(new Draft { Ready = () => true }.IsReady());
    }

    [Fact]
    public void A_partner_that_a_story_recruits_is_no_target()
    {
        var story = new Draft();

        Assert.True(story.Begin(new ScriptDeclarations
        {
            groups = [new ScenarioGroup { name = "grPartner", type = [HullType.Transport], addPlayer = false }],
        }));

        Assert.True(Assert.Single(story.ships).actor.noTarget);
    }

    [Fact]
    public void A_story_whose_item_can_t_be_made_does_not_begin_and_says_why()
    {
        var story = new Draft();

        Assert.False(story.Begin(
            new ScriptDeclarations { items = [new ScenarioItem { name = "relic", mainType = 9 }] }));

        Assert.Contains("relic", Assert.Single(game.TakeErrors()).Exception?.Message);
        Assert.Empty(story.ships);
    }

    [Fact]
    public void A_ship_that_hails_the_player_says_what_its_story_has_chosen_also_after_a_load()
    {
        game.Player.CheatTakeOff();
        game.Player.PutRequest(new ScenarioRequest(Bosses.ravuvu!, "MS_Ravuvu", message: 13));
        game.SaveAndLoad();
        var window = new TalkWindow();

        game.Player.HandleRequests();

        Assert.Equal("Script_MS_Ravuvu_54".Translate(), window.Current.GetBigText());
        window.Say("Script_MS_Ravuvu_29");
        Assert.False(game.Player.hasRequests);
    }

    [Fact]
    public void What_the_stories_remember_outlives_the_last_of_them()
    {
        Stories.Globals.zodire_new_research = 3;
        Stories.Globals.visited_locations = new ScriptArray(0) { game.Player.CurrentStar, 7 };
        foreach (var name in new[] { "MS_SB1", "MS_Ravuvu" })
        {
            var story = Stories.GetScenario(name)!;
            story.ships.ConvertAll(role => role.actor).ForEach(story.DelShip);
            Stories.Remove(story);
        }

        game.SaveAndLoad();

        Assert.Equal(3, Stories.Globals.zodire_new_research);
        Assert.Same(game.Player.CurrentStar, (Star?)Stories.Globals.visited_locations![0]);
        Assert.Equal(7, (int)Stories.Globals.visited_locations[1]);
    }

    [Fact]
    public void A_save_from_before_there_were_stories_holds_none() => new OldRecord(55).ReadInto(new ScenarioManager());

    [Fact]
    public void A_boss_in_a_story_still_decides_for_himself_and_only_once_a_day()
    {
        var boss = Bosses.ravuvu!;
        var goal = boss.CurrentStar.starDist[1].star;
        boss.SetOrderJump(goal);

        boss.Turn(game.Galaxy.turn, false);

        Assert.Same(goal, boss.GetOrderObject());
        Assert.Single(boss.todayActions, action => action is MoveAction or JumpAction or MoveAlongPathAction);
    }

    /// <summary>A story in the making.</summary>
    private sealed class Draft : GameScenario
    {
        public Star? StarNew { get; set; }

        public Planet? PlanetNew { get; set; }

        public Draft()
            : base(nameof(Draft)) => stateList.Add(new ActorState(this));

        public Func<bool> Ready { get; init; } = static () => false;

        public override bool ReadyToRun() => Ready();

        public bool Begin(ScriptDeclarations declarations)
        {
            ScenarioFilterConfig.Instance.scripts[nameof(Draft)] = declarations;
            bool hasBegun = Start(Player.CurrentStar, null);
            ScenarioFilterConfig.Instance.scripts.Remove(nameof(Draft));
            return hasBegun && StarNew == PlanetNew?.star;
        }
    }
}
