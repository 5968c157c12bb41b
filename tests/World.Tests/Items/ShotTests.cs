using Vexils.World.Tests.Ships;

namespace Vexils.World.Tests.Items;

public sealed class ShotTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();
    private readonly Character shooter;
    private readonly Character target;
    private readonly Character bystander;

    public ShotTests()
    {
        var row = Rig.Row(game, 3);
        (shooter, target, bystander) = (row[0], row[1], row[2]);
        bystander.ship.position = target.Position + new Vector2(0.1f, 0);
        shooter.CurrentStar.missileList.Clear();
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(ShotType.Normal, false)]
    [InlineData(ShotType.Splash, true)]
    [InlineData(ShotType.AreaDamage, true)]
    public void Only_blasts_hurt_bystanders(ShotType shot, bool hurt)
    {
        var weapon = Arm(shot);

        Assert.False(weapon.Shot(target, shooter, 0, false));

        Assert.True(weapon.isShootToday && target.DamageTaken() > 0);
        Assert.Equal((hurt, 0), (bystander.DamageTaken() > 0, shooter.DamageTaken()));
    }

    [Fact]
    public void A_blast_that_kills_still_hits_those_around()
    {
        target.ship.propHull.hitPoints = 1;
        var weapon = Arm(ShotType.Splash);

        Assert.True(weapon.Shot(target, shooter, 0, false));

        Assert.True(!target.isAlive && bystander.DamageTaken() > 0);
        weapon.isShootToday = false;
        Assert.False(weapon.Shot(target, shooter, 1, false) || weapon.isShootToday);
    }

    [Fact]
    public void A_chain_jumps_to_enemies_and_ends_in_its_last_link()
    {
        var weapon = Arm(ShotType.Chain);
        var loss = 1f / (weapon.Info.ShotCount + 1);
        var links = new List<Weapon.SecondaryDamage>();

        shooter.SetEnemy(bystander);
        weapon.FindSecondaryTargets(target, shooter, links);
        Assert.Equal(new Weapon.SecondaryDamage(bystander, target, 1 - loss, false), links[0]);

        bystander.ship.position = new Vector2(500, 500);
        weapon.FindSecondaryTargets(target, shooter, links);
        Assert.Equal(new Weapon.SecondaryDamage(target, shooter, 1 - loss - loss, true), Assert.Single(links));
    }

    [Fact]
    public void A_salvo_leaves_by_the_bow_turns_round_and_hits()
    {
        var launcher = Arm(ShotType.Rocket);
        target.ship.position = shooter.Position + new Vector2(-3, 1);

        launcher.Shot(target, shooter, 0, false);
        var salvo = shooter.CurrentStar.missileList.ToList();
        Assert.Equal((launcher.GetShotCount(), launcher.maxAmmunition - 1), (salvo.Count, launcher.ammunition));
        FlyADay(salvo);
        Assert.All(salvo, missile => Assert.True(missile.position.X > shooter.Position.X + 1));
        for (var day = 0; day < WeaponConfig.Instance.missileLifeInDays; day++)
            FlyADay(salvo);

        Assert.True(target.DamageTaken() > 0);
        Assert.Empty(shooter.CurrentStar.missileList);
    }

    [Fact]
    public void A_missile_moves_once_a_step_and_burns_out_when_dismissed()
    {
        target.ship.position = new Vector2(0, 300);
        var missile = new Missile(0, Arm(ShotType.Torpedo), target, shooter, 0, false);

        missile.Step(0, 0.2f, false);
        var place = missile.position;
        missile.Step(0, 0.7f, false);
        Assert.Equal((place, 1), (missile.position, missile.life));

        missile.Dismiss();
        missile.Step(1, 0f, false);
        Assert.False(missile.isAlive);
    }

    /// <summary>Stars that nobody watches take their days in strides of five steps.</summary>
    [Fact]
    public void A_missile_flies_as_far_in_a_star_that_nobody_watches()
    {
        target.ship.position = new Vector2(0, 300);
        var launcher = Arm(ShotType.Torpedo);
        var places = ((int[])[1, 5]).Select(stride =>
        {
            var missile = new Missile(0, launcher, target, shooter, 0, false);
            for (int day = 0; day < 2; day++)
            {
                missile.Turn(day);
                for (int step = 0; step <= 45; step += stride)
                    missile.Step(step, 1, false);
            }

            return (missile.position, missile.life);
        });

        Assert.Single(places.Distinct());
    }

    [Theory]
    [InlineData(10, true)]
    [InlineData(2000, false)]
    public void Loot_is_pulled_in_when_there_is_room(int units, bool taken)
    {
        var loot = Drop(Rig.Registry.CreateGoods(ItemType.Food, units), 5);

        loot.SetMoveTo(shooter, 0);
        for (var step = 0; step <= 10; step++)
            loot.Step(step, false);

        Assert.Equal((taken, taken ? units : 0), (!loot.isAlive, shooter.ship.GetGoodsCount(ItemType.Food)));
        loot.SetMoveTo(shooter, 11);
        Assert.Equal(taken, loot.looter is not null);
    }

    [Fact]
    public void Loot_that_nobody_takes_leaves_the_registry()
    {
        var (item, kept) = (Rig.Make(ItemType.Radar), Drop(Rig.Make(ItemType.Radar), SpaceContainer.EndlessLife));
        var loot = Drop(item, 1);

        loot.Turn(0);
        kept.Turn(0);

        Assert.False(loot.isAlive || Rig.Registry.ItemExists(item) || shooter.CurrentStar.itemsDrop.Contains(loot));
        Assert.Equal(SpaceContainer.EndlessLife, kept.life);
    }

    private static void FlyADay(List<Missile> missiles)
    {
        missiles.ForEach(missile => missile.Turn(0));
        for (var step = 0; step < 50; step++)
            missiles.ForEach(missile => missile.Step(step, 1f, false));
    }

    private Weapon Arm(ShotType shot) => (Weapon)shooter.ship.Fit(Rig.WeaponThatShoots(shot), level: 8);

    private SpaceContainer Drop(Item item, int life)
    {
        var loot = new SpaceContainer(shooter.CurrentStar, item, life) { position = shooter.Position + Vector2.UnitY };
        shooter.CurrentStar.AddDropItem(loot);
        return loot;
    }
}
