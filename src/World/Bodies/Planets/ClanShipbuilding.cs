namespace Vexils.World.Bodies.Planets;

/// <summary>How many ships the clan wants in a star today and how fast it builds them, as factors around 1.</summary>
internal struct ClanShipbuilding
{
    public float WarriorQuota;
    public float WarriorPace;
    public float PirateQuota;
    public float PiratePace;

    /// <summary>A new warrior's money, in percent.</summary>
    public int MoneyFactor = 200;

    public ClanShipbuilding(Star star, Galaxy galaxy)
    {
        float outnumbered = galaxy.CntOwnersSystem(StarOwners.Pirates) > 0 ? galaxy.CoalPirateFrac() : 0;
        (WarriorQuota, PirateQuota) = galaxy.pirateWinType switch
        {
            1 => (1 + 0.375f * outnumbered, 1 - 0.125f * outnumbered),
            2 => (1 - 0.125f * outnumbered, 1 + 0.375f * outnumbered),
            3 => (1 - 0.25f * outnumbered, 1 - 0.125f * outnumbered),
            5 => (1.125f, 1.25f),
            _ => (1, 1),
        };
        (WarriorPace, PiratePace) = (WarriorQuota, PirateQuota);
        if (galaxy.pirateWinType == 0)
            ScalePace(1 + 0.125f * outnumbered);

        ScalePace(galaxy.DifficultyLevel(DifficultyItem.dPirate) switch
        {
            DifLevel.Easy => 0.85f,
            DifLevel.Hard => 1.12f,
            DifLevel.Expert => 1.25f,
            _ => 1,
        });
        ScaleQuota(Math.Min(2, 1 + 0.04f * outnumbered * outnumbered));

        bool isHomeland = star.InPirateConstellation;
        if (!isHomeland)
        {
            int prey = Neighbourhood.Score(star, normals: 2, klings: -1, pirates: 0);
            ScaleQuota(GameUtils.PortionInDiapason(prey, -10, 20, 0.8f, 1.2f));
            ScalePace(GameUtils.PortionInDiapason(prey, -10, 20, 0.5f, 2));
            MoneyFactor = GameUtils.RoundPortionInDiapason(prey, -10, 20, 50, 200);
        }

        if (!isHomeland || galaxy.IsClanSubdued)
            ScalePace(1 - LossesToShipsPresent(star, galaxy) / 15f);
        if (star.status.battle)
            ScalePace(0.4f);
    }

    private static int LossesToShipsPresent(Star star, Galaxy galaxy)
    {
        int index = galaxy.GetStarIndex(star);
        int losses = 0;
        foreach (var actor in star.allActorsList)
        {
            if (actor.owner != OwnerType.PirateClan && actor.IsNormalShip())
                losses += actor.killInCurSystem[index][(int)StarOwners.Pirates];
        }

        return losses;
    }

    private void ScaleQuota(float factor)
    {
        WarriorQuota *= factor;
        PirateQuota *= factor;
    }

    private void ScalePace(float factor)
    {
        WarriorPace *= factor;
        PiratePace *= factor;
    }
}
