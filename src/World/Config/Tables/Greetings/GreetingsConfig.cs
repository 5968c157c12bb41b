namespace Vexils.World.Config.Tables.Greetings;

/// <summary>The special greetings of governments and ships, and the two tests that their conditions share.</summary>
public sealed class GreetingsConfig : Config<GreetingsConfig>
{
    public GovGreetingsInfo[] governmentGreetings = [];
    public ShipGreetingsInfo[] shipGreetings = [];

    public GovGreetingsInfo[] GovGreetings => governmentGreetings;

    public ShipGreetingsInfo[] ShipGreetings => shipGreetings;

    /// <summary>Callers pass the negation of their statement and drop the candidate on true.</summary>
    public static bool CheckAlternative(TalkYesNoAny value, bool yesCondition) => value switch
    {
        TalkYesNoAny.Yes => yesCondition,
        TalkYesNoAny.No => !yesCondition,
        _ => false,
    };

    /// <summary>True when the list sets a condition and the value fails it.</summary>
    public static bool SafeNotContains<T>(T[]? list, T val) => list is { Length: > 0 } && Array.IndexOf(list, val) < 0;
}
