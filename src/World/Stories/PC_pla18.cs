/*
 * Runs a trip through a black hole opened for the errand, and back to the ruler with the news.
 * Propose picks two stars, and OpenHole joins them and remembers the mouth's place. NextDay moves
 * hole_traveled from 0 to Ready when the player heads for the hole, filling the far side just
 * then, and to Through when he is in the far star. Pirates posted there lie in wait by LieInWait
 * and, once he is out in normal space, turn to Pursue. Speak offers the reward only after Through.
 */
namespace Vexils.World.Stories;

/// <summary>
/// The ruler throws old furniture into a black hole and wants to know where it goes. Behind it wait three pirates, and
/// all that fell in.
/// </summary>
public sealed class PC_pla18 : Errand
{
    /// <summary>
    /// The place of StateAttack among the State calls in the constructor, counted from 0. A state
    /// put in before it would shift this number.
    /// </summary>
    private const int Attacking = 1;
    /// <summary>
    /// Radius in map units of the circle around the mouth in which Drop scatters things.
    /// </summary>
    private const int Scattered = 200;

    // The values of hole_traveled, from 0 on.
    private const int Ready = 1;
    private const int Through = 2;

    private int GroupAttackers;

    /// <summary>1 once a pirate has hailed the player.</summary>
    private int attackers_greeting;
    /// <summary>
    /// Together with hole_id this tells the errand's own hole from others.
    /// </summary>
    private int hole_create_turn;
    private long hole_id;

    /// <summary>1 once the other side is ready for the player, 2 once the player has been there.</summary>
    private int hole_traveled;
    private int quest_complete;
    private Star? quest_star;

    /// <summary>Where the hole leads.</summary>
    private Star? quest_star2;
    private int reward_money;

    // The hole's mouth, in map units.
    private int temp_x;
    private int temp_y;

    public PC_pla18()
        : base(nameof(PC_pla18))
    {
        State("StateNew");
        State("StateAttack", talk: "DialogAttacker", turn: Pursue, attacks: [nameof(GroupNew)]);
        State("StateWait", turn: LieInWait);
        Talk("DialogPlanet", () =>
        {
            // Set when the talk opens, because message 0 already names the sum.
            reward_money = GalaxyMoney(4);
            DChange(0);
        });
        Talk("DialogPlanetCancel", message: 2);
        Talk("DialogGreeting", message: 3);
        Talk("DialogAttacker", message: 6);
        Talk("DialogPlanetComplete", () =>
        {
            quest_complete = 1;
            AddMoney(Player, reward_money);
            Succeed(Text(100, Name(PlanetNew)));
            DChange(1);
        });

        Says(0, () => Say(Text(96, Name(quest_star), reward_money), 0, 1));
        Says(1, () => Say(Text(101, Player.Name), 2));
        Says(2, () => Say(Text(104, Player.Name), 3));
        Says(3, text: 81, 4, 5);
        Says(4, text: 82, 8);
        Says(5, text: 83, 7);
        Says(6, text: 84, 6);

        TakeLeave(0, text: 73, OpenHole);
        TakeLeave(1, text: 85);
        TakeLeave(2, text: 97);
        TakeLeave(3, text: 105);
        Reply(4, text: 86, leadsTo: 4);
        Reply(5, text: 87, leadsTo: 5);
        Farewell(6, text: 103);
        Farewell(7, text: 94);
        Farewell(8, text: 95);
    }

