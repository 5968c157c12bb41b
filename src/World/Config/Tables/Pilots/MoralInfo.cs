namespace Vexils.World.Config.Tables.Pilots;

/// <summary>A class's start standing. The second status gets the rest of 100 divided by its draw.</summary>
public sealed class MoralInfo
{
    public string Name = "";
    public StatusType MainStatus;
    public int StatusMin;
    public int StatusMax;
    public StatusType SecondStatus;
    public int SecondStatusMin;
    public int SecondStatusMax;
    public StatusType ThirdStatus;
}
