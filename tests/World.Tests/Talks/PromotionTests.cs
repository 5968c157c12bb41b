using Vexils.World.Talks.Ports;

namespace Vexils.World.Tests.Talks;

public sealed class PromotionTests
{
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void A_promotion_is_told_between_thanks_and_orders(bool isThanked, bool isOrdered)
    {
        using var game = TestGame.Start();
        var (player, quests) = (game.Player, ServiceLocator.Get<IQuestService>());
        var warBase = game.Galaxy.spaceBaseList.Find(station => station.shipType == TShipType.WarBase)!;
        player.CheatLand(warBase);
        player.IncRankPoints(player.NeedPointsForNewRank);
        var told = new List<string>();
        if (isThanked)
        {
            told.Add("Every bolt has arrived.");
            quests.QuestAccept(player, new QuestInfo
            {
                type = QuestType.SendLetter, planet = player.ship.homePlanet, obj = warBase,
                endTurn = game.Galaxy.turn + 40, congratulations = told[0],
            }, 0);
            quests.StationLand(player, warBase);
        }

        ServiceLocator.Get<IAccountService>().GetAccountInfo().JammerQuestState =
            isOrdered ? JammerQuestStartStates.GoToWB : JammerQuestStartStates.Finished;
        var before = player.ship.storage.HoldContents().ToHashSet();
        var talk = PortDialog.Of(warBase)!;
        talk.Init();

        told.Add(player.ship.storage.HoldContents().Except(before).OfType<Equipment>().Single().propName);
        if (isOrdered)
            told.Add("UI_JammerTutor_WarBaseDialog1".Localize("<HomeLand>", warBase.CurrentStar.name));
        string text = talk.GetBigText();
        Assert.All(told, line => Assert.Contains(line, text));
        Assert.Equal(told, told.OrderBy(line => text.IndexOf(line, StringComparison.Ordinal)));
    }

    [Fact]
    public void Promotions_do_not_bring_the_same_kind_of_equipment_again_and_again()
    {
        using var game = TestGame.Start();
        var player = game.Player;
        var warBase = game.Galaxy.spaceBaseList.Find(station => station.shipType == TShipType.WarBase)!;
        player.CheatLand(warBase);
        var before = player.ship.storage.HoldContents().ToHashSet();
        while (player.rank < RankConfig.MaxRank)
        {
            player.IncRankPoints(player.NeedPointsForNewRank);
            PortDialog.Of(warBase)!.Init();
        }

        var kinds = player.ship.storage.HoldContents().Except(before).OfType<Equipment>()
            .Where(item => item is not Weapon).Select(item => item.type).Distinct();
        Assert.InRange(kinds.Count(), 3, int.MaxValue);
    }
}
