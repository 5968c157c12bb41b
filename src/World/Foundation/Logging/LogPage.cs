using System.Text;

namespace Vexils.World.Foundation.Logging;

/// <summary>The HTML of a log file.</summary>
internal static class LogPage
{
    public static readonly string Tail = "</TABLE>\n</BODY>\n</HTML>\n".ReplaceLineEndings();

    public static string Head(int part) =>
        $"<HTML>\n<TITLE>Log {DateTime.UtcNow:yyyy-MM-dd} part {part}</TITLE>\n<meta charset=\"utf-8\">\n"
        + "<style> * { font-family: monospace; white-space: nowrap; vertical-align: top; } </style>\n<BODY>\n<TABLE>\n";

    /// <summary>The entry's row, and one more for each inner exception.</summary>
    public static string Rows(LogData entry)
    {
        var page = new StringBuilder();
        AppendRow(page, entry);
        for (Exception? inner = entry.Exception?.InnerException; inner is not null; inner = inner.InnerException)
            AppendRow(page, entry with { Message = "Inner exception:", Exception = inner, Stack = inner.StackTrace });

        return page.ToString();
    }

    private static void AppendRow(StringBuilder page, LogData entry)
    {
        string? failure = entry.Exception is { } error ? $"{error.GetType().Name}: {error.Message}" : null;
        string text = Escape($"{entry.Message}\n{failure}".Trim('\n'));
        string cell = entry.Critical switch
        {
            LogCriticalType.Fatal or LogCriticalType.Error => $"<font color=red>{text}</font>",
            LogCriticalType.Warning => $"<font color=\"F07000\">{text}</font>",
            _ => text,
        };
        page.Append($"<tr><td>{entry.Time:yyyy-MM-ddTHH:mm:ss.fffffffzzz}</td><td>#{entry.Thread:000000}</td>");
        page.Append($"<td>{Log.CriticalName(entry.Critical)}</td><td>{Log.CategoryName(entry.Category)}</td>");
        page.Append($"<td><b>{cell}</b></td></tr>");
        if (entry.Stack is not null)
            page.Append($"<tr><td colspan=4/><td>{Escape(entry.Stack)}</td></tr>");

        page.AppendLine();
    }

    private static string Escape(string text) =>
        text.Replace("&", "&amp;").Replace("<", "&lt;").Replace(">", "&gt;").Replace("\n", "<br>");
}
