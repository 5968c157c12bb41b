/*
 * Checks when the player is asked for a mark, what each answer leads to and how long the next
 * question waits. Survey holds the state, and TimeToRate tells whether the question is due.
 * FinishQuest fires the event that can make it due, while Ask forces it and opens the question in
 * a port. Page stands in for the player's side: it decides whether the mark page opens and keeps
 * the callback that reports the return, which the tests call themselves.
 */
using Vexils.World.Tests.Characters;

namespace Vexils.World.Tests.Talks;

public sealed class MarkQuestionTests
{
    private readonly Page page = new();

    private static IRateGameManager Survey => ServiceLocator.Get<IRateGameManager>();

    private static int Weapons(TestGame game) => game.Player.ship.GetWeapons().Count;

    [Fact]
    public void It_is_asked_at_a_good_moment_and_only_where_there_is_a_page()
    {
        using var game = TestGame.Start();
        FinishQuest();
        Assert.False(Survey.TimeToRate);

        Front.Flow = page;
        // A failed quest is no good moment, even with a page there; a finished one is, until the
        // next take-off.
        EventManager.FireEvent(new QuestEndedEvent(0, QuestType.SendLetter, QuestStatus.Fail));
        Assert.False(Survey.TimeToRate);
        FinishQuest();
        Assert.True(Survey.TimeToRate);
        EventManager.FireEvent(new PlayerTakeOffEvent());
        Assert.False(Survey.TimeToRate);
    }

    [Theory]
    [InlineData("RateGame_Answer_No", "RateGame_Answer_DontWantReport")]
    [InlineData("RateGame_Answer_No", "RateGame_Answer_WantReport")]
    [InlineData("RateGame_Answer_Yes", "RateGame_Answer_RateLater")]
    [InlineData("RateGame_Answer_Yes", "RateGame_Answer_WantRate")]
    public void Any_answer_earns_the_present_and_the_next_question_waits_for_years(string opinion, string answer)
    {
        using var game = TestGame.Start();
        Front.Flow = page;
        int before = Weapons(game);
        var talk = Ask();
        Choose(talk, opinion, answer);
        // Only the answer that opens the mark page leaves a callback, so for the others nothing is
        // called. The 60 is long enough away to be believed, unlike the 3 in a later test.
        page.Return?.Invoke(60);
        Assert.Equal(before + 1, Weapons(game));
        Choose(talk, "RateGame_Exit");
        Assert.True(talk.finished);

        game.SaveAndLoad();
        FinishQuest();
        Assert.False(Survey.TimeToRate);
        // Ask forces the question although it is not due, to show that a second answer brings no
        // second weapon.
        talk = Ask();
        Choose(talk, opinion, answer);
        Assert.Equal(before + 1, Weapons(game));
    }

    [Theory]
    [InlineData(5477, 2)]
    [InlineData(5478, 5)]
    public void From_the_third_answer_on_the_next_question_waits_for_a_round_year(int turn, int years)
    {
        using var game = TestGame.Start();
        Front.Flow = page;
        game.Galaxy.turn = turn;
        for (int times = 0; times < 3; times++)
            Choose(Ask(), "RateGame_Answer_No", "RateGame_Answer_DontWantReport");
        ServiceLocator.Get<IDateTimeProvider>().TimeShift = 10 * 86400;
        Survey.ComeBack(secondsAway: 61);

        // The cast drops the fraction: 5477 + 730 gives 6207 for two years, and 5478 + 1826 gives
        // 7304 for five. The checks keep two days away from the day itself, at 6205 and 6209 in
        // the first case.
        int due = turn + (int)(years * 365.25f);
        game.Galaxy.turn = due - 2;
        FinishQuest();
        Assert.False(Survey.TimeToRate);
        game.Galaxy.turn = due + 2;
        FinishQuest();
        Assert.True(Survey.TimeToRate);
    }

    [Fact]
    public void Whoever_is_back_at_once_is_not_believed_and_a_page_that_fails_can_be_tried_again()
    {
        using var game = TestGame.Start();
        Front.Flow = page;
        // The page refuses to open at first, so there is no callback and the talk has to offer
        // another try.
        page.Opens = false;
        var talk = Ask();
        Choose(talk, "RateGame_Answer_Yes", "RateGame_Answer_WantRate");
        Assert.Equal("RateGame_RateFailed".Translate(), talk.GetBigText());
        page.Opens = true;
        Choose(talk, "RateGame_TryAgain");
        page.Return!(3);
        Assert.Equal("RateGame_Disbelief".Translate(), talk.GetBigText());
    }

    [Fact]
    public void It_can_be_left_without_a_word()
    {
        using var game = TestGame.Start();
        Front.Flow = page;
        var talk = Ask();
        // Closing without an answer counts as being asked: the next finished quest does not bring
        // the question back.
        talk.OnClose();
        Assert.True(talk.finished);
        FinishQuest();
        Assert.False(Survey.TimeToRate);
    }

    [Fact]
    public void In_space_a_friend_asks()
    {
        using var game = TestGame.InSpace();
        var window = new TalkWindow();
        game.Spawn(TShipType.Transport).ship.position = game.Player.Position + Vector2.One;
        ShortcutTable.Take("Everybody here loves you");
        ShortcutTable.Take("Somebody asks for a mark");
        // Gives the friend up to 20 days to call. If no chat opens, the comparison of the text
        // below fails.
        for (int day = 0; day < 20 && !window.IsSpaceChatActive; day++)
            game.PlayDays(1);
        Assert.Equal("RateGame_DoYouLikeTheGame".Translate(), window.Current.GetBigText());
        window.Leave();
        Assert.False(Survey.TimeToRate);
    }

    private static void FinishQuest() =>
        EventManager.FireEvent(new QuestEndedEvent(0, QuestType.SendLetter, QuestStatus.Finished));

    /// <summary>
    /// Works only while the player is in a port, whose dialogue it opens. The question is forced
    /// before Init, so that the answer leading to it is there to choose.
    /// </summary>
    private static DialogContext Ask()
    {
        ShortcutTable.Take("To a council");
        Survey.ForceTimeToRate();
        var talk = PortDialog.Of(GameController.Instance.player!.port!)!;
        talk.Init();
        Choose(talk, "RateGame_PlayerAsk");
        return talk;
    }

    /// <summary>
    /// Takes the answers in order, looking each up among those the previous one has led to. One
    /// that is missing throws and lists what was on offer, which tells more than a null reference
    /// would.
    /// </summary>
    private static void Choose(DialogContext talk, params string[] answers)
    {
        foreach (string answer in answers)
            talk.Choose(talk.Answers.Find(answer) ?? throw new InvalidOperationException(
                $"There is no {answer}, but {string.Join(", ", talk.Answers)}"));
    }

    private sealed class Page : IPlayerFlow
    {
        public bool Opens { get; set; } = true;

        public Action<float>? Return { get; private set; }

        public bool HasMarkPage => true;

        public bool OpenMarkPage(Action<float> back)
        {
            // A failed attempt also clears an earlier callback, so a test cannot come back from a
            // page that never opened.
            Return = Opens ? back : null;
            return Opens;
        }

        public bool CallSupport() => Opens;
    }
}
