namespace Vexils.World.Time;

/// <summary>
/// Reseeds the free generator at each stage of a day. What is drawn from it then follows from the galaxy and the date
/// alone: not from the thread that does the work, not from a load in between, not from what a screen has asked.
/// </summary>
internal static class DaySeeds
{
    // The steps of the player's star are the stages 0 to 49.
    public const int Decision = 50;
    public const int OtherStars = 51;
    public const int Bosses = 52;
    public const int Planning = 53;

    /// <summary>The evening, in which the player gives orders; a loaded game begins in it.</summary>
    public const int Orders = 54;

    public static void Enter(int stage) =>
        FreeRandom.Seed(
            GameController.Instance.seed * 486_187_739 + GameTimeController.Instance.totalDaysPast * 64 + stage);
}
