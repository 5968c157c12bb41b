namespace Vexils.World.Stories;

/// <summary>
/// The hull research. Whoever has walked on thirty empty planets may find an ancient crystal on the next. A science
/// base plants it in leaven, and three hulls come up, which can be bought one by one.
/// </summary>
public sealed class PC_destroyer : GameScenario
{
    internal const string Crystal = "Usl_AncientCrystal";

    private const int NodesNeeded = 500;
    private const int PlanetsNeeded = 30;
    private const int GrowingDays = 20;

    /// <summary>What a hull costs in percent of this, for each level of the galaxy.</summary>
    private const int CostAtLevel = 25_000;

    // By their number in hull_variants.
    private static readonly (int Size, int Percent)[] Hulls = [default, (700, 150), (1100, 200), (1500, 250)];

    /// <summary>For the hulls still on offer; the last one grows alone.</summary>
    private static readonly int[] OfferTexts = [0, 55, 54, 53];

    private int GroupNew;
    private Planet? PlanetNew;
    private Star? StarNew;
    private ScenarioItem? AncientCrystal;
    private int crystal_created;

    private long base_id;
    private string base_name = "";

    /// <summary>The day on which it was planted, until the player has seen what came of it.</summary>
    private int research_start_date;
    private int message_research_complete;
    private int hull_available;

    /// <summary>The hulls left; the first place stays empty, as that of list_visited does.</summary>
    private ScriptArray hull_variants = newarray(Hulls.Length);
    private ScriptArray list_visited = newarray(1);

    public PC_destroyer()
        : base(nameof(PC_destroyer))
    {
        State("StateNew");
        Talk("DialogSB1", message: 0);
        Talk("DialogSB2", AskForCrystal);

        Says(0, text: 0, 0);
        Says(1, () => Say(Text(41, NodesNeeded), HasNodes ? [1, 2] : [2]));
        Says(2, text: 2, 3);
        Says(3, () => Say(3, 4));
        Says(4, () => Say(Text(5, Player.Name), 5, 6));
        Says(5, () => Say(Text(6, Player.Name), 7));
        Says(6, ShowHulls);
        Says(7, ShowHulls);
        Says(8, ShowHulls);
        Says(9, ShowHulls);
        Says(10, text: 28, 8);
        Says(11, () => Say(Text(46, Player.Name, base_name, Name(IdToShip(base_id)?.CurrentStar)), 13));
        Says(12, () => Say(Text(47, Player.Name, base_name), 14));
        Says(13, () => Say(Text(6, Player.Name), 7));

        Reply(0, text: 8, leadsTo: 1);
        Reply(1, text: 9, Plant);
        Reply(2, text: 10, leadsTo: 2);
        BackToHall(3, text: 11);
        BackToHall(4, text: 12);
        Reply(5, text: 13, () => TakeResults(leadsTo: 6));
        Reply(6, text: 14, () => TakeResults(leadsTo: 5));
        BackToHall(7, text: 15);
        BackToHall(8, text: 42);
        Reply(9, text: 16, leadsTo: 13);
        ReplyWithHull(10, place: 3);
        ReplyWithHull(11, place: 2);
        ReplyWithHull(12, place: 1);
        BackToHall(13, text: 48);
        BackToHall(14, text: 49);
    }

    private static bool HasNodes => GetNodesFromShip(Player) + VexilBaseNodes(Player) >= NodesNeeded;

    public override bool ReadyToRun() => !ServiceLocator.Get<ITutorialService>().IsTutorialActive();

    public override void Init()
    {
        for (int variant = 1; variant < Hulls.Length; variant++)
            hull_variants[variant] = new(variant);
        list_visited[0] = new(0);
    }

    public override void DialogBegin()
    {
        if (GetShipRuins(Player) is not { shipType: TShipType.ScienceBase })
            return;

        if (ItemIn(AncientCrystal!, Player))
            Offer("DialogSB1", text: 61);
        else if (message_research_complete != 0 || hull_available > 0)
            Offer("DialogSB2", text: 62);
    }

