namespace Vexils.World.Account;

/// <summary>How far the errand is that governments give only on the partner's machines.</summary>
public enum QuorlQuestState
{
    NotStarted,
    Delivery,
    PirateHunt,
    PirateKilled,
    Invited,
    Rewarded,
}
