namespace Vexils.Game.Ui;

/// <summary>How a panel or a marker is coloured.</summary>
public enum UIInfoType { NONE, NEUTRAL, WARNING, HIGHLIGHT, SUGGEST }

/// <summary>The colours that tell what others think of the player.</summary>
public static class Attitudes
{
    public static Colour ToColour(this UIInfoType type) => type switch
    {
        UIInfoType.WARNING => Palette.Hostile,
        UIInfoType.HIGHLIGHT => Palette.Warning,
        UIInfoType.SUGGEST => Palette.Friendly,
        _ => Palette.Neutral,
    };

    /// <summary>Changes where the word for the relation does.</summary>
    public static Colour ColourOf(int relation) => relation switch
    {
        < 10 => Palette.Hostile,
        < 30 => Palette.Warning,
        < 60 => Palette.Neutral,
        _ => Palette.Friendly,
    };
}
