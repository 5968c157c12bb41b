namespace Vexils.Game.Tests.Contexts;

public sealed class FlightSaveTests
{
    [Fact]
    public void A_long_flight_is_saved_every_few_days_without_a_word() => GameFixture.InGame(game =>
    {
        var saves = ServiceLocator.Get<IBinarySaveService>();
        string file = saves.GetSavedGamePath(SaveFileType.Main);
        int SavedTurn() => saves.LoadMetadata(SaveFileType.Main, true)?.Turn ?? 0;
        File.Delete(file);
        for (int day = 0; day < 6; day++)
            GameFixture.PlayDay();

        Assert.InRange(game.Galaxy.turn - SavedTurn(), 0, 2);
        Assert.DoesNotContain("UI_GameController_GameSaved".Translate(), TestHand.Texts());
    });
}
