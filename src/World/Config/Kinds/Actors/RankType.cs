namespace Vexils.World.Config.Kinds.Actors;

public enum RankType
{
    Rookie,
    Cadet,
    Pilot,
    Wingman,
    Leader,
    Ace,
    Commander,
    Admiral,
}
