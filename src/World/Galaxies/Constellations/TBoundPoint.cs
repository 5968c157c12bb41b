namespace Vexils.World.Galaxies.Constellations;

/// <summary>A point of a territory's growing front, with the direction in which it moves.</summary>
public record struct TBoundPoint(Vector2 Point, Vector2 ExpandSpeed, float Angle, bool Stopped);
