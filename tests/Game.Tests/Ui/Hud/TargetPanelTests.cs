/*
 * Checks the panel that opens for whatever is selected in space: its look, its place on the screen
 * and the orders its buttons give. Stage prepares most scenes with a ship, a crate of medicine and
 * a bomb, and Neighbour and Crate find the first two again from the live game instead of keeping
 * references. Select opens a panel from code and waits for it, while tests about aiming click on
 * the screen point of the thing. Results are read from the order state, the texts shown and the
 * bounds of the panel.
 */
using Vexils.Game.Space;
using Vexils.Game.Space.Hand;
using Vexils.Game.Tests.Space;
using Vexils.Game.Ui.Hud.Bars;
using Vexils.Game.Ui.Hud.Overlay;
using Vexils.Game.Ui.Hud.Targets;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Ui.Hud;

public class TargetPanelTests
{
    /// <summary>
    /// Asserts nothing about the fit, which is to be judged from the kept screens. It fails by
    /// itself only when a panel cannot be built or drawn, or when the galaxy lacks one of the
    /// kinds.
    /// </summary>
    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void Every_kind_of_thing_has_a_panel_that_fits(int height, Language language) => GameFixture.InGame(
        game =>
        {
            var star = game.Player.CurrentStar;
            Select(Neighbour(game));
            TestWindow.StepSeconds(1.5f);
            TestScreen.Keep("hud-target");
            // Puts away the real panel, so that it does not lie over the sheet built below.
            SpaceSelection.HideSelection();

            // Searched in the whole galaxy, because the current star need not hold a Rurer.
            var stranger = game.Galaxy.starList.SelectMany(other => other.allActorsList).OfType<Rurer>().First();
            // Ten panels in five columns make two rows.
            var sheet = new Grid { Columns = 5, Gap = 20, Margin = (28, 30), Width = Length.Fill };
            sheet.Add(
                new UITargetShip(Neighbour(game)), new UITargetShip(stranger), new UITargetShip(game.Player),
                new UITargetStation(game.Galaxy.spaceBaseList[0]), new UITargetItem(Crate(game)),
                new UITargetPlanetLive(star.planetList.First(planet => planet.owner != OwnerType.None)),
                new UITargetPlanetDead(star.planetList.First(planet => planet.owner == OwnerType.None)),
                new UITargetTechLevelStation(game.Galaxy.techLevelStations[0]), new UITargetStar(star),
                new UITargetAsteroid(star.allAsteroids[0]));
            // The top and bottom bars would take room from the sheet.
            UIManager.Instance.UnloadMenus(UIManager.topPanelKey, UIManager.bottomPanelKey);
            UIManager.Instance.LoadMenu("Sheet", sheet);
            TestWindow.StepSeconds(.5f);
            TestScreen.Keep("hud-target-panels");
        },
        Stage,
        height: height,
        language: language);

    [Fact]
    public void Land_gives_the_order_and_closes_the_panel() => GameFixture.InGame(game =>
    {
        var planet = game.Player.CurrentStar.planetList.First(planet => planet.owner <= OwnerType.Vize);
        Select(planet);
        TestScreen.Keep("hud-target-planet");

        TestHand.Click("Land");

        Assert.Equal((GlobalTaskType.Land, planet), (game.Player.OrderType, game.Player.GetOrderObject()));
        // Giving the order must also clear the selection, which is what closes the panel.
        Assert.Null(SpaceSelection.Selected);
    });