    /// <summary>
    /// Both number and turn must match, so a hole with the same number from another turn isn't
    /// taken for this one. Find gives null once the hole is gone.
    /// </summary>
    private BlackHole? Hole => Galaxy.blackHoleList.Find(hole => hole.id == hole_id
        && HoleTurnCreate(hole) == hole_create_turn);

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref attackers_greeting);
        archive.Unused("counter");
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogAttacker", "DialogGreeting", "DialogPlanet", "DialogPlanetCancel", "DialogPlanetComplete",
            "EndState");
        archive.Value(ref GroupAttackers);
        archive.Value(ref GroupNew);
        // The hole is saved by its turn and number, not by reference, and Hole looks it up again
        // in the galaxy after loading.
        archive.Value(ref hole_create_turn);
        archive.Dropped<int>(lastVersion: 2);
        archive.Value(ref hole_id);
        archive.Value(ref hole_traveled);
        archive.Unused("planet_owner");
        archive.Ref(ref PlanetNew);
        archive.Value(ref quest_complete);
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("quest_hole", "quest_item", "quest_planet", "quest_ship");
        archive.Ref(ref quest_star);
        archive.Ref(ref quest_star2);
        archive.Value(ref quest_started);
        archive.Value(ref reward_money);
        archive.Unused("rnd_x", "rnd_y");
        archive.Value(ref script_num);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref StarNew);
        archive.Value(ref temp_x);
        archive.Value(ref temp_y);
        archive.UnusedArrays("locations");
    }

    protected override string Propose()
    {
        var places = newarray(0);
        BuildListOfQuestPossibleLocations(places, ShipStar(Player), 1, 50);
        // From here the list holds planets instead of stars, hence the cast to Planet below.
        StarListToTransitPlanetList(places, StarNew!, StarNew!, tolerance: 1000);
        List<Star> stars = [.. places.Select(place => ((Planet)place!).star)];
        // The near end is the first star without a hole, the far end the last star that differs
        // from it. With stars having 1, 0 and 0 holes, the second and third are taken. A single
        // star leaves no far end, and the errand is refused.
        quest_star = stars.Find(star => StarHolesCount(star) == 0);
        quest_star2 = stars.FindLast(star => star != quest_star);
        return quest_star is null || quest_star2 is null ? "DialogPlanetCancel" : "DialogPlanet";
    }

    protected override void Speak()
    {
        if (IsAtRuler && hole_traveled == Through && quest_complete == 0)
            TakeWord("DialogPlanetComplete");
    }

    protected override void NextDay()
    {
        switch (hole_traveled)
        {
            // This case has to stand before the next: with the hole gone Hole is null, and a
            // player without an order object would otherwise seem to be heading for it. Once
            // hole_traveled is Ready, the loss of the hole no longer fails the errand.
            case 0 when Hole is null:
                Fail(Text(99, Name(PlanetNew)));
                break;
            // The far side is filled while the player is still on the way in, so that pirates and
            // goods are there before him.
            case 0 when ShipOrderObj(Player) == Hole:
                FurnishOtherSide();
                break;
            // Only his presence in the far star counts, not the way he came.
            case Ready when ShipInStar(Player, quest_star2):
                hole_traveled = Through;
                Ether(Text(98, Name(PlanetNew), Name(StarNew)), PlanetNew);
                break;
        }
    }

    /// <summary>It leads to the same place in the other star.</summary>
    private void OpenHole()
    {
        var hole = HoleCreate2(quest_star!, quest_star2!);
        (hole_id, hole_create_turn) = (hole.id, HoleTurnCreate(hole));
        (temp_x, temp_y) = (HoleX1(hole), HoleY1(hole));
        // The far mouth gets the near one's coordinates, so temp_x and temp_y serve in both stars:
        // PostPirate, Drop and LieInWait use them as the exit in quest_star2.
        HoleX2(hole, temp_x);
        HoleY2(hole, temp_y);
        Accept(Text(102, Name(PlanetNew), Name(StarNew), Name(quest_star)), quest_star, since: CurTurn());
    }

    private void FurnishOtherSide()
    {
        // Leaving 0 makes sure that this method runs only once.
        hole_traveled = Ready;
        // Without a shipyard no pirates come, but the goods are still scattered and the errand can
        // be completed.
        if (FindShipyard(80) is { } shipyard)
        {
            for (int time = 0; time < 3; time++)
                PostPirate(shipyard);
        }

        for (int time = 0; time < 10; time++)
        {
            if (CreateEquipment(Rnd(ItemType.FuelTank, ItemType.Treton), 30 + Rnd(0, 30), Rnd(1, 3),
                Rnd(OwnerType.Dirud, OwnerType.Vize)) is { } item)
            {
                Drop(item);
            }
        }

        for (int time = 0; time < 20; time++)
            Drop(CreateGoods(Rnd(ItemType.Food, ItemType.Narcotics), 1 + Rnd(0, 10)));
    }

    private void PostPirate(Planet shipyard)
    {
        // The race number is cast to an owner, so both enums must give a race the same value. If
        // nothing can be bought, one pirate fewer waits.
        if (BuyAs(shipyard, (OwnerType)shipyard.race, shipyard.race, () => BuyPirate(shipyard)) is not { } pirate)
            return;

        ShipImproveItems(pirate, 10);
        TransferShip(pirate, quest_star2!);
        // Follows the transfer because the coordinates are meant for the far star. The pirate
        // stands up to 100 units from the mouth on either axis.
        ShipSetCoords(pirate, temp_x + Rnd(-100, 100), temp_y + Rnd(-100, 100));
        ShipJoin(GroupAttackers, pirate);
    }

    private void Drop(Item item)
    {
        int x, y;
        // Draws from a square until the point lies in the circle, which spreads things evenly
        // without filling the corners. An offset of (150, 150) gives 45000, above 40000, and is
        // drawn again; (120, 160) gives exactly 40000 and stays.
        do
            (x, y) = (Rnd(-Scattered, Scattered), Rnd(-Scattered, Scattered));
        while (x * x + y * y > Scattered * Scattered);
        DropItemInSystem(quest_star2!, item, temp_x, temp_y, temp_x + x, temp_y + y);
    }

    private void LieInWait()
    {
        if (currentShip is not { } pirate || !ShipInStar(Player, ShipStar(pirate)))
            return;

        if (!ShipInNormalSpace(Player))
        {
            // Shifts the target by half of the 200-unit span from one day to the next, which keeps
            // the pirate moving near the mouth. At x 730 on turn 301, 30830 % 200 - 100 = -70, so
            // he heads for temp_x - 70; from the same x on turn 302 it would be temp_x + 30.
            int step = 100 * CurTurn();
            OrderMove(pirate, temp_x + (CoordX(pirate) + step) % 200 - 100,
                temp_y + (CoordY(pirate) + step) % 200 - 100, true);
            return;
        }

        if (attackers_greeting == 0)
        {
            // All pirates share this flag: the first to act hails the player, and the others
            // attack without a word.
            attackers_greeting = 1;
            // Dialog 2 is DialogGreeting, counting the Talk calls from 0, so their order matters.
            Dialog(dialog: 2, pirate);
        }

        ChangeState(Attacking);
    }

    private void Pursue()
    {
        if (currentShip is not { } pirate || !ShipInNormalSpace(pirate))
            return;

        // The chase isn't bound to the far star: a pirate left behind jumps after the player.
        if (ShipInStar(Player, ShipStar(pirate)))
            OrderFollowShip(pirate, Player, default, true);
        else
            OrderJump(pirate, ShipStar(Player), true);
        ShipSetBad(pirate, Player);
    }
}
