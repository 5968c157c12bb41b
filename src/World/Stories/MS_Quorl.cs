namespace Vexils.World.Stories;

/// <summary>
/// A pirate who may neither jump nor shoot waits at a distant science base. Nothing begins it, and the base has nothing
/// to say of him yet.
/// </summary>
public sealed class MS_Quorl : GameScenario
{
    private const string Greeting = "Script.MS_PB.0";
    private const string Departure = "Script.MS_PB.5";

    private Star? playerStar;
    private Planet? playerPlanet;
    private Star? destinationStar;
    private Planet? otherPlanet;
    private int grSB;
    private int grPirate;

    public MS_Quorl()
        : base(nameof(MS_Quorl))
    {
        State("StateNew");
        Talk("dPl", message: 0);
        Talk("dSB", static () => { });

        Says(0, () => Say(CT(Greeting), 0));
        Reply(0, Departure, static () => CT(Departure), () => DAnswer($"takeoff~{CT(Departure)}", Departure));
    }

    public override void Init()
    {
        GroupToShip(grPirate)?.SetNoJump(true);
        GroupToShip(grPirate)?.SetNoAttack(true);
    }

    public override void DialogBegin()
    {
        if (GetShipRuins(Player) is { } station)
        {
            if (station == GroupToShip(grSB))
                AddDialogOverride("dSB", GroupToShip(grPirate) is { isAlive: true } ? 150 : 10);
        }
        else if (GetShipPlanet(Player) is { } planet && planet == playerPlanet)
        {
            AddDialogOverride("dPl", 150);
        }
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Ref(ref playerStar);
        archive.Ref(ref destinationStar);
        archive.Ref(ref playerPlanet);
        archive.Ref(ref otherPlanet);
        archive.UnusedRefs("scienceBace");
        archive.Unused("dPl", "dSB", "EndState");
        archive.Value(ref grSB);
        archive.Value(ref grPirate);
    }
}
