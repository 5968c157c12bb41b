using Vexils.Engine.Physics;

namespace Vexils.Engine.Input;

/// <summary>
/// Turns the mouse into gestures for the scene. Each goes to the listeners of its kind, then to the thing under the
/// pointer, or else to the fall-through handler. What begins on a widget is no gesture. Places are in pixels.
/// </summary>
public sealed partial class InputController : Component
{
    /// <summary>How far beside a thing the pointer still hits it, in units of the interface.</summary>
    private const float SpotRadius = 10;

    /// <summary>Things whose heights differ by less than this lie side by side.</summary>
    private const float SameHeight = .05f;

    private readonly GestureDelegate?[] gestureDelegates =
        new GestureDelegate[Enum.GetValues<InputGestureType>().Length];
    private readonly Dictionary<int, ITouchable> touchableObjects = [];
    private readonly List<SphereCollider> colliders = [];
    private readonly List<Hit> hits = [];
    private FallThrough? fallThrough;
    private bool blockedInput;

    public delegate void GestureDelegate(Vector2 position, Vector2 direction);

    public delegate void FallThrough(InputGestureType kind, Vector2 position, Vector2 direction);

    /// <param name="Miss">How far from its middle, in its radii.</param>
    private readonly record struct Hit(ITouchable Thing, float Height, float Miss)
    {
        private bool IsBeside => Miss > 1;

        public bool IsOver(Hit other) => IsBeside != other.IsBeside ? other.IsBeside
            : MathF.Abs(Height - other.Height) < SameHeight ? Miss < other.Miss
            : Height > other.Height;
    }

    public static InputController Instance =>
        field = field.OrNull() ?? new SceneObject(nameof(InputController)).AddComponent<InputController>();

    /// <summary>Things are looked for through this camera; without one every gesture falls through.</summary>
    public Camera? Camera { get => field.OrNull(); set; }

    public bool IsZoomBlocked { get; set; }

    /// <summary>Cameras should find the frame's gestures done.</summary>
    public override int UpdateOrder => -100;

    public void AddGestureDelegate(InputGestureType kind, GestureDelegate handler) =>
        gestureDelegates[(int)kind] += handler;

    public void RemoveGestureDelegate(InputGestureType kind, GestureDelegate handler) =>
        gestureDelegates[(int)kind] -= handler;

    public void SetFallThroughHandler(FallThrough handler) => fallThrough = handler;

    public void RegisterObject(ITouchable touchable) => touchableObjects.TryAdd(touchable.GetGameObjectId(), touchable);
    public void UnRegisterObject(ITouchable touchable) => touchableObjects.Remove(touchable.GetGameObjectId());

    public void BlockInput(bool block)
    {
        blockedInput = block;
        if (block)
            Reset();
    }

    /// <summary>Adds all that lies under the pointer, as far as it is of one type.</summary>
    public void CollectTouchables<T>(Vector2 position, List<T> found) where T : class, ITouchable
    {
        FindHits(position, InputGestureType.Tap);
        foreach (var hit in hits)
        {
            if (hit.Thing is T thing)
                found.Add(thing);
        }
    }

    /// <summary>
    /// The highest comes first, and of equally high ones the most squarely hit. What the pointer is only near to comes
    /// after all that it is on.
    /// </summary>
    private void FindHits(Vector2 position, InputGestureType kind)
    {
        hits.Clear();
        if (Camera is not { } camera)
            return;
        var ray = camera.RayThroughPixel(position);
        var beside = camera.RayThroughPixel(position + new Vector2(SpotRadius * Screen.PixelsPerUnit, 0));

        camera.Scene.Collect(colliders);
        foreach (var collider in colliders)
        {
            if (!touchableObjects.TryGetValue(collider.Object.Id, out var thing))
                continue;
            if ((thing.ReceiveGestures & (InputGestureTypeMask)(1 << (int)kind)) == 0)
                continue;
            if ((camera.LayerMask & 1 << collider.Object.Layer) == 0)
                continue;

            var centre = collider.Transform.Position;
            float depth = Vector3.Dot(centre - ray.Origin, ray.Direction),
                off = Vector3.Distance(centre, ray.At(depth));
            if (depth < 0 || off - collider.WorldRadius >= Vector3.Distance(ray.At(depth), beside.At(depth)))
                continue;

            var hit = new Hit(thing, centre.Y, off / collider.WorldRadius);
            int place = 0;
            while (place < hits.Count && !hit.IsOver(hits[place]))
                place++;
            hits.Insert(place, hit);
        }
        colliders.Clear();
    }

    private ITouchable? TouchableAt(Vector2 position, InputGestureType kind)
    {
        FindHits(position, kind);
        return hits is [var top, ..] ? top.Thing : null;
    }

    private void Emit(InputGestureType kind, Vector2 position, Vector2 direction)
    {
        // A handler of the tap may have opened a talk, which the double tap must not reach through.
        if (blockedInput)
            return;
        gestureDelegates[(int)kind]?.Invoke(position, direction);
        var touched = kind == InputGestureType.GestureEnd ? null : TouchableAt(position, kind);
        if (touched is not null)
            touched.OnGesture(kind, position, direction);
        else
            fallThrough?.Invoke(kind, position, direction);
    }
}
