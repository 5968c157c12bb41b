namespace Vexils.World.Characters.Greetings;

/// <summary>The two kinds of condition in the greeting tables; one that is left open accepts everything.</summary>
internal static class GreetingConditions
{
    public static bool Is(TalkYesNoAny wanted, bool fact) => !GreetingsConfig.CheckAlternative(wanted, !fact);

    public static bool In<T>(T[]? wanted, T value) => !GreetingsConfig.SafeNotContains(wanted, value);
}
