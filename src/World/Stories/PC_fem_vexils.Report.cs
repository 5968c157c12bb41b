/*
 * Runs the report form, from the stars the diplomat passed through to the ship that followed him.
 * OpenReport resets the form and must come first; the player then adds stars on page 89, answers
 * for up to two planets drawn from those stars, and may name a suspect. Questions with nothing to
 * ask about are skipped. FileReport compares the answers with visited_stars_list,
 * visited_planets_list and suspicious_ship_name, and leaves the verdict in report_failed.
 */
namespace Vexils.World.Stories;

// Where did the diplomat go, and who was after him? The player fills in a form, and a government checks it.
public sealed partial class PC_fem_vexils
{
    /// <summary>
    /// Replies 73 to 77 for stars and 89 to 93 for suspects are five numbers each, so a larger page
    /// would run into the replies that follow.
    /// </summary>
    private const int PageSize = 5;
    /// <summary>
    /// The highest answer, standing for three or more visits; the answers 0 to 3 fill replies 78 to
    /// 81 and 82 to 85.
    /// </summary>
    private const int Many = 3;

    /// <summary>The form, for as long as it is being filled in.</summary>
    private readonly List<Star> reported = [];
    /// <summary>
    /// Known stars not yet in the report. Picking one moves it from here to reported, so a star is
    /// in one list at a time.
    /// </summary>
    private readonly List<Star> offered = [];
    private readonly List<string> suspects = [];
    /// <summary>
    /// An entry stays null when no planet could be drawn, and IsCountRight then accepts it.
    /// </summary>
    private readonly Planet?[] asked = new Planet?[2];
    private readonly int[] visits = new int[2];
    private string named = "";
    private int page;

    /// <summary>
    /// Serialize stores this verdict and the start date, but not the lists and answers of the form
    /// above.
    /// </summary>
    private int report_failed;
    private int investigation_start_date;

    private static Star? StarOf(long id) => Galaxy.starList.Find(star => star.id == id);

    private void AddReportPages()
    {
        Says(89, () =>
        {
            string stars = string.Join(", ", reported.Select(star => ColorStr(star.name)));
            // Replies count down from 77 for the first star on the page. With 12 offered, page 2
            // has 12 - 10 = 2 left and shows 77 and 76. Reply 72, which turns the page, appears
            // only when there are more than five.
            int left = Math.Min(PageSize, offered.Count - PageSize * page);
            int[] ways = offered.Count > PageSize ? [72, 71] : [71];
            Say(Text(212) + stars + Text(211), [.. Enumerable.Range(0, left).Select(place => 77 - place), .. ways]);
        });
        Says(90, () => Say(Text(209, ShipName(Player), diplo_name), 70));
        for (int race = 0; race < 5; race++)
            AskAbout(91 + race, 220 + race, 0, 78, 79, 80, 81);
        for (int race = 0; race < 6; race++)
            AskAbout(96 + race, 225 + race, 1, 82, 83, 84, 85);
        Page(102, 236, 86, 87);
        // At least one reply is shown even for an empty list; reply 89 then falls back to
        // diplo_name.
        Says(103, text: 237, () => [.. Enumerable.Range(89, Math.Clamp(suspects.Count, 1, PageSize))]);
        Says(104, () => Say(Text(316, ShipName(Player), 30), 88));
    }

    private void AskAbout(int number, int text, int planet, params int[] offers) =>
        Says(number, () => Say(Text(text, NameAndStar(asked[planet])), offers));

    private void AddReportReplies()
    {
        Reply(70, 210, 89);
        Reply(71, 213, AskOfFirstPlanet);
        Reply(72, 214, () =>
        {
            // With 12 stars offered the pages run 0, 1, 2 and back to 0, since 5 * 3 is not below
            // 12.
            page = PageSize * (page + 1) < offered.Count ? page + 1 : 0;
            DChange(89);
        });
        for (int number = 73; number <= 77; number++)
        {
            // A for loop shares its variable between closures, so each reply needs its own copy;
            // otherwise they would all see the final value.
            int place = 77 - number;
            Reply(number, 215, () => Text(215, Name(offered.ElementAtOrDefault(PageSize * page + place))), () =>
            {
                if (offered.ElementAtOrDefault(PageSize * page + place) is { } star)
                {
                    offered.Remove(star);
                    reported.Add(star);
                }

                // The list has just become shorter, and the page being looked at may no longer
                // exist.
                page = 0;
                DChange(89);
            });
        }

        for (int count = 0; count <= Many; count++)
        {
            int said = count;
            Reply(78 + count, 231 + count, () =>
            {
                visits[0] = said;
                AskOfSecondPlanet();
            });
        }

        // These texts do not run in sequence, so they are listed; the position in the array is the
        // number of visits answered.
        int[] counts = [216, 217, 235, 219];
        foreach (var (said, text) in counts.Index())
        {
            Reply(82 + said, text, () =>
            {
                visits[1] = said;
                AskOfSuspects();
            });
        }

        Reply(86, 239, 104);
        Reply(87, 240, 103);
        Farewell(88, 241, FileReport);
        for (int number = 0; number < PageSize; number++)
        {
            int place = number;
            Reply(89 + number, 215, () => Text(215, suspects.ElementAtOrDefault(place) ?? diplo_name), () =>
            {
                named = suspects.ElementAtOrDefault(place) ?? "";
                DChange(104);
            });
        }
    }

