namespace Vexils.Game.Ui.Windows;

/// <summary>
/// A title and a text, and below them the answers: the one that does something at the right, in gold.
/// </summary>
public abstract class MessageWindow : Window
{
    /// <summary>A longer text scrolls.</summary>
    private const float TallestText = 540;

    private readonly Label missing = new Paragraph(size: TextSize.Note, colour: Palette.Warning) { IsActive = false };
    private readonly Row head = new() { Width = Length.Fill, Gap = 20 };

    protected MessageWindow(MyPrefabType kind, string? title, string text, Icon? icon) : base(kind)
    {
        Content = new Paragraph(text, TextSize.Value);
        if (!string.IsNullOrEmpty(title))
            Words.Add(new TitleLabel(title) { Wraps = true });
        Words.Add(new ScrollList { Height = Length.Auto, MaxHeight = TallestText, Rows = { Items = [Content] } });
        if (icon is { } mark)
            head.Add(new IconPatch(mark) { Anchor = Anchor.TopLeft });
        head.Add(Words);
        Panel.Add(head, missing, Answers);
    }

    public Label Content { get; }

    /// <summary>What the player lacks for an answer, just above it.</summary>
    public string Missing
    {
        set => (missing.Text, missing.IsActive) = (value, value != "");
    }

    protected Column Words { get; } = new() { Width = Length.Fill, Gap = 10 };
    protected Row Answers { get; } = new() { Width = Length.Fill, Gap = 12 };

    /// <summary>A way out without an answer.</summary>
    public void AddCloseButton(Action? turnedBack = null)
    {
        var button = CloseButton();
        button.Click += turnedBack;
        head.Add(button);
    }
}
