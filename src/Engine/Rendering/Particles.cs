using System.Runtime.InteropServices;

namespace Vexils.Engine.Rendering;

/// <summary>Points of light that fly from its object and fade. Speeds and sizes grow with the object's scale.</summary>
public sealed class Particles : Renderer
{
    private readonly List<Particle> alive = [];
    private float owed;

    /// <summary>Particles a game second; at 0 there are only bursts.</summary>
    public float Rate { get; set; }

    public float Lifetime { get; set; } = 1;
    public float Radius { get; set; } = .1f;

    /// <summary>What all start with, in the object's own directions.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>The largest speed that each gets on top, in any direction.</summary>
    public float Scatter { get; set; } = 1;

    /// <summary>From birth to death, as light.</summary>
    public Colour[] Colours { get; set; } = [Colour.White, Colour.Clear];

    public int Count => alive.Count;

    public void Burst(int count)
    {
        var (place, size) = (Transform.Position, Transform.Size);
        var common = Vector3.Transform(Velocity, Transform.Rotation);
        for (int i = 0; i < count; i++)
            alive.Add(new Particle(place, (common + InBall() * Scatter) * size, 0));
    }

    protected override void OnDisabled() => alive.Clear();

    protected override void Update()
    {
        foreach (ref var particle in CollectionsMarshal.AsSpan(alive))
        {
            particle.Place += particle.Velocity * Clock.Delta;
            particle.Age += Clock.Delta / Lifetime;
        }
        alive.RemoveAll(static particle => particle.Age >= 1);

        owed += Rate * Clock.Delta;
        if (owed < 1)
            return;
        Burst((int)owed);
        owed %= 1;
    }

    protected override void Draw(View view)
    {
        if (alive.Count == 0)
            return;
        float size = Radius * Transform.Size;
        using var blend = Scope.Additive();
        using var shader = ShaderProgram.Flat("spark").Use();
        foreach (var particle in alive)
        {
            float radius = size * view.PixelsPerUnit(particle.Place);
            var corner = view.ToScreen(particle.Place) - new Vector2(radius);
            Quad.Draw(Quad.White, corner.X, corner.Y, 2 * radius, 2 * radius, Gradient.At(Colours, particle.Age));
        }
    }

    private static Vector3 InBall()
    {
        var chance = Random.Shared;
        Vector3 point;
        do point = new Vector3(chance.NextSingle(), chance.NextSingle(), chance.NextSingle()) * 2 - Vector3.One;
        while (point.LengthSquared() > 1);
        return point;
    }

    private record struct Particle(Vector3 Place, Vector3 Velocity, float Age);
}
