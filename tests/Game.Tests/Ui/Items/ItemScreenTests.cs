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
        var mounts = ship.storage.Places(SlotType.Weapon).ToList();
        ulong before = WorldHash.Of(Galaxy.Instance);

        var wares = new ItemList { Ship = ship, Dress = (row, item) => row.Value = Numbers.Grouped(item.PriceBuy()) };
        var panel = new ItemPanel { X = 1262, Y = 128, Width = ItemPanel.UsualWidth, Height = 822, Rod = Palette.Gold };
        PlaceRow[] fitted = [.. mounts.Select(mount => new PlaceRow(mount, ship))];
        wares.ChoiceChanged = item =>
        {
            if (item is Equipment part)
                panel.Compare(ship.storage.PlaceFor(part).Item, part, ship);
            else
                panel.Close();
        };
        var figures = new ShipFiguresView();
        figures.Show(ship);
        var screen = new TestMenu
        {
            Items =
            [
                new GroupTabs("UI_Tabs_Goods".Translate(), _ => { }),
                new Panel { X = 214, Y = 128, Width = 560, Height = 822, Items = [wares] },
                new Panel { X = 798, Y = 128, Width = 440, Height = 822, Items = [.. fitted, new Rule(), figures] },
                panel,
                new Tie(wares.ChosenPlace, () => panel.Knot),
            ],
        };
        ui.LoadMenu("Items", screen);
        wares.Show(Enumerable.Range(1, 8).Select(level =>
            Make(level == 3 ? ItemType.Rocket : ItemType.LaserManufactured + level, 20 + 3 * level, level)));
        panel.Actions.Add(new DeedButton("UI_Shop_BuyFit".Translate(), Icon.Ship,
            () => ServiceLocator.Get<IPlayerControllerService>().Buying((Equipment)panel.Item!), kind: PennantKind.Gold));
        wares.Choose(wares.Listed[1]);
        TestWindow.StepUntil(() => { Baking.Finish(); return true; });
        TestWindow.StepSeconds(2);
        TestScreen.Keep("items-market");
    }, start: () => TestGame.Start(), language: language);

    private static Equipment Make(ItemType type, int size, int level) => (Equipment)
        ServiceLocator.Get<IItemService>().CreateItem(type, size, level, (OwnerType)(level % 5))!;

    private sealed class TestMenu : Menu;
}
