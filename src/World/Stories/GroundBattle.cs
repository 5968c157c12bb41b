namespace Vexils.World.Stories;

/// <summary>
/// An errand that would be a battle on the ground. The game has none, so the ruler takes money instead. Whoever wants
/// to wake one gives <see cref="GameScenario.RobotSupport"/> an answer and reports the outcome in GRobotStatus.
/// </summary>
public abstract class GroundBattle(string name) : Errand(name)
{
    protected const int MostDays = 90;
    private const int Closed = 4;

    /// <summary>Where it is fought.</summary>
    protected Planet? quest_planet;

    /// <summary>0 before the battle; then as errands end, and 4 once the ruler knows.</summary>
    protected int PB_status;

    protected bool IsAtBattlefield => GetShipPlanet(Player) is { } planet && planet == quest_planet;

    protected string Deadline => GameDateTxtByTurn(CurTurn() + MostDays);

    /// <summary>The texts for a battle that is won, lost, never begun, and told of.</summary>
    protected abstract (int Won, int Lost, int Late, int Told) News { get; }

    protected abstract Planet? FindBattlefield();

    protected override string Propose()
    {
        quest_planet = FindBattlefield();
        return !RobotSupport() || (quest_planet is null && IsPeace) ? "DialogReplace"
            : quest_planet is null ? "DialogPlanetCancel" : "DialogPlanet";
    }

    protected override void Speak()
    {
        if (IsAtRuler && PB_status == Done)
            TakeWord("DialogPlanetComplete");
    }

    protected override void NextDay()
    {
        if (PB_status == 0 && Globals.GRobotStatus == 0 && IsAtBattlefield)
            Land();
        if (PB_status == Taken && Globals.GRobotStatus >= Done)
            (PB_status, Globals.GRobotStatus) = (Globals.GRobotStatus, 0);
        else if (PB_status != 0 || CurTurn() - quest_started <= MostDays)
            return;

        if (PB_status == Done)
            Ether(Text(News.Won, Name(PlanetNew), Name(StarNew)), PlanetNew);
        else
            Fail(Text(PB_status == 0 ? News.Late : News.Lost, Name(PlanetNew)));
    }

    /// <summary>The captain has landed where the battle is.</summary>
    protected abstract void Land();

    protected void Fight(string map, string begin, string won, string lost, string place, string settings)
    {
        PB_status = Taken;
        if (RobotSupport())
            StartRobots(map, begin, won, lost, place, settings);
        else
            Globals.GRobotStatus = Failed;
    }

    protected void Tell(int leadsTo)
    {
        PB_status = Closed;
        Succeed(Text(News.Told, Name(PlanetNew)));
        DChange(leadsTo);
    }

    /// <summary>The nearest star that the klings hold in strength, but not the one where Ruvaru is.</summary>
    protected Star? FindOccupied(bool isCharted) => StarNew!.starDist.Skip(1).Take(99).Select(near => near.star)
        .FirstOrDefault(star => StarOwner(star) == StarOwners.Klings && !StarBattle(star) && StarShips(star) > 8
            && (!isCharted || SectorVisible(StarToCon(star))) && Ruvaru()?.CurrentStar != star);

    protected static Planet? FindEmptyPlanet(Star? star) => star is null ? null : FindPlanet(star, NotInhabited);

    private static bool IsPeace => DomiksDefeated() && ControlledSystems(StarOwners.Klings) == 0;
}
