namespace Vexils.Game.Art;

/// <summary>What lies over what in a scene, from the back to the front.</summary>
public static class DrawOrder
{
    public const int Background = 0;
    public const int Decor = 5;
    public const int Dust = 10;
    public const int Suns = 20;
    public const int Orbits = 30;
    public const int Planets = 40;
    public const int Belts = 50;
    public const int Trails = 60;
    public const int Paths = 70;
    public const int Hulls = 80;
    public const int Flags = 90;
    public const int Shots = 100;
}
