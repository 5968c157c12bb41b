namespace Vexils.Game.Intro.Shots;

/// <summary>The pictures for the parts of the battle that are only watched.</summary>
public static class ShotTable
{
    public static IntroShot Make(ShotName name) => name switch
    {
        ShotName.Landlord => LandlordShot.Make(),
        ShotName.FiveFlags => FiveFlagsShot.Make(),
        ShotName.Door => DoorShots.Opens(),
        ShotName.Knock => DoorShots.Knock(),
        ShotName.SecondVisit => SecondVisitShot.Make(),
        ShotName.Home => HomeShot.Make(),
        _ => throw new ArgumentOutOfRangeException(nameof(name), name, "Nobody has painted this."),
    };
}
