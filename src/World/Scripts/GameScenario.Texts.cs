namespace Vexils.World.Scripts;

public abstract partial class GameScenario
{
    protected const string txtYellow = "<color=255,240,100>";
    protected const string txtEnd = "</color>";

    /// <summary>The story's own text of that number, with values in place of the tags 0, 1 and so on.</summary>
    protected string Text(int number, params object[] values) =>
        Format(CT(Key(number)), [.. values.Index().SelectMany(value => new[] { $"<{value.Index}>", value.Item })]);

    protected string Key(int number) => $"Script.{TextName}.{number}";

    /// <summary>By which its texts are found.</summary>
    protected virtual string TextName => name;

    /// <summary>A story's text by its id, in which points stand for underscores.</summary>
    protected static string CT(string id)
    {
        string text = id.Replace('.', '_').Translate().Replace("<br>", "\n").Replace("<ll>", "\n\n");
        if (GameController.Instance.player is { } player)
            text = text.Replace("<Player>", ColorStr(player.Name)).Replace("<PlayerFull>", ColorStr(player.Name));
        return text.Replace("\n ", "\n");
    }

    /// <summary>Fills in pairs of a tag and its value, which stand out unless they are <see cref="Plain"/>.</summary>
    protected static string Format(string text, params object[] pairs)
    {
        if (pairs.Length % 2 != 0)
            return text;

        foreach (object[] pair in pairs.Chunk(2))
        {
            text = pair[1] is Plain plain ? text.Replace($"{pair[0]}", plain.Text)
                : LocalizationManager.SRF1(text, txtYellow, $"{pair[0]}", $"{pair[1]}");
        }

        return text;
    }

    protected static string ColorStr(string text, string color = txtYellow) =>
        color == "" ? text : $"{color}{text}{txtEnd}";

    /// <summary>Words that a text takes in without making much of them.</summary>
    protected sealed record Plain(string Text);

    protected static string DeleteTags(string text) => text.RemoveTags();

    protected static string GameDateTxtByTurn(int day) => GameCalendar.GameDateTxt(day);

    /// <summary>
    /// A radio message. It stands in the news, where the player can look up what it said and from where. Some stories
    /// send the same one day after day: it is heard once a season, also by whoever has deleted it.
    /// </summary>
    /// <param name="isAnew">It has happened once more, and is news again.</param>
    protected static void Ether(string text, SuperClass? source = null, bool isAnew = false)
    {
        text = Coloured(text);
        if (isAnew || !ToldNews.WasTold(text, ToldNews.Season))
            ToldNews.Tell(text, text, source);
    }
}
