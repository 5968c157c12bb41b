namespace Vexils.Game.Ui.Guidance;

/// <summary>
/// Points at one thing: a seam of gold thread round it, the needle that has sewn it, and a label on the same thread.
/// </summary>
internal sealed class Pointer : Widget
{
    private const float SewsFor = .45f, PricksFor = .3f, BeatsFor = .9f;

    /// <summary>How quickly a seam follows the size of what it goes round, in a second.</summary>
    private const float Briskness = 12;

    /// <summary>Where no side is good, the needle doesn't change it in every frame.</summary>
    private const float RestsFor = .5f;

    private readonly Row words = new() { Gap = 14, Floats = true, StaysOnScreen = true, Opacity = 0 };
    private readonly Label text = new StrongLabel("", TextSize.Value) { Anchor = Anchor.Left };
    private readonly KeyCap key = new() { Colour = Palette.Gold };
    private readonly Label wayOut = new NoteLabel("", TextSize.Note) { Anchor = Anchor.Left };
    private Hole hole;
    private Stance stance;
    private float age, choseAt, pricked = 1;

    public Pointer()
    {
        (Width, Height, IgnoresInput, Opacity) = (Length.Fill, Length.Fill, true, 0);
        words.Add(text, key, wayOut);
        Add(words);
    }

    /// <summary>Where the thread comes from, and which way it leaves there. It has a loose end otherwise.</summary>
    public (Vector2 Place, Vector2 Leaving)? Spool { get; set; }

    /// <summary>The seam beats, for whoever has not clicked for long.</summary>
    public bool Beats { get; set; }

    /// <summary>The seam alone, where a needle would lie on what is being read.</summary>
    public bool IsSeamOnly { get; set; }

    /// <summary>Said besides the label, for whoever finds no way.</summary>
    public string WayOut
    {
        set => (wayOut.Text, wayOut.IsActive) = (value, value != "");
    }

    /// <summary>Comes to another thing.</summary>
    public void Begin(Place place, string label, Key shortcut)
    {
        (hole, age, pricked, Spool, Beats, WayOut) = (place.Hole, 0, 1, null, false, "");
        (text.Text, key.Key, key.IsActive, words.IsActive) = (label, shortcut, shortcut != Key.None, label != "");
        words.Padding = (2 * Needle.Eyelet, 12);
        Choose(place);
    }

    /// <summary>The thing has moved, or the window has changed.</summary>
    public void Follow(Place place)
    {
        float share = 1 - MathF.Exp(-Briskness * Clock.UnscaledDelta);
        var size = Vector2.Lerp(hole.Box.Size, place.Hole.Box.Size, share);
        hole = place.Hole.IsRound ? Hole.Round(place.Hole.Box.Centre, size.X / 2) : place.Hole;
        if (age - choseAt > RestsFor && !stance.Fits(hole, TagSize()))
            Choose(place);
    }

    /// <summary>Somebody has clicked elsewhere.</summary>
    public void Prick() => pricked = 0;

    protected override void Update()
    {
        (age, pricked) = (age + Clock.UnscaledDelta, pricked + Clock.UnscaledDelta / PricksFor);
        words.Opacity = Ease.Share(age, SewsFor / 2, Pace.Fade);
        var tag = stance.Tag(hole, TagSize());
        words.Padding = stance.IsMirrored ? (20, 12, 2 * Needle.Eyelet, 12) : (2 * Needle.Eyelet, 12, 20, 12);
        words.Position = tag.Corner;
    }

    protected override void Draw(Canvas canvas)
    {
        var seam = hole;
        if (Beats)
        {
            float beat = 6 * Ease.Flash((age % BeatsFor) / BeatsFor);
            seam = new Hole(hole.Box.Grown(beat), hole.Corner + beat);
        }

        canvas.DrawSeam(seam, Ease.Settle(Ease.Share(age, 0, SewsFor)));
        if (IsSeamOnly)
            return;
        var (foot, lean) = (stance.Foot(hole), stance.Lean);
        var eye = canvas.DrawNeedle(foot + lean * (2 + 9 * MathF.Sin(MathF.PI * MathF.Min(1, pricked))), -lean);
        if (words.IsActive)
            DrawLabel(canvas, eye);
        else if (Spool is { } spool && !LiesOn(hole.Box, eye, spool.Place))
            canvas.DrawThread(
                eye, lean * MathF.Min(70, .3f * Vector2.Distance(eye, spool.Place)), spool.Place, spool.Leaving);
        else
            canvas.DrawThread(eye, lean * 34, eye + lean * 8 + stance.Aside * Stance.LooseEnd,
                stance.Aside * -20 - lean * 40);
    }

    /// <summary>A thread that comes from behind would strike out what it leads to.</summary>
    private static bool LiesOn(Rect thing, Vector2 from, Vector2 to)
    {
        const int pieces = 24;
        for (int i = 1; i < pieces; i++)
        {
            if (thing.Contains(Vector2.Lerp(from, to, i / (float)pieces)))
                return true;
        }

        return false;
    }

    private void DrawLabel(Canvas canvas, Vector2 eye)
    {
        float outer = canvas.Opacity, turn = stance.IsMirrored ? -1 : 1;
        canvas.Opacity *= words.Opacity;
        canvas.DrawTag(words.Bounds, eye, stance.Lean * 34 - stance.Aside * 26, new Vector2(-turn * 58, 14),
            stance.IsMirrored);
        canvas.Opacity = outer;
    }

    private void Choose(Place place) => (stance, choseAt) = (Stance.Best(place, TagSize()), age);

    private Vector2 TagSize() => words.IsActive ? words.Measure(Screen.Size) : Vector2.Zero;
}
