namespace Vexils.World.Characters;

public partial class Character
{
    /// <summary>The fitted hull, for the rules that only ships with one ever reach.</summary>
    protected Hull FittedHull => ship.propHull;

    public void RecalculateFullState()
    {
        RecalculateState();
        CalcStrength();
    }

    public void RecalculateState()
    {
        const float RangeOfUnarmedShip = 2f;
        power = Evaluate(100);
        speed = ship.Speed();
        (minWeaponRange, maxWeaponRange) = SoundWeaponRadii();
        if (maxWeaponRange == 0)
            maxWeaponRange = RangeOfUnarmedShip;

        RefreshHullCopies();
        shootingWeaponsCount = ship.NotBrokenEquipedWeapons();
        if (!isPlayer)
            inFear = ship.propHull is not null && InFear();
    }

    /// <returns>The ship's fire power, or -1 when its defence field is too strong for the scanner.</returns>
    public float Evaluate(int scanerPower)
    {
        if (ship.DefGenerator is { } generator && scanerPower < generator.defFactor * 100)
            return -1;

        var sum = 0f;
        foreach (var weapon in ship.GetEquipedWeapons())
            sum += (weapon.maxDamage - weapon.minDamage) * 0.5f;

        return sum;
    }

    public float CalcStrength()
    {
        defenceStrength = CalculateDefenceStrength();
        attackStrength = CalculateAttackStrength();
        regenerationStrength = CalculateRegenerationStrength();
        strength = regenerationStrength * attackStrength * defenceStrength;
        return strength;
    }

    public float CalculateDefenceStrength()
    {
        var defence = FittedHull.hitPoints / MeanHullFragility() * (HullDef + 5) / Protectability;
        return this is Rurer { rurerType: TRurerType.K7 } ? defence * 3 : defence;
    }

    public float CalculateAttackStrength()
    {
        // Never quite zero, so that unarmed ships can still be compared and divided by.
        var damage = 0.0000001f;
        var accuracy = SkillCur(SkillType.Accuracy);
        foreach (var weapon in ship.GetEquipedWeapons())
        {
            if (weapon.broken)
                continue;

            var max = WeaponMaxDamage(weapon);
            var mean = (max + WeaponMinDamage(weapon)) / 2;
            damage += GameUtils.PortionInDiapason(accuracy, 0, GameConst.Instance.SkillsCnt, mean, max)
                * weapon.GetAttackCount();
        }

        return (this as Rurer)?.rurerType switch
        {
            TRurerType.K0 => damage * 10.5f,
            TRurerType.K6 => (damage + 400) * 7,
            TRurerType.K7 => damage * 2.31f,
            _ => damage * 7,
        };
    }

    public float CalculateRegenerationStrength() =>
        HPPercent > 50 && ship.RepairRobot is { broken: false } droid ? droid.techLevel + 5 : 5;

    public void CompareWithBest()
    {
        var galaxy = Galaxy.Instance;
        capitalInBest = galaxy.vexilMaxCapital == 0 ? 0 : (float)capital / galaxy.vexilMaxCapital;
        strengthInBest = galaxy.vexilMaxStrength == 0 ? 0 : strength / galaxy.vexilMaxStrength;
        strengthInBestVexil = strengthInBest;
    }

    public void CompareWithAverage()
    {
        var average = Galaxy.Instance.vexilAverageStrength;
        strengthInAverageVexil = average == 0 ? 0 : strength / average;
    }

    public bool NeedStrength()
    {
        var wanted = StatusConfig.Instance.GetInfo(moral);
        var average = Galaxy.Instance.vexilAverageStrength;
        return (average > 0 && strength / average < wanted.strengthInAverageVexil)
            || strengthInBestVexil < wanted.strengthInBestVexil;
    }

    public bool NeedCapital()
    {
        var wanted = StatusConfig.Instance.GetInfo(moral);
        var average = Galaxy.Instance.vexilAverageCapital;
        return (average > 0 && capital / average < wanted.capitalInAverageVexil)
            || capitalInBest < wanted.capitalInBestVexil;
    }

    public bool HaveNoUsableWeapons()
    {
        foreach (var weapon in ship.GetEquipedWeapons())
        {
            if (weapon is { explotable: true, broken: false } and not MissileWeapon { ammunition: <= 0 })
                return false;
        }

        return true;
    }

    public int WeaponMinDamage(Weapon weapon) => ship.WeaponMinDamage(weapon);

    public int WeaponMaxDamage(Weapon weapon) => ship.WeaponMaxDamage(weapon);

    public float StrengthFactor() => hullHp / MeanHullFragility();

    /// <summary>How long this ship survives the other, as a multiple of how long the other survives it.</summary>
    public virtual float ChanceToWin(Character another)
    {
        const float Certain = 100f;
        if (hullHp < 1)
            return 0;

        if (another.hullHp < 1)
            return Certain;

        var dealt = DamageAgainst(another);
        if (dealt == 0)
            return 0;

        var taken = another.DamageAgainst(this);
        return taken == 0 ? Certain : dealt * StrengthFactor() / (taken * another.StrengthFactor());
    }

    public virtual Percent ChanceToWinInPercent(Character another)
    {
        var chance = ChanceToWin(another);
        return chance >= 1
            ? GameUtils.RoundPortionInDiapason(chance, 1, 4, 50, 100)
            : GameUtils.RoundPortionInDiapason(chance, 0, 1, 0, 50);
    }

    /// <summary>How many days of all this ship's fire it takes, while the other's droid mends what it can.</summary>
    public int DaysToShootDown(Character another)
    {
        int mended = another.ship.RepairRobot is { broken: false } droid ? another.ship.CalculateDroidRepair(droid) : 0;
        return (int)MathF.Ceiling(another.HullHitPoints() / Math.Max(1, another.DailyDamageBy(this) - mended));
    }

    /// <summary>How many days the hull lasts if all of them fire all they have.</summary>
    public int DaysUnderFireOf(IEnumerable<Character> foes) =>
        (int)MathF.Ceiling(HullHitPoints() / Math.Max(1, foes.Sum(DailyDamageBy)));

    protected float DailyDamageBy(Character foe)
    {
        float daily = 0;
        foreach (var weapon in foe.ship.GetEquipedWeapons())
        {
            if (weapon is { broken: false } and not MissileWeapon { ammunition: <= 0 })
                daily += weapon.MeanDailyDamage(foe, this) * FittedHull.GetFragility(weapon.DamageType);
        }

        return daily * ScannerAdvantageOf(foe) * foe.BuffFactor() / BuffFactor();
    }

    private float DamageAgainst(Character target)
    {
        var letThrough = target.Protectability;
        var armour = target.HullDef;
        var sum = 0f;
        foreach (var weapon in ship.GetEquipedWeapons())
        {
            if (!weapon.broken)
                sum += Math.Max(0, letThrough * WeaponMaxDamage(weapon) - armour);
        }

        return sum;
    }

    private float MeanHullFragility() => Math.Max(0.01f, FittedHull.GetFragility(default(DamageTypeSet)));
}
