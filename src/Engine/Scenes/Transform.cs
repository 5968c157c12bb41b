namespace Vexils.Engine.Scenes;

/// <summary>Where an object stands in the world. Y is up; models look along Z.</summary>
public sealed class Transform(SceneObject holder)
{
    public Vector3 LocalPosition { get; set; }
    public Quaternion LocalRotation { get; set; } = Quaternion.Identity;
    public Vector3 LocalScale { get; set; } = Vector3.One;

    public Vector3 Position
    {
        get => Parent?.ToWorld(LocalPosition) ?? LocalPosition;
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Parent is { } parent ? parent.Rotation * LocalRotation : LocalRotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    public Vector3 Scale => Parent is { } parent ? parent.Scale * LocalScale : LocalScale;

    /// <summary>The largest of the three scales in the world, for what must stay round.</summary>
    public float Size
    {
        get
        {
            var scale = Vector3.Abs(Scale);
            return MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        }
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>From the object's own coordinates to the world's.</summary>
    public Matrix4x4 Matrix
    {
        get
        {
            var local = Matrix4x4.CreateScale(LocalScale) * Matrix4x4.CreateFromQuaternion(LocalRotation);
            local.Translation = LocalPosition;
            return Parent is { } parent ? local * parent.Matrix : local;
        }
    }

    private Transform? Parent => holder.Parent?.Transform;

    public Vector3 ToWorld(Vector3 point)
    {
        var inParent = Vector3.Transform(point * LocalScale, LocalRotation) + LocalPosition;
        return Parent?.ToWorld(inParent) ?? inParent;
    }

    public Vector3 ToLocal(Vector3 point)
    {
        var inParent = Parent?.ToLocal(point) ?? point;
        return Vector3.Transform(inParent - LocalPosition, Quaternion.Inverse(LocalRotation)) / LocalScale;
    }

    /// <summary>Turns the nose towards a direction. No direction leaves it as it is.</summary>
    /// <param name="bank">Radians of roll about the nose.</param>
    public void Face(Vector3 direction, float bank = 0)
    {
        if (direction == Vector3.Zero)
            return;
        float level = new Vector2(direction.X, direction.Z).Length();

        // Straight down, the far side of the plane of flight is up in the picture, as from any slant.
        float yaw = level > 0 ? MathF.Atan2(direction.X, direction.Z) : MathF.PI;
        Rotation = Quaternion.CreateFromYawPitchRoll(yaw, MathF.Atan2(-direction.Y, level), bank);
    }

    public void LookAt(Vector3 place) => Face(place - Position);
}
