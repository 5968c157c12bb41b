using Vexils.World.Tests.Characters;
using Vexils.World.Tests.Ships;

namespace Vexils.World.Tests.Items;

/// <summary>Shots, blasts and loot in the player's star, and what the film is told of them.</summary>
public sealed class WatchedFightTests : IDisposable
{
    private const int Step = 10;

    private readonly TestGame game = TestGame.InSpace();
    private readonly RecordedFilm film = new();
    private readonly Character shooter;
    private readonly Character target;
    private readonly Character bystander;

    public WatchedFightTests()
    {
        (shooter, target, bystander) = (ShipAt(-5), ShipAt(0), ShipAt(0.1f));
        Front.Movie = film;
    }

    private Star Here => game.Player.CurrentStar;

    private IEnumerable<ITargetObject> ShownDeaths => film.Events.OfType<DeathEvent>().Select(death => death.target);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_splash_is_shown_from_its_target_and_every_death_once()
    {
        target.ship.propHull.hitPoints = bystander.ship.propHull.hitPoints = 1;
        var weapon = Arm(Rig.WeaponThatShoots(ShotType.Splash));

        weapon.Shot(target, shooter, Step, true);

        Assert.Equal(
            [new(Step, shooter, target, weapon.type, true), new(Step, target, bystander, weapon.type, false)],
            film.Events.OfType<ShootEvent>());
        Assert.Equal([bystander], ShownDeaths);
    }

    [Fact]
    public void Whoever_dies_in_the_blast_of_a_wreck_is_seen_to_die()
    {
        target.ship.propHull.hitPoints = bystander.ship.propHull.hitPoints = 1;

        Assert.True(Arm(ItemType.Turbogravir).Shot(target, shooter, Step, true));

        Assert.False(bystander.isAlive);
        Assert.Equal([bystander], ShownDeaths);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_defence_artefact_throws_some_shots_back(bool fitted)
    {
        var weapon = Arm(Rig.WeaponThatShoots(ShotType.Normal));
        target.ship.Fit(ItemType.DefGenerator, level: 8);
        var artefact = target.ship.Fit(ItemType.ArtefactDef);
        target.ship.UnEquip(fitted ? null : artefact);
        shooter.ship.propHull.hitPoints = 1;
        FreeRandom.Seed(1);

        for (var shot = 0; shot < 50 && shooter.isAlive; shot++)
        {
            target.ship.GetEquipmentList().ForEach(item => item.RestoreDuration());
            weapon.Shot(target, shooter, Step, true);
        }

        Assert.Equal(fitted ? [shooter] : [], ShownDeaths);
    }

    [Fact]
    public void A_missile_is_shown_from_its_launch_to_its_kill_even_when_its_owner_has_died()
    {
        target.ship.propHull.hitPoints = 1;
        var missile = new Missile(0, Arm(ItemType.Torpedo), target, shooter, 0, true);
        bystander.Kill(shooter);

        for (var move = 0; missile.isAlive; move++)
            Here.MissilesTick(move % 50, 1, true);

        // Others in the star may have missiles under way as well.
        Assert.Single(ShownDeaths, dead => dead == target);
        Assert.Single(film.Events.OfType<MissileShotEvent>(), shot => shot.missile == missile);
        Assert.Single(film.Events.OfType<MissileDestroyEvent>(), end => end.missile == missile);
    }

    [Fact]
    public void A_bomb_sets_off_the_next_and_spares_what_is_out_of_reach()
    {
        var (first, second) = (DropBomb(target.Position), DropBomb(target.Position));
        var reach = ((ArtefactBomb)first.item!).Radius;
        shooter.ship.position = target.Position + new Vector2(reach + 0.01f, 0);
        target.ship.propHull.hitPoints = 1;

        Assert.True(Arm(Rig.WeaponThatShoots(ShotType.Normal)).Shot(first, shooter, Step, true));

        Assert.Single(ShownDeaths, dead => dead == target);
        Assert.Single(ShownDeaths, dead => dead == second);
        Assert.Equal((true, 0), (bystander.DamageTaken() > 0, shooter.DamageTaken()));
        Assert.All([first, second], bomb =>
            Assert.False(Here.itemsDrop.Contains(bomb) || Rig.Registry.ItemExists(bomb.item!)));
    }

    [Theory]
    [InlineData(10, typeof(RemoveSpaceContainerEvent))]
    [InlineData(2000, typeof(SpaceContainerResetViewEvent))]
    public void A_pull_is_shown_from_its_start_to_its_end(int units, Type ending)
    {
        var loot = Drop(Rig.Registry.CreateGoods(ItemType.Food, units), shooter.Position + Vector2.UnitY);

        loot.SetMoveTo(shooter, 0);
        for (var step = 0; step < 20; step++)
            loot.Step(step, true);

        Assert.IsType<SpaceContainerStartMovingEvent>(film.Events[0]);
        Assert.Single(film.Events, ending.IsInstanceOfType);
    }

    [Fact]
    public void An_item_that_a_story_leaves_in_space_lasts_as_long_as_other_loot()
    {
        var loot = Drop(Rig.Make(ItemType.Radar), Stage.OpenSpace);

        for (var day = 0; day < GameConst.Instance.spaceContainerDaysLive; day++)
        {
            Assert.True(loot.isAlive);
            loot.Turn(day);
        }

        Assert.Equal([loot], ShownDeaths);
    }

    private Character ShipAt(float offset)
    {
        var actor = game.Spawn(TShipType.Transport);
        Rig.BareShip(actor).SetPosition(new Vector2(100 + offset, 100), Ship.AngleOf(90));
        return actor;
    }

    private Weapon Arm(ItemType kind) => (Weapon)shooter.ship.Fit(kind, level: 8);

    private SpaceContainer DropBomb(Vector2 place)
    {
        var bomb = (ArtefactBomb)Rig.Make(ItemType.ArtefactBomb);
        bomb.actorOwner = shooter;
        return Drop(bomb, place);
    }

    private SpaceContainer Drop(Item item, Vector2 place)
    {
        item.pos = place;
        Here.AddDropItem(item, noTarget: false);
        return Here.itemsDrop[^1];
    }
}
