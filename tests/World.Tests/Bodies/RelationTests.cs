/*
 * Tests how actors and planets regard each other: the bands of percent, the matrix that stores the
 * values, and the caches kept for each star. A cache has one entry per actor in the star, found by
 * the actor's place in the star's list, so arrivals, deaths and jumps have to keep list and caches
 * in step. The helpers at the end check this for a whole star, first the shape of the caches and
 * then, after a recalculation, their values. Other tests follow the effects of relations: charm,
 * enmity, partners, arrest and saving.
 */
using Vexils.World.Tests.Characters;

namespace Vexils.World.Tests.Bodies;

public sealed class RelationTests
{
    /// <summary>
    /// The rows sit on both sides of each limit, 9 and 10, 29 and 30, 59 and 60, 79 and 80, so a
    /// limit moved by one is noticed.
    /// </summary>
    [Theory]
    [InlineData(9, RelationType.War)]
    [InlineData(10, RelationType.Bad)]
    [InlineData(29, RelationType.Bad)]
    [InlineData(30, RelationType.Normal)]
    [InlineData(59, RelationType.Normal)]
    [InlineData(60, RelationType.Good)]
    [InlineData(79, RelationType.Good)]
    [InlineData(80, RelationType.Best)]
    public void A_percent_falls_in_the_band_of_its_level(int percent, RelationType level)
    {
        Assert.Equal(level, Relation.PercentToType(percent));
        // The percent that stands for a level must itself fall within the band of that level.
        Assert.Equal(level, Relation.PercentToType(Relation.TypeToPercent(level)));
    }

    [Fact]
    public void A_matrix_keeps_its_cells_as_it_grows_and_reuses_freed_slots()
    {
        // Starts smaller than the five rows and columns acquired below, so it has to grow in both
        // directions while cells are in use.
        var matrix = new RelationsMatrix(2, 3);
        for (int row = 0; row < 5; row++)
        {
            Assert.Equal(row, matrix.AcquireRow());
            Assert.Equal(row, matrix.AcquireColumn());
            // Fills the diagonal and the line at first index 0 with 1 to 5; cells that moved
            // during growth would show a wrong number.
            matrix[row, row] = (byte)(row + 1);
            matrix[0, row] = (byte)(row + 1);
        }

        Assert.All(Enumerable.Range(0, 5), row => Assert.Equal((row + 1, row + 1), (matrix[row, row], matrix[0, row])));
        matrix.ReleaseRow(1);
        // The freed slot 1 is given out again, not a new slot 5.
        Assert.Equal(1, matrix.AcquireRow());
        // An index just past the end must throw and not reach some other cell.
        Assert.Throws<ArgumentOutOfRangeException>(() => matrix[matrix.Columns, 0]);
    }

    [Fact]
    public void The_caches_follow_a_hundred_days_of_arrivals_deaths_and_jumps()
    {
        using var game = TestGame.Start();
        // Remembers who was where at the start, to show afterwards that the hundred days did bring
        // changes.
        var whereabouts = game.Galaxy.allActors.ToDictionary(actor => actor, actor => actor.CurrentStar);
        for (int week = 0; week < 10; week++)
        {
            game.PlayDays(10);
            game.Galaxy.starList.ForEach(AssertCachesAreInStep);
        }

        // There must have been a death, a jump and an arrival; without them the checks in the loop
        // would have proved little.
        Assert.Contains(whereabouts, entry => !entry.Key.isAlive);
        Assert.Contains(whereabouts, entry => entry.Key.isAlive && entry.Key.CurrentStar != entry.Value);
        Assert.Contains(game.Galaxy.allActors, actor => !whereabouts.ContainsKey(actor));
        // Two actors with the same index would share one set of relations.
        Assert.Distinct(game.Galaxy.allActors.Select(actor => actor.actorRelationIndex));
        Assert.Distinct(game.Galaxy.allVexils.Select(vexil => vexil.vexilRelationIndex));
        Assert.Distinct(game.Galaxy.allVexils.Select(vexil => vexil.planetRelationIndex));

        foreach (var star in game.Galaxy.starList)
        {
            // During the run only the shape of the caches is checked. Their values are compared
            // right after a recalculation, when they have to be up to date.
            star.CalculateRelations(game.Galaxy.turn, false);
            AssertCachesAreTrue(star);
        }
    }

