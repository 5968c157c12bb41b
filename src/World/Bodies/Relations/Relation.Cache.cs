namespace Vexils.World.Bodies.Relations;

public sealed partial class Relation
{
    /// <summary>The owner's relation towards each actor of its star, in the order of the star's list.</summary>
    public List<Percent> calculcatedRelation = [];

    public void InitStarActorsRelation(Star star)
    {
        calculcatedRelation.Clear();
        for (int i = 0; i < star.allActorsList.Count; i++)
            calculcatedRelation.Add(Normal);
    }

    /// <summary>The relation towards an actor of the owner's star, as last calculated.</summary>
    public Percent ToActor(Character other)
    {
        // The place of an actor from elsewhere in its own star's list would name a stranger here.
        if (other.CurrentStar != OwnStar)
            return Calculate(other);
        if (IsCached(other))
            return calculcatedRelation[other.indexInStarList];

        Log.Debug(LogCategoryType.GameLogic, "<color=red>ToActor Invalid index {0}</color>", other.indexInStarList);
        return Good;
    }

    public RelationType ToActorType(Character other) => PercentToType(ToActor(other));

    public Percent CalculateToActor(Character other)
    {
        Percent value = Calculate(other);
        if (other.CurrentStar == OwnStar)
            SetValueToCalculated(other, value);
        return value;
    }

    public void SetValueToCalculated(Character? other, Percent value)
    {
        if (other is null)
            Log.Debug(LogCategoryType.GameLogic, "<color=red>SetValueToCalculated INvalid argument</color>");
        else if (IsCached(other))
            calculcatedRelation[other.indexInStarList] = value;
        else
            LogWrongIndex("SetValueToCalculated", other);
    }

    public void AddActorToList(Character other)
    {
        if ((uint)other.indexInStarList <= calculcatedRelation.Count)
            calculcatedRelation.Insert(other.indexInStarList, other == actor ? 100 : Normal);
        else
            LogWrongIndex("AddActorToList", other);
    }

    public void RemoveActorFromCalculated(Character other)
    {
        if (IsCached(other))
            calculcatedRelation.RemoveAt(other.indexInStarList);
        else
            LogWrongIndex("RemoveActorFromList", other);
    }

    private Star OwnStar => isPlanetRelations ? planet!.star : actor!.CurrentStar;

    private Percent Calculate(Character other) =>
        isPlanetRelations ? provider.RelationToActorInternal(other) : ToActorByActor(other);

    private bool IsCached(Character other) => (uint)other.indexInStarList < calculcatedRelation.Count;

    private void LogWrongIndex(string operation, Character other) => Log.Debug(
        LogCategoryType.GameLogic,
        "<color=red>{0} Wrong index {1}, total count {2}</color>",
        operation, other.indexInStarList, calculcatedRelation.Count);
}
