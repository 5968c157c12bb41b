namespace Vexils.World.Config.Tables.Pilots;

/// <summary>One government's thresholds for gold, silver and bronze.</summary>
public sealed record MedalConfig(OwnerType owner, int[] count);
