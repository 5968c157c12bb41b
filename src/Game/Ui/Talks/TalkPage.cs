using Vexils.Game.Art.Views;
using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Talks;

/// <summary>
/// The page of every talk, in port and in space: who speaks, what they say, and what the player may answer. It ends
/// where its content ends; when that is too long, first the words scroll, then the answers.
/// </summary>
public sealed class TalkPage : Panel
{
    public const float PageWidth = 862;

    /// <summary>What a long speech keeps of its height when there is too little room for it and the answers.</summary>
    private const float MostWords = 6 * SpokenLine;

    private const float SpokenLine = TextSize.Speech * 1.5f;

    private static TalkPage? latest;

    private readonly DialogContext talk;
    private readonly Func<Widget> head;
    private readonly Column heading = new() { Width = Length.Fill };
    private readonly Paragraph words = new("", TextSize.Speech);
    private readonly ScrollList speech = new() { Height = default };
    private readonly Column facts = new() { Width = Length.Fill };
    private readonly Row captain;
    private readonly Row headings = new() { Width = Length.Fill, Padding = (0, 0, 38, 0) };
    private readonly ScrollList answers = new() { Height = default };
    private readonly PennantButton back;
    private readonly HashSet<string> usedAnswers = [];
    private AnswerButton[] buttons = [];
    private int lit = -1;
    private int? checkedPurse;
    private bool isStale = true;

    /// <summary>The player has said something, so that going back shows another page.</summary>
    private bool isUnderWay;

    /// <param name="head">Who speaks, as <see cref="TalkHead"/> shows it; answers may change how they feel.</param>
    /// <param name="rod">The colour of whoever speaks.</param>
    public TalkPage(DialogContext talk, Func<Widget> head, Colour rod)
    {
        (this.talk, this.head) = (talk, head);
        (Width, Anchor, Rod, Gap) = (PageWidth, Anchor.TopRight, rod, 12);
        (Margin, Padding) = ((0, Sizes.AbovePanels, Sizes.Margin, Sizes.BelowPanels), (22, 26, 22, 24));
        speech.Rows.Add(words);
        speech.Margin = (8, 0);
        captain = CaptainLine();
        back = new PennantButton("UI_BottomBar_Back".Translate(), Icon.Back)
        {
            Width = 150, Height = 44, Shortcut = Key.D0, Click = GoBack,
        }.AsSpot(SpotName.TalkAnew);
        Add(heading, new Rule(), speech, facts, captain, headings, answers, back);
        talk.Init();
        latest = this;
    }

    public static TalkPage? Current => latest is { IsActiveInHierarchy: true } ? latest : null;

    /// <summary>What has been said is not offered again, unless the talk insists on it.</summary>
    public bool AsksOnce { get; init; }

    /// <summary>Told when the talk is over.</summary>
    public Action? Finished { get; init; }

    /// <summary>Told when there are new words.</summary>
    public Action? Spoken { get; init; }

    /// <summary>Stands below the answers.</summary>
    public string? Footnote
    {
        init
        {
            if (value is not null)
                Add(new NoteLabel(value, TextSize.Label) { Margin = (8, 0) });
        }
    }

    /// <summary>The words or the answers have changed by something else than an answer.</summary>
    public void RefreshSoon() => isStale = true;

    /// <summary>Back to the first page. False if there is no way there, or none is needed.</summary>
    public bool StepOut()
    {
        if (!talk.canGoBack || !back.IsActive)
            return false;
        GoBack();
        return true;
    }

