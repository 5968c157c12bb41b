namespace Vexils.World.Scripts;

// A talk is a table of numbered messages, each with a text and the numbers of the answers that it offers, and a table
// of numbered answers, each with a label and what it leads to.
public abstract partial class GameScenario
{
    private readonly List<(string Name, Action Open)> dialogs = [];
    private readonly List<Action> messages = [];
    private readonly List<(Func<string> Label, string Key, Action Code)> answers = [];
    private readonly HashSet<string> textKeys = [];

    /// <summary>The story begins to speak at once, without the port's greeting.</summary>
    public bool propSkipGreetings { get; private set; }

    public int propCurrentDialog { get; private set; }

    public int propCurrentAnswer { get; private set; }

    protected static DialogContext? OpenDialog => ServiceLocator.Get<IDialogService>().GetDialog();

    public IEnumerable<string> DialogNames => dialogs.Select(dialog => dialog.Name);

    public int MessageCount => messages.Count;

    /// <summary>Of the texts that its tables name. What a story puts together as it speaks is not among them.</summary>
    public IReadOnlyCollection<string> TextKeys => textKeys;

    public void CallDialogBegin() => Try(DialogBegin);

    public void CallDialog(int number)
    {
        if (!IsIn(dialogs, number, "Incorrect dialog number {0}. Dialogs count: {1}"))
            return;

        propCurrentDialog = number;
        Try(dialogs[number].Open);
    }

    /// <summary>The talk chooses its first message, or lets the ordinary page go on.</summary>
    public void CallDialog(string dialog)
    {
        int number = dialogs.FindLastIndex(each => each.Name == dialog);
        if (number < 0)
        {
            Log.Error(LogCategoryType.ScenarioManager, "Incorrect dialog name {0}.", dialog);
            return;
        }

        Service.SetActiveScenario(this);
        CallDialog(number);
    }

    /// <summary>Writes the message's text and answers into the open dialog.</summary>
    public void Message(int number)
    {
        if (IsIn(messages, number, "Incorrect message number {0}. Messages count: {1}"))
            Try(messages[number]);
    }

    /// <summary>Acts on an answer that the player has chosen.</summary>
    public void AnswerCode(int number)
    {
        if (!IsIn(answers, number, "Wrong answer number '{0}'. Total count '{1}'"))
            return;

        propCurrentAnswer = number;
        Try(answers[number].Code);
    }

    protected static TalkType GetTalkType() => OpenDialog?.propTalkType ?? TalkType.Unknown;

    protected static bool TalkByAI() => OpenDialog is { computerTalk: true };

    protected static Character? GetTalkShip() => OpenDialog?.shipTalk;

    protected static void DChange(int message) => Service.DChange(message);

    protected static void DText(string text) => OpenDialog?.SetText(Coloured(text));

    protected static void DAddText(string text) => OpenDialog?.AddText(Coloured(text));

    /// <summary>Offers an answer of the table.</summary>
    protected void DAdd(int number)
    {
        if (!IsIn(answers, number, "Wrong answer number '{0}'. Total count '{1}'"))
            return;

        propCurrentAnswer = number;
        DAnswer(answers[number].Label(), answers[number].Key);
    }

    /// <summary>Adds a label to the open dialog. What stands before a "~" says what else choosing it does.</summary>
    protected static void DAnswer(string label, string key)
    {
        if (OpenDialog is not { } dialog)
            return;

        key = key.Replace('.', '_');
        string[] parts = label.Split('~');
        string text = parts.ElementAtOrDefault(1) ?? "";
        if (Player.IsLanded() && parts is ["main" or "exit", _] && Service.propActiveScenario is { } story)
            dialog.SetHeard(story);
        switch (parts.Length > 1 ? parts[0].ToLowerInvariant() : "")
        {
            case "takeoff" when Player.IsLanded():
                dialog.M_ScriptTakeOff(text, key);
                break;
            case "main" or "exit" when Player.IsLanded():
                dialog.M_ScriptContinue();
                break;
            case "main":
                dialog.M_ScriptMain();
                break;
            case "exit_end" when Player.port is SpaceBase:
                dialog.M_ScriptToEnd(text, key);
                break;
            case "exit" or "takeoff" or "exit_end":
                dialog.M_ScriptExit(text, key);
                break;
            case "exit_news":
                dialog.M_ScriptToNews(text, key);
                break;
            case "hangar":
                dialog.M_ScriptToHangar(text, key);
                break;
            case "restart":
                dialog.M_DialogRestart(text, key);
                break;
            case "goods":
                dialog.M_ScriptToGoods(text, key);
                break;
            case "planet":
                dialog.M_ScriptPlanet(text, key);
                break;
            case "block" or "shop":
                break;
            default:
                dialog.AddDefaultAnswer(label, key);
                break;
        }
    }

