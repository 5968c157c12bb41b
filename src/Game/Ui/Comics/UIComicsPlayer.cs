namespace Vexils.Game.Ui.Comics;

/// <summary>
/// Shows a comic frame by frame. A click, Space or Enter goes on, Escape ends it. Words below a picture come at once,
/// and the picture follows through its darkest ink; whoever speaks in a picture waits until it has been looked at.
/// </summary>
public sealed class UIComicsPlayer : Menu
{
    private const float FadeSeconds = .2f, LongestWaitForPicture = 2;
    private const float TextHeight = 30, MostTextWidth = 1240, TextMiddle = 112;
    private const float SecondsBeforeHelp = 6, FirstCloudSeconds = 2, CloudGap = 42, BetweenRehearsals = .4f;

    private static readonly Vector2 firstCloud = new(940, 104);

    private readonly ComicFrame[] frames;
    private readonly PlainLabel words = new(size: TextHeight)
    {
        Wraps = true, Align = Anchor.Centre, Anchor = Anchor.Bottom, Outline = Colour.Black,
    };

    /// <summary>For whoever waits for the next picture to come by itself. Those below are of every colour.</summary>
    private readonly Plate help = new(Cloths.Scrap)
    {
        Anchor = Anchor.BottomLeft, X = 28, Y = -24, Padding = (14, 8, 14, 10), IsActive = false,
        Items = [new PlainLabel("Comics_GoOn".Translate())],
    };

    private readonly Widget sheet;

    /// <summary>The frame that is told, the one that is seen, and how many texts of the former were said.</summary>
    private int frame, shown, said;

    private readonly double began = Clock.RealTime;
    private float waited, rehearsal, idle;
    private bool isSeen;
    private SpeechCloud? cloud;
    private ComicPage page;
    private ComicPage? next;

    public UIComicsPlayer(ComicFrame[] frames)
    {
        this.frames = frames;
        IsSolid = IsModal = true;
        Add(help, sheet = new Widget
        {
            Width = Screen.DesignWidth, Height = Screen.DesignHeight, Anchor = Anchor.Centre, Items = [words],
        });
        page = frames[0].Picture();
        page.IsWaiting = true;
        Begin();
    }

    /// <summary>Called once, after the last frame or when the player has seen enough.</summary>
    public Action? Finished { get; set; }

    /// <summary>The curtain is lifting.</summary>
    public void Play() => isSeen = true;

    protected override bool OnClick(Vector2 point)
    {
        GoOn();
        return true;
    }

    protected override bool OnKey(Key key)
    {
        if (key is Key.Space or Key.Enter)
            GoOn();
        else if (key == Key.Escape)
            Finish();
        return key is Key.Space or Key.Enter or Key.Escape;
    }

    protected override void Update()
    {
        idle += isSeen ? Clock.UnscaledDelta : 0;
        help.IsActive = idle > SecondsBeforeHelp;
        help.Opacity = Ease.Share(idle, SecondsBeforeHelp, Pace.Fade);
        if (shown != frame)
        {
            Fade(-1);
            if (page.Visibility == 0)
                Turn();
            return;
        }

        bool isMade = !Baking.IsBusy || page.Visibility > 0
            || (waited += Clock.UnscaledDelta) > LongestWaitForPicture;
        page.IsWaiting = !isMade || !isSeen;
        if (!isMade)
            return;
        Fade(1);
        if (said == 0 && page.Age > FirstCloudSeconds)
            Say();
        if (page.Visibility == 1 && frame + 1 < frames.Length)
            Prepare();
    }

    protected override void OnDestroyed()
    {
        page.Destroy();
        next?.Destroy();
    }

    private void GoOn()
    {
        idle = float.NegativeInfinity;
        if (said < frames[frame].Texts.Length)
        {
            Say();
            return;
        }

        if (frame + 1 == frames.Length)
        {
            Finish();
            return;
        }

        frame++;
        Begin();
    }

    private void Finish()
    {
        var finished = Finished;
        Finished = null;
        finished?.Invoke();
    }

    private void Begin()
    {
        cloud?.Destroy();
        (cloud, said, words.Text) = (null, 0, "");
        if (frames[frame].Mouth is null)
            Say();
    }

    private void Say()
    {
        if (frames[frame].Steps.ElementAtOrDefault(said) is { } step)
            Front.Telemetry.LogEvent($"FUNNELS_TUTOR2_STEP{step}", ("tap_time", (int)(Clock.RealTime - began)));
        string text = frames[frame].Texts[said++].Translate();
        if (frames[frame].Mouth is { } mouth)
        {
            var place = cloud is { } last
                ? firstCloud with { Y = last.Y + last.Height.Units!.Value + CloudGap }
                : firstCloud;
            cloud?.Destroy();
            sheet.Add(cloud = new SpeechCloud(text, place, mouth));
            return;
        }

        // Two lines read best when they are about as long.
        words.Text = text;
        float whole = words.MeasureText().X;
        float width = whole > MostTextWidth ? whole / 2 + 60 : whole + 2;
        (words.Width, words.Margin) = (width, (0, 0, 0, TextMiddle - words.MeasureText(width).Y / 2));
    }

    private void Fade(int way) =>
        page.Visibility = Math.Clamp(page.Visibility + way * Clock.UnscaledDelta / FadeSeconds, 0, 1);

    private void Turn()
    {
        page.Destroy();
        page = frame == shown + 1 && next is not null ? next : frames[frame].Picture();
        if (next != page)
            next?.Destroy();
        (next, shown, waited) = (null, frame, 0);
        (page.IsActive, page.Visibility, page.IsWaiting) = (true, 0, true);
    }

    /// <summary>Has the next picture ready before this one has been read.</summary>
    private void Prepare()
    {
        if (next is null)
        {
            next = frames[frame + 1].Picture();
            next.Prepare();
            (next.IsActive, rehearsal) = (false, page.Age);
        }

        if (page.Age < rehearsal || Baking.IsBusy)
            return;
        rehearsal = next.Rehearse() ? float.PositiveInfinity : page.Age + BetweenRehearsals;
    }
}
