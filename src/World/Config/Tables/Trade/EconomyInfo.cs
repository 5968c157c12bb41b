namespace Vexils.World.Config.Tables.Trade;

/// <summary>A planet's economy and its factor on research.</summary>
public sealed record EconomyInfo(string SysName, float Factor, string? Name = null, string? ShortName = null);
