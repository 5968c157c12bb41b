namespace Vexils.World.Saves;

/// <summary>
/// The game at one moment as bytes, so that a worker can write it while play goes on. A small section that could not be
/// serialized is missing, and the file keeps its old one.
/// </summary>
public sealed record SaveSnapshot(SavedGameMeta Meta, ReadOnlyMemory<byte> Game, byte[]? Account, byte[]? RateGame);
