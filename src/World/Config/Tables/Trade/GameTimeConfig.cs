namespace Vexils.World.Config.Tables.Trade;

/// <summary>The calendar and a few spans of days.</summary>
[CompleteByDefault]
public sealed class GameTimeConfig : Config<GameTimeConfig>
{
    public int CriticalGameTime = 15000;

    /// <summary>The date of day <see cref="DayBeforeStart"/>, in days from 30 December 1899.</summary>
    public float FirstDate = 511341.5f;
    public int DayBeforeStart = 300;
    public int GameYearStart = 3300;
    public int MaxInvadeInertiaDay = 90;
    public int ActInvadeInertiaDay = 60;
    public int PlayerIgnoresActorDays = 10;

    /// <summary>Of a new game: when somebody seeks out a player whom nobody has called so far.</summary>
    public int FirstCallEarliestDay = 8;
    public int FirstCallLatestDay = 13;

    /// <summary>So long nobody begins to rob the player after the start of a game and after each call.</summary>
    public int QuietDaysAfterCall = 7;
}
