using Vexils.Game.Ui.Hud.Bars;

namespace Vexils.Game.Ui.Market;

/// <summary>
/// In which groups this port sells something better than the ship has, as long as the player hasn't looked; of
/// artefacts that is a matter of taste. It lives as long as the bar, which comes and goes with the port.
/// </summary>
public sealed class ShopNews : Component
{
    private readonly HashSet<ToggleEquipGroups> better;
    private bool wasOpen;

    private ShopNews()
    {
        var player = GameController.Instance.player!;
        better =
        [
            .. (player.port?.GetEquipmentList() ?? [])
                .Where(item => ItemComparison.IsBetterThanFitted(item, player.ship))
                .Select(item => Item.GetToggleEquipGroupByType(item.type))
                .Where(group => group != ToggleEquipGroups.Artefacts),
        ];
    }

    public static ShopNews? Current =>
        PanelBottomController.Loaded is { } bar ? bar.Get<ShopNews>() ?? bar.AddComponent(new ShopNews()) : null;

    public bool IsAny => !wasOpen && better.Count > 0;

    public bool Has(ToggleEquipGroups group) => better.Contains(group);

    public void See(ToggleEquipGroups group)
    {
        wasOpen = true;
        better.Remove(group);
    }
}
