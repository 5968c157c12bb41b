using System.Collections.Concurrent;

namespace Vexils.Game.Ui.Drawer;

/// <summary>Chooses what the log takes, and shows its entries as they come.</summary>
public sealed class LogTab : Column
{
    private const int MostRows = 300;

    private static readonly ConcurrentQueue<LogData> latest = [];

    private readonly ScrollList entries = new() { Rows = { Gap = 4 } };
    private LogData? last;

    public LogTab()
    {
        (Width, Height, Gap) = (Length.Fill, Length.Fill, 12);
        var levels = new Tabs();
        foreach (var level in Enum.GetValues<LogCriticalType>())
            levels.AddTab($"{level}", null, () => Log.Instance.SetCriticalLevel(level)).IsOn =
                level == Log.Instance.GetCriticalLevel();
        var categories = Enum.GetValues<LogCategoryType>().Select(ToggleOf);
        Add(levels, new Grid { Columns = 4, Gap = 6, Items = categories }, entries);
    }

    /// <summary>From now on the drawer knows what came before it was opened.</summary>
    public static void Listen() => Log.Written += entry =>
    {
        latest.Enqueue(entry);
        while (latest.Count > MostRows)
            latest.TryDequeue(out _);
    };

    protected override void Update()
    {
        var shown = latest.ToArray();
        if (shown.Length == 0 || shown[^1].Equals(last))
            return;
        last = shown[^1];
        entries.Rows.Replace(shown.Reverse().Select(entry =>
            new LazyRow(new Paragraph($"{entry}", TextSize.Small, ColourOf(entry.Critical)))));
    }

    private static Checkbox ToggleOf(LogCategoryType category) => new($"{category}")
    {
        IsOn = Log.Instance.IsCategoryActive(category),
        Changed = isOn => Log.Instance.SetCategoryActive(category, isOn),
    };

    private static Colour ColourOf(LogCriticalType level) => level switch
    {
        LogCriticalType.Fatal or LogCriticalType.Error => Palette.Hostile,
        LogCriticalType.Warning => Palette.Warning,
        LogCriticalType.Debug => Palette.Dim,
        _ => Palette.Bone,
    };
}
