/*
 * Checks how other ships behave around one that the player has a quest to guard or to kill. Most
 * tests set the scene with Meet, which places a ward and a robber side by side and, on request,
 * brings in the player and gives him the guard quest. Stage.Decide then lets a single ship choose
 * its action, so no days need to be played. The results are read from the robber's target, the
 * player's request list or the ward's orders.
 */
namespace Vexils.World.Tests.Ai;

/// <summary>Ships that the player guards, and who comes for them.</summary>
public sealed class WardTests : IDisposable
{
    private static readonly Vector2 Spot = new(15, 5);
    /// <summary>
    /// One unit from Spot, so that ships placed at the two points are close together.
    /// </summary>
    private static readonly Vector2 Beside = Spot + new Vector2(1, 0);

    private readonly Stage stage = new();

    private static IQuestService Quests => ServiceLocator.Get<IQuestService>();

    private Player Player => stage.Game.Player;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The first row meets all three conditions and each later row drops one of them, so each is
    /// shown to be necessary.
    /// </summary>
    [Theory]
    [InlineData(true, true, true, true)]
    [InlineData(false, true, true, false)]
    [InlineData(true, false, true, false)]
    [InlineData(true, true, false, false)]
    public void Robbers_come_for_a_guarded_ship_while_its_guard_is_there_and_a_match(
        bool isGuarded, bool isThere, bool isMatch, bool comes)
    {
        var (ward, robber) = Meet(isGuarded, isThere, isMatch);

        stage.Decide(robber);

        Assert.Equal(comes, robber.IsAfter(ward));
    }

    [Fact]
    public void A_guarded_ship_calls_its_guard_once_for_every_robber_also_after_a_load()
    {
        var (_, robber) = Meet();
        stage.Decide(robber);
        stage.Game.SaveAndLoad();
        // After the load the old objects are out of date: the ward is taken from the quest again,
        // and the robber is compared by id only.
        Character ward = Quests.GetActorQuests(Player).Single().Ward!;

        stage.Decide(ward);
        var call = Assert.IsType<AttackRequest>(Assert.Single(Player.requestList));
        Assert.Equal((ward.id, robber.id), (call.requester.id, call.target.id));
        // The robber is still there, so an empty list after the second decision shows that the
        // ward remembers its call.
        Player.requestList.Clear();
        stage.Decide(ward);
        Assert.Empty(Player.requestList);
    }

    [Fact]
    public void A_guarded_ship_stays_in_its_star_until_the_watch_is_over()
    {
        var (ward, _) = Meet();
        Star next = stage.Star.starDist[1].star;
        // Made visible so that only the guard quest can stand in the way of the jump.
        next.constellation.FVisible = true;
        var jump = new JumpTask(stage.Star, next);
        ward.SetOrderJump(next);
        // The ward is held in two ways: the order is not taken, and a jump task made beforehand is
        // not valid.
        Assert.Equal((GlobalTaskType.None, false), (ward.OrderType, jump.Valid(ward)));

        // Marking the quest complete is enough; the quest stays in the player's list.
        Quests.GetActorQuests(Player).Single().complete = true;
        ward.SetOrderJump(next);
        Assert.Equal((GlobalTaskType.JumpToStar, true), (ward.OrderType, jump.Valid(ward)));
    }

    [Fact]
    public void Paid_prey_moves_on_in_one_fortnight_of_three()
    {
        Character prey = stage.Vexil(Spot);
        var hunt = new QuestInfo { type = QuestType.KillShip, planet = stage.Home, endTurn = 1000 };
        hunt.SetTarget(prey);
        Quests.QuestAccept(Player, hunt, 0);

        int today = Galaxy.Instance.turn;
        // Covers 42 days, three fortnights, of which the prey must stay for 28 and may leave on
        // 14. The turn and rnd are set by hand, so a daily draw must not affect the count.
        int[] fixedDays = [.. Enumerable.Range(0, 42).Where(day =>
        {
            Galaxy.Instance.turn = today + day;
            prey.rnd = day; // drawn anew each day
            return prey.StaysInStar();
        })];
        Assert.Equal(28, fixedDays.Length);
        hunt.complete = true;
        Assert.False(prey.StaysInStar());
    }

    /// <summary>Places are counted from each star's own middle, so it may seem near.</summary>
    [Fact]
    public void Nobody_calls_the_player_for_help_against_a_foe_in_another_star()
    {
        Player.CheatTakeOff();
        Character caller = stage.Vexil(Spot), foe = stage.Pirate(Beside);
        Player.JumpToStar(0, stage.Star, default, Beside, false, false);
        Assert.True(caller.brain!.CallOtherActorsToAttack(foe));

        // The foe keeps the same coordinates, one unit from the caller, and only its star differs;
        // a check of distance alone would still call for help.
        foe.JumpToStar(0, stage.Star.starDist[1].star, default, Beside, false, false);
        Assert.False(caller.brain.CallOtherActorsToAttack(foe));
    }

    /// <summary>The ship is no trader: nobody would rob it for its cargo.</summary>
    private (Character Ward, Character Robber) Meet(bool isGuarded = true, bool isThere = true, bool isMatch = true)
    {
        Player.CheatTakeOff();
        if (isThere)
            Player.JumpToStar(0, stage.Star, default, Beside, false, false);
        Character ward = stage.Vexil(Spot), robber = stage.Pirate(Beside);
        ward.moral = StatusType.Warrior;
        Stage.Arm(ward, deadly: false);
        // A player who is no match is armed weakly here, which leaves his presence and the quest
        // unchanged.
        Stage.Arm(Player, isMatch);
        // The new weapons must be counted in his state before a robber weighs him up.
        Player.RecalculateFullState();
        if (isGuarded)
        {
            var watch = new QuestInfo { type = QuestType.DefShip, planet = stage.Home, endTurn = 1000 };
            watch.SetTarget(ward);
            Quests.QuestAccept(Player, watch, 0);
        }

        return (ward, robber);
    }
}
