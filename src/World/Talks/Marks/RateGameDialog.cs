namespace Vexils.World.Talks.Marks;

/// <summary>The question for a mark, within a talk that goes on after it. It can be left at any point.</summary>
public sealed class RateGameDialog
{
    private readonly DialogContext talk;
    private readonly Action<RateGameDialog, AnswerCode> answered;
    private bool isOver;

    public RateGameDialog(DialogContext talk, Action<RateGameDialog, AnswerCode> answered)
    {
        (this.talk, this.answered) = (talk, answered);
        talk.DialogClosed += () => Send(AnswerCode.None);
    }

    public void AskWhetherLiked(bool again) => Say(
        again ? "RateGame_DoYouChangeYourMind" : "RateGame_DoYouLikeTheGame",
        ("RateGame_Answer_Yes", AnswerCode.Like), ("RateGame_Answer_No", AnswerCode.NotLike));

    public void AskForMark(bool afterFailure = false) => Say(
        afterFailure ? "RateGame_YourLastAttemptToRateFailed" : "RateGame_DoYouWantToRateTheGame",
        ("RateGame_Answer_WantRate", AnswerCode.Rate), ("RateGame_Answer_RateLater", AnswerCode.RateLater),
        ("RateGame_Answer_DontWantRate", AnswerCode.DontWantRate));

    public void AskForLetter(bool afterFailure = false) => Say(
        afterFailure ? "RateGame_YourLastAttemptToReportFailed" : "RateGame_DoYouWantToReportToDevelopers",
        ("RateGame_Answer_WantReport", AnswerCode.Report), ("RateGame_Answer_ReportLater", AnswerCode.ReportLater),
        ("RateGame_Answer_DontWantReport", AnswerCode.DontWantReport));

    /// <summary>Offers to try once more what has just failed.</summary>
    public void SayFailed(string key, Action tryAgain)
    {
        Say(key);
        talk.Answers.Add("RateGame_TryAgain", tryAgain);
        AddExit();
    }

    /// <summary>The player is looking elsewhere, and need not wait for the end.</summary>
    public void Wait(Action left)
    {
        isOver = true;
        Say("...");
        talk.Answers.Add("RateGame_Exit", left).IsMain = true;
    }

    public void SayLast(string key)
    {
        isOver = true;
        Say(key);
        AddExit();
    }

    public void Finish()
    {
        isOver = true;
        talk.SetFinished();
    }

    private void AddExit() => talk.Answers.Add("RateGame_Exit", Finish).IsMain = true;

    private void Say(string key, params (string Key, AnswerCode Code)[] answers)
    {
        talk.canGoBack = false;
        talk.Answers.Clear();
        talk.SetText(key.Translate());
        foreach (var (text, code) in answers)
            talk.Answers.Add(text, () => Send(code));
    }

    private void Send(AnswerCode answer)
    {
        if (!isOver)
            answered(this, answer);
    }
}
