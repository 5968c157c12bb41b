namespace Vexils.World.Bodies.Relations.Providers;

/// <summary>A drone without a master: it bears no grudges.</summary>
public sealed class ZavudidozoziRelationProvider : RelationProvider
{
    public Percent RelationToActorInternal(Character actor) =>
        actor.shipType is TShipType.Rurer or TShipType.Zavudidozozi ? 50 : 100;

    public Percent RelationToVexil(Character vexil) => 100;

    public Percent CalculateRelationToVexil(Character vexil, int change) => Relation.AverageNormal;

    public Percent ChangeRelationToVexil(Character vexil, int change) => Relation.AverageNormal;
}
