namespace Vexils.World.Config.Tables.Pilots;

/// <summary>A start ship. The sizes of everything but the hull are size steps.</summary>
public sealed class PlayerStartSetting
{
    public string Name = "";
    public List<PlayerWeaponProps> Weapons = [];
    public int[][] relation = [];
    public float MoneyOffsetMin;
    public float MoneyOffsetMax;
    public int HullTechLevel;
    public int HullSizeMin;
    public int HullSizeMax;
    public int FuelTankSize;
    public int FuelTankTechLevel;
    public int FuelTankDurabilityMin;
    public int FuelTankDurabilityMax;
    public int EngineSize;
    public int EngineTechLevel;
    public int TankDurabilityMin;
    public int TankDurabilityMax;
    public int RadarSize;
    public int RadarTechLevel;
    public int RadarDurabilityMin;
    public int RadarDurabilityMax;
    public int HookSize;
    public int HookTechLevel;
    public int HookDurabilityMix;
    public int HookDurabilityMax;
    public int DefGeneratorTechLevel;
    public int DefGeneratorSize;
}
