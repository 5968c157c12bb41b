namespace Vexils.Game.Ui.Kit.Buttons;

/// <summary>The button of this game. Whatever can be seen on it is set through its <see cref="Face"/>.</summary>
public class PennantButton : Button
{
    public PennantButton(string text = "", Icon? icon = null, PennantKind kind = PennantKind.Plain)
    {
        Height = Sizes.ButtonHeight;
        Face = AddChild(new PennantFace(this) { Text = text, Icon = icon, Kind = kind });
    }

    public PennantFace Face { get; }

    /// <summary>A hasty second click does nothing: it would pay again, or meet what has moved up.</summary>
    public bool IgnoresDoubleClick { get; init; }

    protected override bool OnDoubleClick(Vector2 point) => IgnoresDoubleClick;
}

/// <summary>A pennant that turns light while it is on.</summary>
public class PennantToggle : Toggle
{
    public PennantToggle(string text = "", Icon? icon = null, PennantKind kind = PennantKind.Plain)
    {
        Height = Sizes.ButtonHeight;
        Face = AddChild(new PennantFace(this) { Text = text, Icon = icon, Kind = kind });
    }

    public PennantFace Face { get; }
}

/// <summary>A square with one icon.</summary>
public class IconButton : PennantButton
{
    public IconButton(Icon icon, float size = 44, PennantKind kind = PennantKind.Straight) : base("", icon, kind) =>
        (Width, Height) = (size, size);
}

/// <summary>The large pennant at the bottom right. Its note names its key and where it leads.</summary>
public class MainButton : PennantButton
{
    public MainButton(string text, Icon icon, string note = "", PennantKind kind = PennantKind.Gold)
        : base(text, icon, kind)
    {
        (Width, Height, Anchor) = (Sizes.MainButtonWidth, Sizes.MainButtonHeight, Anchor.BottomRight);
        Margin = Sizes.Margin;
        (Face.Note, Face.IconSize, Face.ShowsKey) = (note, 34, false);
        Face.Style = Fonts.Title() with { Weight = .28f };
    }
}