    /// <summary>Held on to, the page would keep its whole galaxy in memory.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (latest == this)
            latest = null;
    }

    protected override void Update()
    {
        // Nothing can be had while the game is photographed for a save, and a reward fills the purse without an answer.
        int? purse = Orders.CanSetDecision(verbose: false) ? GameController.Instance.player?.propMoney : null;
        if (purse != checkedPurse && purse is not null)
            isStale |= Array.Exists(buttons, button => button.IsOutdated);
        checkedPurse = purse;
        if (!isStale)
            return;
        isStale = false;
        if (talk.finished)
            Finished?.Invoke();
        else
            Refresh();
    }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        answers.MaxHeight = speech.MaxHeight = float.PositiveInfinity;
        var size = base.MeasureContent(room);
        if (size.Y <= room.Y)
            return size;

        // Half a line at the end would look cut off.
        float free = speech.Wanted.Y - (size.Y - room.Y);
        speech.MaxHeight = MathF.Max(MostWords, MathF.Floor(free / SpokenLine) * SpokenLine);
        size = base.MeasureContent(room);
        if (size.Y <= room.Y)
            return size;
        answers.MaxHeight = MathF.Max(AnswerButton.LineHeight, answers.Wanted.Y - (size.Y - room.Y));
        return base.MeasureContent(room);
    }

    protected override bool OnKey(Key key)
    {
        // The answers come a frame after the talk.
        if (key is Key.Up or Key.Down && buttons.Length > 0)
        {
            Light(Math.Clamp(lit + (key == Key.Down ? 1 : -1), 0, buttons.Length - 1));
            return true;
        }

        return key == Key.Enter && Press(lit >= 0 ? lit : Array.FindIndex(buttons, button => button.Answer.IsMain));
    }

    private static Row CaptainLine()
    {
        var player = GameController.Instance.player!;
        return new Row
        {
            Width = Length.Fill, Gap = 16, Padding = (8, 6),
            Items =
            [
                new StillView(Pictures.Of(player)) { Width = 40, Height = 50 },
                new TitleLabel(player.Name, TitleSize.Small, Palette.Gold) { Anchor = Anchor.Left },
                new Rule { Anchor = Anchor.Left },
            ],
        };
    }

    private void Refresh()
    {
        if (words.Text != talk.GetBigText())
            Spoken?.Invoke();
        heading.Replace([head()]);
        words.Text = talk.GetBigText();
        speech.ResetPosition();
        facts.Replace(talk.Facts.Count == 0 ? [] : [new TalkFacts(talk.Facts)]);
        facts.IsActive = talk.Facts.Count > 0;
        buttons = [.. talk.GetAnswers().Where(IsOffered)
            .Select((answer, index) => new AnswerButton(answer, index + 1, Choose))];
        answers.Rows.Replace(buttons);
        answers.ResetPosition();
        answers.IsActive = captain.IsActive = buttons.Length > 0;
        headings.IsActive = talk.Headings.Length > 0;
        headings.Replace([new Widget { Width = Length.Fill }, .. talk.Headings.Select(AnswerButton.Heading)]);
        back.IsActive = (talk.canGoBack || (buttons.Length == 0 && isUnderWay)) && !talk.IsFarewell
            && !DialogContext.propMandatoryDialog;
        lit = -1;
    }

    private void Choose(Answer answer)
    {
        if (answer.WhyNot() is { } reason)
        {
            UIManager.Instance.ShowPopupMessage(MessagePopup.NEGATIVE, reason);
            return;
        }

        if (answer.Question is not { } question)
        {
            Say(answer);
            return;
        }

        UIManager.Instance.ShowYesNoWindow(null, question, isSure =>
        {
            if (isSure)
                Say(answer);
        }, answer.text, "UI_Window_NotNow".Translate())?.WarnOfYes();
    }

    private void Say(Answer answer)
    {
        if (AsksOnce)
            usedAnswers.Add(answer.key);
        talk.Choose(answer);
        isStale = isUnderWay = true;
    }

    private bool IsOffered(Answer answer) => answer.showForce || !usedAnswers.Contains(answer.key);

    private void GoBack()
    {
        usedAnswers.Clear();
        talk.Restart();
        (isStale, isUnderWay) = (true, false);
    }

    private bool Press(int index)
    {
        if ((uint)index >= (uint)buttons.Length)
            return false;
        buttons[index].Press();
        return true;
    }

    private void Light(int index)
    {
        lit = index;
        for (int i = 0; i < buttons.Length; i++)
            buttons[i].IsLit = i == lit;
        if ((uint)lit < (uint)buttons.Length)
            answers.Reveal(buttons[lit]);
    }
}
