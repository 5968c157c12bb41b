namespace Vexils.World.Stories;

// What the clan gives for a full share, and what a government gives for all that is known about the partner.
public sealed partial class PC_part5
{
    private const int HeapSize = 3;
    private const int Heaps = 3;
    private const int GovernmentModules = 4;

    private ScriptArray? rewards;
    private ScriptArray? gov_rewards3;
    private string reward_item = "";

    // 1 once the clan's, or the government's present was given.
    private int chose_mm, gov_reward;

    /// <summary>How many of the government's modules the player may still take.</summary>
    private int mm_to_chose;
    private int report_made;

    // What the player knows about her, 1 each: that she has a shop, that her flag is whole, that honest trade would
    // ruin her, and where the shop is.
    private int info1, info2, info3, info4;

    private int Facts => info1 + info2 + info3 + info4;

    private void TakePresent()
    {
        GotoGov(2);
        if (ataman_died_from_age != 0)
        {
            DChange(90);
            return;
        }

        bool isFirst = chose_mm == 0 && ataman_spared == 0;
        if (isFirst)
        {
            reward_item = GiveEquipment(byGovernment: false);
            chose_mm = 1;
        }

        DChange(isFirst ? 28 : 29);
    }

    /// <summary>Three heaps lie on the table, and one of them comes with the share.</summary>
    private void ReplyWithHeap(int answer, int heap)
    {
        Reply(answer, text: 153, () => Text(153, [.. Modules().Select(module => BonusName(module))]), () =>
        {
            ShipDestroy(Partner);
            GiveShare(leadsTo: ataman_spared != 0 ? 31 : 30, Modules());
        });

        IEnumerable<ScriptVar?> Modules() => rewards!.Skip(heap * HeapSize).Take(HeapSize);
    }

    private void SeeGovernment()
    {
        GotoGov(2);
        if (gov_reward == 0)
        {
            gov_reward = 1;
            reward_item = GiveEquipment(byGovernment: true);
        }

        DChange(report_made == 0 ? ataman_pb_path != 0 ? 86 : 3 : NextModule());
    }

    private int[] OfferReport() => [Facts switch { 0 => 57, 1 or 2 => 58, _ => 59 }];

    private int[] OfferModules() => gov_rewards3?.Length > 3 ? [61, 62, 63, 64] : [61, 62, 63];

    /// <summary>
    /// What the player has heard from her goes into the files, and what is there will be used one day.
    /// </summary>
    private void Report(int leadsTo)
    {
        report_made = 1;
        gov_rewards3!.Clear();
        foreach (var module in (Facts > 2 ? Modules(0, 30) : Modules(31, 60)).Take(GovernmentModules))
            gov_rewards3.Add(module);
        mm_to_chose = Facts == 0 ? 0 : 2 - Facts % 2;
        Globals.shu_extra_mission = 16 + info1 + 2 * info2 + 4 * info3 + 8 * info4;
        if (mm_to_chose == 0)
            GotoGov(0);
        DChange(leadsTo);
    }

    private Plain WrittenReport() => new(string.Concat(
        new[] { (info1, 238), (info2, 237), (info3, 236), (info4, 395) }
            .Where(fact => fact.Item1 != 0).Select(fact => Text(fact.Item2))));

    private void ReplyWithModule(int answer, int number) =>
        Reply(answer, text: 242, () => Text(242, BonusName(gov_rewards3![number])), () =>
        {
            if (mm_to_chose > 0)
            {
                mm_to_chose--;
                AddItemToShip(Player, CreateMM(gov_rewards3![number]));
                gov_rewards3.Remove(number);
            }

            if (mm_to_chose == 0)
                GotoGov(0);
            DChange(NextModule());
        });

    private int NextModule() => mm_to_chose > 0 ? 60 : 61;
}
