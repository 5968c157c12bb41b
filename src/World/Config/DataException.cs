namespace Vexils.World.Config;

/// <summary>A mistake in the files under data/. The message names the file, the row and the reason.</summary>
public sealed class DataException(string message, Exception? cause = null) : Exception(message, cause);
