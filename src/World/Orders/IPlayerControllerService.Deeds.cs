namespace Vexils.World.Orders;

// What changes what the player owns. A method named after the doing gives the deed; the others have it done as well.
public partial interface IPlayerControllerService
{
    /// <summary>Why this can't be done now, in the player's language; none if it can.</summary>
    string? WhyNot(Deed deed);

    /// <summary>
    /// Has it done and paid for in one step, or not at all; then the player is told why not. Listeners hear of it
    /// afterwards.
    /// </summary>
    bool Do(Deed deed);

    /// <summary>Opens the market, on its goods if asked to. Nobody trades with convicts.</summary>
    bool OnShowMarketClick(bool goods);

    /// <summary>Why this player may not trade in any port, or none.</summary>
    string? WhyNoMarket();

    bool OpenHangar();

    int propHullCost { get; }

    Equipment[]? GetEquipShopList();

    int BuyCost(Item item);

    int SellCost(Item item);

    bool CanBuy(Item? item, int quantity);

    bool CanBuyHull(Item? item);

    int CalculateRelationAfterIllegalTradeOperation(Goods goods);

    bool BuyEquipment(Equipment item);

    void Sell(Item item);

    Deed BuyingGoods(ItemType type, int count);

    Deed SellingGoods(ItemType type, int count);

    Deed Buying(Equipment item);

    /// <summary>Buys a thing and fits it at once.</summary>
    /// <param name="oldItem">What makes room for it.</param>
    /// <param name="place">The number of an empty mount; unless given, the first that is free.</param>
    Deed BuyingAndFitting(Equipment item, Equipment? oldItem = null, int place = Equipment.NoSlot,
        OldItem fate = OldItem.GoesToHold);

    Deed BuyingAndPacking(Equipment item);

    Deed Selling(Item item);

    Deed BuyingHull(Hull hull);

    bool PlayerHasAlmostDeadEquip();

    bool CanRepairEquip();

    /// <summary>What is fitted and worn, and would be mended in this port.</summary>
    List<Equipment> WornPartsToRepair();

    void EquipItem(Equipment item, Equipment? oldItem = null);

    bool UnequipItem(Equipment item);

    void OnItemDrop(Item item);

    bool PackEquipment(Equipment item);

    void Unpack(Equipment item);

    bool RepairItem(Equipment item);

    bool RepairAll();

    bool BuyRepairKit(Equipment item);

    /// <param name="place">The number of an empty mount; unless given, the first that is free.</param>
    Deed Fitting(Equipment item, Equipment? oldItem = null, int place = Equipment.NoSlot);

    Deed FittingForGood(Equipment item, Equipment oldItem);

    Deed Removing(Equipment item);

    Deed Dropping(Item item);

    Deed RemovingAndPacking(Equipment item);

    Deed Packing(Equipment item);

    Deed Unpacking(Equipment item);

    Deed Repairing(Equipment item);

    /// <summary>Everything that is fitted and worn, as far as this port can.</summary>
    Deed RepairingAll();

    Deed RepairingWithKit(Equipment item);

    /// <summary>One more upgrade by a specialist of the workshop.</summary>
    Deed Upgrading(Equipment item, UpgradeItemFeature feature, SpecialistLevel specialist);

    /// <summary>Several at once, each at the price that the first would have.</summary>
    Deed Upgrading(Equipment item, SpecialistLevel specialist, params UpgradeItemFeature[] features);

    /// <summary>The module is used up, and the item keeps what it gives for good.</summary>
    Deed BuildingIn(MicroModule module, Equipment item);

    /// <summary>Gives a find to a section of a science base, which pays and gets on faster.</summary>
    Deed HandingIn(UselessItem find, RurerSeries section);

    /// <summary>Gives several things of kling make at once.</summary>
    Deed HandingIn(IReadOnlyList<Equipment> finds, RurerSeries section);

    /// <summary>Gives finds toward the next jammer program. What is too much counts toward the one after it.</summary>
    Deed SpendingOnProgram(IReadOnlyList<UselessItem> finds);

    /// <param name="taken">Hears which program it is.</param>
    Deed TakingProgram(Action<JammerProgram>? taken = null);

    /// <summary>Opens the jammer's screen, over space.</summary>
    bool SetOrderConnectToTechLevelStation(TechLevelStation station);

    /// <summary>Connects the jammer to the galaxy's research; its screen can be opened from then on.</summary>
    Deed Activating(TechLevelStation station, GameCurrency currency);

    Deed RepairingJammer(TechLevelStation station, GameCurrency currency);

    /// <summary>The next larger size of klings hears the jammer, too.</summary>
    Deed UpgradingJammer(TechLevelStation station, GameCurrency currency);

    /// <summary>The jammer runs from then on, until something hits it.</summary>
    Deed LoadingProgram(TechLevelStation station, JammerProgram program);

    /// <summary>The program is lost.</summary>
    Deed UnloadingProgram(TechLevelStation station);

    /// <summary>A box out of the shop, with a program that nobody knows before.</summary>
    /// <param name="taken">Hears which program it is.</param>
    Deed BuyingProgramLootbox(LootBoxProgramType box, Action<JammerProgram>? taken = null);

    Deed ExchangingHull(Hull hull, bool packsOld);

    Deed SendingProbe(Explorer probe, int orbit);

    Deed RecallingProbe(Explorer probe);

    Deed TakingFinds(IReadOnlyList<Equipment> finds);

    Deed DroppingFind(Equipment find);

    /// <summary>Pays with free points, at once and for good.</summary>
    Deed RaisingSkill(SkillType skill);

    /// <summary>Takes so many of the cubits that have come by themselves.</summary>
    Deed TakingCubits(int count);

    /// <summary>Another pilot in the same ship. An empty name keeps the old one.</summary>
    /// <param name="avatar">A face of that race, such as "Zur_3".</param>
    bool EditPlayer(RaceType race, string name, string avatar);
}
