namespace Vexils.World.Bodies.Relations.Providers;

public sealed class TransportRelationProvider(Character parent) : PilotRelationProvider(parent)
{
    public override Percent RelationToActorInternal(Character actor) => actor.shipType switch
    {
        TShipType.Rurer or TShipType.Zavudidozozi or TShipType.PirateBase => 50,
        TShipType.Transport => Maths.Round(RaceRelation(actor) * (RaceLiking(StatusType.Trader) * 0.7f)),
        TShipType.Pirate =>
            Math.Clamp(Maths.Round(RaceRelation(actor) * (RaceLiking(StatusType.Pirate) * 0.5f)), 20, 70),
        TShipType.Dominion => 40,
        _ => 100,
    };
}
