using System.Collections;
using System.Net;
using System.Text;

namespace Vexils.World.Foundation.Inspection;

/// <summary>
/// An object and all that it leads to, as one page that needs nothing but itself. Each stands there once, and
/// references to it are links.
/// </summary>
public static class HTMLHelper
{
    private const string Style = "body{font:14px sans-serif}section{margin:1em 0}b{display:block}i{color:#777}";

    /// <param name="follows">Which of the objects found on the way get a place of their own.</param>
    public static void Write(TextWriter page, string title, object root, Predicate<object> follows)
    {
        Dictionary<object, int> numbers = new(ReferenceEqualityComparer.Instance) { [root] = 0 };
        Queue<object> waiting = new([root]);
        page.Write($"<!DOCTYPE html><meta charset=\"utf-8\"><title>{Escape(title)}</title><style>{Style}</style>");
        while (waiting.TryDequeue(out object? subject))
        {
            page.Write($"\n<section id=\"{numbers[subject]}\"><b>{Escape(ObjectFields.Describe(subject))}</b>");
            foreach (var (name, value) in ObjectFields.Of(subject))
            {
                // Most fields of most objects hold nothing, which is not worth a line.
                if (value is not (null or 0 or 0f or false or "" or ICollection { Count: 0 }))
                    page.Write($"\n<br><i>{Escape(name)}</i> {TextOf(value)}");
            }

            page.Write("</section>");
        }

        string TextOf(object value)
        {
            if (value is ICollection)
            {
                var entries = ((IEnumerable)value).Cast<object?>();
                return string.Join(", ", entries.Select(entry => entry is null ? "none" : TextOf(entry)));
            }

            if (!ObjectFields.IsOpen(value) || !follows(value))
                return Escape(ObjectFields.Describe(value));
            if (!numbers.TryGetValue(value, out int number))
            {
                numbers[value] = number = numbers.Count;
                waiting.Enqueue(value);
            }

            return $"<a href=\"#{number}\">{Escape(ObjectFields.Describe(value))}</a>";
        }
    }

    private static string Escape(string text) => WebUtility.HtmlEncode(text);
}
