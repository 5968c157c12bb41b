namespace Vexils.Game.Ui.Kit;

/// <summary>The game's name over a golden stitch, where the title and the loading screen both have it.</summary>
public sealed class Logo : Column
{
    public const float Left = 128;

    public Logo()
    {
        (X, Y, Gap) = (Left, 148, 12);
        Add(new Label("Vexils", Fonts.Logo(), Palette.Bone) { Margin = (0, 0, 0, 20) },
            new Rule { Width = 596, Colour = Palette.Gold, Thickness = 2, Period = 14 });
    }
}
