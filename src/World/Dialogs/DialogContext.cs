namespace Vexils.World.Dialogs;

/// <summary>
/// A talk, without a window: what the other one says, and what the player can answer. A page shows
/// <see cref="GetBigText"/> and <see cref="GetAnswers"/>, hands the player's choice to <see cref="Choose"/>, and reads
/// both again; so does a test.
/// <code>
/// var talk = PortDialog.Of(planet);
/// talk.Init();
/// talk.Choose(talk.Answers.Find("FormGov_I_QueryQuest"));
/// </code>
/// </summary>
public abstract partial class DialogContext
{
    /// <summary>The player ended the talk before it had come to its end.</summary>
    public event Action? DialogClosed;

    /// <summary>The player must answer the running talk before anything else.</summary>
    public static bool propMandatoryDialog => Service.GetDialog() is { IsMandatory: true, finished: false };

    public UIAnswerList Answers { get; } = [];

    /// <summary>The page may offer to begin the talk anew.</summary>
    public bool canGoBack { get; set; }

    /// <summary>The last word has been said, and there is nothing to come back to.</summary>
    public bool IsFarewell { get; protected set; }

    /// <summary>The talk is over, and its page closes.</summary>
    public bool finished { get; protected set; }

    /// <summary>The ship at the other end of a talk in space.</summary>
    public virtual Character? shipTalk => null;

    /// <summary>The others began the talk.</summary>
    public virtual bool computerTalk => false;

    public virtual TalkType propTalkType => TalkType.Unknown;

    /// <summary>Whoever speaks has a quest that the player may take now.</summary>
    public virtual bool CanTakeQuest => false;

    private static IDialogService Service => ServiceLocator.Get<IDialogService>();

    /// <summary>There is no way out of this talk but its answers.</summary>
    protected bool IsMandatory { get; set; }

    protected static IScenarioService Scripts => ServiceLocator.Get<IScenarioService>();

    protected static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    protected static Player Player => GameController.Instance.player!;

    /// <summary>Begins the talk, or begins it anew.</summary>
    public void Init()
    {
        Service.SetDialog(this);
        Guard(I_Start, "begin");
        Record(GetBigText(), byPlayer: false);
    }

    /// <summary>
    /// The player's answer. If something fails in it, that is logged and costs only this step: the talk goes on.
    /// </summary>
    public void Choose(Answer answer)
    {
        if (finished || answer.WhyNot() is not null)
            return;

        // Another talk may have been held meanwhile, while this one waited.
        Service.SetDialog(this);
        string said = GetBigText();
        Record(answer.text, byPlayer: true);
        if (answer.showOnce)
            Service.Asked.Add(answer.key);
        canGoBack = true;
        Guard(answer.Run, answer.key);
        if (GetBigText() is var reply && reply != said)
            Record(reply, byPlayer: false);
        EventManager.FireEvent(new DialogAnswerEvent(this, answer.key));
    }

    /// <summary>What the words are about.</summary>
    public List<TalkFact> Facts { get; } = [];

    /// <summary>Over the columns of the answers' figures, from left to right.</summary>
    public string[] Headings { get; protected set; } = [];

    /// <summary>Begins the talk anew, for the player's way back.</summary>
    public virtual void Restart()
    {
        canGoBack = false;
        Init();
        EventManager.FireEvent(new DialogOpenedEvent(this));
    }

    /// <summary>What the page says.</summary>
    public abstract string GetBigText();

    public virtual Answer[] GetAnswers() =>
        [.. Answers.Where(answer => answer.Fits?.Invoke() != false
            && (!answer.showOnce || answer.showForce || !Service.Asked.Contains(answer.key)))];

    public abstract void SetText(string text);

    public void AddText(string text) => SetText(GetBigText() + text);

    /// <summary>The talk ends with the way there, or with a no.</summary>
    public void OfferRoute(IHasSpaceport port)
    {
        Answers.Add("FormGalaxy_HelpButCreate", () =>
        {
            SetFinished();
            JournalRoutes.ToPort(port);
        });
        Answers.Add("UI_Window_NotNow", SetFinished);
    }

    public void SetFinished()
    {
        Scripts.DChange(IScenarioService.NoMessage);
        finished = true;
    }

    /// <summary>The player leaves. Whoever waits for an answer hears that there will be none.</summary>
    public void OnClose()
    {
        if (finished)
            return;

        SetFinished();
        DialogClosed?.Invoke();
    }

    /// <summary>Builds the first page.</summary>
    protected abstract void I_Start();

    /// <summary>Builds the page with all that can be talked about.</summary>
    /// <param name="skiptext">Stories add nothing to what is said. A station greets anew instead.</param>
    public abstract void M_Main(bool skiptext);

    /// <summary>Adds what this kind of talk offers by itself.</summary>
    public abstract void M_ScriptMain();

    /// <summary>Goes back from a story to what the port has to offer.</summary>
    public virtual void M_ScriptContinue() => M_Main(true);

    /// <summary>Puts a line down in the log of the player's talks.</summary>
    protected virtual void Record(string text, bool byPlayer) { }

    private void Guard(Action step, string name)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Log.Exception(LogCategoryType.GameLogic, error, "{0} failed at {1}", GetType().Name, name);
        }
    }
}
