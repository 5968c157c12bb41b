namespace Vexils.World.Config.Tables.Looks;

public sealed record InteriorColorPair(Rgba color1, Rgba color2);
