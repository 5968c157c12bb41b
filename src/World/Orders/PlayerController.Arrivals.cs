namespace Vexils.World.Orders;

public sealed partial class PlayerController
{
    public void ArriveAfterJump()
    {
        player.inWarp = false;
        GameController.Instance.AutoSave(true);
        if (player.StarRouteLength > 0)
            player.ContinueRoute();

        SendPathToMovie();
        // Whoever is called on arrival flies on after the talk.
        player.autoStartNextDay = player.OrderType == GlobalTaskType.JumpToStar;
        if (GameController.Instance.MayAutoStartNewDay())
            StartMovie();
    }

    public void EnterPort()
    {
        if (!player.isAlive)
            ShowPlayerGameOverWindow();
        else if (player.port is SpaceBase { isAlive: false } or { Owner: OwnerType.Rurer })
            new PlayerTakeOffCommand().Run();
        else if (player.IsLeavingPort)
            StartMovie();
    }
}
