using Vexils.Game.Art.Models;

namespace Vexils.Game.Art.Planets;

/// <summary>
/// A turning planet in its scene's daylight: one square, one shader. It begins with tiny maps and has finer ones
/// baked as it grows in the picture.
/// </summary>
public sealed class PlanetLook : Renderer
{
    /// <summary>Room for the glow of the air around the planet, in radii.</summary>
    private const float GlowSize = 1.55f;

    /// <summary>Planets have less glare than painted metal, and get their light from lower down.</summary>
    private const float SunShare = .89f, SunHeightShare = .58f;

    private static readonly Vector3 ringAxis = Vector3.Normalize(new(.28f, .9f, .1f));

    private readonly PlanetDesign design;
    private PlanetMaps? maps, finerMaps;
    private BeltLook? belt;

    public PlanetLook(PlanetDesign design, float radius)
    {
        this.design = design;
        (Radius, Rotation, Order) = (radius, design.Rotation, DrawOrder.Planets);
    }

    public float Radius { get; set; }

    /// <summary>How far it has turned about its own axis, in radians.</summary>
    public float Rotation { get; set; }

    /// <summary>Radians a game second.</summary>
    public float Spin { get; set; } = .04f;

    /// <summary>The width in texels of the maps that it begins with, which a frame has to wait for.</summary>
    public int FirstMap { get; init; } = 128;

    /// <summary>The width in texels beyond which its maps are not sharpened.</summary>
    public int FinestMap { get; set; } = 4096;

    /// <summary>A light of its own in place of the scene's.</summary>
    public PlanetLight? Light { get; set; }

    public override bool IsWhole => finerMaps is null;

    /// <summary>Shows what a race has built around it by a level of technology, which may be nothing.</summary>
    public void ShowBelt(Owner race, int level)
    {
        belt?.Object.Destroy();
        belt = level < Belt.FirstLevel
            ? null
            : Object.Spawn(new BeltLook(Belt.Build(race, Math.Min(level, Belt.LastLevel)), this));
    }

    protected override void Update() => Rotation = (Rotation + Spin * Clock.Delta) % MathF.Tau;

    protected override void OnDestroyed()
    {
        maps?.Dispose();
        finerMaps?.Dispose();
    }

    protected override void Draw(View view)
    {
        var place = Transform.Position;
        float radius = Radius * Transform.Size, halfSize = MathF.Max(GlowSize, (design.Ring?.Outer ?? 0) * 1.06f);
        if (!view.Sees(place, radius * halfSize))
            return;
        float pixels = radius * view.PixelsPerUnit(place);
        var shown = MapsFor(pixels);

        var shader = ShaderProgram.Flat("planet");
        shader.Set("halfSize", halfSize);
        Describe(shader, view, Light ?? LightIn(view, place));
        using var blend = Scope.Premultiplied();
        using var _ = shader.Use();
        shader.Set("clouds", shown.Clouds);
        var corner = view.ToScreen(place) - new Vector2(pixels * halfSize);
        Quad.Draw(shown.Surface, corner.X, corner.Y, 2 * pixels * halfSize, 2 * pixels * halfSize);
    }

    private static PlanetLight LightIn(View view, Vector3 place)
    {
        var daylight = Daylight.In(view);
        var toSun = (daylight.SunSeenFrom(place) - place) * new Vector3(1, SunHeightShare, 1);
        return new PlanetLight(view.Turn(toSun), daylight.Sun * SunShare, Ambient: new(.030f, .045f, .075f));
    }

    private PlanetMaps MapsFor(float radiusInPixels)
    {
        maps ??= new PlanetMaps(design, FirstMap).Finished();
        if (finerMaps is { IsDone: true })
        {
            maps.Dispose();
            (maps, finerMaps) = (finerMaps, null);
        }

        // Sharpen in steps: a large map takes seconds on a slow machine.
        int wanted = (int)BitOperations.RoundUpToPowerOf2((uint)MathF.Min(radiusInPixels * 5, FinestMap));
        if (finerMaps is null && wanted > maps.Width)
            finerMaps = new PlanetMaps(design, Math.Min(wanted, maps.Width * 8));
        return maps;
    }

    private void Describe(ShaderProgram shader, View view, PlanetLight light)
    {
        shader.Set("turn", new Vector3(design.Tilt, design.Lean, Rotation));
        shader.Set("toSun", Vector3.Normalize(light.ToSun));
        shader.Set("sunLight", light.Sun);
        shader.Set("ambient", light.Ambient);
        shader.SetLight("air", design.Air);
        shader.Set("cloudCover", design.CloudCover);
        shader.Set("lavaGlow", design.Kind == SurfaceKind.Lava ? 1.3f : 0);
        shader.Set("lowestTown", design.Kind is SurfaceKind.SeaAndLand or SurfaceKind.Desert ? .545f : .39f);
        shader.SetLight("cityLight", design.CityLight ?? Colour.Black);
        shader.Set("cityDetail", design.CityDetail);
        shader.Set("seed", design.Seed);
        var ring = design.Ring;
        shader.Set("ring", ring is null ? Vector3.Zero : new Vector3(ring.Inner, ring.Outer, ring.Opacity));
        if (ring is null)
            return;
        shader.Set("ringNormal", view.Turn(ringAxis));
        shader.SetLight("ringInks", ring.First, ring.Second);
    }
}

/// <summary>Where the sun is, as the viewer sees it: x to the right, y up, z out of the screen.</summary>
public readonly record struct PlanetLight(Vector3 ToSun, Vector3 Sun, Vector3 Ambient);
