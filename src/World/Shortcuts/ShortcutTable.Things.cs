namespace Vexils.World.Shortcuts;

public static partial class ShortcutTable
{
    private static Shortcut[] Ship =>
    [
        new("A whole hull", InGame, () => Player.RestoreFullHealth(visible: true)),
        new("Full tank and magazines", InGame, Refuel),
        new("Everything aboard as new", InGame, () =>
        {
            List<Equipment> aboard = [];
            Player.ship.FindEquipmentsMany(aboard, static _ => true);
            aboard.ForEach(item => item.RestoreDuration());
        }),
        new("Everything fitted worn out", InGame, () =>
        {
            foreach (var item in Player.ship.GetEquipmentList().Where(item => item.explotable))
                item.propDuration = 10;
        }),
        new("A worn thing in the hold", InGame, () =>
        {
            var type = MyRnd.Rnd(ItemType.FuelTank, ItemType.DefGenerator, Player.rndOut);
            var worn = Items.CreateEq(type, 10, Galaxy.techLevel, Player.owner)!;
            worn.propDuration = 10;
            Pack(worn);
        }),
        new("The largest hull, in the shop here", InPort, () => Player.port!.AddToShop(
            Items.CreateHull(1200, 8, LocalOwner(), HullType.Flagman, byte.MaxValue, buildByPirate: false))),
        new("One of everything in the shop here", OnPlanet, FillShop),
    ];

    private static Shortcut[] Things =>
    [
        new("All artefacts", InGame, () =>
        {
            foreach (var type in Enum.GetValues<ItemType>().Where(ItemKinds.IsArtefacts))
            {
                if (type != ItemType.ArtefactZavudidozozi)
                    Pack(Items.CreateArtefact(type, Player.owner));
            }
        }),
        new("A quark bomb", InGame, () => Pack(Items.CreateArtefact(ItemType.ArtefactBomb, Player.owner))),
        new("A zavudidozozi", InGame, () =>
        {
            var egg = (ArtefactZavudidozozi)Items.CreateArtefact(ItemType.ArtefactZavudidozozi, Player.owner)!;
            egg.InitEx(Player.owner, Player);
            Pack(egg);
        }),
        new("All micro-modules", InGame, () =>
        {
            var modules = MicromoduleConfig.Instance.StaticMicroModules;
            for (int number = 0; number < modules.Length; number++)
            {
                if (!modules[number].special)
                    Pack(Items.CreateMicroModule(number));
            }
        }),
        new("All probes", InGame, () =>
        {
            for (int number = 0; number < ExplorerConfig.Instance.ExplorersCount; number++)
                Pack(Items.CreateExplorer(number, Player.owner, Player.rnd, (ExplorerType)number));
        }),
        new("All weapons of today", InGame, () =>
        {
            foreach (var type in Enum.GetValues<ItemType>().Where(ItemKinds.IsWeaponType))
                Pack(Items.CreateWeapon(type, MyRnd.Rnd(1, 25), Galaxy.techLevel, LocalOwner()));
        }),
        new("A hundred units of food", InGame, () => Pack(Items.CreateGoods(ItemType.Food, 100))),
        new("A find of kling make", InGame, () =>
            Pack(Items.CreateUselessItem("Remains", AnySeries(), Player.rnd))),
        new("A device of kling make", InGame, GiveKlingDevice),
        new("Protoplasm", InGame, () =>
        {
            var protoplasm = Items.CreateProtoplasm(10, natural: true);
            protoplasm.FDS = AnySeries();
            Pack(protoplasm);
        }),
        new("A jammer program", InGame, () => Pack(Items.CreatItemJummerProgram(
            ItemType.JammerProgram, false, Player.jammerProgramgetCount, default))),
        new("Ten of each battle program", InGame, () => Player.AddAllKilngsPrograms(10)),
        new("Ten calls to klings", InGame, () => Player.AddIntercom(10)),
        new("Ten of each disguise", InGame, () => Player.AddAllChameleons(10)),
        new("One of each disguise", InGame, () => Player.AddAllChameleons(1)),
    ];

    private static void Refuel()
    {
        Player.ship.Refuel();
        Player.ship.GetWeapons().ForEach(weapon => weapon.ammunition = weapon.maxAmmunition);
    }

    private static OwnerType LocalOwner() => KindCasts.RaceToOwner(Player.pilotRace);

    private static RurerSeries AnySeries() =>
        MyRnd.RndOut(RurerSeries.Ravuvu, RurerSeries.Ruvaru, ref Player.rndOut);

    private static void GiveKlingDevice()
    {
        var series = AnySeries();
        var type = MyRnd.RndOut(ItemType.FuelTank, ItemType.DefGenerator, ref Player.rndOut);
        int size = ItemDraws.RndEquipSize(type, ItemConfig.Instance.MaxSizeIndex, 0, ref Player.rndOut);
        var device = Items.CreateEq(type, size, Galaxy.techLevel, OwnerType.Rurer)!;
        device.FDS = series;
        Pack(device);
    }

    private static void FillShop()
    {
        var planet = (Planet)Player.port!;
        planet.ClearEqShopChit();
        for (var type = ItemType.FuelTank; type <= ItemType.Lirecron; type++)
        {
            if (ItemKinds.IsWeaponType(type))
                planet.GenWeaponChit(type, planet.owner);
            for (int level = 1; level <= 8 && ItemKinds.IsShipEquipments(type, false); level++)
                planet.GenEquipment(type, MyRnd.Rnd(10, 39), level);
        }
    }
}
