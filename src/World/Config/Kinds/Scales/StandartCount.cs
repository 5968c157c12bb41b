namespace Vexils.World.Config.Kinds.Scales;

/// <summary>A coarse size class that tables use instead of a number.</summary>
public enum StandartCount
{
    Zero,
    Mini,
    Small,
    Average,
    Big,
    Huge,
}
