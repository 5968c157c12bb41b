using Vexils.Game.Art.Finish;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Stages;

namespace Vexils.Game.Tests.Art;

/// <summary>Contact sheets of what the generators make, for a person to look through.</summary>
internal static class Sheets
{
    public static void Run(Action test) => TestWindow.Run(() =>
    {
        Model.Cache = new MeshCache(Path.Combine(TestWindow.Artifacts, "cache", "meshes"));
        test();
    });

    /// <summary>A dark stage without perspective, seen at the slant of space.</summary>
    public static Stage Table(float pixelsPerUnit)
    {
        var stage = new Stage("Sheet") { Film = { Bloom = .4f }, Daylight = { SunPosition = new(-300, 300, -60) } };
        stage.Camera.ParallelHeight = Screen.DesignHeight / pixelsPerUnit;
        stage.Camera.Background = Palette.Ink;
        stage.Aim(new Vector3(0, 40, 34), Vector3.Zero);
        return stage;
    }

    public static T Put<T>(this Stage stage, T look, Vector2 point) where T : Component =>
        stage.Spawn(look, stage.Camera.RayThroughUnits(point).MeetGround()!.Value);

    /// <summary>Fails unless something clearly brighter than the ground lies near each point.</summary>
    public static void AssertShows(this Picture picture, IEnumerable<Vector2> points, int reach = 30) =>
        Assert.All(points, point => Assert.Contains(
            picture.Cut((int)point.X - reach, (int)point.Y - reach, 2 * reach, 2 * reach).Pixels,
            pixel => pixel.R + pixel.G + pixel.B > 150));
}
