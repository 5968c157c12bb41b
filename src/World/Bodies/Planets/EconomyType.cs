namespace Vexils.World.Bodies.Planets;

public enum EconomyType
{
    Agriculture,
    Mixed,
    Industrial,
}
