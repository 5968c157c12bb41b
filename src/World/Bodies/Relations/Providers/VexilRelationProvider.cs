namespace Vexils.World.Bodies.Relations.Providers;

public sealed class VexilRelationProvider(Character parent) : PilotRelationProvider(parent)
{
    public override Percent RelationToActorInternal(Character actor)
    {
        if ((Parent.credo, actor.credo)
            is (CredoType.CoalActive, CredoType.PirateMilitary) or (CredoType.PirateActive, CredoType.CoalMilitary))
            return 0;

        return (actor.shipType, Parent.moral) switch
        {
            (TShipType.Transport, StatusType.Trader) => 90,
            (TShipType.Transport, StatusType.Warrior) => RaceRelation(actor),
            (TShipType.Transport, _) => RaceRelation(actor) / 2,
            (TShipType.Pirate, _) when actor.owner == OwnerType.PirateClan && ClanIsAThreat() => 10,
            (TShipType.Pirate, StatusType.Pirate) => RaceRelation(actor),
            (TShipType.Pirate, _) => RaceRelation(actor) / 2,
            (TShipType.Warrior, _) when actor.ship.homePlanet is { } home && Parent.planetRelationIndex >= 0 =>
                Relation.GetRelationToVexil(home, Parent),
            (TShipType.Warrior, _) => RaceRelation(actor),
            (TShipType.Rurer or TShipType.Zavudidozozi, _) => 50,
            (TShipType.Dominion, StatusType.Trader) => 40,
            (TShipType.Dominion, StatusType.Warrior) => 45,
            (TShipType.Dominion, _) => 50,
            _ => 100,
        };
    }

    protected override void React(Character vexil, int relation)
    {
        if (vexil == Parent.masterPartner && relation <= Relation.Normal)
            Parent.BreakPartner();
        if (relation <= Relation.Bad)
            TurnAgainst(vexil);
    }

    private static bool ClanIsAThreat()
    {
        var galaxy = Galaxy.Instance;
        int pirates = galaxy.PercentOwnersSystem(StarOwners.Pirates);
        return galaxy.coalitionDefeatedTurn == 0
            && pirates >= 8
            && 2 * pirates > 3 * galaxy.PercentOwnersSystem(StarOwners.Normals);
    }
}
