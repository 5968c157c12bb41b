namespace Vexils.World.Characters;

public partial class Character
{
    public Percent HPPercent =>
        ship.propHull is { } hull ? Maths.Round(100f * hullHp / Math.Max(1, hull.GetSize())) : 0;

    /// <summary>The armour that is taken off every shot.</summary>
    public int HullDef => HullDefIn(FittedHull);

    /// <summary>The share of a shot that the defence field lets through.</summary>
    public float Protectability =>
        ship.DefGenerator is { broken: false } generator ? CalcDefProtectability(generator) : 1;

    public int PercentProtectability => Maths.Round((1 - Protectability) * 100);

    /// <summary>In world units.</summary>
    public float RadarRange => ship.RadarRange * GameConst.elf2scene;

    /// <summary>What acid has left of the armour, in this or another hull.</summary>
    public int HullDefIn(Hull hull) => Math.Max(0, ship.CalculateHullArmor(hull)
        - Maths.Round(ship.GetStatusEffectStrength(StatusEffectType.Acid)));

    public int HullHitPoints() => ship.propHull?.hitPoints ?? 0;

    public float HitPoints() => ship.propHull is { } hull ? (float)hull.hitPoints / hull.GetSize() : 0;

    public void NonHitUpdateHp(int delta)
    {
        if (ship.propHull is { } hull)
        {
            hull.hitPoints = Math.Min(hull.hitPoints + delta, hull.GetSize());
            RefreshHullCopies();
        }
    }

    /// <summary>Patches a badly damaged hull up to half of its size.</summary>
    public void SetHp()
    {
        if (ship.propHull is { } hull)
            NonHitUpdateHp(Math.Max(0, hull.GetSize() / 2 - hull.hitPoints));
    }

    public void RestoreFullHealth(bool visible)
    {
        NonHitUpdateHp(FittedHull.GetSize());
        if (visible)
            ShowHitPoints(Now);
    }

    public float CalcDefProtectability(DefGenerator? gen)
    {
        if (gen is null)
            return 0;

        var config = ArtefactConfig.Instance;
        var bonus = ship.PointsWith(gen, BonusItem.Def);
        var factor = gen.defFactor - bonus * 0.01f;
        if (ship.IsArtefactExplotable(ItemType.ArtefactDef))
        {
            factor -= config.kArtefactDef
                + ship.ArtefactExBoostValue(ItemType.ArtefactDef, gen) * config.kArtefactDefEx;
        }

        if (ship.IsArtefactExplotable(ItemType.ArtDefToEnergy))
        {
            var boost = ship.ArtefactExBoostValue(ItemType.ArtDefToEnergy, gen);
            factor = Weaken(factor, config.kArtDefToEnergyPenalty + boost * config.kArtDefToEnergyPenaltyEx);
        }

        if (ship.IsArtefactExplotable(ItemType.ArtDefToArms_1) && ship.ArtefactExBoost(ItemType.ArtDefToArms_1, gen))
            factor = Weaken(factor, config.kArtDefToArms1Penalty);

        return Maths.Clamp(factor, 0.01f, 1f);

        static float Weaken(float factor, float share) => Math.Min(1, factor + (1 - factor) * share);
    }

    /// <summary>The share of a star's heat that reaches the hull.</summary>
    public float SunProtection()
    {
        if (!ship.IsArtefactExplotable(ItemType.ArtefactPower))
            return 1;

        var config = ArtefactConfig.Instance;
        var boost = ship.ArtefactExBoostValue(ItemType.ArtefactPower, FittedHull);
        return Math.Max(0, 1 - config.kArtPowerSunProtection - boost * config.kArtPowerSunProtectionEx);
    }

    public bool IsEnoughRadar(ITargetObject? target) =>
        target is not null && SquaredDistanceTo(target) <= RadarRange * RadarRange;

    public bool MayScan(Character actor)
    {
        if (isPlayer && (actor.masterPartner == this || actor == this || actor is Zavudidozozi))
            return true;

        return ship.Scaner is { broken: false } && actor.PercentProtectability <= ship.ScanerPower;
    }

    /// <summary>The kling type nearest to the ship in size.</summary>
    public TRurerType CalcChameleonModel()
    {
        var size = Maths.Round(FittedHull.GetSize() / EquipmentConfig.Instance.kHullSizeScale);
        var nearest = TRurerType.K1;
        var smallestGap = int.MaxValue;
        for (var type = TRurerType.K1; type <= TRurerType.K7; type++)
        {
            var info = RurerConfig.Instance.RurerTypeInfo(type);
            var gap = Math.Abs((info.minSize + info.maxSize) / 2 - size);
            if (gap < smallestGap)
                (nearest, smallestGap) = (type, gap);
        }

        return nearest;
    }

    public int GetChameleonCount(RurerSeries series) => chameleonCharge[series];

    public void SetChameleonCount(RurerSeries series, int value)
    {
        chameleonCharge[series] = value;
        if (isPlayer && inSpace)
            Front.Readouts.UpdateCamoPanel();
    }

    public bool ActivateChameleon(RurerSeries series)
    {
        if (chameleonCharge[series] < 1)
            return false;

        chameleonCharge[series]--;
        chameleonSeries = series;
        chameleon = true;
        chameleonType = CalcChameleonModel();
        ShowChameleon();
        if (lastJumpTurn == Today && isPlayer)
            ServiceLocator.Get<IPlayerControllerService>().DropDominatorAttackOrders();

        return true;
    }

    public void DeactivateChameleon()
    {
        chameleon = false;
        ShowChameleon();
    }

    private float SquaredDistanceTo(ITargetObject target) => Vector2.DistanceSquared(Position, target.Position);

    private void RefreshHullCopies()
    {
        hullHp = ship.propHull?.hitPoints ?? -1;
        hullSize = ship.propHull?.GetSize() ?? -1;
    }

    private void ShowHitPoints(int step)
    {
        Front.Movie.AddEvent(new ActorHpUpdatedEvent(step, this));
        if (isPlayer)
            Front.Readouts.UpdateStatsPanel();
    }

    private void ShowChameleon()
    {
        if (IsShown)
            Front.Movie.AddEvent(new SetChameleonEvent(Now, this));
    }
}
