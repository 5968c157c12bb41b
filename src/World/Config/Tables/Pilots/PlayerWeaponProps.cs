namespace Vexils.World.Config.Tables.Pilots;

public sealed class PlayerWeaponProps
{
    public int size;
    public int techLevel;

    /// <summary>The weapon's number in the weapon table, from 1, as text.</summary>
    public string type = "";
    public int durabilityMin;
    public int durabilityMax;
}
