namespace Vexils.Game.Space.Hand;

/// <summary>The one thing in space that the player has picked: its panel is open and its marker drawn.</summary>
public static class SpaceSelection
{
    /// <summary>A ship, station, planet, star, asteroid, container or science module of the player's star.</summary>
    public static object? Selected { get; private set; }

    /// <summary>Also raised when the selected thing is picked again.</summary>
    public static event Action? Changed;

    /// <summary>Refused, with a word why, while the player can't give orders.</summary>
    public static bool Select(object thing)
    {
        if (!Orders.CanSetDecision(verbose: true))
            return false;
        Selected = thing;
        Changed?.Invoke();
        return true;
    }

    /// <summary>The selected thing isn't what it was, so its panel is made anew.</summary>
    public static void Refresh()
    {
        object? thing = Selected;
        HideSelection();
        Selected = thing;
        Changed?.Invoke();
    }

    public static void HideSelection()
    {
        if (Selected is null)
            return;
        Selected = null;
        Changed?.Invoke();
    }
}
