namespace Vexils.Engine.Cameras;

/// <summary>What a camera sees at one moment, in a picture of some size. Points count from the top left.</summary>
public sealed class View
{
    /// <summary>Without perspective, light must arrive at a point very far away to be seen.</summary>
    private const float FarAway = 400;

    private Vector3 position;
    private float near, far, focalLength;

    /// <summary>The scene that is being looked at, for renderers that need its lights.</summary>
    public Scene Scene { get; private set; } = null!;

    public float Width { get; private set; }
    public float Height { get; private set; }

    /// <summary>Pixels of this picture for one unit of the interface: multiply the widths of lines by it.</summary>
    public float Scale { get; private set; }

    public bool IsParallel { get; private set; }
    public Vector3 Right { get; private set; }
    public Vector3 Up { get; private set; }

    /// <summary>Towards the viewer.</summary>
    public Vector3 Back { get; private set; }

    public Vector3 Eye => IsParallel ? position + Back * FarAway : position;

    /// <summary>How far in front of the camera a place is; negative behind it.</summary>
    public float DepthOf(Vector3 place) => Vector3.Dot(position - place, Back);

    public float PixelsPerUnit(Vector3 place) => PixelsPerUnitAt(DepthOf(place));

    /// <summary>A place behind the camera lands far outside the picture, on the side where it lies.</summary>
    public Vector2 ToScreen(Vector3 place)
    {
        var seen = Turn(place - position);
        return new Vector2(Width, Height) / 2 + new Vector2(seen.X, -seen.Y) * PixelsPerUnitAt(-seen.Z);
    }

    public Vector3 FromScreen(Vector2 point, float depth)
    {
        var aside = (point - new Vector2(Width, Height) / 2) / PixelsPerUnitAt(depth);
        return position + Right * aside.X - Up * aside.Y - Back * depth;
    }

    public Ray RayThrough(Vector2 point)
    {
        var start = FromScreen(point, near);
        return new Ray(start, Vector3.Normalize(FromScreen(point, far) - start));
    }

    /// <summary>A direction as the viewer sees it: x to the right, y up, z out of the screen.</summary>
    public Vector3 Turn(Vector3 direction) =>
        new(Vector3.Dot(direction, Right), Vector3.Dot(direction, Up), Vector3.Dot(direction, Back));

    /// <summary>Whether some of a ball may be in the picture.</summary>
    public bool Sees(Vector3 centre, float radius)
    {
        float depth = DepthOf(centre);
        if (depth + radius < near)
            return false;
        var seen = Turn(centre - position);
        var halfSize = new Vector2(Width, Height) / 2 / PixelsPerUnitAt(depth + radius);
        return MathF.Abs(seen.X) - radius < halfSize.X && MathF.Abs(seen.Y) - radius < halfSize.Y;
    }

    /// <summary>Forgets how near the solids are that were drawn so far: later ones will cover them.</summary>
    public static void ClearDepth()
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    internal View Aim(Camera camera, float width, float height, float scale)
    {
        var rotation = camera.Transform.Rotation;
        position = camera.Transform.Position;
        Back = -Vector3.Transform(Vector3.UnitZ, rotation);
        Up = Vector3.Transform(Vector3.UnitY, rotation);
        Right = Vector3.Cross(Up, Back);
        (Scene, Width, Height, Scale, near, far) = (camera.Scene, width, height, scale, camera.Near, camera.Far);
        IsParallel = camera.ParallelHeight > 0;
        focalLength = height /
            (IsParallel ? camera.ParallelHeight : 2 * MathF.Tan(float.DegreesToRadians(camera.FieldOfView) / 2));
        return this;
    }

    /// <summary>What follows is drawn in the world's coordinates, and against the depth buffer.</summary>
    internal void BeginSolids()
    {
        float width = Width / focalLength, height = Height / focalLength;
        var projection = IsParallel
            ? Matrix4x4.CreateOrthographic(width, height, near, far)
            : Matrix4x4.CreatePerspective(width * near, height * near, near, far);
        Use(projection, Matrix4x4.CreateLookTo(position, -Back, Up));
        Rlgl.EnableDepthTest();
    }

    /// <summary>What follows is drawn in the picture's pixels.</summary>
    internal void BeginFlats()
    {
        Use(Matrix4x4.CreateOrthographicOffCenter(0, Width, Height, 0, -1, 1), Matrix4x4.Identity);
        Rlgl.DisableDepthTest();
    }

    private static void Use(Matrix4x4 projection, Matrix4x4 modelView)
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(projection));
        Rlgl.SetMatrixModelView(Matrix4x4.Transpose(modelView));
    }

    private float PixelsPerUnitAt(float depth) => IsParallel ? focalLength : focalLength / MathF.Max(depth, near);
}
