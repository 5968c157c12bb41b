using static Vexils.World.Tests.Saves.SaveFolder;

namespace Vexils.World.Tests.Saves;

public sealed class CaptainTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_last_captain_waits_as_soon_as_there_is_a_new_one_and_they_can_change_places()
    {
        Assert.True(Session.Instance.SaveBeforeLeaving());
        int day = game.Galaxy.turn;
        bool? made = null;
        Session.NextSeed = () => 2;
        Session.StartNewGame(TestGame.Captain with { Name = "Ida" }, success => made = success);
        Assert.True(LoadGameCommand.IsSavedGameExists, "whoever turns back now still finds the last game");
        Assert.True(ThreadHelper.PumpUntil(() => made is not null, TimeSpan.FromMinutes(2)));
        Assert.True(Session.Instance.SaveBeforeLeaving());
        Session.ResetGame();

        var tess = Assert.Single(Service.FindWaiting());
        Assert.Equal(("Tess", day), (LastFlight.Of(tess)!.Captain, tess.Turn));
        Assert.True(new ChangeCaptainCommand(tess.Uid).Completed().Success);
        Assert.Equal("Tess", game.Player.Name);

        var ida = Assert.Single(Service.FindWaiting());
        Assert.Equal("Ida", LastFlight.Of(ida)!.Captain);
        Session.ResetGame();
        Assert.True(new ChangeCaptainCommand(ida.Uid).Completed().Success);
        Assert.Equal("Ida", game.Player.Name);
    }

    [Theory]
    [InlineData("save")]
    [InlineData("save.good")]
    public void A_change_that_stops_half_way_costs_neither_captain(string obstacle)
    {
        Service.SaveAll(Marked(1));
        Service.CopyMainTo(SaveFileType.LastGood);
        Assert.True(Service.SetAside());
        Service.SaveAll(Marked(2));
        Service.CopyMainTo(SaveFileType.LastGood);
        var flying = Service.LoadMetadata(SaveFileType.Main, false)!.Uid;
        Directory.CreateDirectory(Path.Combine(Path.GetDirectoryName(Main)!, $"{flying}", obstacle, "in the way"));

        Assert.False(Service.BringBack(Service.FindWaiting().Single().Uid));
        _ = new BinSaveManager();
        Assert.Equal(2, MarkOf(Main));
        Assert.Single(Service.FindWaiting());
        Assert.NotEmpty(game.TakeErrors());
    }

    [Fact]
    public void A_copy_from_the_cloud_waits_with_the_captain_for_whom_it_came()
    {
        Service.SaveAll(Marked(1));
        Assert.True(Service.SetAside());
        Service.SaveAll(Marked(2));
        Service.CopyMainTo(SaveFileType.Cloud);
        Service.SaveAll(Marked(3));

        Assert.True(Service.BringBack(Service.FindWaiting().Single().Uid));
        Assert.Equal((1, false), (MarkOf(Main), Service.IsSavedGameFileExists(SaveFileType.Cloud)));
        Assert.True(Service.BringBack(Service.FindWaiting().Single().Uid));
        Assert.Equal((2, 3), (MarkOf(Main), MarkOf(PathOf(SaveFileType.Backup))));
    }

    [Fact]
    public void A_look_into_the_save_and_its_loading_take_turns()
    {
        Session.ResetGame();
        const int Times = 4;
        Parallel.Invoke(
            () => Assert.All(Enumerable.Range(0, Times), _ => Assert.NotNull(LastFlight.ReadRanking())),
            () => Assert.All(Enumerable.Range(0, Times), _ =>
                Assert.Equal(LoadGameResult.Ok, Service.LoadAll(out var _, SaveFileType.Main))));
        Assert.Equal("Tess", game.Galaxy.allActors[0].Name);
    }
}
