using Vexils.World.Shortcuts;

namespace Vexils.Bench.Living;

/// <summary>
/// What partners think of their captain while they fight beside him: <c>partners [--seed 1] [--seeds 8]
/// [--days 100]</c>. Whoever is willing is hired on sight, pirates and klings come in turn, and every fall below trust
/// is told with its reason.
/// </summary>
internal sealed class PartnerBench
{
    private const int Contract = 60, DaysBetweenRaids = 12, MostPartners = 3;

    private readonly HeadlessWorld world = new();
    private readonly Player player;
    private readonly Dictionary<Character, int> liking = [];
    private int hired, daysTogether, daysOfDistrust, daysOfWar;

    private PartnerBench(int seed)
    {
        Session.CreateNewGame(new PlayerChoices("Bench", RaceType.People, CharacterType.Warrior), seed);
        player = GameController.Instance.player!;
        player.SetSkillValue(SkillType.Leadership, MostPartners);
        world.DayDone = () =>
        {
            player.RestoreFullHealth(visible: false);
            Watch();
            Hire();
            if (player.inSpace && Galaxy.Instance.turn % DaysBetweenRaids == 0)
                ShortcutTable.Take(Galaxy.Instance.turn % 2 == 0 ? "Pirates come here" : "Klings come here");
        };
    }

    public static void Run(string[] args)
    {
        foreach (var seed in args.Seeds(8))
        {
            var bench = new PartnerBench(seed);
            new Life(bench.world, bench.player, Life.Hunter).Live(args.Option("--days", 100));
            Console.WriteLine($"{seed}: {bench.hired} hired, {bench.daysTogether} days together, "
                + $"{bench.daysOfDistrust} of distrust, {bench.daysOfWar} of war");
            bench.world.Dispose();
        }
    }

    private void Watch()
    {
        foreach (var partner in player.PartnersArray().Select(partnership => partnership.slave))
        {
            if (partner.CurrentStar != player.CurrentStar)
                continue;

            int now = partner.relations.ToActor(player);
            daysTogether++;
            daysOfDistrust += now < Relation.Normal ? 1 : 0;
            daysOfWar += now < Relation.Bad ? 1 : 0;
            if (now < Relation.Normal && now < liking.GetValueOrDefault(partner, Relation.Normal))
            {
                Console.WriteLine($"  day {Galaxy.Instance.turn}: {partner.Name}, {partner.shipType} {partner.owner}, "
                    + $"from {liking.GetValueOrDefault(partner)} to {now}, remembers "
                    + $"{Relation.GetRelationToVexil(partner, player)}, counts the captain as an enemy: "
                    + $"{partner.IsEnemy(player)}, and he the partner: {player.IsEnemy(partner)}");
            }

            liking[partner] = now;
        }
    }

    private void Hire()
    {
        foreach (var actor in player.CurrentStar.allActorsReadOnly.ToList())
        {
            if (actor is { shipType: TShipType.Vexil or TShipType.Pirate, inSpace: true, scriptShip: null }
                && actor != player && !player.IsAttacking(actor)
                && Negotiation.CheckPartnerConditions(player, actor) == CheckPartnerConditionsResult.Ok)
            {
                ServiceLocator.Get<IGlobalBrainService>().SetPartner(player, actor, Contract);
                liking[actor] = actor.relations.ToActor(player);
                hired++;
            }
        }
    }
}
