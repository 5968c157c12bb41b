/*
 * Puts the shared widgets for items (lists, mounts, comparison panels, the ship chart) on a bare
 * menu and checks them apart from the real screens. Each test starts a game through
 * TestScreen.Run, takes its ship from there and makes further items with Make or the item service.
 * Some tests assert on choice, marks and rows, while others only keep a picture to be looked at.
 * Settle comes before pictures and before clicks that need a finished layout.
 */
using Vexils.Game.Ui.Items;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Ui.Items;

/// <summary>The pieces of all screens that show items, set up as a market and as a ship's screen.</summary>
public sealed class ItemScreenTests
{
    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void A_ware_is_tied_to_what_it_would_replace(Language language) => TestScreen.Run(ui =>
    {
        var player = GameController.Instance.player!;
        var ship = player.ship;
        var wares = new ItemList { Ship = ship, Dress = (row, item) => row.Value = Numbers.Grouped(item.PriceBuy()) };
        var mounts = new PlaceList();
        var panel = new ItemPanel { X = 1262, Y = 128, Width = ItemPanel.UsualWidth, Height = 822, Rod = Palette.Gold };
        // Joins the three parts: the ware chosen in the list picks the mount it would go to, and
        // the panel compares it with what sits there, or with nothing if the mount is empty. The
        // cast expects equipment, and a cleared choice would fail in it.
        wares.ChoiceChanged = item =>
        {
            var part = (Equipment)item!;
            mounts.Chosen = ship.storage.PlaceFor(part);
            panel.Compare(mounts.Chosen?.Item, part, ship);
            // Replace keeps one button however often the choice changes, and that button buys the
            // ware captured here.
            panel.Actions.Replace(new DeedButton("UI_Shop_BuyFit".Translate(), Icon.Ship,
                () => ServiceLocator.Get<IPlayerControllerService>().Buying(part), kind: PennantKind.Gold));
        };
        var figures = new ShipFiguresView { Margin = (10, 8) };
        figures.Show(ship);
        // The two ties form one line from the chosen ware over the chosen mount to the panel. They
        // are created before anything is chosen, so they have to follow the later choice.
        ui.LoadMenu("Market", new TestMenu
        {
            Items =
            [
                new GroupTabs("UI_Tabs_Goods".Translate(), _ => { }),
                new ListPanel("UI_Shop_ForSale".Translate(), "UI_Shop_Price".Translate())
                {
                    X = 214, Y = 128, Width = 560, Height = 822,
                    Items =
                    [
                        wares, new Row
                        {
                            Width = Length.Fill, Gap = Sizes.SmallGap,
                            Items =
                            [
                                new ItemCase(Make(ItemType.Radar, 20, 3), 623),
                                new ItemCase(ServiceLocator.Get<IItemService>().CreateMicroModule(0), 910),
                            ],
                        },
                    ],
                },
                new ListPanel("UI_Shop_Fitted".Translate())
                    { X = 798, Y = 128, Width = 440, Height = 822, Items = [mounts, new Rule(), figures] },
                panel,
                new Tie(wares.ChosenPlace, mounts.ChosenPlace), new Tie(mounts.ChosenPlace, () => panel.Knot),
            ],
        });
        // Fills the weapon places that are still empty, so that the chosen laser has something to
        // be compared with.
        foreach (var place in ship.storage.Places(SlotType.Weapon).Where(place => place.Item is null))
            ship.AddEquip(ItemType.Rocket, Make(ItemType.Rocket, 20, 1));
        mounts.Show(ship, ToggleEquipGroups.Weapons);
        // Eight lasers of rising type, level and size: level 1 has size 23, level 8 has size 44.
        wares.Show(Enumerable.Range(1, 8)
            .Select(level => Make(ItemType.LaserManufactured + level, 20 + 3 * level, level)));

        Settle();
        // Index 1 is the laser of level 2 with size 26. The click goes through the row, so
        // ChoiceChanged runs as it would for a player.
        TestHand.Click(SceneObject.GetAll<ItemRow>().Single(row => row.Item == wares.Listed[1]));
        Settle();
        TestScreen.Keep("items-market");
    }, start: () => TestGame.Start(), language: language);

