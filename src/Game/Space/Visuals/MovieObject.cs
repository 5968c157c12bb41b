using Vexils.Engine.Physics;
using Vexils.Game.Art.Stages;

namespace Vexils.Game.Space.Visuals;

/// <summary>What is seen of one thing in the player's star.</summary>
public abstract class MovieObject(ILogicObject logic) : ITouchable
{
    private const float GrowsIn = .45f;

    private readonly List<Vector2> currentPath = [];
    private readonly InputController input = InputController.Instance;
    private SphereCollider collider = null!;

    public virtual ILogicObject logic { get; } = logic;

    public MovieObjectType type => logic.movieType;

    /// <summary>Stands where the thing is seen, and is never turned or scaled: hang labels and circles on it.</summary>
    public SceneObject gameObject { get; } = new($"{logic.movieType} {logic.idCounter}");

    /// <summary>The child that carries the model, turned and sized like it: effects on the hull go here.</summary>
    public SceneObject Body { get; private set; } = null!;

    /// <summary>Where it is seen in the scene.</summary>
    public Vector3 Place => gameObject.Transform.Position;

    /// <summary>Where it is seen on the star's map.</summary>
    public Vector2 position => LayerManager.ToMapPos(Place);

    /// <summary>Where its nose is seen to point, on the map and in the scene's plane alike.</summary>
    public Vector2 Heading => new(MathF.Sin(Glide.Yaw), MathF.Cos(Glide.Yaw));

    /// <summary>In units of the scene.</summary>
    public float Radius { get => collider.Radius; protected set => collider.Radius = value; }

    /// <summary>False once it has left the film.</summary>
    public bool alive { get; private set; }

    /// <summary>One of the player's weapons is aimed at it.</summary>
    public bool IsMarked { get; internal set; }

    public virtual InputGestureTypeMask ReceiveGestures => InputGestureTypeMask.Tap;

    protected static Player? ThePlayer => GameController.Instance.player;

    protected Glide Glide { get; } = new();

    protected bool IsHiddenOnMinimap { get; private set; }

    protected virtual LayerType Layer => LayerType.Ships;

    /// <summary>Where the world has it right now.</summary>
    protected abstract Vector2 LogicPosition { get; }

    /// <summary>What the far view takes away; none for what is large enough to stay.</summary>
    protected Renderer? NearLook { get; set; }

    public int GetGameObjectId() => gameObject.Id;

    public override string ToString() => gameObject.Name;

    internal virtual void Create(SpaceStage stage)
    {
        stage.AddChild(gameObject);
        gameObject.AddComponent(Glide);
        collider = gameObject.AddComponent(new SphereCollider(1));
        SetPosition(LogicPosition);
        Glide.Snap();
        Dress();
        alive = true;
        IsMarked = logic is ITargetObject target && Orders.IsPlayerTarget(target);
        input.RegisterObject(this);
    }

    /// <summary>Builds its model anew from how the thing looks now.</summary>
    internal void Dress()
    {
        Body.OrNull()?.Destroy();
        Body = new SceneObject("Body", gameObject);
        BuildBody();
        NearLook?.IsEnabled = !IsHiddenOnMinimap;
    }

    internal virtual void Retire()
    {
        alive = false;
        input.UnRegisterObject(this);
    }

    internal virtual void HideOnMinimap(bool hide)
    {
        IsHiddenOnMinimap = hide;
        NearLook?.IsEnabled = !hide;
    }

    /// <summary>Swells from nothing, for what appears without an effect of its own.</summary>
    internal void Grow() => Body.StartRoutine(Resize(0, 1, GrowsIn));

    internal void SetPosition(Vector2 point) => Glide.Goal = LayerManager.ToWorldPos(point, Layer);

    internal void SetRotation(float angle) => Glide.GoalYaw = float.DegreesToRadians(angle);

    /// <param name="path">Where it is when the day starts, and then after each step.</param>
    internal virtual void UpdatePath(List<Vector2> path)
    {
        currentPath.Clear();
        currentPath.AddRange(path);
    }

    internal virtual void ClearPath() => currentPath.Clear();

    internal virtual void Tick(float timeElapsed)
    {
        if (currentPath.Count == 0)
            return;
        float steps = timeElapsed / GameTimeController.StepLength;
        int last = currentPath.Count - 1, step = Math.Min((int)steps, last);
        SetPosition(Vector2.Lerp(currentPath[step], currentPath[Math.Min(step + 1, last)], steps - step));
    }

    /// <summary>A day starts.</summary>
    internal virtual void OnTurnEnd() { }

    /// <summary>A day is over: it takes up how the thing stands now. True when that is news for its label.</summary>
    internal virtual bool OnTurnStart()
    {
        SetPosition(LogicPosition);
        return false;
    }

    /// <summary>What a double click means. True when the day should start on it.</summary>
    internal virtual bool GiveObviousOrder() => false;

    /// <summary>Fills the empty <see cref="Body"/> and sets the radius.</summary>
    protected abstract void BuildBody();

    protected IEnumerator<Wait> Resize(float from, float to, float seconds)
    {
        var (body, size) = (Body.Transform, Body.Transform.LocalScale);
        for (float time = 0; time < seconds; time += Clock.Delta)
        {
            body.LocalScale = size * MathF.Max(float.Lerp(from, to, Ease.Out(time / seconds)), .01f);
            yield return Wait.NextFrame;
        }

        body.LocalScale = size * MathF.Max(to, .01f);
    }
}
