namespace Vexils.World.Config;

/// <summary>Marks a configuration class whose defaults are enough to play, so that its file may be absent.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CompleteByDefaultAttribute : Attribute;
