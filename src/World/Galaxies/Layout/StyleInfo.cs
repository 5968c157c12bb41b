namespace Vexils.World.Galaxies.Layout;

public sealed record StyleInfo(string Name, string[] Values);
