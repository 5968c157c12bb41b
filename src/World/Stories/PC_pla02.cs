/*
 * Sends seven transports out and wants five of them talked, paid, protected or beaten into a deal
 * within 180 days. SendOut fills the arrays kept per transport, and the same index then stands for
 * one ship in all four. Speak finds the index of the ship being talked to and keeps it in
 * num_ship, which the answers of that talk rely on. Agree counts a deal at once, while a hired
 * pirate leads to one only later, when CountRidPirates finds it gone. NextDay counts those first
 * and then decides on success or failure.
 */
namespace Vexils.World.Stories;

/// <summary>
/// The traders around shall pay for protection. Each of seven gives in to one thing only: a threat, money, the promise
/// to be rid of a pirate, or a beating.
/// </summary>
public sealed class PC_pla02 : Errand
{
    private const int TransportsOut = 7;
    private const int DealsNeeded = 5;
    private const int MostDays = 180;
    private const int Money = 20_000;
    private const int HalfBeaten = 49;

    /// <summary>
    /// What the last kind of transport gives in to. Those before it, from 0 on, want a threat, protection or money.
    /// </summary>
    private const int Force = 3;

    // How far a transport's talks have come.
    private const int Met = 1;
    private const int Finished = 2;

    private int GroupPirates;
    private int GroupTransports;
    private int num_deals;

    /// <summary>The planet at which the pirate of the day waits.</summary>
    private Planet? quest_planet;
    private Character? quest_ship;

    // For each transport.
    private ScriptArray DialogStates = newarray(TransportsOut);
    private ScriptArray DialogTypes = newarray(TransportsOut);
    private ScriptArray PirateIds = newarray(TransportsOut);
    private ScriptArray TransportIds = newarray(TransportsOut);

    // Of the running talk.
    private int num_ship;
    private bool offer_money, offer_protection, offer_threat;

    public PC_pla02()
        : base(nameof(PC_pla02))
    {
        State("StateNew");
        State("StateFree", ActorState.BrainFirst);
        Talk("DialogPlanet", message: 0);
        // At a first meeting the introduction comes first; a transport already met goes straight
        // on to the approaches or, if it gives in, to message 17.
        Talk("DialogTransport", () =>
        {
            if ((int)DialogStates[num_ship] == Met)
                TryForce();
            else
                DChange(1);
        });
        Talk("DialogPlanetCancel", message: 2);
        Talk("DialogTransportPanic", message: 17);

        Says(0, text: 111, 14, 16);
        Says(1, text: 57, 0);
        Says(2, () => Say(Text(114, Player.Name), 15));
        Says(3, text: 60, 1, 2);
        Says(4, text: 61, Approaches);
        Says(5, text: 62, 7);
        SaysNo(6, text: 63, () => offer_threat = false);
        SaysNo(7, text: 64, () => offer_threat = false);
        SaysNo(8, text: 65, () => offer_threat = false);
        SaysNo(9, text: 66, () => offer_money = false);
        SaysNo(10, text: 67, () => offer_money = false);
        Says(11, text: 68, () => ShipMoney(Player) >= Money ? [8, 9] : [9]);
        SaysNo(12, text: 69, () => offer_money = false);
        SaysNo(13, text: 80, () => offer_protection = false);
        Says(14, text: 81, 10, 11);
        SaysNo(15, text: 82, () => offer_protection = false);
        SaysNo(16, text: 83, () => offer_protection = false);
        Says(17, text: 84, 12);
        Says(18, () => Say(Text(105, Name(quest_ship), Name((object?)quest_planet ?? ShipStar(Player))), 13));
        Says(19, () => Say(Text(98, TransportNames()), 17));

        Reply(0, text: 70, () =>
        {
            DialogStates[num_ship] = new(Met);
            TryForce();
        });
        Reply(1, text: 71, leadsTo: 4);
        Farewell(2, text: 72);
        // Each approach owns four messages, one per weakness from 0 to 3. With weakness 2 a threat
        // leads to 5 + 2 = 7, a refusal, and money to 9 + 2 = 11, the one that takes it.
        // Protection works at 13 + 1 = 14. Weakness 3 ends in a refusal each time. Messages 5 to
        // 16 must keep this order.
        Reply(3, text: 73, () => DChange(5 + Weakness));
        Reply(4, text: 74, () => DChange(9 + Weakness));
        Reply(5, text: 75, () => DChange(13 + Weakness));
        Farewell(6, text: 76);
        Farewell(7, text: 77, Agree);
        Farewell(8, text: 78, () =>
        {
            AddMoney(Player, -Money);
            Agree();
        });
        Farewell(9, text: 79);
        Reply(10, text: 86, HirePirate);
        Farewell(11, text: 87);
        Farewell(12, text: 88, Agree);
        Farewell(13, text: 89, () =>
        {
            // No deal is counted here: the transport is only closed for more talks, and
            // CountRidPirates makes the deal once the pirate is gone.
            DialogStates[num_ship] = new(Finished);
            if (quest_ship is not null)
                OrderFollowShip(Player, quest_ship, default, false);
        });
        Reply(14, text: 99, SendOut);
        TakeLeave(15, text: 113);
        TakeLeave(16, text: 101);
        TakeLeave(17, text: 102);
    }

