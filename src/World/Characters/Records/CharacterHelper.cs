namespace Vexils.World.Characters.Records;

/// <summary>What a ship of each kind must keep aboard and what it can do without.</summary>
public static class CharacterHelper
{
    public static bool NecessaryEquipment(
        Equipment? item, int weaponsEquiped, TShipType shipType, int cargohookSlotCount) =>
        item switch
        {
            Hull => true,
            null or { explotable: false } => false,
            FuelTank or Engine => true,
            Weapon => weaponsEquiped <= 1,
            CargoHook => CollectsLoot(shipType) && cargohookSlotCount > 0,
            _ => false,
        };

    public static bool UnNecessaryEquipment(Equipment? item, TShipType shipType) =>
        item is Radar or Scaner || (item is CargoHook && !CollectsLoot(shipType));

    public static bool CollectsLoot(TShipType shipType) => shipType is TShipType.Vexil or TShipType.Pirate;
}