    [Fact]
    public void When_an_actor_leaves_the_others_keep_their_entries()
    {
        using var game = TestGame.Start();
        // The star with the most kinds of ship gives the greatest variety of relations.
        Star star = game.Galaxy.starList.MaxBy(star =>
            star.allActorsList.Select(actor => actor.shipType).Distinct().Count())!;
        star.CalculateRelations(game.Galaxy.turn, false);
        var before = Pairs(star).ToDictionary(pair => pair, pair => pair.From.ToActor(pair.To));

        star.allActorsList.First(actor => !actor.isPlayer && !actor.IsSpaceBase()).DieIfTooManyShips();

        // If the values were all alike, entries shifted by one place would go unnoticed.
        Assert.True(before.Values.Distinct().Count() > 2);
        // Only the pairs still present are compared. Those listed after the one who left have
        // moved up a place, and their entries must have moved with them.
        Assert.All(Pairs(star), pair => Assert.Equal(before[pair], pair.From.ToActor(pair.To)));
    }

    [Fact]
    public void A_planet_of_another_star_is_asked_about_the_player_and_not_about_whoever_has_that_place_there()
    {
        using var game = TestGame.Start();
        Planet far = game.Galaxy.planetList.First(planet =>
            planet.inNormalOwner && planet.star != game.Player.CurrentStar);
        // A copy, so that a write to the live cache shows up in the comparison at the end.
        List<Percent> cache = [.. far.relations.calculcatedRelation];

        far.SetRelationToVexil(game.Player, 17);

        Assert.Equal(17, (int)far.RelationToActor(game.Player));
        Assert.Equal(17, (int)far.RecalculateRelation(game.Player));
        // The player has no entry in that star's cache. His place in his own star's list would
        // point to somebody else's there, so nothing may be written.
        Assert.Equal(cache, far.relations.calculcatedRelation);
    }

    /// <summary>
    /// From 50, a gain of 10 becomes 16 with charm 3, while a loss of 10 stays 10. A loss of 80
    /// would lead to -30 and stops at 0.
    /// </summary>
    [Theory]
    [InlineData(0, 10, 60)]
    [InlineData(3, 10, 66)]
    [InlineData(3, -10, 40)]
    [InlineData(3, -80, 0)]
    public void Charm_enlarges_gains_and_never_softens_losses(int charm, int change, int expected)
    {
        using var game = TestGame.Start();
        Planet planet = game.Galaxy.planetList.First(planet => planet.inNormalOwner);
        game.Player.skills[(int)SkillType.Charm].value = charm;
        planet.SetRelationToVexil(game.Player, 50);

        planet.ChangeRelation(game.Player, change);

        Assert.Equal(expected, (int)Relation.GetRelationToVexil(planet, game.Player));
    }

    /// <summary>
    /// The limits differ by one: a Transport turns at 9 and still bears 10, a Vexil turns at 10
    /// already.
    /// </summary>
    [Theory]
    [InlineData(TShipType.Transport, 10, false)]
    [InlineData(TShipType.Transport, 9, true)]
    [InlineData(TShipType.Vexil, 11, false)]
    [InlineData(TShipType.Vexil, 10, true)]
    public void A_pilot_who_is_pushed_too_far_takes_the_offender_as_enemy(TShipType kind, int left, bool isEnemy)
    {
        using var game = TestGame.Start();
        // Chosen without an enemy, so that one found afterwards comes from the change made here.
        Character pilot = game.Galaxy.allActors.First(
            actor => actor.shipType == kind && !actor.isPlayer && actor.GetEnemy() is null);
        pilot.relations.SetRelationToVexil(game.Player, 50);

        // The change is the distance from 50 to the wanted value: -41 to end at 9.
        pilot.relations.ChangeRelation(game.Player, left - 50);

        Assert.Equal(isEnemy, pilot.GetEnemy() == game.Player);
    }

    /// <summary>Of a star that others have freed, not the player.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void No_planet_that_klings_held_from_the_start_holds_that_against_the_player_or_a_partner(bool isHiredBefore)
    {
        using var game = TestGame.Start();
        var (partner, stranger) = (game.Spawn(TShipType.Vexil), game.Spawn(TShipType.Vexil));
        var star = game.Galaxy.starList.First(star => star.status.owners == StarOwners.Klings
            && star.planetList.Exists(planet => planet.owner == OwnerType.Rurer));
        var planet = star.planetList.First(planet => planet.owner == OwnerType.Rurer);

        // The partner is hired once before and once after the capture, as the order must make no
        // difference.
        if (isHiredBefore)
            Hire();
        star.StarCaptured(StarOwners.Normals, visible: false);
        if (!isHiredBefore)
            Hire();

        Assert.True(planet.HasCouncil);
        Assert.False(game.Player.IsWantedAt(planet));
        Assert.True(planet.RelationToActorType(partner) > RelationType.Bad);
        // The stranger shows that the grudge is real: only the player and his partner are spared
        // it.
        Assert.Equal(RelationType.War, planet.RelationToActorType(stranger));

        void Hire() => ServiceLocator.Get<IGlobalBrainService>().SetPartner(game.Player, partner, 30);
    }

