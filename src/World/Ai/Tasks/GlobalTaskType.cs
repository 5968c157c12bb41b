namespace Vexils.World.Ai.Tasks;

public enum GlobalTaskType
{
    None,
    Move,
    Land,
    Follow,
    TakeLoot,
    Kill,
    Attack,
    Trade,
    HealAtPlanet,
    JumpToStar,
    Robbery,
    TakeOff,
    WarriorAttack,
    SmartAttack,
    JumpBlackhole,
    TrancBackToMaster,
}
