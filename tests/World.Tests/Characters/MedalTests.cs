/*
 * Checks that rewards for freeing systems pile up until the player lands, and are then handed out
 * one per call at the planet concerned, with null once none is left there.
 */
namespace Vexils.World.Tests.Characters;

public sealed class MedalTests
{
    [Fact]
    public void Who_frees_a_system_twice_before_landing_is_thanked_twice_and_gets_the_medal()
    {
        using var game = TestGame.Start();
        var (player, home) = (game.Player, game.Home());
        // Same owner but another star, so all three liberations raise one counter to 3, while only
        // the two at home lead to the medal.
        var other = game.Galaxy.planetList.First(planet => planet.owner == home.owner && planet.star != home.star);
        foreach (var planet in new[] { home, other, home })
        {
            player.statistic.LiberationSystem[planet.owner]++;
            player.AddActorReward(player.CongratulationsLiberator(planet));
        }

        Assert.Empty(player.medals);
        player.CheatLand(other);
        Assert.Null(player.GiveLiberationRewards()!.medal);
        player.CheatLand(home);
        Assert.NotNull(player.GiveLiberationRewards()!.medal);
        Assert.Null(player.GiveLiberationRewards()!.medal);

        Assert.Null(player.GiveLiberationRewards());
        Assert.Equal(new MedalInfo(home.owner, MedalType.System), Assert.Single(player.medals));
    }
}
