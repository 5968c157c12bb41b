namespace Vexils.World.Galaxies;

/// <summary>The research on one dominator series: done at 100 percent, sped up by stored material.</summary>
public record struct RurerResearchProgress(float Percent, int Material);
