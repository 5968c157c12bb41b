namespace Vexils.Game.Ui.Hud.Shortcuts;

/// <summary>What the panel and the strip both tell of the afterburner and the overdrive.</summary>
internal static class Drives
{
    public static int OverdriveCharges => ServiceLocator.Get<IBoosterService>().GetChargeCount(BoosterType.Overdrive);

    public static string OverdriveChargesText => OverdriveCharges > 99 ? "100+" : $"{OverdriveCharges}";

    /// <summary>In percent.</summary>
    public static float EngineCondition(Player player) => player.ship.Engine?.propDuration ?? 0;

    public static string EngineConditionText(Player player) => $"{EngineCondition(player):0} %";

    /// <summary>One that is on can always be switched off, even after a change of hull.</summary>
    public static bool HasAfterburner(Player player) =>
        player.ship.SlotCount(SlotType.Forsage) > 0 || player.IsForsageEnabled();

    /// <summary>The last charge runs on for a day after it is spent.</summary>
    public static bool HasOverdrive(Player player) => OverdriveCharges > 0 || player.IsPremiumOverdriveActive();
}
