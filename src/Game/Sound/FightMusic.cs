namespace Vexils.Game.Sound;

/// <summary>
/// Lives with a star's film: from the first shot that the player fires or takes, the battle has the music, and lets it
/// go when the shooting is some days old.
/// </summary>
public sealed class FightMusic : Component
{
    private const int QuietDays = 2;

    /// <summary>Seconds. One shot and a flight would otherwise change the music twice in ten of them.</summary>
    private const float Shortest = 40;

    /// <summary>Seconds until the other battle has its turn. Fights that follow each other sooner share one.</summary>
    private const float Longest = 200;

    private static MusicTrack battle = MusicTrack.CHASE;
    private static double turnBegan = double.NegativeInfinity;

    private int daysSinceShot;
    private bool isFighting;
    private double fightBegan;

    /// <param name="isAttacked">The player's ship is the target, and the cabin sounds the alarm.</param>
    public void HearShot(bool isAttacked)
    {
        daysSinceShot = 0;
        bool isTurnOver = Clock.UnscaledTime - turnBegan > Longest;
        if ((isFighting && !isTurnOver) || GameController.Instance.IsStaged)
            return;

        if (isTurnOver)
        {
            battle = battle == MusicTrack.BATTLE ? MusicTrack.CHASE : MusicTrack.BATTLE;
            turnBegan = Clock.UnscaledTime;
        }

        MusicPlayer.GoOn(battle);
        if (isFighting)
            return;
        isFighting = true;
        fightBegan = Clock.UnscaledTime;
        if (isAttacked)
            SoundManager.Play(SFXType.Alarm);
    }

    protected override void OnEnabled() => EventManager.AddListener<PlayerTurnStartEvent>(OnEvening);

    protected override void OnDisabled() => EventManager.RemoveListener<PlayerTurnStartEvent>(OnEvening);

    private void OnEvening(PlayerTurnStartEvent e)
    {
        // The evening of the shot's own day doesn't count.
        if (!isFighting || daysSinceShot++ < QuietDays || Clock.UnscaledTime - fightBegan < Shortest)
            return;
        isFighting = false;
        MusicPlayer.Rest();
    }
}
