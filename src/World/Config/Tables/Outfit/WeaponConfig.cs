namespace Vexils.World.Config.Tables.Outfit;

/// <summary>
/// The weapons, and the rules on their range, ammunition and drops. Whatever has a row here is a weapon; its number,
/// which stories and the keys of its texts use, is that of the row.
/// </summary>
public sealed class WeaponConfig : Config<WeaponConfig>
{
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

    // Weapons that a shop gets from far away, so many levels above the galaxy's.
    public int RareWeaponsFromDay;
    public int RareWeaponPercent;
    public int RareWeaponLevelsAhead;
    public float RareWeaponPriceFactor = 1;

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

    public string weaponSysName = "Weapon";
    public ShotType[] SetMissileShotType = [ShotType.Rocket, ShotType.Missile, ShotType.Torpedo];

    private readonly WeaponInfo?[] byType = new WeaponInfo?[Enum.GetValues<ItemType>().Length];

    public ItemType[] HardCodedWeapons { get; private set; } = [];

    /// <summary>A missile's life in steps.</summary>
    public int MissileLife => missileLifeInDays * GameConst.StepsPerDay;

    public override void Constructor()
    {
        HardCodedWeapons = Array.ConvertAll(mWeapon, weapon => weapon.ItemType);
        foreach (var weapon in mWeapon)
            byType[(int)weapon.ItemType] = weapon;
    }

    public bool IsWeapon(ItemType type) => (uint)type < (uint)byType.Length && byType[(int)type] is not null;

    public WeaponInfo GetWeaponInfo(ItemType type) =>
        byType[(int)type] ?? throw new ArgumentException($"{type} is no weapon", nameof(type));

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
