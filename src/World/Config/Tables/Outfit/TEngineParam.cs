namespace Vexils.World.Config.Tables.Outfit;

public readonly record struct TEngineParam(int Speed, int Jump);
