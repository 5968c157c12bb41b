using Vexils.Game.Online;
using Vexils.Game.Space.Hand;
using Vexils.World.Foundation.Inspection;

namespace Vexils.Game.Ui.Drawer;

/// <summary>Any object of the galaxy with its fields. One can follow what they refer to, and go back.</summary>
public sealed class GalaxyTab : Column
{
    private const int MostFound = 60;

    private readonly SearchField search = new();
    private readonly Stack<object> way = [];
    private readonly TitleLabel title = new("", TitleSize.Small);
    private readonly ScrollList rows = new() { Rows = { Gap = 2 } };

    public GalaxyTab()
    {
        (Width, Height, Gap) = (Length.Fill, Length.Fill, 12);
        search.Changed = Find;
        Add(new Row
        {
            Width = Length.Fill, Gap = 8,
            Items =
            [
                Button("Back", () =>
                {
                    if (way.Count > 1)
                        way.Pop();
                    Show();
                }),
                Button("Galaxy", () => Open(Galaxy.Instance)),
                Button("Captain", () => Open(GameController.Instance.player)),
                Button("Selected", () => Open(SpaceSelection.Selected)), Button("As a page", WritePage),
            ],
        }, search, title, rows);
        Open(Galaxy.Instance);
    }

    private static PennantButton Button(string text, Action click) =>
        new(text, null, PennantKind.Straight) { Width = Length.Fill, Height = 40, Click = click };

    /// <summary>In one go, for a day that runs changes what is being written.</summary>
    private void WritePage()
    {
        if (!GameController.Instance.IsGalaxyAtRest())
        {
            title.Text = "The day isn't over yet";
            return;
        }

        string path = title.Text = GalaxyPage.DumpGalaxyToHTML();
        Contacts.OpenFolder(Path.GetDirectoryName(path)!);
    }

    private void Open(object? subject)
    {
        if (subject is null)
            return;
        way.Push(subject);
        Show();
    }

    private void Show()
    {
        object subject = way.Peek();
        title.Text = ObjectFields.Describe(subject);
        rows.ResetPosition();
        rows.Rows.Replace(ObjectFields.Of(subject).Select(field => LineOf(field.Name, field.Value)));
    }

    private void Find(string name)
    {
        var galaxy = Galaxy.Instance;
        object[] everything = [.. galaxy.starList, .. galaxy.planetList, .. galaxy.allActors];
        rows.ResetPosition();
        rows.Rows.Replace(everything
            .Where(thing => ObjectFields.Describe(thing).Contains(name, StringComparison.OrdinalIgnoreCase))
            .Take(MostFound).Select(thing => LineOf(thing.GetType().Name, thing)));
    }

    private LazyRow LineOf(string name, object? value)
    {
        var line = new Row
        {
            Width = Length.Fill, Gap = 10,
            Items = [new NoteLabel(name) { Width = 260 }, new Paragraph(ObjectFields.Describe(value), TextSize.Note)],
        };
        if (!ObjectFields.IsOpen(value))
            return new LazyRow(line);
        line.Margin = (8, 3);
        return new LazyRow(new PennantButton(kind: PennantKind.Straight)
        {
            Width = Length.Fill, Height = default, Items = [line], Click = () => Open(value),
        });
    }
}
