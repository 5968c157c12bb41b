namespace Vexils.World.Ai.Actions;

public enum ActionType
{
    None,
    Move,
    Land,
    Jump,
    TakeOff,
    Follow,
    TakeLoot,
    Heal,
    WarriorMaintenance,
    UseForsage,
    RavuvuFullRepair,
    RavuvuShyRepair,
    ZodireRepair,
    JumpBlackhole,
    RuvaruRepair,
    Sell,
    Buy,
    Attack,
    ZavudidozoziBackToMaster,
}
