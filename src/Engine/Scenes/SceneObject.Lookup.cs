using System.Collections.Immutable;

namespace Vexils.Engine.Scenes;

public partial class SceneObject
{
    public ImmutableArray<Component> Components { get; private set; } = [];

    public T AddComponent<T>() where T : Component, new() => AddComponent(new T());

    public T AddComponent<T>(T component) where T : Component
    {
        Components = Components.Add(component);
        component.AttachTo(this);
        return component;
    }

    /// <summary>A new child that carries one component, which is how most things enter a scene.</summary>
    public T Spawn<T>(T component, Vector3 localPosition = default) where T : Component
    {
        var child = new SceneObject(component.GetType().Name, this);
        child.Transform.LocalPosition = localPosition;
        return child.AddComponent(component);
    }

    /// <summary>The object itself if it is of that kind, or else its first component that is.</summary>
    public T? Get<T>() where T : class
    {
        if (IsDestroyed)
            return null;
        if (this is T self)
            return self;
        foreach (var component in Components)
            if (component is T found)
                return found;
        return null;
    }

    /// <summary>The first of a kind: here, then among the descendants in hierarchy order.</summary>
    public T? GetBelow<T>(bool includeInactive = false) where T : class
    {
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Children)
            if ((includeInactive || child.IsActive) && child.GetBelow<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>The nearest of a kind: here, then among the ancestors.</summary>
    public T? GetAbove<T>() where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    public IEnumerable<T> GetAllBelow<T>(bool includeInactive = false) where T : class =>
        Subtree(includeInactive).SelectMany(found => found.Components.Prepend<object>(found)).OfType<T>();

    /// <summary>All of a kind in the whole tree, in hierarchy order.</summary>
    public static IEnumerable<T> GetAll<T>(bool includeInactive = false) where T : class =>
        Roots.Where(root => includeInactive || root.IsActive).SelectMany(root => root.GetAllBelow<T>(includeInactive));

    public SceneObject? Find(string name, bool includeInactive = true) =>
        Find(found => found.Name == name, includeInactive);

    /// <summary>The first descendant that matches, in hierarchy order.</summary>
    public SceneObject? Find(Func<SceneObject, bool> matches, bool includeInactive = true) =>
        Subtree(includeInactive).Skip(1).FirstOrDefault(matches);

    /// <summary>This object and its descendants, in hierarchy order.</summary>
    public IEnumerable<SceneObject> Subtree(bool includeInactive = true)
    {
        if (IsDestroyed)
            yield break;
        yield return this;
        foreach (var child in Children.Where(child => includeInactive || child.IsActive))
        foreach (var found in child.Subtree(includeInactive))
            yield return found;
    }

    internal void Forget(Component component) => Components = Components.Remove(component);
}
