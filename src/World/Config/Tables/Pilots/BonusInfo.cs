namespace Vexils.World.Config.Tables.Pilots;

/// <summary>An item that a new player may choose as a gift.</summary>
public sealed class BonusInfo
{
    public string Name = "";
    public ItemType Type;
    public int Size;
    public int TechLevel;
}
