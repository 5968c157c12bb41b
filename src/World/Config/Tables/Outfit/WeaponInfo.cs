namespace Vexils.World.Config.Tables.Outfit;

/// <summary>What all weapons of one kind have in common.</summary>
public sealed class WeaponInfo
{
    public string SysName = "";
    public ItemType ItemType;
    public int TechLevel;
    public Invention TechRadius;
    public float kCost;
    public int MinDamage;
    public int MaxDamage;
    public int AverageSize;
    public int AverageRadius;
    public int Speed;
    public int MissileRadius;
    public int MissileMaxSpeed;
    public int MissileMinSpeed;
    public int MissileChanceToBeHit;
    public DamageTypeSet DamageType;
    public ShotType ShotType;

    /// <summary>Missiles in a salvo, or links in a chain.</summary>
    public int ShotCount;

    public int AttackCount;
    public float SecondaryDamageRadius;
    public float MiningFactor;
    public float[] mWeaponDamage = [];
    public WeaponAvailability Availability;
    public ItemType ABWeaponType;
    public int Rnd;

    // Words for whoever shows it: one of the models, one of the shots or missiles, one of the sounds.
    public string Shape = "";
    public string Shot = "";
    public string Sound = "";

    public DamageTypeSet GetDamageTypeSet => DamageType;

    public float GetWeaponDamage(int techLevel) => mWeaponDamage[techLevel - 1];
}
