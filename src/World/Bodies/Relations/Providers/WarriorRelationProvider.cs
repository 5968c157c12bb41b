namespace Vexils.World.Bodies.Relations.Providers;

public sealed class WarriorRelationProvider(Character parent) : PilotRelationProvider(parent)
{
    public override Percent RelationToActorInternal(Character actor) => actor.shipType switch
    {
        TShipType.Rurer or TShipType.Zavudidozozi => 50,
        TShipType.Pirate => Maths.Round(Math.Min(20, RaceRelation(actor) * (RaceLiking(StatusType.Pirate) * 50))),
        _ => 100,
    };
}
