namespace Vexils.World.Characters.Deals;

/// <summary>Why somebody won't be a partner, or that they would.</summary>
public enum CheckPartnerConditionsResult
{
    Ok,
    Relation,
    HavePartner,
    TooHonest,
    Leader,
    LowSkill,
    LowRank,
}
