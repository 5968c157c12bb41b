namespace Vexils.World.Ships;

public sealed partial class Ship
{
    // The squared logarithms of the factors 0.6 and 0.5.
    private const float BrokenEngineDrag = 0.26094276f;
    private const float InsanityDrag = 0.48045301f;

    private bool HasDrive => actor is not null && Engine is not null && FuelTank is not null;

    private bool CanFly => HasDrive && !IsOverloaded();

    private float AntigravFactor =>
        ArtefactFactor(ItemType.ArtefactAntigrav, Arts.kArtefactAntigrav, Arts.kArtefactAntigravEx);

    public void CalculateMass()
    {
        if (propHull is { } hull)
            mass = LoadedMass(hull, AntigravFactor);
    }

    public int GetMass() => mass;

    /// <summary>The mass that the ship would have with that hull.</summary>
    public int GetMass(Hull hull) =>
        LoadedMass(hull, Mounts(hull) ? AntigravFactor : 1f);

    /// <summary>Whether artefacts would go on working in that hull.</summary>
    internal static bool Mounts(Hull hull) => hull.SlotCount(SlotType.Artefact, TRurerType.K0) >= 1;

    /// <summary>The mass by which equipment is judged: that of all in use, with the special of one more item.</summary>
    public int FullEquipMass(Equipment? extraEq = null)
    {
        float total = propHull.mass;
        foreach (var item in storage.equipmentList)
            total += item.explotable ? item.size : 0;

        var percent = CalcSpecialBonus(BonusItem.Mass) + (extraEq?.AkrinBonus(BonusItem.Mass) ?? 0);
        return Maths.Round(total * (percent / 100f + 1f) * AntigravFactor);
    }

    /// <summary>The speed that the ship would have with that hull.</summary>
    public int CalculateSpeed(Hull hull) =>
        HasDrive && FreeSpace(hull) >= 0
            ? SpeedAt(GetMass(hull), Overdrive,
                CalculateEngineSpeed(Engine, PointsGained(hull, BonusItem.Speed), Mounts(hull)))
            : 0;

    /// <summary>The speed that the ship would have with so much more in its hold.</summary>
    public int SpeedWith(int cargo) => HasDrive && FreeSpace() >= cargo
        ? SpeedAt(LoadedMass(propHull, AntigravFactor, cargo), Overdrive, CalculateEngineSpeed(Engine)) : 0;

    /// <summary>The present speed.</summary>
    public int dSpeed() => CanFly ? SpeedAt(mass, Overdrive, CalculateEngineSpeed(Engine)) : 0;

    private int SpeedWithoutOverdrive => CanFly ? SpeedAt(mass, overdrive: 1, CalculateEngineSpeed(Engine)) : 0;

    private float Overdrive => actor.IsPremiumOverdriveActive()
        ? ServiceLocator.Get<IBoosterService>().GetPremiumOverdriveFactor() : 1;

    /// <summary>Lifts low speeds and compresses high ones, without a jump anywhere.</summary>
    private static float Banded(float speed) => speed switch
    {
        < 200f => (speed - 200f) * 0.2f + 200f,
        > 2000f => 0.2f * speed + 1250f,
        > 1500f => 0.5f * speed + 650f,
        > 1000f => 0.8f * speed + 200f,
        _ => speed,
    };

    private static float DragOf(float factor) => factor == 1f ? 0f : GameUtils.Sqr(Maths.Ln(factor));

    private int LoadedMass(Hull hull, float antigravFactor, int moreCargo = 0)
    {
        var total = (hull.size + hull.mass - FreeSpace(hull) + moreCargo) * antigravFactor;
        if (actor?.pilotRace == RaceType.Dirud && actor.IllStimCur(Illness.Molusosus))
            total *= 1.2f;

        int percent = CalcSpecialBonus(BonusItem.Mass) + PointsGained(hull, BonusItem.Mass)
            + hull.ModuleBonus(BonusItem.Mass);
        return Maths.Round(total * (percent / 100f + 1f));
    }

    private int SpeedAt(int shipMass, float overdrive, int engineSpeed)
    {
        var engine = Engine!;
        bool isBroken = engine.Broken();

        // The slowing factors combine as the length of their logarithms: together they weigh less than their product.
        var limits = GameConst.Instance;
        var drag = DragOf(GameUtils.PortionInDiapason(shipMass, limits.minMassShip, limits.maxMassShip, 1f, 0.333f))
            + DragOf(GameUtils.PortionInDiapason(engine.power, 0, Engine.FullPower, 0.5f, 1f));
        drag += isBroken ? BrokenEngineDrag : 0f;
        drag += actor is Rurer kling && kling.ActiveProgramm(ProgramType.Insanity) ? InsanityDrag : 0f;
        var factor = drag == 0f ? 1f : Maths.Exp(-Maths.Sqrt(drag));

        if (forsage && !isBroken && SlotCount(SlotType.Forsage) > 0)
            factor *= EquipmentConfig.Instance.ForsageK;

        factor *= overdrive;
        if (actor.IllStimCur(Illness.Vizelistrata))
            factor *= 1.3f;

        return Maths.Round(Banded(factor * engineSpeed));
    }
}
