namespace Vexils.World.Bodies.Planets;

/// <summary>The terrain of a planet's picture.</summary>
public record struct TPlanetSE(int WaterSpace, int LandSpace, int HillSpace, int Ring);
