namespace Vexils.Game.Ui.Hud.Shortcuts;

/// <summary>A square of the strip: one icon, and under it perhaps a number.</summary>
public sealed class UIShortcutsSlot : PennantButton, IHintedAtLeft
{
    public const float Side = 56;

    private readonly IconView icon = new(default, 27) { Anchor = Anchor.Centre };
    private readonly Label number = new StrongLabel(size: TextSize.Small) { Anchor = Anchor.Bottom, Y = -2 };

    public UIShortcutsSlot() : base(kind: PennantKind.Straight)
    {
        (Width, Height, IgnoresDoubleClick) = (Side, Side, true);
        Add(icon, number);
    }

    public Icon Icon => icon.Icon;

    public void Show(Icon picture, Colour colour, string hint, bool isOn = false, string count = "")
    {
        (icon.Icon, icon.Y, number.Text, Hint, Face.IsSelected) = (picture, count == "" ? 0 : -8, count, hint, isOn);
        icon.Colour = !IsEnabled ? Palette.Faint : isOn ? Palette.OnLight : colour;
        number.Colour = !IsEnabled ? Palette.Faint : isOn ? Palette.NoteOnLight : Palette.Dim;
    }
}
