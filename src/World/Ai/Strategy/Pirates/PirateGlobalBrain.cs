namespace Vexils.World.Ai.Strategy.Pirates;

public sealed partial class PirateGlobalBrain : IPirateGlobalBrain
{
    public int rndOut;

    private int _nextTurnToSendShipToWarByPirates;

    public Planet? mainPlanet { get; private set; }

    public void Clear() => mainPlanet = null;

    public void SetPiratePlanet(Planet planet)
    {
        mainPlanet = planet;
        rndOut = MyRnd.Rnd(1, int.MaxValue - 1);
    }

    public void Turn(int day)
    {
        var galaxy = Galaxy.Instance;
        if (GameController.Instance.player is null || galaxy.IsClanSubdued)
            return;

        GrowHaughty(galaxy);
        PiratesSendShipsToWar(galaxy);
        PiratesSpawnFromPB(galaxy);
        if (mainPlanet is not null)
        {
            mainPlanet.goverment = GovermentType.Anarchy;
            mainPlanet.economy = EconomyType.Industrial;
        }
    }

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref rndOut);
        archive.Dropped<int>(lastVersion: 2);
        mainPlanet = archive.Ref(mainPlanet);
        if (archive.Version >= 53)
            archive.Value(ref _nextTurnToSendShipToWarByPirates);
    }

    private static void WarnOfAttack(Star target) =>
        Analyzer.WarnOfAttack(target, "Artefacts.ArtAnalyzer.AttackPirates");

    /// <summary>A clan that dwarfs the coalition thinks less of its vexils every day.</summary>
    private void GrowHaughty(Galaxy galaxy)
    {
        int pirates = galaxy.PercentOwnersSystem(StarOwners.Pirates);
        int normals = galaxy.PercentOwnersSystem(StarOwners.Normals);
        if (galaxy.coalitionDefeatedTurn != 0 || 2 * normals >= pirates || pirates <= 10)
            return;

        int change = 4 * normals < pirates && pirates > 20 ? -2 : -1;
        foreach (var vexil in galaxy.allVexils)
        {
            if (vexil.owner != OwnerType.PirateClan && !vexil.GetInPrison())
                mainPlanet?.ChangeRelation(vexil, change);
        }
    }
}
