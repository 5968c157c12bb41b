/*
 * Plays out trades, fittings and repairs against a freshly started game and checks what they do to
 * the purse, the ship, the port and the star. Most tests ask Orders for a Deed, which carries its
 * action and its Price, and hand it to Pay, which carries it out and compares the balances.
 * Refusals are read from the result of Do, from WhyNot or from the toasts, as the class puts
 * itself in place as the game's INotices. ForSale and Spare supply the things to trade by moving
 * them from where they already are, so calling them changes the world too.
 */
using Vexils.World.Tests.Ships;

namespace Vexils.World.Tests.Orders;

public sealed class DeedTests : IDisposable, INotices
{
    private readonly TestGame game = TestGame.Start();
    private readonly List<string> toasts = [];
    /// <summary>
    /// Holds event types and not calls, since one event can be raised by several deeds of the same
    /// test.
    /// </summary>
    private readonly HashSet<Type> failed = [];

    /// <summary>
    /// xUnit makes a new instance for each test case, so the sums set here are where each case
    /// begins. The test of a deed that fails half way compares with exactly these two numbers.
    /// </summary>
    public DeedTests()
    {
        Front.Notices = this;
        (Player.propMoney, Player.propPlatinum) = (100_000, 100);
    }

    private Player Player => game.Player;

    private IPlayerControllerService Orders => game.Orders;

    /// <summary>
    /// Looked up anew at each use, so it follows the player from one landing to the next. It is of
    /// use only while the player is landed.
    /// </summary>
    private IHasSpaceport Port => Player.port!;

    private Planet EmptyPlanet => game.Galaxy.starList.SelectMany(star => star.planetList)
        .First(planet => planet.owner == OwnerType.None);

    /// <summary>
    /// The listeners are bound to this instance and would go on throwing in later tests if they
    /// stayed. They go first, so that ending the game cannot call them either.
    /// </summary>
    public void Dispose()
    {
        EventManager.RemoveListenersByTarget(this);
        game.Dispose();
    }

    void INotices.ShowPopupMessage(MessagePopup kind, string text, bool centered) => toasts.Add(text);

    /// <summary>
    /// Says yes before the call returns, so a test can check the outcome of an order that asks
    /// first on the very next line.
    /// </summary>
    void INotices.ShowYesNoWindow(
        string title, string text, Action<bool> answered, string? yes, string? no, int cubits) => answered(true);

    [Fact]
    public void Every_deed_costs_what_it_says_and_what_was_bought_can_be_sold()
    {
        // The goods with the largest stock are chosen, so that three of them are likely to be
        // there whatever the port was given.
        var goods = Enumerable.Range(0, TShopGoods.LineCount).Select(line => (ItemType)line)
            .MaxBy(type => Port.GetGoods(type).count);
        Pay(Orders.BuyingGoods(goods, 3));
        Assert.Equal(3, Player.ship.GetGoodsCount(goods));
        Pay(Orders.SellingGoods(goods, 3));
        Assert.Equal(0, Player.ship.GetGoodsCount(goods));

        var weapon = ForSale<Weapon>();
        Pay(Orders.Buying(weapon));
        Assert.DoesNotContain(weapon, Port.GetEquipmentList());
        Pay(Orders.Packing(weapon));
        Assert.True(weapon.packed);
        // The weapon is sold while packed, and the port must hold it unpacked afterwards.
        Pay(Orders.Selling(weapon));
        Assert.Contains(weapon, Port.GetEquipmentList());
        Assert.False(weapon.packed);
        Assert.Equal(-1, Player.ship.FindItemIndex(weapon));

        var engine = Player.ship.Engine!;
        engine.propDuration = 40;
        Pay(Orders.Repairing(engine));
        Assert.Equal(Equipment.FullDuration, engine.propDuration);
    }

