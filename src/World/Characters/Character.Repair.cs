namespace Vexils.World.Characters;

public partial class Character
{
    public bool NeedRepairHullOrItems => NeedRepairHull() || ship.HasBrokenRepairableItems();

    /// <summary>No port mends a hull with a price on it, or a hunter could begin anew after every landing.</summary>
    public bool NeedRepairHull() => hullHp < hullSize && !HasPriceOnHead();

    /// <summary>One day of hull repair in port.</summary>
    /// <returns>True while the actor should stay for more.</returns>
    public bool Repair()
    {
        var hull = FittedHull;
        var size = hull.GetSize();
        var isLastDay = hull.hitPoints >= size || hull.hitPoints + size / 10 > size;
        NonHitUpdateHp(size / 10);
        if (isLastDay)
            return false;

        if (isPlayer)
            Front.Readouts.UpdateStatsPanel();

        // The more comrades hold the line, the longer it can afford to stay.
        return !CurrentStar.status.battle || hull.hitPoints * 5 / size < ComradesInSpace();
    }

    public bool RepairEquipmentPremium(Equipment equipment)
    {
        equipment.RestoreDuration();
        return true;
    }

    /// <summary>Whether the port mends things.</summary>
    public bool IsRepairedHere => port is SpaceBase or Planet { owner: not OwnerType.None };

    public void BuyAmmunition() => ship.RestoreExplotableAmmunition();

    public void RepairEqupments()
    {
        switch (shipType)
        {
            case TShipType.Vexil:
                RepairEquipmentsVexil();
                break;
            case TShipType.Transport:
                RepairEquipmentsTransport();
                break;
            case TShipType.Pirate:
                RepairEquipmentsPirate();
                break;
            case TShipType.Warrior:
                RepairEquipmentsWarrior();
                break;
            case TShipType.Zavudidozozi:
                RepairEquipmentsZavudidozozi();
                break;
        }
    }

    public void RepairEquipmentsVexil() =>
        RepairWorn(50, paid: true, static item => item.explotable && !IsRepairedWithNodes(item));

    public void RepairEquipmentsWarrior() => RepairWorn(30, paid: false, static _ => true);

    public void RepairEquipmentsTransport() => RepairWorn(20, paid: false, static _ => true);

    public void RepairEquipmentsPirate()
    {
        if (pirateType == PirateType.Scavenger)
            RepairEquipmentsVexil();
        else
            RepairWorn(30, paid: false, static item => !IsRepairedWithNodes(item));
    }

    /// <summary>A drone only patches what it needs to keep flying.</summary>
    public void RepairEquipmentsZavudidozozi()
    {
        Patch(ship.Engine);
        Patch(ship.FuelTank);

        static void Patch(Equipment? item)
        {
            if (item is { broken: true } or { propDuration: < 1 })
            {
                item.propDuration = 1;
                item.broken = false;
            }
        }
    }

    public bool InsufficientEquip() =>
        ship.dSpeed() < 1
        || ship.WeaponCount < 1
        || (CharacterHelper.CollectsLoot(shipType) && ship.CargoHook is null && ship.SlotCount(SlotType.CargoHook) > 0);

    /// <summary>Lends a stranded ship ever more money until it can buy what it lacks; the rest is taken back.</summary>
    public void FixInsufficientEquip()
    {
        const int MostRefits = 6;
        if (!InsufficientEquip())
            return;

        var ownMoney = propMoney;
        var grant = 1000;
        for (var i = 0; i < MostRefits; i++)
        {
            Refit();
            if (!InsufficientEquip())
                break;

            propMoney += grant;
            grant = Maths.Round(grant * 1.3f);
        }

        propMoney = Math.Min(propMoney, ownMoney);
        CalcCapital();
    }

    protected static bool IsRepairedWithNodes(Equipment item) =>
        item is Weapon { Info.Availability: WeaponAvailability.NotSoldAndNodeRepair };

    private void RepairWorn(float threshold, bool paid, Func<Equipment, bool> isServiced)
    {
        var equipment = ship.GetEquipmentList();
        for (var i = equipment.Count - 1; i >= 0; i--)
        {
            var item = equipment[i];
            var isWorn = item.broken || item.propDuration < threshold;
            if (isWorn && item != ship.propHull && item is not Artefact && isServiced(item))
                Restore(item, paid);
        }

        if (port is not SpaceBase station || !GameConst.Instance.RuinMayRepairArtefact(station.shipType))
            return;

        foreach (var artefact in ship.GetArtefactList())
        {
            if (artefact.broken || (artefact.explotable && artefact.propDuration < threshold))
                Restore(artefact, paid);
        }
    }

    /// <summary>Whoever cannot pay is repaired anyway, so that no ship is stranded by poverty.</summary>
    private void Restore(Equipment item, bool paid)
    {
        if (paid && propMoney > item.PriceRepair())
            propMoney -= item.PriceRepair();

        item.RestoreDuration();
    }

    private int ComradesInSpace()
    {
        var isOfRace = OwnerConfig.Instance.IsNormalOwner(owner);
        var count = 0;
        var actors = CurrentStar.allActorsReadOnly;
        for (var i = 0; i < actors.Count; i++)
        {
            var other = actors[i];
            var otherIsOfRace = OwnerConfig.Instance.IsNormalOwner(other.owner);
            var isOutlaw = other.shipType == TShipType.Rurer || (other.shipType == TShipType.Pirate && otherIsOfRace);
            count += other.inSpace && !isOutlaw && otherIsOfRace == isOfRace ? 1 : 0;
        }

        return count;
    }
}
