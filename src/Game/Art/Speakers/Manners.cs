namespace Vexils.Game.Art.Speakers;

/// <summary>
/// What a speaker does while the captain reads: breathes, greets after a moment, stirs now and then, and turns to the
/// captain when there is something new to say.
/// </summary>
/// <param name="place">Where the bust stands.</param>
public sealed class Manners(Vector3 place) : Component
{
    private const float RestingTurn = .36f, Quickness = 4.5f, BreathSeconds = 14;

    private static readonly Gesture greeting = new(Turn: -.12f, Nod: .16f, Tilt: 0, Seconds: .7f);
    private static readonly Gesture attention = new(Turn: -.3f, Nod: .03f, Tilt: 0, Seconds: 2.4f);

    private static readonly Gesture[] stirs =
    [
        new(Turn: .26f, Nod: -.03f, Tilt: 0, Seconds: 1.6f), // towards the window
        new(Turn: -.1f, Nod: .02f, Tilt: .09f, Seconds: 2.2f),
        new(Turn: .04f, Nod: .11f, Tilt: -.03f, Seconds: 1.1f),
        new(Turn: -.34f, Nod: -.05f, Tilt: -.05f, Seconds: 1.4f),
    ];

    private Gesture gesture = greeting;
    private Vector3 pose;
    private float age, begins = 1;

    /// <summary>To be called when the words change.</summary>
    public void TurnToCaptain() => Begin(attention, age);

    protected override void OnCreated() => Stand();

    protected override void Update()
    {
        age += Clock.Delta;
        if (age > begins + gesture.Seconds)
            Begin(stirs[Random.Shared.Next(stirs.Length)], MathF.Max(8, age + 5 + 10 * Random.Shared.NextSingle()));
        var wanted = age < begins ? Vector3.Zero : new Vector3(gesture.Turn, gesture.Nod, gesture.Tilt);
        pose = Vector3.Lerp(pose, wanted, 1 - MathF.Exp(-Quickness * Clock.Delta));
        Stand();
    }

    private void Begin(Gesture next, float when) => (gesture, begins) = (next, when);

    private void Stand()
    {
        float breath = age / BreathSeconds * MathF.Tau;
        Transform.LocalPosition = place + Vector3.UnitY * (.005f * MathF.Sin(3 * breath));
        Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(
            RestingTurn + .035f * MathF.Sin(breath) + pose.X, pose.Y, pose.Z);
    }

    /// <summary>A pose in radians, and how long it is held.</summary>
    private readonly record struct Gesture(float Turn, float Nod, float Tilt, float Seconds);
}