    [Fact]
    public void Buttons_stay_where_a_hand_aims_even_while_the_camera_goes_to_their_thing() => GameFixture.InGame(
        game =>
        {
            foreach (ILogicObject thing in new ILogicObject[] { Neighbour(game), Crate(game) })
            {
                // Looks 16 units to the side of the thing, so that it is off centre and the camera
                // has a way to go once it is selected.
                Scenery.Eye.LookAt(TheMovie.Instance.FindMovieObject(thing)!.Place - new Vector3(16, 0, 0));
                TestWindow.StepSeconds(1);
                // Taken before the click and kept as a fixed screen point. Later the thing moves
                // away from it as the camera travels, while the pointer stays.
                var point = Scenery.Seen(thing);
                TestHand.Click(point);
                TestWindow.StepSeconds(.3f);
                var button = Button();
                Assert.False(Panel().Bounds.Contains(point), "A second click on the thing would hit its panel.");
                // Ten looks at steps of 0.2 seconds cover two seconds of the camera's way, so a
                // button that drifts off and comes back is caught as well.
                for (int i = 0; i < 10; i++)
                {
                    TestWindow.StepSeconds(.2f);
                    // The ring may still grow a little when the thing's finer model arrives.
                    Assert.True(
                        Vector2.Distance(button, Button()) < Sizes.ButtonHeight / 3,
                        $"It moved from {button} to {Button()}.");
                }
                // Guards the test itself: had the camera stood still, steady buttons would prove
                // nothing.
                Assert.True(Vector2.Distance(point, Scenery.Seen(thing)) > 50, "The camera has gone there.");
                // The next thing has to start without a panel, since Panel expects exactly one
                // menu and its current panel.
                SpaceSelection.HideSelection();
                TestWindow.StepSeconds(1);
            }

            // Looks the panel up again at each call, so the bounds compared are those of the
            // moment.
            TargetPanel Panel() => SceneObject.GetAll<TargetMenu>().Single().Panel!;
            Vector2 Button() => Panel().Actions.Bounds.Centre;
        },
        Stage);

    /// <summary>
    /// Puts the other ship to the lower right, the lower left and the upper left of the player, so
    /// that the panel has to find room on different sides.
    /// </summary>
    [Theory]
    [InlineData(2, -1)]
    [InlineData(-2, -1)]
    [InlineData(-2, 1)]
    public void A_panel_hides_neither_the_own_ship_nor_the_pointer(int across, int up) => GameFixture.InGame(
        game =>
        {
            var point = Scenery.Seen(Neighbour(game));
            TestHand.Click(point);
            TestWindow.StepSeconds(2);
            TestScreen.Keep($"hud-target-aside-{across}-{up}");

            var panel = SceneObject.GetAll<TargetMenu>().Single().Panel!.Bounds;
            // Asks where the own ship is seen now, after two seconds of camera movement, whereas
            // the pointer is still at the point clicked.
            Assert.False(panel.Contains(Scenery.Seen(game.Player)), "It hides the own ship.");
            Assert.False(panel.Contains(point), "It hides the pointer.");
        },
        game =>
        {
            // Stage sets the neighbour's position too, so it has to run before the case's own
            // offset is written.
            Stage(game);
            Neighbour(game).ship.position = game.Player.Position + new Vector2(across, up);
        });

