namespace Vexils.World.Config.Tables.Outfit;

/// <summary>The three primary kinds of damage.</summary>
[CompleteByDefault]
public sealed class DamageConfig : Config<DamageConfig>
{
    public TPrimaryDamageTypeInfo[] mPrimaryDamageType =
    [
        new("Energy", DamageType.Energy, BonusItem.WEnergy),
        new("Splinter", DamageType.Splinter, BonusItem.WSplinter),
        new("Missile", DamageType.Missile, BonusItem.WMissile),
    ];

    public PrimaryDamageType GetPrimaryDamageType(DamageTypeSet dmgType)
    {
        if (dmgType.IsSet(DamageType.Missile))
            return PrimaryDamageType.Missile;
        return dmgType.IsSet(DamageType.Splinter) ? PrimaryDamageType.Splinter : PrimaryDamageType.Energy;
    }

    public TPrimaryDamageTypeInfo GetPrimDamageTypeInfo(PrimaryDamageType pdt) => mPrimaryDamageType[(int)pdt];

    public TPrimaryDamageTypeInfo GetPrimDamageTypeInfo(DamageTypeSet dmgTypeSet) =>
        GetPrimDamageTypeInfo(GetPrimaryDamageType(dmgTypeSet));
}
