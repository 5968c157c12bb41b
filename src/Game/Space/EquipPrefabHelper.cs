using Vexils.Game.Art;
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Things;

namespace Vexils.Game.Space;

/// <summary>Which model a thing in space is shown by, how large, and under which flag.</summary>
public static class EquipPrefabHelper
{
    private const float ShipSize = .92f, DroneSize = .55f, FlagshipSize = 1.35f, StationSize = 1.7f;
    private const int ShapesOfAKind = 4;

    private static readonly RockKind[] rockKinds =
        [RockKind.Crystal, RockKind.Magma, RockKind.Metal, RockKind.Rock, RockKind.Snow];

    public static HullModel HullOf(Character actor)
    {
        if (MachineOf(actor) is var (machine, size))
            return Shipyard.Kling(machine, size);
        if (actor is SpaceBase)
            return Shipyard.Station(HouseOf(actor.shipType));

        var hull = actor.ship.propHull;
        var builder = hull.owner <= OwnerType.Vize ? (Owner)hull.owner : (Owner)actor.pilotRace;
        var paint = actor.ship.shipColor;
        return Shipyard.Ship(builder, RoleOf(hull.shipType),
            actor.isPlayer && paint.A > 0 ? Colour.FromVector(new Vector4(paint.R, paint.G, paint.B, 1)) : null);
    }

    public static float SizeOf(Character actor) => actor switch
    {
        _ when MachineOf(actor) is var (_, size) => KlingHulls.ScaleOf(size) * ShipSize,
        SpaceBase => StationSize,
        Zavudidozozi => DroneSize,
        { ship.propHull.shipType: HullType.Flagman } => FlagshipSize,
        _ => ShipSize,
    };

    /// <summary>Vexils and stations fly one, unless they would rather not be known.</summary>
    public static Owner? FlagOf(Character actor) => actor switch
    {
        { chameleon: true } => null,
        Player => Owner.You,
        not (SpaceBase or { shipType: TShipType.Vexil }) => null,
        { owner: OwnerType.PirateClan } => Owner.Clan,
        { owner: <= OwnerType.Vize } => (Owner)actor.owner,
        _ => null,
    };

    public static PlanetDesign DesignOf(Planet planet) => planet.owner == OwnerType.None
        ? PlanetDesigns.Barren(planet.idCounter)
        : PlanetDesigns.Inhabited((Owner)planet.race, planet.idCounter);

    public static StarKind KindOf(Star star) =>
        StarKind.All[Math.Clamp(star.starType - MyPrefabType.Star_1, 0, StarKind.All.Count - 1)];

    public static Model RockOf(int meshIndex) =>
        Rocks.Build(rockKinds[meshIndex / ShapesOfAKind % rockKinds.Length], meshIndex % ShapesOfAKind);

    public static Model ContainerOf(Item? item) => item switch
    {
        UselessItem { sysName: "ExampleAsteroid" } => RockOf(0),
        UselessItem => Flotsam.MachineCasket().Build(),
        { type: ItemType.ArtefactBomb } => Flotsam.Bomb().Build(),
        { type: ItemType.Minerals } => Flotsam.MineralNet().Build(),
        { } goods when Item.IsGoods(goods.type) => Flotsam.GoodsCrate().Build(),
        _ => Flotsam.EquipmentPod().Build(),
    };

    private static (Owner Machine, KlingSize Size)? MachineOf(Character actor) => actor switch
    {
        Rurer kling => (Owner.Ravuvu + (int)kling.series, KlingSize.Steward - (int)kling.rurerType),
        { chameleon: true } =>
            (Owner.Ravuvu + (int)actor.chameleonSeries, KlingSize.Steward - (int)actor.chameleonType),
        _ => null,
    };

    private static HullRole RoleOf(HullType type) => type switch
    {
        HullType.Warrior or HullType.Flagman => HullRole.Warrior,
        HullType.Pirate => HullRole.Pirate,
        HullType.Transport => HullRole.Transport,
        HullType.Liner => HullRole.Liner,
        HullType.Diplomat => HullRole.Envoy,
        _ => HullRole.Vexil,
    };

    private static StationKind HouseOf(TShipType type) => type switch
    {
        TShipType.BusinessCenter => StationKind.Business,
        TShipType.MedicalCenter => StationKind.Medical,
        TShipType.WarBase => StationKind.War,
        TShipType.ScienceBase => StationKind.Science,
        TShipType.PirateBase => StationKind.Pirate,
        TShipType.Dominion => StationKind.Dominion,
        _ => StationKind.Vexil,
    };
}
