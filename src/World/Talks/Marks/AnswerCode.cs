namespace Vexils.World.Talks.Marks;

/// <summary>What the player said when asked for a mark. Saves keep the numbers.</summary>
public enum AnswerCode
{
    /// <summary>Left without an answer.</summary>
    None,
    Like,
    NotLike,
    Rate,
    RateLater,
    DontWantRate,
    Report,
    ReportLater,
    DontWantReport,
}
