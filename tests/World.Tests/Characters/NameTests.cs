/*
 * Checks how spawned ships are named: pirates stay distinct by Roman numerals, warriors carry a
 * number, and the name of a pirate who is gone returns seldom, or not at all once a quest has
 * named him.
 */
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

    [Fact]
    public void Whoever_comes_after_a_dead_pirate_rarely_bears_his_name()
    {
        using var game = TestGame.Start();
        for (int i = 0; i < 80; i++)
            game.Spawn(TShipType.Pirate);
        var heir = game.Spawn(TShipType.Pirate);
        // The heir's own owner is required, and a name ending in I, such as one with the numeral
        // II or III, is passed over.
        var fallen = Galaxy.Instance.allActors.First(actor =>
            actor.shipType == TShipType.Pirate && actor.owner == heir.owner && !actor.name.EndsWith('I'));
        string name = fallen.name;
        fallen.name = "";

        // CountReturns makes 101 draws, so the old name must be possible but come up in fewer than
        // half of them.
        Assert.InRange(CountReturns(), 1, 50);

        // He was the prey of a quest.
        ServiceLocator.Get<IQuestService>().QuestAccept(game.Player, new QuestInfo
        {
            type = QuestType.Prison, planet = game.Home(), complete = true, shipName = name,
        }, questDifficultyLevel: 0);
        Assert.Equal(0, CountReturns());

        int CountReturns()
        {
            int returns = 0;
            // Steps rndOut from 1 to 9,999,101, which gives the same 101 draws at each call.
            for (heir.rndOut = 1; heir.rndOut < 10_000_000; heir.rndOut += 99_991)
                returns += ActorNameHelper.GetName(heir) == name ? 1 : 0;
            return returns;
        }
    }
}
