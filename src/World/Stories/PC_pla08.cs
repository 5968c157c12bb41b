/*
 * Runs an errand in which the player hires a set number of captains for a ruler within 90 days.
 * The constructor lays out the conversation as a table: a talk opens a numbered page, a page lists
 * numbered answers, and an answer ends the talk or leads to another page. Propose sets how many
 * captains are wanted, Speak offers the hiring talk and keeps the captain in quest_ship, and Hire
 * counts him in num_deals. NextDay compares that count with req_num and either calls the player
 * back or fails the errand. Reward pays once the player is with the ruler again.
 */
namespace Vexils.World.Stories;

/// <summary>
/// The ruler wants captains of his own. They join for a fifth of what they have, in money or in spare parts, and fly to
/// his planet.
/// </summary>
public sealed class PC_pla08 : Errand
{
    private const int MostDays = 90;
    private const int FewestFreeStars = 5;
    private const int PageSize = 5;

    private static readonly ItemType[] Wares =
    [
        ItemType.Engine, ItemType.FuelTank, ItemType.Radar, ItemType.Scaner, ItemType.RepairRobot, ItemType.CargoHook,
        ItemType.DefGenerator,
    ];

    private int GroupHired;
    /// <summary>
    /// Raised by Hire and lowered nowhere, so a captain who is lost after joining still counts.
    /// </summary>
    private int num_deals;
    /// <summary>
    /// Set by Reward so that Speak does not open the reward talk a second time.
    /// </summary>
    private int quest_complete;
    private int quest_failed;

    /// <summary>Whom the player would hire.</summary>
    private Character? quest_ship;

    /// <summary>1 once there are enough, and the ruler has called the player back.</summary>
    private int recall_message;
    private int req_num;
    private int reward_money;

    // Of the running talk.
    private int items_page;

