using System.Text;

namespace Vexils.World.Foundation.Strings;

/// <summary>Builds a text whose lines are indented; blank lines are dropped.</summary>
public sealed class ScriptBuilder
{
    private const int IndentSize = 4;

    private readonly StringBuilder text = new();
    private int indent;

    public string CurrentIndent => new(' ', Math.Max(0, indent) * IndentSize);

    public ScriptBuilder IncreaseIndent() => Indent(1);

    public ScriptBuilder DecreaseIndent() => Indent(-1);

    public ScriptBuilder Append(string lines)
    {
        string[] pieces = lines.Split('\n');
        for (int i = 0; i < pieces.Length; i++)
        {
            if (pieces[i].Length > 0)
                text.Append(CurrentIndent).Append(pieces[i]).Append(i < pieces.Length - 1 ? "\n" : "");
        }

        return this;
    }

    public ScriptBuilder AppendLine(string lines) => Append(lines).AppendNoIndent("\n");

    public ScriptBuilder AppendNoIndent(string verbatim)
    {
        text.Append(verbatim);
        return this;
    }

    public void Clear() => text.Clear();

    public override string ToString() => text.ToString();

    private ScriptBuilder Indent(int change)
    {
        indent += change;
        return this;
    }
}
