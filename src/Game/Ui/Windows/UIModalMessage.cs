namespace Vexils.Game.Ui.Windows;

/// <summary>Something to take note of. Enter and Escape both close it.</summary>
public sealed class UIModalMessage : MessageWindow
{
    public UIModalMessage(MyPrefabType kind, string? title, string text, Icon? icon = null)
        : base(kind, title, text, icon)
    {
        WayOn = Ok = Answer("UI_Window_Understood".Translate(), PennantKind.Gold, Key.Enter, null);
        Answers.Add(new Spacer(), Ok);
    }

    public PennantButton Ok { get; }
}
