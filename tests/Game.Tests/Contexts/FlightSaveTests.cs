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

    [Fact]
    public void No_deed_in_port_waits_longer_than_a_minute_for_its_save() => GameFixture.InGame(game =>
    {
        int SavedCredits() =>
            ServiceLocator.Get<IBinarySaveService>().LoadMetadata(SaveFileType.Main, false)!.Credits;
        for (int deed = 0; deed < 3; deed++)
        {
            Assert.True(game.Orders.Do(new Deed(() => { }, new Price(10))));
            TestWindow.StepSeconds(25);
        }

        GameFixture.Settle();
        Assert.Equal(game.Player.propMoney, SavedCredits());
    }, game => game.Player.CheatLand(game.Player.ship.homePlanet!));
}
