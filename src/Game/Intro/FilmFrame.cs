using Vexils.Game.Art.Stages;
using Vexils.Game.Art.Views;

namespace Vexils.Game.Intro;

/// <summary>
/// What lies over the film: its bands, the words of whoever speaks, and the way out. While the player only watches, it
/// keeps the hand from all that is under it.
/// </summary>
public sealed class FilmFrame : Menu
{
    /// <summary>The bands are the turn: so long they take to slide out.</summary>
    private const float TurnsIn = .45f;

    private const float WordSize = 28, WidestLine = 980;

    private readonly Row words = new() { Anchor = Anchor.Bottom, Height = Eyelids.BandHeight, Gap = 26, Opacity = 0 };
    private readonly Row wayOut = new() { Anchor = Anchor.TopRight, Margin = (0, 38, 34, 0), Gap = 12 };
    private readonly Row stock = new() { Anchor = Anchor.Centre };
    private bool speaks;

    public FilmFrame()
    {
        IsSolid = IsModal = true;
        wayOut.Add(
            new KeyCap { Key = Key.Escape, Colour = Palette.Faint, Anchor = Anchor.Left },
            new PlainLabel("Intro_SkipHint".Translate(), TextSize.Note, Palette.Faint)
            {
                Anchor = Anchor.Left, Outline = Palette.Outline,
            });
        Add(stock, Lids, words, wayOut);
    }

    public Eyelids Lids { get; } = new();

    /// <summary>For the words of the player's turns. It has its own place, under the button that is lit then.</summary>
    public Shade Shade { get; } = new(Anchor.Bottom, 210, .85f);

    /// <summary>The player may act, and the bands are gone.</summary>
    public bool IsTurn { get; set; }

    /// <summary>Nothing is lit that the player could use.</summary>
    public bool IsClosed
    {
        get => !IgnoresInput;
        set => IgnoresInput = !value;
    }

    /// <summary>Asked by Escape, at any time.</summary>
    public Action? Leave { get; init; }

    public void Say(string name, Colour colour, Still face, string line)
    {
        speaks = true;
        var text = new PlainLabel(line, WordSize) { Wraps = true, Align = Anchor.Left, Outline = Palette.Outline };
        float whole = text.MeasureText().X;
        text.Width = whole > WidestLine ? whole / 2 + 70 : whole + 2;
        words.Replace(
        [
            new Plate(Cloths.Patch with { Border = colour.Fade(.8f) })
            {
                Width = 72, Height = 89, Padding = 2, Anchor = Anchor.Left,
                Items = [new StillView(face) { Width = Length.Fill, Height = Length.Fill }],
            },
            new Column { Anchor = Anchor.Left, Items = [new TitleLabel(name, TitleSize.Small, colour), text] },
        ]);
    }

    /// <summary>Draws faces under the closed lids, so that they are there when they speak.</summary>
    public void Stock(Still[] faces) =>
        stock.Replace(faces.Select(face => new StillView(face) { Width = 72, Height = 89 }));

    public void Hush() => speaks = false;

    protected override void Update()
    {
        float turn = Clock.UnscaledDelta / TurnsIn, fade = Clock.UnscaledDelta / Pace.Fade;
        Lids.Bands = Math.Clamp(Lids.Bands + (IsTurn ? -turn : turn), 0, 1);
        words.Opacity = Math.Clamp(words.Opacity + (speaks ? fade : -fade), 0, 1);
        Shade.Opacity = (1 - Lids.Bands) * words.Opacity;
        wayOut.Opacity = 1 - Lids.Closed;
        stock.IsActive &= Lids.StayClosed;
    }

    protected override bool OnClick(Vector2 point) => true;

    protected override bool OnRightClick(Vector2 point) => true;

    protected override bool OnWheel(float notches) => true;

    protected override bool OnKey(Key key)
    {
        if (key != Key.Escape)
            return false;
        Leave?.Invoke();
        return true;
    }
}
