using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Windows;

/// <summary>Something that can be paid in credits or in cubits. No key spends cubits.</summary>
public sealed class UIBuyPremiumItem : MessageWindow
{
    /// <param name="pay">Without it the prices are only shown, and the text should say why.</param>
    /// <param name="spot">Whoever was led here is led on to what can be paid.</param>
    public UIBuyPremiumItem(
        string title, string text, Icon icon, string itemId, Action<GameCurrency>? pay, Spot? spot = null)
        : base(MyPrefabType.Popup_BuyPremiumItem, title, text, icon)
    {
        AddCloseButton();
        PennantButton[] offers =
        [
            Offer("UI_Window_PayCubits", PennantKind.Plain, GameCurrency.CUBITS_REAL),
            Offer("UI_Window_PayCredits", PennantKind.Gold, GameCurrency.CREDITS),
        ];
        Answers.Add(offers);
        if (spot is not null)
            Array.FindLast(offers, offer => offer.IsEnabled)?.AsSpot(spot.Name, spot.About);
        if (pay is not null)
            Missing = string.Join('\n', offers.Select(offer => offer.Hint).OfType<string>());

        PennantButton Offer(string key, PennantKind kind, GameCurrency currency)
        {
            var shortcut = kind == PennantKind.Gold ? Key.Enter : Key.None;
            var button = Answer(key.Translate(), kind, shortcut, () => pay?.Invoke(currency));
            button.SetCost(IAPManager.GetPremiumItemPrice(itemId, currency), currency);
            button.IsEnabled &= pay is not null;
            return button;
        }
    }
}
