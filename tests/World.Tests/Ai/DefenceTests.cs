/*
 * Checks who shoots at whom, and whether a given weapon fires at all. Tests of whole ships set
 * arms, relations or a battle, let the ships decide one after the other, and read IsAttacking.
 * Tests of a single weapon build an AttackAction, bind it to the shooter with Setup, run step 0
 * and read isShootToday. Setup has to come before Step, since it tells the action who is firing.
 */
namespace Vexils.World.Tests.Ai;

public sealed class DefenceTests : IDisposable
{
    private static readonly Vector2 Spot = new(15, 5);

    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(TShipType.Vexil)]
    [InlineData(TShipType.Transport)]
    [InlineData(TShipType.Pirate)]
    [InlineData(TShipType.Warrior)]
    public void Whoever_is_shot_at_shoots_back_even_at_a_friend_of_its_planet(TShipType kind)
    {
        Character attacker = stage.Vexil(Spot + new Vector2(0.5f, 0));
        Character victim = kind switch
        {
            TShipType.Vexil => stage.Vexil(Spot),
            TShipType.Transport => stage.Transport(Spot),
            TShipType.Pirate => stage.Pirate(Spot),
            _ => stage.Warrior(Spot),
        };
        Stage.Arm(victim, true);
        Stage.Arm(attacker, false);
        victim.courageous = 100;
        // The planet likes the attacker well enough not to count it as hostile, so only the shot
        // itself can explain why the victim fires back.
        stage.Home.ChangeRelation(attacker, 100);
        Assert.True(stage.Home.RelationToActor(attacker) >= ShipAI.HostileBelow);

        stage.Decide(attacker);
        victim.TakeDamage(new ShotDamage(attacker, 5, DamageType.Energy, 0, ItemType.Lezka), false, out _);
        stage.Decide(victim);
        Assert.True(victim.IsAttacking(attacker));

        if (kind != TShipType.Warrior)
            return;

        // Only warriors are followed further: four days after the hit they have let the matter
        // drop.
        GameTimeController.Instance.AddDays(4);
        stage.Decide(victim);
        Assert.False(victim.IsAttacking(attacker));
    }

    [Theory]
    [InlineData(100, false)]
    [InlineData(-100, true)]
    public void In_a_battle_warriors_spare_whoever_of_the_clan_has_done_them_nothing(int liking, bool isShotAt)
    {
        Character warrior = stage.Warrior(Spot);
        Character member = stage.Vexil(Spot + new Vector2(0.5f, 0));
        member.SetOwner(OwnerType.PirateClan);
        // Both the planet's opinion and the warrior's own are set, so the two cannot pull in
        // different directions. At 100 the clan member is spared despite the battle; at -100 it is
        // shot at.
        stage.Home.ChangeRelation(member, liking);
        warrior.relations.ChangeRelationAndUpdateCache(member, liking);
        stage.Star.status.battle = true;

        stage.Decide(member);
        stage.Decide(warrior);

        Assert.Equal(isShotAt, warrior.IsAttacking(member));
    }

    [Theory]
    [InlineData(Relation.AverageNormal, false)]
    [InlineData(Relation.AverageWar, true)]
    public void No_warrior_fires_a_blast_that_reaches_a_player_at_his_side(int liking, bool fires)
    {
        Character warrior = stage.Warrior(Spot);
        Weapon gun = warrior.ship.AddWeapon(ItemType.IMHO9000, 66, 6, OwnerType.People);
        Character prey = stage.Pirate(Spot + new Vector2(1, 0));
        Player player = stage.Game.Player;
        player.CheatTakeOff();
        player.MoveToStar(stage.Star);
        // The player sits exactly on the prey, so no blast can reach one without the other. Only
        // the warrior's relation to the player differs between the cases.
        player.ship.SetPosition(prey.Position, 0);
        warrior.relations.SetRelationToVexil(player, liking);
        var shot = new AttackAction(prey, gun);
        shot.Setup(warrior, false);

        shot.Step(0, false);

        Assert.Equal(fires, gun.isShootToday);
    }

    [Fact]
    public void A_mark_for_range_reaches_as_far_as_the_circle_shows()
    {
        Character hunter = stage.Warrior(Spot);
        Weapon gun = hunter.ship.GetEquipedWeapons()[0];
        // The range has to be measured before the bonus is added. The prey is then placed 1.5
        // units beyond it, where only a range that includes the bonus can reach.
        float bare = hunter.ship.WeaponRangeScene(gun);
        hunter.ship.storage.specialBonuses = [new SpecialBonuses(BonusItem.WRadius, 250)];
        Character prey = stage.Transport(Spot + new Vector2(bare + 1.5f, 0));
        var shot = new AttackAction(prey, gun);
        shot.Setup(hunter, false);

        shot.Step(0, false);

        Assert.True(gun.isShootToday);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_broken_gun_is_silent(bool isBroken)
    {
        Character hunter = stage.Warrior(Spot);
        Weapon gun = hunter.ship.GetEquipedWeapons()[0];
        // The two cases differ in this flag alone; the target is one unit away in both.
        gun.broken = isBroken;
        var shot = new AttackAction(stage.Transport(Spot + new Vector2(1, 0)), gun);
        shot.Setup(hunter, false);

        shot.Step(0, false);

        Assert.Equal(!isBroken, gun.isShootToday);
    }
}
