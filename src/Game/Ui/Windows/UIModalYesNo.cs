namespace Vexils.Game.Ui.Windows;

/// <summary>A question. Enter takes the gold answer, Escape the other.</summary>
public sealed class UIModalYesNo : MessageWindow
{
    public UIModalYesNo(MyPrefabType kind, string? title, string text, Icon? icon, Action<bool>? answered,
        string? yes = null, string? no = null, Action<bool>? disableCallback = null) : base(kind, title, text, icon)
    {
        No = Answer(Or(no, "UI_Window_No"), PennantKind.Plain, Key.Escape, () => answered?.Invoke(false));
        Yes = Answer(Or(yes, "UI_Window_Yes"), PennantKind.Gold, Key.Enter, () => answered?.Invoke(true));
        Answers.Add(No, Yes);
        if (disableCallback is not null)
            Words.Add(new Checkbox("UI_Window_DontAsk".Translate()) { Changed = isTicked =>
                disableCallback(!isTicked) });
    }

    public PennantButton Yes { get; }
    public PennantButton No { get; }

    /// <summary>For a yes that destroys something: it turns red, and no key gives it by accident.</summary>
    public void WarnOfYes() => (Yes.Face.Kind, Yes.Shortcut) = (PennantKind.Hostile, Key.None);

    /// <summary>For an offer with a price: gold, Enter and Escape go to the answer that costs nothing.</summary>
    public void RecommendNo()
    {
        WayOn = No;
        (Yes.Face.Kind, Yes.Shortcut) = (PennantKind.Plain, Key.None);
        (No.Face.Kind, No.Shortcut, No.SiblingIndex) = (PennantKind.Gold, Key.Enter, 1);
    }

    private static string Or(string? caption, string key) => string.IsNullOrEmpty(caption) ? key.Translate() : caption;
}
