/*
 * Tests what ships agree on when they talk: robbery, truce, release after a sentence and the
 * conditions for becoming a partner. The constructor gives each test a pirate and a trader with
 * known money and cargo. A robbery request is put to the victim, answered when HandleRequests
 * runs, and the answer is then read from the robber with GetResponse; other tests call Negotiation
 * directly and get the spoken reply through a ref argument. Cripple puts a ship in the state in
 * which it gives in.
 */
using Vexils.World.Tests.Scripts;

namespace Vexils.World.Tests.Characters;

public sealed class NegotiationTests : IDisposable
{
    private readonly TestGame game = TestGame.InSpace();
    private readonly Character pirate;
    private readonly Character trader;

    public NegotiationTests()
    {
        pirate = game.Spawn(TShipType.Pirate);
        trader = game.Spawn(TShipType.Transport);
        trader.propMoney = 3000;
        // Emptied first, so that the 20 units of food are an exact total to count against.
        trader.EmptyHold();
        trader.AddGoodsTostorage(ItemType.Food, 20, 0);
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true, 100)]
    [InlineData(false, 0)]
    public void Only_the_frightened_pay_and_only_once(bool isBeaten, int paid)
    {
        if (isBeaten)
            Cripple(trader);

        var purse = pirate.propMoney;
        trader.PutRequest(new MoneyRobberyRequest(pirate, 100));
        trader.HandleRequests();

        // A beaten trader ends with 2900 and the pirate with 100 more; an unhurt one keeps his
        // 3000 and no peace follows.
        Assert.Equal((3000 - paid, purse + paid), (trader.propMoney, pirate.propMoney));
        Assert.Equal(isBeaten, pirate.IsAlly(trader));
        Assert.Equal(isBeaten, pirate.GetResponse(0)!.answer);
    }

    [Fact]
    public void Nobody_pays_a_robber_who_is_a_week_of_flight_away()
    {
        // The trader is frightened enough to pay, so only the distance is left as a ground for
        // refusal.
        Cripple(trader);
        pirate.ship.UpdateSpeedPerStep();
        pirate.ship.position += new Vector2(7 * pirate.ship.Speed(), 0);
        var reply = "";

        Assert.False(Negotiation.TalkMoney(trader, pirate, ref reply, 100));

        Assert.Equal(Negotiation.TR("Talk_Money_PirateLongDistance", pirate.name), reply);
        // The comparison above would also hold if both sides were the bare text key, so this makes
        // sure that a translation was found.
        Assert.DoesNotContain("Talk_", reply);
    }

    [Fact]
    public void The_robber_is_told_of_exactly_the_goods_that_were_dropped()
    {
        Cripple(trader);

        trader.PutRequest(new GoodsRobberyRequest(pirate));
        trader.HandleRequests();

        var dropped = Assert.IsType<GoodsRobberyResponse>(pirate.GetResponse(0)).drop;
        Assert.NotEmpty(dropped);
        // Nothing may vanish or go unreported: if 12 units stay in the hold, the reported drops
        // must add up to 8.
        Assert.Equal(20, trader.ship.GetGoodsCount(ItemType.Food) + dropped.Sum(drop => drop.item!.GetSize()));
    }

    [Fact]
    public void Goods_that_the_player_was_promised_are_dropped()
    {
        Cripple(trader);
        game.Player.ship.position = trader.Position;

        StoryTalk.With(trader).Say("Talk_Goods_PlayerSend");

        Assert.True(trader.ship.GetGoodsCount(ItemType.Food) < 20);
    }

    [Fact]
    public void A_truce_takes_the_players_guns_off_the_other_ship()
    {
        var player = game.Player;
        // Auto attack and a hit start the quarrel from the player's side, so the truce has both an
        // order and an enmity to undo.
        player.SetAutoAttack(pirate);
        player.Hit(pirate, 5);
        var (purse, reply) = (player.propMoney, "");
        Cripple(pirate);

        Assert.True(Negotiation.TalkTruce(pirate, player, ref reply, 50));

        Assert.Equal(purse - 50, player.propMoney);
        Assert.False(player.IsAttacking());
        Assert.False(pirate.IsEnemy(player));
        // Catches both a placeholder left unfilled, such as one starting with "<N", and a text key
        // that was not translated.
        Assert.DoesNotMatch("<[A-Z]|Talk_", reply);
    }

    [Theory]
    [InlineData(OwnerType.PirateClan, false, true)]
    [InlineData(OwnerType.PirateClan, true, true)]
    [InlineData(OwnerType.People, false, false)]
    public void Peace_that_the_clan_was_paid_for_is_kept_by_all_of_it(OwnerType owner, bool isRobbery, bool isShared)
    {
        // Stands by as the player's enemy before the deal is struck, so that the peace has someone
        // else to reach.
        Character comrade = SpawnFighter(owner);
        pirate.SetOwner(owner);

        // Paying a robber and buying a truce are two ways to the same peace, and both must spread
        // through the clan.
        if (isRobbery)
            game.Player.GetMoneyRobberyResponse(true, pirate, 100);
        else
            Negotiation.TruceOk(pirate, game.Player, 100);

        Assert.True(pirate.IsAlly(game.Player));
        Assert.Equal(isShared, comrade.IsAlly(game.Player));
        if (!isShared)
            return;

        // These two turn hostile only after the payment, one in space and one landed at home, and
        // must still leave the player unharmed.
        SpawnFighter(owner);
        SpawnFighter(owner).Land(game.Home(), 0, visible: false);
        // Makes the player the only ship here that may be targeted, so an unchanged hull means
        // peace and not fighters busy elsewhere.
        foreach (var other in game.Player.CurrentStar.allActorsReadOnly)
            other.SetNoTarget(!other.isPlayer);
        float hull = game.Player.HitPoints();
        game.PlayDays(9);
        Assert.Equal(hull, game.Player.HitPoints());
    }

    [Theory]
    [InlineData(OwnerType.People)]
    [InlineData(OwnerType.PirateClan)]
    public void Warriors_let_go_of_whoever_serves_his_sentence(OwnerType side)
    {
        Player player = game.Player;
        player.SetOwner(side);
        player.KillsHere[(int)StarOwners.Normals] = 1;
        for (int i = 0; i < 3; i++)
        {
            var warrior = game.Spawn(TShipType.Warrior);
            // The lowest liking and a set enemy give each warrior every ground to attack before
            // the sentence is served.
            warrior.relations.SetRelationToVexil(player, 0);
            warrior.SetEnemy(player);
        }

        player.PrisonSetNormalRelations(game.Home());
        // Checked after each single day, so that a warrior who takes up the chase and drops it
        // again is noticed too.
        for (int day = 0; day < 9; day++)
        {
            game.PlayDays(1);
            Assert.DoesNotContain(player.CurrentStar.allActorsReadOnly,
                other => other.shipType == TShipType.Warrior && other.GetOrderObject() == player);
        }
    }

    [Fact]
    public void A_frightened_robber_who_wants_nothing_makes_peace_for_himself_alone()
    {
        pirate.SetOwner(OwnerType.PirateClan);
        pirate.SetRobberyTask(game.Player);

        // With a payment of 0 the truce binds this pirate alone, unlike the 100 paid in the clan
        // test above.
        Negotiation.TruceOk(pirate, game.Player, 0);
        Character comrade = SpawnFighter(OwnerType.PirateClan);
        game.PlayDays(1);

        Assert.True(pirate.IsAlly(game.Player));
        Assert.False(comrade.IsAlly(game.Player));
    }

    /// <summary>
    /// One rank above the player is allowed and two are not; a liking of 30 falls short of the 40
    /// that is asked for.
    /// </summary>
    [Theory]
    [InlineData(1, Relation.AverageGood, CheckPartnerConditionsResult.Ok, null)]
    [InlineData(2, Relation.AverageGood, CheckPartnerConditionsResult.LowRank, "needs: rank Cadet")]
    [InlineData(1, 30, CheckPartnerConditionsResult.Relation, "needs: trust 40, now 30")]
    public void A_captain_of_the_next_rank_still_follows_whoever_is_trusted(
        int ranksAbove, int liking, CheckPartnerConditionsResult answer, string? missing)
    {
        Character captain = game.Spawn(TShipType.Vexil);
        captain.rank = game.Player.rank + ranksAbove;
        captain.relations.SetRelationToVexil(game.Player, liking);
        captain.relations.CalculateToActor(game.Player);
        // Leadership 1 is enough for a first partner, so a refusal must come from rank or trust.
        game.Player.SetSkillValue(SkillType.Leadership, 1);

        Assert.Equal(answer, Negotiation.CheckPartnerConditions(game.Player, captain));
        Assert.Equal(missing, Negotiation.MissingForPartner(game.Player, captain));
    }

    /// <summary>
    /// The player's rank is Rookie in both rows and only the share changes, so it is the share that
    /// makes a Pilot willing.
    /// </summary>
    [Theory]
    [InlineData(PirateRankType.Noobie, CheckPartnerConditionsResult.LowRank, "needs: rank Eighth Share")]
    [InlineData(PirateRankType.Kid, CheckPartnerConditionsResult.Ok, null)]
    public void In_the_clan_a_share_counts_as_much_as_a_rank(
        PirateRankType share, CheckPartnerConditionsResult answer, string? missing)
    {
        Character captain = game.Spawn(TShipType.Vexil);
        captain.rank = RankType.Pilot;
        captain.relations.SetRelationToVexil(game.Player, Relation.AverageGood);
        captain.relations.CalculateToActor(game.Player);
        game.Player.SetSkillValue(SkillType.Leadership, 1);
        (game.Player.owner, game.Player.rank, game.Player.pirateRank) =
            (OwnerType.PirateClan, RankType.Rookie, share);

        Assert.Equal(answer, Negotiation.CheckPartnerConditions(game.Player, captain));
        Assert.Equal(missing, Negotiation.MissingForPartner(game.Player, captain));
    }

    /// <summary>
    /// Leadership is 0 in both rows, so the first one shows that fame is judged before skill. A
    /// lack of fame also yields no hint about what is missing.
    /// </summary>
    [Theory]
    [InlineData(0, CheckPartnerConditionsResult.TooHonest, null)]
    [InlineData(70, CheckPartnerConditionsResult.LowSkill, "needs: leadership 1")]
    public void Pirates_want_a_name_among_them_before_leadership(
        int fame, CheckPartnerConditionsResult answer, string? missing)
    {
        pirate.relations.SetRelationToVexil(game.Player, Relation.AverageGood);
        game.Player.SetSkillValue(SkillType.Leadership, 0);
        game.Player.SetStatus(StatusType.Pirate, fame);

        Assert.Equal(answer, Negotiation.CheckPartnerConditions(game.Player, pirate));
        Assert.Equal(missing, Negotiation.MissingForPartner(game.Player, pirate));
    }

    /// <summary>
    /// Returns a pirate of the given side who already has the player as an enemy.
    /// </summary>
    private Character SpawnFighter(OwnerType side)
    {
        var fighter = game.Spawn(TShipType.Pirate, PirateType.Supporter);
        fighter.SetOwner(side);
        fighter.SetEnemy(game.Player);
        return fighter;
    }

    /// <summary>
    /// Breaks the fitted weapons and then deals all but ten points of the hull: a ship with 400
    /// takes 390.
    /// </summary>
    private static void Cripple(Character actor)
    {
        actor.ship.GetEquipedWeapons().ForEach(weapon => weapon.broken = true);
        actor.HandleDamage(0, actor.HullHitPoints() - 10, actor.CurrentStar);
    }
}
