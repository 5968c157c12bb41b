namespace Vexils.World.Orders;

public sealed partial class PlayerController
{
    public bool SetOrderScanCharacter(Character actor)
    {
        if (!MayActInSpace(verbose: true) || (actor.masterPartner != player && !CheckScanner(actor)))
            return false;

        Front.Flow.OpenScreen(ScreenType.SCAN_SHIP, actor);
        return true;
    }

    public bool SetOrderTalkToActor(Character actor) => actor != player && SetSpaceOrder(() =>
    {
        if (actor.masterPartner != player && !player.IsEnoughRadar(actor))
            return Refuse("Help_TalkOutRange");

        Front.Flow.PlayerTalksTo(actor);
        return true;
    });

    public void TruceWithActor(Character actor)
    {
        Front.Movie.UpdateMinimapIcon(actor);
        SendPathToMovie();
    }

    private bool CheckScanner(Character actor)
    {
        if (!player.IsEnoughRadar(actor))
            return Refuse("Help_ScanOutRange");
        if (player.ship.Scaner is not { } scanner || player.ship.Radar is null)
            return Refuse("Help_ScanImpossible");
        if (scanner.Broken())
            return Refuse("Items_Scaner_BrokenInUse");
        return player.MayScan(actor) || Refuse("Help_ScanPowerLow");
    }
}
