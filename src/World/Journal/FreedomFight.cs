namespace Vexils.World.Journal;

/// <summary>
/// The occupied stars for which the player has fought, or paid others to fight. Whoever had to leave before the end is
/// thanked too.
/// </summary>
public static class FreedomFight
{
    private const string EventType = "PlayerFightsForStar";
    private const int DaysRemembered = 365;

    private static IPlayerEventService Deeds => ServiceLocator.Get<IPlayerEventService>();

    public static void Remember(Star star)
    {
        Forget(star);
        Deeds.NewEvent(EventType).Add(star.id);
    }

    public static bool IsRemembered(Star star) => Deeds
        .FindAll(deed => IsFor(star, deed) && Galaxy.Instance.turn - deed.turn <= DaysRemembered).Count > 0;

    public static void Forget(Star star) => Deeds.Forget(deed => IsFor(star, deed));

    private static bool IsFor(Star star, PlayerEvent deed) => deed.type == EventType && deed.data.Contains(star.id);
}
