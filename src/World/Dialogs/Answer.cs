namespace Vexils.World.Dialogs;

/// <summary>One thing that the player can say.</summary>
public class Answer
{
    public Answer(string text, string key, Action? action = null, AnswerType type = AnswerType.Dialog)
    {
        (this.text, this.key, this.type, RunFunction) = (text, key, type, action);
    }

    public Action? RunFunction { get; private set; }

    public AnswerType type { get; }

    /// <summary>What the button shows, in the player's language.</summary>
    public string text { get; set; }

    /// <summary>By this the tutorial and whoever remembers used answers know it, in every language.</summary>
    public string key { get; }

    /// <summary>
    /// Once chosen, it is not offered again while this game runs, unless <see cref="showForce"/> is set.
    /// </summary>
    public bool showOnce { get; set; }

    public bool showForce { get; set; }

    /// <summary>
    /// Whether it is offered just now; always, unless this is set. Asked anew each time, for a port's talk waits while
    /// the player trades.
    /// </summary>
    public Func<bool>? Fits { get; set; }

    /// <summary>
    /// What is done and paid for before <see cref="RunFunction"/> runs. If it can't be, nothing runs.
    /// </summary>
    public Deed? Deed { get; init; }

    /// <summary>A few words beside the text: how long, how many, what it costs besides money.</summary>
    public string? Note { get; set; }

    /// <summary>Whom or what it is about: a pilot, a thing, a cure. The page shows its face or its sign.</summary>
    public object? Subject { get; init; }

    /// <summary>Beside the text: how many, how long.</summary>
    public string? Amount { get; init; }

    /// <summary>What it does, in full, below the text.</summary>
    public string? Details { get; init; }

    /// <summary>To be compared with those of the other answers, in columns under the talk's headings.</summary>
    public int[] Figures { get; init; } = [];

    /// <summary>
    /// Why it can't be chosen though it is shown, for reasons that no deed knows of. Asked anew each time too.
    /// </summary>
    public Func<string?>? Obstacle { get; set; }

    /// <summary>For what can't be taken back: a page asks this before it chooses the answer.</summary>
    public string? Question { get; set; }

    /// <summary>What one most likely came for. One page has one such answer at most.</summary>
    public bool IsMain { get; set; }

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    public bool ValidAction() => RunFunction is not null || Deed is not null;

    /// <summary>The reason against it in the player's language, or none.</summary>
    public string? WhyNot() => Obstacle?.Invoke() ?? (Deed is { } deed ? Orders.WhyNot(deed) : null);

    public void Run()
    {
        if (!ValidAction())
            Log.Error(LogCategoryType.GameLogic, "Action is null. {0}", text);
        else if (Deed is null || Orders.Do(Deed))
            RunFunction?.Invoke();
    }

    public override string ToString() => $"{key}: {text}";
}
