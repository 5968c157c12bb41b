/*
 * Drives the ship fitting screen with simulated keys and clicks, then checks the ship, its hold
 * and the player's purse. Each test hands its body to GameFixture.InGame, and most add Land or
 * Equip to stock the player first; Land puts the ship in a port and then runs Equip, so tests in
 * port and in space share the same goods. ClickRow and ClickPlace look up widgets by the item or
 * place they stand for, which keeps the tests free of layout and language. Tests step or settle
 * the window before they read widgets, because the screen follows input only as time passes.
 */
using Vexils.Game.Ui.Fitting;
using Vexils.Game.Ui.Items;
using Vexils.World.Shortcuts;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Ui;

public sealed class FittingTests
{
    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void Parts_change_places_and_what_leaves_the_ship_is_asked_for_first(int height, Language language) =>
        GameFixture.InGame(game =>
        {
            var (player, ship) = (game.Player, game.Player.ship);
            var old = ship.GetEquipedWeapons()[0];
            var spare = (Weapon)ship.storage.HoldContents(ToggleEquipGroups.Weapons)[0];
            // The number is read before the exchange, since it serves both as the place to click
            // and as the number the spare must have afterwards.
            int mount = old.slotNum;
            TestHand.Strike(Key.I);
            ClickRow(spare);
            ClickPlace(SlotType.Weapon, mount);
            GameFixture.Settle();
            TestScreen.Keep("fitting");

            TestHand.Strike(Key.Enter);
            // Enter fits the chosen row into the chosen place. The flag explotable is true for a
            // mounted part, so it must have passed from the old weapon to the spare.
            Assert.Equal((true, mount, false), (spare.explotable, spare.slotNum, old.explotable));

            ClickPlace(SlotType.Weapon, mount);
            ClickRow(old);
            // Purse and price are noted before the sale, because the sale changes the first and
            // takes away the weapon the second is worked out from.
            int money = player.propMoney, price = game.Orders.SellCost(old);
            TestHand.Click("UI_Fitting_Sell".Translate());
            // The button only raises a question, so the weapon must still be aboard until Enter
            // answers it.
            Assert.True(ship.Contains(old));
            TestScreen.Keep("fitting-question");
            TestHand.Strike(Key.Enter);
            Assert.Equal((false, money + price), (ship.Contains(old), player.propMoney));
        }, Land, height: height, language: language);

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void No_figure_of_a_part_runs_under_what_can_be_done_with_it(Language language) => GameFixture.InGame(
        game =>
        {
            // Single also guards the preparation: it throws unless the hold has exactly one part
            // of this group.
            var hook = (Equipment)game.Player.ship.storage.HoldContents(ToggleEquipGroups.MiscEquip).Single();
            TestHand.Strike(Key.I);
            TestHand.Strike(Key.D5);
            ClickRow(hook);
            GameFixture.Settle();
            TestScreen.Keep("fitting-figures");
            var strip = SceneObject.GetAll<ItemStrip>().Single();
            // The labels inside Actions are taken out first, since they belong to the right-hand
            // side. The right edge of the others may touch the left edge of Actions but not pass
            // it, and the label's text is the message on failure.
            Assert.All(strip.GetAllBelow<Label>().Except(strip.Actions.GetAllBelow<Label>()),
                label => Assert.True(label.Bounds.Right <= strip.Actions.Bounds.X, label.Text));

            // The only place for it is taken, and whoever clicks all the same is told what to do.
            TestHand.Click("UI_Fitting_Fit".Translate());
            TestWindow.Step(2);
            // Hook chosen but no place chosen: the button must answer with advice and leave the
            // part in the hold.
            Assert.Contains("UI_Fitting_ChoosePlace".Translate(), TestHand.Texts());
            Assert.False(hook.explotable);
        },
        game =>
        {
            Land(game);
            game.Player.AddToStorage(Make(ItemType.CargoHook, 20, 3));
        }, height: 720, language: language);

