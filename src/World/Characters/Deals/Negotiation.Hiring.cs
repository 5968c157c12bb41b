namespace Vexils.World.Characters.Deals;

public static partial class Negotiation
{
    /// <summary>What a ship wants of whoever would lead it.</summary>
    public static CheckPartnerConditionsResult CheckPartnerConditions(Character me, Character partner)
    {
        const int LeastTrust = 40;
        const int RanksForgiven = 1;
        return (int)partner.relations.ToActor(me) < LeastTrust ? CheckPartnerConditionsResult.Relation
            : partner.masterPartner is not null ? CheckPartnerConditionsResult.HavePartner
            : partner.propPartnerCount > 0 ? CheckPartnerConditionsResult.Leader
            : me.propPartnerCount >= me.SkillCur(SkillType.Leadership) ? CheckPartnerConditionsResult.LowSkill
            : me.rank + RanksForgiven < partner.rank ? CheckPartnerConditionsResult.LowRank
            : CheckPartnerConditionsResult.Ok;
    }
}
