namespace Vexils.World.Characters.Targets;

/// <summary>One hit on its way to a target.</summary>
public struct ShotDamage
{
    public ITargetObject? attacker;
    public int damage;
    public ItemType type;
    public int step;
    public DamageTypeSet dmgType;

    public ShotDamage(ITargetObject? attacker, int damage, DamageTypeSet dmgType, int step, ItemType type)
    {
        this.attacker = attacker;
        this.damage = damage;
        this.dmgType = dmgType;
        this.step = step;
        this.type = type;
    }

    public ShotDamage(ITargetObject? attacker, int damage, DamageType dmgType, int step, ItemType type)
        : this(attacker, damage, new DamageTypeSet(dmgType), step, type)
    {
    }

    /// <summary>A share of another hit, for whoever stands near its target.</summary>
    public ShotDamage(ShotDamage dmg, float percent)
    {
        this = dmg;
        damage = (int)(dmg.damage * percent);
    }
}
