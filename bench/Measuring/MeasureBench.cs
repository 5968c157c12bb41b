using System.Diagnostics;
using static Vexils.Bench.Measuring.Aim;

namespace Vexils.Bench.Measuring;

/// <summary>
/// Sets the figures of many galaxies beside what a healthy one aims at: <c>measure [war] [--seed 1] [--seeds 12]
/// [--jobs 4]</c>, or newcomer, loan, trips, careers, middle, quests, wards, squads, clan or end; without a name all of
/// them. One process holds one galaxy, so several run side by side.
/// </summary>
internal static class MeasureBench
{
    private static readonly OrderedDictionary<string, Survey> surveys = new()
    {
        ["newcomer"] = new("newcomer", 144,
            From(1500, "worth of a trader after 30 days, worst tenth", all => all.WorstTenth("trade.worth30")),
            new("best trip of a trader, gain in percent", 30, 50, all => all.Median("trade.best%")),
            new("day on which a larger hull can be paid", 60, 100, all => all.Median("trade.dayOf.Hull")),
            new("day on which the third constellation can", 150, 250, all => all.Median("trade.dayOf.chart")),
            new("duels of a new Warrior won, in percent", 40, 60, all => all.Mean("duel.won%")),
            new("days from the sun to the rim", 4.5, 5, all => all.Median("start.daysToRim")),
            From(90, "hulls that wait 90 days for whoever saves, in percent", all => all.Mean("hulls.waiting%")),
            From(75, "shops with other hulls after half a year, in percent", all => all.Mean("hulls.changed%"))),
        ["loan"] = new("newcomer --loan 1 --days 60", 16,
            From(28, "day on which the third luckiest can pay a larger hull", all => all.Least("trade.dayOf.Hull", 3))),
        ["trips"] = new("trips", 72,
            new Aim("a beginner's best load, in percent of a parcel", 66, 100, all => all.Median("trip.parcel%"))),
        ["careers"] = new("careers", 12,
            new("day of the first illness", 60, 200, all => all.Median(".illness.first")),
            new("day of the first klings on the map", 40, 80, all => all.Median(".klings.first")),
            new("days spent ill, in percent", 10, 30, all => all.Mean(".illness.days%")),
            From(1, "doctor's fee after a tow, in repairs of a wreck", all => all.Median(".death.feeInRepairs")),
            From(1, "odds of the most hopeless hunt", all => all.Least(".hunts.worstOdds")),
            UpTo(10, "offers heard within the last six, in percent", all => all.Mean(".offers.heard%")),
            new("day of a trader's first skill", 30, 60, all => all.Median("trader.skill.first")),
            UpTo(200, "day on which trade alone has taught its second step", all => all.Median("trader.skill.trade")),
            new("day of a hunter's first skill", 30, 60, all => all.Median("hunter.skill.first"))),
        ["middle"] = new("middle", 16,
            From(3, "days from the call to the first klings, least of all", all => all.Least("raid.warning")),
            UpTo(110, "longest peace on the first map, in days", all => all.Median("peace.longest")),
            UpTo(1, "days of 400 on which nobody would join", all => all.Most("company.none")),
            UpTo(0, "hunted ships that left the map within 40 days", all => all.Most("prey.left")),
            UpTo(0, "offers without a way there", all => all.Most("offers.noWay")),
            UpTo(0, "watches paid that nobody kept", all => all.Most("watches.unkept")),
            UpTo(0, "advance kept for nothing", all => all.Most("advance.kept"))),
        ["quests"] = new("quests", 32,
            new Aim("day on which the first partner joins", 20, 40, all => all.Median("partner.day"))),
        ["wards"] = new("wards", 48,
            new("guarded ships that are attacked, in percent", 20, 35, all => all.Mean("ward.attacked%")),
            UpTo(10, "of these lost by a guard who fights, in percent", all => all.Mean("ward.fight.lost%"))),
        ["squads"] = new("squads", 8,
            From(66, "hired squads that free their star, in percent", all => all.PercentAboveZero("squad.freed"))),
        ["clan"] = new("clan", 24,
            UpTo(0, "damage by the clan while paid peace lasts", all => all.Most("clan.peace.damage")),
            UpTo(0, "damage by the flags to one of the clan beside them", all => all.Most("clan.beside.damage")),
            new("years to the lion's share", 8, 10, all => all.Median("clan.years")),
            UpTo(15, "years of the slowest", all => all.Most("clan.years"))),
        ["end"] = new("end", 6,
            UpTo(4, "stars of the klings three years after the last steward", all => all.Most("end.Klings", 3))),
        ["war"] = new("living", 144,
            new("stars of the klings, in percent", 15, 65, all => all.Median("hold.Klings%")),
            new("stars that change hands in a year", 2, 8, all => all.Median("war.captures")),
            From(33, "galaxies where the flags gain in 5 years", all => all.PercentAboveZero("hold.Normals.gain", 5)),
            From(33, "galaxies where the klings gain", all => all.PercentAboveZero("hold.Klings.gain", 5)),
            From(33, "galaxies where the clan gains", all => all.PercentAboveZero("hold.Pirates.gain", 5)),
            UpTo(1.5, "growth of the klings in their steepest year", all => all.SteepestYear("kling.strength")),
            UpTo(1.5, "growth of the pirates in theirs", all => all.SteepestYear("pirate.strength")),
            new("galaxy level in year 4", 4, 4, all => all.Median("tech", 4)),
            UpTo(0, "traders adrift", all => all.Most("trader.adrift"))),
    };

    public static void Run(string[] args)
    {
        string? wanted = args.FirstOrDefault(surveys.ContainsKey);
        foreach (var (name, survey) in surveys.Where(survey => survey.Key == (wanted ?? survey.Key)))
        {
            var seeds = args.Seeds(survey.Galaxies);
            int jobs = args.Option("--jobs", Environment.ProcessorCount / 2);
            List<string> complaints = [];
            var sample = new Sample(Measure(survey.Bench, seeds, jobs, complaints));
            Console.WriteLine($"{name}, {sample.Galaxies} galaxies");
            foreach (var aim in survey.Aims)
            {
                double value = aim.Take(sample);
                Console.WriteLine(FormattableString.Invariant(
                    $"{(aim.IsMet(value) ? ' ' : '!')} {aim.What,-56} {value,8:0.##}   {aim.Range}"));
            }

            complaints.ForEach(Console.WriteLine);
        }
    }

    /// <param name="complaints">Gets all that a galaxy said besides its figures, if it failed.</param>
    private static List<Figure> Measure(string bench, IEnumerable<int> seeds, int jobs, List<string> complaints)
    {
        List<Figure> figures = [];
        Parallel.ForEach(seeds, new ParallelOptions { MaxDegreeOfParallelism = jobs }, seed =>
        {
            using var galaxy = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, $"{bench} --seed {seed}")
            {
                RedirectStandardOutput = true,
            })!;
            List<string> said = [];
            while (galaxy.StandardOutput.ReadLine() is { } line)
            {
                if (Figure.Parse(line) is not { } figure)
                {
                    said.Add(line);
                    continue;
                }

                lock (figures)
                    figures.Add(figure);
            }

            galaxy.WaitForExit();
            if (galaxy.ExitCode == 0)
                return;

            Environment.ExitCode = galaxy.ExitCode;
            lock (complaints)
                complaints.AddRange(said);
        });
        return figures;
    }
}
