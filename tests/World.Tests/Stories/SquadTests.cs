/*
 * Plays the story PC_fem_vexils, which the constructor starts at the player's home planet with the
 * whole map visible. Most of its stages lie deep in the plot, so tests jump there: Write sets a
 * private field of the running story, Read looks one up, and Open shows a dialogue page by its
 * number. From there days are played and roles are watched by their group number. One test needs
 * no running story and reads a record in the layout of early versions into a fresh object.
 */
using System.Reflection;
using Vexils.World.Tests.Characters;
using Vexils.World.Tests.Scripts;

namespace Vexils.World.Tests.Stories;

public sealed class SquadTests : IDisposable
{
    private const string Name = "PC_fem_vexils";
    private const int SquadGroup = 1;
    private const int DiplomatGroup = 4;
    private const int SupplyGroup = 5;
    private const int OfficeGroup = 6;
    private const int ShuGroup = 7;
    private const int BeaconCount = 8;

    private readonly TestGame game = TestGame.Start();

    public SquadTests()
    {
        var home = game.Player.ship.homePlanet;
        game.Galaxy.constellationList.ForEach(sector => sector.FVisible = true);
        game.Player.isGod = true;
        Assert.True(Stories.CreateScenarioByName(home.star, home, Name));
    }

    private static IScenarioService Stories => ServiceLocator.Get<IScenarioService>();

    private static GameScenario Story => Stories.GetScenario(Name)!;

    /// <summary>
    /// Looked up by id on each call, so it follows the story when another planet takes over and
    /// stays valid after a load.
    /// </summary>
    private Planet? Government => game.Galaxy.IdToPlanet(Read<long>(Story, "gov_planet"));

    private static List<Character> Squad =>
        Story.ships.FindAll(role => role.group == SquadGroup).ConvertAll(role => role.actor);

