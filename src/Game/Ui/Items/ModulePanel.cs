namespace Vexils.Game.Ui.Items;

/// <summary>
/// What a micro-module would make of a thing. The workshop puts its button into <see cref="Actions"/>.
/// </summary>
public sealed class ModulePanel : Panel
{
    private readonly Label itemName = new TitleLabel { Width = Length.Fill };
    private readonly Label moduleName = new TitleLabel(colour: Palette.Gold)
    {
        Width = Length.Fill, Align = Anchor.Right,
    };

    private readonly ComparisonTable table = new();

    /// <summary>The module's own words, for no figure shows how soon a thing wears or whom it suits.</summary>
    private readonly Label effect = new Paragraph();

    public ModulePanel()
    {
        IsActive = false;
        Add(new Row
        {
            Width = Length.Fill, Gap = 12,
            Items = [itemName, new NoteLabel("UI_Workshop_With".Translate()) { Anchor = Anchor.Left }, moduleName],
        }, new Rule(), table, effect, Actions);
    }

    public Row Actions { get; } = new() { Width = Length.Fill, Gap = Sizes.Gap, Margin = (0, 12, 0, 0) };

    /// <summary>False if the module doesn't fit there; then the panel stays as it was.</summary>
    public bool Show(MicroModule module, Equipment item)
    {
        if (ItemComparison.WithModule(module, item, Orders.SellCost) is not { } changes)
            return false;

        // A module never changes the technology, nor who built the thing.
        table.Show(changes.Where(row => row.NewShare > 0 && row.Key != ItemFacts.Level));
        bool isToldByFigures = changes.Exists(row =>
            row.IsBetter is not null && row.Key is not (ItemFacts.Price or ItemFacts.Size));
        effect.Text = MicroModule.GetText(module.GetMicromodule());
        effect.Colour = isToldByFigures ? Palette.Straw : Palette.Friendly;
        itemName.Text = item.propName;
        moduleName.Text = $"{module.info.name.Translate()} {ItemCard.Of(module).Grade}";
        Unroll();
        return true;
    }
}
