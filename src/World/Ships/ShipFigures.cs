namespace Vexils.World.Ships;

/// <summary>The figures by which a ship is judged, as it is or as it would be with another hull.</summary>
public sealed record ShipFigures
{
    private static readonly DamageType[] damageKinds = [DamageType.Energy, DamageType.Splinter, DamageType.Missile];

    public const string Hull = "UI_Fitting_Hull";
    public const string Speed = "UI_Fitting_Speed";
    public const string Armour = "UI_Fitting_Armour";
    public const string FreeHold = "UI_Shop_FreeHold";

    public int HitPoints { get; init; }

    /// <summary>Of the hull: the most hit points, and the room for everything.</summary>
    public int Size { get; init; }
    public int PresentSpeed { get; init; }

    /// <summary>What the engine would reach without any load; 0 without an engine.</summary>
    public int EngineSpeed { get; init; }
    public int HullArmour { get; init; }

    /// <summary>Negative when the ship is overloaded.</summary>
    public int FreeSpace { get; init; }

    /// <summary>The share of a hit that shield and hull let through: of energy, splinters and missiles.</summary>
    public IReadOnlyList<float> Fragility { get; init; } = [1, 1, 1];

    /// <param name="hull">A hull that the ship would change to; unless given, its own.</param>
    public static ShipFigures Of(Ship ship, Hull? hull = null)
    {
        var own = ship.propHull;
        hull ??= own;
        bool hasShield = ship.storage.CalcSlotCount(SlotType.DefGenerator, hull) > 0;
        return new ShipFigures
        {
            HitPoints = hull.hitPoints,
            Size = hull.GetSize(),
            PresentSpeed = hull == own ? ship.dSpeed() : ship.CalculateSpeed(hull),
            EngineSpeed = ship.EngineSpeed,
            HullArmour = ship.actor.HullDefIn(hull),
            FreeSpace = ship.FreeSpace(hull),
            Fragility = [.. damageKinds.Select(kind => hull.GetFragility(kind)
                * (hasShield ? ship.actor.Protectability : 1))],
        };
    }

    /// <summary>Hit points when whole, speed, armour and free hold, before and after.</summary>
    public static List<ComparedFact> Compare(ShipFigures before, ShipFigures after) =>
    [
        Row(Hull, before.Size, after.Size, Math.Max(before.Size, after.Size)),
        Row(Speed, before.PresentSpeed, after.PresentSpeed, Math.Max(before.EngineSpeed, after.EngineSpeed)),
        Row(Armour, before.HullArmour, after.HullArmour, Math.Max(before.HullArmour, after.HullArmour)),
        Row(FreeHold, before.FreeSpace, after.FreeSpace, Math.Max(before.Size, after.Size)),
    ];

    /// <summary>How many percent of each kind of damage get through, before and after; less is better.</summary>
    public static List<ComparedFact> CompareFragility(ShipFigures before, ShipFigures after) =>
    [
        .. new[] { "UI_Shop_Energy", "UI_Shop_Splinters", "UI_Shop_Missiles" }.Select((key, i) =>
        {
            float old = before.Fragility[i], now = after.Fragility[i], most = 1.4f * Math.Max(1, Math.Max(old, now));
            string oldText = $"{old * 100:0}", newText = $"{now * 100:0}";
            return new ComparedFact(key, oldText, newText, old / most, now / most,
                oldText == newText ? null : now < old);
        }),
    ];

    private static ComparedFact Row(string key, int old, int now, int most) => new(key, Text(old), Text(now),
        Share(old, most), Share(now, most), old == now ? null : now > old);

    private static string Text(int value) => $"{value}".Replace('-', '−');

    private static float Share(int value, int most) => most > 0 ? Math.Clamp((float)value / most, 0, 1) : 0;
}
