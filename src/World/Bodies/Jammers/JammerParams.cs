namespace Vexils.World.Bodies.Jammers;

public readonly record struct JammerParams(bool isRepaired, int level);
