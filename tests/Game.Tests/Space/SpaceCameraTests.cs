/*
 * Tests the space camera inside a running game: zooming by wheel, dragging, and the return from
 * places it should not stay. Each test steers through TestHand or calls the camera directly, lets
 * TestWindow step time so that the motion can finish, and then compares the camera's place with
 * the player's ship or with the edge of the system.
 */
using Vexils.Game.Space;
using Vexils.Game.Space.Viewing;

namespace Vexils.Game.Tests.Space;

public class SpaceCameraTests
{
    private static readonly Vector2 emptySpace = new(1300, 400);

    private static SpaceCameraController Eye => SpaceCameraController.Instance!;

    [Fact]
    public void Single_notches_lead_from_the_ship_to_the_whole_system_and_back() => GameFixture.InGame(game =>
    {
        TestHand.Do(hand => hand.MoveTo(emptySpace));
        // Each notch must bring the camera further out within a second, so a notch without effect
        // fails here instead of looping forever.
        while (Eye.zoomDistance < Eye.zoomMaxDistance)
        {
            float before = Eye.zoomDistance;
            TestHand.Do(hand => hand.TurnWheel(-1));
            TestWindow.StepSeconds(1);
            Assert.True(Eye.zoomDistance > before);
        }

        Assert.True(Eye.IsFarView);
        Assert.False(TheMovie.Instance.moviePlayer!.Look.IsSeen);
        // Both points lie as far from the centre as the player does, one above and one below, so
        // the whole height of that circle has to be in view.
        Assert.All(
            [Vector2.UnitY * game.Player.Position.Length(), -Vector2.UnitY * game.Player.Position.Length()],
            point => Assert.True(Eye.Camera.View.Sees(LayerManager.ToWorldPos(point), 0)));
        TestWindow.Keep("film-far");

        Eye.SwitchMinimap();
        TestWindow.StepSeconds(2);
        Assert.True(TheMovie.Instance.moviePlayer.Look.IsSeen);
        Assert.Equal(0, Vector3.Distance(Eye.Position, TheMovie.Instance.moviePlayer.Place), .05f);
    });

    [Fact]
    public void A_drag_keeps_space_under_the_hand_and_the_next_day_finds_the_ship_again() => GameFixture.InGame(_ =>
    {
        var end = emptySpace + new Vector2(-500, 200);
        var held = Eye.ProjectPointOnSpaceLayer(emptySpace);
        TestHand.Drag(emptySpace, end);
        TestWindow.StepSeconds(1);
        // The point of space grabbed at the start must now lie under the spot where the hand let
        // go.
        Assert.Equal(0, Vector2.Distance(held, Eye.ProjectPointOnSpaceLayer(end)), .05f);

        GameFixture.PlayDay();
        Assert.Equal(0, Vector3.Distance(Eye.Position, TheMovie.Instance.moviePlayer!.Place), .05f);
    });

    [Fact]
    public void The_camera_comes_back_from_beyond_the_system() => GameFixture.InGame(game =>
    {
        Eye.LookAt(new Vector3(5000, 0, 0));
        TestWindow.StepSeconds(3);
        Assert.InRange(Eye.Position.X, 1, LayerManager.RangeToScene(game.Player.CurrentStar.diametr));
    });
}