    [Theory]
    [InlineData(720, Language.Russian, true)]
    [InlineData(720, Language.Russian, false)]
    [InlineData(1080, Language.English, true)]
    public void A_narrow_list_has_room_for_the_figures_of_a_weapon(int height, Language language, bool isInPort) =>
        GameFixture.InGame(
            _ =>
            {
                TestHand.Strike(Key.I);
                TestHand.Strike(Key.D2);
                GameFixture.Settle();
                TestScreen.Keep(isInPort ? "fitting-weapons" : "fitting-weapons-away");
                var rows = SceneObject.GetAll<ItemRow>().Where(row => row.Item is Weapon).ToList();
                // Assert.All passes on an empty list, so this count keeps the checks below from
                // succeeding when no rows are shown.
                Assert.True(rows.Count > 3);
                // The last piece of the card's line must also stand in the row's short note: from
                // "a · b · c" that is "c". A line without the separator is compared whole.
                Assert.All(rows, row => Assert.Contains(row.Card!.Line.Split(" · ")[^1],
                    row.GetAllBelow<ShortNote>().Single().Text));
                Assert.All(rows.SelectMany(row => row.GetAllBelow<Label>()), label => Assert.False(label.IsCut));
            },
            game =>
            {
                // Land also runs Equip, so the case away from a port goes without that stock and
                // relies on the shortcut for its weapons.
                if (isInPort)
                    Land(game);
                ShortcutTable.Take("All weapons of today");
            },
            height: height, language: language);

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void A_notice_opens_the_hold_with_the_thing_it_speaks_of(Language language) => GameFixture.InGame(game =>
    {
        var ship = game.Player.ship;
        var artefact = ship.storage.HoldContents().OfType<Artefact>().First();
        // The screen is opened with the artefact as its argument and no row is clicked, so the
        // choice checked below can come only from that argument.
        Front.Flow.OpenScreen(ScreenType.FIT, artefact);
        GameFixture.Settle();
        TestScreen.Keep("fitting-hold");
        Assert.Contains(SceneObject.GetAll<ItemRow>(), row => row.IsChosen && row.Item == artefact);
        // Enter acts on the chosen row, which proves that the choice made on opening is a working
        // one and not just a highlight.
        TestHand.Strike(Key.Enter);
        Assert.True(artefact.explotable);
    }, Land, language: language);

    [Fact]
    public void Of_two_things_that_do_not_belong_together_the_newer_choice_stays() => GameFixture.InGame(game =>
    {
        var ship = game.Player.ship;
        // The old tank is kept in a variable because ship.FuelTank will point to the new one after
        // the exchange.
        var (tank, old) = (Make(ItemType.FuelTank, 20, 2), ship.FuelTank!);
        game.Player.AddToStorage(tank);
        TestHand.Strike(Key.I);
        TestHand.Strike(Key.D3);
        // An engine place and a fuel tank do not match, so choosing the tank second must clear the
        // mark on the place.
        ClickPlace(SlotType.Engine, 0);
        ClickRow(tank);
        TestWindow.Step(2);
        Assert.DoesNotContain(SceneObject.GetAll<PlaceMark>(), mark => mark.IsChosen);

        // The only place for it is taken, and nobody has said that it should be cleared.
        TestHand.Strike(Key.Enter);
        Assert.Equal(old, ship.FuelTank);
        // This place does match the tank, so the row stays chosen beside it, the pair is complete
        // and Enter may exchange the two.
        ClickPlace(SlotType.FuelTanks, 0);
        TestWindow.Step(2);
        TestHand.Strike(Key.Enter);
        Assert.Equal(tank, ship.FuelTank);
    });

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void In_space_a_spare_hull_takes_the_place_of_the_old_one_which_is_packed_or_dropped(Language language) =>
        GameFixture.InGame(game =>
        {
            var (player, old) = (game.Player, game.Player.ship.propHull);
            var hull = player.ship.storage.HoldContents(ToggleEquipGroups.Hull).Single();
            TestHand.Strike(Key.I);
            TestHand.Strike(Key.D1);
            GameFixture.Settle();
            TestScreen.Keep("fitting-hull");
            ClickRow(hull);
            GameFixture.Settle();
            TestScreen.Keep("fitting-hulls");
            TestHand.Strike(Key.Enter);
            TestScreen.Keep("fitting-old-hull");
            TestHand.Click("UI_UnpackHull_DropBtn".Translate());
            // Contains must be false for the old hull: being replaced is not enough, as it could
            // still have been moved to the hold.
            Assert.Equal((hull, false), (player.ship.propHull, player.ship.Contains(old)));
        }, Equip, language: language);

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void In_space_a_cubit_mends_a_part_and_the_last_engine_stays(Language language) => GameFixture.InGame(game =>
    {
        var engine = game.Player.ship.Engine!;
        TestHand.Strike(Key.I);
        ClickPlace(SlotType.Engine, 0);
        GameFixture.Settle();
        // No tab key was struck, so the Engine group must have been opened by the click on the
        // engine's place.
        Assert.Equal(ToggleEquipGroups.Engine, ((ShipFitController)GameScreens.Instance.Current!).propState);
        TestHand.Click("UI_Fitting_Drop".Translate());
        TestScreen.Keep("fitting-away");
        Assert.Contains("FormShip_ThrowEngineError".Translate(), TestHand.Texts());

        TestHand.Click("Repair_Key".Translate());
        // Equip leaves 7 platinum and an engine at 40, so one repair has to end at 6 platinum and
        // FullDuration.
        Assert.Equal((6, Equipment.FullDuration), (game.Player.propPlatinum, engine.propDuration));
    }, Equip, language: language);

