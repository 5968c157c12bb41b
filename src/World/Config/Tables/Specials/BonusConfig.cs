namespace Vexils.World.Config.Tables.Specials;

/// <summary>The start gifts of each class, and how the kinds of ship bonus behave.</summary>
public sealed class BonusConfig : Config<BonusConfig>
{
    public static readonly BonusItem[] SlotTypeToBonType =
    [
        BonusItem.Null, BonusItem.Null, BonusItem.SlotRadar, BonusItem.SlotScaner, BonusItem.SlotDroid,
        BonusItem.SlotHook, BonusItem.SlotDef, BonusItem.SlotWeapon, BonusItem.SlotArt, BonusItem.SlotForsage,
        BonusItem.Null,
    ];

    public static readonly string[] bonusSysName =
        [.. Enum.GetValues<BonusItem>().Select(bonus => bonus == BonusItem.Null ? "" : $"bon{bonus}")];

    public Bonus FuelTank = Gift(ItemType.FuelTank, 4, 2);
    public Bonus Engine = Gift(ItemType.Engine, 3, 2);
    public Bonus Radar = Gift(ItemType.Radar, 4, 2);
    public Bonus Scaner = Gift(ItemType.Scaner, 4, 2);
    public Bonus RepairRobot = Gift(ItemType.RepairRobot, 3, 2);
    public Bonus CargoHook = Gift(ItemType.CargoHook, 3, 2);
    public Bonus DefGenerator = Gift(ItemType.DefGenerator, 3, 2);
    public Bonus Weapon_1 = Gift(ItemType.LaserManufactured, 4, 3);
    public Bonus Weapon_2 = Gift(ItemType.Shrapnel, 3, 2);
    public Bonus Weapon_3 = Gift(ItemType.Lezka, 2, 2);
    public Bonus Weapon_4 = Gift(ItemType.Rocket, 3, 1);
    public Bonus Weapon_5 = Gift(ItemType.Treton, 4, 1);

    public GoodHashSet<BonusItem> setNotFromWeaponBonusItem =
        [BonusItem.WEnergy, BonusItem.WSplinter, BonusItem.WMissile, BonusItem.WRadius, BonusItem.StimCapacity];
    public GoodHashSet<BonusItem> setWorkFromMMBonusItem =
        [BonusItem.Skill1, BonusItem.Skill2, BonusItem.Skill3, BonusItem.Skill4, BonusItem.Skill5, BonusItem.Skill6];

    /// <summary>Bonuses of which more is worse.</summary>
    public GoodHashSet<BonusItem> setNegativeBonusItem = [BonusItem.Mass];

    /// <summary>Bonuses that change other bonuses.</summary>
    public GoodHashSet<BonusItem> setMetaBonusItem = [BonusItem.ExtraAkrinEff, BonusItem.ExtraAkrinPenalty];
    public ShipBonus shipBonuses = new();

    public static string GetBonusSysName(BonusItem bonus) => bonusSysName[(int)bonus];

    public override void Constructor()
    {
        shipBonuses.skillValue = new BonusItemIntSet(BonusItem.Skill1, BonusItem.Skill6);
        shipBonuses.slotValue = new BonusItemIntSet(BonusItem.SlotRadar, BonusItem.SlotForsage);
    }

    public List<Bonus>? GetItems(CharacterType character) => character switch
    {
        CharacterType.Warrior => [FuelTank, RepairRobot],
        CharacterType.Mercenary => [Weapon_3, RepairRobot],
        CharacterType.Trader => [FuelTank, Engine],
        CharacterType.Corsair => [Engine, Radar],
        CharacterType.Pirate => [Scaner, Weapon_2],
        _ => null,
    };

    public bool IsNotWorkFromWeapon(BonusItem bonus) => setNotFromWeaponBonusItem.Contains(bonus);

    public bool IsWorkFromMM(BonusItem bonus) => setWorkFromMMBonusItem.Contains(bonus);

    public bool IsNegativeBonus(BonusItem bonus) => setNegativeBonusItem.Contains(bonus);

    public bool IsMeta(BonusItem bonus) => setMetaBonusItem.Contains(bonus);

    private static Bonus Gift(ItemType type, int size, int techLevel) =>
        new() { size = size, techLevel = techLevel, itemType = type };
}
