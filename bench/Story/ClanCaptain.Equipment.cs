using Drive = Vexils.World.Items.Devices.Engine;

namespace Vexils.Bench.Story;

// The ship of somebody who begins in the middle of the career.
internal sealed partial class ClanCaptain
{
    /// <summary>The greatest part of the hull that the drive may fill, and any other piece.</summary>
    private const int PartForDrive = 5, PartForOthers = 9;

    /// <summary>The best that the shops on the map sell to a captain who is neither rich nor poor.</summary>
    private static void BeEquipped()
    {
        var ship = Player.ship;
        var captains = Galaxy.allVexils.Where(captain => captain is { isPlayer: false, isAlive: true }).ToList();
        int purse = captains.Select(captain => captain.CalcCapital()).Order().ElementAt(captains.Count / 2);
        var wares = Galaxy.starList.Where(star => star.VisibleOnMap && star.status.owners == StarOwners.Normals)
            .SelectMany(star => star.GetAllPorts()).SelectMany(port => port.GetEquipmentList())
            .Where(ware => ware.GetCost() <= purse / 10 * (ware is Hull ? 3 : ware is Drive ? 2 : 1)).ToList();

        // First the hull, then the drive, then whatever finds room.
        ship.GetEquipedWeapons().ToList().ForEach(weapon => ship.UnEquip(weapon));
        if (wares.OfType<Hull>()
            .OrderByDescending(hull => 2 * Slots(hull, SlotType.Forsage) + Slots(hull, SlotType.Weapon))
            .ThenByDescending(hull => hull.size).FirstOrDefault() is { } hull)
        {
            ship.AddHull(hull.size, hull.techLevel, hull.owner, hull.shipType, hull.series, hull.builtByPirate);
        }

        wares.RemoveAll(ware => ship.SlotCount(ware.type) == 0
            || ware.size > ship.HullSize / (ware is Drive ? PartForDrive : PartForOthers));
        if (wares.OfType<Drive>().MaxBy(drive => drive.speed) is { } drive)
            ship.AddEngine(drive.size, drive.techLevel, drive.owner);
        if (wares.OfType<DefGenerator>().MinBy(shield => shield.defFactor) is { } shield)
            ship.AddDefGenerator(shield.size, shield.techLevel, shield.owner);
        if (wares.OfType<RepairRobot>().MaxBy(mender => mender.recoverHitPoints) is { } mender)
            ship.AddRepairRobot(mender.size, mender.techLevel, mender.owner);
        ship.GetAllItems().FindAll(item => !ship.IsEquiped(item)).ForEach(item => Player.RemoveFromStorage(item,
            destroy: true));
        foreach (var weapon in wares.OfType<Weapon>().Where(weapon => !weapon.FiresMissiles)
            .OrderByDescending(weapon => weapon.minDamage + weapon.maxDamage))
        {
            if (ship.GetEquipedWeapons().Count < ship.SlotCount(weapon.type) && weapon.size < ship.FreeSpace())
                ship.AddWeapon(weapon.type, weapon.size, weapon.techLevel, weapon.owner);
        }

        foreach (var skill in Enum.GetValues<SkillType>())
            Player.SetSkillValue(skill, (int)Math.Ceiling(captains.Average(captain => captain.SkillCur(skill))));
        Player.RecalculateFullState();
    }
}
