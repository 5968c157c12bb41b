namespace Vexils.World.Fronts.Film;

public enum WarpType
{
    IN,
    OUT,
}
