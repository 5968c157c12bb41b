namespace Vexils.Game.Ui;

public static class Cost
{
    /// <summary>
    /// Shows the price on a button. One that the player can't pay makes it dark, and tells what is missing.
    /// </summary>
    public static void SetCost(this PennantButton button, int price, GameCurrency currency = GameCurrency.CUBITS_REAL)
    {
        bool isCredits = currency == GameCurrency.CREDITS;
        var player = GameController.Instance.player;
        int missing = price - (isCredits ? player?.propMoney : player?.propPlatinum) ?? 0;
        button.Face.SetPrice(isCredits ? Icon.Credits : Icon.Cubits, price);
        button.Face.IsTooDear = missing > 0;
        if (missing <= 0)
            return;

        string why = isCredits
            ? "FormShop_NoMoney".Localize("<Money>", Numbers.Grouped(missing))
            : IAPManager.WhyTooFewCubits();
        (button.IsEnabled, button.Hint) = (false, $"{button.Hint} {why}".Trim());
    }
}
