namespace Vexils.World.Counting;

/// <summary>
/// How far a captain and the galaxy have come. Looked up when it is wanted, so nobody keeps it up to date.
/// </summary>
internal static class PlayerProperties
{
    public static (string Key, object Value)[] Of(Player player)
    {
        var (game, galaxy, account) =
            (GameController.Instance, Galaxy.Instance, ServiceLocator.Get<IAccountService>().GetAccountInfo());
        var quests = ServiceLocator.Get<IQuestService>();
        var statistic = player.statistic;
        return
        [
            ("total_playtime", $"{account.TotalPlaytimeTimeSpan():d\\:hh\\:mm}"),
            ("session_number_attempt", account.SessionNumberAttempt),
            ("session_number_global", account.SessionNumberGlobal),
            ("race", player.pilotRace),
            ("class", game.playerBaseType),
            ("default_portrait", game.isDefaultPortrait),
            ("default_name", game.isDefaultName),
            ("default_shipcolor", game.isDefaultShipColor),
            ("currency_balance_common_currency", player.propMoney),
            ("currency_balance_premium_currency", player.propPlatinum),
            ("currency_balance_nods", player.propNodCur),
            ("currency_balance_hull_free_volume", player.ship.FreeSpace()),
            ("hull_tech_lvl", player.ship.propHull.techLevel),
            ("hull_space_full", player.ship.propHull.GetSize()),
            .. Enum.GetValues<SkillType>().Select(skill =>
                ($"skill_points_{skill.ToString().ToLowerInvariant()}", (object)player.SkillCur(skill))),
            ("battles_wins", statistic.killAllShip),
            ("battles_dominators_killed", statistic.killDominator),
            ("battles_pirates_killed", statistic.killPirate),
            ("battles_warriors_killed", statistic.killWarrior),
            ("battles_systems_freed", Enum.GetValues<OwnerType>().Sum(owner => statistic.LiberationSystem[owner])),
            ("quests_taken", quests.GetActorQuests(player).Count),
            ("quests_completed", quests.QuestsCount(player, QuestStatus.Finished)),
            ("quests_failed", quests.QuestsCount(player, QuestStatus.Fail)),
            ("vexil_status", player.rank),
            ("dominion_status", player.pirateRank),
            ("dominion_license", player.PirateLicense),
            ("mate_number", player.propPartnerCount),
            ("opened_sectors_number", galaxy.constellationList.Count(constellation => constellation.FVisible)),
            ("systems_under_coalition", galaxy.CntOwnersSystem(StarOwners.Normals)),
            ("systems_under_dominators", galaxy.CntOwnersSystem(StarOwners.Klings)),
            ("systems_under_pirates", galaxy.CntOwnersSystem(StarOwners.Pirates)),
        ];
    }
}
