namespace Vexils.World.Bodies.Planets;

public sealed partial class Planet
{
    public void InitRelations() => relations = new Relation(this, star);

    public Percent RelationToActor(Character actor) => relations.ToActor(actor);

    public RelationType RelationToActorType(Character actor) => relations.ToActorType(actor);

    public Percent CalculateRelationToActor(Character actor) => relations.CalculateToActor(actor);

    public Percent RecalculateRelation(Character actor) => relations.CalculateToActor(actor);

    public void AddActorRelationToList(Character actor) => relations.AddActorToList(actor);

    public void RemoveActorRelationFromList(Character actor) => relations.RemoveActorFromCalculated(actor);

    public void ChangeRelation(Character actor, int change) => relations.ChangeRelation(actor, change);

    public Percent CalculateRelation(Character actor, int change) => relations.CalculateRelation(actor, change);

    public void SetRelationToVexil(Character actor, int value) => relations.SetRelationToVexil(actor, value);

    public void SetRelationTypeToActor(Character actor, RelationType level) =>
        relations.SetRelationToVexil(actor, Relation.TypeToPercent(level));

    /// <summary>The (negative) change that a deal in contraband brings; the larger the deal, the worse.</summary>
    public int CalculateRelationLossByIllegalTradeOperation(int money)
    {
        float capital = Galaxy.Instance.vexilAverageCapital;
        return -GameUtils.RoundPortionInDiapason(money, capital / 30, capital / 7, 20, 70);
    }

    public void IllegalTradeOperation(Character actor, int money)
    {
        ChangeRelation(actor, CalculateRelationLossByIllegalTradeOperation(money));
        if (actor.isPlayer)
            relations.CalculateToActor(actor);
    }
}
