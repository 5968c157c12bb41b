namespace Vexils.World.Localization;

/// <summary>All texts of one language, read from tables whose cells are parted by semicolons.</summary>
public sealed class TextTable(Language language)
{
    private const string KeyHeader = "KEY";
    private const string NotTranslated = "[ENGLISH]";

    private static readonly string[] MergeMarks = ["<<<<<<<", "|||||||", "=======", ">>>>>>>"];

    private readonly Dictionary<string, string> texts = new(16384);
    private readonly List<string> problems = [];

    public Language Language => language;

    public IReadOnlyDictionary<string, string> Texts => texts;

    public NameCounts Counts { get; } = new();

    /// <summary>What was wrong with the tables, each with its file and line. A bad row costs only itself.</summary>
    public IReadOnlyList<string> Problems => problems;

    public static TextTable Read(string folder, Language language)
    {
        var table = new TextTable(language);
        foreach (var path in Directory.GetFiles(folder, "*.csv").Order(StringComparer.Ordinal))
            table.ParceCSV(File.ReadAllText(path), Path.GetFileName(path));
        return table;
    }

    public void ParceCSV(string text, string fileName)
    {
        string[] lines = text.Split('\n');
        int header = Array.FindIndex(lines, line => SplitLine(line) is { Length: > 1 } c && Column(c, KeyHeader) >= 0);
        if (header < 0)
        {
            problems.Add($"[{fileName}] Failed to find key index in localization file ");
            return;
        }

        string[] names = SplitLine(lines[header]);
        int valueColumn = Column(names, language.ToString());
        if (valueColumn < 0)
        {
            problems.Add($"[{fileName}] Failed to find language '{language}' in localization file");
            valueColumn = Column(names, nameof(Language.English));
        }

        if (valueColumn < 0)
        {
            problems.Add($"[{fileName}] Failed to find default language 'English' in localization file ");
            return;
        }

        int keyColumn = Column(names, KeyHeader);
        for (int i = header + 1; i < lines.Length; i++)
        {
            if (ReadRow(lines[i], names.Length, keyColumn, valueColumn) is { } problem)
                problems.Add($"[{fileName}:{i + 1}] {problem}");
        }
    }

    private string? ReadRow(string line, int columns, int keyColumn, int valueColumn)
    {
        if (MergeMarks.Any(line.StartsWith))
            return "A mark that a merge has left";
        if (string.IsNullOrWhiteSpace(line))
            return null;

        string[] cells = SplitLine(line);
        if (cells.Length != columns)
            return $"{cells.Length} cells instead of {columns}; a text can't hold a semicolon";
        if (cells.ElementAtOrDefault(keyColumn) is not { Length: > 0 } key)
            return null;
        if (cells.ElementAtOrDefault(valueColumn) is not { Length: > 0 } value)
            return $"No value for localization key {key}";
        if (value.Contains(NotTranslated))
            return null;

        Counts.CalculateCounts(line);
        return texts.TryAdd(key, value.Replace("<br>", "\n")) ? null : $"Localization already has key {key}";
    }

    private static string[] SplitLine(string line) =>
        Array.ConvertAll(line.Trim(' ', '\r', '\t').Split(';'), cell => cell.Trim('"'));

    private static int Column(string[] cells, string name) =>
        Array.FindLastIndex(cells, cell => cell.Equals(name, StringComparison.OrdinalIgnoreCase));
}
