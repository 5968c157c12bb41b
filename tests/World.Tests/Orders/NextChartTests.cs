namespace Vexils.World.Tests.Orders;

public sealed class NextChartTests
{
    [Fact]
    public void What_has_to_be_charted_first_is_for_sale_in_that_order_the_cheapest_first()
    {
        using var game = TestGame.Start();
        var goal = game.Galaxy.constellationList.MaxBy(sector => sector.storeId)!;
        int before = goal.ChartedBefore().Count;
        Assert.Equal(game.Galaxy.constellationList.Count(sector => !sector.IsPurchased()) - 1, before);
        for (; before > 0; before--)
        {
            var next = NextChart.Towards(goal);
            Assert.True(next.CanBePurchased());
            Assert.Equal(next.ChartPrice,
                game.Galaxy.constellationList.Where(static sector => sector.CanBePurchased())
                    .Min(static sector => sector.ChartPrice));
            Assert.False(goal.CanBePurchased());
            next.FVisible = true;
        }

        Assert.True(goal.CanBePurchased());
        Assert.Same(goal, NextChart.Towards(goal));
    }

    [Fact]
    public void The_way_leads_to_the_steward_who_costs_least_and_the_ship_points_where_the_scientists_do()
    {
        using var game = TestGame.InSpace();
        for (int charts = 0; NextChart.NearestSteward()!.CurrentStar is { VisibleOnMap: false } lair; charts++)
        {
            Assert.InRange(charts, 0, game.Galaxy.constellationList.Count);
            var next = NextChart.Find()!;
            Assert.True(next.CanBePurchased());
            Assert.True(next == lair.constellation || lair.constellation.ChartedBefore()[0] == next);
            Assert.DoesNotContain(game.Galaxy.allActors.OfType<Rurer>(), other => other.IsRurerBoss()
                && other.CurrentStar.constellation.storeId < lair.constellation.storeId);
            next.FVisible = true;
        }
    }
}
