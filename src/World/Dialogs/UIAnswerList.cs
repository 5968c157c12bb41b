namespace Vexils.World.Dialogs;

/// <summary>The answers of a page. Adding by key translates the text.</summary>
public sealed class UIAnswerList : List<Answer>
{
    /// <param name="replace">Tags such as "&lt;Name&gt;", each followed by what takes its place.</param>
    public Answer Add(string txt, Action? action, params string[] replace) => Add(txt, txt, action, replace);

    public Answer Add(string txt, string key, Action? action, params string[] replace)
    {
        var answer = new Answer(txt.Translate().ReplaceTags(replace), key, action);
        Add(answer);
        return answer;
    }

    public Answer AddShowOnce(string txt, Action? action, params string[] replace)
    {
        var answer = Add(txt, action, replace);
        answer.showOnce = true;
        return answer;
    }

    public Answer? Find(string key) => Find(answer => answer.key == key);
}
