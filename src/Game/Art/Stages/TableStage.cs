using Vexils.Game.Art.Effects;

namespace Vexils.Game.Art.Stages;

/// <summary>A stage without perspective for what stands among panels, around a place on the screen.</summary>
public abstract class TableStage : Stage
{
    protected const float PixelsPerUnit = 300;

    protected TableStage(string name, Vector2 middle, SceneObject? parent = null) : base(name, parent)
    {
        Middle = middle;
        (Film.Bloom, Film.BloomFrom, Film.Vignette) = (.3f, 1.15f, .5f);
        (Camera.Near, Camera.Far) = (1, 60);
        Aim(new Vector3(0, 0, 30), Vector3.Zero);
        Table = Spawn(new Holder(this)).Object;
    }

    /// <summary>Where the table is, from the middle of the screen, in units.</summary>
    public Vector2 Middle { get; set; }

    /// <summary>How much of the table's height is seen, in units; unless set, as much as the screen is high.</summary>
    public float? ViewHeight { get; set; }

    /// <summary>Moves with <see cref="Middle"/>; all that stands on the stage is below it.</summary>
    protected SceneObject Table { get; }

    /// <summary>A place beside the middle of the table, in units of the screen.</summary>
    protected static Vector3 Beside(float x, float y) => new(x / PixelsPerUnit, -y / PixelsPerUnit, 0);

    /// <summary>A thing turned about its upright axis, and seen from a little above.</summary>
    protected static Quaternion Pose(float turn, float lean) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitX, lean) * Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn);

    /// <summary>Rings of thread on a floor below the middle, in light.</summary>
    protected void AddFloor(float radius, float drop, Colour light)
    {
        Table.Spawn(new GlowLook(light, radius * 1.35f / PixelsPerUnit) { Order = DrawOrder.Dust });
        for (int ring = 0; ring < 4; ring++)
            AddRing(Beside(0, drop), radius * (1 - .15f * ring), .33f, Palette.Thread.AsLight(.5f, .22f + .1f * ring));
    }

    /// <param name="flatness">Its height for a width of 1.</param>
    protected LineRenderer AddRing(Vector3 place, float radius, float flatness, Colour light, float halfWidth = .8f)
    {
        var ring = Table.Spawn(new LineRenderer
        {
            Order = DrawOrder.Orbits, HalfWidth = halfWidth, Dash = new Dash(12, .6f), Colours = [light],
        }, place);
        for (int i = 0; i <= 128; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 128);
            ring.Points.Add(new Vector3(cos, -sin * flatness, 0) * (radius / PixelsPerUnit));
        }
        return ring;
    }

    private sealed class Holder(TableStage stage) : Component
    {
        protected override void Update()
        {
            stage.Camera.ParallelHeight = (stage.ViewHeight ?? Screen.Height) / PixelsPerUnit;
            Transform.Position = Beside(stage.Middle.X, stage.Middle.Y);
        }
    }
}
