/*
 * Checks the stories of the three stewards Zodire, Ravuvu and Ruvaru: the attack that Zodire leads
 * through a black hole, the ways in which each of them leaves the war, and the comics and texts
 * that follow. A test triggers a story by writing fields of the galaxy or killing a steward, then
 * plays days until the manager has acted on it. Front.Flow and Front.Movie are replaced by small
 * recorders, which must be in place before the days whose requests they are to catch. SendZodire
 * and PlayUntil carry the longer stories.
 */
using Vexils.World.Ai.Strategy.Dominators;
using Vexils.World.Tests.Characters;

namespace Vexils.World.Tests.Ai.Strategy;

public sealed class DominatorTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    /// <summary>
    /// Looked up at each use, so no service from before a load is held on to.
    /// </summary>
    private static IDominatorService Dominators => ServiceLocator.Get<IDominatorService>();

    /// <summary>
    /// The galaxy keeps the stage as a plain number. Tests also compare stages by order, so the
    /// order of the enum's values matters.
    /// </summary>
    private ZodireStage Stage => (ZodireStage)game.Galaxy.zodireAttackState;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Zodire_goes_to_his_target_lets_klings_in_and_leaves_ready_for_the_next()
    {
        Star target = SendZodire();

        PlayUntil(() => Stage == ZodireStage.HoleOpen);
        Assert.Same(target, Dominators.zodire!.CurrentStar);
        // More than one, because a single match could be Zodire himself.
        Assert.True(target.allActorsList.Count(actor =>
            actor is Rurer { series: RurerSeries.Zodire, inSpace: true }) > 1);

        // The hole lies nearer to the star's centre than half the star's diameter, measured in
        // scene units.
        Assert.True(game.Galaxy.GetBlackHoleByType(target, BlackHole.ZodireAttack)!.Pos1.Length()
            < target.diametr * GameConst.elf2scene / 2);

        // The load makes new stars, so the target is remembered by its place in starList.
        int index = game.Galaxy.GetStarIndex(target);
        game.SaveAndLoad();
        target = game.Galaxy.starList[index];
        // Any stage before Arrived will do: the attack is over, and a next one may or may not have
        // been chosen already.
        PlayUntil(() => Stage < ZodireStage.Arrived);
        Assert.NotSame(target, Dominators.zodire!.CurrentStar);
        Assert.True(Dominators.zodire.Position.Length() < 1000);
        Assert.Null(game.Galaxy.GetBlackHoleByType(target, 4));
    }

    /// <summary>
    /// The hole must be taken off the film whether Zodire goes through it or is killed while it is
    /// open.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_hole_of_Zodire_vanishes_from_the_film_when_he_leaves_by_it_or_dies_beside_it(bool dies)
    {
        var film = new Removals();
        GameController.Instance.player!.CheatTakeOff();
        game.Player.isGod = true;
        SendZodire();
        PlayUntil(() => Stage == ZodireStage.HoleOpen);
        // The hole's star becomes the player's own star, and clearing inWarp puts him there at
        // once instead of after the warp.
        game.Player.JumpToStar(0, Dominators.zodire!.CurrentStar, default, new Vector2(15, 15), false, false);
        game.Player.inWarp = false;
        BlackHole hole = game.Galaxy.GetBlackHoleByType(game.Player.CurrentStar, BlackHole.ZodireAttack)!;
        // Installed only now, so that removals from the days before are not recorded.
        Front.Movie = film;
        // Without a wish to attack and without an order he has nothing to keep him and leaves
        // through the hole.
        Dominators.zodire!.SetFlagNotAttack();
        Dominators.zodire.SetOrderNone();
        if (dies)
            Dominators.zodire.DieIfTooManyShips();

        // The hole's end in the galaxy is awaited first; the film must have heard of it by then.
        PlayUntil(() => !game.Galaxy.blackHoleList.Contains(hole));

        Assert.Contains(hole, film.Removed);
    }

    [Fact]
    public void Zodire_leaves_the_galaxy_when_the_story_lets_him()
    {
        var flow = new Switches();
        Front.Flow = flow;
        var warrior = game.Spawn(TShipType.Warrior);
        // The day of leaving is today, so the very next day played must end his war, which the
        // warrior's relation to him shows.
        game.Galaxy.zodireLeave = game.Galaxy.turn;

        game.PlayDays(1);
        Assert.NotEqual(RelationType.War, warrior.relations.ToActorByActorType(Dominators.zodire!));
        PlayUntil(() => Dominators.zodire is null);
        // He is gone already, but one more day is played for his story to be closed and the comic
        // asked for.
        game.PlayDays(1);

        Assert.NotEqual(0, game.Galaxy.zodireTurnWin);
        Assert.DoesNotContain(game.Galaxy.blackHoleList, hole => hole.Type == BlackHole.ZodireFinal);
        // The whole list is compared: the comic of his departure, once, and not that of his death.
        Assert.Equal([GameContext.COMICS_WIN_ZODIRE_WARP], flow.Contexts);
        Assert.Contains("far side of the door", WarEndings.Tell(RurerSeries.Zodire));
    }

    /// <summary>
    /// Each row gives a way out of the war, its steward, and the comic and words due if he is
    /// killed before he completes it. Zodire has two such ways with the same end.
    /// </summary>
    [Theory]
    [InlineData("leaves", RurerSeries.Zodire, GameContext.COMICS_WIN_ZODIRE_DEAD, "has been gone since")]
    [InlineData("stands guard", RurerSeries.Zodire, GameContext.COMICS_WIN_ZODIRE_DEAD, "has been gone since")]
    [InlineData("settles", RurerSeries.Ravuvu, GameContext.COMICS_WIN_RAVUVU_DEAD, "has been silent since")]
    [InlineData("goes home", RurerSeries.Ruvaru, GameContext.COMICS_WIN_RUVARU_DEAD, "has been gone since")]
    public void A_steward_who_gave_up_the_war_and_is_shot_down_on_his_way_has_not_got_there(
        string way, RurerSeries series, GameContext comic, string end)
    {
        var flow = new Switches();
        Front.Flow = flow;
        var galaxy = game.Galaxy;
        Rurer steward = series switch
        {
            RurerSeries.Ravuvu => Dominators.ravuvu!,
            RurerSeries.Zodire => Dominators.zodire!,
            _ => Dominators.ruvaru!,
        };
        steward.ship.SetPosition(new Vector2(25, 25), 0);
        // Each way has its own field with its own kind of value: the current turn for leaving and
        // going home, the last index of starList for standing guard, a planet's id for settling.
        if (way == "leaves")
            galaxy.zodireLeave = galaxy.turn;
        else if (way == "stands guard")
            galaxy.zodireNewResearch = galaxy.starList.Count - 1;
        else if (way == "settles")
            galaxy.ravuvuLanding = steward.CurrentStar.FirstResidentialPlanet()!.id;
        else
            galaxy.ruvaruToStar = galaxy.turn;
        // One day is enough to take him out of the war, but he must not have arrived yet, or his
        // death would no longer come on the way.
        game.PlayDays(1);
        Assert.False(galaxy.DominatorInWar(series));

        steward.DieIfTooManyShips();
        game.PlayDays(2);

        Assert.Equal([comic], flow.Contexts);
        Assert.Contains(end, WarEndings.Tell(series));
    }

    [Fact]
    public void Ruvaru_flies_into_his_star_when_the_story_sends_him()
    {
        var flow = new Switches();
        Front.Flow = flow;
        game.Galaxy.ruvaruToStar = game.Galaxy.turn;

        // He counts as gone when the service no longer holds him; the day after that lets the
        // ending be recorded and shown.
        PlayUntil(() => Dominators.ruvaru is null);
        game.PlayDays(1);

        Assert.Equal([GameContext.COMICS_WIN_RUVARU_STAR], flow.Contexts);
        Assert.True(DominatorManager.IsRuvaruInStar);
        Assert.NotEqual(0, game.Galaxy.ruvaruTurnWin);
    }

    [Fact]
    public void Ravuvu_lands_where_the_story_says()
    {
        Rurer ravuvu = Dominators.ravuvu!;
        Planet planet = ravuvu.CurrentStar.FirstResidentialPlanet()!;
        game.Galaxy.ravuvuLanding = planet.id;

        // Landing is seen by his port. The day of victory must be set by then, though he is alive.
        PlayUntil(() => ravuvu.port == planet);

        Assert.NotEqual(0, game.Galaxy.ravuvuTurnWin);
    }

    [Fact]
    public void The_death_of_a_boss_ends_his_story_once_and_shows_its_comic()
    {
        var flow = new Switches();
        Front.Flow = flow;

        Dominators.ravuvu!.DieIfTooManyShips();
        game.PlayDays(1);
        // Kept to compare after two more days: the ending must not be dated again, nor its comic
        // asked for twice.
        int day = game.Galaxy.ravuvuTurnWin;
        game.PlayDays(2);

        Assert.NotEqual(0, day);
        Assert.Equal(day, game.Galaxy.ravuvuTurnWin);
        Assert.Equal([GameContext.COMICS_WIN_RAVUVU_DEAD], flow.Contexts);
        Assert.Contains(ServiceLocator.Get<IPlayerMessageService>().GetMessages()[PlayerMsgType.News],
            news => news.text.Contains("the sky lost the steward Ravuvu"));
    }

    [Fact]
    public void The_end_of_the_war_is_told_once_a_month_later_or_in_an_old_save_at_once()
    {
        var flow = new Switches();
        Front.Flow = flow;
        game.PlayDays(1);
        Dominators.ravuvu!.DieIfTooManyShips();
        Dominators.zodire!.DieIfTooManyShips();
        Dominators.ruvaru!.DieIfTooManyShips();
        // With the deaths 29 days old at most, the final comic is still too early.
        game.PlayDays(29);
        Assert.DoesNotContain(GameContext.COMICS_FINAL, flow.Contexts);

        // Moving all three endings 100 days back gives the state of an old save, in which the
        // month has long passed.
        game.Galaxy.ravuvuTurnWin = game.Galaxy.zodireTurnWin = game.Galaxy.ruvaruTurnWin = game.Galaxy.turn - 100;
        game.PlayDays(3);

        // Three days were played, so a request repeated daily would appear more than once.
        Assert.Single(flow.Contexts, GameContext.COMICS_FINAL);
        Assert.All(Enum.GetValues<RurerSeries>(), steward =>
        {
            Assert.Contains($"{steward}", WarEndings.Tell(steward));
            // Looks for a tag left unreplaced, such as <Star>.
            Assert.DoesNotMatch("<[A-Z]", WarEndings.Tell(steward));
        });
        Assert.Contains("medals", WarEndings.WhereMedalsWait(game.Player));
    }

    [Fact]
    public void The_comics_of_the_end_wait_for_a_day_that_is_seen()
    {
        Array.ForEach([Dominators.ravuvu!, Dominators.zodire!, Dominators.ruvaru!], boss => boss.DieIfTooManyShips());
        // Forty unseen days cover both the deaths and the month after them, so all comics fall due
        // with nobody watching.
        for (int day = 0; day < 40; day++)
            UnseenDay.Live();
        var flow = new Switches();
        Front.Flow = flow;

        game.PlayDays(2);

        // Three stewards died, yet only one comic of a death is shown, followed by the final one.
        Assert.Equal([GameContext.COMICS_WIN_ZODIRE_DEAD, GameContext.COMICS_FINAL], flow.Contexts);
    }

    /// <summary>
    /// The first case leaves the comic of a death unseen; the second lets that one pass and leaves
    /// the final one unseen.
    /// </summary>
    [Theory]
    [InlineData(GameContext.COMICS_WIN_ZODIRE_DEAD)]
    [InlineData(GameContext.COMICS_FINAL)]
    public void A_comic_is_asked_for_once_and_again_after_a_load_if_nobody_has_seen_it(GameContext comic)
    {
        // For the final comic the earlier one must arrive, or it would still be waiting in front.
        // For Zodire's nothing may arrive from the start.
        var flow = new Switches { Arrives = comic == GameContext.COMICS_FINAL };
        Front.Flow = flow;
        Array.ForEach([Dominators.ravuvu!, Dominators.zodire!, Dominators.ruvaru!], boss => boss.DieIfTooManyShips());
        game.PlayDays(1);
        // Makes the final comic due at once, without playing the month.
        game.Galaxy.ravuvuTurnWin = game.Galaxy.zodireTurnWin = game.Galaxy.ruvaruTurnWin = game.Galaxy.turn - 100;
        flow.Arrives = false;
        game.PlayDays(3);
        // The comic under test is the latest request, and three days without an answer have not
        // repeated it.
        Assert.Equal(comic, flow.Contexts[^1]);
        Assert.Single(flow.Contexts, comic);

        // The first load must bring the unseen comic back. It is then seen, so after the second
        // load it must stay away: over both loads the fresh list holds it once.
        game.SaveAndLoad();
        (flow.Arrives, flow.Contexts) = (true, []);
        game.PlayDays(1);
        game.SaveAndLoad();
        game.PlayDays(2);
        Assert.Single(flow.Contexts, comic);
    }

    [Fact]
    public void Without_stewards_klings_run_down_and_nobody_builds_more()
    {
        Array.ForEach([Dominators.ravuvu!, Dominators.zodire!, Dominators.ruvaru!], boss => boss.DieIfTooManyShips());
        game.PlayDays(1);
        // Actors get rising ids, so any Kling with a higher one was built after the stewards died.
        int newest = SuperClass.GetLastId();
        var klings = Klings();

        game.PlayDays(40);

        Assert.DoesNotContain(Klings(), kling => kling.idCounter > newest);
        // Of 100 Klings between 50 and 95 must be left after 40 days: some loss is required, but
        // not a collapse.
        Assert.InRange(Klings().Count, klings.Count / 2, klings.Count * 0.95);

        List<Character> Klings() => [.. game.Galaxy.allActors.Where(actor => actor is Rurer)];
    }

    [Fact]
    public void A_transmitter_calls_klings_only_when_it_is_charged()
    {
        Star here = game.Player.CurrentStar;
        // One unit short of the least power, to test the very edge of the refusal.
        var transmitter = new ArtefactTransmitter { power = ArtefactConfig.Instance.kMinTransmitterPower - 1 };
        int seed = 1;
        Assert.False(Dominators.SendDominatorsToStarTransmitter(transmitter, here, ref seed));
        // A refused call must also leave no trace: no Kling anywhere may have an order for this
        // star.
        Assert.DoesNotContain(game.Galaxy.allActors, actor => actor is Rurer && actor.GetOrderObject() == here);

        transmitter.power = ArtefactConfig.Instance.kMaxTransmitterPower;
        Assert.True(Dominators.SendDominatorsToStarTransmitter(transmitter, here, ref seed));
        Assert.Contains(game.Galaxy.allActors, actor => actor is Rurer && actor.GetOrderObject() == here);
    }

    /// <summary>
    /// Waits until no attack is running, since the fields written here would otherwise cut into it.
    /// The target is a calm star of the Normals without the player, not barred by KlingWar, and
    /// with the fewest warriors, so that Zodire has the best chance of holding out there.
    /// </summary>
    private Star SendZodire()
    {
        PlayUntil(() => Stage == ZodireStage.Idle);
        Star target = game.Galaxy.starList
            .Where(star => star.status is { owners: StarOwners.Normals, battle: false }
                && star != game.Player.CurrentStar && !KlingWar.IsBarred(star))
            .MinBy(star => star.GetAllWarriors().Count)!;
        game.Galaxy.zodireAttackStar = target;
        // Written after the star, so that the stage does not speak of a target that is not there
        // yet.
        game.Galaxy.zodireAttackState = (int)ZodireStage.TargetChosen;
        return target;
    }

    /// <summary>
    /// Asks before each day, so a condition that holds already costs no day. After at most 120 days
    /// it is asked once more and must be true, which is why it should not have side effects.
    /// </summary>
    private void PlayUntil(Func<bool> done)
    {
        for (int day = 0; day < 120 && !done(); day++)
            game.PlayDays(1);
        Assert.True(done());
    }

    private sealed class Removals : IMovieService
    {
        public List<ILogicObject> Removed { get; } = [];

        public void RemoveMovieObject(ILogicObject logic) => Removed.Add(logic);
    }

    /// <summary>
    /// Notes each request for a context and confirms it through the callback only while Arrives is
    /// true. With false the caller gets no answer, as if the player had not seen the comic.
    /// </summary>
    private sealed class Switches : IPlayerFlow
    {
        public List<GameContext> Contexts { get; set; } = [];

        public bool Arrives { get; set; } = true;

        public void SwitchTo(GameContext context, Action<bool>? done = null)
        {
            // Noted before the callback runs, so a request made from within it comes later in the
            // list.
            Contexts.Add(context);
            if (Arrives)
                done?.Invoke(true);
        }
    }
}
