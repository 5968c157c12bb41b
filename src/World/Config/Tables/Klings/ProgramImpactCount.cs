namespace Vexils.World.Config.Tables.Klings;

public sealed record ProgramImpactCount(ProgramType Type, int ImpactCount);
