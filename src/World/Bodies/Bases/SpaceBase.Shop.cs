namespace Vexils.World.Bodies.Bases;

public sealed partial class SpaceBase
{
    private const int MaxAdditionsADay = 10;

    public Equipment[] GetEquipmentList() => [.. equipmentShop];

    public bool BuyEquip(Equipment item)
    {
        if (equipmentShop.Remove(item))
            return true;

        Log.Error(LogCategoryType.GameLogic, "Not found item in current shop");
        return false;
    }

    public bool SellEquip(Equipment? item)
    {
        AddItemToShop(item);
        return item is not null;
    }

    public Equipment AddToShop(Equipment item)
    {
        equipmentShop.Add(item);
        return item;
    }

    public void AddItemToShop(Item? item)
    {
        if (item is Equipment equipment)
            equipmentShop.Add(equipment);
    }

    public void CreateEqListForAI(List<Equipment> result, Ship ship, bool unrestricted, int limitPerType)
    {
        if (CurrentStar.FirstResidentialPlanet() is { } planet)
            new Workshop(this, planet, ref rndOut).Offer(result, ship.actor, limitPerType);
    }

    public void GenerateStartWeaponInShopForPlayer(Player player, Planet playerPlanet) =>
        AddItemToShop(CreateEqForActor(player, playerPlanet, Stock.Weapons, forPlayer: true));

    public int CountInEquipShop(ItemType type) => type == Stock.Weapons
        ? equipmentShop.Count(item => ItemKinds.IsWeaponType(item.type))
        : Stock.Count(equipmentShop, type);

    public bool DeleteSimilarItem(Equipment eq) =>
        Stock.DiscardSimilar(equipmentShop, CurrentStar, eq, NeedEquipmentsForEquipmentShop());

    /// <summary>About once a week, and on day 0 for a new station, a planet of the star supplies the shop.</summary>
    public void ChangeEquipmentsInEquipmentShop(int day)
    {
        Star star = CurrentStar;
        if (star.status.owners == StarOwners.Klings
            || (day != 0 && (rnd + day) % StationConfig.Instance.TimeForChangeEquipmentsInEquipmentShop != 0))
            return;

        Planet? supplier = star.planetList[RO(0, star.planetList.Count - 1)];
        if (supplier.owner == OwnerType.None)
            supplier = null;
        if (supplier is not null && equipmentShop.Count >= NeedEquipmentsForEquipmentShop())
            Stock.Discard(equipmentShop, star, rnd * day);

        for (int added = 0; added < MaxAdditionsADay && HasRoomInShop(isSupplied: supplier is not null); added++)
        {
            supplier ??= FirstResidentalPlanetInCurStar();
            if (supplier is null || GameController.Instance.player is not { } player)
                return;
            if (ChooseKindToStock(day) is not { } kind)
                return;
            if (CreateEqForActor(player, supplier, kind, forPlayer: true) is { } item)
                DeleteSimilarItem(AddToShop(item));
        }
    }

    /// <summary>
    /// The number of items that the shop aims at. It is drawn anew each time, so nobody else may ask.
    /// </summary>
    private int NeedEquipmentsForEquipmentShop()
    {
        int quota = 0;
        for (var kind = ItemType.Hull; kind < Stock.Weapons; kind++)
            quota += StationConfig.Instance.GetRuinsCreateEquipments(shipType, kind);
        return Math.Clamp(quota + RO(-2, 2), 10, 18);
    }

    private bool HasRoomInShop(bool isSupplied)
    {
        int wanted = NeedEquipmentsForEquipmentShop();
        return equipmentShop.Count <= (isSupplied ? wanted : (int)(wanted * 0.7f));
    }

    private ItemType? ChooseKindToStock(int day)
    {
        int seed = rnd * day * 175;
        for (int draw = 0; draw < 100; draw++)
        {
            var kind = (ItemType)MyRnd.RndOut((int)ItemType.Hull, (int)Stock.Weapons, ref seed);
            if (StationConfig.Instance.GetRuinsCreateEquipments(shipType, kind) >= CountInEquipShop(kind))
                return kind;
        }

        return null;
    }
}
