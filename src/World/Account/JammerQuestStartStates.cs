namespace Vexils.World.Account;

public enum JammerQuestStartStates
{
    NotActive,
    ShowRiredazDialog,
    GoToWB,
    ActivateJammers,
    GetReward,
    Finished,
}