    public PC_pla08()
        : base(nameof(PC_pla08))
    {
        State("StateNew");
        State("StateNone");
        // ChangeIf takes the place of a state in the order of these calls, counted from 0: 3 is
        // StateLand, and 1 in the next line is StateNone. A state put in between would shift both
        // numbers.
        State("StateJump", ActorState.JumpToStar, nameof(StarNew), "DialogMercOnTheWay", () => ChangeIf(endState, 3));
        State("StateLand", ActorState.Land, nameof(PlanetNew), "DialogMercOnTheWay", () => ChangeIf(endState, 1));
        Talk("DialogPlanet", () =>
        {
            // A pirate clan's ruler opens with page 18, an owner up to Vize with page 0. For other
            // owners no page is chosen here.
            if (PlanetNew!.owner is OwnerType.PirateClan or <= OwnerType.Vize)
                DChange(PlanetNew.owner == OwnerType.PirateClan ? 18 : 0);
        });
        Talk("DialogPlanetCancel", message: 1);
        Talk("DialogPlanetComplete", Reward);
        Talk("DialogMercOnTheWay", message: 3);
        // A captain at peace with the player goes to page 7 and names a price. An enemy who is
        // afraid goes to page 4 and can be had for nothing, and one who is not afraid ends at page
        // 5.
        Talk("DialogMerc", () => DChange(!IsEnemy(Player, quest_ship) ? 7 : ShipInFear(quest_ship!) ? 4 : 5));

        Says(0, () => Say(Proposal(151), 0, 2));
        Says(1, () => Say(Text(161, Player.Name), 1));
        Says(2, () => Say(Text(152, Player.Name, Player.Name, reward_money), 3));
        Says(3, text: 105, 4);
        Says(4, text: 107, 6);
        Says(5, text: 153, 5);
        // Showing this page is what hires the captain, so it must be reached once per deal and
        // only after Refusal has found nothing against it.
        Says(6, () =>
        {
            TruceBetweenShips(Player, quest_ship!);
            Hire();
            Say(109, 7);
        });
        Says(7, text: 110, 8);
        Says(8, text: 154, 9, 10, 11);
        // The answer that pays appears only if the player has the full price, which is why answer
        // 12 takes the money without checking again.
        Says(9, () => Say(Text(112, Price), ShipMoney(Player) >= Price ? [12, 11] : [11]));
        Says(10, text: 155, () =>
        {
            // With 12 spare parts and items_page 2, left is min(5, 12 - 10) = 2, so answers 14 and
            // 15 are shown, then 19 for the next page and 20 to leave. Answer 19 is left out when
            // everything fits on one page.
            int left = Math.Min(PageSize, Spares().Count - items_page * PageSize);
            return [.. Enumerable.Range(14, left), .. Spares().Count > PageSize ? [19] : Array.Empty<int>(), 20];
        });
        Says(11, text: 119, 13);
        Says(12, text: 120, 22, 23, 24);
        Says(13, text: 121, 22, 23, 24);
        Says(14, text: 122, 21);
        Says(15, text: 123, 25);
        Says(16, () => Say(Text(132, Name(ShipIsPartner(quest_ship))), 26));
        Says(17, text: 133, 26);
        Says(18, () => Say(Proposal(156), 0, 2));
        Says(19, text: 157, 27);

        TakeLeave(0, text: 93, () =>
        {
            // The 1 set here is taken back with 0 in Reward and in NextDay's failure, so any
            // further way of ending the errand needs that call too.
            NoComeRurerToStar(StarNew, 1);
            Accept(Text(PlanetNew!.owner == OwnerType.PirateClan ? 150 : 158, Name(PlanetNew), Name(StarNew), req_num,
                GameDateTxtByTurn(CurTurn() + MostDays)), PlanetNew, since: CurTurn());
        });
        TakeLeave(1, text: 162);
        TakeLeave(2, text: 136);
        TakeLeave(3, text: 137);
        Farewell(4, text: 106);
        Farewell(5, text: 159);
        // A null from Refusal means the captain has no objection, and the talk goes on to page 6,
        // where he joins without payment.
        Reply(6, text: 138, Invitation, () => DChange(Refusal() ?? 6));
        Farewell(7, text: 159);
        Reply(8, text: 138, Invitation, () => DChange(Refusal() ?? 8));
        Reply(9, text: 114, leadsTo: 9);
        Reply(10, text: 115, () =>
        {
            // Paging starts afresh for each request, because the spare parts may have changed
            // since the last talk.
            items_page = 0;
            DChange(Spares().Count > 0 ? 10 : 11);
        });
        Farewell(11, text: 116);
        Reply(12, text: 117, () =>
        {
            AddMoney(Player, -Price);
            Sound("Sound.Buy");
            Hire();
            DChange(15);
        });
        Farewell(13, text: 159);
        for (int place = 0; place < PageSize; place++)
            ReplyWithSpare(14 + place, place);
        Reply(19, text: 125, () =>
        {
            // Wraps round after the last page: with 12 parts the pages run 0, 1, 2 and then 0
            // again, since (2 + 1) * 5 is not below 12.
            items_page = (items_page + 1) * PageSize >= Spares().Count ? 0 : items_page + 1;
            DChange(10);
        });
        Farewell(20, text: 116);
        Farewell(21, text: 160);
        Reply(22, text: 127, leadsTo: 10);
        Farewell(23, text: 128);
        Reply(24, text: 129, leadsTo: 9);
        Farewell(25, text: 159);
        Farewell(26, text: 159);
        Farewell(27, text: 159);
    }

    /// <summary>
    /// Worked out anew at each use from the captain's present wealth. The division drops the
    /// remainder, so a wealth of 4999 gives 999.
    /// </summary>
    private int Price => ShipWealth(quest_ship) / 5;

