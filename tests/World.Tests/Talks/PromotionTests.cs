using Vexils.World.Talks.Ports;

namespace Vexils.World.Tests.Talks;

public sealed class PromotionTests
{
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
