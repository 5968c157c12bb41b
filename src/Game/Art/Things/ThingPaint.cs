namespace Vexils.Game.Art.Things;

/// <summary>What a part of a thing is made of.</summary>
public static class ThingPaint
{
    public const int Body = 1;
    public const int Second = 2;
    public const int Accent = 3;
    public const int Dark = 4;
    public const int Metal = 5;
    public const int Glass = 6;
    public const int Light = 7;

    /// <summary>The lamp's colour without its shine: stones, glass full of something.</summary>
    public const int Pale = 8;
}
