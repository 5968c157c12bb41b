using System.Diagnostics;

namespace Vexils.Game.Ui.Drawer;

/// <summary>Takes shortcuts. Enter takes the first that the search has found.</summary>
public sealed class ShortcutsTab : Column
{
    /// <summary>Days are lived for so long in each frame.</summary>
    private static readonly TimeSpan frameShare = TimeSpan.FromMilliseconds(200);

    private static bool isLiving;

    private readonly SearchField search = new();
    private readonly ScrollList list = new() { Rows = { Gap = 10 } };
    private readonly Paragraph outcome = new(colour: Palette.Straw);

    public ShortcutsTab()
    {
        (Width, Height, Gap) = (Length.Fill, Length.Fill, 12);
        Add(search, outcome, list);
        search.Changed = _ => ShowFound();
        search.Entered = () =>
        {
            if (search.Text != "" && Found().SelectMany(topic => topic.Rows).FirstOrDefault() is { } first)
                Take(first);
        };
        ShowFound();
    }

    private void ShowFound() => list.Rows.Replace(Found().SelectMany(topic => (Widget[])
    [
        new Heading(topic.Topic),
        new Grid { Gap = 8, Items = topic.Rows.Select(ButtonOf) },
    ]));

    private IEnumerable<(string Topic, Shortcut[] Rows)> Found() =>
        from topic in ShortcutTable.Topics.Append(("Program", ProgramShortcuts.Rows))
        let rows = Array.FindAll(topic.Item2, row => IsMeant(topic.Item1) || IsMeant(row.Name))
        where rows.Length > 0
        select (topic.Item1, rows);

    private bool IsMeant(string name) =>
        search.Text.Split(' ').All(word => name.Contains(word, StringComparison.OrdinalIgnoreCase));

    private PennantButton ButtonOf(Shortcut shortcut) => new(kind: PennantKind.Straight)
    {
        Width = Length.Fill, Height = Length.Auto, Click = () => Take(shortcut),
        Items = [new Paragraph(shortcut.Name, TextSize.Note) { Margin = (12, 7) }],
    };

    private void Take(Shortcut shortcut)
    {
        string? reason = isLiving ? "Days are being lived" : shortcut.WhyNot();
        Say(reason is null ? shortcut.Name : $"{shortcut.Name}: {reason}", reason is null);
        if (reason is not null)
            return;

        shortcut.Happen();
        if (shortcut.Days > 0)
            Routines.Start(Live(shortcut.Days));
        GameScreens.Instance.Current?.RefreshSoon();
        Front.Readouts.UpdateStatsPanel();
        Front.Readouts.UpdateProgramPanel();
        Front.Readouts.UpdateCamoPanel();
    }

    private void Say(string text, bool isDone) =>
        (outcome.Text, outcome.Colour) = (text, isDone ? Palette.Friendly : Palette.Warning);

    private IEnumerator<Wait> Live(int days)
    {
        var wait = UIManager.Instance.WaitPanel;
        (isLiving, bool isLeft) = (true, false);
        wait.Play(days);
        try
        {
            for (int day = 0; day < days && !isLeft;)
            {
                long began = Stopwatch.GetTimestamp();
                while (day < days && Stopwatch.GetElapsedTime(began) < frameShare)
                {
                    UnseenDay.Live();
                    day++;
                }

                if (!IsDestroyed)
                    Say($"Day {day} of {days}", isDone: true);
                yield return Wait.NextFrame;
                isLeft = !GameController.Instance.IsGameStarted();
            }
        }
        finally
        {
            isLiving = false;
            wait.Stop();
        }

        if (!isLeft)
            ShortcutTable.ShowPlaceAnew();
    }
}