    [Fact]
    public void Banned_goods_leave_the_hold_only_after_a_warning() => GameFixture.InGame(game =>
    {
        var ship = game.Player.ship;
        int arms = ship.GetGoodsCount(ItemType.Arms);
        // Guards the scenario: with no arms aboard, or arms allowed here, the unchanged count at
        // the end would prove nothing.
        Assert.True(game.Player.IllegalGoods(ItemType.Arms) && arms > 0);
        TestHand.Strike(Key.I);
        TestHand.Strike(Key.D7);
        TestWindow.Step(2);
        TestHand.Click(SceneObject.GetAll<ItemRow>().Single(row => row.Item?.type == ItemType.Arms));
        TestWindow.Step(2);
        TestHand.Click("UI_Fitting_Sell".Translate());
        TestHand.Strike(Key.Enter);
        TestWindow.Step(2);
        TestScreen.Keep("fitting-banned");
        TestHand.Strike(Key.Enter);
        // The second Enter closes the warning without selling, so the count is the one read at the
        // start and no window is left open.
        Assert.Equal((false, arms), (UIManager.Instance.HasOpenWindow, ship.GetGoodsCount(ItemType.Arms)));
    }, Land);

    [Fact]
    public void Looking_at_the_ship_and_at_the_hangar_changes_nothing() => GameFixture.InGame(game =>
    {
        // The hash is taken before the first key, so a change to the galaxy that it covers shows
        // up at the end, whichever tab caused it.
        ulong before = WorldHash.Of(game.Galaxy);
        TestHand.Strike(Key.I);
        // Counting through the keys needs D1 to D7 to be consecutive enum values, which gives
        // seven rounds.
        for (var tab = Key.D1; tab <= Key.D7; tab++)
        {
            TestHand.Strike(tab);
            TestWindow.Step(2);
            TestHand.Strike(Key.Down);
            TestWindow.Step(2);
        }
        TestHand.Click("UI_BottomBar_Hangar".Translate());
        TestWindow.Step(2);
        Assert.Equal(before, WorldHash.Of(game.Galaxy));
    }, Land);

