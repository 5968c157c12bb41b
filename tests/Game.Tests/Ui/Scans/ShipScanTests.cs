using Vexils.Game.Space.Hand;
using Vexils.Game.Ui.Items;
using Vexils.World.Tests;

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

    [Theory]
    [InlineData(Language.English, 1080)]
    [InlineData(Language.Russian, 720)]
    public void Who_would_join_is_marked_beside_the_ship_and_in_the_scan(Language language, int height)
    {
        Character vexil = null!;
        GameFixture.InGame(
            _ =>
            {
                SpaceSelection.Select(vexil);
                TestWindow.StepSeconds(1.5f);
                TestScreen.Keep("hud-would-join");
                Assert.Contains("UI_Target_WouldJoin".Translate(), TestHand.Texts());

                SpaceSelection.HideSelection();
                Assert.True(Front.Flow.OpenScreen(ScreenType.SCAN_SHIP, vexil));
                TestWindow.StepSeconds(1);
                TestScreen.Keep("scan-would-join");
                Assert.Contains("UI_Target_WouldJoin".Translate(), TestHand.Texts());
            },
            game =>
            {
                vexil = new Character();
                vexil.InitVexil(HullType.Vexil, game.Player.ship.homePlanet!, 5000);
                vexil.TakeOff(IMovieService.STEP_NOW);
                vexil.CurrentStar.RemoveCharacter(vexil);
                game.Player.CurrentStar.AddCharacter(vexil);
                vexil.ship.SetPosition(game.Player.Position + new Vector2(2, -1), 0);
                game.Player.SetSkillValue(SkillType.Leadership, 1);
                vexil.relations.SetRelationToVexil(game.Player, Relation.AverageGood);
                vexil.relations.CalculateToActor(game.Player);
            },
            height: height, language: language);
    }
}
