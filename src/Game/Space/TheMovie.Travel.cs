using Vexils.Game.Space.Viewing;
using Vexils.Game.Space.Visuals;

namespace Vexils.Game.Space;

// Ships that come and go: through ports, jumps and black holes.
public sealed partial class TheMovie
{
    private bool isPlayerDiving;
    private bool isJumpAsked;

    /// <summary>Brings the player's ship out of its jump. Call it when the new star can be seen.</summary>
    public void PlayArrival()
    {
        if (player is null || visibleStar is null)
            return;
        Arrive(player);
        UIManager.Instance.ShowStarName(visibleStar.logic.name);
    }

    private void Land(ActorLandEvent landing)
    {
        if (Remove(landing.actor) is not MovieActor ship)
            return;
        ship.SinkInto(FindMovieObject(landing.port));
        Fx.Landing(ship, isTakingOff: false, ship.gameObject.Destroy);
    }

    private void TakeOff(TakeOffEvent takeOff)
    {
        if (Show(takeOff.actor) is not MovieActor ship)
            return;
        if (FindMovieObject(takeOff.actor.prevPort) is { } port)
            ship.RiseFrom(port);
        Fx.Landing(ship, isTakingOff: true);
    }

    private void Depart(Character actor)
    {
        if (Remove(actor) is not MovieActor ship)
            return;
        isPlayerDiving |= actor == player;
        Fx.Warp(ship, isArriving: false, () => FinishDive(ship));
    }

    private void Arrive(Character actor)
    {
        if (Show(actor) is not MovieActor ship)
            return;
        Fx.Warp(ship, isArriving: true);
        if (actor == player || actor.masterPartner == player)
            Front.Readouts.UpdatePartnersPanel();
    }

    private void PassHole(JumpBlackholeEvent jump)
    {
        if (jump.jumpIn)
        {
            Show(jump.actor)?.Grow();
        }
        else if (Remove(jump.actor) is MovieActor ship)
        {
            isPlayerDiving |= jump.actor == player;
            ship.SinkInto(FindMovieObject(jump.hole));
            Fx.Landing(ship, isTakingOff: false, () => FinishDive(ship));
        }
    }

    private void FinishDive(MovieActor ship)
    {
        ship.gameObject.Destroy();
        isPlayerDiving &= ship.logic != player;
    }

    /// <summary>Goes by where the player is, not by what was shown, so that no jump can be left unfinished.</summary>
    private void FinishPlayersJump()
    {
        if (isJumpAsked || isPlayerDiving || !Days.dayFinished || player is not { isAlive: true }
            || player.IsLanded() || !IsLeftBehind)
            return;

        isJumpAsked = true;
        SpaceCameraController.Instance?.UnsetFollow();
        Front.Flow.SwitchTo(GameContext.SPACE);
    }
}