    private int Weakness => (int)DialogTypes[num_ship];

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Unused("counter", "counter2");
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogPlanet", "DialogPlanetCancel", "DialogTransport", "DialogTransportPanic", "dtype",
            "EndState");
        archive.Value(ref GroupNew);
        archive.Value(ref GroupPirates);
        archive.Value(ref GroupTransports);
        archive.Unused("max_duration", "money_required");
        archive.Value(ref num_deals);
        archive.Unused("num_pirates", "num_ship", "offer_money", "offer_protection", "offer_threat", "planet_owner");
        archive.Ref(ref PlanetNew);
        archive.Ref(ref quest_planet);
        archive.Ref(ref quest_ship);
        archive.UnusedRefs("quest_star");
        archive.Value(ref quest_started);
        archive.Value(ref script_num);
        archive.Ref(ref StarNew);
        archive.UnusedRefs("talk_ship");
        archive.Optional(ref DialogStates);
        archive.Optional(ref DialogTypes);
        archive.UnusedArrays("locations");
        archive.Optional(ref PirateIds);
        archive.Optional(ref TransportIds);
    }

    protected override string Propose() =>
        BuildListOfQuestPossibleLocations(newarray(0), ShipStar(Player), 1, 50) > TransportsOut
            ? "DialogPlanet" : "DialogPlanetCancel";

    protected override void Speak()
    {
        if (GetTalkShip() is not { } ship || ArrayFind(TransportIds, ship.id) is not (>= 0 and var number)
            || (int)DialogStates[number] == Finished)
        {
            return;
        }

        // Set before Offer and TakeWord, since the messages and answers look up weakness and state
        // through num_ship.
        num_ship = number;
        (offer_money, offer_protection, offer_threat) = (true, true, true);
        Offer("DialogTransport", text: 109);
        if ((int)DialogStates[number] == Met && GivesIn(ship))
            TakeWord("DialogTransportPanic");
    }

    protected override void NextDay()
    {
        // Comes first, so that a deal made by a lost pirate counts before the errand can fail
        // today.
        CountRidPirates();
        // Five deals win even after the last day. Otherwise the deals made plus the transports
        // left must still reach five: 2 deals and 2 transports give 4, which fails. Day 180 after
        // the start is still in time, day 181 is not.
        if (num_deals >= DealsNeeded)
            Succeed(Text(106, Name(PlanetNew)));
        else if (num_deals + GroupCount(GroupTransports) < DealsNeeded)
            Fail(Text(108, Name(PlanetNew)));
        else if (CurTurn() > quest_started + MostDays)
            Fail(Text(107, Name(PlanetNew)));
    }

    /// <summary>
    /// Crosses the refused approach out when the message is shown, then lists what remains, so the
    /// rule must run before Approaches.
    /// </summary>
    private void SaysNo(int number, int text, Action rule) => Says(number, text, () =>
    {
        rule();
        return Approaches();
    });

    /// <summary>
    /// Gives the answers for the approaches not yet refused in this talk: with the threat refused
    /// these are 4 and 5, with all three refused only the farewell 6.
    /// </summary>
    private int[] Approaches() =>
        [.. new[] { (offer_threat, 3), (offer_money, 4), (offer_protection, 5) }.Where(each => each.Item1)
            .Select(each => each.Item2).DefaultIfEmpty(6)];

    /// <summary>Some have to be beaten first.</summary>
    private bool GivesIn(Character ship) => Weakness == Force && HullDamage(ship) > HalfBeaten
        && IsEnemy(ship, Player);

    private void TryForce() => DChange(GetTalkShip() is { } ship && GivesIn(ship) ? 17 : 3);

    private void Agree()
    {
        if (GetTalkShip() is { } ship)
            Agree(ship, num_ship);
    }

    private void Agree(Character ship, int number)
    {
        DialogStates[number] = new(Finished);
        num_deals++;
        ShipOut(ship);
        TruceBetweenShips(Player, ship);
    }

    private void HirePirate()
    {
        var star = ShipStar(Player);
        var (owner, shipyard) = (Rnd(OwnerType.Dirud, OwnerType.Vize), FindPlanet(star, "NotNone"));
        quest_ship = shipyard is null ? null : BuyAs(shipyard, owner, shipyard.race, () => BuyPirate(shipyard));
        if (quest_ship is null)
        {
            // Without a shipyard or a ship the protection is turned down by message 13, which also
            // removes it from the approaches, and the transport stays open for the others.
            DChange(13);
            return;
        }

        quest_planet = FindPlanet(star, NotInhabited);
        TransferShip(quest_ship, quest_planet);
        ShipJoin(GroupPirates, quest_ship);
        // Each transport keeps the id of its own pirate, because quest_ship holds only the latest
        // one.
        PirateIds[num_ship] = new(quest_ship.id);
        DChange(18);
    }

    private void CountRidPirates()
    {
        for (int number = 0; number < TransportsOut; number++)
        {
            long pirate = (long)PirateIds[number];
            // 0 means that no pirate is being watched, and an id still found among the ships means
            // that it is not gone yet.
            if (pirate == 0 || ships.Exists(role => role.actor.id == pirate))
                continue;

            // Cleared before the transport is looked up, so one pirate brings one deal at most,
            // and none if its transport is gone as well.
            PirateIds[number] = new(0L);
            if (ships.Find(role => role.actor.id == (long)TransportIds[number])?.actor is { } transport)
            {
                Ether(Text(104, Name(transport)), transport);
                Agree(transport, number);
            }
        }
    }

    private void SendOut()
    {
        var planets = StarNew!.starDist.SelectMany(near => near.star.planetList)
            .Where(planet => planet.owner <= OwnerType.Vize && planet != PlanetNew).ToList();

        // Each round finds at least one.
        foreach (var planet in Enumerable.Repeat(planets, TransportsOut).SelectMany(round => round))
        {
            // The size of the group is also the next free index, so only a transport that was
            // bought and joined uses one up, and a failed purchase leaves no gap.
            int number = GroupCount(GroupTransports);
            if (number == TransportsOut)
                break;
            if (BuyTransport(planet, Rnd(HullType.Transport, HullType.Diplomat)) is not { } transport)
                continue;

            TransportIds[number] = new(transport.id);
            // Drawn once here and stored, so the weakness stays the same over later talks and
            // saves.
            DialogTypes[number] = new(Rnd(0, Force));
            DialogStates[number] = new(0);
            PirateIds[number] = new(0L);
            ShipJoin(GroupTransports, transport);
        }

        // The names come from the group by number, so this has to wait until the transports have
        // joined.
        Accept(Text(110, [Name(PlanetNew), Name(StarNew), .. TransportNames(),
            GameDateTxtByTurn(CurTurn() + MostDays)]),
            PlanetNew, since: CurTurn());
        DChange(19);
    }

    private object[] TransportNames() =>
        [.. Enumerable.Range(0, TransportsOut).Select(number => Name(GroupShip(GroupTransports, number)))];
}
