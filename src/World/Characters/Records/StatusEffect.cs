namespace Vexils.World.Characters.Records;

/// <summary>Something that clings to a ship for some days, such as acid on its hull.</summary>
public struct StatusEffect : ISerializable
{
    public StatusEffectType effectType;
    public float effectStrength;
    public long EffectLastSourceShipId;

    public void ReduceStrength(float value) => effectStrength -= value;

    public void Serialize(SaveArchive archive)
    {
        effectType = (StatusEffectType)archive.Value((long)effectType);
        archive.Value(ref effectStrength);
        archive.Value(ref EffectLastSourceShipId);
    }
}
