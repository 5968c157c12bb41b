namespace Vexils.World.Talks.Marks;

/// <summary>
/// Asks for a mark where there is a page for it, at a good moment, and rarely. The present is for any answer: shops
/// forbid to pay for marks.
/// </summary>
public sealed partial class RateGameManager : IRateGameManager, IDisposable
{
    /// <summary>Whoever is back sooner has given no mark.</summary>
    private const float SecondsForAMark = 10;

    private const float SecondsBetweenSittings = 60;

    private const int MinYears = 2;

    /// <summary>Years since the galaxy began; after the last of them nobody asks any more.</summary>
    private static readonly int[] rateYears = [5, 10, 15, 20, 30, 50, 100];

    private int counter;
    private AnswerCode lastAnswer;
    private DateTime notBefore, notBeforeInGame;
    private bool hasAsked, hasFailed;
    private string condition = "";

    public bool Modified { get; private set; }

    public bool TimeToRate { get; private set; }

    private static AccountInfo Account => ServiceLocator.Get<IAccountService>().GetAccountInfo();

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    private static DateTime Now => ServiceLocator.Get<IDateTimeProvider>().UtcNow;

    private static int YearsPast => GameCalendar.YearsBetween(GameCalendar.GameDate(0), GameCalendar.GameDate());

    private static int RateYear => rateYears.LastOrDefault(year => year <= YearsPast, MinYears);

    public void ComeBack(float secondsAway) => hasAsked &= secondsAway <= SecondsBetweenSittings;

    public void ForceTimeToRate()
    {
        (TimeToRate, condition) = (true, "manual");
        (notBefore, notBeforeInGame) = (Now, GameCalendar.GameDate());
    }

    public void InjectToPlanetDialog(DialogContext talk)
    {
        talk.Answers.Add("RateGame_PlayerAsk", () => Begin(talk));
        Count("DialogAnswerOption_Appeared");
    }

    public void Serialize(SaveArchive archive)
    {
        archive.Value(1);
        archive.Value(ref counter);
        archive.Value(ref lastAnswer);
        notBefore = DateTime.FromBinary(archive.Value(notBefore.ToBinary()));
        notBeforeInGame = DateTime.FromBinary(archive.Value(notBeforeInGame.ToBinary()));
    }

    public void Saved() => Modified = false;

    private void Begin(DialogContext talk)
    {
        TimeToRate = false;
        var question = new RateGameDialog(talk, OnAnswer);
        bool isLetter = lastAnswer is AnswerCode.Report or AnswerCode.ReportLater or AnswerCode.DontWantReport;
        Count(hasFailed && lastAnswer == AnswerCode.Report ? "Window_Opened_Question_SendFeedback"
            : hasFailed ? "Window_Opened_Question_RateUs"
            : "Window_Opened_Question_LikeGame", ("condition_set", condition));
        if (!hasFailed)
            question.AskWhetherLiked(again: isLetter);
        else if (lastAnswer == AnswerCode.Report)
            question.AskForLetter(afterFailure: true);
        else
            question.AskForMark(afterFailure: true);
        hasFailed = false;
    }

    private void OnAnswer(RateGameDialog question, AnswerCode answer)
    {
        bool isFirst = answer != lastAnswer;
        if (answer != AnswerCode.None)
            Count($"Push_{answer}");
        switch (answer)
        {
            case AnswerCode.None:
                Postpone(isFirst ? TimeSpan.FromHours(1) : TimeSpan.FromDays(1));
                break;
            case AnswerCode.Like:
                question.AskForMark();
                break;
            case AnswerCode.NotLike:
                question.AskForLetter();
                break;
            case AnswerCode.Rate:
                counter++;
                GiveMark(question);
                break;
            case AnswerCode.Report:
                counter++;
                WriteLetter(question, isFirst);
                break;
            case AnswerCode.RateLater:
                Close(question, isFirst ? TimeSpan.FromHours(1) : TimeSpan.FromDays(1));
                break;
            case AnswerCode.DontWantRate:
                Close(question, TimeSpan.FromDays(isFirst ? 3 : 7));
                break;
            case AnswerCode.ReportLater:
                Close(question, TimeSpan.FromDays(isFirst ? 2 : 10));
                break;
            case AnswerCode.DontWantReport:
                Close(question, TimeSpan.FromDays(5));
                break;
        }

        lastAnswer = answer;
        Modified = true;
        GameController.Instance.AutoSave(false);
    }

    private void GiveMark(RateGameDialog question)
    {
        hasFailed = !Front.Flow.OpenMarkPage(secondsAway =>
            Thank(question, secondsAway > SecondsForAMark ? "RateGame_ThanksForRate" : "RateGame_Disbelief"));
        if (hasFailed)
        {
            question.SayFailed("RateGame_RateFailed", () => GiveMark(question));
            return;
        }

        Account.SetGameRated();
        question.Wait(() => Thank(question, "RateGame_ThanksForRate"));
    }

    private void WriteLetter(RateGameDialog question, bool isFirst)
    {
        hasFailed = !Front.Flow.CallSupport();
        if (hasFailed)
        {
            question.SayFailed("RateGame_ReportFailed", () => WriteLetter(question, isFirst));
            return;
        }

        Postpone(TimeSpan.FromDays(isFirst ? 2 : 10));
        PostponeInGame();
        Thank(question, "RateGame_ThanksForReport");
    }

    private void Close(RateGameDialog question, TimeSpan pause)
    {
        Postpone(pause);
        PostponeInGame();
        counter++;
        if (Account.RewardForRate)
            question.Finish();
        else
            Thank(question, "RateGame_Present");
    }

    private void Postpone(TimeSpan pause)
    {
        hasAsked = true;
        notBefore = Now + pause;
    }

    private void PostponeInGame()
    {
        int next = counter < 2 ? YearsPast : rateYears.FirstOrDefault(year => year > YearsPast, int.MaxValue);
        notBeforeInGame = next == int.MaxValue
            ? DateTime.MaxValue
            : GameCalendar.GameDate().AddYears(Math.Max(MinYears, next - YearsPast));
    }

    private void Count(string step, params (string, object)[] arguments) => Front.Telemetry.LogEvent(
        $"Funnel_RatingAndFeedback_DialogMotivate_{(counter < 1 ? "FirstShow" : "OtherShows")}_{step}",
        [.. arguments, ("condition_year", RateYear)]);
}