    [Fact]
    public void A_hull_is_compared_with_the_ships_own() => TestScreen.Run(ui =>
    {
        var ship = GameController.Instance.player!.ship;
        var hull = ServiceLocator.Get<IItemService>().CreateHull(540, 2, OwnerType.Duvivu, HullType.Vexil, 1, false);
        var panel = new HullPanel { X = 1262, Y = 128, Width = ItemPanel.UsualWidth, Height = 822, Rod = Palette.Gold };
        var figures = new ShipFiguresView();
        ui.LoadMenu("Hulls", new TestMenu { Items =
            [new Panel { X = 798, Y = 128, Width = 440, Items = [figures] }, panel] });
        // The two views take the same pair differently: the panel wants the present hull first and
        // the new one second, the figures want the ship and then the new hull. The hull is not
        // fitted at any point.
        panel.Compare(ship.propHull, hull, ship);
        figures.Compare(ship, hull);
        Settle();
        TestScreen.Keep("items-hull");
    }, start: () => TestGame.Start());

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void A_thing_stands_alone_or_against_another_in_a_low_panel_too(Language language) => TestScreen.Run(ui =>
    {
        var ship = GameController.Instance.player!.ship;
        var engine = Make(ItemType.Engine, 30, 3);
        // Picks the first special module whose list of item types is exactly the engine, and so
        // gives the engine special traits to show.
        Equipment.SpecialToEquipment(Array.FindIndex(MicromoduleConfig.Instance.mMicroModuls,
            module => module is { special: true, itemType: [ItemType.Engine] }), engine);
        // The engine goes into the hold before it is shown, to match the label given to the upper
        // strip. The lower one compares it with the content of the place it would be fitted to.
        ship.AddItem(engine);
        ItemStrip alone = new() { X = 214, Y = 120, Width = 1262, Height = 298, Rod = Palette.Gold };
        ItemStrip compared = new() { X = 214, Y = 650, Width = 1262, Height = 298, Rod = Palette.Gold };
        ui.LoadMenu("Ship", new TestMenu { Items = [alone, compared] });
        alone.Show(engine, "UI_Item_InHold".Translate(), ship);
        alone.Actions.Add(OfferButtons.For(engine));
        compared.Compare(ship.storage.PlaceFor(engine), engine);
        Settle();
        TestScreen.Keep("items-ship");
    }, start: () => TestGame.Start(), language: language);

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void The_workshop_shows_what_a_change_would_bring(Language language) => TestScreen.Run(ui =>
    {
        var ship = GameController.Instance.player!.ship;
        var laser = ship.GetEquipedWeapons()[0];
        // A known start value, checked again below to prove that showing an upgrade does not carry
        // it out.
        laser.researchLevel = 1;
        var list = new ItemList(50) { Ship = ship, Dress = (row, _) => row.ShowsUpgrades = row.ShowsHold = true };
        var upgrade = new UpgradePanel { X = 1412, Y = 128, Width = 480, Height = 822, Rod = Palette.Gold };
        var module = new ModulePanel { X = 640, Y = 640, Width = 740, Rod = Palette.Gold };
        ui.LoadMenu("Workshop", new TestMenu { Items =
        [
            new ListPanel("UI_Workshop_Equipment".Translate(), "UI_Workshop_Upgraded".Translate())
                { X = 214, Y = 128, Width = 400, Height = 822, Items = [list] },
            upgrade, module,
        ] });
        list.Show(ship.GetEquipmentList());
        // Shows the same laser and features again with another specialist, which is how the test
        // finds out whether a mark survives.
        void Show(SpecialistLevel specialist) => upgrade.Show(
            laser, [UpgradeItemFeature.WeaponDamage, UpgradeItemFeature.WeaponRange], specialist);
        Show(SpecialistLevel.Mid);
        // Takes the first module that lengthens the range and may go into this laser, so the
        // module panel has a real change to show.
        int fitting = Enumerable.Range(0, MicromoduleConfig.Instance.mMicroModuls.Length).First(number =>
            Equipment.ModuleInfo(number)[BonusItem.WRadius] > 0 && MicroModule.MayAddToItem(number, laser));
        Assert.True(module.Show(ServiceLocator.Get<IItemService>().CreateMicroModule(fitting), laser));

        var plates = SceneObject.GetAll<FeaturePlate>().ToList();
        // One mark at most: the second plate takes it over from the first, and a click on the
        // marked plate removes it.
        TestHand.Click(plates[0]);
        TestHand.Click(plates[1]);
        Assert.Equal((false, true, UpgradeItemFeature.WeaponRange), (plates[0].IsOn, plates[1].IsOn, upgrade.Marked));
        TestHand.Click(plates[1]);
        Assert.Null(upgrade.Marked);
        TestHand.Click(plates[0]);
        Show(SpecialistLevel.Hight);
        // The plates are fetched again, because the ones in the list may not be those on screen
        // after Show. The mark must outlast a mere change of specialist.
        Assert.Equal((true, UpgradeItemFeature.WeaponDamage),
            (SceneObject.GetAll<FeaturePlate>().First().IsOn, upgrade.Marked));
        Settle();
        TestScreen.Keep("items-workshop");
        Assert.Equal((1, false), (laser.researchLevel, laser.HasMicromodule()));
        // Once the laser itself has risen a level, the old mark no longer applies and has to be
        // gone.
        laser.researchLevel++;
        Show(SpecialistLevel.Hight);
        Assert.Null(upgrade.Marked);
    }, start: () => TestGame.Start(), language: language);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void All_that_a_ship_carries_is_tied_to_where_it_sits(bool isScanned) => TestScreen.Run(ui =>
    {
        // The scanned case needs a pirate with at least two weapons, the other takes the player's
        // own ship.
        var ship = Galaxy.Instance.allActors.First(actor =>
            isScanned ? actor is { shipType: TShipType.Pirate, ship.WeaponCount: > 1 } : actor.isPlayer).ship;
        List<ShipPlace> clicked = [];
        var chart = new ShipChart { Anchor = Anchor.Centre, Clicked = clicked.Add };
        if (!isScanned)
            chart.Lit = ToggleEquipGroups.Weapons;
        chart.Show(ship, isScanned);
        ui.LoadMenu("Chart", new TestMenu { Items = [chart] });
        Settle();

        TestHand.Click(SceneObject.GetAll<PlaceMark>().First(mark => mark.Place.Kind == SlotType.Weapon));
        // The first weapon mark has to stand for slot 0. Single on the clicked places also shows
        // that one click reports once.
        Assert.Equal(ship.GetEquipedWeapons().Single(weapon => weapon.slotNum == 0), clicked.Single().Item);
        chart.Chosen = clicked[0];
        Settle();
        TestScreen.Keep(isScanned ? "items-chart-scanned" : "items-chart");
    }, start: () => TestGame.Start());

