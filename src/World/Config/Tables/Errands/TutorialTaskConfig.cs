namespace Vexils.World.Config.Tables.Errands;

/// <summary>The small tasks that the ship's voice suggests: in which order, and what they pay.</summary>
public sealed class TutorialTaskConfig : Config<TutorialTaskConfig>
{
    /// <summary>Seconds after which a needle that nobody follows gives up; lists take longer to read.</summary>
    public float _guidanceExpirationPeriod = 15;
    public float _readingPeriod = 60;

    /// <summary>Of those that fit, the first is offered.</summary>
    public TutorialTaskReward[] _tasks = [];
}
