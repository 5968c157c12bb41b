/*
 * Collects seven kling parts of different kinds and pays for the full set. FillShops puts such
 * parts on sale, Offered lists the fitting ones aboard, the talk shows them in pages of five, and
 * Take books the chosen one in costs. A kind has the same index in Parts and costs, and 0 there
 * marks it as missing. Once no 0 is left, Take pays and ends the errand; NextDay fails it when the
 * time is over.
 */
namespace Vexils.World.Stories;

/// <summary>
/// A kling of one's own, from seven parts. While the klings hold no star, business centers sell such parts now and
/// then.
/// </summary>
public sealed class PC_pla06 : TimedErrand
{
    private const int MostDays = 360;
    private const int PageSize = 5;
    private const int FullShop = 20;
    private const int RestockDays = 31;
    private const int MixedSet = 3;

    /// <summary>The parts, in the order of their prices in the record.</summary>
    private static readonly ItemType[] Parts =
    [
        ItemType.DefGenerator, ItemType.RepairRobot, ItemType.Engine, ItemType.FuelTank, ItemType.CargoHook,
        ItemType.Radar, ItemType.Scaner,
    ];

    /// <summary>What the shops get, with the smallest size and how much more it may be.</summary>
    private static readonly (ItemType Type, int Size, int More)[] Stock =
    [
        (ItemType.Engine, 35, 35), (ItemType.FuelTank, 35, 35), (ItemType.Radar, 25, 25), (ItemType.Scaner, 25, 25),
        (ItemType.RepairRobot, 35, 35), (ItemType.CargoHook, 35, 29), (ItemType.DefGenerator, 35, 37),
    ];

    /// <summary>What each part was worth, and 0 for those still missing.</summary>
    private readonly int[] costs = new int[Parts.Length];

    /// <summary>The series of the set, until parts of another one come in.</summary>
    private int dom_series = (int)RurerSeries.Zodire;
    private int extra_money;
    private int last_check;
    private int items_page;

    public PC_pla06()
        : base(nameof(PC_pla06))
    {
        State("StateNew");
        Talk("DialogPlanet", () =>
        {
            (extra_money, quest_deadline) = (GalaxyMoney(4), CurTurn() + MostDays);
            DChange(0);
        });
        Talk("DialogPlanet2", () =>
        {
            // Each talk starts at the first page, because Offered shrinks as parts are handed in
            // and an old page could lie beyond its end.
            items_page = 0;
            DChange(Offered().Count == 0 ? 2 : 4);
        });

        Says(0, () => Say(Text(89, extra_money), 0, 2));
        Says(1, () => Say(Text(90, Player.Name, Player.Name), 1));
        Says(2, text: 78, 3);
        Says(3, text: 59, 11);
        Says(4, text: 79, () =>
        {
            // With 7 parts, page 0 lists five as answers 4 to 8, and page 1 has 7 - 5 = 2 left,
            // answers 4 and 5. Answer 9 turns the page and appears only from the sixth part on.
            int left = Math.Min(PageSize, Offered().Count - items_page * PageSize);
            return [.. Enumerable.Range(4, left), .. Offered().Count > PageSize ? [9] : Array.Empty<int>(), 10];
        });
        Says(5, text: 84, 12);

        TakeLeave(0, text: 85, () => Accept(Text(91, Name(PlanetNew), Name(StarNew), Deadline), PlanetNew));
        TakeLeave(1, text: 86);
        TakeLeave(2, text: 87);
        TakeLeave(3, text: 82);
        // Lambdas share a for variable, so place goes through a method call to give each answer
        // its own copy.
        for (int place = 0; place < PageSize; place++)
            ReplyWithPart(4 + place, place);
        Reply(9, text: 81, () =>
        {
            // Wraps to the first page without showing an empty one: with 10 parts, page 1 gives 2
            // * 5 >= 10 and leads back to 0.
            items_page = (items_page + 1) * PageSize >= Offered().Count ? 0 : items_page + 1;
            DChange(4);
        });
        Reply(10, text: 82, leadsTo: 3);
        TakeLeave(11, text: 87);
        TakeLeave(12, text: 82);
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Unused("chosen_num");
        // Saved by position, so a new order in Parts would give saved costs to other kinds.
        for (int part = 0; part < costs.Length; part++)
            archive.Value(ref costs[part]);
        archive.Unused("counter");
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogPlanet", "DialogPlanet2");
        archive.Value(ref dom_series);
        archive.Unused("EndState");
        archive.Value(ref extra_money);
        archive.Value(ref GroupNew);
        archive.Unused("items_page");
        archive.Value(ref last_check);
        archive.Unused("num_collected", "num_items");
        archive.Ref(ref PlanetNew);
        archive.Value(ref quest_complete);
        archive.Value(ref quest_deadline);
        archive.Value(ref quest_failed);
        archive.Value(ref quest_started);
        archive.Unused("reward", "roll");
        archive.UnusedRefs("ruins");
        archive.Value(ref script_num);
        archive.Ref(ref StarNew);
        archive.UnusedRefs("temp_item");
        archive.UnusedArrays("item_index_list", "item_list", "item_names_list", "items_in_storage", "series_names");
        archive.UnusedTexts("temp_str");
    }

