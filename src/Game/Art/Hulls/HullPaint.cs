namespace Vexils.Game.Art.Hulls;

/// <summary>What a part of a hull is made of. The livery turns it into a colour.</summary>
public static class HullPaint
{
    public const int Plating = 1;
    public const int Trim = 2;
    public const int Accent = 3;
    public const int Dark = 4;
    public const int Glass = 5;
    public const int Metal = 6;
    public const int Flame = 7;
    public const int Lamp = 8;
}
