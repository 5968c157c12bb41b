using Vexils.Game.Ui.Hud.Bars;

namespace Vexils.Game.Ui.Workshop;

/// <summary>
/// Whether a module aboard waits for the player to find it a place. It lives as long as the bar, which comes and goes
/// with the port.
/// </summary>
public sealed class WorkshopNews : Component
{
    private bool wasOpen;

    private WorkshopNews()
    {
    }

    public static WorkshopNews? Current => PanelBottomController.Loaded is { } bar
        ? bar.Get<WorkshopNews>() ?? bar.AddComponent(new WorkshopNews())
        : null;

    public bool IsAny => !wasOpen && GameController.Instance.player!.ship.GetInventoryList()
        .Exists(static item => item.type == ItemType.MicroModule);

    public void See() => wasOpen = true;
}
