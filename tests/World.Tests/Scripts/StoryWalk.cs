namespace Vexils.World.Tests.Scripts;

/// <summary>
/// Reads a story as a play: each of its pages, what can be said there, and where that leads. The pages are read before
/// anything is said, for an answer may change what the others offer.
/// </summary>
internal static class StoryWalk
{
    private const int Riches = 10_000_000;

    private static IScenarioService Stories => ServiceLocator.Get<IScenarioService>();

    private static Player Player => GameController.Instance.player!;

    /// <summary>Begins the story if it doesn't run, and brings the player to where it speaks.</summary>
    /// <param name="kind">Its class, which the declarations name too.</param>
    public static Play Read(string kind)
    {
        var home = Player.ship.homePlanet;
        string name = NameOf(kind);
        if (Stories.GetScenario(name) is null)
        {
            BuildStations(kind, home.star);
            Stories.CreateScenarioByName(home.star, home, name);
        }

        var story = Stories.GetScenario(name) ?? throw new ArgumentException($"No story {kind} can begin here");
        if (story is Errand)
            Propose(home);
        if (story.DialogNames.Contains("DialogMerc"))
            CallCaptain(story);
        var place = PlaceOf(story);
        Player.isGod = true;
        Player.propMoney = Math.Max(Player.propMoney, Riches);

        var openings = story.DialogNames.Select(talk => Begin(story, place, talk)).ToList();
        var pages = Enumerable.Range(0, story.MessageCount).Select(number => Open(story, place, number)).ToList();
        foreach (var way in pages.SelectMany(page => page.Ways))
        {
            Follow(way, story, place);

            // What an answer has brought is named on the page to which it leads.
            if (way.LeadsTo >= 0)
                pages[way.LeadsTo].Text = way.Talk.GetBigText();
        }

        return new Play(openings, pages);
    }

    /// <summary>By which it runs and is saved.</summary>
    private static string NameOf(string kind) => ((GameScenario)Activator.CreateInstance(
        GameUtils.GetAllSubTypes(typeof(GameScenario)).First(type => type.Name == kind))!).propName;

    /// <summary>What a story needs is found or built when it begins, but for stations.</summary>
    private static void BuildStations(string story, Star star)
    {
        var groups = ScenarioFilterConfig.Instance.scripts[story].groups;
        if (groups.Any(group => group.name == "GroupStation"))
        {
            // It looks for one of many, or it would be missed.
            foreach (var empty in Galaxy.Instance.starList.Where(
                other => other.propStarOwners == StarOwners.Normals && other.spaceBases.Count == 0))
            {
                new SpaceBase().Init(TShipType.VexilCenter, empty);
            }
        }

        foreach (var group in groups.Where(group => group.ruins != ""))
        {
            var kind = Enum.GetValues<TShipType>()
                .First(kind => GameConst.Instance.GetShipTypeSysName(kind) == group.ruins);
            new SpaceBase().Init(kind, star);
        }
    }

    /// <summary>Near the ruler there are stars that are worth a siege.</summary>
    public static void Fortify(Planet ruler)
    {
        const int Near = 50;
        foreach (var star in ruler.star.starDist.Where(near => near.dist <= Near).Select(near => near.star)
            .Where(star => star.propStarOwners == StarOwners.Normals))
        {
            new SpaceBase().Init(TShipType.WarBase, star);
            new SpaceBase().Init(TShipType.MedicalCenter, star);
        }
    }

    /// <summary>
    /// The kind of station that its talks name, else its own ship or station, else the planet where it began.
    /// </summary>
    private static ILogicObject PlaceOf(GameScenario story) =>
        story.DialogNames.Any(talk => talk.StartsWith("DialogPB", StringComparison.Ordinal) || talk == "dPB")
            ? Nearest(TShipType.PirateBase)
        : story.DialogNames.Any(talk => talk.StartsWith("DialogSB", StringComparison.Ordinal))
            ? Nearest(TShipType.ScienceBase)
        : story.ships.Find(role => !role.actor.isPlayer)?.actor ?? (ILogicObject)story.starList[0].planet[0].planet!;

