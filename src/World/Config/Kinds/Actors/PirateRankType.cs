namespace Vexils.World.Config.Kinds.Actors;

public enum PirateRankType
{
    Noobie,
    Kid,
    Rader,
    Skipper,
    Rough,
    Ataman,
    Khan,
    Baron,
}