    protected override void Speak()
    {
        if (IsAtRuler && quest_complete == 0 && quest_failed == 0)
            Offer("DialogPlanet2", text: 93);
    }

    protected override void NextDay()
    {
        if (IsLate)
        {
            Fail(Text(88, Name(PlanetNew)));
        }
        else if (last_check < CurTurn())
        {
            last_check = CurTurn();
            if (ControlledSystems(StarOwners.Klings) == 0)
                FillShops();
        }
    }

    /// <summary>Kling parts in the player's ship, of the kinds that are still missing.</summary>
    private List<Equipment> Offered() => [.. Player.ship.GetEquipmentList().Where(item =>
        item.owner == OwnerType.Rurer && Array.IndexOf(Parts, item.type) is >= 0 and var part && costs[part] == 0)];

    /// <summary>
    /// Text and choice both look the part up when they are needed. Past the end ElementAtOrDefault
    /// gives null, and the choice then does nothing.
    /// </summary>
    private void ReplyWithPart(int answer, int place) => Reply(answer, text: 83,
        () => Text(83, Name(Offered().ElementAtOrDefault(items_page * PageSize + place))),
        () =>
        {
            if (Offered().ElementAtOrDefault(items_page * PageSize + place) is { } item)
                Take(item);
        });

    private void Take(Equipment item)
    {
        // At least 1, since a cost of 0 would leave the kind marked as missing.
        costs[Array.IndexOf(Parts, item.type)] = Math.Max(1, ItemCost(item));
        // One part of a series other than the starting one makes the set mixed for good, as
        // dom_series is not set back.
        if ((int)item.FDS != dom_series)
            dom_series = MixedSet;
        if (GetItemFromShip(Player, item) is { } taken)
            FreeItem(taken);
        if (costs.Contains(0))
        {
            DChange(5);
            return;
        }

        // Seven parts worth 1,000 each bring 7,000 * 4 = 28,000 for an unmixed set or 21,000 for a
        // mixed one, plus extra_money.
        AddMoney(Player, costs.Sum() * (dom_series == MixedSet ? 3 : 4) + extra_money);
        Succeed(Text(92, Name(PlanetNew)));
        DChange(1);
    }

    private static void FillShops()
    {
        int today = CurTurn();
        foreach (var near in ShipStar(Player).starDist.Skip(1))
        {
            // The id shifts the day, so centres need not restock together. With an id of 5, days
            // 26 and 57 are due, 31 apart.
            if (StarRuins(near.star, "BK") is not { } centre || (today + centre.id) % RestockDays != 0
                || ShopItems(centre) >= FullShop)
            {
                continue;
            }

            // From one due day to the next the quotient rises by 1, so a centre goes through all
            // seven kinds in turn; a turn missed because the shop is full skips its kind.
            var (type, size, more) = Stock[(today + IdCounter(centre)) / RestockDays % Stock.Length];
            if (CreateEquipment(type, today % more + size, today % 2 + 1, OwnerType.Rurer) is { } part)
            {
                ItemSubrace(part, (RurerSeries)(today % 3));
                AddItemToShop(centre, part);
            }
        }
    }
}
