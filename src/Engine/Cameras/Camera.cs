namespace Vexils.Engine.Cameras;

/// <summary>Looks along its object's nose at the scene it stands in, and draws that scene's renderers.</summary>
public sealed class Camera : Component
{
    /// <summary>More rows than this cost much and show nothing new.</summary>
    private const float MostRows = 2160;

    private static readonly List<Camera> running = [];

    private readonly List<Renderer> renderers = [];
    private readonly View pictureView = new(), unitView = new();
    private RenderTarget? light, kept;
    private Sight keptSight;

    /// <summary>Pixels of a scene for one of the window: below 1 for weak machines, above for smooth edges.</summary>
    public static float Resolution { get; set => field = Math.Clamp(value, .25f, 2); } = 1;

    /// <summary>In place of the common resolution, for small pictures that can afford more.</summary>
    public float? OwnResolution { get; set; }

    /// <summary>Degrees from the bottom of the picture to its top.</summary>
    public float FieldOfView { get; set; } = 33;

    /// <summary>Above 0 the camera has no perspective and sees this many units from bottom to top.</summary>
    public float ParallelHeight { get; set; }

    public float Near { get; set; } = 1;
    public float Far { get; set; } = 1000;

    /// <summary>One bit for each render layer that it sees.</summary>
    public int LayerMask { get; set; } = ~0;

    /// <summary>A clear background lets through what was drawn before.</summary>
    public Colour Background { get; set; } = Colour.Black;

    public IFinish? Finish { get; set; }

    /// <summary>Cameras with higher numbers draw over the others.</summary>
    public int Order { get; set; }

    /// <summary>The cameras under it are spared their work; their scenes go on unseen.</summary>
    public bool HidesOthers { get; set; }

    /// <summary>Its part of the window, in shares of the window's width and height.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>False for a camera that draws only when <see cref="Draw"/> is called, as inside a widget.</summary>
    public bool DrawsItself { get; set; } = true;

    public Scene Scene => Object.GetAbove<Scene>() ?? throw new InvalidOperationException("A camera needs a scene.");

    /// <summary>What it sees right now, in interface units from the corner of its viewport.</summary>
    public View View => unitView.Aim(this, Viewport.Width * Screen.Width, Viewport.Height * Screen.Height, 1);

    private Vector2 Corner => new(Viewport.X * Screen.Width, Viewport.Y * Screen.Height);

    /// <summary>Where on the interface a place of the world appears.</summary>
    public Vector2 ToUnits(Vector3 place) => Corner + View.ToScreen(place);

    public Vector2 ToPixels(Vector3 place) => ToUnits(place) * Screen.PixelsPerUnit;

    public Ray RayThroughUnits(Vector2 point) => View.RayThrough(point - Corner);

    public Ray RayThroughPixel(Vector2 pixel) => RayThroughUnits(pixel / Screen.PixelsPerUnit);

    /// <summary>Draws the scene into a rectangle of whatever is being drawn: the window, a panel, a target.</summary>
    public void Draw(Rect area)
    {
        float pixels = Screen.Scale * (OwnResolution ?? Resolution);
        pixels = MathF.Min(pixels, MathF.Max(MostRows / area.Height, Screen.Scale));
        int width = (int)MathF.Round(area.Width * pixels), height = (int)MathF.Round(area.Height * pixels);
        if (width < 1 || height < 1)
            return;
        bool canKeep = DrawsItself && HidesOthers && StandsStill();
        var sight = new Sight(
            area, width, Transform.Matrix, FieldOfView, ParallelHeight, renderers.Count, Finish?.State);
        renderers.Clear();
        if (canKeep && kept is not null && sight == keptSight)
        {
            Show(kept, area);
            return;
        }

        Forget(ref kept);
        if (light?.Width != width || light.Height != height)
        {
            light?.Dispose();
            light = RenderTarget.ForScene(width, height);
        }

        float scale = DrawsItself ? pixels * Screen.PixelsPerUnit : pixels;
        Draw(light, scale);

        bool isOpaque = Background.A == 255;
        if (canKeep && Finish?.State is not null)
        {
            (kept, keptSight) = (RenderTarget.ForColour((int)area.Width, (int)area.Height), sight);
            using (kept.DrawOn(Colour.Black))
                Finish.Develop(light, new Rect(Vector2.Zero, area.Size), isOpaque);
            Forget(ref light);
            Show(kept, area);
            return;
        }
        if (Finish is not null)
        {
            Finish.Develop(light, area, isOpaque);
            return;
        }
        using var blend = isOpaque ? Scope.Opaque() : Scope.Premultiplied();
        Quad.Draw(light, area.X, area.Y, area.Width, area.Height);
    }

    /// <summary>Fills a target with the bare light of the scene.</summary>
    /// <param name="scale">Its pixels for one unit of the interface.</param>
    public void Draw(RenderTarget target, float scale)
    {
        using var _ = target.DrawOn(Background.AsLight(1, Background.A / 255f));
        DrawRenderers(pictureView.Aim(this, target.Width, target.Height, scale));
    }

    internal static void DrawAll()
    {
        running.SortStably(static camera => camera.Order);
        int first = Math.Max(0, running.FindLastIndex(static camera => camera.HidesOthers));
        for (int i = first; i < running.Count; i++)
        {
            if (running[i] is not { DrawsItself: true, Viewport: var part } camera)
                continue;
            try
            {
                camera.Draw(new Rect(part.X * Screen.PixelWidth, part.Y * Screen.PixelHeight,
                    part.Width * Screen.PixelWidth, part.Height * Screen.PixelHeight));
            }
            catch (Exception error)
            {
                camera.IsEnabled = false;
                Problems.Report($"The camera on '{camera.Object}' failed and was switched off.", error);
            }
        }
    }

    protected override void OnEnabled() => running.Add(this);

    protected override void OnDisabled()
    {
        running.Remove(this);
        Forget(ref light);
        Forget(ref kept);
    }

    private static void Show(RenderTarget picture, Rect area)
    {
        using var _ = Scope.Opaque();
        Quad.Draw(picture, area.X, area.Y, area.Width, area.Height);
    }

    private static void Forget(ref RenderTarget? picture)
    {
        picture?.Dispose();
        picture = null;
    }

    private bool StandsStill()
    {
        Scene.Collect(renderers);
        return renderers.TrueForAll(static renderer => renderer.StandsStill);
    }

    private void DrawRenderers(View view)
    {
        view.Scene.Collect(renderers);
        renderers.SortStably(static renderer => renderer.Order);
        bool isSolid = false, isThread = false;
        Scope threads = default;
        foreach (var renderer in renderers)
        {
            if ((LayerMask >> renderer.Object.Layer & 1) == 0)
                continue;
            if (isThread && !renderer.IsThread)
                threads.Dispose();
            if (renderer.IsSolid != isSolid)
            {
                isSolid = renderer.IsSolid;
                if (isSolid)
                    view.BeginSolids();
                else
                    view.BeginFlats();
            }
            if (!isThread && renderer.IsThread)
                threads = ThreadLine.Together();
            isThread = renderer.IsThread;
            renderer.DrawGuarded(view);
        }
        if (isThread)
            threads.Dispose();
        view.BeginFlats();
        renderers.Clear();
    }

    /// <summary>While nothing of this changes, a scene in which all stands still needs no second picture.</summary>
    private readonly record struct Sight(Rect Area, int Width, Matrix4x4 Place, float FieldOfView, float ParallelHeight,
        int RendererCount, int? Finish);
}
