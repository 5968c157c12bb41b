using Vexils.World.Tests.Ships;

namespace Vexils.World.Tests.Characters;

public sealed class ArtefactTests : IDisposable
{
    private readonly TestGame game = TestGame.InSpace();
    private readonly Character pilot;
    private readonly Ship ship;

    public ArtefactTests()
    {
        pilot = game.Spawn(TShipType.Vexil);
        pilot.SetSkillValue(SkillType.Technical, 0);
        ship = Rig.BareShip(pilot);
        ship.Fit(ItemType.Engine);
        ship.Fit(ItemType.FuelTank);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Fuel_and_power_come_back_day_by_day_and_stop_at_full()
    {
        ship.Fit(ItemType.ArtefactFuel);
        ship.Fit(ItemType.ArtefactPower);
        var (tank, engine) = (ship.FuelTank!, ship.Engine!);
        (tank.fuel, engine.power) = (0, 99);

        pilot.UpdateArtefacts(false);
        Assert.InRange(tank.fuel, 1, tank.capacity - 1);
        for (var day = 0; day < tank.capacity; day++)
            pilot.UpdateArtefacts(false);

        Assert.Equal((tank.capacity, 100), (tank.fuel, engine.power));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(60, true)]
    [InlineData(61, false)]
    public void The_nano_artefact_mends_only_what_is_badly_worn(float condition, bool isMended)
    {
        ship.Fit(ItemType.ArtefactNano);
        var engine = ship.Engine!;
        (engine.propDuration, engine.broken) = (condition, condition == 0);

        pilot.UpdateArtefacts(false);

        Assert.Equal((isMended, false), (engine.propDuration > condition, engine.broken));
    }

    [Fact]
    public void The_turret_downs_the_nearest_missiles_that_are_meant_for_its_ship()
    {
        ship.Fit(ItemType.ArtPDTurret);
        var shots = Math.Max(2, ArtefactConfig.Instance.kPDTurretCountShots);
        var pirate = game.Spawn(TShipType.Pirate);
        var stray = Launch(pirate, game.Player, 0.01f);
        var salvo = Enumerable.Range(0, shots + 1).Select(i => Launch(pirate, pilot, 0.5f - 0.01f * i)).ToList();

        pilot.UpdateArtefacts(false);

        Assert.True(stray.isAlive);
        Assert.Same(salvo[0], Assert.Single(salvo, missile => missile.isAlive));
    }

    [Fact]
    public void In_battle_an_artefact_takes_less_wear_than_the_engine()
    {
        var artefact = FitFragileArtefact(ship);

        pilot.ReduceRandomEquipAndArtsInBattle(10);

        Assert.Equal(3 * artefact.GetFragility(default(DamageTypeSet)), 100 - artefact.propDuration, 0.01f);
        Assert.Equal(10 * ship.Engine!.GetFragility(default(DamageTypeSet)), 100 - ship.Engine.propDuration, 0.01f);
    }

    [Theory]
    [InlineData(TShipType.ScienceBase, true)]
    [InlineData(TShipType.PirateBase, true)]
    [InlineData(TShipType.WarBase, false)]
    public void Only_some_stations_mend_artefacts_and_they_charge_once(TShipType kind, bool mends)
    {
        var station = new SpaceBase().Init(kind, pilot.CurrentStar);
        var artefact = FitFragileArtefact(ship);
        artefact.propDuration = 10;
        pilot.propMoney = 1_000_000;

        var price = station.PriceRepairAllActiveEquipments(pilot, out var withoutArtefacts);
        Assert.Equal((0, mends), (withoutArtefacts, price > 0));
        Assert.True(price <= artefact.PriceRepair());
        station.RepairAllActiveEquipments(pilot);
        Assert.Equal(mends ? 100 : 10, artefact.propDuration);

        artefact.propDuration = 10;
        pilot.Land(station, 0, false);
        pilot.RepairEqupments();
        Assert.Equal(mends ? 100 : 10, artefact.propDuration);
    }

    private static Equipment FitFragileArtefact(Ship ship) =>
        ship.Fit(ItemConfig.Instance.Artefacts.First(ItemConfig.Instance.ArtefactCanBeBroken));

    private Missile Launch(Character shooter, Character target, float distance) =>
        new(0, new Weapon(ItemType.Torpedo, 1, 1, shooter.owner), target, shooter, 1, false)
        {
            position = pilot.Position + new Vector2(distance, 0),
        };
}
