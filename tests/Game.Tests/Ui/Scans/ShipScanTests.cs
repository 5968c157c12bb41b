using Vexils.Game.Ui.Items;

namespace Vexils.Game.Tests.Ui.Scans;

public sealed class ShipScanTests
{
    [Theory]
    [InlineData(Language.English, 1080)]
    [InlineData(Language.Russian, 720)]
    public void It_shows_what_is_fitted_and_changes_nothing(Language language, int height) => GameFixture.InGame(game =>
    {
        ulong before = WorldHash.Of(game.Galaxy);
        var pilot = game.Galaxy.allActors.First(actor => actor.shipType == TShipType.Pirate);
        Assert.True(Front.Flow.OpenScreen(ScreenType.SCAN_SHIP, pilot));
        TestWindow.StepSeconds(1);
        TestScreen.Keep("scan");
        Assert.Contains(pilot.Name, TestHand.Texts());
        Assert.Contains(pilot.ship.GetEquipedWeapons()[0].propName, TestHand.Texts());
        Assert.All(SceneObject.GetAll<PlaceMark>().Where(mark => mark.IsSeen),
            mark => Assert.Equal(mark.Place.Item is not null, mark.IsEnabled));
        Assert.Equal(before, WorldHash.Of(game.Galaxy));
    }, height: height, language: language);
}
