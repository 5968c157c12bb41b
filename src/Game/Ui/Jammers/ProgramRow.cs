using Vexils.Game.Ui.Hud.Overlay;

namespace Vexils.Game.Ui.Jammers;

/// <summary>A kind of program: its sign, its name, and what it would do to the klings of the system.</summary>
public sealed class ProgramRow : Toggle
{
    private readonly Label name, count, effect;

    public ProgramRow(JammerProgram program, int aboard)
    {
        (Width, MinHeight) = (Length.Fill, 92);
        name = new StrongLabel(program.propName);
        count = new PlainLabel(aboard > 1 ? $"× {aboard}" : "");
        effect = new Paragraph(ItemCard.Of(program).Text, TextSize.Label);
        Add(new PennantFace(this), new Row
        {
            Width = Length.Fill, Anchor = Anchor.Left, Gap = 12, Padding = (12, 8, 40, 10),
            Items =
            [
                new DarkPatch(SignIcons.Of(program.programType)),
                new Column
                {
                    Width = Length.Fill, Anchor = Anchor.Left,
                    Items = [new Row { Gap = 12, Items = [name, count] }, effect],
                },
            ],
        });
    }

    protected override void Update()
    {
        name.Colour = IsOn ? Palette.OnLight : Palette.Bone;
        count.Colour = effect.Colour = IsOn ? Palette.NoteOnLight : Palette.Dim;
    }

    /// <summary>As dark on chosen cloth as on any other.</summary>
    private sealed class DarkPatch(Icon icon) : IconView(icon, 62, Palette.Cubits)
    {
        protected override void Draw(Canvas canvas)
        {
            canvas.Diamond(canvas.Snap(Bounds.Centre), Bounds.Height / 2, Palette.Ink);
            canvas.DrawIcon(Icon, canvas.Snap(Bounds.Centre), 28, Colour);
        }
    }
}