    /// <summary>
    /// In the first two rows the victims are of the planet's own side; in the third a planet of
    /// People does not mind the death of pirates.
    /// </summary>
    [Theory]
    [InlineData(OwnerType.PirateClan, OwnerType.People, StarOwners.Normals, true)]
    [InlineData(OwnerType.People, OwnerType.PirateClan, StarOwners.Pirates, true)]
    [InlineData(OwnerType.People, OwnerType.People, StarOwners.Pirates, false)]
    public void The_player_hears_from_afar_that_he_would_be_arrested_for_kills_there(
        OwnerType own, OwnerType theirs, StarOwners victims, bool isWanted)
    {
        using var game = TestGame.InSpace();
        var planet = game.Galaxy.starList.First(star => star != game.Player.CurrentStar
            && star.planetList.Exists(planet => planet.inNormalOwner)).planetList.First(planet => planet.inNormalOwner);
        (planet.owner, game.Player.owner) = (theirs, own);
        planet.star.status.owners = theirs == OwnerType.PirateClan ? StarOwners.Pirates : StarOwners.Normals;
        // Makes sure that the one kill added next is the cause of the arrest.
        Assert.False(game.Player.IsWantedAt(planet));

        game.Player.killInCurSystem[game.Galaxy.GetStarIndex(planet.star)][(int)victims]++;

        Assert.Equal(isWanted, game.Player.IsWantedAt(planet));
        // On the spot the relation is worked out anew, and the answer has to match the one given
        // from afar.
        game.Player.MoveToStar(planet.star);
        game.Player.CalcCredo();
        planet.RecalculateRelation(game.Player);
        Assert.Equal(isWanted, game.Player.IsWantedAt(planet));
    }

    [Fact]
    public void Grudges_survive_a_save()
    {
        using var game = TestGame.Start();
        game.Galaxy.planetList[3].SetRelationToVexil(game.Player, 13);
        game.Galaxy.allVexils.First(vexil => !vexil.isPlayer).relations.SetRelationToVexil(game.Player, 23);

        game.SaveAndLoad();

        // The objects are new after the load, so both are found again by their place in the lists,
        // which the save must preserve.
        Assert.Equal(13, (int)Relation.GetRelationToVexil(game.Galaxy.planetList[3], game.Player));
        Assert.Equal(23,
            (int)Relation.GetRelationToVexil(game.Galaxy.allVexils.First(vexil => !vexil.isPlayer), game.Player));
    }

    /// <summary>
    /// Pairs each actor and planet of the star with each actor in it, an actor with itself
    /// included. The query runs anew whenever it is enumerated, so it shows the star as it is at
    /// that moment.
    /// </summary>
    private static IEnumerable<(Relation From, Character To)> Pairs(Star star) =>
        from relation in star.allActorsList.Select(actor => actor.relations)
            .Concat(star.planetList.Select(planet => planet.relations))
        from other in star.allActorsList
        select (relation, other);

    private static void AssertCachesAreInStep(Star star)
    {
        // An actor's stored index must equal its place in the list, because the caches are read by
        // that index.
        Assert.Equal(Enumerable.Range(0, star.allActorsList.Count),
            star.allActorsList.Select(actor => actor.indexInStarList));
        Assert.All(star.allActorsList, actor => Assert.Same(star, actor.CurrentStar));
        Assert.All(star.allActorsList, actor => Assert.Equal(100, (int)actor.relations.ToActor(actor)));
        Assert.All(Pairs(star), pair => Assert.Equal(star.allActorsList.Count, pair.From.calculcatedRelation.Count));
    }

    /// <summary>
    /// Compares each cached relation with a fresh calculation; planets calculate theirs through
    /// their provider, actors through ToActorByActor.
    /// </summary>
    private static void AssertCachesAreTrue(Star star) => Assert.All(Pairs(star), pair => Assert.Equal(
        pair.From.isPlanetRelations ? pair.From.provider.RelationToActorInternal(pair.To)
            : pair.From.ToActorByActor(pair.To),
        pair.From.ToActor(pair.To)));
}
