namespace Vexils.World.Characters;

public partial class Character
{
    // The damage of one day. No day is saved half-way, so it is never needed after a load.
    private int lastHurtDay = -1, hurt, hurtByPlayer;

    /// <summary>A partner's kills show its master's colours too, once for each star and side.</summary>
    public static void TryAddKillInCurSystemToMaster(Character slave, StarOwners starOwners)
    {
        if (slave.MasterNearby() is { } master)
        {
            ref var kills = ref master.KillsHere[(int)starOwners];
            kills = Math.Max(kills, 1);
        }
    }

    /// <summary>Credits the attacker with this actor's death, and the player for a good part in it.</summary>
    public void UpdateStatistic(ITargetObject? attacker)
    {
        if (attacker is not Character killer)
            return;

        var player = killer.isPlayer ? null : PlayerWithShare();
        Credit(killer, alsoCredited: player);
        if (player is not null)
        {
            Credit(player);
            player.ReportSharedKill(this);
        }
    }

    /// <summary>
    /// Among warriors a beginner hardly ever fires the last shot. A pirate or kling that he and his company have hurt
    /// enough on its last day counts as his too, whoever else is rewarded.
    /// </summary>
    internal Player? PlayerWithShare() =>
        shipType is TShipType.Rurer or TShipType.Pirate
        && lastHurtDay == Today && hurtByPlayer > 0
        && hurtByPlayer * 100 >= hurt * RankConfig.Instance.PercentOfDamageForKill
        && GameController.Instance.player is { isAlive: true, inSpace: true } player
        && player.CurrentStar == CurrentStar ? player : null;

    private void RememberDamage(Character attacker, int damage)
    {
        if (lastHurtDay != Today)
            (lastHurtDay, hurt, hurtByPlayer) = (Today, 0, 0);
        hurt += damage;
        if (attacker.Leader.isPlayer)
            hurtByPlayer += damage;
    }

    private void Credit(Character killer, Character? alsoCredited = null)
    {
        var side = shipType switch
        {
            TShipType.Rurer => StarOwners.Klings,
            TShipType.Pirate => StarOwners.Pirates,
            _ => StarOwners.Normals,
        };
        killer.KillsHere[(int)side]++;
        if (killer.isPlayer && side != StarOwners.Normals && side == CurrentStar.status.owners)
            FreedomFight.Remember(CurrentStar);
        killer.statistic.killAllShip++;
        killer.Collect(killer.JudgeKill(this), alsoCredited);
        killer.CountKill(this);
    }

    /// <summary>Whose medal the actor gets for shooting such ships, if anybody gives one.</summary>
    public OwnerType? GiverOfKillMedal(MedalType type) => type switch
    {
        MedalType.KillMilitary when owner == OwnerType.Duvivu => OwnerType.Duvivu,
        MedalType.KillPirate => owner is OwnerType.Duvivu or OwnerType.PirateClan ? null : owner,
        _ => OwnerType.PirateClan,
    };

    /// <summary>Vexils are counted among the warriors.</summary>
    public int KillsForMedal(MedalType type) => type switch
    {
        MedalType.KillMilitary => statistic.killVexils + statistic.killWarrior,
        MedalType.KillPirate => statistic.killPirate,
        _ => statistic.killPacific,
    };

    public bool CheckKillVexilMedal() => CheckKillMedal(MedalType.KillMilitary, "GalaxyNews_BadReward_KillVexil");

    public bool CheckKillPirateMedal() => CheckKillMedal(MedalType.KillPirate, "GalaxyNews_BadReward_KillPirate");

    public bool CheckKillPacificMedal() => CheckKillMedal(MedalType.KillPacific, "GalaxyNews_BadReward_KillTransport");

    private bool CheckKillMedal(MedalType type, string news) =>
        shipType != TShipType.Rurer && GiverOfKillMedal(type) is { } giver
        && CheckKillMedal(type, giver, KillsForMedal(type), news);

    private static int DrawPoints(int least, int most) => MyRnd.RndOut(least, most, ref Galaxy.Instance.rndOut);

    private static int ExperienceForFighter(int rank) =>
        Maths.Round(DrawPoints(PointsConfig.Instance.SmallPoints, PointsConfig.Instance.AveragePoints)
            * (rank * 0.1f + 1));

    private KillReward JudgeKill(Character victim) => victim.shipType switch
    {
        TShipType.Transport when shipType == TShipType.Vexil => AddVexilKillTransportStatistics(victim),
        TShipType.Transport when IsInClan => new(Experience: RankConfig.Instance.RankPointsForDeadTransport),
        TShipType.Vexil when shipType == TShipType.Vexil => AddVexilKillVexilStatistics(victim),
        TShipType.Rurer => AddRurerKilledStatistics((Rurer)victim),
        TShipType.Pirate => AddPirateKilledStatistics(victim),
        TShipType.Warrior => AddWarriorKilledStatistics(victim),
        _ when victim.IsSpaceBase() => AddStationKilledStatistics(victim.shipType),
        _ => default,
    };

    private KillReward AddVexilKillTransportStatistics(Character deadActor)
    {
        TryAddKillInCurSystemToMaster(this, StarOwners.Normals);
        AddStatusOperation(this, StatusType.Pirate, 4, 1);
        return RewardForMurder(deadActor, RankConfig.Instance.RankPointsForDeadTransport);
    }

    private KillReward AddVexilKillVexilStatistics(Character deadActor)
    {
        if (deadActor.moral == StatusType.Pirate)
        {
            AddStatusOperation(StatusType.Warrior, 4);
            return RewardForPirate(deadActor);
        }

        AddStatusOperation(this, StatusType.Pirate, 8, 2);
        return RewardForMurder(deadActor, RankConfig.Instance.RankPointsForDeadVexils);
    }

