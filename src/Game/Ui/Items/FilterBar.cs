namespace Vexils.Game.Ui.Items;

/// <summary>One button for each group of items, above a list that mixes them. It begins with the first.</summary>
public sealed class FilterBar : Tabs
{
    public FilterBar(IEnumerable<Filters> filters, Action<Filters> chosen)
    {
        foreach (var filter in filters)
            AddTab((filter == Filters.Storage ? "Goodies_Key" : $"{filter}_key").Translate(),
                IconResolver.GetFiltersIcon(filter), () => chosen(filter));
        if (this.GetBelow<PennantToggle>() is { } first)
            first.IsOn = true;
    }
}
