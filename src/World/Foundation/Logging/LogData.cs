namespace Vexils.World.Foundation.Logging;

/// <summary>One entry of the log.</summary>
public sealed record LogData(LogCriticalType Critical, LogCategoryType Category, string Message, Exception? Exception)
{
    public DateTime Time { get; init; } = DateTime.UtcNow;
    public int Thread { get; init; } = Environment.CurrentManagedThreadId;

    /// <summary>Where the entry came from; null when that is not worth telling.</summary>
    public string? Stack { get; init; }

    public override string ToString()
    {
        string head = $"[{Log.CriticalName(Critical)}] [{Log.CategoryName(Category)}] {Message}";
        string?[] lines = [head, Exception?.Message, Stack];
        return string.Join($"{Environment.NewLine} ", lines.Where(line => !string.IsNullOrEmpty(line)));
    }
}
