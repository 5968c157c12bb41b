using Vexils.Game.Space;
using Vexils.Game.Space.Viewing;
using Vexils.Game.Space.Visuals;

namespace Vexils.Game.Tests.Space;

public class FilmTests
{
    private static TheMovie Movie => TheMovie.Instance;

    [Fact]
    public void The_players_way_is_drawn_and_then_flown() => GameFixture.InGame(game =>
    {
        var start = game.Player.Position;
        TestWindow.Keep("film-start");
        Assert.True(game.Orders.SetOrderMoveTo(start + new Vector2(6, -1.5f)));
        TestWindow.Step(2);
        Assert.NotEmpty(Movie.moviePlayer!.ShownPath);
        TestWindow.Keep("film-path");

        GameFixture.StartDay(1);
        GameTimeController.Instance.SetForcePause();
        Assert.Empty(Movie.moviePlayer.ShownPath);
        Assert.True(Vector2.Distance(Movie.moviePlayer.position, start) > .5f);
        TestWindow.Keep("film-flight");

        GameFixture.Settle();
        TestWindow.StepSeconds(1);
        Assert.True(Vector2.Distance(Movie.moviePlayer.position, game.Player.Position) < .01f);
        SpaceCameraController.Instance!.SwitchMinimap();
        TestWindow.StepSeconds(2);
        Assert.True(SpaceCameraController.Instance.IsFarView);
        TestWindow.Keep("film-far");
    });
}
