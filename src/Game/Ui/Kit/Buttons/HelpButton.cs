namespace Vexils.Game.Ui.Kit.Buttons;

/// <summary>A question mark that explains what it stands beside.</summary>
public sealed class HelpButton : PennantButton
{
    public HelpButton(Action explain, float size = Sizes.SmallButtonHeight) : base("?", kind: PennantKind.Straight) =>
        (Width, Height, Click, Face.IsCentred) = (size, size, explain, true);
}
