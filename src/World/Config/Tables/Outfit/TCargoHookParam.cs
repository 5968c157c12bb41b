namespace Vexils.World.Config.Tables.Outfit;

/// <summary>A cargo hook of one tech level; Mass is the heaviest item that it lifts.</summary>
public readonly record struct TCargoHookParam(int Mass, int Radius, float SpeedMin, float SpeedMax);
