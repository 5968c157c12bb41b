namespace Vexils.World.Dialogs;

public sealed record DialogOpenedEvent(DialogContext Context) : IGameEvent;

public sealed record DialogAnswerEvent(DialogContext Context, string Key) : IGameEvent
{
    public override string ToString() => $"DialogAnswerEvent({Context.GetType().Name}, {Key})";
}

public sealed record DialogClosedEvent(DialogContext Context) : IGameEvent;
