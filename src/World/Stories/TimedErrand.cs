namespace Vexils.World.Stories;

/// <summary>An errand that has to be done by a certain day.</summary>
public abstract class TimedErrand(string name) : Errand(name)
{
    protected int quest_complete;
    protected int quest_deadline;
    protected int quest_failed;

    protected bool IsLate => CurTurn() > quest_deadline;

    protected string Deadline => GameDateTxtByTurn(quest_deadline);
}
