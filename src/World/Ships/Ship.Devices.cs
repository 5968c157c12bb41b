namespace Vexils.World.Ships;

// What each device gives on this ship. The calculations also take an item that is not fitted, to judge it.
public sealed partial class Ship
{
    private const int MinEngineSpeed = 200;
    private const float BrokenEngineShare = 0.6f;

    public int HullSize => propHull?.size ?? 0;

    /// <summary>Of the tank, with what other parts and marks add or take.</summary>
    public int FuelTankCapacity =>
        FuelTank is { } tank ? Math.Max(0, tank.capacity + CalcSpecialBonus(BonusItem.Fuel)) : 0;

    public int FuelTankFuelLevel => FuelTank?.fuel ?? 0;

    public bool IsTankFull => FuelTank is { } tank && tank.fuel >= FuelTankCapacity;

    public int EngineSpeed
    {
        get => Engine?.speed ?? 0;
        set
        {
            if (value >= 0)
                Engine?.speed = value;
        }
    }

    public int RadarRange => Radar is { broken: false } radar
        ? CalculateRadarRange(radar) * (actor.isPlayer && actor.IllStimCur(Illness.Kesh) ? 2 : 1)
        : 0;

    public int ScanerPower => Scaner is { broken: false } scanner
        ? CalculateScanerPower(scanner) + (actor.IllStimCur(Illness.Kesh) ? IllnessConfig.Instance.kStimKesh : 0)
        : 0;

    public void Refuel()
    {
        if (FuelTank is { } tank)
        {
            tank.ClearDescriptionToUpdate();
            tank.fuel = FuelTankCapacity;
        }
    }

    public int CalculateFuelTanksCapacity(Equipment? eq) => (eq as FuelTank)?.capacity ?? 0;

    /// <param name="morePoints">Beyond those that the ship has.</param>
    /// <param name="hasArtefacts">Whether those that are fitted count.</param>
    public int CalculateEngineSpeed(Equipment? eq, int morePoints = 0, bool hasArtefacts = true)
    {
        if (eq is not Engine engine)
            return 0;

        var own = engine.broken && actor.port is not null ? Maths.Round(engine.speed * BrokenEngineShare)
            : engine.speed;
        if (hasArtefacts)
            own += ArtefactGain(ItemType.ArtWeaponToSpeed, Arts.kArtWeaponToSpeed, Arts.kArtWeaponToSpeedEx);
        var total = Math.Max(MinEngineSpeed, own + PointsWith(engine, BonusItem.Speed) + morePoints);
        return Maths.Round(total * (hasArtefacts
            ? ArtefactFactor(ItemType.ArtefactSpeed, Arts.kArtefactSpeed, Arts.kArtefactSpeedEx) : 1));
    }

    public int CalculateEngineJump(Equipment? eq) => eq is Engine engine
        ? WithPoints(eq, BonusItem.Jump,
            Math.Max(engine.parsec, ArtefactGain(ItemType.ArtGiperJump, Arts.kArtGiperJump, Arts.kArtGiperJumpEx, eq)))
        : 0;

    public int CalculateRadarRange(Equipment? eq) => eq is Radar radar
        ? WithPoints(eq, BonusItem.Radar,
            radar.radius + ArtefactGain(ItemType.ArtefactRadar, Arts.kArtefactRadar, Arts.kArtefactRadarEx, eq))
        : 0;

    public int CalculateScanerPower(Equipment? eq) => eq is Scaner { scanProtect: var own }
        ? WithPoints(eq, BonusItem.Scan, own + ArtefactGain(
            ItemType.ArtefactScaner, Maths.Ceil(own / 100f * Arts.kArtefactScaner), Arts.kArtefactScanerEx, eq))
        : 0;

    public int CalculateDroidRepair(Equipment? eq) => eq is RepairRobot robot
        ? WithPoints(eq, BonusItem.Droid,
            robot.recoverHitPoints
                + ArtefactGain(ItemType.ArtefactDroid, Arts.kArtefactDroid, Arts.kArtefactDroidEx, eq))
        : 0;

    public int CalculateCargoHookPower(Equipment? eq) => eq is CargoHook hook
        ? WithPoints(eq, BonusItem.Hook,
            hook.pickUpSize + ArtefactGain(ItemType.ArtefactHook, Arts.kArtefactHook, Arts.kArtefactHookEx, eq))
        : 0;

    /// <summary>In the units of space.</summary>
    public float CalculateCargoHookRadius(Equipment? eq)
    {
        if (eq is not CargoHook hook)
            return 0f;

        var gain = ArtefactGain(ItemType.ArtefactHook, Arts.kArtefactHookRaduis, Arts.kArtefactHookRaduisEx, eq);
        return WithPoints(eq, BonusItem.HookRadius, hook.hookRadius + gain) * RangeUnit * 2f;
    }

    /// <summary>-1 without a hook.</summary>
    public int CalculateCargohookPowerSelf() => CargoHook is { } hook ? CalculateCargoHookPower(hook) : -1;

    /// <inheritdoc cref="CalculateCargohookPowerSelf"/>
    public float CalculateCargohookRadiusSelf() => CargoHook is { } hook ? CalculateCargoHookRadius(hook) : -1f;

    public int CalculateHullArmor(Equipment? eq)
    {
        if (eq is not Hull hull)
            return 0;

        var armour = hull.hitProtect + CalcSpecialBonus(BonusItem.Hull) + PointsGained(hull, BonusItem.Hull);
        return Math.Max(0, armour + ArtefactGain(ItemType.ArtefactHull, Arts.kArtefactHull, Arts.kArtefactHullEx, eq));
    }

    public float GetArtTurretDistance() =>
        Arts.kPDTurretRange + (ArtefactExBoost(ItemType.ArtPDTurret) ? Arts.kPDTurretRangeEx * RangeUnit : 0f);

    public void TakeDamage(int damage) => propHull?.hitPoints -= damage;

    private int WithPoints(Equipment eq, BonusItem kind, int own) => Math.Max(0, own + PointsWith(eq, kind));
}
