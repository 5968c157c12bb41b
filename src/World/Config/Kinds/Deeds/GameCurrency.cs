namespace Vexils.World.Config.Kinds.Deeds;

public enum GameCurrency
{
    CREDITS,
    CUBITS_REAL,
    CUBITS_VIRTUAL,
    REAL_MONEY,
}
