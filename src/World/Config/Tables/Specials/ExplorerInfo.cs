namespace Vexils.World.Config.Tables.Specials;

public sealed record ExplorerInfo(byte[] Speed, StandartCount Cost, int Size, StandartCount Wear);
