using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Jammers;

/// <summary>Each level lets the next larger size of klings hear the jammer.</summary>
public sealed class UIJammerUpgradePanel : Column
{
    private readonly TechLevelStation station;
    private readonly KlingSizes sizes = new();
    private readonly Paragraph reach = new(size: TextSize.Note, colour: Palette.Dim);
    private readonly Label next = new PlainLabel { Margin = (0, 8, 0, 0) };
    private readonly Row prices;
    private readonly DeedButton forCredits;
    private readonly Paragraph warning = new("UI_Popup_Jammer_CreditsUpgradeUnavaliable".Translate(), TextSize.Label,
        Palette.Warning);

    public UIJammerUpgradePanel(TechLevelStation station)
    {
        (this.station, Width, Gap) = (station, Length.Fill, 8);
        forCredits = new DeedButton("", Icon.Up, () => Raising(GameCurrency.CREDITS), () =>
        {
            if (Orders.Do(Raising(GameCurrency.CREDITS)))
                Celebrate();
        });
        var forCubits = new DeedButton("", Icon.Up, () => Raising(GameCurrency.CUBITS_REAL), () => DeedQuestion.Ask(
            "UI_UpgradeJammer".Translate(), next.Text, "UI_Workshop_Upgrade".Translate(),
            Raising(GameCurrency.CUBITS_REAL), Icon.Up, Celebrate));
        prices = new Row { Width = Length.Fill, Gap = Sizes.SmallGap, Items = [forCredits, forCubits] };
        Add(sizes, reach, next, prices, warning, new Rule { Margin = (0, 8) });
    }

    /// <summary>The jammer has a new level.</summary>
    public Action? Raised { get; set; }

    public void Refresh()
    {
        int level = station.GetJammerLevel();
        bool isHighest = level >= TechLevelStation.MaxJammerLevel;
        sizes.Reached = level;
        reach.Text = isHighest ? "UI_Jammer_HeardByAll".Translate()
            : level == 1 ? "UI_Jammer_HeardBySmallest".Translate()
            : "UI_Jammer_HeardBySizes".Localize("<Count>", $"{level}");
        next.Text = isHighest ? "UI_Jammer_HighestLevel".Translate()
            : "UI_Jammer_Raise".Localize("<Level>", $"{level + 1}");
        prices.IsActive = !isHighest;
        warning.IsActive = !isHighest && station.IsJammerTurnedOn();
        forCredits.Face.Icon = warning.IsActive ? Icon.Lock : Icon.Up;
    }

    private Deed Raising(GameCurrency currency) =>
        Orders.UpgradingJammer(station, currency);

    private void Celebrate()
    {
        UIManager.Instance.ShowPopupMessage(MessagePopup.POSITIVE, "UI_Jammer_Raised".Translate());
        Raised?.Invoke();
    }
}
