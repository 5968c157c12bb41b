namespace Vexils.World.Config.Kinds.Parties;

/// <summary>The kind of a conversation or request between ships.</summary>
public enum TalkType
{
    Unknown,
    Money,
    Goods,
    Peace,
    Attack,
    BreakPartner,
    PartnerTheEnd,
    PartnerAssault,
    Scenario,
    OrderToAllPartners,
    DismissMissiles,
    RateTheGame,
    RiredazGreeting,
    Custom,
    RiredazSupressor,
    RiredazRaid,
    RiredazScientists,
}
