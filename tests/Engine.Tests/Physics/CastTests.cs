/*
 * Checks rays and segments against balls, first one collider by itself and then a scene that has
 * to choose among several.
 */
using Vexils.Engine.Physics;

namespace Vexils.Engine.Tests.Physics;

public class CastTests
{
    /// <summary>
    /// Scaled by two, the ball reaches from 8 to 12. In the fourth row thickness widens its radius
    /// to 5, and 3 aside that leaves 10 - 4 = 6. A start inside gives 0, and a ball behind the
    /// start isn't met.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 100, 0, 8f)]
    [InlineData(0, 0, 7, 0, null)]
    [InlineData(0, 2.5f, 100, 0, null)]
    [InlineData(0, 3, 100, 3, 6f)]
    [InlineData(9, 0, 100, 0, 0f)]
    [InlineData(13, 0, 100, 0, null)]
    public void A_ray_meets_a_scaled_ball(float x, float y, float reach, float thickness, float? distance) =>
        TestWindow.Run(() =>
        {
            var ball = new SceneObject().Spawn(new SphereCollider(1), new Vector3(10, 0, 0));
            ball.Transform.LocalScale = new Vector3(2);

            Assert.Equal(distance, ball.Cast(new Ray(new(x, y, 0), Vector3.UnitX), reach, thickness)?.Distance);
        });

    [Fact]
    public void A_segment_hits_the_nearest_shown_ball_of_its_scene() => TestWindow.Run(() =>
    {
        var scene = new Scene("Test");
        // The farther ball is spawned first, so the order of hits has to come from distance.
        var far = scene.Spawn(new SphereCollider(1), new Vector3(9, 0, 0));
        var near = scene.Spawn(new SphereCollider(1), new Vector3(6, 0, 0));
        scene.Spawn(new SphereCollider(1), new Vector3(3, 0, 0)).Object.IsActive = false;
        new Scene("Other").Spawn(new SphereCollider(1), new Vector3(2, 0, 0));

        Assert.Equal(new Hit(near, new(5, 0, 0), -Vector3.UnitX, 5), scene.CastSegment(Vector3.Zero, new(20, 0, 0)));
        Assert.Equal([near, far], scene.CastAll(new Ray(Vector3.Zero, Vector3.UnitX)).Select(hit => hit.Collider));
    });
}
