namespace Vexils.World.Foundation.Events;

/// <summary>A ready-made event; every combination of argument types is an event class of its own.</summary>
public record TemplateEvent<TArg1>(TArg1 Arg1) : IGameEvent;

public record TemplateEvent<TArg1, TArg2>(TArg1 Arg1, TArg2 Arg2) : IGameEvent;

public record TemplateEvent<TArg1, TArg2, TArg3>(TArg1 Arg1, TArg2 Arg2, TArg3 Arg3) : IGameEvent;