    /// <summary>
    /// items_page is not kept, as answer 10 sets it to 0 before the list of parts is shown.
    /// </summary>
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Unused("chosen_num", "counter");
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogMerc", "DialogMercOnTheWay", "DialogPlanet", "DialogPlanetCancel", "DialogPlanetComplete",
            "dtype", "EndState");
        archive.Value(ref GroupHired);
        archive.Value(ref GroupNew);
        archive.Unused("item_is_eq", "items_page", "max_duration");
        archive.Value(ref num_deals);
        archive.Unused("num_items", "num_ship");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref PlanetNew);
        archive.Value(ref quest_complete);
        archive.Value(ref quest_failed);
        archive.Unused("quest_planet");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref quest_ship);
        archive.Value(ref quest_started);
        archive.Value(ref recall_message);
        archive.Unused("req_money");
        archive.Value(ref req_num);
        archive.Value(ref reward_money);
        archive.Value(ref script_num);
        archive.Ref(ref StarNew);
        archive.Unused("talk_ship");
        archive.UnusedRefs("temp_item");
        archive.UnusedArrays("item_index_list", "item_list", "item_names_list");
        archive.UnusedTexts("temp_str");
    }

    protected override string Propose()
    {
        // Harder games ask for more captains: a level of 49 gives 1, 50 gives 2 and 120 gives 3.
        req_num = GalaxyDiffLevels() / 50 + 1;
        return ControlledSystems(StarOwners.Normals) < FewestFreeStars ? "DialogPlanetCancel" : "DialogPlanet";
    }

    protected override void Speak()
    {
        if (IsAtRuler && quest_complete == 0 && num_deals >= req_num)
            TakeWord("DialogPlanetComplete");
        if (GetTalkShip() is not { } ship || quest_failed != 0 || recall_message != 0)
            return;

        // The pages, Price and Refusal all read quest_ship, so it has to be set before the talk is
        // offered.
        quest_ship = ship;
        // The captain must be a pirate or Vexil outside any script and not already the player's
        // partner. A ruler up to Vize takes any such captain, a pirate clan's ruler only those of
        // the clan.
        if (!ShipInScript(ship) && ship.shipType is TShipType.Pirate or TShipType.Vexil && ShipIsPartner(ship) != Player
            && (PlanetNew!.owner <= OwnerType.Vize
                || (PlanetNew.owner == OwnerType.PirateClan && ship.owner == OwnerType.PirateClan)))
        {
            Offer("DialogMerc", text: 142);
        }
    }

    protected override void NextDay()
    {
        // Once the player has been called back the deadline no longer counts, so he may return as
        // late as he likes.
        if (recall_message != 0)
            return;

        // Tested before the deadline, so enough hires win even on a late day. An errand begun on
        // turn 100 fails on turn 191 at the earliest.
        if (num_deals >= req_num)
        {
            recall_message = 1;
            Ether(Text(141, Name(PlanetNew), Name(StarNew)), PlanetNew);
        }
        else if (CurTurn() > quest_started + MostDays)
        {
            quest_failed = 1;
            NoComeRurerToStar(StarNew, 0);
            Fail(Text(140, Name(PlanetNew)));
        }
    }

    private string Proposal(int text) =>
        Text(text, Player.Name, Player.Name, req_num, Player.Name, MostDays, req_num);

    private string Invitation() => Text(138, Name(PlanetNew));

    /// <summary>The page on which the captain says why not.</summary>
    private int? Refusal() => (int)PirateType(quest_ship!) > 0 ? 19
        : ShipIsPartner(quest_ship) is not null ? 16
        : ShipPartners(quest_ship!) > 0 ? 17 : null;

    /// <summary>
    /// Built from the hold at each call, so a place in the list is good only until the hold
    /// changes.
    /// </summary>
    private List<Equipment> Spares() => [.. Player.ship.GetEquipmentList()
        .Where(item => !ItemIsInUse(item) && !ItemInScript(item) && Wares.Contains(item.type))];

    /// <summary>
    /// Gives null for a place past the end, which the answers turn into an empty text and no deal.
    /// </summary>
    private Equipment? Spare(int place) => Spares().ElementAtOrDefault(items_page * PageSize + place);

    private void ReplyWithSpare(int answer, int place) => Reply(answer, text: 124,
        () => Text(124, Spare(place) is { } item
            ? $"{item.propName}, {"UI_Unit_Credits".Localize("<Money>", $"{ItemCost(item)}")}, "
                + "UI_Item_SizeOf".Localize("<Size>", $"{item.GetSize()}")
            : ""),
        () =>
        {
            if (Spare(place) is { } item)
                Pay(item);
        });

    /// <summary>A part has to be worth two thirds of the price.</summary>
    private void Pay(Equipment item)
    {
        // Compares without fractions: at a price of 900 a part worth 600 passes, as both sides are
        // 90000, and one worth 599 does not. The long factors keep large costs from overflowing.
        if (ItemCost(item) * 150L < Price * 100L)
        {
            DChange(12);
        }
        else if (ItemSize(item) > ShipFreeSpace(quest_ship!))
        {
            DChange(13);
        }
        else if (GetItemFromShip(Player, item) is { } given)
        {
            // The part changes hands only after both refusals are ruled out, so a rejected part
            // stays with the player.
            AddItemToShip(quest_ship!, given);
            Hire();
            DChange(14);
        }
    }

    private void Hire()
    {
        ShipJoin(GroupHired, quest_ship!);
        num_deals++;
    }

    private void Reward()
    {
        (quest_complete, reward_money) = (1, GalaxyMoney(4));
        AddMoney(Player, reward_money);
        NoComeRurerToStar(StarNew, 0);
        Succeed(Text(144, Name(PlanetNew)));
        // Page 2 prints reward_money, so the sum has to be set before the talk moves there.
        DChange(2);
    }
}
