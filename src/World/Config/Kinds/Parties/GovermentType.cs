namespace Vexils.World.Config.Kinds.Parties;

public enum GovermentType
{
    Anarchy,
    Dictatorship,
    Monarchy,
    Republic,
    Democracy,
}
