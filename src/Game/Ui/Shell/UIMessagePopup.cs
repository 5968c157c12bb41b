/*
 * Builds the ribbon and starts two animations at once, one for arrival and one for leaving, so
 * nobody has to close it. The leaving animation ends in Destroy. ToastQueue creates it and puts it
 * first among its children.
 */
using Vexils.Game.Sound;

namespace Vexils.Game.Ui.Shell;

/// <summary>A toast: a short message on a ribbon, which leaves by itself.</summary>
public sealed class UIMessagePopup : Row
{
    private const float Notch = 11, Distance = 10;

    /// <summary>Long messages stay longer.</summary>
    private const float SecondsPerLetter = .05f;

    private readonly Paint cloth;

    public UIMessagePopup(MessagePopup kind, string text)
    {
        // Any kind not listed gets the flag in the neutral colour.
        var (icon, colour) = kind switch
        {
            MessagePopup.POSITIVE => (Icon.Check, Palette.Friendly),
            MessagePopup.NEGATIVE => (Icon.Close, Palette.Hostile),
            MessagePopup.HIGHLIGHT => (Icon.Sun, Palette.Gold),
            _ => (Icon.Flag, Palette.Neutral),
        };
        // Made once here and used again by each Draw.
        cloth = Cloths.Ribbon(colour);
        (Anchor, Gap, Padding, Opacity) = (Anchor.Top, 11, (27, 9, 40, 9), 0);
        Add(new IconView(icon, 22, colour), new StrongLabel(text)
        {
            Wraps = true, Width = Length.Fill, Colour = kind == MessagePopup.HIGHLIGHT ? Palette.Gold : Palette.Bone,
        });
        if (kind == MessagePopup.NEGATIVE)
            SoundManager.Play(SFXType.Ui_Error);

        // It slides in from above, and pushes the older ones down as it comes.
        this.Animate("arrival", 0, 1, Pace.PanelUnrolls, share =>
            (Opacity, Margin) = (share, (0, (share - 1) * (Sizes.ButtonHeight + Distance), 0, Distance)));
        // A text of 40 letters waits 2 seconds beyond Pace.ToastStays. Both animations write
        // Opacity, so this delay has to outlast the arrival.
        var leaving = this.Animate("leaving", 1, 0, Pace.NumberCounts, opacity => Opacity = opacity);
        (leaving.StartDelay, leaving.Finished) = (Pace.ToastStays + text.Length * SecondsPerLetter, Destroy);
    }

    protected override void Draw(Canvas canvas)
    {
        var box = canvas.Snap(Bounds);
        var notch = new Vector2(Notch, 0);
        // The middle of each short side is pulled in by 11, which cuts the ribbon's ends into
        // swallowtails.
        canvas.Polygon(
        [
            box.Corner, box.At(Anchor.TopRight), box.At(Anchor.Right) - notch, box.At(Anchor.BottomRight),
            box.At(Anchor.BottomLeft), box.At(Anchor.Left) + notch,
        ], cloth);
    }
}
