using static Vexils.World.Tests.Saves.SaveFolder;

namespace Vexils.World.Tests.Saves;

public sealed class OldLayoutTests
{
    public static TheoryData<int, int> Versions =>
        [.. Enumerable.Range(2, SerializationSettings.Version - 1).Select(layout => (SaveVersionOf(layout), layout))];

    [Theory]
    [MemberData(nameof(Versions))]
    public void AGalaxyInEachLayoutThatEverWasLoadsAndLivesADay(int saveVersion, int layout)
    {
        using var game = TestGame.InSpace();
        game.PlayDays(3);
        byte[] before = SaveFileContent.GatherServices().Save().ToArray();
        byte[] old = SaveFileContent.GatherServices().SaveAs(saveVersion, layout);
        Assert.Equal(before, SaveFileContent.GatherServices().Save().ToArray());

        var file = new SolidSavedGameFile();
        file.WriteMeta(SavedGameMeta.CreateNew());
        file.WriteGame(old);
        if (layout < SerializationSettings.Version_ExactResume)
            Array.Clear(file.Bytes, 26, 38);

        var (turn, actors, money) = (game.Galaxy.turn, game.Galaxy.allActors.Count, game.Player.money);
        GameController.ResetGame();
        File.WriteAllBytes(Main, file.Bytes);
        Assert.Equal(LoadGameResult.Ok, Service.LoadAll(out var meta, SaveFileType.Main));
        GameController.Instance.StartLoadedGame(meta);
        Assert.Equal((turn, actors, money), (game.Galaxy.turn, game.Galaxy.allActors.Count, game.Player.money));
        game.PlayDays(1);
    }

    private static int SaveVersionOf(int layout) => layout switch
    {
        2 => 27,
        < 10 => 28,
        < 20 => 31,
        < 30 => 32,
        < 40 => 33,
        < 50 => 34,
        _ => GameHead.SaveVersion,
    };
}
