/*
 * Gives each ship its behaviour as a state with an order, a talk and code that may switch to
 * another state. Crew members wait until hired, jump to StarNew, land, and circle the ruler once
 * quest_state leaves 0. At the ceremony the Bambai group turns on the liner and then on the ruler,
 * who defends himself; his damage starts the Fight, and his victory sets Over, which sends
 * everybody to land. Most timing hangs on camera_start, set by NextDay.
 */
namespace Vexils.World.Stories;

// What each ship is up to. Their order is that of the numbers in saves.
public sealed partial class PC_pla15
{
    /// <summary>A knock that counts takes a fifth off the hull, in three days.</summary>
    private const int DaysToKnock = 3;

    private const int HurtRuler = 15;

    // Places in the list of states.
    private const int LinerMove = 8;
    private const int Landing = 13;
    private const int Removed = 14;
    private const int Jumping = 15;
    private const int Arriving = 16;
    private const int Working = 17;
    private const int Filming = 18;
    private const int KillingPirate = 19;
    private const int Killing = 20;
    private const int AttackingRuler = 21;
    private const int AttackingLiner = 22;
    private const int AttackingBambai = 23;
    private const int Panicking = 24;
    private const int Returning = 25;
    private const int Watching = 12;

    private void AddStates()
    {
        const int Free = ActorState.BrainFirst, Go = ActorState.GoToPlace, Follow = ActorState.FollowGroup;
        State("StateNew");
        State("StateFreeP", Free, "", "DialogDuvivu", () => ChangeIf(hired[Duvivu] != 0, Jumping));
        State("StateFreeG", Free, "", "DialogVize", () => ChangeIf(hired[Vize] != 0, Jumping));
        State("StateFreeF", Free, "", "DialogZur", () => ChangeIf(hired[Zur] != 0, Jumping));
        State("StateFreeM", Free, "", "DialogDirud", CountKnocks);
        State("StateFreeH", Free, "", "DialogPeople", () => ChangeIf(kill_pirate != 0, KillingPirate));
        State("StateFreeA", Free, "", "DialogAdvisor", KeepWithPlayer);
        State("StateRuler", Go, nameof(PlaceStart), "DialogRuler", () =>
        {
            // With camera_start at 100 the ruler strikes back from turn 103, a day after the
            // pirates have left their escort.
            if (quest_state == Ceremony && camera_start + 2 < CurTurn())
                ChangeState(AttackingBambai);
            else
                GreetAsRuler();
        });
        State("StateLinerMove", ActorState.Stay, "", "DialogLiner", LeaveAsLiner);
        // camera_start < CurTurn() - 1 first holds two days after the start: for 100, on turn 102.
        State("StateBambai", Follow, nameof(GroupRuler), "DialogBambai",
            () => ChangeIf(quest_state == Ceremony && camera_start < CurTurn() - 1, AttackingLiner));
        State("StateEvilPirate", Follow, nameof(GroupPeople), attacks: [nameof(GroupPeople), nameof(GroupNew)]);
        State("StateLinerStart", Follow, nameof(GroupRuler), "DialogLiner",
            () => ChangeIf(quest_state == Ceremony, LinerMove));
        State("StateWatch", Go, nameof(PlaceGroup), "DialogAdvisor2", CircleRuler);
        State("StateLand", ActorState.Land, nameof(PlanetNew), "DialogContinue", () =>
        {
            if (!endState)
                return;

            // By now quest_state is Over, so IsSomebodyLost no longer minds the groups that empty
            // here.
            ShipDestroy(currentShip);
            ChangeState(Removed);
        });
        State("StateRemove");
        State("StateJump", ActorState.JumpToStar, nameof(StarNew), "DialogOnAWay", () => ChangeIf(endState, Arriving));
        State("StateLand1", ActorState.Land, nameof(PlanetNew), "DialogOnAWay",
            () => ChangeIf(quest_state != 0, ShipOwner(currentShip) == OwnerType.Zur ? Filming : Working));
        State("StateWork", Go, nameof(PlaceGroup), "DialogBusy", CircleRuler);
        State("StateCamera", Go, nameof(PlaceCamera), "DialogBusy", CircleRuler);
        State("StateKillPirate", Follow, nameof(GroupPirate), "DialogPeopleAttack", () =>
        {
            if (!endState)
                return;

            // This captain is hired by the kill itself, not by a talk as the others are.
            Hire(People);
            ChangeState(Jumping);
        }, nameof(GroupPirate));
        State("StateKill", Follow, nameof(GroupRuler), "DialogBambaiKill", null,
            attacks: [nameof(GroupRuler), nameof(GroupNew)]);
        State("StateAttackRuler", Follow, nameof(GroupRuler), "DialogBambai",
            () => ChangeIf(quest_state == Fight, Killing), attacks: [nameof(GroupRuler)]);
        State("StateAttackLiner", Follow, nameof(GroupLiner), "DialogBambai",
            () => ChangeIf(camera_start + 3 + Id(currentShip) % 2 < CurTurn(), AttackingRuler),
            attacks: [nameof(GroupLiner)]);
        State("StateAttackBambai", Follow, nameof(GroupBambai), "DialogRuler", Defend, attacks: [nameof(GroupBambai)]);
        State("StatePanic", Follow, nameof(GroupBambai), "DialogRuler", Win, attacks: [nameof(GroupBambai)]);
        State("StateReturn", ActorState.JumpToStar, nameof(StarNew), "DialogAdvisor",
            () => ChangeIf(endState, Watching));
    }

