namespace Vexils.World.Config.Kinds.Parties;

public enum RaceType
{
    Dirud,
    Duvivu,
    People,
    Zur,
    Vize,
}
