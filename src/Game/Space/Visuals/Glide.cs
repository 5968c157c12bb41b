namespace Vexils.Game.Space.Visuals;

/// <summary>
/// Carries its object a moment behind where the film wants it. That one lag gives every flight a soft start and a
/// soft stop, joins days without a seam, and smooths what the world reports only once a step.
/// </summary>
public sealed class Glide : Component
{
    private const float UsualLag = .1f, TurnLag = .09f;

    /// <summary>Nearer than this it stands, or the last crumbs of the way would keep its flames alight.</summary>
    private const float Arrived = 1e-3f;

    private Vector3 velocity;

    /// <summary>After the film's tick, and before cameras and labels look.</summary>
    public override int UpdateOrder => -50;

    public Vector3 Goal { get; set; }

    /// <summary>While there is one, it is the goal.</summary>
    public SceneObject? Leader { get => field.OrNull(); set; }

    /// <summary>Radians from the scene's z towards its x.</summary>
    public float GoalYaw { get; set; }

    /// <summary>Seconds.</summary>
    public float Lag { get; set; } = UsualLag;

    public float Yaw { get; private set; }

    /// <summary>Radians a second.</summary>
    public float TurnRate { get; private set; }

    /// <summary>Units of the scene a second.</summary>
    public float Speed => velocity.Length();

    public void Snap() => (Transform.Position, Yaw, velocity) = (Goal, GoalYaw, Vector3.Zero);

    public void ResetLag() => Lag = UsualLag;

    protected override void Update()
    {
        float seconds = Clock.Delta;
        if (seconds <= 0)
            return;
        if (Leader is { } leader)
            Goal = leader.Transform.Position;

        float turn = MathF.IEEERemainder(GoalYaw - Yaw, MathF.Tau) * (1 - MathF.Exp(-seconds / TurnLag));
        (Yaw, TurnRate) = (Yaw + turn, turn / seconds);

        Vector4 gap = new(Transform.Position - Goal, 0), speed = new(velocity, 0);
        if (gap == Vector4.Zero && speed == Vector4.Zero)
            return;

        Spring.Pull(ref gap, ref speed, Lag, seconds);
        if (gap.Length() < Arrived && speed.Length() < Arrived / Lag)
            gap = speed = Vector4.Zero;
        (Transform.Position, velocity) = (Goal + gap.AsVector3(), speed.AsVector3());
    }
}
