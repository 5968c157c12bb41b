using Vexils.Game.Art.Sky;

namespace Vexils.Game.Intro.Shots;

/// <summary>The pictures for the parts of the battle that are only watched.</summary>
public static class ShotTable
{
    public static IntroShot Make(ShotName name) => name switch
    {
        // An empty sky, until the others are painted.
        _ => new IntroShot(Nebula.OfSystem(4), new Vector3(0, .3f, 1)),
    };
}
