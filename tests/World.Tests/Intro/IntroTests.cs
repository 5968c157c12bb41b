using Vexils.World.Intro.Cast;

namespace Vexils.World.Tests.Intro;

public sealed class IntroTests
{
    private const float FrameTime = 1 / 30f;

    /// <summary>Where the film should have everybody at the end of a day, as far as its pictures show it.</summary>
    private static readonly Dictionary<int, (string Who, Vector2 Place)[]> marks = new()
    {
        [2] = [("samovar", new(29.1f, 2.9f)), ("you", new(29.5f, 5.7f)), ("tordag", new(31.4f, .1f))],
        [3] = [("samovar", new(31.6f, 2.6f)), ("sonira", new(31.8f, .4f)), ("hammer", new(25.8f, 3.2f))],
        [4] = [("you", new(35, 2.6f)), ("tikket", new(36.6f, 5.9f)), ("neren", new(36, 4.6f))],
        [6] = [("samovar", new(39.5f, -1.6f)), ("zodire", new(42.3f, 2))],
    };

    private readonly Viewer viewer = new();

    private static GameTimeController Days => GameTimeController.Instance;

    [Fact]
    public void The_film_plays_to_its_end_and_leads_to_the_ward()
    {
        using var game = TestGame.Empty();
        (Front.Flow, Front.Telemetry) = (viewer, viewer);
        using (var film = new IntroScene(viewer))
        {
            foreach (var (day, places) in marks)
            {
                Play(film, until: () => Days.totalDaysPast == day);
                foreach (var (who, place) in places)
                    Assert.True(Vector2.Distance(film.Find(who)!.Position, place) < .35f, $"{who} on day {day}");
            }

            Play(film, until: () => film.IsFinished);
            Assert.Equal(7, Days.totalDaysPast);
            Assert.Equal(["guard", "bolt", "you"], viewer.Told(Happening.Dies));
            Assert.Equal(5, viewer.Told(Happening.Fires).TakeLast(6).SkipLast(1).Distinct().Count());
            Assert.Equal((null, null), (film.Find("tordag"), film.Find("samovar")));
        }

        Assert.Equal([GameContext.COMICS_REGEN_FIRST], viewer.Places);
        Assert.Equal(Enumerable.Range(1, 7).Select(click => $"Funnels_Tutor2_Battle_Click{click}"), viewer.Counted);
        AssertNothingIsLeft();
    }

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5), InlineData(6), InlineData(7)]
    public void It_waits_for_the_player_as_long_as_it_takes_and_can_then_be_left(int wait)
    {
        using var game = TestGame.Empty();
        GameSettings.EnableCasualAttackMode(false);
        viewer.Clicks = wait - 1;
        using (var film = new IntroScene(viewer))
        {
            Play(film, until: () => film.WaitsForPlayer);
            var (time, day) = (film.Time, Days.totalDaysPast);
            for (int second = 0; second < 60; second++)
                Step(film, 1);

            Assert.Equal((time, day), (film.Time, Days.totalDaysPast));
            Assert.InRange(viewer.Said.Count(text => text.StartsWith("Intro_Patience")), 0, 1);
            GameController.Instance.AutoSave(true);
            Assert.True(Session.Instance.SaveBeforeLeaving());
            film.Finish();
        }

        AssertNothingIsLeft();
        Assert.False(GameSettings.IsCasualAttackMode());
    }

    [Theory]
    [InlineData("An order is carried out in two days, and the film waits for both.", 2, 3, """
        { "At": 1, "ActorMove": { "Who": "tug", "X": 24, "Y": 0 } },
        { "At": 1, "Until": 2, "ExecuteScene": {} },
        { "At": 1.5, "WaitTask": { "Who": "tug" } }
        """)]
    [InlineData("Without an order there is nothing to wait for.", 1, 1, """
        { "At": 1, "Until": 2, "ExecuteScene": {} },
        { "At": 1.5, "WaitTask": { "Who": "tug" } }
        """)]
    [InlineData("One gun of two is forbidden, so a hull that stands a shot lasts two days.", 2, 2, """
        { "At": 1, "ActorAttack":
            { "Who": "gun", "Targets": ["nobody", "tug", "crate"], "ExceptWeapons": ["Treton"] } },
        { "At": 1, "Until": 2, "ExecuteScene": {} },
        { "At": 1.5, "WaitActorDie": { "Who": "tug" } }
        """)]
    [InlineData("A gun that doesn't reach is silent.", 1, 1, """
        { "At": 1, "ActorAttack": { "Who": "gun", "Targets": ["far"], "CheckDistance": true } },
        { "At": 1, "Until": 2, "ExecuteScene": {} }
        """)]
    [InlineData("Whoever is gone is not waited for.", 1, 1, """
        { "At": 1, "ActorDestroy": { "Who": "tug", "Quiet": true } },
        { "At": 1, "Until": 2, "ExecuteScene": {} },
        { "At": 1.5, "WaitActorDie": { "Who": "tug" } }
        """)]
    public void A_clip_waits_for_the_battle(string reason, int least, int most, string clips)
    {
        using var game = TestGame.Empty();
        var table = ConfigFile.Parse<IntroConfig>($$"""
            {
              "StarName": "Intro_Star", "StarRadius": 150, "Length": 3, "You": { "X": 20, "HullSize": 100 },
              "Ships": {
                "tug": { "X": 20, "Y": 0, "HullSize": 60, "Speed": 250 },
                "far": { "X": 40, "Y": 0, "HullSize": 60 },
                "gun": {
                  "X": 21, "Y": 1, "HullSize": 100, "Weapons": [{ "Damage": 40 }, { "Type": "Treton", "Damage": 40 }]
                }
              },
              "Loot": { "crate": { "X": 22, "Y": 0 } },
              "Film": [
                { "At": 0, "ActorSpawn": { "Who": "tug" } }, { "At": 0, "ActorSpawn": { "Who": "gun" } },
                { "At": 0, "ActorSpawn": { "Who": "far" } }, { "At": 0, "ActorSpawn": { "Who": "crate" } },
                {{clips}}
              ]
            }
            """, "IntroConfig.json");
        table.Constructor();
        using var film = new IntroScene(viewer, table);

        Play(film, until: () => film.IsFinished);

        Assert.True(Days.totalDaysPast >= least && Days.totalDaysPast <= most, $"{reason} {Days.totalDaysPast}");
        Assert.Equal(60, ((Character)film.Find("far")!).HullHitPoints());
        Assert.NotNull(film.Find("crate"));
    }

    private static void AssertNothingIsLeft()
    {
        Assert.True(GameSettings.IsTutorialComplete());
        Assert.False(GameController.Instance.IsGameStarted());
        Assert.Empty(Galaxy.Instance.starList);
        Assert.IsType<GlobalBrain>(ServiceLocator.Get<IGlobalBrainService>());
        Assert.Equal(SavedGameExistsResult.NotExists,
            ServiceLocator.Get<IBinarySaveService>().IsSavedGameExistsInFile(SaveFileType.Main));
    }

    private static void Play(IntroScene film, Func<bool> until)
    {
        for (int frame = 0; !until(); frame++)
        {
            Assert.True(frame < 120 / FrameTime, $"The film stands at {film.Time}.");
            Step(film, FrameTime);
        }
    }

    private static void Step(IntroScene film, float seconds)
    {
        WorldStart.Tick(seconds);
        film.Update(seconds);
        GameController.Instance.WaitForOtherStars();
    }

    /// <summary>Clicks what is lit, but only so many times.</summary>
    private sealed class Viewer : IIntroView, IPlayerFlow, ITelemetry
    {
        private readonly List<(Happening What, string Who)> told = [];

        public int Clicks { get; set; } = int.MaxValue;

        public List<string> Said { get; } = [];

        public List<GameContext> Places { get; } = [];

        public List<string> Counted { get; } = [];

        public IEnumerable<string> Told(Happening what) =>
            told.Where(each => each.What == what).Select(each => each.Who);

        public void Tell(Happening what, string who) => told.Add((what, who));

        public void Say(ActorSpawn speaker, string text) => Said.Add(text);

        public void LogEvent(string name, params (string Key, object Value)[] arguments) => Counted.Add(name);

        public void Light(Spot spot, string label, Action clicked) => Click(clicked);

        public void Talk(Character other, string text, string answer, Action answered) => Click(answered);

        public void SwitchTo(GameContext context, Action<bool>? done) => Places.Add(context);

        private void Click(Action clicked)
        {
            if (Clicks-- > 0)
                clicked();
        }
    }
}
