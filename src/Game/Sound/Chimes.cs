namespace Vexils.Game.Sound;

/// <summary>
/// The short signs of what goes on everywhere in the game: a day that begins, an errand that is done.
/// </summary>
public sealed class Chimes : Component
{
    /// <summary>Of days in a row only the first is rung in.</summary>
    private const double LongestDayInRow = 3;

    private double lastDay = double.NegativeInfinity;

    protected override void OnEnabled()
    {
        EventManager.AddListener<PlayerTurnEndEvent>(OnDayStarts);
        EventManager.AddListener<QuestEndedEvent>(OnQuestEnded, runOnMainThread: true);
    }

    protected override void OnDisabled()
    {
        EventManager.RemoveListener<PlayerTurnEndEvent>(OnDayStarts);
        EventManager.RemoveListener<QuestEndedEvent>(OnQuestEnded);
    }

    private void OnDayStarts(PlayerTurnEndEvent e)
    {
        // A new galaxy lives its first days on a worker, with nobody there to hear them; and a film has its own sounds.
        if (GameController.Instance.IsSimulation() || GameController.Instance.IsStaged)
            return;
        if (Clock.UnscaledTime - lastDay > LongestDayInRow)
            SoundManager.Play(SFXType.NewDay, volume: .6f);
        lastDay = Clock.UnscaledTime;
    }

    private static void OnQuestEnded(QuestEndedEvent quest)
    {
        if (quest.Status == QuestStatus.Finished)
            SoundManager.Play(SFXType.QuestDone);
    }
}
