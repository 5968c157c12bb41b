namespace Vexils.Game.Ui;

public static class WorldColours
{
    public static Colour ToColour(this Rgba colour) =>
        Colour.FromVector(new Vector4(colour.R, colour.G, colour.B, 1));

    /// <summary>The world's texts stress their words in pure signal colours, which would glare on our cloth.</summary>
    public static void FitToPalette()
    {
        Markup.Substitutes[Colour.Rgb(0xFFFF00)] = Palette.Credits;
        Markup.Substitutes[Colour.Rgb(0xFFF064)] = Palette.Credits;
        Markup.Substitutes[Colour.Rgb(0xD0FF7E)] = Palette.Credits;
        Markup.Substitutes[Colour.Rgb(0x00FFFF)] = Palette.Credits;
        Markup.Substitutes[Colour.Rgb(0x00FF00)] = Palette.Friendly;
        Markup.Substitutes[Colour.Rgb(0xFF0000)] = Palette.Hostile;
    }
}
