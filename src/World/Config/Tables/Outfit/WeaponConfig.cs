namespace Vexils.World.Config.Tables.Outfit;

/// <summary>The eighteen weapons, and the rules on their range, ammunition and drops.</summary>
public sealed class WeaponConfig : Config<WeaponConfig>
{
    public const ItemType BasicWeapon = ItemType.LaserManufactured;
    public const ItemType LastWeapon = ItemType.Lirecron;

    /// <summary>In the order of the damage flags.</summary>
    public static readonly string[] DamageTypeSysName =
    [
        "Energy", "Splinter", "Missile", "Decelerate", "Destruct", "Drain", "Shock", "Acid", "Magnetic",
        "DecelerateA", "DecelerateAEx", "Undefendable", "NonLethal", "ScanBonus", "BonusToDamaged", "MoreDrop",
        "DropCargo", "ReduceEngine", "BlockWeapon", "BlockDroid", "NoDelta",
    ];

    public int missileLifeInDays;
    public float[] mWeaponRadius = [0.9f, 0.95f, 0.95f, 1, 1, 1.05f, 1.05f, 1.1f];
    public WeaponInfo[] mWeapon = [];
    public int minWeaponRadius = 100;

    // Weapons that nobody drops while the galaxy is below that tech level.
    public ItemType[] noDropOnLevel3 = ItemConfig.Run(ItemType.Rocket, ItemType.ElectroRezak);
    public ItemType[] noDropOnLevel4 = [ItemType.Multiresonator];
    public ItemType[] noDropOnLevel5 = ItemConfig.Run(ItemType.AtomVision, ItemType.Turbogravir);
    public ItemType[] noDropOnLevel6 = ItemConfig.Run(ItemType.IMHO9000, ItemType.Torpedo);

    public int MaxWeaponCnt = 5;
    public int kMissileAutoTargetRadius = 700;
    public int baseMissileAmmunition = 25;
    public int plusMissileAmmunition = 5;
    public int minPriceMissileAmmunition = 10;
    public int maxPriceMissileAmmunition = 100;

    public DamageTypeSet SetPrimaryDamageTypes = DamageType.Energy | DamageType.Splinter | DamageType.Missile;
    public DamageTypeSet SetSystemDamageTypes =
        DamageType.DecelerateA | DamageType.DecelerateAEx | DamageType.Undefendable | DamageType.NonLethal;
    public DamageTypeSet SetTargetingTypeAll = DamageType.TargetingScan | DamageType.TargetingDamaged
        | DamageType.TargetingMoreDrop | DamageType.TargetingDropCargo | DamageType.TargetingReduceEngine
        | DamageType.TargetingBlockWeapon | DamageType.TargetingBlockDroid;

    public ItemType[] HardCodedWeapons = ItemConfig.Run(BasicWeapon, LastWeapon);
    public string weaponSysName = "Weapon";
    public ShotType[] SetMissileShotType = [ShotType.Rocket, ShotType.Missile, ShotType.Torpedo];

    /// <summary>A missile's life in steps.</summary>
    public int MissileLife => missileLifeInDays * GameConst.StepsPerDay;

    public WeaponInfo GetWeaponInfo(ItemType type) => mWeapon[type - BasicWeapon];

    public DamageTypeSet GetDamageType(ItemType type) => GetWeaponInfo(type).DamageType;

    public float GetWeaponRadius(int techLevel) => mWeaponRadius[techLevel - 1];

    /// <summary>The squared radius of a weapon's blast, in world units.</summary>
    public float GetSecondaryDamageRadius2(ItemType type)
    {
        float radius = GetWeaponInfo(type).SecondaryDamageRadius * GameConst.elf2scene;
        return radius * radius;
    }

    public bool IsNoDrop(ItemType type, int techLevel) => techLevel switch
    {
        3 => noDropOnLevel3.Contains(type),
        4 => noDropOnLevel4.Contains(type),
        5 => noDropOnLevel5.Contains(type),
        6 => noDropOnLevel6.Contains(type),
        _ => false,
    };

    public bool IsMissileShotType(ShotType type) => SetMissileShotType.Contains(type);
}
