/*
 * Tests ships that follow a scripted story instead of, or along with, their own brain. Story is a
 * small scenario whose Cast puts an actor in a numbered group and gives it a state with a move, a
 * goal and the groups to attack. The tests then play days or single turns and read endOrder on the
 * returned role to see whether the order is done. The player is in god mode throughout, and
 * Dispose takes the ships out of the story before it disposes of the game.
 */
namespace Vexils.World.Tests.Characters;

public sealed class ScriptShipTests : IDisposable
{
    private readonly TestGame game = TestGame.InSpace();
    private readonly Story story = new();

    public ScriptShipTests() => game.Player.SetGodMode(true);

    public void Dispose()
    {
        // The game does not know this story, so no ship may be saved in it.
        story.ships.ForEach(role => role.actor.ClearScenarioShip());
        game.Dispose();
    }

    [Fact]
    public void A_ship_sent_to_a_planet_of_another_star_jumps_lands_and_stays()
    {
        var courier = game.Spawn(TShipType.Vexil);
        // Takes the first star after entry 0 that belongs to Normals and has no battle; First
        // throws if there is none.
        var goal = courier.CurrentStar.starDist.Skip(1).Select(near => near.star)
            .First(star => star.status is { owners: StarOwners.Normals, battle: false }).FirstResidentialPlanet()!;
        courier.isGod = true;
        var role = story.Cast(courier, 0, ActorState.Land, goal);
        Assert.False(role.endOrder);

        game.PlayUntil(() => role.endOrder, 100);
        // Five more days show that the courier stays landed once its order is done.
        game.PlayDays(5);

        Assert.Same(goal, courier.port);
    }

    [Theory]
    [InlineData(ActorState.FollowGroup)]
    [InlineData(ActorState.Stay)]
    public void A_ship_shoots_only_at_the_groups_it_is_told_to(int move)
    {
        var (guard, friend, foe) =
            (game.Spawn(TShipType.Warrior), game.Spawn(TShipType.Transport), game.Spawn(TShipType.Transport));
        foe.ship.position += new Vector2(0.5f, 0);
        story.Cast(friend, 1, ActorState.Stay);
        story.Cast(foe, 2, ActorState.Stay);
        // The guard is in group 0 and is told to attack group 2 alone. The friend in group 1 is
        // its move target in both rows, so being that target must not draw fire.
        story.Cast(guard, 0, move, 1, attack: [2]);

        friend.Turn(game.Galaxy.turn, false);
        guard.Turn(game.Galaxy.turn, false);

        Assert.True(guard.IsAttacking(foe));
        Assert.False(guard.IsAttacking(friend));
    }

    [Fact]
    public void A_follower_is_done_when_its_leader_has_died()
    {
        var leader = game.Spawn(TShipType.Transport);
        story.Cast(leader, 1, ActorState.Stay);
        var role = story.Cast(game.Spawn(TShipType.Warrior), 0, ActorState.FollowGroup, 1);
        Assert.Equal((leader, false), (role.actor.GetOrderObject(), role.endOrder));

        leader.Die(0, false, null);
        // The follower learns of the death only in its own turn, so one has to run before the
        // order counts as done.
        role.actor.Turn(game.Galaxy.turn, false);

        Assert.True(role.endOrder);
    }

    [Fact]
    public void A_ship_left_to_its_own_brain_still_gets_about()
    {
        var trader = game.Spawn(TShipType.Transport);
        trader.isGod = true;
        story.Cast(trader, 0, ActorState.BrainFirst);

        game.PlayUntil(trader.IsLanded, 100);

        // The story's function must have run as well: the brain steers the ship, but the script is
        // still called.
        Assert.True(story.Turns > 0);
    }

    /// <summary>
    /// Weapon and hook are lower bounds that the pirate meets at 1 but not at 2 and 9, and reach is
    /// the greatest distance from the home planet. Each failing row breaks just one of them.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10000, true)]
    [InlineData(1, 1, 10000, true)]
    [InlineData(2, 0, 10000, false)]
    [InlineData(0, 9, 10000, false)]
    [InlineData(0, 0, 1, false)]
    public void A_story_recruits_only_ships_that_pass_its_filter(int weapon, int hook, int reach, bool passes)
    {
        var pirate = game.Spawn(TShipType.Pirate);
        var group = new ScenarioGroup
        {
            owner = [pirate.owner],
            type = [HullType.Pirate],
            speedMin = 0,
            weapon = weapon,
            cargohook = hook,
            planet = game.Home(),
            distSearch = reach,
        };

        Assert.Equal(passes, pirate.AlignedWithFilter(group));
    }

    private sealed class Story() : GameScenario(nameof(Story))
    {
        /// <summary>
        /// Counts the turns of all the ships in the story together, since every state that Cast
        /// makes raises it.
        /// </summary>
        public int Turns { get; private set; }

        /// <summary>
        /// Each call appends a state of its own and switches the actor to that last index, so ships
        /// in one group can still have different orders. Without an attack list the state names no
        /// groups to shoot at.
        /// </summary>
        public ScenarioActor Cast(Character actor, int group, int move, object? goal = null, int[]? attack = null)
        {
            AddShip(group, actor);
            stateList.Add(new ActorState(this)
            {
                move = move, moveObject = goal, attack = attack, TurnFunction = () => Turns++,
            });
            ChangeState(stateList.Count - 1, actor);
            return actor.scriptShip!;
        }
    }
}
