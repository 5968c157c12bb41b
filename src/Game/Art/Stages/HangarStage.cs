using Vexils.Game.Art.Finish;
using Vexils.Game.Art.Halls;
using Vexils.Game.Art.Hulls;

namespace Vexils.Game.Art.Stages;

/// <summary>
/// A hangar with the ships that stand in it. The player's has berth 0, in front; it turns when told to.
/// </summary>
public sealed class HangarStage : Stage
{
    /// <summary>A ship's height and half its length, in the radius of its berth.</summary>
    private const float ShipHeight = .36f, ShipReach = .75f;

    private static readonly Berth[] berths =
    [
        new(new(-1.5f, .5f, 2.7f), Heading: .85f, Radius: 1.75f),
        new(new(-4.4f, .5f, -1), Heading: .6f, Radius: 1.35f),
        new(new(-1.8f, .55f, -4.6f), Heading: .2f, Radius: 1.5f),
        new(new(2.2f, .55f, -1.4f), Heading: -.5f, Radius: 1.45f),
        new(new(5.2f, .5f, -5.7f), Heading: -.45f, Radius: 1.4f),
    ];

    private readonly HullLook?[] ships = new HullLook?[berths.Length];
    private readonly HangarLook room;

    public HangarStage(Hangar hangar, SceneObject? parent = null) : base("Hangar", parent)
    {
        (Film.Bloom, Film.BloomFrom, Film.Vignette) = (.3f, 1.15f, .6f);
        Camera.FieldOfView = 31;
        Aim(new Vector3(.9f, 4.1f, 13), new Vector3(.9f, .75f, 0));
        hangar.Light.ShineFrom(Daylight);
        room = Spawn(new HangarLook(hangar, [.. berths.Select(berth => berth.Place with { Y = berth.Radius })]));
    }

    public static int BerthCount => berths.Length;

    /// <summary>Shows a ship in a berth, in place of the one before.</summary>
    public void Moor(int berth, HullModel hull)
    {
        ships[berth]?.Object.Destroy();
        var (place, heading, radius) = berths[berth];
        var ship = ships[berth] = Spawn(new HullLook(hull), place);
        ship.Transform.LocalScale = new Vector3(radius * .84f);
        room.ShipCount = Math.Max(room.ShipCount, berth + 1);
        Turn(berth, heading);
    }

    /// <summary>Turns a ship further about its upright axis, by so many radians.</summary>
    public void Turn(int berth, float angle)
    {
        if (ships[berth] is { } ship)
            ship.Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle);
    }

    /// <summary>Where a name plate touches its ship, in units of the screen.</summary>
    public Vector2 TopOf(int berth) =>
        Camera.ToUnits(berths[berth].Place + Vector3.UnitY * (berths[berth].Radius * ShipHeight));

    /// <summary>The near edge of the ring on the floor.</summary>
    public Vector2 FootOf(int berth) =>
        Camera.ToUnits((berths[berth].Place + Vector3.UnitZ * berths[berth].Radius) with { Y = 0 });

    /// <summary>What a ship covers of the screen, for clicks on it.</summary>
    public Rect AreaOf(int berth)
    {
        var (place, _, radius) = berths[berth];
        var reach = new Vector2(1, .55f) * (radius * ShipReach * Camera.View.PixelsPerUnit(place));
        return new Rect(Camera.ToUnits(place) - reach, reach * 2);
    }

    private readonly record struct Berth(Vector3 Place, float Heading, float Radius);
}
