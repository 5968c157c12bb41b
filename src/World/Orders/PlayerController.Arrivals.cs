namespace Vexils.World.Orders;

public sealed partial class PlayerController
{
    public void ArriveAfterJump()
    {
        player.inWarp = false;
        GameController.Instance.AutoSave(true);
        string? whyStopped = player.WhyStopped;
        player.ContinueRoute(landsForFuel: true);
        if (player.TakeGoalInStar() is { } wanted)
            JournalRoutes.GoOnTo(wanted);

        // The next stretch is no new order: if the days stop here, the reason is still news.
        player.WhyStopped ??= whyStopped;
        SendPathToMovie();
        // Whoever is called on arrival flies on after the talk.
        player.autoStartNextDay = player.OrderType != GlobalTaskType.None;

        // Whoever has left during the jump wants to look around first.
        bool isJustLoaded = Clock.PlayedStar is null;
        if (!isJustLoaded && GameController.Instance.MayAutoStartNewDay() && !Clock.IsForcePause())
            StartMovie();
    }

    public void EnterPort()
    {
        if (!player.isAlive)
            ShowPlayerGameOverWindow();
        else if (player.port is SpaceBase { isAlive: false } or { Owner: OwnerType.Rurer })
            new PlayerTakeOffCommand().Run();
        else if (player.IsPremiumJumpToStar())
            StartMovie();
    }
}
