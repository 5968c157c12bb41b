namespace Vexils.Game.Ui.Hud.Bars;

/// <summary>Hull, fuel, speed and armour of the player's ship.</summary>
public sealed class ShipStats : Row
{
    private readonly Player player;
    private readonly Gauge hull = new(Icon.Hull, 14) { Hint = "UI_BottomBar_TipHull".Translate() };
    private readonly Gauge fuel = new(Icon.Fuel, 10) { Hint = "UI_BottomBar_TipFuel".Translate() };
    private readonly Amount speed = Plain(Icon.Speed, "UI_BottomBar_TipSpeed");
    private readonly Amount armour = Plain(Icon.Armour, "UI_BottomBar_TipArmour");
    private volatile bool isStale = true;

    public ShipStats(Player player)
    {
        (this.player, Anchor, Gap, Padding) = (player, Anchor.Left, 16, (8, 0));
        Add(hull, fuel, speed, armour);
        EventManager.AddListener<PlayerHoldChangedEvent>(OnHoldChanged);
    }

    /// <summary>The numbers follow as soon as the galaxy may be read.</summary>
    public void UpdatePlayerShipData() => isStale = true;

    protected override void Update()
    {
        if (!isStale || !GameController.Instance.IsGalaxyAtRest())
            return;
        isStale = false;
        var ship = player.ship;
        hull.Show(Math.Max(0, player.HullHitPoints()), ship.HullSize);
        fuel.Show(ship.FuelTank?.fuel ?? 0, ship.FuelTankCapacity);
        speed.Value = ship.dSpeed();
        armour.Value = player.HullDef;
        int eaten = ship.CalculateHullArmor(ship.propHull) - player.HullDef;
        armour.Hint = "UI_BottomBar_TipArmour".Translate()
            + (eaten > 0 ? "\n" + "UI_BottomBar_TipAcid".Localize("<Count>", $"{eaten}") : "");
    }

    protected override void OnDestroyed() => EventManager.RemoveListener<PlayerHoldChangedEvent>(OnHoldChanged);

    private static Amount Plain(Icon icon, string hint) =>
        new(icon, Palette.Neutral, TextSize.Button) { Hint = hint.Translate() };

    private void OnHoldChanged(PlayerHoldChangedEvent change) => UpdatePlayerShipData();
}