    protected void SkipGreeting() => propSkipGreetings = true;

    protected void AddDialogOverride(string dialog, int priority) =>
        OpenDialog?.AddOverride(new DialogOverride { Dialog = dialog, Priority = priority, Script = this });

    /// <param name="answer">The key of its text.</param>
    protected void AddDialogInject(string dialog, string text, string answer, int priority, bool replace) =>
        OpenDialog?.AddInject(new DialogInject
        {
            Script = this, Dialog = dialog, Text = text, Answer = answer.Replace('.', '_'), Priority = priority,
            Replace = replace,
        });

    protected void Talk(string dialog, Action open) => dialogs.Add((dialog, open));

    protected void Talk(string dialog, int message) => Talk(dialog, () => DChange(message));

    protected void Says(int number, Action show) => Add(messages, number, show);

    protected void Says(int number, int text, params int[] offers) => Says(number, text, () => offers);

    protected void Says(int number, int text, Func<int[]> offers)
    {
        textKeys.Add(Key(text).Replace('.', '_'));
        Says(number, () => Say(text, offers()));
    }

    protected void Say(int text, params int[] offers) => Say(Text(text), offers);

    protected virtual void Say(string text, params int[] offers)
    {
        DText(text);
        Array.ForEach(offers, DAdd);
    }

    protected void Reply(int number, int text, int leadsTo) => Reply(number, text, () => DChange(leadsTo));

    protected void Reply(int number, int text, Action code) => Reply(number, text, () => Text(text), code);

    protected void Reply(int number, int text, Func<string> label, Action code) =>
        Reply(number, Key(text), label, code);

    /// <summary>For an answer in another story's words.</summary>
    protected void Reply(int number, string key, Func<string> label, Action code)
    {
        textKeys.Add(key.Replace('.', '_'));
        Add(answers, number, (label, key, code));
    }

    /// <summary>An answer that ends the talk. In a port the player stays there.</summary>
    protected void Farewell(int number, int text, Action? code = null) =>
        Reply(number, text, () => Leaving(Text(text)), code ?? (static () => { }));

    /// <summary>The label of an answer that ends the talk. In a port the player stays there.</summary>
    protected static string Leaving(string text) => $"{(Player.IsLanded() ? "planet" : "exit")}~{text}";

    /// <summary>An answer that ends the talk with a government; the player stays on the planet.</summary>
    protected void TakeLeave(int number, int text, Action? code = null) =>
        Reply(number, text, () => $"planet~{Text(text)}", code ?? (static () => { }));

    /// <summary>An answer after which the house begins anew, with its greeting and all that it offers.</summary>
    protected void BackToHall(int number, int text, Action? code = null) =>
        Reply(number, text, () => $"restart~{Text(text)}", code ?? (static () => { }));

    /// <summary>An answer that opens the hangar, with the house's greeting behind it.</summary>
    protected void ToHangar(int number, int text, Action? code = null) =>
        Reply(number, text, () => $"hangar~{Text(text)}", code ?? (static () => { }));

    /// <summary>An answer that leads back to what the port has to offer.</summary>
    protected void BackToPort(int number) => Add(answers, number, (() => "exit", "exit", () =>
    {
        OpenDialog?.SetHeard(this);
        OpenDialog?.M_Main(true);
        DChange(IScenarioService.NoMessage);
    }));

    /// <summary>The same, and there the player asks one of the house's own questions at once.</summary>
    protected void BackToPort(int number, string question) => Reply(number, question, () => question.Translate(), () =>
    {
        OpenDialog?.SetHeard(this);
        OpenDialog?.M_Main(true);
        DChange(IScenarioService.NoMessage);
        OpenDialog?.Answers.Find(question)?.Run();
    });

    private static string Coloured(string text) => text.Replace("<clr>", txtYellow).Replace("<clrEnd>", txtEnd);

    private void Add<T>(List<T> table, int number, T row)
    {
        if (number != table.Count)
            throw new InvalidOperationException($"{name}: row {number} stands in the place of {table.Count}");

        table.Add(row);
    }

    private static bool IsIn<T>(List<T> table, int number, string complaint)
    {
        bool isIn = (uint)number < (uint)table.Count;
        if (!isIn)
            Log.Error(LogCategoryType.ScenarioManager, complaint, number, table.Count);
        return isIn;
    }
}
