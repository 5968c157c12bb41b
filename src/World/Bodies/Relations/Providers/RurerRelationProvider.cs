namespace Vexils.World.Bodies.Relations.Providers;

/// <summary>A kling: nothing that anybody does changes its mind.</summary>
public sealed class RurerRelationProvider(Rurer parent) : RelationProvider
{
    private int ToOutsiders => parent.credo == CredoType.Neutral ? 100 : 0;

    public Percent RelationToActorInternal(Character actor) =>
        actor is Rurer kling ? kling.series == parent.series ? 100 : 40 : ToOutsiders;

    public Percent RelationToVexil(Character vexil) => ToOutsiders;

    public Percent CalculateRelationToVexil(Character vexil, int change) => 0;

    public Percent ChangeRelationToVexil(Character vexil, int change) => 0;
}
