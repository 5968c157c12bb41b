namespace Vexils.World.Localization;

public static class Numbers
{
    /// <summary>12 450: a space between the thousands, at which no line breaks.</summary>
    public static string Grouped(long number) => $"{number:N0}".Replace(',', '\u00A0').Replace('-', '−');
}
