namespace Vexils.World.Tutorial.Tasks;

internal sealed class TradeTasks : TaskTopic
{
    public override TutorialTask[] All { get; } =
    [
        new("BuyWeapon")
        {
            Event = "ContextTask1100_WeaponBuying",
            Fits = () => BestWeapon(Market) is not null,
            Done = On<PlayerBoughtItemEvent>(bought => bought.Item is Weapon),
            Next = () => new(SpotName.Buy, BestWeapon(Market)),
        },
        new("SellUnusedEquipment")
        {
            Event = "ContextTask1400_SellUnusedDetail", After = [("ShipFit", 0)],
            Fits = () => FindIdle() is not null,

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
            IsWithinMeans = () => Ship.FreeSpace() > 0 && ForSale().Any(goods => Affords(goods.Buy)),
            Done = On<PlayerBoughtItemEvent>(bought => ItemKinds.IsGoods(bought.Item.type)),
            Next = () => new(SpotName.Buy, ForSale().OrderByDescending(goods => Affords(goods.Buy))
                .ThenBy(goods => goods.BuyDifference).FirstOrDefault()?.Type),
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

            // Other ports give a few credits for it.
            Done = On<PlayerSoldItemEvent>(sold => sold.Item.type == ItemType.Protoplasm
                && Port is SpaceBase { shipType: TShipType.VexilCenter }),
            Next = () => WayToOffer(Station(TShipType.VexilCenter), "FormRuins_RC_SaleNod_PlayerSend"),
        },
        new("BuyChameleon")
        {
            Event = "ContextTask4200_CamouflageBuy", After = [("KillDominator", 0)],
            Fits = () => KnownPirates is not null,
            IsWithinMeans = () => Enum.GetValues<RurerSeries>()
                .Any(series => Affords(Player.DisguiseCost(series, KnownPirates!))),
            Done = On<BuyChameleonEvent>(_ => true),
            Next = () => WayToOffer(Station(TShipType.PirateBase),
                "FormRuins_PB_Chameleon_PlayerOk", "FormRuins_PB_Chameleon_PlayerAsk"),
        },
        new("BuyProgram")
        {
            Event = "ContextTask4300_ProgrammsBuy", After = [("KillDominator", 0), ("ActivateJammer", 0)],
            Fits = () => KnownPirates is not null,
            IsWithinMeans = () => Enum.GetValues<ProgramType>()
                .Any(program => ProgramsConfig.Instance.PBProgramCount(program) > 0
                    && Player.ProgramCost(program) <= Ship.NodesInStorage() + Player.propNodCur),
            Done = On<BuyProgramEvent>(_ => true),
            Next = () => WayToOffer(Station(TShipType.PirateBase),
                "FormRuins_PB_Program_PlayerOk", "FormRuins_PB_Program_PlayerAsk"),
        },
    ];

    /// <summary>Where the player has landed and may trade, which convicts may not.</summary>
    private static IHasSpaceport? Market => Orders.WhyNoMarket() is null ? Port : null;

    private static SpaceBase? KnownPirates =>
        GameScenario.PirateBaseScenarioComplete() ? Station(TShipType.PirateBase) : null;

    /// <summary>The next thing for whoever has to fight, and has nothing to do it with.</summary>
    public static Spot? WayToWeapon() =>
        Ship.storage.FindEquipment(item => item is Weapon { explotable: false } && !item.Broken()) is { } spare
            ? new(SpotName.Fit, spare)
        : BestWeapon(Port) is { } ware ? new(SpotName.Buy, ware)
        : WayTo(Here.GetAllPorts().Where(port => port.IsLandingAllowed(Player) && BestWeapon(port) is not null)
            .MinBy(port => Away(port.Position)));

    /// <summary>The hardest hitting one that the player can pay.</summary>
    private static Weapon? BestWeapon(IHasSpaceport? port) =>
        Weapons(port).Where(ware => Affords(Orders.BuyCost(ware))).MaxBy(ware => ware.maxDamage);

    /// <summary>
    /// Those with which the ship can still fly. The shop itself finds them the empty mount, or else that of the
    /// weakest, and takes that one in payment if the hold is full. Nobody is sent for less damage or a shorter reach.
    /// </summary>
    private static IEnumerable<Weapon> Weapons(IHasSpaceport? port) => port is null ? []
        : port.GetEquipmentList().OfType<Weapon>().Where(ware =>
        {
            var old = Ship.storage.PlaceFor(ware).Item;
            return ware.GetSize() - (old?.GetSize() ?? 0) <= Ship.FreeSpace()
                && (old is not Weapon weapon || weapon.Broken()
                    || (weapon.maxDamage < ware.maxDamage && weapon.radius <= ware.radius));
        });

    /// <summary>Equipment in the hold whose places on the ship are all taken, and by nothing worse.</summary>
    private static Equipment? FindIdle() => Market is null ? null : Ship.storage.FindEquipment(item =>
        !item.explotable && ItemKinds.IsShipEquipments(item.type, hullIncluded: false) && !HasFreePlace(item)
        && !ItemComparison.IsBetterThanFitted(item, Ship));

    /// <summary>Those that cost less here than is usual.</summary>
    private static IEnumerable<GoodsCard> ForSale() =>
        LegalGoods().Where(goods => goods is { Stock: > 0, BuyDifference: < 0 });

    /// <summary>Those in the hold that are worth selling here.</summary>
    private static IEnumerable<GoodsCard> Aboard() =>
        LegalGoods().Where(goods => goods is { InHold: > 0 } and ({ IsWanted: true } or { Gain: > 0 }));

    private static IEnumerable<GoodsCard> LegalGoods() => Market is null ? []
        : ItemConfig.Instance.GoodsItemTypes.Select(kind => GoodsCard.Of(kind, Player)).Where(goods => !goods.IsBanned);
}
