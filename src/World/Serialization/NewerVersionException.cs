namespace Vexils.World.Serialization;

/// <summary>What was to be read is whole, but a version of the game that is yet to come has written it.</summary>
public sealed class NewerVersionException(string message) : IOException(message);