    [Fact]
    public void Five_hundred_rows_cost_no_more_than_those_that_are_seen() => TestScreen.Run(ui =>
    {
        var list = new ItemList { Width = 500, Height = 700, X = 100, Y = 100 };
        ui.LoadMenu("Long", new TestMenu { Items = [list] });
        List<Item> items = [.. Enumerable.Range(0, 500).Select(i => Make(ItemType.LaserManufactured, 20 + i, 1))];
        list.Show(items);
        TestWindow.Step(2);
        // Inactive rows are counted too, so rows that were made and then hidden would not go
        // unnoticed. Of 500 items at most 16 may have a row.
        Assert.InRange(SceneObject.GetAll<ItemRow>(includeInactive: true).Count(), 9, 16);

        TestHand.Click(SceneObject.GetAll<ItemRow>().Single(row => row.Item == items[0]));
        TestHand.Strike(Key.End);
        TestWindow.StepSeconds(1);
        Assert.Equal(items[^1], list.Chosen);
        var last = SceneObject.GetAll<ItemRow>().Single(row => row.IsChosen);
        // The last row has to end exactly at the list's lower edge, neither cut off nor with a gap
        // below.
        Assert.Equal((items[^1], list.Bounds.Bottom), (last.Item, last.Bounds.Bottom));
        Assert.InRange(SceneObject.GetAll<ItemRow>(includeInactive: true).Count(), 9, 24);

        TestHand.Strike(Key.Up);
        Assert.Equal(items[^2], list.Chosen);
        // Up has moved the choice to index 498. The shortened list ends at index 497, so the
        // chosen item is missing and the choice must be dropped.
        list.Show(items[..^2]);
        Assert.Null(list.Chosen);

        // The items are lasers, so none passes the engine filter. Their rows stay and turn faint
        // instead of vanishing.
        list.Filter = Filters.Engine;
        TestWindow.Step(1);
        Assert.All(SceneObject.GetAll<ItemRow>(), row => Assert.True(row.IsFaint));
    }, start: () => TestGame.Start());

    [Fact]
    public void Many_things_can_be_marked_at_once() => TestScreen.Run(ui =>
    {
        var list = new ItemList { Width = 500, Height = 700, X = 100, Y = 100, MarksMany = true };
        ui.LoadMenu("Scrap", new TestMenu { Items = [list] });
        List<Item> items = [.. Enumerable.Range(1, 6).Select(level => Make(ItemType.Radar, 20, level))];
        list.Show(items);
        TestWindow.Step(2);
        // Sorted by height on the screen, so that an index here matches the index of the item.
        var rows = SceneObject.GetAll<ItemRow>().OrderBy(row => row.Bounds.Y).ToList();

        // Dragging from row 1 to row 3 marks both ends and what lies between: the range 1..4 stops
        // before 4.
        TestHand.Drag(rows[1].Bounds.Centre, rows[3].Bounds.Centre);
        Assert.Equal(items[1..4], list.Marked);
        TestHand.Click(rows[2]);
        Assert.Equal([items[1], items[3]], list.Marked);
        // Leaves out the first two items. The mark on item 1 goes with it, while the one on item 3
        // stays although its index has changed.
        list.Show(items[2..]);
        Assert.Equal([items[3]], list.Marked);
    }, start: () => TestGame.Start());

    /// <summary>
    /// Lets two seconds pass in 40 steps. Baking is finished before each step, so pictures asked
    /// for during one step are ready for the next.
    /// </summary>
    private static void Settle()
    {
        for (int i = 0; i < 40; i++)
        {
            Baking.Finish();
            TestWindow.StepSeconds(.05f);
        }
    }

    /// <summary>
    /// The owner follows from the level by remainder, so levels 1 to 8 give the values 1, 2, 3, 4,
    /// 0, 1, 2, 3. The type has to be one that yields equipment, or the cast fails.
    /// </summary>
    private static Equipment Make(ItemType type, int size, int level) => (Equipment)
        ServiceLocator.Get<IItemService>().CreateItem(type, size, level, (OwnerType)(level % 5))!;

    private sealed class TestMenu : Menu;
}