    [Fact]
    public void A_new_hull_takes_the_old_one_in_payment_even_from_an_empty_purse()
    {
        var (old, hull) = (Player.ship.propHull!, ForSale<Hull>());
        // At a tenth of the old hull's cost, the new one should be covered by what the old one
        // brings, so that a purse with nothing in it is enough. Pay also checks that any surplus
        // reaches the purse.
        hull.cost = old.cost / 10;
        Player.propMoney = 0;

        Pay(Orders.BuyingHull(hull));

        Assert.Equal((hull, true), (Player.ship.propHull, hull.explotable));
        Assert.Contains(old, Port.GetEquipmentList());
        Assert.False(Player.ship.Contains(old));
    }

    [Theory]
    [InlineData(OldItem.GoesToHold)]
    [InlineData(OldItem.IsSold)]
    [InlineData(OldItem.IsPacked)]
    public void A_new_weapon_takes_the_place_of_an_old_one_for_a_single_price(OldItem fate)
    {
        var (weapon, old) = (ForSale<Weapon>(), Player.ship.GetEquipedWeapons()[^1]);
        // Place and worth are noted before the deed, because the old weapon loses its slot by it
        // and may change hands.
        int place = old.slotNum, price = Orders.BuyCost(weapon), worth = Orders.SellCost(old);
        var deed = Orders.BuyingAndFitting(weapon, old, place, fate);
        // Only a sold weapon lowers the price. With a price of 500 and a worth of 120 the deed
        // costs 380, while an old weapon that stays aboard, packed or not, leaves it at 500.
        Assert.Equal(fate == OldItem.IsSold ? price - worth : price, deed.Price.Credits);
        // The purse holds just the price, so a deed that asked for the full sum first and paid for
        // the old weapon later would be refused. The price falls below zero when the old weapon is
        // worth more than the new one, and then the purse starts empty and must grow.
        Player.propMoney = Math.Max(0, deed.Price.Credits);

        Pay(deed);

        Assert.Equal((true, place), (Player.ship.IsEquiped(weapon), weapon.slotNum));
        Assert.Equal((fate != OldItem.IsSold, fate == OldItem.IsPacked), (Player.ship.Contains(old), old.packed));
        Assert.Equal(fate == OldItem.IsSold, Port.GetEquipmentList().Contains(old));
        Assert.False(old.explotable);
        Assert.DoesNotContain(weapon, Port.GetEquipmentList());
    }

    [Fact]
    public void A_hull_for_the_hold_is_paid_in_full_and_takes_no_room()
    {
        var (own, hull) = (Player.ship.propHull, ForSale<Hull>());
        // One credit is missing. CanBuyHull still says yes, but the deed that keeps the own hull
        // fitted is refused, and a refused deed must not leave the hull packed.
        Player.propMoney = Orders.BuyCost(hull) - 1;
        Assert.True(Orders.CanBuyHull(hull));
        Assert.False(Orders.Do(Orders.BuyingAndPacking(hull)));
        Assert.False(hull.packed);

        Player.propMoney++;
        int room = Player.ship.FreeSpace();
        Pay(Orders.BuyingAndPacking(hull));
        // The free space is the same as before although a hull has come aboard: what is packed
        // takes no room.
        Assert.Equal((own, room, true), (Player.ship.propHull, Player.ship.FreeSpace(), hull.packed));

        var weapon = Player.ship.GetEquipedWeapons()[0];
        Pay(Orders.RemovingAndPacking(weapon));
        Assert.Equal((false, true), (Player.ship.IsEquiped(weapon), weapon.packed));
        // A fitted weapon does take room, so packing it gives back its size. With 50 free and a
        // weapon of size 12, there are 62 free afterwards.
        Assert.Equal(room + weapon.size, Player.ship.FreeSpace());
    }

