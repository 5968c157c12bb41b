namespace Vexils.World.Tutorial.Tasks;

internal sealed class TradeTasks : TaskTopic
{
    public override TutorialTask[] All { get; } =
    [
        new("BuyWeapon")
        {
            Event = "ContextTask1100_WeaponBuying",
            Fits = () => Port?.GetEquipmentList().Any(ware => ware is Weapon) == true,
            Done = On<PlayerBoughtItemEvent>(bought => bought.Item is Weapon),
            Next = () => new(SpotName.Buy, BestWeapon()),
        },
        new("SellUnusedEquipment")
        {
            Event = "ContextTask1400_SellUnusedDetail", After = [("ShipFit", 0)],
            Fits = () => FindIdle() != null,

            // Whatever a shop takes goes on its shelf; scientists take such things apart.
            Done = On<PlayerSoldItemEvent>(sold => !sold.Explotable
                && ItemKinds.IsShipEquipments(sold.Item.type, hullIncluded: false)
                && Port?.GetEquipmentList().Contains(sold.Item) == true),
            Next = () => new(SpotName.Sell, FindIdle()),
        },
        new("BuyGoods")
        {
            Event = "ContextTask2200_CommercialGoodsBuy", After = [("BuyWeapon", 0)],
            Fits = () => ForSale().Any(),
            Done = On<PlayerBoughtItemEvent>(bought => ItemKinds.IsGoods(bought.Item.type)),
            Next = () => new(SpotName.Buy, ForSale().MinBy(goods => goods.Difference)?.Type),
        },
        new("SellGoods")
        {
            Event = "ContextTask2300_CommercialGoodsSell", After = [("BuyGoods", 10)],
            Fits = () => Aboard().Any(),
            Done = On<PlayerSoldItemEvent>(sold => ItemKinds.IsGoods(sold.Item.type)),
            Next = () => new(SpotName.Sell, Aboard().MaxBy(goods => goods.Difference)?.Type),
        },
        new("SellNodes")
        {
            Event = "ContextTask4100_GiveAwayNods", After = [("LootNodes", 0)],
            Fits = () => Ship.CountInInventory(item => item.type == ItemType.Protoplasm) > 0
                && IsAtOrNear(TShipType.VexilCenter),
            Done = On<PlayerSoldItemEvent>(sold => sold.Item.type == ItemType.Protoplasm),
            Next = () => WayToOffer(Station(TShipType.VexilCenter), "FormRuins_RC_SaleNod_PlayerSend"),
        },
        new("BuyChameleon")
        {
            Event = "ContextTask4200_CamouflageBuy", After = [("KillDominator", 0)],
            Fits = () => IsKnownToPirates,
            Done = On<BuyChameleonEvent>(_ => true),
            Next = () => WayToOffer(Station(TShipType.PirateBase),
                "FormRuins_PB_Chameleon_PlayerOk", "FormRuins_PB_Chameleon_PlayerAsk"),
        },
        new("BuyProgram")
        {
            Event = "ContextTask4300_ProgrammsBuy", After = [("KillDominator", 0), ("ActivateJammer", 0)],
            Fits = () => IsKnownToPirates,
            Done = On<BuyProgramEvent>(_ => true),
            Next = () => WayToOffer(Station(TShipType.PirateBase),
                "FormRuins_PB_Program_PlayerOk", "FormRuins_PB_Program_PlayerAsk"),
        },
    ];

    private static bool IsKnownToPirates =>
        Station(TShipType.PirateBase) != null && GameScenario.PirateBaseScenarioComplete();

    /// <summary>
    /// The hardest hitting one that the player can pay, and that has room. The shop itself finds it the empty mount, or
    /// else that of the weakest.
    /// </summary>
    private static Weapon? BestWeapon()
    {
        var wares = Port?.GetEquipmentList().OfType<Weapon>().ToList() ?? [];
        Narrow(ware => Orders.BuyCost(ware) <= Player.propMoney);
        Narrow(ware => ware.GetSize() < Ship.FreeSpace());
        return wares.MaxBy(ware => ware.maxDamage);

        void Narrow(Predicate<Weapon> isBetter) => wares = wares.Exists(isBetter) ? wares.FindAll(isBetter) : wares;
    }

    /// <summary>Equipment in the hold whose places on the ship are all taken.</summary>
    private static Equipment? FindIdle() => Port == null ? null : Ship.storage.FindEquipment(item =>
        !item.explotable && ItemKinds.IsShipEquipments(item.type, hullIncluded: false) && !HasFreePlace(item));

    private static IEnumerable<GoodsCard> ForSale() => LegalGoods().Where(goods => goods.Stock > 0);

    private static IEnumerable<GoodsCard> Aboard() => LegalGoods().Where(goods => goods.InHold > 0);

    private static IEnumerable<GoodsCard> LegalGoods() => Port == null ? []
        : ItemConfig.Instance.GoodsItemTypes.Select(kind => GoodsCard.Of(kind, Player)).Where(goods => !goods.IsBanned);
}
