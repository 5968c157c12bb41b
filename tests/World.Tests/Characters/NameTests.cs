namespace Vexils.World.Tests.Characters;

public sealed class NameTests
{
    [Fact]
    public void More_pirates_than_names_are_told_apart_like_kings()
    {
        using var game = TestGame.Start();
        List<Character> pirates = [.. Enumerable.Range(0, 80).Select(_ => game.Spawn(TShipType.Pirate))];

        Assert.Equal(pirates.Count, pirates.Select(pirate => pirate.Name).Distinct().Count());
        Assert.Contains(pirates, pirate => pirate.Name.EndsWith(" II"));
        Assert.All(pirates, pirate => Assert.DoesNotMatch(@"\d", pirate.Name));
        Assert.Matches(@" -\d+-$", game.Spawn(TShipType.Warrior).Name);
    }
}
