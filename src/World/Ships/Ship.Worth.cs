namespace Vexils.World.Ships;

// The one currency in which a ship compares bonus points of all kinds.
public sealed partial class Ship
{
    private static ShipBonus Worth => BonusConfig.Instance.shipBonuses;

    private int TargetingWeapons => WeaponType(WeaponConfig.Instance.SetTargetingTypeAll);

    public float BonusValue(BonusItem b, int val) => val == 0 ? 0f : b switch
    {
        BonusItem.Hull => val * Worth.hull,
        BonusItem.Fuel => val * Worth.fuelTank,
        BonusItem.Speed => val,
        BonusItem.Jump => val * Worth.jump,
        BonusItem.Radar => val * Worth.radar,
        BonusItem.Scan => val * Worth.scaner[0] + val * Worth.scaner[1] * TargetingWeapons,
        BonusItem.Droid => val * Worth.droid[0] / MathF.Max(Worth.droid[1], propHull.GetFragility()),
        BonusItem.Hook => HookWorth(val),
        BonusItem.Def => DefenceWorth(val),
        BonusItem.WEnergy => val * Worth.energyWeapon,
        BonusItem.WSplinter => val * Worth.splinterWeapon,
        BonusItem.WMissile => MissileWorth(val),
        BonusItem.WRadius => val * GameUtils.Sqr(
            Math.Max(Worth.weaponRadius[0], averageEnemySpeed) / Math.Max(Worth.weaponRadius[1], averageSpeed)),
        BonusItem.SlotRadar => DeviceSlotWorth(b, val, ItemType.Radar, Worth.slotRadar),
        BonusItem.SlotScaner => DeviceSlotWorth(b, val, ItemType.Scaner, Worth.slotScaner),
        BonusItem.SlotDroid => DeviceSlotWorth(b, val, ItemType.RepairRobot, Worth.slotDroid),
        BonusItem.SlotHook => DeviceSlotWorth(b, val, ItemType.CargoHook, Worth.slotHook),
        BonusItem.SlotDef => DeviceSlotWorth(b, val, ItemType.DefGenerator, Worth.slotDef),
        BonusItem.SlotWeapon => WeaponSlotWorth(val),
        BonusItem.SlotArt => ArtefactSlotWorth(val),
        BonusItem.SlotForsage =>
            SlotCount(SlotType.Forsage) == (val > 0 ? 0 : 1) ? Math.Sign(val) * Worth.slotValue[b] : 0,
        BonusItem.HookRadius => val * Worth.hookRadius,
        >= BonusItem.Skill1 and <= BonusItem.Skill6 => SkillWorth(b, val),
        BonusItem.Mass => Worth.shipMass[0] * GameUtils.PortionInDiapason(
            val, GameConst.Instance.minMassShip, GameConst.Instance.maxMassShip, Worth.shipMass[1], Worth.shipMass[2]),
        _ => 0f,
    };

    /// <summary>The worth of the slots of one kind that the hull has more, or fewer, than the fitted one.</summary>
    public float HullBonusVal(Hull hll, BonusItem b, SlotType slotType, TRurerType rurerType) =>
        BonusValue(b, hll.SlotCount(slotType, rurerType) - propHull.SlotCount(slotType, rurerType));

    private static float HookWorth(int points)
    {
        var items = ItemConfig.Instance;
        var largestLoad = EquipmentConfig.Instance.AverageHull * items.Size[items.MaxSizeIndex];
        return Worth.hook[0] * (MathF.Min(points, largestLoad) + points * Worth.hook[1]);
    }

    private static int DefenceWorth(int percent)
    {
        var k = Worth.defGenerator;
        return k[0] * percent * k[1] / Math.Max(k[2], k[3] - percent) * k[4] / Math.Max(k[5], k[6] - percent);
    }

    private float MissileWorth(int points)
    {
        var k = Worth.missileWeapon;
        return points * k[0] * (k[1] + k[2] * ord(RadarRange > k[3]));
    }

    private float DeviceSlotWorth(BonusItem kind, int change, ItemType device, float[] factors)
    {
        var slots = SlotCount(device);
        var worth = Worth.slotValue[kind];
        if (change > 0)
            return slots == 0 ? factors[0] * worth : 0f;

        if (GetEquiped(device) is null)
            return slots == 1 ? factors[1] * worth : 0f;

        var weaponsLost = device switch
        {
            ItemType.Radar => WeaponMissileCount(),
            ItemType.Scaner => 0.1f * TargetingWeapons,
            _ => 0f,
        };
        return -worth - weaponsLost * Worth.slotValue[BonusItem.SlotWeapon];
    }

    private float WeaponSlotWorth(int change)
    {
        var slots = SlotCount(SlotType.Weapon);
        var worth = Worth.slotValue[BonusItem.SlotWeapon];
        var counted = Math.Clamp(change, -slots, Math.Max(0, WeaponConfig.Instance.MaxWeaponCnt - 1 - slots));
        var weaponsLost = Math.Max(0, WeaponCount - Math.Max(1, slots + change));
        return worth * counted - Worth.slotWeapon * worth * weaponsLost;
    }

    private float ArtefactSlotWorth(int change)
    {
        var slots = SlotCount(SlotType.Artefact);
        var counted = Math.Clamp(
            change, -slots, Math.Max(0, SlotConfig.Instance.GetSlotMax(SlotType.Artefact) - slots));
        var tooFew = Math.Max(slots + change, 0) < ArtefactsLength();
        return Worth.slotValue[BonusItem.SlotArt] * counted + (tooFew ? Worth.slotArt : 0);
    }

    private float SkillWorth(BonusItem kind, int change)
    {
        var worth = Worth.skillValue[kind];
        var level = actor.SkillCur(GameConst.mBonToSkill[kind], false, false);
        var top = GameConst.Instance.SkillsCnt;
        return change > 0
            ? worth * Math.Min(top - level, change) + worth * 0.05f * Math.Max(0, level + change - top)
            : -worth * Math.Min(level, -change) + worth * 0.3f * Math.Min(0, level + change);
    }
}