    [Fact]
    public void Nobody_trades_with_convicts()
    {
        // Food is put aboard so that the sale below cannot be refused for want of goods. All four
        // deeds must name the conviction as the reason.
        Player.AddGoods(ItemType.Food, 5, 5);
        Player.SetConvicted(10);
        Assert.False(Orders.OnShowMarketClick(goods: true));
        Deed[] deeds = [Orders.Buying(ForSale<Weapon>()), Orders.BuyingHull(ForSale<Hull>()),
            Orders.BuyingGoods(ItemType.Food, 1), Orders.SellingGoods(ItemType.Food, 1)];
        Assert.All(deeds, deed => Assert.Equal("UI_Convicted_DenyTrade".Translate(), Orders.WhyNot(deed)));
    }

    [Fact]
    public void What_the_player_cannot_pay_or_fit_does_not_happen_and_is_explained()
    {
        var weapon = ForSale<Weapon>();
        Player.propMoney = Orders.BuyCost(weapon) - 1;
        Assert.False(Orders.BuyEquipment(weapon));
        // The text names what is missing and not the price, hence the 1 for a purse that is one
        // credit short.
        Assert.Equal("FormShop_NoMoney".Localize("<Money>", "1"), toasts[^1]);

        Player.propMoney = 100_000;
        // Fills the weapon slots to the last one. Each round takes a weapon from somebody else and
        // fits it, so the loop relies on EquipItem finding a place while there is one.
        while (Player.ship.GetEquipedWeapons().Count < Player.ship.SlotCount(SlotType.Weapon))
            Player.ship.EquipItem(Spare());
        var (rack, spare) = (Player.ship.GetEquipedWeapons().ToArray(), Spare());
        // No weapon is named to make way, so with all slots taken nothing may move. The call below
        // names one, and that one goes to the hold.
        Orders.EquipItem(spare);
        Assert.Equal("UI_Fitting_NoPlace".Translate(), toasts[^1]);
        Assert.Equal(rack, Player.ship.GetEquipedWeapons());

        Orders.EquipItem(spare, rack[0]);
        Assert.Contains(spare, Player.ship.GetEquipedWeapons());
        Assert.Contains(rack[0], Player.ship.GetInventoryList());
    }

    [Fact]
    public void One_price_mends_all_that_is_worn()
    {
        var (engine, tank) = (Player.ship.Engine!, Player.ship.FuelTank!);
        var artefact = (Equipment)ServiceLocator.Get<IItemService>().CreateItem(ItemType.ArtefactRadar, 8, 1, 0)!;
        Player.AddToStorage(artefact);
        Assert.True(Player.ship.EquipItem(artefact));
        (engine.propDuration, tank.propDuration, artefact.propDuration) = (40, 70, 10);

        Pay(Orders.RepairingAll());
        Assert.Equal((100, 100, 100), (engine.propDuration, tank.propDuration, artefact.propDuration));
        // With nothing left to mend, the deed has a reason against it instead of being done for
        // nothing.
        Assert.NotNull(Orders.WhyNot(Orders.RepairingAll()));
    }

    [Fact]
    public void A_thing_takes_the_place_of_another_which_is_sold_or_left_behind()
    {
        var old = Player.ship.GetEquipedWeapons()[0];
        var (place, better, best) = (old.slotNum, Spare(), Spare());
        // In port the old weapon is sold, and Pay checks that the deed's price accounts for it.
        // After the take-off below the same kind of deed leaves the old one among the things
        // drifting at the star.
        Pay(Orders.FittingForGood(better, old));
        Assert.Equal((place, false), (better.slotNum, Player.ship.Contains(old)));

        GameController.Instance.player!.CheatTakeOff();
        Pay(Orders.FittingForGood(best, better));
        Assert.Equal((place, false), (best.slotNum, Player.ship.Contains(better)));
        Assert.Contains(Player.CurrentStar.itemsDrop, drop => drop.item == better);
    }

