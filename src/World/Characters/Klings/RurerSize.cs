namespace Vexils.World.Characters.Klings;

public enum RurerSize
{
    Stip,
    Mirok,
    Skarsh,
    Urvast,
    Okvendar,
    Bardor,
    Klig,
    Boss,
}
