/*
 * Runs the stories of all concrete GameScenario types in one game at once and checks that neither
 * an ordinary save and load nor a load through OldLayoutTests.LoadAs changes the set of running
 * stories or the hash of the galaxy.
 */
using Vexils.World.Tests.Saves;

namespace Vexils.World.Tests.Stories;

public sealed class AllStoriesTests : IDisposable
{
    private const int LastWithOldBlocks = 54;

    private readonly TestGame game = TestGame.Start();

    private static IScenarioService Stories => ServiceLocator.Get<IScenarioService>();

    /// <summary>
    /// An instance is made just to read propName, so a story type needs a public parameterless
    /// constructor; abstract types can't be created and are skipped.
    /// </summary>
    private static string[] Names =>
        [.. GameUtils.GetAllSubTypes(typeof(GameScenario)).Where(type => !type.IsAbstract)
            .Select(type => ((GameScenario)Activator.CreateInstance(type)!).propName)];

    public void Dispose() => game.Dispose();

    [Fact]
    public void All_stories_run_side_by_side_and_go_on_after_a_load_of_any_layout()
    {
        var home = game.Player.ship.homePlanet;
        game.Player.isGod = true;

        // Two stories want a science base at home, and two a vexil center.
        new SpaceBase().Init(TShipType.ScienceBase, home.star);
        new SpaceBase().Init(TShipType.VexilCenter, home.star);
        // The filter is evaluated as the loop advances, so a story that is already running when
        // its turn comes is not created twice.
        foreach (string name in Names.Where(name => Stories.GetScenario(name) is null))
            Assert.True(Stories.CreateScenarioByName(home.star, home, name), name);

        game.PlayDays(60);
        var (running, hash) = (Running(), WorldHash.Of(game.Galaxy));
        game.SaveAndLoad();
        Assert.Equal((running, hash), (Running(), WorldHash.Of(game.Galaxy)));
        OldLayoutTests.LoadAs(GameHead.SaveVersion, LastWithOldBlocks);
        Assert.Equal((running, hash), (Running(), WorldHash.Of(game.Galaxy)));
        game.PlayDays(3);
    }

    private static string Running() => string.Join(' ', Names.Where(name => Stories.GetScenario(name) is not null));
}
