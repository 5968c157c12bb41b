namespace Vexils.World.Galaxies.Layout;

public sealed record SPlanetFC(int FStyle, int FStyleSub, int FRadius);