    private void OpenReport()
    {
        // Ids that match no star are dropped. The first known star is put in the report at once,
        // and the rest are offered by id, which hides the order of nearby_stars_list.
        Star[] known = [.. nearby_stars_list.Select(id => StarOf(id)).OfType<Star>().Distinct()];
        reported.Clear();
        reported.AddRange(known.Take(1));
        offered.Clear();
        offered.AddRange(known.Skip(1).OrderBy(star => star.id));
        suspects.Clear();
        Array.Clear(asked);
        Array.Clear(visits);
        (named, page) = ("", 0);
        DChange(90);
    }

    private void AskOfFirstPlanet()
    {
        asked[0] = DrawPlanet(null);
        // Without a planet there is nothing to count, so the talk goes straight on to the
        // suspects.
        if (asked[0] is not { } planet)
        {
            AskOfSuspects();
            return;
        }

        DChange(planet.race switch
        {
            RaceType.Dirud => 93,
            RaceType.Duvivu => 92,
            RaceType.People => 91,
            RaceType.Zur => 94,
            _ => 95,
        });
    }

    private void AskOfSecondPlanet()
    {
        // Leaving out the first planet's star means that the two planets belong to different
        // stars; a report with one star gets no second question.
        asked[1] = DrawPlanet(asked[0]?.star);
        if (asked[1] is not { } planet)
        {
            AskOfSuspects();
            return;
        }

        // A second planet of the same race has its own page, 101. The races are not in the order
        // of the first question: People is 98 here but 91 there.
        DChange(planet.race == asked[0]?.race ? 101 : planet.race switch
        {
            RaceType.Dirud => 96,
            RaceType.Duvivu => 97,
            RaceType.People => 98,
            RaceType.Zur => 99,
            _ => 100,
        });
    }

    private Planet? DrawPlanet(Star? excluded)
    {
        Planet[] planets = [.. reported.Where(star => star != excluded).SelectMany(star => star.planetList)
            .Where(planet => planet.owner != OwnerType.None)];
        return planets.Length == 0 ? null : planets[Rnd(0, planets.Length - 1)];
    }

    /// <summary>The follower, if there was one, stands among others who were near.</summary>
    private void AskOfSuspects()
    {
        suspects.Clear();
        // The follower's name is left out here and put in once below, so it cannot appear twice.
        suspects.AddRange(suspicious_ships_list.Select(name => (string?)name).OfType<string>()
            .Where(name => name != "" && name != suspicious_ship_name));
        // One place is held for the follower: of 8 names, 4 are kept at random and the insertion
        // makes 5. The random position keeps the follower from standing out.
        while (suspects.Count > PageSize - (suspicious_ship_id > 0 ? 1 : 0))
            suspects.RemoveAt(Rnd(0, suspects.Count - 1));
        if (suspicious_ship_id > 0)
            suspects.Insert(Rnd(0, suspects.Count), suspicious_ship_name);
        DChange(suspects.Count > 0 ? 102 : 104);
    }

    /// <summary>
    /// The investigation begins whether or not the report is right; only report_failed tells the
    /// two apart.
    /// </summary>
    private void FileReport()
    {
        (quest_status, investigation_start_date, gov_planet) = (Mission.Investigation, CurTurn(), 0);
        var visited = visited_stars_list.Select(id => (long)id).Order();
        // Both lists of star ids are sorted, so the order of picking does not count, but one star
        // missing or too many fails the report.
        bool isRight = named == suspicious_ship_name && IsCountRight(0) && IsCountRight(1)
            && reported.Select(star => star.id).Order().SequenceEqual(visited);
        if (!isRight)
            report_failed = 1;
    }

    /// <summary>
    /// Counts are capped before comparing: five recorded visits become Min(3, 5) = 3 and match the
    /// answer 3.
    /// </summary>
    private bool IsCountRight(int planet) => asked[planet] is not { } place
        || visits[planet] == Math.Min(Many, visited_planets_list.Count(id => (long)id == place.id));
}
