namespace Vexils.Engine.Cameras;

/// <summary>Carries a camera after a target or to a place, on a critically damped spring.</summary>
public sealed class CameraFollow : Component
{
    private Vector3 velocity;
    private float shownDistance, zoomVelocity;

    /// <summary>Before other late updates, which place labels by what the camera sees.</summary>
    public override int UpdateOrder => -100;

    /// <summary>While there is one, it sets the goal.</summary>
    public SceneObject? Target { get => field.OrNull(); set; }

    /// <summary>Where the camera wants to look.</summary>
    public Vector3 Goal { get; set; }

    /// <summary>Where it looks now.</summary>
    public Vector3 Focus { get; private set; }

    /// <summary>From the focus towards the camera.</summary>
    public Vector3 Direction { get; set => field = Vector3.Normalize(value); } = Vector3.UnitZ;

    public (float Least, float Most) DistanceLimits { get; set; } = (0, float.MaxValue);

    public float Distance { get => Math.Clamp(field, DistanceLimits.Least, DistanceLimits.Most); set; } = 30;

    /// <summary>About how long it takes to catch up; at 0 it sticks.</summary>
    public float SmoothTime { get; set; } = .2f;

    /// <summary>Lets go of the target and moves the picture at once, as a hand does.</summary>
    public void Pan(Vector3 offset)
    {
        Target = null;
        Goal = Focus + offset;
        (Focus, velocity) = (Goal, Vector3.Zero);
        Place();
    }

    /// <summary>Arrives at the goal and the distance at once.</summary>
    public void Snap()
    {
        if (Target is { } target)
            Goal = target.Transform.Position;
        (Focus, velocity, shownDistance, zoomVelocity) = (Goal, Vector3.Zero, Distance, 0);
        Place();
    }

    protected override void OnCreated() => Snap();

    protected override void LateUpdate()
    {
        if (SmoothTime <= 0)
        {
            Snap();
            return;
        }
        if (Target is { } target)
            Goal = target.Transform.Position;

        var gap = new Vector4(Focus - Goal, shownDistance - Distance);
        var speed = new Vector4(velocity, zoomVelocity);
        Spring.Pull(ref gap, ref speed, SmoothTime, Clock.Delta);
        (Focus, shownDistance) = (Goal + gap.AsVector3(), Distance + gap.W);
        (velocity, zoomVelocity) = (speed.AsVector3(), speed.W);
        Place();
    }

    private void Place()
    {
        Transform.Position = Focus + Direction * shownDistance;
        Transform.Face(-Direction);
    }
}
