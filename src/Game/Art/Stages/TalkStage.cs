using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Sky;

namespace Vexils.Game.Art.Stages;

/// <summary>Two ships that talk across a piece of sky, with room for the pilot's hoop between them.</summary>
public sealed class TalkStage : Stage
{
    private const float PixelsPerUnit = 84;

    /// <summary>From the left edge and the middle of the screen's height, in units.</summary>
    private static readonly Vector2 own = new(112, 266), other = new(914, -334);

    public TalkStage(Nebula sky) : base("Talk")
    {
        (Film.Bloom, Film.BloomFrom, Film.Vignette) = (.36f, 1.1f, .6f);
        Daylight.SunPosition = new Vector3(-300, 300, -60);
        Aim(new Vector3(0, 40, 34), Vector3.Zero);
        Camera.ParallelHeight = Screen.Height / PixelsPerUnit;
        Spawn(new NebulaLook(sky));
    }

    /// <summary>Where the ships are, in units of the screen: threads lead from them to the hoop.</summary>
    public static Vector2 OwnPlace => own + new Vector2(0, Screen.Height / 2);
    public static Vector2 OtherPlace => other + new Vector2(0, Screen.Height / 2);

    /// <param name="otherShip">None when nobody in particular is spoken to.</param>
    public void Show(HullModel ownShip, HullModel? otherShip, Owner? otherFlag)
    {
        Put(ownShip, OwnPlace, heading: 2.4f, Owner.You);
        if (otherShip is not null)
            Put(otherShip, OtherPlace, heading: -1.05f, otherFlag);
    }

    private void Put(HullModel hull, Vector2 point, float heading, Owner? flag) =>
        Spawn(new HullLook(hull) { Flag = flag, Thrust = .5f }, Camera.RayThroughUnits(point).MeetGround()!.Value)
            .Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, heading);
}
