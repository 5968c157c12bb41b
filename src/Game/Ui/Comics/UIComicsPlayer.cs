namespace Vexils.Game.Ui.Comics;

/// <summary>
/// Shows a comic frame by frame. A click, Space or Enter goes on, Escape ends it. Words come at once; the picture
/// follows through its darkest ink.
/// </summary>
public sealed class UIComicsPlayer : Menu
{
    private const float FadeSeconds = .2f, LongestWaitForPicture = 2;
    private const float TextHeight = 30, MostTextWidth = 1240, TextMiddle = 112;

    private readonly ComicFrame[] frames;
    private readonly PlainLabel words = new(size: TextHeight)
    {
        Wraps = true, Align = Anchor.Centre, Anchor = Anchor.Bottom, Outline = Colour.Black,
    };

    private int frame, shown;
    private ComicPage page;
    private ComicPage? next;

    public UIComicsPlayer(ComicFrame[] frames)
    {
        this.frames = frames;
        IsSolid = IsModal = true;
        Add(new Widget
        {
            Width = Screen.DesignWidth, Height = Screen.DesignHeight, Anchor = Anchor.Centre, Items = [words],
        });
        page = frames[0].Picture();
        Tell();
    }

    /// <summary>Called once, after the last frame or when the player has seen enough.</summary>
    public Action? Finished { get; set; }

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
        if (shown != frame)
        {
            Fade(-1);
            if (page.Visibility == 0)
                Turn();
            return;
        }

        if (Baking.IsBusy && page.Visibility == 0 && page.Age < LongestWaitForPicture)
            return;
        Fade(1);
        if (next == null && page.Visibility == 1 && frame + 1 < frames.Length)
            Prepare();
    }

    protected override void OnDestroyed()
    {
        page.Destroy();
        next?.Destroy();
    }

    private void GoOn()
    {
        if (frame + 1 == frames.Length)
        {
            Finish();
            return;
        }

        frame++;
        Tell();
    }

    private void Finish()
    {
        var finished = Finished;
        Finished = null;
        finished?.Invoke();
    }

    /// <summary>Two lines read best when they are about as long.</summary>
    private void Tell()
    {
        words.Text = frames[frame].Text.Translate();
        float whole = words.MeasureText().X;
        float width = whole > MostTextWidth ? whole / 2 + 60 : whole + 2;
        (words.Width, words.Margin) = (width, (0, 0, 0, TextMiddle - words.MeasureText(width).Y / 2));
    }

    private void Fade(int way) =>
        page.Visibility = Math.Clamp(page.Visibility + way * Clock.UnscaledDelta / FadeSeconds, 0, 1);

    private void Turn()
    {
        page.Destroy();
        page = frame == shown + 1 && next != null ? next : frames[frame].Picture();
        if (next != page)
            next?.Destroy();
        (next, shown, page.IsActive, page.Visibility) = (null, frame, true, 0);
    }

    private void Prepare()
    {
        next = frames[frame + 1].Picture();
        next.Prepare();
        next.IsActive = false;
    }
}
