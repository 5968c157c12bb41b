using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Jammers;

/// <summary>For a broken jammer. Where klings or pirates rule, only cubits are offered.</summary>
public sealed class RepairPanel : SidePanel
{
    private readonly TechLevelStation station;
    private readonly DeedButton forCredits, forCubits;
    private readonly Paragraph onlyCubits = new("UI_Jammer_OnlyCubits".Translate(), colour: Palette.Warning)
    {
        Margin = (0, 0, 0, 16),
    };

    public RepairPanel(TechLevelStation station) : base("UI_RepairJammer".Translate())
    {
        (this.station, Rod) = (station, Palette.Gold);
        string text = "UI_Jammer_RepairKey".Translate();
        forCredits = new DeedButton(text, Icon.Repair, () => Orders.RepairingJammer(station, GameCurrency.CREDITS),
            kind: PennantKind.Gold) { Height = 58 };
        forCubits = new DeedButton(text, Icon.Repair, Repairing, () => DeedQuestion.Ask(
            "UI_RepairJammer".Translate(), "UI_Jammer_RepairWhy".Translate(), text, Repairing(), Icon.Repair,
            spot: new Spot(SpotName.RepairJammer, station)))
        {
            Height = 44,
        };
        Add(new Paragraph("UI_Jammer_RepairWhy".Translate(), colour: Palette.Straw) { Margin = (0, 6, 0, 16) },
            onlyCubits, forCredits, forCubits);
        forCredits.AsSpot(SpotName.RepairJammer, station);
        forCubits.AsSpot(SpotName.RepairJammer, about =>
            about == station && forCredits is not { IsActive: true, IsEnabled: true });
        Deed Repairing() => Orders.RepairingJammer(station, GameCurrency.CUBITS_REAL);
    }

    public override void Refresh() =>
        (forCredits.IsActive, onlyCubits.IsActive) = (station.TakesCreditsForRepair, !station.TakesCreditsForRepair);
}