    [Fact]
    public void Attack_is_the_gold_order_only_against_an_enemy_or_quarry_without_a_truce() => GameFixture.InGame(
        game =>
        {
            var (player, other) = (game.Player, Neighbour(game));
            // The border lies between 11 and 10: at 11 the gold button is still "Approach", at 10
            // it turns to "Attack".
            Think(11);
            Assert.Equal("Approach", Gold());
            Think(10);
            Assert.Equal("Attack", Gold());

            // Full sympathy rules out enmity as the cause, so the "Attack" that follows comes from
            // the hunt. The truce then outweighs even that.
            Think(100);
            Hunt(game, other);
            Assert.Equal("Attack", Gold());
            player.TruceWithActor(other);
            Assert.Equal("Approach", Gold());

            void Think(int relation) => other.relations.SetValueToCalculated(player, new Percent(relation));
            // Builds a new panel for each question, so the answer reflects the relation just set.
            // Single also demands that there is exactly one gold button.
            string Gold() => new UITargetShip(other).Actions.Children
                .SelectMany(row => row.Children).OfType<PennantButton>()
                .Single(button => button.Face.Kind == PennantKind.Gold).Face.Text;
        },
        Stage);

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void Whoever_is_hunted_for_pay_is_marked_whatever_he_thinks_of_the_player(int height, Language language) =>
        GameFixture.InGame(
            game =>
            {
                var prey = Neighbour(game);
                // The best relation is chosen so that it would show its own name if the hunt did
                // not take its place.
                prey.relations.SetValueToCalculated(game.Player, new Percent(100));
                Hunt(game, prey);
                Select(prey);
                TestScreen.Keep("hud-target-prey");
                Assert.Contains("UI_Target_Prey".Translate(), TestHand.Texts());
                Assert.DoesNotContain(LocalizationManager.GetRelationsName(100), TestHand.Texts());
                Assert.Equal(UIInfoType.HIGHLIGHT, Moods.Of(prey, game.Player));
            },
            Stage,
            height: height,
            language: language);

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void A_ship_without_a_hook_is_told_so(int height, Language language) => GameFixture.InGame(
        game =>
        {
            // Makes sure the setup worked, so that the refusal below can be put down to the
            // missing hook.
            Assert.Null(game.Player.ship.CargoHook);
            Assert.False(game.Orders.SetOrderTakeDrop(Crate(game), withMove: true));
            TestWindow.StepSeconds(1);
            TestScreen.Keep("hud-no-hook");
            Assert.Contains("UI_CantTakeLoot_NoHook_Title".Translate(), TestHand.Texts());
        },
        game =>
        {
            Stage(game);
            // Runs after Stage and destroys the hook instead of unequipping it, so none is left in
            // the hold. A ship that has none is left as it is.
            if (game.Player.ship.CargoHook is { } hook)
                game.Player.RemoveFromStorage(hook, destroy: true);
        },
        height: height,
        language: language);

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void A_full_hold_is_not_blamed_on_the_hook(int height, Language language) => GameFixture.InGame(
        game =>
        {
            Select(Crate(game));
            TestScreen.Keep("hud-loot-for-cubits");
            game.Orders.SetOrderTakeDrop(Crate(game), withMove: true);
            TestWindow.StepSeconds(1);
            Assert.Contains("UI_CantTakeLoot_NoRoom_Title".Translate(), TestHand.Texts());
        },
        game =>
        {
            Stage(game);
            // The free space is measured after Stage has stored the bomb, so the food fills
            // exactly what remains.
            game.Player.AddToStorage(ServiceLocator.Get<IItemService>().CreateGoods(
                ItemType.Food, game.Player.ship.FreeSpace()));
        },
        height: height,
        language: language);

    [Fact]
    public void An_attack_can_be_called_off() => GameFixture.InGame(
        game =>
        {
            Select(Neighbour(game));
            TestHand.Click("Attack");
            Assert.True(game.Orders.IsPlayerTarget(Neighbour(game)));

            // Selecting again brings up a panel for the new state, in which "Hold fire" can be
            // clicked.
            Select(Neighbour(game));
            TestHand.Click("Hold fire");
            Assert.False(game.Orders.IsPlayerTarget(Neighbour(game)));
            Assert.Equal(GlobalTaskType.None, game.Player.OrderType);
        },
        Stage);

    [Fact]
    public void A_weapon_aimed_elsewhere_is_freed_before_it_is_aimed_again() => GameFixture.InGame(
        game =>
        {
            GameSettings.EnableCasualAttackMode(false);
            var weapon = game.Player.ship.GetEquipedWeapons().First();
            // Gives one weapon another target first, so that the panel opens on a ship at which
            // this weapon is not aimed.
            game.Orders.SetOrderWeaponTarget(weapon, Crate(game));
            Select(Neighbour(game));
            TestHand.Click("Attack");
            TestWindow.StepSeconds(.3f);
            TestScreen.Keep("hud-weapons");

            // The first click only takes the weapon off the crate, and the second aims it at the
            // selected ship. One click must not do both.
            TestHand.Click(weapon.GetShortName());
            Assert.Null(game.Player.GetWeaponTarget(weapon));
            TestHand.Click(weapon.GetShortName());
            Assert.Same(Neighbour(game), game.Player.GetWeaponTarget(weapon));

            // With a weapon aimed, this click clears the marks. The next one opens the choice
            // again, from which "All weapons" sets one mark per weapon.
            TestHand.Click("Attack");
            Assert.Empty(game.Player.GetAttackMarks());
            TestHand.Click("Attack");
            TestHand.Click("All weapons");
            Assert.Equal(game.Player.ship.WeaponCount, game.Player.GetAttackMarks().Count);
        },
        Stage);

    [Fact]
    public void Pricing_loot_leaves_the_hold_alone() => GameFixture.InGame(
        game =>
        {
            // The amount aboard is compared with itself around the selection, because the crate
            // holds the same kind of goods and a price worked out by trial loading would show up
            // here.
            var before = game.Player.ship.GetGoods(ItemType.Medicine);
            Select(Crate(game));
            Assert.Equal(before, game.Player.ship.GetGoods(ItemType.Medicine));

            TestHand.Click("Loot");
            Assert.True(game.Player.GoingToTakeItem(Crate(game)));
        },
        Stage);

