using static Vexils.World.Characters.Greetings.GreetingConditions;

namespace Vexils.World.Characters.Greetings;

internal sealed partial class ShipGreeter
{
    private bool FitsSpeakerAndPlayer(ShipGreetingsInfo rule) =>
        In(rule.ShipType, speaker.TalkType)
        && In(rule.Relations, speaker.relations.ToActorType(player))
        && In(rule.ShipRace, speaker.pilotRace)
        && In(rule.PlayerRace, player.pilotRace)
        && Is(rule.ShipRaceIsPlayerRace, speaker.pilotRace == player.pilotRace)
        && Is(rule.PlayerAttackGoodShip, FriendUnderAttack() is not null)
        && Is(rule.InFear, speaker.inFear)
        && rule is { ShipBadFlyToShip: TalkYesNoAny.Any, ShipBadType: null or [], ShipBadRace: null or [] }
        && Is(rule.ShipFlyToPlayer, speaker.GetOrderObject() == player)
        && Is(rule.PlayerFlyToShip, player.GetOrderObject() == speaker)
        && Is(rule.PlayerIsShipBad, !speaker.IsEnemy(player))
        && Counts(rule.PlayerTurnBeforeEndOrder, player.TurnBeforeEndOrder())
        && Is(rule.ShipMayScanPlayer, speaker.MayScan(player) && speaker.RadarRange > 0);

    private bool FitsTheirStandings(ShipGreetingsInfo rule) =>
        (speaker.shipType != TShipType.Vexil || FitsVexil(rule))
        && In(rule.PlayerStatus, player.propStatusType)
        && In(rule.ShipStrength, speaker.StrengthInStandartCount)
        && In(rule.PlayerStrength, player.StrengthInStandartCount)
        && In(rule.ShipStructure, speaker.StructureInStandartCount)
        && In(rule.PlayerStructure, player.StructureInStandartCount)
        && In(rule.PlayerRating, player.RatingInStandartCount)
        && In(rule.PlayerPirateRank, player.pirateRank)
        && In(rule.RankShipWithPlayer, speaker.RankShipWithPlayer(player))
        && In(rule.PirateRankShipWithPlayer, speaker.PirateRankShipWithPlayer(player))
        && In(rule.StrengthShipWithPlayer, speaker.StrengthShipWithPlayer(player));

    private bool FitsVexil(ShipGreetingsInfo rule) =>
        In(rule.ShipStatus, speaker.propStatusType)
        && In(rule.ShipRating, speaker.RatingInStandartCount)
        && In(rule.RatingShipWithPlayer, speaker.RatingShipWithPlayer(player));

    private bool FitsTheirHolds(ShipGreetingsInfo rule)
    {
        return In(rule.ShipGoodsTypeCnt, speaker.GoodsTypeCount)
            && In(rule.PlayerGoodsTypeCnt, player.GoodsTypeCount)
            && Carries(speaker, rule.ShipGoodsCnt, rule.ShipHaveGoods)
            && Carries(player, rule.PlayerGoodsCnt, rule.PlayerHaveGoods);

        bool Carries(Character actor, StandartCount[]? amounts, TalkYesNoAny any)
        {
            if (!HasGoods(rule))
                return true;

            var count = actor.ship.GetGoods(rule.Goods).count;
            return In(amounts, Galaxy.Instance.GoodsCountToStandart(count, rule.Goods)) && Is(any, count > 0);
        }
    }

    private bool FitsTheStar(ShipGreetingsInfo rule)
    {
        var ships = speaker.CurrentStar.shipTypeCount;
        return rule.LastPlanetRace is null
            && Counts(rule.RurerInCurStar, ships[TShipType.Rurer])
            && Counts(rule.VexilInCurStar, ships[TShipType.Vexil])
            && Counts(rule.TransportInCurStar, ships[TShipType.Transport])
            && Counts(rule.PirateInCurStar, ships[TShipType.Pirate])
            && Counts(rule.WarriorInCurStar, ships[TShipType.Warrior]);
    }

    private bool FitsPlanet(ShipGreetingsInfo rule, Planet planet) =>
        OwnerConfig.Instance.IsNormalOwnerAndPirates(planet.owner)
        && In(rule.ToPlanetRace, planet.race)
        && In(rule.ToPlanetRelations, planet.RelationToActorType(player))
        && (!HasGoods(rule) || FitsMarket(rule, planet))
        && Is(rule.ToPlanetIsHomePlanet, planet == speaker.ship.homePlanet)
        && In(rule.ToPlanetEconomy, planet.economy)
        && In(rule.ToPlanetGoverment, planet.goverment);

    private bool FitsMarket(ShipGreetingsInfo rule, Planet planet)
    {
        var galaxy = Galaxy.Instance;
        var goods = rule.Goods;
        var asked = player.ShopGoodsPurchasePrice(goods, planet);
        var paid = player.ShopGoodsSellPrice(goods, planet);
        return planet.Permits(goods)
            && In(rule.ToPlanetGoodsCnt, galaxy.GoodsCountToStandart(planet.GetGoods(goods).count, goods))
            && In(rule.ToPlanetGoodsSale, galaxy.GoodsCostIntToStandart(asked, goods))
            && In(rule.ToPlanetGoodsBuy, galaxy.GoodsCostIntToStandart(paid, goods));
    }

    private bool FitsStar(ShipGreetingsInfo rule, Star star)
    {
        var homeStar = speaker.ship.homePlanet?.star;
        var ships = star.shipTypeCount;
        return Is(rule.HomePlanetInToStar, homeStar == star)
            && Is(rule.HomePlanetInCurStar, homeStar == speaker.CurrentStar)
            && Counts(rule.RurerInToStar, ships[TShipType.Rurer])
            && Counts(rule.VexilInToStar, ships[TShipType.Vexil])
            && Counts(rule.TransportInToStar, ships[TShipType.Transport])
            && Counts(rule.PirateInToStar, ships[TShipType.Pirate])
            && Counts(rule.WarriorInToStar, ships[TShipType.Warrior])
            && Is(rule.ToStarControlByRurer, star.status.owners == StarOwners.Klings)
            && Is(rule.ToStarControlByPirates, star.status.owners == StarOwners.Pirates)
            && Is(rule.ToStarInBattle, star.status.battle);
    }

    private bool FitsShip(ShipGreetingsInfo rule, Character target) =>
        In(rule.ToShipType, target.TalkType)
        && Is(rule.ToShipInPlanet, target.port is not null)
        && Is(rule.ToShipBad, target.IsEnemy(speaker))
        && In(rule.ToShipRelations, speaker.relations.ToActorType(target));

    /// <summary>A friend of the speaker whom the player is hunting and who does not hunt the player.</summary>
    private Character? FriendUnderAttack() =>
        player.GetOrderObject() is Character victim && victim != speaker
        && victim.GetOrderObject() != player
        && speaker.relations.ToActorType(victim) == RelationType.Best
        && victim.relations.ToActorType(player) == RelationType.War
            ? victim
            : null;
}
