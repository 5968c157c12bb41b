using Vexils.Game.Contexts;
using Vexils.Game.Ui.Port;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Ui;

public sealed class PortTests
{
    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void A_council_greets_the_player(int height, Language language) =>
        Landed("port-council", game => game.Player.CurrentStar.planetList.First(HasCouncil), height, language);

    [Fact]
    public void A_station_has_its_keeper() =>
        Landed("port-station", game => game.Galaxy.spaceBaseList.First(station => station.isAlive));

    [Fact]
    public void An_uninhabited_planet_is_seen_from_close_by() => Landed("port-uninhabited",
        game => AllPlanets(game).First(planet => planet.owner == OwnerType.None));

    [Fact]
    public void Space_takes_off() => GameFixture.InGame(
        game =>
        {
            TestHand.Strike(Key.Space);
            TestWindow.StepUntil(() => ContextManager.Instance.Current == GameContext.SPACE);
            GameFixture.Settle();
            Assert.False(game.Player.IsLanded());
            Assert.Empty(SceneObject.GetAll<PortScreen>());
        },
        game => game.Player.SetPort(game.Player.CurrentStar.planetList.First(HasCouncil)));

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void Every_port_can_be_shown(Language language) => TestScreen.Run(
        ui =>
        {
            var (galaxy, player) = (Galaxy.Instance, GameController.Instance.player!);
            IHasSpaceport[] ports = [.. galaxy.starList.SelectMany(star => star.planetList), .. galaxy.spaceBaseList];
            foreach (var port in ports)
            {
                player.SetPort(port);
                var screen = ui.LoadMenu(UIManager.landChatKey, new PortScreen(port, player));
                ui.Root.LayOut();
                Assert.All(screen.Subtree().OfType<Label>(), label =>
                {
                    Assert.False(label.IsCut, label.Text);
                    Assert.DoesNotMatch(@"\w_\w|<[A-Z]\w+>", label.Text);
                });
            }
        },
        start: () => TestGame.Start(), language: language);

    private static bool HasCouncil(Planet planet) => planet.owner <= OwnerType.Vize;

    private static IEnumerable<Planet> AllPlanets(TestGame game) =>
        game.Galaxy.starList.SelectMany(star => star.planetList);

    private static void Landed(string picture, Func<TestGame, IHasSpaceport> find, int height = 1080,
        Language language = Language.English) => GameFixture.InGame(
        game =>
        {
            TestScreen.Keep(picture);
            Assert.Contains(TestHand.Texts(), text => text.Contains(game.Player.propPort!.Name));
        },
        game => game.Player.SetPort(find(game)), height: height, language: language);
}
