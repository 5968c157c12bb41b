namespace Vexils.World.Tests.Shortcuts;

public sealed class ShortcutTests
{
    private const string WayBack = "Back to the last save";

    /// <summary>What can't be taken where the player happens to be can be in one of these states.</summary>
    private static readonly Action<TestGame>[] states =
    [
        _ => ShortcutTable.Take("To a council"),
        _ => ShortcutTable.Take("Out into space"),
        game => game.Player.SetOrderJump(game.Player.CurrentStar.starDist[1].star),
        _ => ShortcutTable.Take("Jump to Zodire"),
    ];

    public static TheoryData<string> Topics => new(ShortcutTable.Topics.Select(topic => topic.Topic));

    [Theory]
    [MemberData(nameof(Topics))]
    public void Every_shortcut_leads_to_a_game_that_goes_on(string topic)
    {
        using var game = TestGame.Start();
        foreach (var shortcut in ShortcutTable.Topics.First(rows => rows.Topic == topic).Rows)
        {
            // Years have a test of their own, and the way back would take the others back.
            if (shortcut.Days > 10 || shortcut.Name == WayBack)
                continue;

            // Work depends on what goes on around.
            if (shortcut.WhyNot() == "Nobody has one today")
                continue;

            foreach (var prepare in states.TakeWhile(_ => shortcut.WhyNot() is not null))
                prepare(game);
            ShortcutTable.Take(shortcut.Name);
            UnseenDay.Live();
            var errors = game.TakeErrors().Select(error => $"{error} {error.Exception}");
            Assert.True(!errors.Any(), $"{shortcut.Name}: {string.Join('\n', errors)}");
        }

        game.SaveAndLoad();
        game.PlayDays(1);
    }

    [Fact]
    public void The_player_comes_unhurt_through_two_years()
    {
        using var game = TestGame.InSpace();
        int hull = game.Player.ship.propHull.hitPoints;
        int day = Galaxy.Instance.turn;
        ShortcutTable.Take("Live two years");
        Assert.Equal(day + 730, Galaxy.Instance.turn);
        Assert.Equal(hull, game.Player.ship.propHull.hitPoints);
        Assert.False(game.Player.isGod);
        game.SaveAndLoad();
        game.PlayDays(1);
    }

    [Fact]
    public void The_last_save_is_a_way_back()
    {
        using var game = TestGame.Start();
        ShortcutTable.Take("A million credits");
        ShortcutTable.Take(WayBack);
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                ThreadHelper.Tick();
                return GameController.Instance.IsGameStarted() && game.Player.propMoney < 1_000_000;
            },
            TimeSpan.FromSeconds(20)));
    }
}
