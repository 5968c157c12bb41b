namespace Vexils.World.Bodies.Relations.Providers;

/// <summary>A station: it stays open for business with anybody.</summary>
public sealed class RuinRelationProvider(Character parent) : PilotRelationProvider(parent)
{
    public override Percent RelationToVexil(Character vexil) => Math.Max(50, (int)base.RelationToVexil(vexil));

    public override Percent RelationToActorInternal(Character actor) =>
        actor.shipType is TShipType.Rurer or TShipType.Zavudidozozi ? 50 : 100;
}
