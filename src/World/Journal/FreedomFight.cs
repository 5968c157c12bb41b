namespace Vexils.World.Journal;

/// <summary>
/// The occupied stars for which the player has fought, or paid others to fight. Whoever had to leave before the end is
/// thanked too.
/// </summary>
public static class FreedomFight
{
    private const string EventType = "PlayerFightsForStar";
    private const int DaysRemembered = 365;

    public static void Remember(Star star)
    {
        var deed = Find(star);
        if (deed is null)
        {
            deed = ServiceLocator.Get<IPlayerEventService>().NewEvent(EventType);
            deed.Add(star.id);
        }

        deed.turn = Galaxy.Instance.turn;
    }

    public static bool IsRemembered(Star star) =>
        Find(star) is { } deed && Galaxy.Instance.turn - deed.turn <= DaysRemembered;

    public static void Forget(Star star) => Find(star)?.data.Clear();

    private static PlayerEvent? Find(Star star)
    {
        List<PlayerEvent> found = [];
        ServiceLocator.Get<IPlayerEventService>().QueryEvents(
            found, deed => deed.type == EventType && deed.data.Contains(star.id));
        return found.FirstOrDefault();
    }
}
