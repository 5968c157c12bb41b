namespace Vexils.Game.Art.Stages;

/// <summary>
/// The part of a picture that stands still, in a light of its own. It is painted once, when all that belongs to it has
/// been made, and costs no more than a photograph from then on.
/// </summary>
/// <param name="camera">The picture's, from whose place it is painted.</param>
public sealed class Tableau(Camera camera) : Renderer
{
    /// <summary>While something is still missing, it is painted again and again.</summary>
    private const double SecondsBetweenTries = .3;

    /// <summary>Pixels for one of the window: it is painted so seldom that its edges may be smooth.</summary>
    private const float Fineness = 1.5f;

    private static readonly Vector2 design = new(Screen.DesignWidth, Screen.DesignHeight);

    private readonly List<Renderer> held = [];
    private RenderTarget? picture;
    private bool isWhole;
    private double tried;

    public override bool IsWhole => isWhole;

    /// <summary>Where its things stand, at the same places as in the picture.</summary>
    public Stage Stage { get; } = new("Tableau") { Camera = { DrawsItself = false, Background = Colour.Clear } };

    /// <summary>The only part that is kept, in units of the 1920 x 1080 in the middle; without one, all.</summary>
    public Rect? Part { get; init; }

    public float Opacity { get; set; } = 1;

    /// <summary>By how many units it has moved since it was painted.</summary>
    public Vector2 Shift { get; set; }

    protected override void OnCreated() => Stage.Parent = Object;

    protected override void Draw(View view)
    {
        var size = new Vector2(view.Width, view.Height) / view.Scale;
        var part = Part?.Moved((size - design) / 2) ?? new Rect(Vector2.Zero, size);
        int width = (int)MathF.Ceiling(part.Width * view.Scale), height = (int)MathF.Ceiling(part.Height * view.Scale);
        if (picture?.Width != width || picture.Height != height)
        {
            picture?.Dispose();
            (picture, isWhole, tried) = (RenderTarget.ForLight(width, height), false, 0);
        }

        if (!isWhole && (!Baking.IsBusy || Clock.RealTime > tried + SecondsBetweenTries))
            Paint(picture, view, part.Corner * view.Scale);
        var corner = (part.Corner + Shift) * view.Scale;
        using var _ = Scope.Premultiplied();
        Quad.Draw(picture, corner.X, corner.Y, width, height, Colour.FromVector(new Vector4(Opacity)));
    }

    protected override void OnDestroyed() => picture?.Dispose();

    private void Paint(RenderTarget target, View view, Vector2 corner)
    {
        var own = Stage.Camera;
        (own.Transform.Position, own.Transform.Rotation) = (camera.Transform.Position, camera.Transform.Rotation);
        (own.FieldOfView, own.ParallelHeight) = (camera.FieldOfView, camera.ParallelHeight);
        (own.Near, own.Far) = (camera.Near, camera.Far);
        float scale = MathF.Max(view.Scale, Fineness * Screen.PixelsPerUnit), finer = scale / view.Scale;
        using var fine = RenderTarget.ForScene((int)(view.Width * finer), (int)(view.Height * finer));

        Stage.IsActive = true;
        own.Draw(fine, scale);
        using (target.Draw())
        using (Scope.Opaque())
            Quad.Draw(fine, -corner.X, -corner.Y, view.Width, view.Height);

        Stage.Collect(held);
        isWhole = held.TrueForAll(static look => look.IsWhole);
        held.Clear();
        Stage.IsActive = !isWhole;
        tried = Clock.RealTime;
    }
}
