using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Stages;

namespace Vexils.Game.Ui.Comics;

/// <summary>From where a picture is seen, and how many degrees of it.</summary>
public readonly record struct Vantage(Vector3 From, Vector3 At, float Degrees);

/// <summary>
/// A picture of a comic: a backdrop, things before it that move a little, and a press that prints both. Places on the
/// page are counted as on a screen of 1920 x 1080, however large the window is.
/// </summary>
public sealed partial class ComicPage : Stage
{
    /// <summary>The press keeps every jagged edge, so the scene needs smooth ones.</summary>
    private const float FineResolution = 1.5f;

    /// <summary>Without perspective, one unit is so many points of the page.</summary>
    private const float PointsPerUnit = 100;

    private static readonly Vector2 size = new(Screen.DesignWidth, Screen.DesignHeight);

    private readonly Print print;

    public ComicPage(Vantage vantage, Print print) : base("Comic")
    {
        this.print = print;
        Camera.Finish = print;
        Camera.OwnResolution = GameWindow.HasGraphicsCard ? FineResolution : null;
        Camera.FieldOfView = vantage.Degrees;
        Aim(vantage.From, vantage.At);
        FitWindow();
        AddComponent(new Director(this));
    }

    public ComicPage(Vantage vantage, params int[] inks) : this(vantage, new Press(inks))
    {
    }

    /// <summary>For scenes without depth, and for ships in the sky.</summary>
    public static Vantage Flat => new(new(0, 0, 30), Vector3.Zero, 20);

    /// <summary>The same from a little above, so that ships show their backs and flags.</summary>
    public static Vantage Above => new(Vector3.Normalize(new(-.1f, .5f, 1)) * 30, Vector3.Zero, 20);

    /// <summary>For a stage seen from the stalls.</summary>
    public static Vantage Front => new(new(0, 2.4f, 24), new(0, 1.62f, 0), 14);

    /// <summary>Told in every frame how many seconds the picture has been seen.</summary>
    public Action<float>? Moves { get; set; }

    /// <summary>Seconds for which the picture has been seen.</summary>
    public float Age { get; private set; }

    /// <summary>How bright the whole scene is, as when a day begins.</summary>
    public float Glow { get; set; } = 1;

    /// <summary>At 0 the page is covered with its darkest ink.</summary>
    public float Visibility { get; set; } = 1;

    /// <summary>Nothing moves yet, for nobody can see it.</summary>
    public bool IsWaiting { get; set; }

    /// <summary>How far above the middle the horizon lies, in heights of the page.</summary>
    private float Horizon
    {
        get
        {
            var view = Camera.View;
            var far = Camera.Transform.Position + Vector3.Normalize(-view.Back with { Y = 0 }) * 1e4f;
            return .5f - view.ToScreen(far).Y / view.Height;
        }
    }

    /// <summary>A page without perspective.</summary>
    /// <param name="above">How far above the things it is seen from, as a share of the distance.</param>
    public static ComicPage Level(Print print, float above = 0) =>
        new(new(new(0, 30 * above, 30), Vector3.Zero, 20), print)
        {
            Camera = { ParallelHeight = Screen.DesignHeight / PointsPerUnit },
        };

    /// <summary>From -1 to 1 and back in so many seconds.</summary>
    public static float Swing(float seconds, float period, float start = 0) =>
        MathF.Sin((seconds / period + start) * MathF.Tau);

    /// <summary>Paints the backdrop in the inks of the press.</summary>
    /// <param name="values">All uniforms of the shader, or it keeps those of another picture.</param>
    public void Paint(string shaderName, params (string Uniform, Vector4[] Values)[] values) =>
        Paint(shaderName, isAlive: false, values);

    /// <param name="isAlive">Something in it moves.</param>
    public ComicBackdrop Paint(string shaderName, bool isAlive, params (string Uniform, Vector4[] Values)[] values) =>
        Spawn(new ComicBackdrop(shaderName, ((Press)print).Inks, values)
        {
            IsAlive = isAlive, Order = DrawOrder.Background,
        });

    /// <summary>Paints the backdrop in inks of its own.</summary>
    public void Paint(string shaderName, Colour[] inks, params (string Uniform, Vector4[] Values)[] values) =>
        Spawn(new ComicBackdrop(shaderName, inks, values) { Order = DrawOrder.Background });

    /// <summary>Space with a star, or only a glow, in calm rings. Tones run from 0, the darkest ink, to 4.</summary>
    /// <param name="sun">Its place, its radius, and how far its glow reaches.</param>
    public void PaintSky(float above, float below, Vector4 sun = default, float glow = 0) =>
        Paint("comic-sky", ("tones", [new(above, below, .15f, glow)]), ("sun", [sun]));