    /// <summary>
    /// An unarmed ship does not count: TrueForAll is true for an empty list, hence the check for at
    /// least one gun.
    /// </summary>
    private static bool HasOnlyRockets(Character member)
    {
        var guns = member.ship.GetAllItems().OfType<Weapon>().ToList();
        return guns.Count > 0 && guns.TrueForAll(gun => gun.type == ItemType.Rocket);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The table gives each member's place in bytes, OldOffset for version 2 and Offset for the
    /// later ones. A member that is read from the wrong place gets 0 or another's number.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(54)]
    public void An_early_record_is_read_to_its_end_with_each_number_in_its_place(int version)
    {
        (string Name, int Offset, int OldOffset)[] members =
        [
            ("def_bonus", 88, 92), ("gov_planet", 208, 216), ("hole_id", 260, 272), ("last_star", 280, 296),
            ("planet_supply", 384, 400), ("quest_status", 500, 520), ("shu_id", 580, 608),
            ("suspicious_ship_id", 632, 664), ("turns_without_player", 680, 716),
        ];
        // The last member sets the length: 716 / 4 is 179, the last of 180 numbers, and 680 / 4 is
        // 170, the last of 171.
        int[] numbers = new int[version == 2 ? 180 : 171];
        // Each member gets its own position in the table as its value: def_bonus gets 1, at index
        // 23 in version 2 and at 22 later, gov_planet gets 2, and so on up to 9.
        foreach (var (index, (_, offset, oldOffset)) in members.Index())
            numbers[(version == 2 ? oldOffset : offset) / sizeof(int)] = index + 1;
        var story = new PC_fem_vexils();

        StoryRecord.Of(Name, version).Numbers(numbers)
            .NoReference().Numbers(0, 0).Text("D").Numbers(0).Text("").Numbers(0, 0, 0)
            .NoReference().Numbers(new int[16]).Text("").Text("").Text("F").Numbers(0, 0, 0, 0)
            .ReadInto(story);

        // The members differ in type, gov_planet being a long and quest_status an enum, so they
        // are read as objects and converted before they are compared with 1 to 9.
        Assert.Equal(Enumerable.Range(1, members.Length),
            members.Select(member => Convert.ToInt32(Read<object>(story, member.Name))));
        Assert.Equal(("D", "F"), (Read<string>(story, "diplo_name"), Read<string>(story, "suspicious_ship_name")));
    }

    [Fact]
    public void Vexils_with_rockets_join_and_go_about_their_jobs_after_a_load_as_well()
    {
        // They come from industrial planets of people, and so does everybody here.
        foreach (var planet in game.Galaxy.planetList.FindAll(planet => planet.inNormalOwner))
            (planet.owner, planet.economy) = (OwnerType.People, EconomyType.Industrial);
        game.PlayUntil(() => Squad.Exists(HasOnlyRockets), 60);
        game.SaveAndLoad();

        // Collects the states seen over all days, because a free member and one on a delivery or
        // guard job need not turn up on the same day.
        HashSet<string> jobs = [];
        game.PlayUntil(() =>
        {
            // In a port they may buy other guns.
            foreach (var member in Squad)
            {
                // ToList picks the guns before the first is removed, so the storage does not
                // change while it is being searched.
                member.ship.GetAllItems().OfType<Weapon>().Where(gun => gun.type != ItemType.Rocket).ToList()
                    .ForEach(gun => member.RemoveFromStorage(gun, destroy: true));
            }

            jobs.UnionWith(Story.ships.Where(role => role.group == SquadGroup && HasOnlyRockets(role.actor))
                .Select(role => role.state!.name));
            return jobs.Contains("StateFree") && jobs.Any(job => job.StartsWith("Delivery") || job.StartsWith("Guard"));
        }, 200);
    }

    [Fact]
    public void Eight_beacons_are_worth_a_drone()
    {
        var talk = Open(39);
        talk.Say(96, 135, 86);
        // The first entry of the list is not treated as a planet; those after it are planet ids.
        // They must name eight different planets.
        var planets = Read<ScriptArray>(Story, "planet_list")!.Skip(1)
            .Select(id => game.Galaxy.IdToPlanet(id)!).ToList();
        Assert.Equal(BeaconCount, planets.Distinct().Count());

        foreach (var planet in planets)
        {
            // The player may still be in the port of the planet before, so each visit begins with
            // a take-off. CallNextTurn lets the story see the landing without a day being played.
            game.Player.CheatTakeOff();
            game.Player.MoveToStar(planet.star);
            game.Player.CheatLand(planet);
            Story.CallNextTurn();
        }

        Assert.DoesNotContain(game.Player.ship.GetAllItems(), item => item.propName == "BeaconBox");
        StoryTalk.At(Government!).Say($"Script_{Name}_77");
        Assert.Contains(game.Player.ship.GetAllItems(), item => item is ArtefactZavudidozozi);
    }

    [Fact]
    public void Beacons_can_be_talked_about_without_a_chart()
    {
        // Takes back what the constructor did to the map.
        game.Galaxy.constellationList.ForEach(sector => sector.FVisible = false);
        var talk = Open(39);
        talk.Say(96);
        Assert.Equal([135, 124], talk.Offers());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_report_must_name_the_stars_where_the_diplomat_was(bool isWrong)
    {
        Open(79);
        Story.CallDialog("DialogPlanetRepeat");
        var talk = Open(79);
        // Text and answers are emptied between the dialogues, so that what is on offer later comes
        // from the report alone.
        talk.SetText("");
        talk.Answers.Clear();
        Story.CallDialog("DialogReport");
        talk.Answers.Clear();
        Story.Message(Stories.propDialogRun);

        talk.Say(210);
        if (isWrong)
            talk.Say(215);
        // Where is evaluated as the loop goes on, so each number is checked against the offers
        // left by the answer before it. If 213 leads to 231, then 231 is found although it was not
        // on offer at the start; numbers not on offer are passed over.
        foreach (int said in new[] { 213, 231, 216, 239, 241 }.Where(said => talk.Offers().Contains(said)))
            talk.Say(said);

        // Both reports move the story to 9; only report_failed tells the wrong one from the right
        // one.
        Assert.Equal((9, isWrong ? 1 : 0),
            (Convert.ToInt32(Read<object>(Story, "quest_status")), Read<int>(Story, "report_failed")));
    }

    [Fact]
    public void Each_landing_of_the_diplomat_counts_once_however_long_it_lasts()
    {
        Open(79);
        Story.CallDialog("DialogPlanetRepeat");
        var diplomat = Assert.Single(Story.ships, role => role.group == DiplomatGroup).actor;

        var (landings, wasLanded) = (0, false);
        // After 90 days the loop goes on until the diplomat has left the port, so it does not end
        // in the middle of a stay.
        for (int day = 0; day < 90 || wasLanded; day++)
        {
            // Nobody trusts the player yet, which would end the watch on its first day.
            Write("quest_status", 5);
            game.Player.MoveToStar(diplomat.CurrentStar);
            game.PlayDays(1);
            bool isLanded = diplomat.port is Planet;

            // The watch begins with the second day.
            landings += day > 0 && isLanded && !wasLanded ? 1 : 0;
            wasLanded = isLanded;
        }

        // Without a landing the comparison below would hold with 0 on both sides and prove
        // nothing.
        Assert.NotEqual(0, landings);
        Assert.Equal(landings, Read<ScriptArray>(Story, "visited_planets_list")!.Length);
    }

    [Fact]
    public void If_the_government_that_waits_for_a_report_falls_another_wants_it()
    {
        Write("quest_status", 14);
        game.PlayDays(1);
        var fallen = Government!;
        // The whole system falls, so no neighbour at the same star can take over.
        fallen.star.planetList.ForEach(planet => planet.owner = OwnerType.Rurer);

        game.PlayDays(1);

        Assert.NotEqual(fallen, Government);
        StoryTalk.At(Government!).Say($"Script_{Name}_187");
    }

    [Fact]
    public void A_freighter_sets_out_each_month_while_the_player_keeps_away()
    {
        Write("besieged", game.Player.ship.homePlanet);
        Open(113).Say(86);
        game.Player.MoveToStar(game.Player.CurrentStar.starDist[^1].star);

        // A freighter is seen on many days but kept once, so the size of the set is the number
        // that set out: two in 80 days.
        HashSet<Character> freighters = [];
        for (int day = 0; day < 80; day++)
        {
            game.PlayDays(1);
            freighters.UnionWith(Story.ships.Where(role => role.group == SupplyGroup).Select(role => role.actor));
        }

        Assert.Equal(2, freighters.Count);
    }

    [Fact]
    public void A_freighter_leads_whoever_follows_it_to_the_insurers_office()
    {
        Write("besieged", game.Player.ship.homePlanet);
        Open(113).Say(86);

        // The condition also acts: whenever it is checked, the player is taken to the freighter's
        // star and landed there, until a role for the office exists.
        game.PlayUntil(() =>
        {
            // Nobody trusts the player yet, who has to watch from a port.
            if (Story.ships.Find(role => role.group == SupplyGroup)?.actor.CurrentStar is { } star)
            {
                game.Player.CheatTakeOff();
                game.Player.MoveToStar(star);
                game.Player.CheatLand(star.FirstResidentialPlanet()!);
            }

            return Story.ships.Exists(role => role.group == OfficeGroup);
        }, 100);
        game.PlayUntil(() => !Story.ships.Exists(role => role.group == SupplyGroup), 20);

        Assert.Equal(13, Convert.ToInt32(Read<object>(Story, "quest_status")));
    }

    [Fact]
    public void Whoever_closes_the_insurers_office_is_told_where_to_report_and_then_hunted_by_Shu()
    {
        // The office is made by hand instead of following a freighter to it. It must be added to
        // the story before ScriptGetSS can find its role and the state can be set.
        var office = new SpaceBase().Init(TShipType.BusinessCenter, game.Player.ship.homePlanet.star);
        Write("quest_status", 13);
        Story.AddShip(OfficeGroup, office);
        Story.ScriptGetSS(office)!.state = Story.stateList[15];
        // While the office stands, three days change nothing; this shows that its end is what
        // moves the story on.
        game.PlayDays(3);
        Assert.Equal(13, Convert.ToInt32(Read<object>(Story, "quest_status")));

        office.autoDestroy = true;
        game.PlayDays(3);
        StoryTalk.At(Government!).Say($"Script_{Name}_187");
        // Single also checks that there is just one repair droid in the inventory. Its special is
        // noted before the droid is fitted, to be compared after def_bonus is set and a day has
        // passed.
        var droid = game.Player.ship.GetInventoryList().OfType<Equipment>()
            .Single(item => item.type == ItemType.RepairRobot);
        int character = droid.special;
        game.Player.CheatTakeOff();
        Assert.True(game.Player.ship.EquipItem(droid));
        Write("def_bonus", 900);
        game.PlayDays(1);
        Assert.NotEqual(character, droid.special);

        var shu = Assert.Single(Story.ships, role => role.group == ShuGroup).actor;
        Assert.Equal("Shu", shu.Name);
        game.PlayUntil(() => shu.GetOrderObject() == game.Player, 30);
    }

    /// <summary>
    /// An enum field gets the number turned into its own type, so a status can be written as a
    /// plain 5; other values must already fit the field's type.
    /// </summary>
    private static void Write(string member, object value)
    {
        var field = typeof(PC_fem_vexils).GetField(member, BindingFlags.Instance | BindingFlags.NonPublic)!;
        field.SetValue(Story, field.FieldType.IsEnum ? Enum.ToObject(field.FieldType, value) : value);
    }

    private static T? Read<T>(GameScenario story, string member) => new ScriptMembers(story).Get<T>(member);

    /// <summary>
    /// The talk needs a partner: some ship in space at the player's star that is neither the player
    /// nor a base, and First throws if there is none. Its own answers are cleared and the story
    /// made active before the page is sent, so the offers are those of the page.
    /// </summary>
    private DialogContext Open(int page)
    {
        var talk = StoryTalk.With(game.Player.CurrentStar.allActorsList.First(ship => ship is { isPlayer: false }
            && ship is not SpaceBase && !ship.IsLanded()));
        talk.Answers.Clear();
        Stories.SetActiveScenario(Story);
        Story.Message(page);
        return talk;
    }
}
