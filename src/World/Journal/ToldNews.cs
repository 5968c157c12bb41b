namespace Vexils.World.Journal;

/// <summary>
/// News that are told once. The journal can't say whether they were: it forgets old news, and its entries can be
/// deleted.
/// </summary>
public static class ToldNews
{
    /// <summary>The first constellation that was charted had none until then.</summary>
    public const string KlingsOnFirstChart = "PlayerHeardOfKlingsOnFirstChart";

    /// <summary>So many days some news are not told again. Until then the journal keeps what they said.</summary>
    public const int Season = 90;

    /// <param name="news">By which they are known.</param>
    /// <param name="days">After so many they are news again.</param>
    public static bool WasTold(string news, int days = int.MaxValue) => ServiceLocator.Get<IPlayerEventService>()
        .FindAll(deed => deed.type == news && Galaxy.Instance.turn - deed.turn < days).Count > 0;

    public static void Tell(string news, string text, SuperClass? source)
    {
        ServiceLocator.Get<IPlayerEventService>().NewEvent(news);
        ServiceLocator.Get<IPlayerMessageService>().AddNewsMessage(text, source);
    }
}
