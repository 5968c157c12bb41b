/*
 * Plays the chapter PC_part2, in which the clan wants an informer caught. TakeJob accepts the job
 * and returns him from the news, ShootDown hunts him until he is dead, and HookCapsule picks up
 * the capsule that he leaves in the player's star. The tests then part ways: the capsule goes to
 * the clan or to a government, or drifts off. Two more check that ports don't mend him and that a
 * fitting captain is chosen.
 */
using Vexils.World.Tests.Characters;
using Vexils.World.Tests.Scripts;
using Vexils.World.Tests.Talks;
using static Vexils.World.Tests.Stories.ClanMember;

namespace Vexils.World.Tests.Stories;

public sealed class InformerTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    public InformerTests() => game.JoinClan(rank: 1, points: 250);

    private Player Player => game.Player;

    private Planet Home => game.Home();

    public void Dispose() => game.Dispose();

    [Fact]
    public void He_is_shot_down_pleads_and_is_brought_to_the_clan()
    {
        Assert.Equal(["Job", "Buy"], AnswersAtBase());
        StoryTalk.At(Base).Say($"{Hall}Job", "Script_PC_part2_59", "Script_PC_part2_60", "Script_PC_part2_107");
        Assert.Equal(["Again", "Buy"], AnswersAtBase());
        var informer = (Character)NewsFrom;
        // Kept while he still flies, because the one who speaks from the capsule is recognised by
        // this name.
        string name = informer.Name;

        ShootDown(informer);
        // Opened before the day is played, so that it is there when he begins to speak.
        var window = new TalkWindow();
        game.PlayDays(1);
        Assert.Contains(name, window.Current.shipTalk!.Name);
        Assert.Equal("Script_PC_part2_61".Translate(), window.Current.GetBigText());
        int money = Player.propMoney;
        window.Say("Script_PC_part2_68");
        window.Say("Script_PC_part2_69");
        window.Say("Script_PC_part2_70");
        window.Say("Script_PC_part2_71");
        // Measured before the talk is started again, so the gain belongs to the first round.
        int paid = Player.propMoney;

        // He pays once, and still has his secret to tell.
        window.Current.Restart();
        window.Say("Script_PC_part2_68");
        window.Say("Script_PC_part2_69");
        // On the second round the answer that made him pay is gone, and only the one about his
        // secret is left.
        Assert.Equal(["Script_PC_part2_73"], window.Current.GetAnswers().Select(answer => answer.key));
        window.Say("Script_PC_part2_73");
        window.Say("Script_PC_part2_74");
        window.Say("Script_PC_part2_76");
        window.Say("Script_PC_part2_79");
        while (window.IsSpaceChatActive)
            window.Leave();
        Front.FallSilent();
        Assert.True(paid > money);

        game.SaveAndLoad();
        // The capsule is searched for after the load, so it is the one of the loaded galaxy.
        HookCapsule();
        Assert.Equal(["Done"], AnswersAtBase());
        int things = Player.ship.GetAllItems().Count;
        StoryTalk.At(Base).Say($"{Hall}Done", "Script_PC_part2_87", "Script_PC_part2_99");

        // The capsule goes, a present and a module come.
        Assert.Equal((PirateRankType.Rader, things + 1), (Player.pirateRank, Player.ship.GetAllItems().Count));
        game.PlayDays(1);
        Assert.Null(ServiceLocator.Get<IScenarioService>().GetScenario("PC_part2"));
    }

    [Fact]
    public void A_government_asks_for_him_and_pays_for_him()
    {
        var informer = TakeJob();
        Player.CheatTakeOff();
        game.PlayDays(1);
        var government = Host;
        StoryTalk.At(government).Say(
            $"{Government}Called", "Script_PC_part2_101", "Script_PC_part2_103", "Script_PC_part2_105");
        // The request is settled with this talk, so the same government has nothing more to say
        // about it.
        Assert.Empty(AnswersAt(government));

        ShootDown(informer);
        game.PlayDays(1);
        HookCapsule();
        // Counted with the capsule already aboard, so handing it in for one thing of another kind
        // leaves the number as it was.
        int things = Player.ship.GetAllItems().Count;

        // Any government will do, but some would rather speak of the ship that was shot down.
        var hall = game.Galaxy.planetList.Where(planet => planet.owner <= OwnerType.Vize).Select(StoryTalk.At)
            .First(hall => hall.GetAnswers().Any(answer => answer.key == $"{Government}Capsule"));
        hall.Say($"{Government}Capsule", "Script_PC_part2_128", "Script_PC_part2_127");

        // What was paid took the capsule's place, so the clan adds only the module.
        Assert.Equal(things, Player.ship.GetAllItems().Count);
        game.PlayDays(1);
        StoryTalk.At(Base).Say($"{Hall}Done", "Script_PC_part2_87");
        Assert.Equal((PirateRankType.Rader, things + 1), (Player.pirateRank, Player.ship.GetAllItems().Count));
    }

    [Fact]
    public void A_capsule_that_nobody_hooks_drifts_off_and_the_clan_is_content()
    {
        ShootDown(TakeJob());
        game.PlayDays(4);
        // The capsule is still there after four days and gone after the fifth.
        Assert.NotNull(Capsule());

        game.PlayDays(1);

        Assert.Null(Capsule());
        Assert.Contains("Script_PC_part2_89".Translate(), News.Select(news => news.text));
        StoryTalk.At(Base).Say($"{Hall}Done", "Script_PC_part2_87", "Script_PC_part2_100");
        Assert.Equal(PirateRankType.Rader, Player.pirateRank);
    }

    [Fact]
    public void No_port_mends_him_while_the_clan_wants_him()
    {
        var informer = TakeJob();
        if (informer.IsLanded())
            informer.TakeOff(IMovieService.STEP_NOW);
        // At a quarter of his hull he has every reason to be mended, and he is sent to a port that
        // could do it.
        informer.ship.propHull!.hitPoints = informer.hullSize / 4;
        informer.RecalculateState();
        informer.Land(informer.CurrentStar.FirstResidentialPlanet()!, 0, false);
        game.PlayDays(1);
        // He decides himself when to leave, within the limit of 30; the check needs him back in
        // space with his stay in port behind him.
        game.PlayUntil(() => informer.inSpace, 30);

        Assert.True(informer.HPPercent < 60);
    }

    [Fact]
    public void He_is_neither_in_prison_nor_in_the_player_s_care()
    {
        // FindAll returns a new list, so removing the fittest below leaves the galaxy's own list
        // alone.
        var captains = game.Galaxy.allVexils.FindAll(captain => !captain.isPlayer);
        var fittest = captains.Where(captain => captain.masterPartner is null && captain.CurrentStar.VisibleOnMap)
            .MaxBy(captain => captain.strength);
        captains.Remove(fittest!);
        // All the others are ruled out by turns: even numbers go to prison, odd ones come under
        // the player's protection.
        foreach (var (number, captain) in captains.Index())
        {
            if (number % 2 == 0)
                Arrest(captain);
            else
                Guard(captain);
        }

        Assert.Same(fittest, TakeJob());

        void Arrest(Character captain)
        {
            if (captain.IsLanded())
                captain.TakeOff(IMovieService.STEP_NOW);
            // He has to be in space before he can be moved to the home star.
            captain.MoveToStar(Home.star);
            // The war must be declared before he lands, since landing on a planet hostile to him
            // is what gets him arrested.
            Home.SetRelationTypeToActor(captain, RelationType.War);
            captain.Land(Home, step: 0, visible: false);
        }

        // A quest to defend him, accepted by the player, is what puts the captain in his care.
        void Guard(Character captain) => ServiceLocator.Get<IQuestService>().QuestAccept(
            Player, new QuestInfo { type = QuestType.DefShip, planet = Home, obj = captain }, 0);
    }

    private static Character TakeJob()
    {
        StoryTalk.At(Base).Say($"{Hall}Job", "Script_PC_part2_58", "Script_PC_part2_107");
        // The news of the job are the latest with a source, so they have to be read at once,
        // before a day brings others.
        return (Character)NewsFrom;
    }

    private void ShootDown(Character informer)
    {
        Player.CheatTakeOff();
        informer.SetNoTarget(true);
        // Everything is set up again each day, since he may have landed, left for another star or
        // been repaired. Ten days are the limit, so a hunt that fails ends in the assertion below
        // and not in an endless loop.
        for (int day = 0; day < 10 && informer.isAlive; day++)
        {
            if (informer.IsLanded())
                informer.TakeOff(IMovieService.STEP_NOW);
            if (Player.CurrentStar != informer.CurrentStar)
                Player.MoveToStar(informer.CurrentStar);
            // One unit beside him, so that the shot needs no chase.
            Player.ship.SetPosition(informer.Position + Vector2.UnitX, 0);
            // A single point is left, so that any hit is enough.
            informer.ship.propHull!.hitPoints = 1;
            Player.ClearAttack();
            Player.SetAutoAttack(informer);
            game.PlayDays(1);
        }

        Assert.False(informer.isAlive);
    }

    /// <summary>
    /// Looks only in the player's present star and gives null when no capsule drifts there.
    /// </summary>
    private SpaceContainer? Capsule() =>
        Player.CurrentStar.itemsDrop.Find(drop => drop.item is UselessItem { sysName: "Usl_Capsule" });

    private void HookCapsule()
    {
        // The player must be in the capsule's star, or the search gives null and this throws. His
        // ship is put right on top of it, yet the order is carried out only as days are played.
        Player.ship.SetPosition(Capsule()!.Position, 0);
        Assert.True(game.Orders.SetOrderTakeDrop(Capsule()!, withMove: true));
        game.PlayUntil(
            () => Player.ship.GetAllItems().Exists(item => item is UselessItem { sysName: "Usl_Capsule" }), 3);
    }
}
