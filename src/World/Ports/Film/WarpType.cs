namespace Vexils.World.Ports.Film;

public enum WarpType
{
    IN,
    OUT,
}