    public override void NextTurn()
    {
        if (crystal_created == 0 && GetShipPlanet(Player) is { owner: OwnerType.None } planet)
            SearchForCrystal(planet);
        if (research_start_date == 0)
            return;

        if (IdToShip(base_id) is null)
        {
            (research_start_date, message_research_complete) = (0, 0);
            VexilBaseNodes(Player, VexilBaseNodes(Player) + NodesNeeded / 2);
            Ether(Text(24, base_name, NodesNeeded / 2));
        }
        else if (message_research_complete == 0 && CurTurn() > research_start_date + GrowingDays)
        {
            message_research_complete = 1;
            Ether(Text(23, base_name, base_name), IdToShip(base_id));
        }
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Unused("base_cost");
        archive.Dropped<int>(lastVersion: 2);
        archive.Value(ref base_id);
        archive.Unused("bonus_num");
        archive.Value(ref crystal_created);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogSB1", "DialogSB2", "EndState");
        archive.Value(ref GroupNew);
        archive.Value(ref hull_available);
        archive.Value(ref message_research_complete);
        archive.Unused("nodes_get", "nodes_needed", "num_planets_needed");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref PlanetNew);
        archive.UnusedRefs("quest_item");
        archive.Value(ref research_start_date);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref StarNew);
        archive.Unused("variant_chosen");
        archive.Dropped<int>(lastVersion: 2);
        archive.Owned(ref AncientCrystal);
        archive.Text(ref base_name);
        archive.UnusedArrays("hull_costs", "hull_sizes");
        archive.Optional(ref hull_variants);
        archive.Optional(ref list_visited);
    }

    private void Offer(string talk, int text) => AddDialogInject(talk, "", Key(text), priority: 1, replace: false);

    private void SearchForCrystal(Planet planet)
    {
        if (ArrayFind(list_visited, planet.id) >= 0)
            return;

        ArrayAdd(list_visited, planet.id);
        int visited = list_visited.Length;
        if (visited <= PlanetsNeeded || Rnd(1, 1000) + visited * (1000 / PlanetsNeeded) <= 2000)
            return;

        // There is only one, so it is neither sold nor thrown away.
        var crystal = CreateQuestItem(Crystal);
        crystal.SetQuestFlag(true);
        LinkItemToScript(crystal, AncientCrystal!);
        AddItemToShip(Player, crystal);
        crystal_created = 1;
        Ether(Text(60));
    }

    private void AskForCrystal()
    {
        if (IdToShip(base_id) is not { } home)
        {
            (hull_available, message_research_complete) = (0, 0);
            DChange(12);
        }
        else if (GetShipRuins(Player) != home)
        {
            DChange(11);
        }
        else if (hull_available > 0)
        {
            DChange(10 - hull_available);
        }
        else if (message_research_complete != 0)
        {
            DChange(4);
        }
    }

    private void Plant()
    {
        if (GetShipRuins(Player) is not { } home || GetItemFromShip(Player, AncientCrystal) is not { } crystal)
        {
            DChange(2);
            return;
        }

        FreeItem(crystal);
        int account = VexilBaseNodes(Player);
        int paid = Math.Min(account, NodesNeeded);
        VexilBaseNodes(Player, account - paid);
        SetNodesFromShip(Player, NodesNeeded - paid);
        (base_id, base_name, research_start_date) = (home.id, home.Name, CurTurn());
        DChange(3);
    }

    private void TakeResults(int leadsTo)
    {
        (message_research_complete, hull_available, research_start_date) = (0, 3, 0);
        DChange(leadsTo);
    }

    private (int Size, int Price) HullAt(int place)
    {
        var (size, percent) = Hulls[(int)hull_variants[place]];
        return (size, GalaxyTechLevel() * CostAtLevel / 100 * percent);
    }

    private void ShowHulls()
    {
        int left = hull_variants.Length - 1;
        var hulls = Enumerable.Range(1, left).Select(HullAt).ToList();
        Say(Text(OfferTexts[left], [.. hulls.SelectMany(hull => new object[] { hull.Size, hull.Price })]));
        for (int place = 1; place <= left; place++)
        {
            if (ShipMoney(Player) >= hulls[place - 1].Price)
                DAdd(13 - place);
        }

        DAdd(9);
    }

    private void ReplyWithHull(int answer, int place) => Reply(
        answer, text: 27, () => Text(27, HullAt(place).Size, HullAt(place).Price), () => Buy(place));

    private void Buy(int place)
    {
        var (size, price) = HullAt(place);
        hull_available--;
        AddMoney(Player, -price);
        Sound("Sound.Buy");

        var hull = CreateHull(HullType.Pirate, size, GalaxyTechLevel(),
            ShipOwner(GetShipRuins(Player)) ?? OwnerType.None);
        ItemCost(hull, price);
        if (FindBonusByName(CT(Key(29))) is >= 0 and var bonus)
            SpecialToEquipment(bonus, hull);
        CapitalShipStats(hull, 1);
        AddItemToStorage(hull);
        Achieve(AchievementType.HULL);
        hull_variants.Remove(place);
        DChange(10);
    }
}
