using Vexils.World.Tests.Characters;

namespace Vexils.World.Tests.Scripts;

public sealed class DeclarationTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    private Star Home => game.Player.CurrentStar;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_star_search_takes_the_nearest_stars_that_fit_and_none_twice()
    {
        var near = Home.starDist[1];
        var apart = new ScenarioStarLink { distMin = near.dist + 2, angleRange = 100 };
        List<ScenarioStar> stars = [Anywhere(), Anywhere(), Anywhere(apart)];
        stars[0].star = Home;

        Assert.True(new StarSearch(stars, null).Find());

        Assert.Same(near.star, stars[1].star);
        Assert.True(GameUtils.Dist(Home.position, stars[2].star!.position) >= near.dist + 2);
    }

    [Fact]
    public void The_star_search_goes_back_on_a_choice_that_leaves_the_next_star_none()
    {
        // The second must be next to the first, and the player is only at home.
        var first = Anywhere();
        var second = Anywhere(link: new ScenarioStarLink
        {
            linkStarIndex = 1, distMax = Home.starDist[1].dist + 1, angleRange = 100,
        });
        second.shipOtb = [new ScenarioActorFilter()];
        List<ScenarioStar> stars = [Anywhere(), first, second];
        stars[0].star = Home.starDist[^1].star;

        Assert.True(new StarSearch(stars, null).Find());

        Assert.Same(Home, second.star);
    }

    [Fact]
    public void A_star_without_the_planet_or_the_black_hole_does_not_fit()
    {
        var barren = Anywhere();
        barren.planet = [new ScenarioPlanet { rangeMin = 101, rangeMax = 200 }];
        barren.star = Home;
        var cutOff = Anywhere(link: new ScenarioStarLink { hole = true });
        game.Galaxy.blackHoleList.Clear();
        List<ScenarioStar> stars = [Anywhere(), cutOff];
        stars[0].star = Home;

        Assert.False(new StarSearch([barren], null).Find());
        Assert.False(new StarSearch(stars, null).Find());
    }

    [Fact]
    public void A_ship_is_at_a_place_within_its_radius_and_is_sent_well_inside()
    {
        Home.diametr = 1000;
        var place = new ScenarioPlace { star = Home, angle = 90, dist = 0.2f, radius = 300 };
        var ship = game.Spawn(TShipType.Transport);

        Assert.Equal(0.8f, place.GetCenter().X, 1e-4f);
        Assert.Equal(0, place.GetCenter().Y, 1e-4f);
        Assert.Equal(2.16f, GameUtils.Dist(place.GetCenter(), place.GetPos(12345)), 1e-4f);
        ship.ship.position = place.GetCenter() + new Vector2(2.39f, 0);
        Assert.True(place.ActorInPlace(ship));
        ship.ship.position += new Vector2(0.02f, 0);
        Assert.False(place.ActorInPlace(ship));
    }

    [Fact]
    public void A_declared_item_goes_to_the_first_ship_with_room()
    {
        var (full, roomy) = (game.Spawn(TShipType.Transport), game.Spawn(TShipType.Transport));
        full.ship.propHull!.SetSize(1);
        full.ship.AddGoods(ItemType.Food, 1, 0);
        var declared = new ScenarioItem { mainType = 0, size = 1 };

        declared.Place(0, [new ScenarioGroup { ships = [full, roomy] }]);

        Assert.Contains(declared.item, roomy.ship.GetAllItems());
        Assert.Same(declared, declared.item!.FScriptItem);
    }

    private static ScenarioStar Anywhere(ScenarioStarLink? link = null) =>
        new() { planet = [], shipOtb = [], link = link is { } given ? [given] : [] };
}
