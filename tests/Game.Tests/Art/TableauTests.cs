using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Stages;

namespace Vexils.Game.Tests.Art;

public sealed class TableauTests
{
    /// <summary>One frozen thing lies in another, and each where it lay: the ship before the sun.</summary>
    [Fact]
    public void What_is_painted_once_looks_like_what_is_painted_in_every_frame() => TestWindow.Run(() =>
    {
        var live = Take(stage => AddAll(stage, add => add()));
        var frozen = Take(stage => stage.Freeze(() => AddAll(stage, add => stage.Freeze(add))));
        Assert.InRange(Difference(live, frozen), 0, 4);
        Assert.True(Difference(live, Take(_ => { })) > 10);
    }, 960, 540);

    private static void AddAll(Stage stage, Action<Action> wrap)
    {
        stage.Spawn(new SunLook(StarKind.All[3], 1.8f));
        wrap(() => stage.Spawn(new HullLook(Shipyard.Ship(Owner.Dirud, HullRole.Warrior)))
            .Transform.LocalScale = new Vector3(1.8f));
    }

    private static Picture Take(Action<Stage> setUp)
    {
        var stage = new Stage("Test");
        stage.Aim(new(0, 5, 6), Vector3.Zero);
        setUp(stage);
        var picture = TestWindow.Keep("tableau");
        stage.Destroy();
        return picture;
    }

    /// <summary>Steps of a 256-step colour, on average.</summary>
    private static double Difference(Picture one, Picture other) => one.Pixels.Zip(other.Pixels)
        .Average(pair => Math.Abs(pair.First.R - pair.Second.R) + Math.Abs(pair.First.B - pair.Second.B));
}
