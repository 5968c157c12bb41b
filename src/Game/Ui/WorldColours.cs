namespace Vexils.Game.Ui;

public static class WorldColours
{
    public static Colour ToColour(this Rgba colour) =>
        Colour.FromVector(new Vector4(colour.R, colour.G, colour.B, 1));
}