    /// <summary>
    /// With 0 the giver of slots stays where it was fitted. With 3 it trades numbers with the third
    /// of the others, which goes to slot 0, so the giver no longer stands in the first slot when it
    /// is replaced.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void An_artefact_takes_the_place_of_one_that_gave_the_others_theirs(int place)
    {
        var ship = Rig.BareShip(Player);
        // The ship has one artefact slot of its own, and the other three can be fitted only
        // because the giver is fitted before them.
        ship.LimitSlots(SlotType.Artefact, 1);
        var giver = ship.Fit(ItemType.ArtArtefactor);
        Equipment[] others =
            [ship.Fit(ItemType.ArtefactHull), ship.Fit(ItemType.ArtefactSpeed), ship.Fit(ItemType.ArtefactPower)];

        // Another hull may have had more slots of its own.
        if (place > 0)
            (giver.slotNum, others[place - 1].slotNum) = (place, 0);
        var next = Rig.Make(ItemType.ArtefactRadar);
        ship.AddItem(next);

        Pay(Orders.Fitting(next, giver));

        // Once the giver is gone a single slot is left, and the newcomer must have it. The other
        // three go to the hold and are not lost.
        Assert.Same(next, Assert.Single(ship.GetEquipedArtefacts()));
        Assert.All(others, other => Assert.True(ship.Contains(other)));
        Assert.True(ship.storage.ValidateStorage());
    }

    [Fact]
    public void What_is_better_calls_from_the_hold_until_it_is_fitted()
    {
        var better = (Engine)ServiceLocator.Get<IItemService>().CreateItem(ItemType.Engine, 30, 5, OwnerType.People)!;
        Player.AddToStorage(better);
        // Adding a better engine to the hold raises a mark in fitTabUpdated, and fitting that
        // engine must clear it again.
        Assert.Contains(true, Player.fitTabUpdated);

        Pay(Orders.Fitting(better, Player.ship.Engine));
        Assert.DoesNotContain(true, Player.fitTabUpdated);
    }

