namespace Vexils.World.Bodies.Relations.Providers;

/// <summary>Decides the numbers of one kind of owner's <see cref="Relation"/>.</summary>
public interface RelationProvider
{
    /// <summary>The relation towards an actor that is not a vexil.</summary>
    Percent RelationToActorInternal(Character actor);

    Percent RelationToVexil(Character vexil);

    /// <summary>The relation that a change would give.</summary>
    Percent CalculateRelationToVexil(Character vexil, int change);

    /// <summary>Applies a change with all that follows from it, and returns the new relation.</summary>
    Percent ChangeRelationToVexil(Character vexil, int change);

    /// <summary>A vexil's charm makes every good deed count for more, but excuses nothing.</summary>
    internal static Percent AfterChange(Percent current, Character vexil, int change)
    {
        int charm = vexil.SkillCur(SkillType.Charm);
        if (change > 0 && charm > 0)
            change += Maths.Round(change * charm * 0.2f);
        return current + change;
    }
}
