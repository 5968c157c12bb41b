namespace Vexils.World.Config.Tables.Pilots;

/// <summary>What one illness or stimulant does to a pilot's skills.</summary>
public struct IllnesToSkills
{
    public Illness illness;
    public InfectionInfluence[]? influence;

    public void Add(SkillType s, int v) => influence = [.. influence ?? [], new() { Value = v, Skill = s }];

    public readonly bool IsEmpty() => influence is null;

    public readonly void TryApplyIllness(SkillType skill, ref int value)
    {
        foreach (var entry in influence.AsSpan())
        {
            if (entry.Skill == skill)
            {
                value += entry.Value;
                return;
            }
        }
    }
}