    private static SpaceBase Nearest(TShipType kind) => Player.CurrentStar.starDist
        .SelectMany(near => near.star.spaceBases).First(station => station.shipType == kind);

    /// <summary>An errand knows what it is about once the ruler has spoken of it.</summary>
    private static void Propose(Planet ruler)
    {
        // Some are about the science base next door.
        if (Stories.GetScenario("MS_SB1") is { } other)
            Stories.Remove(other);
        Galaxy.Instance.constellationList.ForEach(sector => sector.FVisible = true);
        Stories.Globals.request_dialog = 1;
        Fortify(ruler);
        TalkAt(ruler).Init();
    }

    /// <summary>
    /// The player has agreed to look for captains, and what is said is about the one who was called last.
    /// </summary>
    private static void CallCaptain(GameScenario story)
    {
        story.AnswerCode(0);
        TalkAt(Galaxy.Instance.allVexils.First(captain => !captain.isPlayer && !Stories.IsInScenario(captain))).Init();
    }

    private static DialogContext TalkAt(ILogicObject place)
    {
        if (place is not IHasSpaceport port)
        {
            Player.CheatTakeOff();
            return new CharacterDialog((Character)place);
        }

        if (Player.port != port)
        {
            Player.CheatTakeOff();
            Player.CheatLand(port);
        }

        return PortDialog.Of(port)!;
    }

    private static (string Talk, int Page) Begin(GameScenario story, ILogicObject place, string talk)
    {
        TalkAt(place);
        Stories.DChange(IScenarioService.NoMessage);
        story.CallDialog(talk);
        return (talk, Stories.propDialogRun);
    }

    private static Page Open(GameScenario story, ILogicObject place, int number)
    {
        var (talk, answers) = Show();
        string text = talk.GetBigText();
        return new Page(number, [.. answers.Select((answer, index) =>
        {
            // Each answer needs a talk of its own: the first farewell ends it.
            var (own, same) = Show();
            return new Way(answer.text, own, same.ElementAtOrDefault(index) ?? answer);
        })]) { Text = text };

        (DialogContext Talk, Answer[] Answers) Show()
        {
            var shown = TalkAt(place);
            shown.Init();
            shown.Answers.Clear();
            shown.SetText("");
            Stories.SetActiveScenario(story);
            story.Message(number);
            return (shown, shown.GetAnswers());
        }
    }

    private static void Follow(Way way, GameScenario story, ILogicObject place)
    {
        var cast = story.ships.ConvertAll(role => (role.group, role.actor, role.state));
        TalkAt(place);
        ServiceLocator.Get<IDialogService>().SetDialog(way.Talk);
        Stories.DChange(IScenarioService.NoMessage);
        way.Talk.Choose(way.Answer);
        way.LeadsTo = way.Talk.finished ? Way.Away
            : Stories.propDialogRun >= 0 ? Stories.propDialogRun
            : way.Talk.GetAnswers().Length > 0 ? Way.House : Way.Nowhere;

        // The next answer may need whoever has left with this one.
        foreach (var (group, actor, state) in cast.Where(each => story.ScriptGetSS(each.actor) is null))
        {
            story.AddShip(group, actor);
            story.ScriptGetSS(actor)!.state = state;
        }
    }

    /// <param name="Openings">The pages with which the story's talks begin now.</param>
    internal sealed record Play(List<(string Talk, int Page)> Openings, List<Page> Pages);

    internal sealed record Page(int Number, List<Way> Ways)
    {
        public required string Text { get; set; }
    }

    internal sealed record Way(string Text, DialogContext Talk, Answer Answer)
    {
        /// <summary>To what the house itself has to say.</summary>
        public const int House = -1;

        /// <summary>The talk is over.</summary>
        public const int Away = -2;

        /// <summary>The page is blank.</summary>
        public const int Nowhere = -3;

        /// <summary>The number of a page, or one of the above.</summary>
        public int LeadsTo { get; set; }
    }
}