    /// <summary>Air over land, with long clouds.</summary>
    /// <param name="inks">Four, from the horizon up.</param>
    /// <param name="horizon">Its height; the page's is 1.</param>
    /// <param name="sun">The place on the page from which the air is warmed.</param>
    /// <param name="drift">Of the clouds, in units of the page a second.</param>
    public void PaintAir(Colour[] inks, float horizon, float clouds, float seed, Vector2 sun, float drift = 0)
    {
        var place = new Vector2(sun.X - size.X / 2, size.Y / 2 - sun.Y) / size.Y;
        var air = Spawn(new ComicBackdrop("comic-evening", [.. inks, Colour.Black],
            [("air", [new(horizon, clouds, seed, 0)]), ("sun", [new(place, 0, 0)])])
        {
            IsAlive = drift != 0, Order = DrawOrder.Background,
        });
        if (drift != 0)
            Moves += seconds => air.Set("air", new Vector4(horizon, clouds, seed, drift * seconds / size.Y));
    }

    /// <summary>Open country.</summary>
    /// <param name="sun">Its place, measured from the horizon, its radius and its brightness.</param>
    /// <param name="tones">The sky above and at the horizon, the ground far and near.</param>
    /// <param name="hills">How high they are.</param>
    /// <param name="sweep">How strongly a broom marked the ground; without one, flowers grow.</param>
    /// <param name="clean">A light place on the ground: x, distance from the eye, half its width and depth.</param>
    public void PaintLand(Vector4 sun, Vector4 tones, float hills = 0, float sweep = 0, float stars = 0,
        Vector4 clean = default)
    {
        float lens = 1 / (2 * MathF.Tan(Camera.FieldOfView * MathF.PI / 360));
        Paint("comic-land", ("sun", [sun + new Vector4(0, Horizon, 0, 0)]), ("tones", [tones]),
            ("land", [new(hills, sweep, stars, 0)]), ("clean", [clean]),
            ("eye", [new(Camera.Transform.Position.Y, lens, Horizon, 0)]));
    }

    /// <summary>One sun, and a little light from everywhere.</summary>
    public void Light(Vector3 sun, int sunlight, int shade, float strength = 1.5f)
    {
        var (light, ambient) = (Colour.Rgb(sunlight).Linear(), Colour.Rgb(shade).Linear());
        Daylight.SunPosition = sun;
        (Daylight.Sun, Daylight.Rim) = (light * strength, light * .5f);
        (Daylight.Sky, Daylight.Ground) = (ambient, ambient * .6f);
    }

    /// <summary>Draws something flat, behind all solid things or before them.</summary>
    public Renderer Draw(Action<ComicPen> draw, bool isInFront = false) =>
        Spawn(new Drawing(draw) { Order = isInFront ? DrawOrder.Shots : DrawOrder.Paths });

    /// <summary>Puts up something that stands, or has fallen over.</summary>
    public ModelLook Stand(Model model, Vector3 place, float size = 1, float heading = 0, float lean = 0)
    {
        var thing = Put(new ModelLook(model), place, size);
        thing.Transform.LocalRotation = Standing(heading, lean);
        return thing;
    }

    /// <summary>Hangs a hull into the picture.</summary>
    public HullLook Fly(HullModel hull, Vector3 place, float size, float heading, float lean = 0, float nose = 0)
    {
        var ship = Put(new HullLook(hull), place, size);
        ship.Transform.LocalRotation = Flying(heading, lean, nose);
        return ship;
    }

    public T Put<T>(T thing, Vector3 place, float size = 1) where T : Renderer
    {
        Spawn(thing, place).Transform.LocalScale = new Vector3(size);
        return thing;
    }

    public static Quaternion Standing(float heading, float lean) => Quaternion.Concatenate(
        Quaternion.CreateFromAxisAngle(Vector3.UnitZ, lean), Quaternion.CreateFromAxisAngle(Vector3.UnitY, heading));

    public static Quaternion Flying(float heading, float lean, float nose) => Quaternion.Concatenate(
        Quaternion.Concatenate(Quaternion.CreateFromAxisAngle(Vector3.UnitY, heading),
            Quaternion.CreateFromAxisAngle(Vector3.UnitX, nose)),
        Quaternion.CreateFromAxisAngle(Vector3.UnitZ, lean));

    /// <summary>A place in the scene that appears at a place on the page.</summary>
    public Vector3 At(float x, float y, float distance) => Camera.View.FromScreen(new Vector2(x, y), distance);

    /// <summary>How large something in the scene must be to take up so much of the page.</summary>
    public float SizeAt(Vector3 place, float onPage) => onPage / Camera.View.PixelsPerUnit(place);

    protected override void OnDestroyed() => (print as IDisposable)?.Dispose();

    /// <summary>The page keeps its shape, with bars where the window is longer.</summary>
    private void FitWindow()
    {
        var share = size / Screen.Size;
        Camera.Viewport = new Rect((1 - share.X) / 2, (1 - share.Y) / 2, share.X, share.Y);
    }

    private sealed class Director(ComicPage page) : Component
    {
        protected override void Update()
        {
            page.FitWindow();
            page.Moves?.Invoke(page.Age += page.IsWaiting ? 0 : Clock.UnscaledDelta);
            page.print.Brightness = page.Glow * page.Visibility;
        }
    }

    private sealed class Drawing(Action<ComicPen> draw) : Renderer
    {
        protected override void Draw(View view) => draw(new ComicPen(view));
    }
}
