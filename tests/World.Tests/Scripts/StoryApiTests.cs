using Vexils.World.Tests.Characters;

namespace Vexils.World.Tests.Scripts;

/// <summary>What stories call, tried from within one.</summary>
public sealed class StoryApiTests : IDisposable
{
    private readonly TestGame game = TestGame.InSpace();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Lists_are_searched_sorted_and_shuffled() => new Probe().Lists();

    [Fact]
    public void Ships_join_change_their_state_are_counted_and_leave() =>
        new Probe().Ships(game.Spawn(TShipType.Transport), game.Spawn(TShipType.Pirate));

    [Fact]
    public void Distances_inside_a_star_are_in_map_units() => new Probe().Distances(game.Spawn(TShipType.Transport));

    [Fact]
    public void A_ship_is_moved_to_another_star_and_into_a_port()
    {
        var station = game.Galaxy.spaceBaseList.First(station => station.CurrentStar != game.Player.CurrentStar);
        new Probe().Travels(game.Spawn(TShipType.Transport), station);
    }

    [Fact]
    public void A_ship_is_moved_to_a_planet_and_stays_where_there_is_none()
    {
        var planet = game.Player.CurrentStar.starDist[1].star.planetList[0];
        new Probe().Lands(game.Spawn(TShipType.Transport), planet);
    }

    [Fact]
    public void An_item_is_taken_from_whoever_has_it_and_from_nobody_else() =>
        new Probe().Takes(game.Spawn(TShipType.Transport));

    [Fact]
    public void A_hull_for_the_storage_comes_packed_into_the_hold() => new Probe().Stores();

    [Fact]
    public void What_is_counted_costs_what_its_new_size_is_worth() => new Probe().Resizes();

    [Fact]
    public void A_planet_that_sold_a_ship_as_somebody_else_s_is_itself_again() =>
        new Probe().Borrows(game.Player.ship.homePlanet);

    [Fact]
    public void A_truce_ends_the_fight() =>
        new Probe().Reconciles(game.Spawn(TShipType.Vexil), game.Spawn(TShipType.Pirate));

    [Fact]
    public void The_radio_does_not_repeat_itself_within_a_season_whatever_became_of_the_news() => new Probe().Tells();

    [Fact]
    public void Leaven_is_taken_from_the_last_item_first() => new Probe().Leaven(game.Spawn(TShipType.Vexil));

    [Fact]
    public void Errands_lead_to_peaceful_planets_on_the_way() => new Probe().Errands(game.Player.CurrentStar);

    [Fact]
    public void A_story_s_ship_hails_the_player_only_if_it_has_something_to_say() =>
        new Probe().Hails(game.Spawn(TShipType.Transport));

    private sealed class Probe : GameScenario
    {
        private int day;

        public Probe()
            : base(nameof(Probe))
        {
            groupList.AddRange([new ScenarioGroup { state = 1 }, new ScenarioGroup()]);
            stateList.AddRange([
                new ActorState(this) { name = "waiting" },
                new ActorState(this) { name = "busy", TurnFunction = () => day++ },
            ]);
            Talk("nothing", () => { });
            Talk("something", message: 0);
        }

        public void Lists()
        {
            var ids = new ScriptArray(0) { 10L, 20L, 30L, 40L };
            Assert.Equal([2, -1, 3, 0, -1], new long[] { 30, 25, 40, 10, 50 }.Select(id => ArrayFindInSorted(ids, id)));
            Assert.Equal((1, -1), (ArrayFind(ids, 20L), ArrayFind(ids, 20)));

            var (names, keys) = (new ScriptArray(0) { "e", "c", "d", "a" }, new ScriptArray(0) { 5, 3, 4, 1 });
            ArraySortPartial(1, names, keys);
            Assert.Equal([1, 5, 3, 4], keys.Select(key => (int)key));
            Assert.Equal(["a", "e", "c", "d"], names.Select(name => (string?)name));

            ArrayRandomize(1000, names, keys);
            Assert.All(
                names.Zip(keys), pair => Assert.Equal((string?)pair.First, $"{(char)('a' + (int)pair.Second - 1)}"));
        }

        public void Ships(Character first, Character second)
        {
            ShipJoin(0, first);
            ShipJoin(0, second, state: 0);
            Assert.Equal((true, true, 1), (StateIs(first, "busy"), StateIs(second, "waiting"), day));
            Assert.Equal(
                (2, 2, 0, second), (GroupCount(0), CountIn(0, first.CurrentStar), GroupCount(1), GroupShip(0, 1)));

            ChangeState(1, second);
            Assert.Equal(2, day);
            ShipOut(first);
            Assert.Equal((false, second), (ShipInScript(first), GroupToShip(0)));
        }

        public void Distances(Character ship)
        {
            ShipSetCoords(ship, 250, -500);

            Assert.Equal(new Vector2(2, -4), ship.Position);
            Assert.Equal((250, -500), (CoordX(ship), CoordY(ship)));
            Assert.Equal(Maths.Round(ship.CurrentStar.position.X), CoordX(ship.CurrentStar));
        }

