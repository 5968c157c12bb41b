namespace Vexils.World.Config.Kinds.Parties;

/// <summary>The three kling divisions, each led by a dominator boss.</summary>
public enum RurerSeries
{
    Ravuvu,
    Zodire,
    Ruvaru,
}
