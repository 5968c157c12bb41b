namespace Vexils.Game.Ui.Hud.Shortcuts;

/// <summary>A program or a disguise: its name, its charges, and a question mark that asks what it does.</summary>
public sealed class ChargeSlot : Row
{
    private const float RowHeight = 50;

    public ChargeSlot(Icon icon, Colour colour, Action use, Action explain)
    {
        (Width, Gap) = (Length.Fill, 4);
        MainButton = new PennantButton("", icon)
        {
            Width = Length.Fill, Height = RowHeight, Click = use,
            Face = { IconColour = colour, IconSize = 24, Style = Fonts.Strong(TextSize.Button) },
        };
        InfoButton = new HelpButton(explain) { Width = 38, Height = RowHeight };
        Add(MainButton, InfoButton);
    }

    public PennantButton MainButton { get; }

    public PennantButton InfoButton { get; }

    public void Show(string name, string charges, bool isOn, bool isExplained)
    {
        (MainButton.Face.Text, MainButton.Face.Detail, MainButton.Face.IsSelected) = (name, charges, isOn);
        InfoButton.Face.IsSelected = isExplained;
    }
}
