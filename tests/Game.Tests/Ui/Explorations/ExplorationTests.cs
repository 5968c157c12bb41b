/*
 * Tests the exploration page of a planet without an owner: sending probes, taking them back,
 * collecting finds and scrolling through many. The second function given to GameFixture.InGame
 * runs first; it picks the planet, makes it the player's port and supplies the probes. The first
 * then works the page by names and keys, and checks the result with the explorer service and the
 * ship's own list.
 */
using Vexils.Game.Ui.Explorations;
using Vexils.Game.Ui.Hud.Bars;
using Vexils.Game.Ui.Items;
using Vexils.World.Shortcuts;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Ui.Explorations;

public sealed class ExplorationTests
{
    private static IExplorerService Probes => ServiceLocator.Get<IExplorerService>();

    [Theory]
    [InlineData(Language.English, 1080)]
    [InlineData(Language.Russian, 720)]
    public void Probes_are_sent_and_taken_back_and_finds_are_taken(Language language, int height)
    {
        // Filled in while the game is prepared and read by the test itself, which is why it stands
        // outside both functions and is null only until then.
        Planet? planet = null;
        GameFixture.InGame(
            game =>
            {
                TestScreen.Keep("exploration-empty");
                var probe = game.Player.ship.GetExplorerList()[0];
                TestHand.Click(probe.propName);
                TestHand.Strike(Key.Enter);
                TestWindow.StepSeconds(.5f);
                Assert.Equal([probe], Probes.GetExplorers(planet!));
                TestScreen.Keep("exploration-working");

                // The first probe has left the ship's list by now, so index 0 gives the other one.
                var second = game.Player.ship.GetExplorerList()[0];
                TestHand.Click(second.propName);
                TestHand.Strike(Key.Enter);
                TestWindow.StepSeconds(.5f);
                Assert.Equal([probe, second], Probes.GetExplorers(planet!));

                // Chooses the first of the probes at work, so that the one taken back is the first
                // sent and the second stays.
                TestHand.Strike(Key.D1);
                TestWindow.StepSeconds(.5f);
                TestHand.Click("UI_Exploration_TakeBack".Translate());
                TestWindow.StepSeconds(.5f);
                Assert.Equal([second], Probes.GetExplorers(planet!));
                Assert.Contains(probe, game.Player.ship.GetExplorerList());

                // Leaves a single unit to explore, so one turn finishes the planet and the finds
                // can be collected without waiting for days.
                planet!.propPlanetExploredSpace = planet.planetSpace - 1;
                Probes.Turn(0);
                game.Orders.Do(game.Orders.RecallingProbe(second));
                TestWindow.StepSeconds(.5f);
                TestHand.Click(Probes.GetLostItems(planet)![0].propName);
                TestWindow.StepSeconds(.5f);
                TestScreen.Keep("exploration-found");
                var voice = PanelBottomController.Loaded!.TaskCorner.Taken;
                // An empty area would overlap nothing, and the check after it would pass without
                // saying anything.
                Assert.False(voice.IsEmpty);
                Assert.DoesNotContain(SceneObject.GetAll<Exploration>().Single().GetAllBelow<Panel>(),
                    panel => panel.Bounds.Overlaps(voice));
                Assert.Contains("UI_Exploration_NothingLeft".Translate(), TestHand.Texts());

                TestHand.Click(probe.propName);
                TestWindow.StepSeconds(.5f);
                // Choosing the probe must mark its own row and no other; Assert.Single fails on
                // none as well as on two.
                Assert.Equal(probe, Assert.Single(SceneObject.GetAll<ItemRow>(), row => row.IsChosen).Item);
            },
            game =>
            {
                planet = game.Galaxy.planetList.First(each => each.owner == OwnerType.None);
                game.Player.SetPort(planet);
                var items = ServiceLocator.Get<IItemService>();
                for (int i = 0; i < 2; i++)
                    game.Player.AddToStorage(items.CreateExplorer(i, OwnerType.People, i, (ExplorerType)i));
            },
            height: height, language: language);
    }

    [Fact]
    public void A_probe_takes_the_place_of_another_only_where_the_player_says_so()
    {
        Planet? planet = null;
        Explorer[] probes = [];
        GameFixture.InGame(
            game =>
            {
                Send(probes[1]);
                // The first probe was sent during preparation, so this one fills the second place.
                Assert.Equal(probes[..2], Probes.GetExplorers(planet!));

                // Nobody controls a third one yet.
                Assert.Equal(2, game.Player.SatelliteMayControl());
                // With both places taken and none chosen, Enter must change nothing.
                Send(probes[2]);
                Assert.Equal(probes[..2], Probes.GetExplorers(planet!));

                // Now the place of the first probe is chosen, so the third may replace it. Probes
                // 1 and 2 remain at work and probe 0 returns to the ship.
                TestHand.Strike(Key.D1);
                TestWindow.StepSeconds(.5f);
                Send(probes[2]);
                Assert.Equal(probes[1..], Probes.GetExplorers(planet!));
                Assert.Equal([probes[0]], game.Player.ship.GetExplorerList());
            },
            game =>
            {
                planet = game.Galaxy.planetList.First(each => each.owner == OwnerType.None);
                game.Player.SetPort(planet);
                var items = ServiceLocator.Get<IItemService>();
                probes = [.. Enumerable.Range(0, 3).Select(i =>
                    items.CreateExplorer(i, OwnerType.People, i, (ExplorerType)i))];
                Array.ForEach(probes, game.Player.AddToStorage);
                // Sent by an order and not through the page, so the test begins with one place
                // taken. The probes must be in the storage before that.
                Assert.True(game.Orders.Do(game.Orders.SendingProbe(probes[0], 0)));
            });

        // Clicks the probe by its name and confirms with Enter. Whether it is really sent is left
        // to the caller to check, since one call is meant to have no effect.
        static void Send(Explorer probe)
        {
            TestHand.Click(probe.propName);
            TestWindow.StepSeconds(.5f);
            TestHand.Strike(Key.Enter);
            TestWindow.StepSeconds(.5f);
        }
    }

    [Fact]
    public void Whoever_carries_many_probes_scrolls_through_them() => GameFixture.InGame(
        _ =>
        {
            TestScreen.Keep("exploration-laden");
            // However many probes there are, no panel may reach into the strip kept free at the
            // foot of the screen.
            Assert.All(SceneObject.GetAll<Exploration>().Single().GetAllBelow<Panel>(), panel =>
                Assert.True(panel.Bounds.Bottom <= Screen.Height - Sizes.BelowPanels));
        },
        game =>
        {
            ShortcutTable.Take("All probes");
            game.Player.SetPort(game.Galaxy.planetList.First(each => each.owner == OwnerType.None));
        });
}