        public void Travels(Character ship, SpaceBase station)
        {
            var left = ship.CurrentStar;
            TransferShip(ship, station.CurrentStar);
            Assert.Equal((station.CurrentStar, false), (ship.CurrentStar, left.allActorsList.Contains(ship)));
            Assert.Single(station.CurrentStar.allActorsList, ship);

            TransferShip(ship, station);
            Assert.Same(station, GetShipRuins(ship));
            Assert.Contains(ship, station.CurrentStar.allLandedActors);
            Assert.DoesNotContain(ship, station.CurrentStar.allSpaceActorsList);
        }

        public void Lands(Character ship, Planet planet)
        {
            TransferShip(ship, (Planet?)null);
            Assert.Equal((Player.CurrentStar, false), (ship.CurrentStar, ship.IsLanded()));

            TransferShip(ship, planet);
            Assert.Equal((planet, planet.star), (GetShipPlanet(ship), ship.CurrentStar));
            Assert.Contains(ship, planet.GetLandedActorsList());
        }

        public void Takes(Character ship)
        {
            ship.ship.propHull!.SetHullSize(1000);
            var declared = new ScenarioItem();
            Assert.Null(GetItemFromShip(ship, declared));

            LinkItemToScript(CreateQuestItem("Usl_BeaconBox"), declared);
            AddItemToShip(ship, declared.item!);
            Assert.Null(GetItemFromShip(Player, declared));
            Assert.True(ItemIn(declared, ship));
            Assert.Same(declared.item, GetItemFromShip(ship, declared));
            Assert.False(ItemIn(declared, ship));

            var engine = ship.ship.Engine!;
            Assert.Same(engine, GetItemFromShip(ship, engine));
            Assert.Null(ship.ship.Engine);
        }

        public void Stores()
        {
            int free = ShipFreeSpace(Player);
            var hull = CreateHull(HullType.Pirate, 400, 1, OwnerType.People);

            AddItemToStorage(hull);

            Assert.Equal(
                (free, true),
                (ShipFreeSpace(Player), Player.ship.storage.HoldContents(ToggleEquipGroups.Hull).Contains(hull)));
        }

        public void Resizes()
        {
            var food = CreateGoods(ItemType.Food, 10);
            int cost = ItemCost(food);

            Assert.Equal(10, ItemSize(food, 30));

            Assert.Equal((30, 30, 3 * cost), (ItemSize(food), food.count, ItemCost(food)));
        }

        public void Borrows(Planet planet)
        {
            var before = (planet.owner, planet.race, planet.inNormalOwner);

            var pirate = BuyAs(planet, OwnerType.PirateClan, RaceType.Vize, () => BuyPirate(planet))!;
            Assert.Equal(OwnerType.PirateClan, pirate.owner);
            Assert.Throws<InvalidOperationException>(() => BuyAs<Character>(
                planet, OwnerType.None, RaceType.Vize, () => throw new InvalidOperationException()));

            Assert.Equal(before, (planet.owner, planet.race, planet.inNormalOwner));
        }

        public void Reconciles(Character one, Character other)
        {
            ShipSetBad(one, other);
            ShipSetBad(other, one);

            TruceBetweenShips(one, other);

            Assert.Equal((null, null), (ShipGetBad(one), ShipGetBad(other)));
        }

        public void Tells()
        {
            const string Message = "A star is missing.";
            var journal = ServiceLocator.Get<IPlayerMessageService>();
            Ether(Message, Player.CurrentStar);
            journal.DeleteMessage(Assert.Single(News(), news => news.text == Message));

            Ether(Message, Player.CurrentStar);
            Assert.DoesNotContain(News(), news => news.text == Message);

            Galaxy.Instance.turn += 100;
            Ether(Message, Player.CurrentStar);
            Assert.Single(News(), news => news.text == Message);

            List<PlayerMessage> News() => journal.GetMessages()[PlayerMsgType.News];
        }

        public void Leaven(Character ship)
        {
            ship.ship.propHull!.SetHullSize(1000);
            int before = GetNodesFromShip(ship);
            ship.ship.AddItem(ServiceLocator.Get<IItemService>().CreateProtoplasm(7, true));

            SetNodesFromShip(ship, 5);

            Assert.Equal(before + 2, GetNodesFromShip(ship));
        }

        public void Errands(Star home)
        {
            var list = newarray(0);
            int stars = BuildListOfQuestPossibleLocations(list, home, 1, 60);
            Assert.True(stars > 0);
            Assert.All(list, place => Assert.Equal(StarOwners.Normals, StarOwner(place)));

            var goal = ((Star?)list[stars - 1])!;
            StarListToTransitPlanetList(list, home, goal, 30);
            Assert.All(list, place => Assert.True(Detour(place) <= 30));
            Assert.Equal(list.Select(Detour).Order(), list.Select(Detour));

            int Detour(ScriptVar? place) => DistStars(((Planet?)place)!.star, home)
                + DistStars(((Planet?)place)!.star, goal) - DistStars(home, goal);
        }

        public void Hails(Character ship)
        {
            ShipJoin(0, ship);
            Dialog(0, 0);
            Assert.False(Player.hasRequests);

            Dialog(1, 0);
            Assert.True(Player.hasRequests);
        }
    }
}
