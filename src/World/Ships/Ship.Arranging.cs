namespace Vexils.World.Ships;

// Which of the things aboard get fitted.
public sealed partial class Ship
{
    private const float MaxWeaponShareOfHull = 0.25f;
    private const int LowEnginePower = 49;

    private Weapon?[]? _weaponsBuffer;

    /// <param name="needFuelForJump">The fuel that the next jump needs; 0 when none is planned.</param>
    public void ArrangeEquipments(EvaluateType evalType, TShipType shipType, int needFuelForJump)
    {
        ArrangeWeapons(evalType);
        for (var type = ItemType.FuelTank; type <= ItemType.DefGenerator; type++)
        {
            if (SlotCount(type) == 0)
                continue;

            storage.UnEquip(GetEquiped(type));
            if (BestDeviceInStash(type, evalType, shipType, needFuelForJump) is { } best)
                storage.EquipItem(best);
        }
    }

    /// <summary>Fills the array with the best unfitted weapons, the best first, and returns their number.</summary>
    public int BestWeaponsInStash(EvaluateType evalType, Span<Weapon?> weapons)
    {
        Span<float> values = stackalloc float[weapons.Length];
        var count = 0;
        foreach (var weapon in storage.weaponList)
        {
            if (weapon.explotable || weapon.size > MaxWeaponShareOfHull * HullSize)
                continue;

            var value = ValueCorrection(weapon, evalType);
            var place = count;
            while (place > 0 && values[place - 1] < value)
                place--;

            if (place < weapons.Length)
            {
                count = Math.Min(count + 1, weapons.Length);
                weapons[place..(count - 1)].CopyTo(weapons[(place + 1)..]);
                values[place..(count - 1)].CopyTo(values[(place + 1)..]);
                (weapons[place], values[place]) = (weapon, value);
            }
        }

        return count;
    }

    public void ArrangeArtefacts(TShipType shipType)
    {
        if (storage.artefactList.Count == 0)
            return;

        // The slots are counted only at the end, or a weapon in a slot that an artefact gives would drop out.
        foreach (var artefact in storage.artefactList)
            storage.UnEquipInternal(artefact);

        var slots = storage.CalcSlotCount(SlotType.Artefact, propHull);
        foreach (var (kind, wanted) in ArtefactWishes(shipType))
        {
            if (wanted && storage.ArtefactsEquipedLength() < slots && !IsArtefactExplotable(kind)
                && BestArtInStash(kind) is { } best)
            {
                storage.EquipInternal(best);
            }
        }

        storage.RefreshSlots();
    }

    public Artefact? BestArtInStash(ItemType itemType)
    {
        Artefact? best = null;
        var highest = 0f;
        foreach (var artefact in storage.artefactList)
        {
            if (artefact.type == itemType && !artefact.explotable
                && ValueCorrection(artefact, EvaluateType.SaleCost) is var value && (best is null || value > highest))
            {
                (best, highest) = (artefact, value);
            }
        }

        return best;
    }

    public Equipment? GetEquipmentWorseThan(Equipment equip)
    {
        var config = ItemConfig.Instance;
        return FindEquipment(item => item.explotable && item.techLevel < equip.techLevel
            && config.ItemTypeToSlotType(item.type) == config.ItemTypeToSlotType(equip.type));
    }

    private void ArrangeWeapons(EvaluateType evalType)
    {
        foreach (var weapon in storage.weaponList)
            storage.UnEquip(weapon);

        // No more than there are slots: one weapon too many would destroy a better one. And the best first: a slot that
        // is lost is the last one.
        var slots = SlotCount(SlotType.Weapon);
        _weaponsBuffer ??= new Weapon?[WeaponConfig.Instance.MaxWeaponCnt];
        var best = _weaponsBuffer.AsSpan(0, Math.Min(slots, _weaponsBuffer.Length));
        foreach (var weapon in best[..BestWeaponsInStash(evalType, best)])
            storage.EquipItem(weapon!);

        best.Clear();
        if (storage.weaponList.Count >= slots)
            return;

        foreach (var weapon in storage.weaponList)
        {
            if (!weapon.explotable)
                storage.EquipItem(weapon);
        }
    }

    private Equipment? BestDeviceInStash(ItemType type, EvaluateType evalType, TShipType shipType, int needFuel)
    {
        Equipment? best = null;
        var highest = 0f;
        foreach (var item in storage.equipmentList)
        {
            if (item.type != type || ((item as FuelTank)?.fuel < needFuel && (best as FuelTank)?.fuel >= needFuel))
                continue;

            var value = ValueCorrection(item, evalType);
            if ((best is null || value > highest || (value == highest && item.size < best.size))
                && (value >= 0f || !IsBallast(item, shipType)))
            {
                (best, highest) = (item, value);
            }
        }

        return best;
    }

    /// <summary>Those who live from loot leave a poor device out to have room for it.</summary>
    private bool IsBallast(Equipment device, TShipType shipType) =>
        device.type is ItemType.Radar or ItemType.Scaner or ItemType.RepairRobot or ItemType.DefGenerator
        && shipType is TShipType.Vexil or TShipType.Pirate && SlotCount(SlotType.CargoHook) > 0
        && (IsOverloaded() || ValueCorrection(device, EvaluateType.EffOnly) < 0f);

    /// <summary>The kinds of artefact in the order of preference, and whether this ship has a use for each.</summary>
    private (ItemType Kind, bool Wanted)[] ArtefactWishes(TShipType shipType)
    {
        var energy = WeaponType(DamageType.Energy) > 0;
        var splinter = WeaponType(DamageType.Splinter) > 0;
        var slots = storage.CalcSlotCount(SlotType.Weapon, propHull);
        var maxSlots = WeaponConfig.Instance.MaxWeaponCnt;
        return
        [
            (ItemType.ArtefactAntigrav, true),
            (ItemType.ArtefactSpeed, true),
            (ItemType.ArtefactHull, true),
            (ItemType.ArtMissileDef, true),
            (ItemType.ArtPDTurret, true),
            (ItemType.ArtEnergyPulse, energy),
            (ItemType.ArtSplinter, splinter),
            (ItemType.ArtFastRacks, storage.equipedWeapons.Exists(static weapon => weapon.FiresMissiles)),
            (ItemType.ArtefactDef, DefGenerator is not null),
            (ItemType.ArtefactDroid, RepairRobot is not null),
            (ItemType.ArtDecelerate, splinter),
            (ItemType.ArtDefToEnergy, energy && DefGenerator is not null),
            (ItemType.ArtefactPower, Engine?.power <= LowEnginePower),
            (ItemType.ArtefactHook, CargoHook is not null),
            (ItemType.ArtefactMiniExpl, true),
            (ItemType.ArtefactNano, true),
            (ItemType.ArtefactPower, true),
            (ItemType.ArtefactRadar, true),
            (ItemType.ArtefactScaner, true),
            (ItemType.ArtDefToArms_1, WeaponCount >= slots && slots < maxSlots),
            (ItemType.ArtDefToArms_2, WeaponCount + 1 >= slots && slots < maxSlots - 1),
            (ItemType.ArtWeaponToSpeed, WeaponCount + 1 < slots),
            (ItemType.ArtForsage,
                SlotCount(SlotType.Forsage) > 0
                    && shipType is TShipType.Vexil or TShipType.Pirate or TShipType.Warrior),
            (ItemType.ArtGiperJump, Engine is not null && EngineParsec * 1.2f < Arts.kArtGiperJump),
        ];
    }
}
