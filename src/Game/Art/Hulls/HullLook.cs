using Raylib_cs;
using Vexils.Game.Art.Models;

namespace Vexils.Game.Art.Hulls;

/// <summary>A ship or a station in a scene, with its flames and its flag.</summary>
public sealed class HullLook(HullModel hull) : ModelLook(hull.Model)
{
    /// <summary>How far ahead of a ship the gate of its jump opens, in its own units.</summary>
    public const float GateDistance = 1.5f;

    public HullModel Hull
    {
        get;
        set => (field, Model) = (value, value.Model);
    } = hull;

    /// <summary>Whose pennant it trails, or whose banner it hangs.</summary>
    public Owner? Flag { get; set; }

    public float FlagSize { get; set; } = 1;

    /// <summary>The length of its flames: 0 at rest, 1 at full speed.</summary>
    public float Thrust { get; set; }

    /// <summary>In place of the light of its livery.</summary>
    public Colour? FlameColour { get; set; }

    /// <summary>How far it has dived into a jump: at 1 it is a line in the gate, and gone.</summary>
    public float Dive { get; set; }

    /// <summary>Where the gate lies along its length: ahead of a ship that leaves, behind one that arrives.</summary>
    public float Gate { get; set; } = GateDistance;

    /// <summary>How far it has sunk towards a planet: at 1 it is a speck, and gone.</summary>
    public float Descent { get; set; }

    public bool IsSeen => IsRunning && Dive < 1 && Descent < 1;

    public override Matrix4x4 Place
    {
        get
        {
            if (Dive == 0 && Descent == 0)
                return base.Place;
            float size = (1 - .75f * Dive) * (1 - .93f * Descent);
            return Matrix4x4.CreateScale(size, size, size * (1 + 7 * Dive))
                * Matrix4x4.CreateTranslation(0, 0, Gate * Dive) * base.Place;
        }
    }

    protected override void OnCreated()
    {
        Object.AddComponent(new EngineFlames(this) { Order = DrawOrder.Trails });
        Object.AddComponent(new FlagOnMast(this) { Order = DrawOrder.Flags });
    }

    protected override void Draw(View view)
    {
        if (IsSeen)
            base.Draw(view);
    }

    protected override Texture2D? SetEmblem(ShaderProgram shader)
    {
        if (Hull.Emblem is not { } emblem)
            return base.SetEmblem(shader);
        shader.Set("emblem", new Vector4(emblem.X, emblem.Z, emblem.HalfSize, 1));
        shader.Set("emblemInIcons", Icons.PlaceOf(emblem.Icon));
        return Icons.Texture;
    }
}
