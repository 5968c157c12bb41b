using System.Collections.Immutable;

namespace Vexils.Engine.Scenes;

/// <summary>
/// A place in the scene tree: it has a name, children and components, and can be hidden or destroyed.
/// </summary>
public partial class SceneObject : IDestroyable
{
    private static int lastId;

    private bool hasRoutines;
    private int? ownLayer;

    public SceneObject(string name = "", SceneObject? parent = null)
    {
        Name = name;
        Roots = Roots.Add(this);
        if (parent is not null)
            Parent = parent;
    }

    /// <summary>All objects without a parent.</summary>
    public static ImmutableArray<SceneObject> Roots { get; private set; } = [];

    public int Id { get; } = ++lastId;
    public string Name { get; set; }
    public Transform Transform => field ??= new Transform(this);

    /// <summary>A snapshot: it is safe to add, move and destroy children while walking it.</summary>
    public ImmutableArray<SceneObject> Children { get; private set; } = [];

    public SceneObject? Parent
    {
        get;
        set
        {
            if (field == value || IsDestroyed)
                return;
            if (value is not null && value.IsWithin(this))
                throw new InvalidOperationException($"'{Name}' can't become a child of itself.");

            var former = field;
            Siblings = Siblings.Remove(this);
            field = value;
            Siblings = Siblings.Add(this);
            RefreshActivity();
            former?.OnChildrenChanged();
            value?.OnChildrenChanged();
            if (value is { IsDestroyed: true })
                Destroy();
        }
    }

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            if (IsDestroyed)
                return;
            Siblings = Siblings.Remove(this).Insert(Math.Clamp(value, 0, Siblings.Length - 1), this);
            Parent?.OnChildrenChanged();
        }
    }

    /// <summary>Whether it is switched on itself, whatever its ancestors are.</summary>
    public bool IsActive
    {
        get;
        set
        {
            if (field == value || IsDestroyed)
                return;
            field = value;
            RefreshActivity();
            Parent?.OnChildrenChanged();
        }
    } = true;

    public bool IsActiveInHierarchy { get; private set; } = true;
    public bool IsDestroyed { get; private set; }

    /// <summary>The render layer, 0 to 31. An object without one of its own is on its parent's.</summary>
    public int Layer
    {
        get => ownLayer ?? Parent?.Layer ?? 0;
        set => ownLayer = value;
    }

    private ImmutableArray<SceneObject> Siblings
    {
        get => Parent?.Children ?? Roots;
        set
        {
            if (Parent is null)
                Roots = value;
            else
                Parent.Children = value;
        }
    }

    public T AddChild<T>(T child) where T : SceneObject
    {
        child.Parent = this;
        return child;
    }

    /// <summary>Whether this is the given object or lies below it.</summary>
    public bool IsWithin(SceneObject ancestor) => this == ancestor || Parent?.IsWithin(ancestor) == true;

    /// <summary>Takes the object and everything below it out of the scene at once. Twice is harmless.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        Siblings = Siblings.Remove(this);
        RefreshActivity();
        DestroyChildren();
        foreach (var component in Components)
            component.Destroy();
        Problems.Guard(OnDestroyed);
        if (Parent is { IsDestroyed: false })
            Parent.OnChildrenChanged();
    }

    public void DestroyAfter(float seconds) => Routines.Delay(seconds, Destroy);

    public void DestroyChildren()
    {
        foreach (var child in Children)
            child.Destroy();
    }

    /// <summary>Runs at once up to the first wait, and stops when the object is hidden or destroyed.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => StartRoutine(steps, null);

    /// <summary>Calls after game seconds, unless the object is hidden or destroyed before.</summary>
    public Routine Delay(float seconds, Action action) => StartRoutine(Routines.Delayed(seconds, action));

    public void StopRoutines()
    {
        if (!hasRoutines)
            return;
        hasRoutines = false;
        Routines.StopThoseOf(this);
    }

    public override string ToString() => Parent is null ? Name : $"{Parent}/{Name}";

    internal Routine StartRoutine(IEnumerator<Wait> steps, Component? owner)
    {
        hasRoutines = true;
        return Routines.Start(steps, this, owner);
    }

    /// <summary>It became active in the hierarchy again. A new object is active without this call.</summary>
    protected virtual void OnEnabled() { }

    /// <summary>It or an ancestor was hidden, or it is being destroyed.</summary>
    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    /// <summary>A child came, went, changed its place in the order, or was switched on or off.</summary>
    protected virtual void OnChildrenChanged() { }

    private void RefreshActivity()
    {
        bool isActive = IsActive && !IsDestroyed && (Parent?.IsActiveInHierarchy ?? true);
        if (isActive == IsActiveInHierarchy)
            return;
        IsActiveInHierarchy = isActive;
        if (!isActive)
            StopRoutines();
        Problems.Guard(isActive ? OnEnabled : OnDisabled);
        foreach (var component in Components)
            component.RefreshActivity();
        foreach (var child in Children)
            child.RefreshActivity();
    }
}
