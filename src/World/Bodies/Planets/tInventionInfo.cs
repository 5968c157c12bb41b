namespace Vexils.World.Bodies.Planets;

/// <summary>An invention's level on a new planet, and the tech level at which work on it may begin.</summary>
public sealed record tInventionInfo(string Name, byte StartCnt, byte Tech);