    private void Hail(string talk)
    {
        if (IsPlayerThere)
            Dialog(DialogNames.ToList().IndexOf(talk), currentShip);
    }

    private void CountKnocks()
    {
        if (dirud_start_hp != 0 && currentShip is { } ship)
        {
            // Multiplied out to stay in whole numbers: from a start of 100, 400 >= 5 * hull holds
            // once the hull is at 80 or less.
            bool isEnough = 4 * dirud_start_hp >= 5 * (100 - HullDamage(ship));
            // A duel begun on turn 50 runs out on turn 54. If both hold at once, the knock counts
            // and the answer is yes.
            if (isEnough || dirud_test_date + DaysToKnock < CurTurn())
            {
                (dirud_start_hp, dirud_test_date) = (0, 0);
                TruceBetweenShips(ship, Player);
                if (ShipInStar(Player, ShipStar(ship)) && ShipInNormalSpace(Player))
                    Dialog(DialogNames.ToList().IndexOf(isEnough ? "DialogDirudYes" : "DialogDirudNo"), ship);
            }
        }

        ChangeIf(hired[Dirud] != 0, Jumping);
    }

    private void KeepWithPlayer()
    {
        if (currentShip is not { } adviser)
            return;

        // The order is renewed on each run, since the player may have landed, left or jumped
        // meanwhile.
        if (!ShipInNormalSpace(adviser))
            OrderTakeOff(adviser);
        else if (ShipInStar(adviser, ShipStar(Player)))
            OrderFollowShip(adviser, Player, default, false);
        else
            OrderJump(adviser, ShipStar(Player), false);
        ChangeIf(quest_state != 0, Returning);
    }

    private void GreetAsRuler()
    {
        // Hail does nothing when the player is away, so that is checked here first; otherwise the
        // only greeting would be used up unheard.
        if (ruler_greeting != 0 || !IsPlayerThere || !ShipInNormalSpace(currentShip!))
            return;

        ruler_greeting = 1;
        Hail("DialogRulerStart");
    }

    private void LeaveAsLiner()
    {
        if (currentShip is not { } liner)
            return;

        if (!ShipInNormalSpace(liner))
        {
            OrderTakeOff(liner);
        }
        else if (ShipInStar(liner, StarNew))
        {
            OrderJump(liner, StarNearbyStars(StarNew, 1)!, false);
        }
        else
        {
            // Set before the ship goes, so that the group never looks lost to IsSomebodyLost.
            linerOut = 1;
            ShipOut(liner);
        }
    }

    /// <summary>On the ruler's circle round the sun: Zur a little behind him, everybody else ahead.</summary>
    private void CircleRuler()
    {
        if (currentShip is not { } ship)
            return;

        if (!ShipInNormalSpace(ship))
        {
            OrderTakeOff(ship);
        }
        else if (quest_state == Over)
        {
            ChangeState(Landing);
        }
        else if (GroupToShip(GroupRuler) is { } ruler)
        {
            var (x, y) = (CoordX(ruler), CoordY(ruler));
            // Cosine and sine in hundredths, about 30 degrees within 1000 of the centre and 15
            // beyond, where the same angle would be a longer way. The squares are taken as long
            // because they could overflow an int.
            var (cos, sin) = (long)x * x + (long)y * y <= 1_000_000 ? (86, 50) : (96, 25);
            if (ship.owner == OwnerType.Zur)
                sin = -sin;
            // Turns the ruler's position round the centre. From (800, 0) the others go to (688,
            // -400), and Zur, with the sine negated, to (688, 400).
            OrderMove(ship, x * cos / 100 + y * sin / 100, y * cos / 100 - x * sin / 100, true);
        }
    }

    private void Defend()
    {
        if (currentShip is not { } ruler || HullDamage(ruler) <= HurtRuler)
        {
            GreetAsRuler();
            return;
        }

        Hail("DialogRulerHelp");
        Ether(Text(307, Name(GroupToShip(GroupBambai)), Name(ruler)), StarNew);
        // Lets the pirates go on to Killing, changes the ruler's talk, and stops IsSomebodyLost
        // from counting dead pirates as a failure.
        quest_state = Fight;
        ChangeState(Panicking);
    }

    private void Win()
    {
        if (!endState)
            return;

        // Over has to rank above Fight, or ships that land and vanish would be taken for losses.
        // It is also the sign for CircleRuler to send the others down.
        quest_state = Over;
        NoComeRurerToStar(StarNew, 0);
        Hail("DialogRulerWin");
        ChangeState(Landing);
        Succeed(Text(283, Name(PlanetNew)));
    }
}
