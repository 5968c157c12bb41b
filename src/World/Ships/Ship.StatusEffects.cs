using System.Runtime.InteropServices;

namespace Vexils.World.Ships;

// The lasting effects of hits. The actor holds them; their strength depends on the ship.
public sealed partial class Ship
{
    private Span<StatusEffect> Effects => CollectionsMarshal.AsSpan(actor?.statusEffects);

    private float BossRecovery => actor.IsRurer() && actor.IsRurerBoss() ? 2f : 1f;

    public static float StatusWeaponBlockReduction(float power) => power + 1f;

    public static float StatusDroidBlockReduction(float power) => power + 1f;

    public static float StatusBuffReduction(float power) => power * 0.05f + 0.5f;

    public static float StatusRepairDebuffReduction(float power) => power * 0.01f + 25f;

    public int StatusEffectFind(StatusEffectType eff)
    {
        var effects = Effects;
        for (var i = 0; i < effects.Length; i++)
        {
            if (effects[i].effectType == eff)
                return i;
        }

        return -1;
    }

    public float GetStatusEffectStrength(StatusEffectType eff) =>
        StatusEffectFind(eff) is var index and >= 0 ? Effects[index].effectStrength : 0f;

    /// <summary>A large hull takes less of a hit, and so does a ship that already suffers from that effect.</summary>
    public void AddStatusEffectStrength(StatusEffectType eff, float pow, Character? source)
    {
        if (StatusEffectFind(eff) < 0)
            (actor.statusEffects ??= []).Add(new StatusEffect { effectType = eff });

        var config = GameConst.Instance;
        var relativeSize = propHull.size / (EquipmentConfig.Instance.AverageHull * ItemConfig.Instance.Size[1]);
        var taken = pow / (1f + 0.5f * config.StatusEffSizeReduction[(int)eff] * (relativeSize - 1f));
        ref var effect = ref Effects[StatusEffectFind(eff)];
        effect.effectStrength += taken / (1f + config.StatusEffDimReturnKoef[(int)eff] * effect.effectStrength);
        effect.EffectLastSourceShipId = source?.id ?? 0;
    }

    /// <summary>The daily fading.</summary>
    public void ReduceAllStatusEffects()
    {
        foreach (ref var effect in Effects)
            effect.ReduceStrength(DailyReduction(effect.effectType, effect.effectStrength));

        DropSpentEffects();
    }

    public float StatusShockReduction(float power) =>
        (GameConst.Instance.ShockBasicReduction + GameConst.Instance.ShockLinearReductionKoef * power)
        * ArtefactFactor(
            ItemType.ArtefactHull, Arts.kArtefactHullShockDissipation, Arts.kArtefactHullShockDissipationEx)
        * BossRecovery;

    public float StatusAcidReduction(float power) =>
        (GameConst.Instance.AcidBasicReduction
            + (RepairRobot is { broken: false } ? GameConst.Instance.AcidDroidReduction : 0))
        * ArtefactFactor(ItemType.ArtefactDroid, Arts.kArtefactDroidAcidClean, Arts.kArtefactDroidAcidCleanEx)
        * BossRecovery;

    public float StatusMagneticReduction(float power) =>
        (GameConst.Instance.MagneticBasicReduction + GameConst.Instance.MagneticLinearReductionKoef * power)
            * BossRecovery;

    private float DailyReduction(StatusEffectType kind, float power) => kind switch
    {
        StatusEffectType.Shock => StatusShockReduction(power),
        StatusEffectType.Acid => StatusAcidReduction(power),
        StatusEffectType.Magnetic => StatusMagneticReduction(power),
        StatusEffectType.WeaponBlock => StatusWeaponBlockReduction(power),
        StatusEffectType.DroidBlock => StatusDroidBlockReduction(power),
        StatusEffectType.BWBuff => StatusBuffReduction(power),
        _ => StatusRepairDebuffReduction(power),
    };

    private void DropSpentEffects() => actor.statusEffects?.RemoveAll(static effect => effect.effectStrength < 0f);
}