    [Fact]
    public void What_is_about_to_break_lights_the_way_to_it() => GameFixture.InGame(game =>
    {
        // The gun at 0 is broken and the engine at 10 is only worn; the checks below tell these
        // two states apart.
        var gun = game.Player.ship.GetEquipedWeapons()[0];
        (game.Player.ship.Engine!.propDuration, gun.propDuration) = (10, 0);
        TestWindow.StepSeconds(.5f);
        Assert.True(IsLit("UI_BottomBar_Ship"));
        TestHand.Click("UI_BottomBar_Ship".Translate());
        GameFixture.Settle();
        TestScreen.Keep("fitting-worn");
        // Only the broken gun may have a label in the hostile colour. The worn engine must not
        // appear in this list.
        Assert.Equal([gun], SceneObject.GetAll<PlaceMark>()
            .Where(mark => mark.GetAllBelow<Label>().Any(label => label.Colour == Palette.Hostile))
            .Select(mark => mark.Place.Item));
        ClickPlace(SlotType.Weapon, gun.slotNum);
        GameFixture.Settle();
        TestScreen.Keep("fitting-broken");
        // With the gun's place chosen, the worn engine still lights its own tab, while the
        // sensors, left untouched, stay dark.
        Assert.Equal((true, false), (IsLit("UI_Tabs_Engines"), IsLit("UI_Tabs_Sensors")));

        // Single throws when no button has this text, so a missing button fails the test instead
        // of passing for an unlit one.
        static bool IsLit(string name) => SceneObject.GetAll<PennantFace>()
            .Single(face => face.Text == name.Translate()).HasNews;
    });

    /// <summary>
    /// Takes the first planet of the current star whose owner stands at or before Vize in the
    /// enum's order, and throws if there is none. The port is set before the goods are added.
    /// </summary>
    private static void Land(TestGame game)
    {
        game.Player.SetPort(game.Player.CurrentStar.planetList.First(planet => planet.owner <= OwnerType.Vize));
        Equip(game);
    }

    /// <summary>
    /// The amounts are fixed because tests count on them: 7 platinum and an engine at 40 are the
    /// starting point of the repair test.
    /// </summary>
    private static void Equip(TestGame game)
    {
        var player = game.Player;
        (player.propMoney, player.propPlatinum) = (12_450, 7);
        // The level shifts the enum value and the size alike: level 3 gives the type three past
        // LaserManufactured with size 23, level 1 the next type with size 21.
        foreach (var level in new[] { 3, 2, 1 })
            player.AddToStorage(Make(ItemType.LaserManufactured + level, 20 + level, level));
        player.AddToStorage(Make(ItemType.ArtefactRadar, 8, 1));
        player.AddToStorage(ServiceLocator.Get<IItemService>().CreateMicroModule(0));
        player.AddToStorage(ServiceLocator.Get<IItemService>()
            .CreateHull(540, 2, OwnerType.Duvivu, HullType.Vexil, 1, false));
        player.AddGoods(ItemType.Medicine, 12, 12 * 34);
        player.ship.Engine!.propDuration = 40;
    }

    /// <summary>
    /// Two steps let the list catch up with the last input. Single then fails if the item has no
    /// row on the open tab or has more than one.
    /// </summary>
    private static void ClickRow(Item item)
    {
        TestWindow.Step(2);
        TestHand.Click(SceneObject.GetAll<ItemRow>().Single(row => row.Item == item));
    }

    /// <summary>
    /// Kind and number are compared together, because numbers repeat between kinds: Engine 0 and
    /// FuelTanks 0 are different places.
    /// </summary>
    private static void ClickPlace(SlotType kind, int number)
    {
        TestWindow.Step(2);
        TestHand.Click(SceneObject.GetAll<PlaceMark>()
            .Single(mark => (mark.Place.Kind, mark.Place.Number) == (kind, number)));
    }

    /// <summary>
    /// The owner follows from the level by remainder, so level 3 gives owner value 3 and level 5
    /// would give 0. The cast throws for a type that is not equipment.
    /// </summary>
    private static Equipment Make(ItemType type, int size, int level) => (Equipment)
        ServiceLocator.Get<IItemService>().CreateItem(type, size, level, (OwnerType)(level % 5))!;
}
