namespace Vexils.Game.Ui.Kit;

public class PlainLabel(string text = "", float size = TextSize.Row, Colour? colour = null)
    : Label(text, Fonts.Plain(size), colour ?? Palette.Bone);

/// <summary>For values and names.</summary>
public class StrongLabel(string text = "", float size = TextSize.Row, Colour? colour = null)
    : Label(text, Fonts.Strong(size), colour ?? Palette.Bone);

/// <summary>In our own capitals.</summary>
public class TitleLabel(string text = "", float size = TitleSize.Item, Colour? colour = null)
    : Label(text, Fonts.Title(size), colour ?? Palette.Bone);

/// <summary>What is said aside.</summary>
public class NoteLabel(string text = "", float size = TextSize.Note) : Label(text, Fonts.Plain(size), Palette.Dim);

/// <summary>Text that wraps in the width it is given.</summary>
public class Paragraph : PlainLabel
{
    public Paragraph(string text = "", float size = TextSize.Row, Colour? colour = null) : base(text, size, colour) =>
        (Wraps, Width, Align) = (true, Length.Fill, Anchor.TopLeft);
}
