namespace Vexils.World.Bodies;

/// <summary>A place where ships land, trade and refit: a planet or a station.</summary>
public interface IHasSpaceport : ILogicObject
{
    string Name { get; }
    OwnerType Owner { get; }
    Vector2 Position { get; }

    SpaceportType PortType();
    Star GetStar();

    /// <summary>Where the port will be when the day ends.</summary>
    Vector2 GetDaysLastPos();

    bool IsLandingAllowed(Character actor);
    void SetLanded(ICanLand landing);
    void SetTakeOff(ICanLand takingOff);
    Character[] GetLandedActors();
    List<Character> GetLandedActorsList();

    TShopGoods GetGoods(ItemType goods);
    Goods[] GetGoodsList();

    /// <summary>Takes goods off the market; false when the stock is too small.</summary>
    bool BuyGoods(Goods goods);

    bool SellGoods(Goods goods);

    Equipment[] GetEquipmentList();

    /// <summary>Takes an item out of the shop; false when it is not there.</summary>
    bool BuyEquip(Equipment item);

    bool SellEquip(Equipment? item);
    Equipment AddToShop(Equipment item);

    /// <summary>Appends items made to measure for a ship that refits here.</summary>
    void CreateEqListForAI(List<Equipment> result, Ship ship, bool unrestricted, int limitPerType);

    void GenerateStartWeaponInShopForPlayer(Player player, Planet playerPlanet);
}
