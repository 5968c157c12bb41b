namespace Vexils.World.Orders;

// What the two ways to fly faster cost: the afterburner wears the engine, the overdrive runs on bought charges.
public sealed partial class PlayerController
{
    public const int OverdriveChargesInPack = 10;

    /// <summary>In percent. At this condition or below, an engine bears no afterburner.</summary>
    private const float CriticalEngineCondition = 10;

    public bool BuyInstantOverdrive()
    {
        var pack = Premium(
            IAPManager.InstantOverdrive, () => Boosters.AddCharges(BoosterType.Overdrive, OverdriveChargesInPack));
        if (!Do(pack with { WaitsForDay = true }))
            return false;

        SetPremiumOverdriveEnabled(true);
        ReportPurchase("BoosterName_1".Translate());
        return true;
    }

    private static bool WarnOfEngine(string key)
    {
        Front.Notices.ShowPopupMessage(MessagePopup.NEGATIVE, key.Translate(), centered: true);
        return false;
    }

    private bool MayStartForsage() => player.ship.Engine switch
    {
        null => WarnOfEngine("FormRuins_NotEngine"),
        { propDuration: <= CriticalEngineCondition } => WarnOfEngine("UI_CriticalEngineCondition"),
        _ => true,
    };

    private bool StopForsageOfWornEngine()
    {
        if (!player.IsForsageEnabled() || player.ship.Engine is not { propDuration: <= CriticalEngineCondition } engine)
            return false;

        player.SetForsage(false);
        WarnOfEngine("UI_CriticalEngineCondition");
        if (engine.propDuration <= 0)
            WarnOfEngine("Items_Engine_BrokenInUse");
        return true;
    }
}