    private KillReward AddPirateKilledStatistics(Character deadActor)
    {
        if (isPlayer)
            Achievements.Inc(AchievementType.SHIELD);

        if (shipType == TShipType.Vexil)
            AddStatusOperation(StatusType.Warrior, 4);

        var reward = RewardForPirate(deadActor);
        return IsInClan ? reward with { Experience = reward.Experience / 2 } : reward;
    }

    private KillReward AddRurerKilledStatistics(Rurer deadActor)
    {
        var info = RurerConfig.Instance.RurerTypeInfo(deadActor.rurerType);
        var experience = Maths.Round(info.points * Galaxy.Instance.CalcRurerExpModifier());
        if (shipType == TShipType.Vexil && Galaxy.Instance.coalitionDefeatedTurn == 0)
            AddStatusOperation(this, StatusType.Warrior, 4, 8);

        if (this is Player player)
        {
            player.WBGiveProgrammsAfterKill(deadActor);
            var radiation = extraInfections[IllnessConfig.EXTRA_ILL_RADIATION].infection;
            experience = Maths.Round(experience / Math.Max(1, radiation));
        }

        if (MasterNearby() is { } master && master != deadActor.PlayerWithShare())
            master.IncRankPoints(info.rankPoints / 2 + 1);
        TryAddKillInCurSystemToMaster(this, StarOwners.Klings);
        return new(experience, info.rankPoints, info.pirateRankPoints, ExpType.DominatorKills);
    }

    private KillReward AddWarriorKilledStatistics(Character deadActor)
    {
        TryAddKillInCurSystemToMaster(this, StarOwners.Normals);
        if (shipType == TShipType.Vexil)
            AddStatusOperation(this, StatusType.Pirate, 8, 2);

        if (!IsInClan)
            return default;

        var experience = ExperienceForFighter((int)deadActor.rank);
        return deadActor.IsFlagman
            ? new(experience * 2, PirateRank: RankConfig.Instance.RankPointsForDeadFlagmans)
            : new(experience, PirateRank: RankConfig.Instance.RankPointsForDeadWarriors);
    }

    private KillReward AddStationKilledStatistics(TShipType station)
    {
        var holders = CurrentStar.status.owners;
        var side = station switch
        {
            TShipType.PirateBase or TShipType.MedicalCenter => holders == StarOwners.Klings ? null : holders,
            TShipType.Dominion => holders == StarOwners.Pirates ? holders : null,
            _ => (StarOwners?)StarOwners.Normals,
        };
        if (side is { } wronged)
            TryAddKillInCurSystemToMaster(this, wronged);

        var isMilitary = station is TShipType.VexilCenter or TShipType.WarBase;
        if (shipType == TShipType.Vexil)
        {
            var standing = station is TShipType.PirateBase or TShipType.Dominion ? StatusType.Warrior
                : StatusType.Pirate;
            AddStatusOperation(this, standing, (byte)(isMilitary ? 8 : 4), (byte)(isMilitary ? 2 : 1));
        }

        var ranks = RankConfig.Instance;
        return station == TShipType.Dominion
            ? default
            : new(0, PirateRank: isMilitary ? ranks.RankPointsForDeadRCWB : ranks.RankPointsForDeadSBBK);
    }

    private static KillReward RewardForPirate(Character victim) => new(
        ExperienceForFighter((int)victim.pirateRank),
        RankConfig.Instance.RankPointsForDeadPirates,
        Kind: ExpType.PirateKills);

    private KillReward RewardForMurder(Character victim, int pirateRankPoints)
    {
        var points = PointsConfig.Instance;
        var experience = Maths.Round(DrawPoints(points.MiniPoints, points.SmallPoints) * ((int)victim.rank + 1.1f));
        return new(IsInClan ? Maths.Round(experience * 1.5f) : experience, PirateRank: pirateRankPoints);
    }

    private void Collect(KillReward reward, Character? alsoCredited)
    {
        if (shipType == TShipType.Pirate)
            FDesireConflict = 0;

        if (IsInClan)
            IncPirateRankPoints(reward.PirateRank);
        else
            IncRankPoints(reward.Rank);

        if (reward.Experience <= 0)
            return;

        IncPoints(reward.Experience, reward.Kind);
        if (MasterNearby() is { } master && master != alsoCredited)
        {
            var share = SkillConfig.Instance.mSkillLeaderExpBonus[master.SkillCur(SkillType.Leadership)];
            master.IncPoints(Maths.Round(reward.Experience * share * 0.01f), reward.Kind);
        }
    }

    private void CountKill(Character victim)
    {
        statistic.AddKillByShipType(victim.shipType);
        if (victim.shipType == TShipType.Rurer)
            return;

        statistic.AddKillByOwner(victim.owner);
        CheckKillVexilMedal();
        CheckKillPirateMedal();
        CheckKillPacificMedal();
        if (isPlayer)
        {
            Front.Telemetry.LogEvent($"KILL_{victim.KindInEvents}");
            Front.Telemetry.LogBattleEvent("Player won.", victim.shipType);
        }
    }

    private Character? MasterNearby() =>
        masterPartner is { inSpace: true } master && master.CurrentStar == CurrentStar ? master : null;

    /// <summary>
    /// What a kill is worth. Members of the pirate clan collect its pirate rank, all others its rank.
    /// </summary>
    private readonly record struct KillReward(
        int Experience, int Rank = 0, int PirateRank = 0, ExpType Kind = ExpType.GoodShipKills);
}
