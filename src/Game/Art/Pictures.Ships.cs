using Vexils.Game.Art.Hulls;

namespace Vexils.Game.Art;

/// <summary>Hulls: how large, and under which flag.</summary>
public static partial class Pictures
{
    private const float ShipSize = .92f, DroneSize = .55f, FlagshipSize = 1.35f, StationSize = 1.7f;

    public static HullModel HullOf(Character actor)
    {
        if (MachineOf(actor) is var (machine, size))
            return Shipyard.Kling(machine, size);
        if (actor is SpaceBase)
            return Shipyard.Station(HouseOf(actor.shipType));

        var paint = actor.ship.shipColor;
        return HullOf(actor.ship.propHull, actor.pilotRace,
            actor.isPlayer && paint.A > 0 ? paint.ToColour() : null);
    }

    /// <param name="race">Whose look it takes when no race has built it.</param>
    public static HullModel HullOf(Hull hull, RaceType race = RaceType.People, Colour? accent = null) =>
        OddityOf(hull) is { } oddity
            ? Shipyard.Odd(oddity, accent)
            : Shipyard.Ship(BuilderOf(hull, race), RoleOf(hull.shipType), accent);

    /// <summary>Of a ship only its model's name may be left, as in an errand about it.</summary>
    public static HullModel HullOf(MyPrefabType model, Colour? accent = null) =>
        $"{model}".Replace("Human", "People").Split('_') switch
        {
            ["Ship", "Zavudidozozi", ..] => Shipyard.Odd(OddHull.Drone, accent),
            ["Ship", var machine, ['K', var size], ..] =>
                Shipyard.Kling(Enum.Parse<Owner>(machine), SizeOf(TRurerType.K0 + (size - '0'))),
            ["Ship", var race, var role, ..] when Enum.TryParse(race, out Owner builder) =>
                Shipyard.Ship(builder, RoleOf(role), accent),
            _ => Shipyard.Ship(Owner.People, HullRole.Vexil, accent),
        };

    /// <summary>The race or the machine whose work its hull seems to be.</summary>
    public static Owner BuilderOf(Character actor) =>
        MachineOf(actor)?.Machine ?? BuilderOf(actor.ship.propHull, actor.pilotRace);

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
        _ => IconResolver.GetFlag(actor.owner),
    };

    /// <summary>An engine with a gift burns in the colour of the house that made it.</summary>
    public static Colour? FlameOf(Character actor) => GiftOf(actor.ship.Engine) switch
    {
        AkrinType.Mioplazm => Colour.Rgb(0x6CB4F0),
        AkrinType.Nanobol => Colour.Rgb(0x7CE8E0),
        AkrinType.Apgratin => Colour.Rgb(0xF0A83C),
        AkrinType.Pigamar => Colour.Rgb(0xF0504C),
        AkrinType.Transcend => Colour.Rgb(0xF06CD0),
        _ => null,
    };

    private static (Owner Machine, KlingSize Size)? MachineOf(Character actor) => actor switch
    {
        Rurer kling => (IconResolver.GetFlag(kling.series), SizeOf(kling.rurerType)),
        { chameleon: true } => (IconResolver.GetFlag(actor.chameleonSeries), SizeOf(actor.chameleonType)),
        _ => null,
    };

    private static KlingSize SizeOf(TRurerType type) => type switch
    {
        TRurerType.K0 => KlingSize.Steward,
        TRurerType.K1 => KlingSize.GreatOne,
        TRurerType.K2 => KlingSize.Captain,
        TRurerType.K3 => KlingSize.Backbone,
        TRurerType.K4 => KlingSize.Runner,
        TRurerType.K5 => KlingSize.Spark,
        TRurerType.K6 => KlingSize.Choirmaster,
        _ => KlingSize.Gift,
    };

    private static Owner BuilderOf(Hull hull, RaceType race) =>
        hull.owner <= OwnerType.Vize ? (Owner)hull.owner : race <= RaceType.Vize ? (Owner)race : Owner.People;

    private static OddHull? OddityOf(Hull hull) => GiftOf(hull) switch
    {
        AkrinType.FrogHull => OddHull.Frog,
        AkrinType.KorsarHull => OddHull.Corsair,
        AkrinType.ShieldHull => OddHull.Shield,
        AkrinType.LightningHull => OddHull.Lightning,
        AkrinType.UshastikHull => OddHull.BigEars,
        AkrinType.RenegalHull => OddHull.Renegade,
        AkrinType.RepairHull => OddHull.SleepingCar,
        AkrinType.FastHull => OddHull.BackDoor,
        AkrinType.MioplazmHull => OddHull.Callus,
        AkrinType.PigamarHull => OddHull.PublicMeeting,
        AkrinType.UnbreakableHull => OddHull.Doorstop,
        AkrinType.QuorlHull => OddHull.FullSet,
        _ => hull.shipType == HullType.Zavudidozozi ? OddHull.Drone : null,
    };

    private static HullRole RoleOf(HullType type) => type switch
    {
        HullType.Warrior => HullRole.Warrior,
        HullType.Flagman => HullRole.Flagship,
        HullType.Pirate => HullRole.Pirate,
        HullType.Transport => HullRole.Transport,
        HullType.Liner => HullRole.Liner,
        HullType.Diplomat => HullRole.Envoy,
        _ => HullRole.Vexil,
    };

    private static HullRole RoleOf(string model) => model switch
    {
        "Battleship" => HullRole.Flagship,
        "Lainer" => HullRole.Liner,
        "Diplomat" => HullRole.Envoy,
        _ => Enum.Parse<HullRole>(model),
    };

    public static StationKind HouseOf(TShipType type) => type switch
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