    [Fact]
    public void What_lacked_one_cubit_can_be_had_as_soon_as_that_is_taken() => GameFixture.InGame(
        game =>
        {
            // One cubit below the price is the highest balance at which the button must still be
            // disabled.
            game.Player.propPlatinum =
                IAPManager.GetPremiumItemPrice(IAPManager.OverweightPickUp, GameCurrency.CUBITS_REAL) - 1;
            Select(Crate(game));
            TestScreen.Keep("hud-loot-too-dear");
            Assert.False(Loot().IsEnabled);

            // The panel stays open meanwhile, so the button has to notice the new balance without
            // another selection.
            TestHand.Click(SceneObject.GetAll<CubitPurse>().Single());
            TestWindow.StepSeconds(1);
            TestScreen.Keep("hud-loot-affordable");
            Assert.True(Loot().IsEnabled);

            OrderButton Loot() => SceneObject.GetAll<TargetMenu>().Single().Panel!.GetAllBelow<OrderButton>()
                .Single(button => button.Face.Text == "UI_Target_Loot".Translate());
        },
        game =>
        {
            Stage(game);
            game.Player.ship.UnEquip(game.Player.ship.CargoHook!);
        });

    [Fact]
    public void The_bomb_is_offered_while_there_is_one() => GameFixture.InGame(
        game =>
        {
            Select(game.Player);
            TestHand.Click("Drop the bomb");
            Assert.False(game.Player.HaveBomb());

            // Stage stores a single bomb, so once it is dropped a new panel for the own ship must
            // lack the button.
            Select(game.Player);
            Assert.DoesNotContain("Drop the bomb", TestHand.Texts());
        },
        Stage);

    /// <summary>
    /// Gives the first match in the star's list, so repeated calls mean the same ship as long as it
    /// stays in space and the list keeps its order. It throws when there is none.
    /// </summary>
    private static Character Neighbour(TestGame game) =>
        game.Player.CurrentStar.allActorsList.First(actor =>
            actor is { isPlayer: false, inSpace: true } and not SpaceBase);

    /// <summary>
    /// Accepts the quest straight through the service. The end lies 30 turns ahead, so it does not
    /// run out during a test.
    /// </summary>
    private static void Hunt(TestGame game, Character prey) => ServiceLocator.Get<IQuestService>().QuestAccept(
        game.Player,
        new QuestInfo
        {
            type = QuestType.KillShip, planet = game.Player.ship.homePlanet!, obj = prey,
            endTurn = game.Galaxy.turn + 30,
        },
        0);

    /// <summary>
    /// Searches the things shown in the scene, so a crate is found once it has a visual. The type
    /// of goods has to match what Stage puts in.
    /// </summary>
    private static SpaceContainer Crate(TestGame game) =>
        TheMovie.Instance.Visuals.Select(visual => visual.logic).OfType<SpaceContainer>()
            .First(container => container.item?.type == ItemType.Medicine);

    /// <summary>A ship and a crate within radar range, and a bomb in the hold.</summary>
    private static void Stage(TestGame game)
    {
        var (player, items) = (game.Player, ServiceLocator.Get<IItemService>());
        // The ship and the crate get opposite offsets, (2, -1) and (-2, 1), so they lie on either
        // side of the player and do not cover each other.
        Neighbour(game).ship.position = player.Position + new Vector2(2, -1);
        var crate = new SpaceContainer(player.CurrentStar, items.CreateGoods(ItemType.Medicine, 12));
        crate.SetDirectPosition(player.Position + new Vector2(-2, 1));
        player.CurrentStar.AddDropItem(crate);
        player.AddToStorage(items.CreateArtefact(ItemType.ArtefactBomb, OwnerType.People));
    }

    /// <summary>
    /// Skips the mouse, so it works wherever the thing is. The wait lets the panel appear before a
    /// test clicks on one of its texts.
    /// </summary>
    private static void Select(object thing)
    {
        SpaceSelection.Select(thing);
        TestWindow.StepSeconds(1.5f);
    }
}
