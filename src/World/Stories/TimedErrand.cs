namespace Vexils.World.Stories;

/// <summary>An errand that has to be done by a certain day.</summary>
public abstract class TimedErrand(string name) : Errand(name)
{
    protected int quest_complete;
    protected int quest_deadline;
    protected int quest_failed;

    protected bool IsLate => CurTurn() > quest_deadline;

    protected string Deadline => GameDateTxtByTurn(quest_deadline);

    /// <summary>The ruler asks for it on the first page, and the days count from then on.</summary>
    protected void TalkOfTask(int days) => Talk("DialogPlanet", () =>
    {
        quest_deadline = CurTurn() + days;
        DChange(0);
    });

    protected override void End(int outcome, string news)
    {
        if (outcome == Done)
            quest_complete = 1;
        else
            quest_failed = 1;
        base.End(outcome, news);
    }
}
