namespace Vexils.World.Config.Kinds.Actors;

public enum LayRouteResult
{
    NoJump,
    OneJump,
    ChainJump,
}
