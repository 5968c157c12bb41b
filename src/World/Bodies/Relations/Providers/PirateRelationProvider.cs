namespace Vexils.World.Bodies.Relations.Providers;

public sealed class PirateRelationProvider(Character parent) : PilotRelationProvider(parent)
{
    /// <summary>Unless a vexil pays them, the clan's fighters think no better of him than their capital.</summary>
    public override Percent RelationToVexil(Character vexil)
    {
        Percent own = base.RelationToVexil(vexil);
        if (Parent.pirateType == PirateType.Scavenger || Parent.masterPartner == vexil)
            return own;

        return ServiceLocator.Get<IPirateGlobalBrain>().mainPlanet is { } capital
            ? Math.Min((int)own, vexil.isAlive ? (int)Relation.GetRelationToVexil(capital, vexil) : 100)
            : 0;
    }

    public override Percent RelationToActorInternal(Character actor)
    {
        if (Parent.credo == CredoType.PirateMilitary)
            return AsClanSoldier(actor);
        if (Parent.credo == CredoType.PirateActive
            && actor.credo is CredoType.CoalMilitary or CredoType.CoalActive
            && actor.CurrentStar.propStarOwners == StarOwners.Pirates)
            return 0;

        return actor.shipType switch
        {
            TShipType.Transport => ToPrey(actor),
            TShipType.Pirate => Math.Max(60, RaceRelation(actor)),
            TShipType.Warrior => RaceRelation(actor) - 30,
            _ when actor.characterType != HullType.SpaceBase => 50,
            _ => actor.credo == CredoType.CoalMilitary && Parent.owner == OwnerType.PirateClan ? 30 : 100,
        };
    }

    private int AsClanSoldier(Character actor) => actor.shipType switch
    {
        TShipType.Rurer or TShipType.Zavudidozozi => 50,
        TShipType.Transport => IsFairGame(actor) ? 0 : ToPrey(actor),
        TShipType.Pirate when actor.owner == OwnerType.PirateClan =>
            Math.Min(100, 100 + MyRnd.Rnd(-20, 20, actor.rnd + Parent.rnd)),
        TShipType.Pirate => Math.Max(50, RaceRelation(actor)),
        _ => actor.characterType == HullType.SpaceBase ? 100 : 0,
    };

    private int ToPrey(Character transport) => Math.Max(20, RaceRelation(transport) - 20);

    private bool IsFairGame(Character transport) =>
        Parent.CurrentStar.propStarOwners == StarOwners.Normals
        && transport.CurrentStar == Parent.CurrentStar
        && !Parent.IsAlly(transport)
        && !transport.IsAlly(Parent)
        && Parent.isAlive
        && !Parent.Fear(transport);
}
