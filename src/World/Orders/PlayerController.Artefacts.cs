namespace Vexils.World.Orders;

// Unlike orders, these act at once.
public sealed partial class PlayerController
{
    public bool DropBomb()
    {
        if (!MayActInSpace(verbose: true)
            || player.ship.FindInInventory(item => item.type == ItemType.ArtefactBomb) is not { } bomb)
            return false;

        player.DropLoot(IMovieService.STEP_NOW, bomb, true);
        return true;
    }

    public bool ActivateZavudidozozi()
    {
        if (!MayActInSpace(verbose: true)
            || player.ship.FindInInventory(item =>
                item.type == ItemType.ArtefactZavudidozozi) is not ArtefactZavudidozozi drone)
            return false;

        drone.Use(player);
        UseUp(drone);
        return true;
    }

    public bool ActivateTransmitter()
    {
        if (!MayActInSpace(verbose: true))
            return false;
        if (player.IllRadiation())
            return Refuse("FormShip_UseTransmitterReject");
        if (!player.ActivateTransmitter())
            return Refuse("FormShip_UseTransmitterSilence", MessagePopup.NEUTRAL);

        Front.Notices.ShowPopupMessage(
            MessagePopup.POSITIVE, "FormShip_UseTransmitter".Localize("<Star>", player.CurrentStar.name));
        return true;
    }

    public bool CreateBlackHole()
    {
        if (player.ship.FindArtefact(item => item.type == ItemType.ArtBlackHole) is not { } artefact
            || !MayActInSpace(verbose: true)
            || Galaxy.Instance.CreateBlackHole(player.CurrentStar) is not { } hole)
            return false;

        var deed = ServiceLocator.Get<IPlayerEventService>().NewEvent("PlayerUsesSubportal");
        deed.Add(hole.id);
        deed.Add(hole.TurnCreate);
        Front.Movie.AddEvent(new HoleOpenEvent(IMovieService.STEP_NOW, hole));
        UseUp(artefact);
        Front.Notices.ShowPopupMessage(MessagePopup.POSITIVE, "Gameplay_SubportalActivated_Text".Translate());
        return true;
    }

    public bool SetChameleon(RurerSeries series)
    {
        if (player.chameleon)
            return DeactivateChameleon();
        if (!MayActInSpace(verbose: true))
            return false;

        player.ActivateChameleon(series);
        return player.chameleon;
    }

    public bool DeactivateChameleon()
    {
        if (!MayActInSpace(verbose: true))
            return false;

        player.DeactivateChameleon();
        return true;
    }

    public bool SwitchChameleon(RurerSeries series)
    {
        if (player.chameleon && player.chameleonSeries == series)
            return DeactivateChameleon();

        return player.GetChameleonCount(series) > 0
            && (!player.chameleon || DeactivateChameleon())
            && SetChameleon(series);
    }

    public void DropDominatorAttackOrders()
    {
        foreach (var kling in player.CurrentStar.allActorsList.OfType<Rurer>())
        {
            if (!kling.IsRurerBoss() && kling.GetLastAttackedChar() == player)
                kling.SetOrderNone();
        }

        player.ResetChameleonDetect();
    }

    private void UseUp(Item artefact)
    {
        player.ship.RemoveFromStorage(artefact, true);
        player.UpdateInventory();
    }
}
