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
        Assert.False(Stories.IsInScenario(game.Player));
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

        Assert.False(Stories.CreateScenarioByName(far, null, "MS_SB1"));

        Assert.DoesNotContain(far.spaceBases, station => station.scriptShip is not null);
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
}
