namespace Vexils.World.Characters;

public partial class Character
{
    private const int MostSalesAtOnce = 99;

    private bool CanSellWaste => IsLanded() || IsSpaceBase();

    /// <summary>Sells at a port, or drops in space, the least valuable cargo until the hold fits.</summary>
    public void DropWasteItems(bool visible)
    {
        const int MostRemovals = 1000;
        for (var i = 0; i < MostRemovals && ship.FreeSpace() < 0; i++)
        {
            if (!ShedLeastValuable(visible))
                return;
        }
    }

    public void SaleWasteItems()
    {
        if (HandsProtoplasmIn())
            ProtoplasmToFreePoints();
        SellUnused(ship.GetEquipmentList());
        SellUnused(ship.storage.weaponList);
        SellUntilEquipmentFits();
        SellGoodsUntilHoldFits();
        SellSpareArtefacts();
        ArrangeEquipments();
        ArrangeArtefacts();
        foreach (var artefact in ship.GetArtefactList().ToArray())
        {
            if (!artefact.explotable)
                SellArtefact(artefact);
        }
    }

    public void ArrangeEquipments()
    {
        var byPrice = shipType != TShipType.Zavudidozozi && (IsLanded() || ship.FreeSpace() < 0);
        var fuelToKeep = OrderType == GlobalTaskType.JumpToStar && GetOrderObject() is Star target
            ? Star.Distance(CurrentStar, target)
            : 0;
        ship.ArrangeEquipments(byPrice ? EvaluateType.SaleCost : EvaluateType.EffOnly, shipType, fuelToKeep);
        DropWasteItems(IsShown);
    }

    public void ArrangeArtefacts()
    {
        ship.ArrangeArtefacts(shipType);
        DropWasteItems(IsShown);
    }

    public void DropOrSellGoods(bool canDrop, ItemType type, int count, bool visible)
    {
        if (canDrop)
            DropGoods(Now, visible, type, count);
        else
            SellGoods(type, count);
    }

    private void ClearOverfullHold(bool visibleInFilm)
    {
        DropWasteItems(visibleInFilm);
        if (ship.FreeSpace() >= 0)
            return;

        if (CanSellWaste)
            SaleWasteItems();
        else
            DropWasteItems(IsShown);
    }

    /// <returns>False when nothing is left that the ship can do without.</returns>
    private bool ShedLeastValuable(bool visible)
    {
        var equipment = ship.SeekUselessEquipment(shipType);
        var artefact = ship.SeekUselessArtefact(shipType);
        var goods = (ItemType)ship.SeekUselessProduct();
        if ((int)goods < GoodsKinds)
        {
            ShedGoodsOrEquipment(goods, equipment, artefact, visible);
            return true;
        }

        var keepsEquipment = equipment is null
            || (artefact is not null && artefact.GetCost() < equipment.GetCost())
            || ship.IsNecessaryEquipment(equipment, shipType);
        var waste = keepsEquipment ? artefact : equipment;
        if (waste is not null)
            Shed(waste, visible);

        return waste is not null;
    }

    private void ShedGoodsOrEquipment(ItemType goods, Equipment? equipment, Equipment? artefact, bool visible)
    {
        var overflow = -ship.FreeSpace();
        var count = Math.Min(overflow, ship.GetGoods(goods).count);
        var value = count * Galaxy.Instance.GetGoodsInfo(goods).AverageCost;
        if (equipment is not { explotable: false } || equipment.GetCost() >= value || value < artefact?.GetCost())
            DropOrSellGoods(!CanSellWaste, goods, count, visible);
        else if (!CanSellWaste && equipment is Protoplasm stack && stack.count > overflow)
            DropLoot(Now, stack.Split(overflow), visible);
        else
            Shed(equipment, visible);
    }

    private void Shed(Equipment item, bool visible)
    {
        if (CanSellWaste)
            SellEqupment(item);
        else
            DropLoot(Now, item, visible);
    }

    private void SellUnused<T>(List<T> items)
        where T : Equipment
    {
        for (var i = 0; i < MostSalesAtOnce; i++)
        {
            if (items.Find(static item => !item.explotable && item.type != ItemType.Hull) is not { } unused)
                return;

            SellEqupment(unused);
        }
    }

    private void SellUntilEquipmentFits()
    {
        for (var i = 0; i < MostSalesAtOnce; i++)
        {
            var fits = FittedHull.GetSize() - ship.MustHaveFreeSpace() >= ship.storage.equipSize;
            if (fits || LeastMissedEquipment() is not { } item)
                return;

            SellEqupment(item);
        }
    }

    private Equipment? LeastMissedEquipment()
    {
        Equipment choice = FittedHull;
        foreach (var item in ship.GetEquipmentList())
        {
            if (ship.IsNecessaryEquipment(item, shipType))
                continue;

            var isLessNeeded = CharacterHelper.UnNecessaryEquipment(item, shipType)
                && !CharacterHelper.UnNecessaryEquipment(choice, shipType);
            if (isLessNeeded || CostPerSize(item) < CostPerSize(choice))
                choice = item;
        }

        return choice == FittedHull ? null : choice;

        static float CostPerSize(Item item) => (float)item.GetCost() / Math.Max(1, item.GetSize());
    }

    private void SellGoodsUntilHoldFits()
    {
        for (var type = ItemType.Food; (int)type < GoodsKinds && ship.FreeSpace() < 0; type++)
        {
            var count = Math.Min(ship.GetGoods(type).count, -ship.FreeSpace());
            if (count < 1)
                continue;

            if (port is not null)
            {
                SellGoods(type, count);
            }
            else
            {
                propMoney += Maths.Round(count * ship.AverageCostProduction(type));
                RemoveGoodsFromStorage(type, count);
            }
        }
    }

    private void SellSpareArtefacts()
    {
        foreach (var artefact in ship.GetArtefactList().ToArray())
        {
            if (!artefact.explotable && artefact != ship.BestArtInStash(artefact.type))
                SellArtefact(artefact);
        }
    }
}
