namespace Vexils.Game.Ui.Windows;

/// <summary>Asks how many, from one to a maximum, at which it opens.</summary>
public sealed class UIModalCountable : MessageWindow
{
    private readonly AmountChoice choice;

    public UIModalCountable(string title, string text, Icon? icon, int maxCount, Action<bool, int> answered)
        : base(MyPrefabType.Popup_Countable, title, text, icon)
    {
        choice = new AmountChoice { Most = maxCount, Count = maxCount, Changed = count => CountChange?.Invoke(count) };
        Panel.AddChild(choice).SiblingIndex = Answers.SiblingIndex;
        Yes = Answer("UI_Window_Yes".Translate(), PennantKind.Gold, Key.Enter, () => answered(true, choice.Count));
        Answers.Add(
            Answer("UI_Window_Cancel".Translate(), PennantKind.Plain, Key.Escape, () => answered(false, choice.Count)),
                Yes);
    }

    public PennantButton Yes { get; }
    public Action<int>? CountChange { get; set; }
    public int currentCount => choice.Count;

    public void SetCount(int count) => choice.Count = count;
}
