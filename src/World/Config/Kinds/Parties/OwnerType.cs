namespace Vexils.World.Config.Kinds.Parties;

/// <summary>Who owns a planet, an actor or an item; the first five are the races, in their order.</summary>
public enum OwnerType
{
    Dirud,
    Duvivu,
    People,
    Zur,
    Vize,
    Rurer,
    None,
    PirateClan,
}