    [Fact]
    public void A_weapon_whose_slot_goes_with_the_generator_no_longer_shoots()
    {
        // Kept before the take-off, because Port has nothing to give in space and the player has
        // to land here again later.
        var home = Port;
        Player.CheatTakeOff();
        var ship = Rig.BareShip(Player);
        ship.LimitSlots(SlotType.Weapon, 1);
        ship.Fit(ItemType.ArtDefToArms_1);
        var generator = Rig.Make(ItemType.DefGenerator);
        ship.AddItem(generator);

        // The generator must come before the weapons: the ship is limited to one weapon slot, and
        // the second weapon fits only while the generator is in place.
        Pay(Orders.Fitting(generator));
        Weapon[] weapons = [(Weapon)ship.Fit(ItemType.Lezka), (Weapon)ship.Fit(ItemType.Lezka)];
        var foe = game.BringKling();
        Assert.All(weapons, weapon => Player.SetWeaponTarget(foe, weapon));
        Pay(Orders.Removing(generator));

        // One weapon and one target are left, and they must belong together. A target kept for the
        // weapon that lost its slot would let it go on shooting from the hold.
        Assert.Same(Assert.Single(ship.GetEquipedWeapons()), Assert.Single(Player.GetAttackMarks()).weapon);

        Pay(Orders.Fitting(generator));
        Player.CheatLand(home);
        // The generator is sold straight from its slot, without being removed first, and the slot
        // it gave must go all the same.
        Pay(Orders.Selling(generator));
        Assert.Equal(1, ship.SlotCount(SlotType.Weapon));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_mended_artefact_takes_back_the_gun_mount_that_it_trades_for_speed(bool inSpace)
    {
        if (inSpace)
            Player.CheatTakeOff();
        var ship = Rig.BareShip(Player);
        ship.LimitSlots(SlotType.Weapon, 2);
        var artefact = ship.Fit(ItemType.ArtWeaponToSpeed);
        (artefact.propDuration, artefact.broken) = (0, true);
        // The artefact was put out of order by hand, so the slots have to be counted again before
        // both weapons find a place. Working, it would take one of the two.
        ship.storage.RefreshSlots();
        Weapon[] weapons = [(Weapon)ship.Fit(ItemType.Lezka), (Weapon)ship.Fit(ItemType.Lezka)];
        if (inSpace)
        {
            var foe = game.BringKling();
            Assert.All(weapons, weapon => Player.SetWeaponTarget(foe, weapon));
        }

        // In space the mending is done with a kit, in port by the deed that mends everything.
        // Either way the slot is taken back at once and one weapon moves to the hold.
        Pay(inSpace ? Orders.RepairingWithKit(artefact) : Orders.RepairingAll());

        var left = Assert.Single(ship.GetEquipedWeapons());
        Assert.Contains(weapons.Single(weapon => weapon != left), ship.GetInventoryList());
        // In port no target was set, and Assert.All is content with an empty list, so this line
        // matters for the case in space.
        Assert.All(Player.GetAttackMarks(), mark => Assert.Same(left, mark.weapon));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_fitted_in_port_leaves_it_full(bool isInhabited)
    {
        if (!isInhabited)
            Player.CheatLand(EmptyPlanet);
        var tank = (FuelTank)Rig.Make(ItemType.FuelTank, 40, 5);
        var launcher = (Weapon)Rig.Make(Rig.WeaponThatShoots(ShotType.Missile));
        (tank.fuel, launcher.ammunition) = (1, 0);
        Player.ship.AddItem(tank);
        Player.ship.AddItem(launcher);

        Pay(Orders.Fitting(tank));
        Pay(Orders.Fitting(launcher, Player.ship.GetEquipedWeapons()[0]));

        // An inhabited port fills both things as they are fitted. On an empty planet they keep the
        // fuel of 1 and the ammunition of 0 they were given above.
        Assert.Equal(isInhabited ? (Player.ship.FuelTankCapacity, launcher.maxAmmunition) : (1, 0),
            (tank.fuel, launcher.ammunition));
    }

    [Theory]
    [InlineData(OwnerType.PirateClan, true)]
    [InlineData(OwnerType.None, false)]
    public void Who_deals_in_hulls_takes_the_old_one_for_a_spare(OwnerType owner, bool isTaken)
    {
        Player.ship.homePlanet.owner = owner;
        Player.CheatLand(Player.ship.homePlanet);
        var (old, spare) = (Player.ship.propHull, (Hull)Rig.Make(ItemType.Hull, 500));
        Player.ship.AddItem(spare);

        Assert.Equal(isTaken, Orders.Do(Orders.ExchangingHull(spare, packsOld: false)));
        // Both halves follow the same flag: the spare is fitted and the old hull goes to the port,
        // or neither happens.
        Assert.Equal((isTaken, isTaken), (Player.ship.propHull == spare, Port.GetEquipmentList().Contains(old)));
    }

    [Fact]
    public void The_last_engine_stays_aboard_and_other_things_can_be_left_in_space()
    {
        GameController.Instance.player!.CheatTakeOff();
        var engine = Player.ship.Engine!;
        Orders.OnItemDrop(engine);
        Assert.Equal("FormShip_ThrowEngineError".Translate(), toasts[^1]);

        var spare = Spare();
        Orders.OnItemDrop(spare);
        Assert.Contains(Player.CurrentStar.itemsDrop, drop => drop.item == spare);
        Assert.Same(engine, Player.ship.Engine);

        // Nobody buys anything on an empty planet, so what is too much is left above it.
        Player.CheatLand(EmptyPlanet);
        var second = Spare();
        Orders.OnItemDrop(second);
        Assert.Contains(Player.CurrentStar.itemsDrop, drop => drop.item == second);
    }

    [Fact]
    public void A_packed_thing_is_unpacked_sold_or_fitted_once_the_player_has_said_yes()
    {
        var (kept, sold) = (Spare(), Spare());
        Assert.True(Orders.PackEquipment(kept) && Orders.PackEquipment(sold));
        Orders.Unpack(kept);
        Orders.Sell(sold);

        Assert.False(kept.packed);
        Assert.Contains(sold, Port.GetEquipmentList());
        Assert.True(Orders.PackEquipment(kept));
        // Frees a slot first, because the order below names no weapon to make way and would be
        // turned down if the slots were full.
        Player.ship.UnEquip(Player.ship.GetEquipedWeapons()[0]);
        Orders.EquipItem(kept);
        Assert.Contains(kept, Player.ship.GetEquipedWeapons());
    }

    [Fact]
    public void The_last_engine_is_sold_only_for_another_one()
    {
        var old = Player.ship.Engine!;
        var better = (Engine)ServiceLocator.Get<IItemService>().CreateItem(ItemType.Engine, 30, 2, OwnerType.People)!;
        Port.SellEquip(better);
        // Without a replacement the sale is refused. The deed below sells the same engine, since
        // it brings the new one aboard in the same step.
        Orders.Sell(old);
        Assert.Equal("FormShip_ThrowEngineError".Translate(), toasts[^1]);

        Pay(Orders.BuyingAndFitting(better, old, fate: OldItem.IsSold));
        Assert.Equal((better, false), (Player.ship.Engine, Player.ship.Contains(old)));
    }

    [Fact]
    public void A_parcel_is_not_sold_while_somebody_waits_for_it()
    {
        // The item carries the name of a letter quest and is marked as a quest item, though no
        // delivery was accepted in this test.
        var parcel = new UselessItem(QuestConfig.Instance.GetSendLetterQuest(0).SysName, isQuestItem: true);
        Player.AddToStorage(parcel);
        int money = Player.propMoney;

        Assert.False(Orders.Do(Orders.Selling(parcel)));
        // Compares the whole list, so the refusal has to be told once and nothing else may be
        // said.
        Assert.Equal(["This belongs to a quest. Someone is waiting for it."], toasts);
        Assert.Equal((true, money), (Player.ship.Contains(parcel), Player.propMoney));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_parcel_left_from_one_delivery_is_sold_unless_the_next_asks_for_it(bool isDone)
    {
        // The first delivery is always finished, the second only if isDone. A finished one must
        // not set the parcel free while another is still open.
        foreach (bool complete in (bool[])[true, isDone])
        {
            var letter = new QuestInfo { type = QuestType.SendLetter, planet = Player.CurrentStar.planetList[0] };
            ServiceLocator.Get<IQuestService>()
                .QuestAccept(Player, letter, QuestConfig.Instance.DefaultQuestDifficulty);
            letter.complete = complete;
        }

        var parcel = Player.ship.storage.FindInventory(Item.IsQuestItem)!;
        Assert.Equal(isDone, Orders.Do(Orders.Selling(parcel)));
    }

    [Fact]
    public void No_listener_that_fails_can_make_money_vanish()
    {
        // One listener for each of six events. The deeds below raise them all, and Pay still
        // demands exact balances although every listener throws.
        EventManager.AddListener<ChangeCurrencyBalanceEvent>(Fail);
        EventManager.AddListener<PlayerHoldChangedEvent>(Fail);
        EventManager.AddListener<PlayerBoughtItemEvent>(Fail);
        EventManager.AddListener<PlayerSoldItemEvent>(Fail);
        EventManager.AddListener<PlayerFitEvent>(Fail);
        EventManager.AddListener<UnlockMapSectorEvent>(Fail);

        var weapon = ForSale<Weapon>();
        Pay(Orders.Buying(weapon));
        Pay(Orders.Fitting(weapon, Player.ship.GetEquipedWeapons()[0]));
        Pay(Orders.Selling(weapon));
        var sector = game.Galaxy.constellationList.First(part => part.CanBePurchased());
        Assert.True(Orders.BuyMapSector(sector, GameCurrency.CREDITS));

        Assert.True(sector.FVisible);
        Assert.Contains(weapon, Port.GetEquipmentList());
        Assert.All(game.TakeErrors(), error => Assert.Contains("a panel has its day off", $"{error}"));
        // Shows that none of the six listeners was skipped, without which the test would prove
        // little. The number has to follow the list of listeners above.
        Assert.Equal(6, failed.Count);
    }

    [Fact]
    public void A_deed_that_fails_half_way_costs_nothing()
    {
        // The action throws, so Do returns false, both currencies stand as they were and a single
        // error is reported.
        Assert.False(Orders.Do(new Deed(() => throw new InvalidOperationException(), new Price(500, 3))));
        Assert.Equal((100_000, 100), (Player.propMoney, Player.propPlatinum));
        Assert.Single(game.TakeErrors());
    }

    /// <summary>
    /// The player has 10 in the hold and 30 on the account. A price of 12 from both takes all 10
    /// from the hold and 2 from the account, leaving 28. Prices of 11 from the hold alone and 41
    /// from both are too high, and then nothing is taken, not even a part.
    /// </summary>
    [Theory]
    [InlineData(LeavenSource.Hold, 8, 2, 30)]
    [InlineData(LeavenSource.Hold, 11, 10, 30)]
    [InlineData(LeavenSource.Account, 8, 10, 22)]
    [InlineData(LeavenSource.HoldThenAccount, 12, 0, 28)]
    [InlineData(LeavenSource.HoldThenAccount, 41, 10, 30)]
    public void Leaven_is_taken_where_the_house_takes_it(LeavenSource source, int price, int hold, int account)
    {
        Player.IncreaseProtoplasmItems(10);
        Player.propNodCur = 30;
        bool isDone = false;

        Orders.Do(new Deed(() => isDone = true, new Price(Nodes: price) { Source = source }));

        Assert.Equal((hold, account), (Player.ship.NodesInStorage(), Player.propNodCur));
        // A sum below 40 means that something was paid, so the action must have run in just those
        // cases.
        Assert.Equal(hold + account < 40, isDone);
    }

    private void Fail(IGameEvent e)
    {
        // Noted before the throw, as nothing after it would run.
        failed.Add(e.GetType());
        throw new InvalidOperationException("a panel has its day off");
    }

    /// <summary>
    /// Carries out a deed that has to succeed, and shows the last toast as the reason if it does
    /// not. The balances are read first and must change by exactly the deed's price, so a negative
    /// price has to raise them.
    /// </summary>
    private void Pay(Deed deed)
    {
        var (credits, cubits) = (Player.propMoney, Player.propPlatinum);
        Assert.True(Orders.Do(deed), toasts.LastOrDefault());
        Assert.Equal(
            (credits - deed.Price.Credits, cubits - deed.Price.Cubits), (Player.propMoney, Player.propPlatinum));
    }

    /// <summary>
    /// Takes the first such thing in the port's stock. If there is none, the first one on the
    /// player's ship is moved to the port, so the player may be without it afterwards. The player
    /// must be landed.
    /// </summary>
    private T ForSale<T>()
        where T : Equipment
    {
        if (Port.GetEquipmentList().OfType<T>().FirstOrDefault() is { } found)
            return found;

        var copy = Player.ship.GetEquipmentList().OfType<T>().First();
        Player.RemoveFromStorage(copy, false);
        Port.SellEquip(copy);
        return copy;
    }

    /// <summary>
    /// Takes a weapon from another ship and puts it in the player's hold. As it leaves its owner,
    /// the next call finds a different one. It throws once nobody else has a weapon.
    /// </summary>
    private Weapon Spare()
    {
        var weapon = game.Galaxy.allActors.First(actor => actor != Player && actor.ship.GetWeapons().Count > 0)
            .ship.GetWeapons()[0];
        var owner = game.Galaxy.allActors.First(actor => actor.ship.Contains(weapon));
        owner.RemoveFromStorage(weapon, false);
        Player.AddToStorage(weapon);
        return weapon;
    }
}
