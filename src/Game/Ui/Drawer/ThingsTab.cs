using Vexils.Game.Art.Models;
using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.Drawer;

/// <summary>Any thing, ship or station from all sides.</summary>
public sealed class ThingsTab : Column
{
    public static readonly (string Name, Func<Model> Make)[] Models =
    [
        .. Enum.GetValues<MyPrefabType>().Distinct()
            .Where(kind => $"{kind}".StartsWith("Ship_") || $"{kind}".StartsWith("SB_"))
            .Select(kind => ($"{kind}", (Func<Model>)(() => Pictures.HullOf(kind).Model))),
        .. Enum.GetValues<ItemType>().Select(kind => ($"{kind}", (Func<Model>)(() => Pictures.ModelOf(kind)))),
    ];

    private readonly SearchField search = new();
    private readonly StandView stand = new() { Width = Length.Fill, Height = 460 };
    private readonly ScrollList names = new();

    public ThingsTab()
    {
        (Width, Height, Gap) = (Length.Fill, Length.Fill, 12);
        search.Changed = _ => ShowNames();
        Add(stand, search, names);
        ShowNames();
        Show(Models[0].Make);
    }

    private void ShowNames() => names.Rows.Replace(new Grid
    {
        Columns = 3, Gap = 6,
        Items = Models.Where(model => model.Name.Contains(search.Text, StringComparison.OrdinalIgnoreCase))
            .Select(model => new PennantButton(kind: PennantKind.Straight)
            {
                Width = Length.Fill, Height = default, Click = () => Show(model.Make),
                Items = [new Paragraph(model.Name, TextSize.Small) { Margin = (10, 5) }],
            }),
    });

    private void Show(Func<Model> make) => stand.Show(new ModelLook(make()));
}
