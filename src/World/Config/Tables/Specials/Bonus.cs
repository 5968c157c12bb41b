namespace Vexils.World.Config.Tables.Specials;

/// <summary>The size and level of a piece of equipment that is handed out as a gift.</summary>
public sealed class Bonus
{
    public int size;
    public int techLevel;
    public ItemType itemType;
}
