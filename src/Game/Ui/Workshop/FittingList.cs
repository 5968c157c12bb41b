using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Workshop;

/// <summary>A list that hides what doesn't go with the choice in another one.</summary>
public sealed class FittingList : ListPanel
{
    private readonly Label note = new NoteLabel { Margin = (12, 0) };
    private readonly PennantButton all = new("", Icon.Eye) { Width = Length.Fill, Height = 44, Margin = (0, 6, 0, 0) };
    private readonly string emptyText;
    private List<Item> hidden = [];

    public FittingList(string title, string emptyText) : base(title.Translate())
    {
        this.emptyText = emptyText;
        all.Click = () => ShowAll?.Invoke();
        all.AsSpot(SpotName.OnBench, about => about is (MicroModule module, Equipment item)
            && (hidden.Contains(module) || hidden.Contains(item)));
        Add(note, List, all);
    }

    public ItemList List { get; } = new();

    /// <summary>Said of a list that hides nothing, with its length; nothing, unless it is set.</summary>
    public string WholeText { get; init; } = "";

    /// <summary>Takes the other list's choice back.</summary>
    public Action? ShowAll { get; set; }

    public void Show<T>(IReadOnlyCollection<T> everything, Func<T, bool> fits) where T : Item
    {
        var fitting = everything.Where(fits).ToList();
        List.EmptyText = (everything.Count == 0 ? emptyText : "UI_Workshop_NothingFits").Translate();
        List.Show(fitting);
        hidden = [.. everything.Except(fitting)];
        bool isFiltered = hidden.Count > 0;
        note.Text = isFiltered
            ? "UI_Workshop_ModulesFit".Localize("<Number>", $"{fitting.Count}", "<Count>", $"{everything.Count}")
            : everything.Count > 0 ? WholeText.Localize("<Count>", $"{everything.Count}")
            : "";
        note.IsActive = note.Text != "";
        all.IsActive = isFiltered;
        all.Face.Text = $"{"UI_Workshop_ShowAll".Translate()} {everything.Count}";
    }
}
